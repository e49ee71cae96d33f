namespace VIDA;

/// <summary>Hides its object from players below a level.</summary>
public class SwitchByConditions : Component
{
    public int lv = 10;

    protected override void Start()
    {
        if (GameManager.Instance.Player.Lv < lv) GameObject.SetActive(false);
    }
}
