namespace VIDA;

/// <summary>Tells which link of the text beside it was clicked.</summary>
public class LinkedText : Component, IPointerClick
{
    public BoundEvent<string> Followed = new();

    /// <summary>Most texts let touches through.</summary>
    protected override void Awake()
    {
        if (this.Get<Label>() is { } label) label.RaycastTarget = true;
    }

    public void OnPointerClick(PointerInfo p)
    {
        if (this.Get<Label>()?.LinkAt(p.Position) is { } link) Followed.Invoke(link);
    }
}
