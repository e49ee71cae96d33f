namespace VIDA;

/// <summary>An item that opens a chapter, and how many of it.</summary>
public class KeyItem
{
    public string iname;
    public int num;

    public bool IsHasItem() => GameManager.Instance.Player.GetItemAmount(iname) >= num;
    public bool IsHas() => GameManager.Instance.Player.GetItemAmount(iname) > 0;
}
