/*
 * Flow nodes that fetch the lists of limited, guild and bazaar shops and check whether the bazaar
 * is open. A request node sends what Ask builds and stores the answer in Take, where a limited
 * list goes to the Hub and a guild list to TessalineShopManager. The opening check sends nothing:
 * it looks at the first shop of the list the GameManager holds, so a list has to be stored before.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Asks which limited shops are open, or which stalls the guild has.</summary>
[NodeType("System/Shop/SetLimitedShopList", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_IN_IS_LIMITED_SHOP, "IsLimitedShop", PinTypes.Input, 2)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_PORTSHOP_GUILD_NOTJOINED, "ポートショップ：ギルド未所属", PinTypes.Output, 131)]
public class FlowNode_SetLimitedShopList : ShopNode<JSON_ShopListArray>
{
    public const int PIN_IN_REQUEST = 1, PIN_IN_IS_LIMITED_SHOP = 2, PIN_OUT_SUCCESS = 10;

    public LimitedShopList? limited_shop_list;

    /// <summary>
    /// Keeps the pin until the answer arrives, because Take handles the two differently.
    /// </summary>
    private int inputPin = 1;

    private static bool IsPort => GlobalVars.ShopType == EShopType.Port;

    /// <summary>
    /// The latest end of all shops: 100, 300 and 200 give 300. No shops give 0.
    /// </summary>
    public static long GetLimitedShopPeriodEndAt(JSON_ShopListArray? list) => (list?.shops ?? []).Aggregate(0L, static (last, shop) => Math.Max(last, shop.end));

    public static void EraseTimeOutPopupHistory(string key, JSON_ShopListArray.Shops[]? shops) => ShopTimeOuts.Prune(key, shops);

    public override void OnActivate(int pinID)
    {
        // An enabled node is taken as busy, so further requests are ignored.
        if (pinID is not (PIN_IN_REQUEST or PIN_IN_IS_LIMITED_SHOP) || Enabled) return;
        inputPin = pinID;
        Send(Ask, PIN_OUT_SUCCESS);
    }

    protected override WebAPI Ask() => new ReqLimitedShopList(ResponseCallback, IsPort ? ReqLimitedShopList.eShopType.Port : ReqLimitedShopList.eShopType.Limited);

    /// <summary>
    /// A player without a guild is an expected case and leaves by a pin of its own; other errors
    /// are refused.
    /// </summary>
    protected override Action On(EErrCode code) => code == EErrCode.Guild_NotJoined ? Leave(PIN_OUT_PORTSHOP_GUILD_NOTJOINED) : Refuse;

    protected override void Take(JSON_ShopListArray list)
    {
        // A missing list passes and is later treated as empty, but a list with a null entry is
        // rejected.
        Require(list.shops?.Contains(null) != true, "SetLimitedShopList: illegal response shops data!");
        if (IsPort) TakePort(list);
        else TakeLimited(list);
    }

    private static void TakePort(JSON_ShopListArray list)
    {
        // Fails without a TessalineShopManager in place, so the guild's shop must exist before the
        // answer comes.
        Require(TessalineShopManager.EntryShopList(list.shops ?? []), "SetLimitedShopList: illegal shops data!");
        // Has to stand before the next step: it puts empty shop data in place, which
        // SetCurrentShopData then fills. The other way round, the new offers would be lost.
        TessalineShopManager.ClearGlobalLimitedShopItemInfo();
        Require(list.first_shop_info == null || TessalineShopManager.SetCurrentShopData(list.first_shop_info), "SetLimitedShopList: illegal shopitems data!");
    }

    private void TakeLimited(JSON_ShopListArray list)
    {
        Hub.LimitedShopEndAt = GetLimitedShopPeriodEndAt(list);
        // An empty list is stored as null, so readers have one form of "no shops" to check.
        Hub.LimitedShopList = list.shops is { Length: > 0 } ? list.shops : null;
        // The second pin only refreshes the stored data and leaves the visible rows alone.
        if (inputPin != 2 && limited_shop_list) limited_shop_list!.SetLimitedShopList(list.shops ?? []);
        EraseTimeOutPopupHistory(PlayerPrefsUtility.WARNED_LIMITEDSHOP_ITEM_TIMEOUT, list.shops);
    }
}

[NodeType("System/Shop/RequestBazaarShopList", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 2)]
public class FlowNode_RequestBazaarShopList : RequestNode<JSON_ShopListArray>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILURE = 2;

    public BazaarWindow? Bazaar;

    protected override WebAPI Ask() => new ReqBazaarShopList(ResponseCallback);

    protected override void Take(JSON_ShopListArray body)
    {
        // Without a shop nothing is stored, and the node leaves by Failure.
        if (body.shops is not [var first, ..])
        {
            Outcome = PIN_OUT_FAILURE;
            return;
        }
        (GlobalVars.BazaarShopName, GlobalVars.ShopType, Hub.LimitedShopList) = (first.gname, EShopType.Bazaar, body.shops);
        // Only the first shop is used as the bazaar. The window is optional.
        Bazaar.OrNull()?.SetShopList(first);
    }
}

[NodeType("System/Shop/CheckBazaarOpenTime", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Input", PinTypes.Input, 0)]
[Pin(PIN_OUT_OPEN, "Open", PinTypes.Output, 1)]
[Pin(PIN_OUT_CLOSED, "Closed", PinTypes.Output, 2)]
public class FlowNode_CheckBazaarOpenTime : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_OPEN = 1, PIN_OUT_CLOSED = 2;

    /// <summary>
    /// Both ends count as open.
    /// </summary>
    public static bool IsAvailablePeriod(DateTime now, DateTime begin, DateTime end) => begin <= now && now <= end;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CHECK && !Enabled) CheckOpenTime();
    }

    private void CheckOpenTime()
    {
        // No list or an empty one counts as closed. The period is compared with the server's time,
        // not the device's.
        bool open = GameManager.Instance.LimitedShopList is [var shop, ..] && IsAvailablePeriod(
            TimeManager.ServerTime, TimeManager.FromUnixTime(shop.start), TimeManager.FromUnixTime(shop.end));
        ActivateOutputLinks(open ? PIN_OUT_OPEN : PIN_OUT_CLOSED);
    }
}
