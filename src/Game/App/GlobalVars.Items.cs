/*
 * Remembers what the player picked in item lists and shops, for the next screen to read.
 */
namespace VIDA;

// Items, shops and selling.
public static partial class GlobalVars
{
    public static string? SelectedItemID;
    public static string? SelectedCreateItemID;
    public static List<ItemParam> SelectedItemParamTree = [];
    public static EShopType ShopType;
    public static int ShopBuyIndex;
    public static int ShopBuyAmount;
    public static string? BazaarShopName;
    /// <summary>
    /// Starts as None, because an enum field without a value is 0.
    /// </summary>
    public static CoinListSelectionType SelectionCoinListType;
    [ResetOnLogin] public static GlobalVar<bool> IsEventShopOpen = new();
}
