/*
 * Fetches the lists of limited, port and bazaar shops and checks whether the bazaar is open. The
 * limited node serves two kinds of shop through one request: for port shops the answer goes to
 * TessalineShopManager, for the others to GameManager and the on-screen list. The bazaar node
 * stores its list in the same GameManager.LimitedShopList, which FlowNode_CheckBazaarOpenTime
 * reads, so the list must be fetched before the check.
 */
namespace VIDA;

/// <summary>Asks which limited shops are open, or which stalls the guild has.</summary>
[NodeType("System/Shop/SetLimitedShopList", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(2, "IsLimitedShop", PinTypes.Input, 2)]
[Pin(10, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_PORTSHOP_GUILD_NOTJOINED, "ポートショップ：ギルド未所属", PinTypes.Output, 131)]
public class FlowNode_SetLimitedShopList : ShopNode
{
    public LimitedShopList? limited_shop_list;

    private int inputPin = 1;

    /// <summary>
    /// Read afresh at the request and at the answer, so GlobalVars.ShopType has to stay the same
    /// between them.
    /// </summary>
    private static bool IsPort => GlobalVars.ShopType == EShopType.Port;

    /// <summary>
    /// Latest end among the shops: ends of 100, 300 and 200 give 300, and a null or empty list
    /// gives 0.
    /// </summary>
    public static long GetLimitedShopPeriodEndAt(JSON_ShopListArray? list) => (list?.shops ?? []).Aggregate(0L, static (last, shop) => Math.Max(last, shop.end));

    public static void EraseTimeOutPopupHistory(string key, JSON_ShopListArray.Shops[]? shops) => ShopTimeOuts.Prune(key, shops);

    public override void OnActivate(int pinID)
    {
        if (pinID is not (1 or 2) || Enabled) return;
        inputPin = pinID;
        if (IsOffline) Finish(10);
        else Send(new ReqLimitedShopList(ResponseCallback, IsPort ? ReqLimitedShopList.eShopType.Port : ReqLimitedShopList.eShopType.Limited));
    }

    public override void OnSuccess(WWWResult www)
    {
        var list = ReadBody<JSON_ShopListArray>(www);
        // The guild refusal is tested before the general error, which would retry instead of
        // leaving by its own pin. A null entry makes a limited list retry, whereas a port list
        // goes on to TakePort, which logs it and fails.
        if (Refused(Network.EErrCode.Guild_NotJoined)) Drop(PIN_OUT_PORTSHOP_GUILD_NOTJOINED);
        else if (Network.IsError || (!IsPort && list?.shops?.Contains(null) == true)) OnRetry();
        else
        {
            Network.RemoveAPI();
            if (IsPort ? TakePort(list) : TakeLimited(list)) Finish(10);
            else OnFailed();
        }
    }

    private static bool TakePort(JSON_ShopListArray? list)
    {
        if (list == null) return Illegal("response data");
        if (list.shops?.Contains(null) == true) return Illegal("response shops data");
        if (!TessalineShopManager.EntryShopList(list.shops ?? [])) return Illegal("shops data");
        TessalineShopManager.ClearGlobalLimitedShopItemInfo();
        // An answer with no first shop counts as success. Illegal returns false after logging, so
        // it can end the || chain.
        return list.first_shop_info == null || TessalineShopManager.SetCurrentShopData(list.first_shop_info) || Illegal("shopitems data");

        static bool Illegal(string what)
        {
            DebugUtility.LogException(new InvalidDataException($"SetLimitedShopList: illegal {what}!"));
            return false;
        }
    }

    private bool TakeLimited(JSON_ShopListArray? list)
    {
        if (list == null) return false;
        var hub = GameManager.Instance;
        hub.LimitedShopEndAt = GetLimitedShopPeriodEndAt(list);
        // An empty list is stored as null, so readers of the hub meet one form of having no shops.
        hub.LimitedShopList = list.shops is { Length: > 0 } ? list.shops : null;
        if (inputPin != 2 && limited_shop_list) limited_shop_list!.SetLimitedShopList(list.shops ?? []);
        EraseTimeOutPopupHistory(PlayerPrefsUtility.WARNED_LIMITEDSHOP_ITEM_TIMEOUT, list.shops);
        return true;
    }
}

[NodeType("System/Shop/RequestBazaarShopList", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
public class FlowNode_RequestBazaarShopList : ShopNode
{
    public BazaarWindow? Bazaar;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        if (IsOffline) Finish(1);
        else Send(new ReqBazaarShopList(ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError)
        {
            OnRetry();
            return;
        }
        var shops = ReadBody<JSON_ShopListArray>(www)?.shops;
        Network.RemoveAPI();
        // With no shops the globals keep their earlier values, and pin 2 fires below.
        if (shops is [var first, ..])
        {
            (GlobalVars.BazaarShopName, GlobalVars.ShopType, GameManager.Instance.LimitedShopList) = (first.gname, EShopType.Bazaar, shops);
            Bazaar.OrNull()?.SetShopList(first);
        }
        Finish(shops is [_, ..] ? 1 : 2);
    }
}

[NodeType("System/Shop/CheckBazaarOpenTime", DefaultNodeColor)]
[Pin(0, "Input", PinTypes.Input, 0)]
[Pin(1, "Open", PinTypes.Output, 1)]
[Pin(2, "Closed", PinTypes.Output, 2)]
public class FlowNode_CheckBazaarOpenTime : FlowNode
{
    /// <summary>
    /// Both ends count: for 10:00 to 12:00, noon itself is open and a second later is closed.
    /// </summary>
    public static bool IsAvailablePeriod(DateTime now, DateTime begin, DateTime end) => begin <= now && now <= end;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0 && !Enabled) CheckOpenTime();
    }

    /// <summary>A bazaar's times count as read on the game's own clock, so they are shifted by its zone.</summary>
    private void CheckOpenTime()
    {
        // A null or empty list fails the pattern and counts as closed; otherwise the first shop's
        // times decide.
        bool open = GameManager.Instance.LimitedShopList is [var shop, ..] && IsAvailablePeriod(
            TimeManager.ServerTime, TimeManager.FromUnixTime(shop.start + TimeManager.UTC2LOCAL), TimeManager.FromUnixTime(shop.end + TimeManager.UTC2LOCAL));
        ActivateOutputLinks(open ? 1 : 2);
    }
}
