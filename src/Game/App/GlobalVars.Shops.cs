/*
 * Keeps the opened limited or event shop and its goods at hand. Some references stay null until a
 * shop is chosen.
 */
namespace VIDA;

public static partial class GlobalVars
{
    /// <summary>The shop that the player opened.</summary>
    public static LimitedShopListItem? LimitedShopItem;
    public static EventShopInfo? EventShopItem;
    public static List<EventShopListItem> EventShopListItems = [];
    public static EventShopListItem? SelectionEventShop;
    public static List<ShopItem>? TimeOutShopItems;
}
