namespace VIDA;

/// <summary>A button's second look. It changes into that, and back, as the bright button has to be the one that nearly everybody should press.</summary>
public class OtherLook : Component
{
    public Sprite? Tile;
    public ControlSprites Pressed;
    public Color Words;
    [Stored] private bool isWorn;

    /// <param name="part">The button, or anything on it.</param>
    public static void Wear(Component? part, bool on) => part.OrNull()?.InParents<OtherLook>(inactive: true)?.Wear(on);

    public void Wear(bool on)
    {
        if (on == isWorn || this.Get<Image>() is not { } tile || this.Get<Selectable>() is not { } button) return;
        isWorn = on;
        (tile.Sprite, Tile) = (Tile, tile.Sprite);
        (button.Sprites, Pressed) = (Pressed, button.Sprites);
        Label[] words = [.. this.AllInChildren<Label>(inactive: true).Where(label => label.InParents<Image>(inactive: true) == tile)]; // signs have colours of their own
        if (words is not [{ Color: var before }, ..]) return;
        foreach (var label in words) label.Color = Words;
        Words = before;
    }
}
