/*
 * Declares the requests about shops and selling. Each class only passes its path, the response
 * callback and named values to the WebAPI constructor; sending and reading the answer happen
 * elsewhere. The names in quotes are what the request carries, so they must not follow a rename of
 * the C# parameters. Shops are named by "iname" in some requests and by "shopName" in others.
 */
using static VIDA.Network;

namespace VIDA;

public class ReqItemShop(string iname, ResponseCallback response) : WebAPI("shop", response, ("iname", iname));

/// <summary>
/// Here id is the offer's id within the shop and buynum the amount, as in the other purchases
/// below.
/// </summary>
public class ReqItemShopBuypaid(string iname, int id, int buynum, ResponseCallback response)
    : WebAPI("shop/buy", response, ("iname", iname), ("id", id), ("buynum", buynum));

public class ReqItemShopUpdate(string iname, ResponseCallback response) : WebAPI("shop/update", response, ("iname", iname));

public class ReqShopLineup(string shopName, ResponseCallback response) : WebAPI("shop/itemlist", response, ("shopName", shopName));

public class ReqItemGuerrillaShop(string shopName, ResponseCallback response) : WebAPI("shop/guerrilla", response, ("shopName", shopName));

/// <summary>
/// Carries no shop name, unlike the other purchases; the path alone tells which shop is meant.
/// </summary>
public class ReqItemGuerrillaShopBuypaid(int id, int buynum, ResponseCallback response) : WebAPI("shop/guerrilla/buy", response, ("id", id), ("buynum", buynum));

public class ReqItemGuerrillaShopUpdate(ResponseCallback response) : WebAPI("shop/guerrilla/update", response);

/// <summary>
/// Port shops are asked for with is_port_shop 1; for Limited the value is null, not 0.
/// </summary>
public class ReqLimitedShopList(ResponseCallback response, ReqLimitedShopList.eShopType type)
    : WebAPI("shop/limited/shoplist", response, ("is_port_shop", type == eShopType.Port ? 1 : null))
{
    public enum eShopType
    {
        Limited = 0,
        Port = 1,
    }
}

public class ReqLimitedShopItemList(string shopName, ResponseCallback response) : WebAPI("shop/limited", response, ("shopName", shopName));

public class ReqItemLimitedShopBuypaid(string shopName, int id, int buynum, ResponseCallback response)
    : WebAPI("shop/limited/buy", response, ("shopName", shopName), ("id", id), ("buynum", buynum));

public class ReqBazaarShopList(ResponseCallback response) : WebAPI("shop/list", response);

public class ReqEventShopList(ResponseCallback response) : WebAPI("shop/event/shoplist", response);

public class ReqEventShopItemList(string shop_name, ResponseCallback response) : WebAPI("shop/event", response, ("shopName", shop_name));

/// <summary>
/// The C# parameter is shopname, but the key stays "shopName" as for limited and duel shops.
/// </summary>
public class ReqItemEventShopBuypaid(string shopname, int id, int buynum, ResponseCallback response)
    : WebAPI("shop/event/buy", response, ("shopName", shopname), ("id", id), ("buynum", buynum));

/// <summary>
/// Uses the same path as ReqItemShopUpdate, with the coin's iname added. A null coin is sent as an
/// empty text, so the key is present either way.
/// </summary>
public class ReqItemEventShopUpdate(string iname, string? costiname, ResponseCallback response)
    : WebAPI("shop/update", response, ("iname", iname), ("costiname", costiname ?? ""));

public class ReqDuelShopItemList(string shopName, ResponseCallback response) : WebAPI("shop/duel", response, ("shopName", shopName));

public class ReqItemDuelShopBuypaid(string shopName, int id, int buynum, ResponseCallback response)
    : WebAPI("shop/duel/buy", response, ("shopName", shopName), ("id", id), ("buynum", buynum));

public class ReqGetCoinNum(ResponseCallback response) : WebAPI("shop/event/getcoinnum", response);

public class ReqCoinConvert(ResponseCallback response) : WebAPI("shop/event/coinconvert", response);

public class ReqBuyGold(int coin, ResponseCallback response) : WebAPI("shop/gold/buy", response, ("coin", coin));

/// <summary>
/// The convert flag changes only the path; the list of sales has the same form for both.
/// </summary>
public class ReqItemSell(Dictionary<long, int> sells, bool convert, ResponseCallback response)
    : WebAPI(convert ? "item/auto/sell" : "item/sell", response, ("sells", Lines(sells)))
{
    /// <summary>
    /// Turns each pair into a record: key 7 with value 3 becomes iid 7, num 3. Select is deferred,
    /// so the dictionary is read when the result is enumerated and shouldn't be changed before
    /// that. ReqSellPiece shares this form.
    /// </summary>
    internal static object Lines(Dictionary<long, int> sells) => sells.Select(static sell => new { iid = sell.Key, num = sell.Value });
}

public class ReqSellPiece(Dictionary<long, int> sells, ResponseCallback response) : WebAPI("shop/piece/sell", response, ("sells", ReqItemSell.Lines(sells)));

public partial class ReqSellItemAutoCheck : WebAPI
{
    /// <summary>
    /// The base constructor has no parameter for the compression, so it is set in the body, after
    /// the base has run.
    /// </summary>
    public ReqSellItemAutoCheck(ResponseCallback response, Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod method)
        : base("item/auto/check", response) => serializeCompressMethod = method;
}

public partial class ReqItemSellConvert : WebAPI
{
    /// <summary>
    /// Takes no list of sales, unlike ReqItemSell with convert.
    /// </summary>
    public ReqItemSellConvert(ResponseCallback response, Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod method)
        : base("item/auto/sell_all", response) => serializeCompressMethod = method;
}
