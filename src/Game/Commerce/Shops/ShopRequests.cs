/*
 * Builds the requests of the shops and sales from a path, a JSON body and a callback. The derived
 * classes pass ready-written members to ShopRequest, which joins them and lets GetRequestString
 * make the body. Text, Offers and Sells write the usual members. The nodes create these objects
 * and hand them to their Send. The two requests for packed answers also set
 * serializeCompressMethod.
 */
using static VIDA.Network;

namespace VIDA;

public abstract class ShopRequest : WebAPI
{
    /// <summary>
    /// Only commas are put between the members, so each must already be a whole key and value. With
    /// no members the joined text is empty.
    /// </summary>
    protected ShopRequest(string path, ResponseCallback response, params string[] members) =>
        (name, body, callback) = (path, GetRequestString(string.Join(',', members)), response);

    /// <summary>
    /// Escapes the value because the JSON is put together by hand; null is treated as an empty
    /// text.
    /// </summary>
    protected static string Text(string key, string? value) => KeyValueToString(key, EscapeString(value ?? ""));

    /// <summary>
    /// Gives two members in one string, with their own comma, so it fits where one member is
    /// expected.
    /// </summary>
    protected static string Offers(int id, int buynum) => $"{KeyValueToString("id", id)},{KeyValueToString("buynum", buynum)}";

    /// <summary>
    /// Writes one object for each entry: a key of 501 with value 3 becomes iid 501 and num 3. An
    /// empty dictionary gives an empty array.
    /// </summary>
    protected static string Sells(Dictionary<long, int> sells) =>
        $"\"sells\":[{string.Join(',', sells.Select(static sell => $"{{{KeyValueToString("iid", sell.Key)},{KeyValueToString("num", sell.Value)}}}"))}]";
}

public class ReqItemShop(string iname, ResponseCallback response) : ShopRequest("shop", response, Text("iname", iname));

public class ReqItemShopBuypaid(string iname, int id, int buynum, ResponseCallback response)
    : ShopRequest("shop/buy", response, Text("iname", iname), Offers(id, buynum));

public class ReqItemShopUpdate(string iname, ResponseCallback response) : ShopRequest("shop/update", response, Text("iname", iname));

/// <summary>
/// The shop goes under the key shopName here, not iname as in the requests above.
/// </summary>
public class ReqShopLineup(string shopName, ResponseCallback response) : ShopRequest("shop/itemlist", response, Text("shopName", shopName));

public class ReqItemGuerrillaShop(string shopName, ResponseCallback response) : ShopRequest("shop/guerrilla", response, Text("shopName", shopName));

/// <summary>
/// Sends no shop name, unlike the purchases in fixed, limited, event and duel shops; the path alone
/// tells the shop.
/// </summary>
public class ReqItemGuerrillaShopBuypaid(int id, int buynum, ResponseCallback response) : ShopRequest("shop/guerrilla/buy", response, Offers(id, buynum));

public class ReqItemGuerrillaShopUpdate(ResponseCallback response) : ShopRequest("shop/guerrilla/update", response);

/// <summary>
/// Port adds is_port_shop as 1. Limited passes one empty member, which joins to the same empty text
/// as none.
/// </summary>
public class ReqLimitedShopList(ResponseCallback response, ReqLimitedShopList.eShopType type)
    : ShopRequest("shop/limited/shoplist", response, type == eShopType.Port ? KeyValueToString("is_port_shop", 1) : "")
{
    public enum eShopType
    {
        Limited = 0,
        Port = 1,
    }
}

public class ReqLimitedShopItemList(string shopName, ResponseCallback response) : ShopRequest("shop/limited", response, Text("shopName", shopName));

public class ReqItemLimitedShopBuypaid(string shopName, int id, int buynum, ResponseCallback response)
    : ShopRequest("shop/limited/buy", response, Text("shopName", shopName), Offers(id, buynum));

public class ReqBazaarShopList(ResponseCallback response) : ShopRequest("shop/list", response);

public class ReqEventShopList(ResponseCallback response) : ShopRequest("shop/event/shoplist", response);

public class ReqEventShopItemList(string shop_name, ResponseCallback response) : ShopRequest("shop/event", response, Text("shopName", shop_name));

public class ReqItemEventShopBuypaid(string shopname, int id, int buynum, ResponseCallback response)
    : ShopRequest("shop/event/buy", response, Text("shopName", shopname), Offers(id, buynum));

/// <summary>
/// Shares its path with ReqItemShopUpdate and adds costiname, which is written as an empty text
/// when null.
/// </summary>
public class ReqItemEventShopUpdate(string iname, string? costiname, ResponseCallback response)
    : ShopRequest("shop/update", response, Text("iname", iname), Text("costiname", costiname));

public class ReqDuelShopItemList(string shopName, ResponseCallback response) : ShopRequest("shop/duel", response, Text("shopName", shopName));

public class ReqItemDuelShopBuypaid(string shopName, int id, int buynum, ResponseCallback response)
    : ShopRequest("shop/duel/buy", response, Text("shopName", shopName), Offers(id, buynum));

public class ReqGetCoinNum(ResponseCallback response) : ShopRequest("shop/event/getcoinnum", response);

public class ReqCoinConvert(ResponseCallback response) : ShopRequest("shop/event/coinconvert", response);

public class ReqBuyGold(int coin, ResponseCallback response) : ShopRequest("shop/gold/buy", response, KeyValueToString("coin", coin));

/// <summary>
/// The flag changes only the path; the sells array is the same for both.
/// </summary>
public class ReqItemSell(Dictionary<long, int> sells, bool convert, ResponseCallback response)
    : ShopRequest(convert ? "item/auto/sell" : "item/sell", response, Sells(sells));

public class ReqSellPiece(Dictionary<long, int> sells, ResponseCallback response) : ShopRequest("shop/piece/sell", response, Sells(sells));

public partial class ReqSellItemAutoCheck : ShopRequest
{
    /// <summary>
    /// The node passes its own SerializeCompressMethod, so node and request agree on the packing.
    /// </summary>
    public ReqSellItemAutoCheck(ResponseCallback response, Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod method)
        : base("item/auto/check", response) => serializeCompressMethod = method;
}

public partial class ReqItemSellConvert : ShopRequest
{
    /// <summary>
    /// Names no stacks, where ReqItemSell lists ids and numbers, so the choice of what to sell is
    /// not made here.
    /// </summary>
    public ReqItemSellConvert(ResponseCallback response, Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod method)
        : base("item/auto/sell_all", response) => serializeCompressMethod = method;
}
