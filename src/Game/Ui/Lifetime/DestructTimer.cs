namespace VIDA;

/// <summary>Removes its object after some seconds of game time.</summary>
public class DestructTimer : Component
{
    public float Timer = 1;

    protected override void Update()
    {
        Timer -= Clock.Delta;
        if (Timer <= 0) Objects.Destroy(GameObject);
    }
}
