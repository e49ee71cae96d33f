using static VIDA.Network;

namespace VIDA;

/// <summary>Asks which limited shops are open, or which stalls the guild has.</summary>
[NodeType("System/Shop/SetLimitedShopList", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(2, "IsLimitedShop", PinTypes.Input, 2)]
[Pin(10, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_PORTSHOP_GUILD_NOTJOINED, "ポートショップ：ギルド未所属", PinTypes.Output, 131)]
public class FlowNode_SetLimitedShopList : ShopNode<JSON_ShopListArray>
{
    public LimitedShopList? limited_shop_list;

    private int inputPin = 1;

    private static bool IsPort => GlobalVars.ShopType == EShopType.Port;

    public static long GetLimitedShopPeriodEndAt(JSON_ShopListArray? list) => (list?.shops ?? []).Aggregate(0L, static (last, shop) => Math.Max(last, shop.end));

    public static void EraseTimeOutPopupHistory(string key, JSON_ShopListArray.Shops[]? shops) => ShopTimeOuts.Prune(key, shops);

    public override void OnActivate(int pinID)
    {
        if (pinID is not (1 or 2) || Enabled) return;
        inputPin = pinID;
        Send(Ask, 10);
    }

    protected override WebAPI Ask() => new ReqLimitedShopList(ResponseCallback, IsPort ? ReqLimitedShopList.eShopType.Port : ReqLimitedShopList.eShopType.Limited);

    protected override Action On(EErrCode code) => code == EErrCode.Guild_NotJoined ? Leave(PIN_OUT_PORTSHOP_GUILD_NOTJOINED) : Refuse;

    protected override void Take(JSON_ShopListArray list)
    {
        Require(list.shops?.Contains(null) != true, "SetLimitedShopList: illegal response shops data!");
        if (IsPort) TakePort(list);
        else TakeLimited(list);
    }

    private static void TakePort(JSON_ShopListArray list)
    {
        Require(TessalineShopManager.EntryShopList(list.shops ?? []), "SetLimitedShopList: illegal shops data!");
        TessalineShopManager.ClearGlobalLimitedShopItemInfo();
        Require(list.first_shop_info == null || TessalineShopManager.SetCurrentShopData(list.first_shop_info), "SetLimitedShopList: illegal shopitems data!");
    }

    private void TakeLimited(JSON_ShopListArray list)
    {
        Hub.LimitedShopEndAt = GetLimitedShopPeriodEndAt(list);
        Hub.LimitedShopList = list.shops is { Length: > 0 } ? list.shops : null;
        if (inputPin != 2 && limited_shop_list) limited_shop_list!.SetLimitedShopList(list.shops ?? []);
        EraseTimeOutPopupHistory(PlayerPrefsUtility.WARNED_LIMITEDSHOP_ITEM_TIMEOUT, list.shops);
    }
}

[NodeType("System/Shop/RequestBazaarShopList", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
public class FlowNode_RequestBazaarShopList : RequestNode<JSON_ShopListArray>
{
    public BazaarWindow? Bazaar;

    protected override WebAPI Ask() => new ReqBazaarShopList(ResponseCallback);

    protected override void Take(JSON_ShopListArray body)
    {
        if (body.shops is not [var first, ..])
        {
            Outcome = 2;
            return;
        }
        (GlobalVars.BazaarShopName, GlobalVars.ShopType, Hub.LimitedShopList) = (first.gname, EShopType.Bazaar, body.shops);
        Bazaar.OrNull()?.SetShopList(first);
    }
}

[NodeType("System/Shop/CheckBazaarOpenTime", DefaultNodeColor)]
[Pin(0, "Input", PinTypes.Input, 0)]
[Pin(1, "Open", PinTypes.Output, 1)]
[Pin(2, "Closed", PinTypes.Output, 2)]
public class FlowNode_CheckBazaarOpenTime : FlowNode
{
    public static bool IsAvailablePeriod(DateTime now, DateTime begin, DateTime end) => begin <= now && now <= end;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0 && !Enabled) CheckOpenTime();
    }

    private void CheckOpenTime()
    {
        bool open = GameManager.Instance.LimitedShopList is [var shop, ..] && IsAvailablePeriod(
            TimeManager.ServerTime, TimeManager.FromUnixTime(shop.start), TimeManager.FromUnixTime(shop.end));
        ActivateOutputLinks(open ? 1 : 2);
    }
}
