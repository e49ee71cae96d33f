/*
 * Holds the notice that an offer has grown dearer, from the answer to a purchase until a flow node
 * shows it. ShopAnswers.Overwrite calls Set with the old offer's price and the new one;
 * FlowNode_ShopStepupMessage later reads the values, resets the notice and shows the text. There
 * is one static slot, so a second Set before the node runs replaces the first.
 */
namespace VIDA;

/// <summary>That an offer has become dearer with the last purchase, until the player has been told.</summary>
public static class ShopBuyStepupInfoData
{
    private static string? mItemType;

    public static bool IsSet { get; private set; }
    public static string? ItemIname { get; private set; }
    public static int SoldCount { get; private set; }
    public static int PriceBefore { get; private set; }
    public static int PriceAfter { get; private set; }
    public static string Currency { get; private set; } = "";
    public static string CurrencyUnit { get; private set; } = "";

    /// <summary>
    /// Other kinds, null among them, give an empty name without a lookup, because
    /// String2ShopItemType would log an error for them. The node shows no message for an empty
    /// name.
    /// </summary>
    public static string ItemName =>
        mItemType is "item" or "artifact" or "concept_card" ? ShopGoods.NameOf(ItemIname, ShopData.String2ShopItemType(mItemType)) ?? "" : "";

    /// <summary>
    /// Overwrite passes the old offer's max_num as soldCount, so the text speaks of the lot that
    /// was offered before, not of the new one.
    /// </summary>
    public static void Set(string iname, string? itemType, int soldCount, int priceBefore, int priceAfter, ESaleType saleType)
    {
        IsSet = true;
        ItemIname = iname;
        mItemType = itemType;
        SoldCount = soldCount;
        PriceBefore = priceBefore;
        PriceAfter = priceAfter;
        Currency = saleType == ESaleType.Gold ? "" : ShopGoods.CurrencyName(saleType);
        CurrencyUnit = LocalizedText.Get(saleType switch
        {
            ESaleType.Gold => "sys.GOLD",
            ESaleType.TourCoin or ESaleType.ArenaCoin or ESaleType.MultiCoin or ESaleType.EventCoin => "sys.ITEM_TANI_2",
            ESaleType.PiecePoint => "sys.ITEM_TANI_3",
            _ => "sys.ITEM_TANI_1",
        });
    }

    /// <summary>
    /// Lowers only the flag; the node still reads counts and prices after this call.
    /// </summary>
    public static void Reset() => IsSet = false;
}

[NodeType("Shop/ShopStepupMessage")]
[Pin(1, "Start", PinTypes.Input, 1)]
[Pin(2, "Finished", PinTypes.Output, 2)]
public class FlowNode_ShopStepupMessage : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        // The name must be read before Reset, since IsSet decides whether it counts.
        string name = ShopBuyStepupInfoData.IsSet ? ShopBuyStepupInfoData.ItemName : "";
        ShopBuyStepupInfoData.Reset();
        if (name == "")
        {
            ActivateOutputLinks(2);
            return;
        }
        string text = LocalizedText.Get("sys.SHOP_STEP_UP_MESSAGE",
            ShopBuyStepupInfoData.SoldCount, name, ShopBuyStepupInfoData.PriceBefore, ShopBuyStepupInfoData.PriceAfter, ShopBuyStepupInfoData.Currency);
        // Pin 2 fires from the message's callback, so the flow waits for the player.
        UIUtility.SystemMessage(text, _ => ActivateOutputLinks(2), systemModal: true);
    }
}
