/*
 * Shows or hides a badge on an item's icon, depending on whether the item is limited. Refresh
 * takes the item it is given, or else the one bound to the object, where ItemData goes before
 * ItemParam.
 */
namespace VIDA;

/// <summary>Marks the icon of an item that is there for a time only.</summary>
public class ItemLimitedIconAttach : Component
{
    private GameObject? mLimitedIcon;

    public ItemParam? GetItemParam() => DataSource.FindDataOfClass<ItemData>(GameObject, null)?.Param ?? DataSource.FindDataOfClass<ItemParam>(GameObject, null);

    public void Refresh(ItemParam? item = null)
    {
        if ((item ?? GetItemParam()) is { IsLimited: true }) Display();
        else Hide();
    }

    public void Display()
    {
        // Copied at the first need and then reused.
        if (!mLimitedIcon && GameSettings.Instance.ItemIcons.LimitedIcon.OrNull() is { } template) mLimitedIcon = Objects.Copy(template, Transform);
        GameUtility.SetGameObjectActive(mLimitedIcon, true);
    }

    public void Hide() => GameUtility.SetGameObjectActive(mLimitedIcon, false);
}
