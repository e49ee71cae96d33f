namespace VIDA;

/// <summary>Words beside a control, which take its taps.</summary>
public class Caption : Component, IPointerClick
{
    public Selectable? Of;

    public void OnPointerClick(PointerInfo p)
    {
        if (Of.Exists()) UiEvents.Send<IPointerClick>(Of.GameObject, p);
    }

    protected override void Awake()
    {
        if (this.Get<Graphic>() is { } words) words.RaycastTarget = true;
    }

    // Where there is nothing to switch, there is nothing to read.
    protected override void Update()
    {
        if (Of.Exists()) this.Get<Graphic>()?.Enabled = Of.GameObject.Active;
    }
}
