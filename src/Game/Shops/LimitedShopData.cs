/*
 * Holds the offers of the open limited shop and takes them over from server answers. A list answer
 * replaces the offers, a paid refresh settles the payment first and then goes the way of a list
 * answer, and a purchase overwrites offers and hands out what came with it. The steps are chained,
 * so a Deserialize that returns false has left its later steps undone.
 */
namespace VIDA;

/// <summary>The goods of the limited shop that is open; the guild's shop and the bazaar use it too.</summary>
public partial class LimitedShopData
{
    public List<LimitedShopItem> items = [];
    public int UpdateCount;

    public ShopData GetShopData() => new() { items = [.. items], UpdateCount = UpdateCount };

    public void SetShopData(ShopData shop) => (items, UpdateCount) = (shop.items.ConvertAll(Own), shop.UpdateCount);

    /// <summary>What is sold out comes last.</summary>
    public bool Deserialize(JSON_LimitedShopItemListSet[]? shopitems)
    {
        if (!ShopAnswers.Replace(items, shopitems, Read)) return false;
        // OrderBy is stable and false sorts before true, so offers keep their order within the
        // unsold and the sold-out group.
        if (shopitems != null) items = [.. items.OrderBy(static offer => offer.is_soldout)];
        return true;
    }

    /// <summary>
    /// Null shopitems fail here before the offers or the counts are touched.
    /// </summary>
    public bool Deserialize(Json_LimitedShopResponse response) =>
        response.shopitems != null && Deserialize(response.shopitems) && ShopAnswers.Counts(out UpdateCount, response.relcnt, response.concept_count);

    public bool Deserialize(Json_LimitedShopUpdateResponse response) =>
        ShopAnswers.Pay(response.currencies, response.items) && Deserialize((Json_LimitedShopResponse)response);

    public bool Deserialize(Json_LimitedShopBuyResponse response) =>
        ShopAnswers.Pay(response.currencies, response.items) && ShopAnswers.Overwrite(items, response.shopitems, Read) &&
        response.mail_info != null && ShopAnswers.Receive(response, response.mail_info);

    private static bool Read(LimitedShopItem offer, JSON_LimitedShopItemListSet json) => offer.Deserialize(json);

    /// <summary>
    /// An offer that already is a LimitedShopItem stays the same object, shared with the ShopData
    /// it came from.
    /// </summary>
    private static LimitedShopItem Own(ShopItem offer)
    {
        if (offer is LimitedShopItem own) return own;
        own = new LimitedShopItem();
        own.SetShopItem(offer);
        return own;
    }
}
