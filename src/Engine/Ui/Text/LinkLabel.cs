namespace Engine;

/// <summary>A text whose links can be clicked. Touches beside them reach what lies behind.</summary>
public class LinkLabel : Label, IPointerDown, IPointerClick
{
    /// <summary>A link was clicked; tells its address.</summary>
    [field: Stored] public BoundEvent<string> LinkClicked { get; private set; } = new();

    public override bool HitTest(Vector2 pointer) => LinkAt(pointer) is not null;

    /// <summary>Takes the press, which a button around the text would get otherwise.</summary>
    public void OnPointerDown(PointerInfo p)
    {
    }

    public void OnPointerClick(PointerInfo p)
    {
        if (LinkAt(p.Position) is { } address) LinkClicked.Invoke(address);
    }
}
