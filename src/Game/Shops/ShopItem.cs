/*
 * Models an offer and fills it from the server's JSON. Read, shared by the Deserialize methods,
 * checks the record, copies the common fields and settles the kind of goods; each Deserialize then
 * adds what its own shop sends, such as the discount or the item that is paid with. Reading also
 * reaches outside the offer: it writes the player's concept card counts.
 */
using System.Globalization;

namespace VIDA;

public enum EShopItemType
{
    Item = 0,
    Artifact = 1,
    ConceptCard = 2,
    Set = 3,
    Unknown = 4,
}

/// <summary>One offer of a shop.</summary>
public partial class ShopItem
{
    public int id;
    public string iname;
    public int num;
    public ESaleType saleType;
    public bool is_soldout;
    public int saleValue; // without one, the goods' common price counts
    public int max_num; // 0 is no limit
    public int bougthnum;
    public Json_ShopItemDesc[]? children;
    public bool is_reset;
    public long start;
    public long end;
    public int discount;
    public EShopItemType shopItemType;
    public int step;

    /// <summary>The price of the next lot, or 0 if it stays as it is.</summary>
    public int nextValue;

    /// <summary>
    /// Means something only with a limit: max_num 5 and bougthnum 2 leave 3, but max_num 0 would
    /// give -2. Ask IsNotLimited first.
    /// </summary>
    public int remaining_num => max_num - bougthnum;
    public bool IsNotLimited => max_num == 0;
    public bool isSetSaleValue => saleValue > 0;
    public bool IsSet => children is { Length: > 0 };
    public bool IsItem => shopItemType == EShopItemType.Item;
    public bool IsArtifact => shopItemType == EShopItemType.Artifact;
    public bool IsConceptCard => shopItemType == EShopItemType.ConceptCard;
    public EShopItemType ShopItemType => shopItemType;

    public bool Deserialize(Json_ShopItem? json)
    {
        if (!Read(json)) return false;
        discount = json!.discount;
        return true;
    }

    /// <summary>
    /// The goods' iname and the cost's type are checked before anything is assigned, so a refused
    /// record leaves the offer as it was.
    /// </summary>
    protected bool Read(Json_ShopOffer? json)
    {
        if (json?.item is not { iname.Length: > 0 } goods || json.GetCost() is not { type.Length: > 0 } cost) return false;
        id = json.id;
        iname = goods.iname;
        num = goods.num;
        max_num = goods.maxnum;
        bougthnum = goods.boughtnum;
        step = goods.step;
        (saleValue, nextValue, saleType) = (cost.value, cost.next, ShopData.String2SaleType(cost.type));
        is_reset = json.isreset == 1;
        is_soldout = json.sold > 0;
        start = json.start;
        end = json.end;
        // OfType drops null entries, so the later steps can use each child without a check.
        children = json.children?.OfType<Json_ShopItemDesc>().ToArray();
        // A children list makes the offer a Set, whatever itype says.
        shopItemType = children != null ? EShopItemType.Set : ShopData.String2ShopItemType(goods.itype);
        // If itype told nothing, the iname is looked up in the master tables. The kind may still
        // stay Unknown, and the offer is accepted all the same.
        if (shopItemType == EShopItemType.Unknown) shopItemType = ShopData.Iname2ShopItemType(iname);

        // IsConceptCard depends on the kind settled above, so this can't move up. In a set the
        // card children count; otherwise the goods themselves, if they are a card.
        var cards = children?.Where(static child => child.IsConceptCard) ?? (IsConceptCard ? [goods] : []);
        foreach (var card in cards) GameManager.Instance.Player.SetConceptCardNum(card.iname, card.has_count);
        return true;
    }
}

/// <summary>An offer of a shop on a list, which may be paid with an item.</summary>
public abstract class ListedShopItem : ShopItem
{
    public string? cost_iname;

    /// <summary>
    /// Copies just these six fields; the kind, limits, children and cost_iname keep their values.
    /// </summary>
    public void SetShopItem(ShopItem shop_item) => (id, iname, is_soldout, num, saleType, saleValue) =
        (shop_item.id, shop_item.iname, shop_item.is_soldout, shop_item.num, shop_item.saleType, shop_item.saleValue);
}

public class LimitedShopItem : ListedShopItem
{
    public bool Deserialize(JSON_LimitedShopItemListSet? json)
    {
        if (!Read(json)) return false;
        (discount, cost_iname) = (json!.discount, json.cost!.iname);
        // The last child with a non-empty buy decides: "1" then "0" reads 0, while "0" then "1"
        // reads 1 and marks the offer sold out. Text that is no number changes nothing, and |=
        // keeps a sold-out mark set by Read.
        string? bought = children?.LastOrDefault(static child => !string.IsNullOrEmpty(child.buy))?.buy;
        is_soldout |= int.TryParse(bought, CultureInfo.InvariantCulture, out int times) && times > 0;
        return true;
    }
}

public class EventShopItem : ListedShopItem
{
    public bool Deserialize(JSON_EventShopItemListSet? json)
    {
        if (!Read(json)) return false;
        // Falls back on the coin of the open event shop, so GlobalVars.EventShopItem must be set
        // before such offers are read.
        cost_iname = json!.cost!.iname ?? GlobalVars.EventShopItem?.shop_cost_iname;
        // An offer in event coins without a known coin is refused, as GetRemainingCurrency counts
        // the coins by cost_iname. The fields have been filled by then.
        return saleType != ESaleType.EventCoin || cost_iname != null;
    }
}
