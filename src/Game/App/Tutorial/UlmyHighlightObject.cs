namespace VIDA;

/// <summary>The guide's layer over the screen: a hole at what the player is to touch, and a bubble that says why.</summary>
public partial class UlmyHighlightObject : Component
{
    public GameObject? highlightedObject;

    /// <summary>The guide's layer if it is shown, or a new one if asked for.</summary>
    public static UlmyHighlightObject? Instance(bool create = false) => create ? throw new NotImplementedException() : null;

    public void GridSelected(int x, int y) => throw new NotImplementedException();
}
