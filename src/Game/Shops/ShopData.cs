/*
 * Keeps the offers of a shop and turns the server's answers into them. The Deserialize overloads
 * for opening, renewing and buying chain the steps of ShopAnswers with &&, so the first failure
 * ends the chain and what earlier steps applied stays. The static methods translate between the
 * server's texts and the enums, and work out prices and holdings for any offer.
 */
using Jx;

namespace VIDA;

/// <summary>What one shop offers now.</summary>
public partial class ShopData
{
    internal const string NoCommonPrice = "There is no common price in the event coin.";

    private const string UnknownKind = "不明な商品タイプです (itype => {0})";

    // By the value of ESaleType.
    private static readonly string[] SaleTypes = ["gold", "coin", "tc", "ac", "pp", "mc", "ec", "coin_p"];

    /// <summary>
    /// Replace and Overwrite change this same list in place, so whoever holds it sees the new
    /// offers.
    /// </summary>
    public List<ShopItem> items = new();
    public int UpdateCount; // how often the player paid for new goods
    public bool btn_update;

    private static MasterParam Master => GameManager.Instance.MasterParam;

    /// <summary>
    /// The place in SaleTypes is the enum value: "ac" stands at 3 and gives (ESaleType)3. Null or
    /// an unknown text is found at -1 and becomes Coin without a log.
    /// </summary>
    public static ESaleType String2SaleType(string? type) => Array.IndexOf(SaleTypes, type) is >= 0 and int at ? (ESaleType)at : ESaleType.Coin;

    /// <summary>
    /// A value outside 0 to 7 throws, as it indexes the table directly.
    /// </summary>
    public static string SaleType2String(ESaleType type) => SaleTypes[(int)type];

    /// <summary>
    /// Set shares "item" with Item, so a set turned into text and back comes out as Item.
    /// </summary>
    public static string ShopItemType2String(EShopItemType type) => type switch
    {
        EShopItemType.Item or EShopItemType.Set => "item",
        EShopItemType.Artifact => "artifact",
        EShopItemType.ConceptCard => "concept_card",
        _ => Complain(UnknownKind, type, ""),
    };

    public static EShopItemType String2ShopItemType(string? itype) => itype switch
    {
        "item" => EShopItemType.Item,
        "artifact" => EShopItemType.Artifact,
        "concept_card" => EShopItemType.ConceptCard,
        _ => Complain(string.IsNullOrEmpty(itype) ? "商品タイプが空文字です" : UnknownKind, itype, EShopItemType.Unknown),
    };

    /// <summary>
    /// Asks the master tables in turn for an item, a card, then an artifact; the first hit decides.
    /// </summary>
    public static EShopItemType Iname2ShopItemType(string? iname) =>
        string.IsNullOrEmpty(iname) ? Complain("inameが空文字です", iname, EShopItemType.Unknown)
        : Master.GetItemParam(iname, false) != null ? EShopItemType.Item
        : Master.GetConceptCardParam(iname) != null ? EShopItemType.ConceptCard
        : Master.GetArtifactParam(iname, false) != null ? EShopItemType.Artifact
        : Complain("不明な識別子です (iname => {0})", iname, EShopItemType.Unknown);

    /// <summary>How much the player holds of what the offer is paid with.</summary>
    public static int GetRemainingCurrency(ShopItem offer) => offer.saleType == ESaleType.EventCoin
        ? GameManager.Instance.Player.EventCoinNum((offer as ListedShopItem)?.cost_iname)
        : GameManager.Instance.Player.GetShopTypeCostAmount(offer.saleType);

    /// <summary>
    /// A saleValue above 0 is the price of the whole offer and isn't multiplied. Otherwise the
    /// common price counts per piece: num 5 at 20 each gives 100. Goods that aren't items have no
    /// common price here and give 0.
    /// </summary>
    public static int GetBuyPrice(ShopItem offer)
    {
        if (offer.isSetSaleValue) return offer.saleValue;
        if (Master.GetItemParam(offer.iname, false) is not { } item) return 0;
        return offer.saleType == ESaleType.EventCoin ? Complain(NoCommonPrice, null, 0) : offer.num * item.GetBuyNum(offer.saleType);
    }

    public bool Deserialize(Json_ShopItem[]? shopitems) => ShopAnswers.Replace(items, shopitems, Read);

    public bool Deserialize(Json_ShopResponse response)
    {
        // Replace takes null for "nothing changed" and answers true, so a missing list must be
        // refused here.
        if (response.shopitems == null || !Deserialize(response.shopitems)) return false;
        // Renewal is allowed unless msg is a JSON object whose update isn't "on"; a null or plain
        // text msg allows it.
        btn_update = response.msg?.StartsWith('{') != true || JSONParser.parseJSONObject<Json_ShopMsgResponse>(response.msg).update == "on";
        return ShopAnswers.Counts(out UpdateCount, response.relcnt, response.concept_count);
    }

    /// <summary>
    /// Payment comes first, so the new currencies stay even if the offers then can't be read.
    /// </summary>
    public bool Deserialize(Json_ShopUpdateResponse response) =>
        ShopAnswers.Pay(response.currencies, null) && response.shopitems != null && Deserialize(response.shopitems) &&
        ShopAnswers.Counts(out UpdateCount, response.relcnt, response.concept_count);

    /// <summary>
    /// Overwrite compares old offers with new ones to notice a dearer step, so the list must still
    /// hold the old ones when it runs. UpdateCount isn't touched by a purchase.
    /// </summary>
    public bool Deserialize(Json_ShopBuyResponse response) =>
        ShopAnswers.Pay(response.currencies, response.items) && ShopAnswers.Overwrite(items, response.shopitems, Read) && ShopAnswers.Receive(response, null);

    private static bool Read(ShopItem offer, Json_ShopItem? json) => offer.Deserialize(json);

    /// <summary>
    /// Hands the fallback back, so that a switch arm or a conditional can log and answer in one
    /// expression.
    /// </summary>
    private static T Complain<T>(string text, object? about, T answer)
    {
        DebugUtility.LogError(string.Format(null, text, about));
        return answer;
    }
}
