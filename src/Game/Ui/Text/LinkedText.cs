namespace VIDA;

/// <summary>Tells which link of the text beside it was clicked.</summary>
public class LinkedText : Component, IPointerClick
{
    public BoundEvent<string> Followed = new();

    public void OnPointerClick(PointerInfo p)
    {
        if (this.Get<Label>()?.LinkAt(p.Position) is { } link) Followed.Invoke(link);
    }
}
