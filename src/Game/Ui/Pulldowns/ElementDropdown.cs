/*
 * Gives the choices of a pull-down a sprite and shows the sprite of the chosen one in an icon of
 * its own when the selection changes.
 */
namespace VIDA;

/// <summary>A pull-down whose choices have signs.</summary>
public class ElementDropdown : Pulldown
{
    /// <summary>Shows the sign of the choice.</summary>
    public Image? ElementIcon;

    public PulldownItem? AddItem(string label, Sprite? sprite, int value)
    {
        var item = AddItem(label, value);
        if (item is ElementDropdownItem { IconImage: { } icon }) icon.Sprite = sprite;
        return item;
    }

    protected override PulldownItem SetupPulldownItem(GameObject template) => template.RequireComponent<ElementDropdownItem>();

    /// <summary>
    /// Runs only while OnUpdateSelection is unset. A choice without an IconImage clears the sprite.
    /// </summary>
    protected override void UpdateSelection()
    {
        if (ElementIcon && GetCurrentSelection() is ElementDropdownItem item) ElementIcon!.Sprite = item.IconImage.OrNull()?.Sprite;
    }
}

public class ElementDropdownItem : PulldownItem
{
    public Image? IconImage;
}
