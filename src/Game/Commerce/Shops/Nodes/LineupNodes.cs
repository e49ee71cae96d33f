/*
 * Fetches goods for the open shop, asks what may appear in it, and pays to renew the goods. Nodes
 * that load or renew goods share one path: OnActivate picks a request by the shop and sends it,
 * and OnSuccess deals with known refusals, then lets Take read the body into the player's shop
 * data before the success pin fires. Which shop is open comes from GlobalVars, so ShopType and the
 * matching LimitedShopItem, EventShopItem or BazaarShopName must be set beforehand. When offline,
 * the nodes that load goods succeed at once without a request.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Fetches the goods of the fixed shop that is open.</summary>
[NodeType("System/Shop/RequestShopItems", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_SHOP_BUY_OUTOF_PERIOD, "ショップ期間外", PinTypes.Output, 100)]
public class FlowNode_RequestShopItems : ShopNode
{
    public const int PIN_OUT_SHOP_BUY_OUTOF_PERIOD = 100;

    /// <summary>
    /// Caught at the request, so the answer is kept under the type that was asked for even if the
    /// global has changed since.
    /// </summary>
    private EShopType mShopType;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        mShopType = GlobalVars.ShopType;
        if (IsOffline) Finish(1);
        else if (mShopType == EShopType.Guerrilla) Send(new ReqItemGuerrillaShop(mShopType.ToString(), ResponseCallback));
        else Send(new ReqItemShop(mShopType.ToString(), ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Refused(EErrCode.ShopBuyOutofPeriod)) Tell(PIN_OUT_SHOP_BUY_OUTOF_PERIOD);
        else if (Take<Json_ShopResponse>(www, body => Keep(mShopType, shop => shop.Deserialize(body)))) Finish(1);
    }
}

[NodeType("System/Shop/RequestLimitedShopItems", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(11, "Period", PinTypes.Output, 11)]
[Pin(PIN_OUT_PORTSHOP_GUILD_NOTJOINED, "ポートショップ：ギルド未所属", PinTypes.Output, 131)]
public class FlowNode_RequestLimitedShopItems : ShopNode
{
    public bool IsBazaar;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        // Null when no shop was chosen; online that ends in the period pin, the same way out as a
        // shop whose time is over.
        string? shop = IsBazaar ? GlobalVars.BazaarShopName : GlobalVars.LimitedShopItem.OrNull()?.shops.gname;
        if (IsOffline) Finish(1);
        else if (shop == null) Finish(11);
        else Send(new ReqLimitedShopItemList(shop, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Refused(EErrCode.Guild_NotJoined)) Drop(PIN_OUT_PORTSHOP_GUILD_NOTJOINED);
        else if (Refused(EErrCode.LimitedShopOutOfPeriod)) OnPeriod();
        else if (Take<Json_LimitedShopResponse>(www, Player.GetLimitedShopData().Deserialize)) Finish(1);
    }

    public void OnPeriod()
    {
        Period();
        Drop(11);
    }
}

[NodeType("System/Shop/RequestEventShopItems", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(11, "Period", PinTypes.Output, 11)]
public class FlowNode_RequestEventShopItems : ShopNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        // Offline is tested first, so a missing shop matters just when a request would need its
        // name. Duel shops are asked for by their kind, the others by gname.
        if (IsOffline) Finish(1);
        else if (GlobalVars.EventShopItem?.shops is not { } shop) Finish(11);
        else if (GlobalVars.ShopType == EShopType.Duel) Send(new ReqDuelShopItemList(EventShopInfo.KindOf(shop), ResponseCallback));
        else Send(new ReqEventShopItemList(shop.gname, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Refused(EErrCode.EventShopOutOfPeriod)) OnPeriod();
        else if (Take<Json_EventShopResponse>(www, Player.GetEventShopData().Deserialize)) Finish(1);
    }

    public void OnPeriod()
    {
        Period();
        Drop(11);
    }
}

/// <summary>Asks what may turn up in the open shop.</summary>
[NodeType("System/Shop/ReqShopLineup", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqShopLineup : ShopNode
{
    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        // A listed shop is asked for by its gname. Without one, the type's own name is sent:
        // Limited with no LimitedShopItem gives "Limited".
        string? listed = GlobalVars.ShopType switch
        {
            EShopType.Event => GlobalVars.EventShopItem?.shops.gname,
            EShopType.Limited or EShopType.Port => GlobalVars.LimitedShopItem.OrNull()?.shops.gname,
            _ => null,
        };
        Send(new ReqShopLineup(listed ?? GlobalVars.ShopType.ToString(), ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        var window = Target.OrNull()?.Get<ShopLineupWindow>();
        // The lambda accepts the body even with no window to show it, so the window is tested
        // again before success is told.
        bool taken = Take<Json_ShopLineup>(www, body =>
        {
            window?.SetItemInames(body.shopitems);
            return true;
        });
        Enabled = false;
        if (taken && window) Finish(1);
    }
}

/// <summary>Pays for new goods.</summary>
[NodeType("System/Buy/BuyItemUpdate", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(100, "Success", PinTypes.Output, 100)]
[Pin(101, "ショップ情報が存在しない", PinTypes.Output, 101)]
[Pin(103, "ゴールド不足", PinTypes.Output, 103)]
[Pin(104, "課金コイン不足", PinTypes.Output, 104)]
[Pin(105, "遠征コイン不足", PinTypes.Output, 105)]
[Pin(106, "アリーナコイン不足", PinTypes.Output, 106)]
[Pin(107, "欠片ポイント不足", PinTypes.Output, 107)]
[Pin(108, "マルチコイン不足", PinTypes.Output, 108)]
[Pin(109, "イベントコイン不足", PinTypes.Output, 109)]
[Pin(PIN_OUT_PORTSHOP_GUILD_NOTJOINED, "ポートショップ：ギルド未所属", PinTypes.Output, 131)]
public class FlowNode_BuyItemUpdate : ShopNode
{
    /// <summary>The outputs for too little money follow the order of the currencies from here.</summary>
    public const int PIN_OUT_SHORT = 103;

    private EShopType mShopType;

    public override void OnActivate(int pinID)
    {
        if (pinID != 1 || Enabled) return;
        mShopType = GlobalVars.ShopType;
        // A currency numbered 2 that falls short leaves by 103 + 2 = 105, so the pins and the
        // values of ESaleType have to stay in step. Event coins were already counted by CanPay, so
        // offline they skip CheckShopUpdateCost, which decides between 100 and 104 for the rest.
        if (Player.GetShopData(mShopType) == null || Master.GetShopParam(mShopType) is not { } shop) Finish(101);
        else if (!CanPay(shop.UpdateCostType, Player.GetShopUpdateCost(mShopType))) Finish(PIN_OUT_SHORT + (int)shop.UpdateCostType);
        else if (IsOffline) Finish(shop.UpdateCostType == ESaleType.EventCoin || Player.CheckShopUpdateCost(mShopType) ? 100 : 104);
        else Send(Request());
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Refused(EErrCode.ShopRefreshCostShort) || Refused(EErrCode.ShopRefreshLvSort)) OnBack();
        else if (Refused(EErrCode.Guild_NotJoined)) Drop(PIN_OUT_PORTSHOP_GUILD_NOTJOINED);
        else if (TakeGoods(www))
        {
            // The goods have been renewed by now, so the old cost is asked for: the one this
            // purchase was made at.
            if (Master.GetShopParam(mShopType) is { } shop)
                AnalyticsManager.TrackOriginalCurrencyUse(shop.UpdateCostType, Player.GetShopUpdateCost(mShopType, getOldCost: true), $"ShopUpdate.{mShopType}");
            Finish(100);
        }
    }

    /// <summary>
    /// Holding exactly the price is enough: 50 pays for 50. Coin_P passes uncounted and is left to
    /// the offline check or the server. Event coins need a non-empty coin name, so a shop without
    /// one can't pay, even at price 0.
    /// </summary>
    private static bool CanPay(ESaleType currency, int price) => currency switch
    {
        ESaleType.Coin_P => true,
        ESaleType.EventCoin => ShopGoods.CoinOfShop is { Length: > 0 } coin && Player.EventCoinNum(coin) >= price,
        _ => Player.GetShopTypeCostAmount(currency) >= price,
    };

    /// <summary>
    /// Limited and event types read their chosen shop without a null check, so it must be set
    /// before the request.
    /// </summary>
    private WebAPI Request() => mShopType switch
    {
        EShopType.Limited or EShopType.Port => new ReqItemEventShopUpdate(GlobalVars.LimitedShopItem!.shops.gname, ShopGoods.CoinOfShop, ResponseCallback),
        EShopType.Event or EShopType.Duel => new ReqItemEventShopUpdate(GlobalVars.EventShopItem!.shops.gname, ShopGoods.CoinOfShop, ResponseCallback),
        EShopType.Guerrilla => new ReqItemGuerrillaShopUpdate(ResponseCallback),
        _ => new ReqItemShopUpdate(mShopType.ToString(), ResponseCallback),
    };

    /// <summary>
    /// The body's class differs by shop type, and so does the place that the goods go to.
    /// </summary>
    private bool TakeGoods(WWWResult www) => GlobalVars.ShopType switch
    {
        EShopType.Event or EShopType.Duel => Take<Json_EventShopUpdateResponse>(www, Player.GetEventShopData().Deserialize),
        EShopType.Limited or EShopType.Port => Take<Json_LimitedShopUpdateResponse>(www, Player.GetLimitedShopData().Deserialize),
        _ => Take<Json_ShopUpdateResponse>(www, body => Keep(mShopType, shop => shop.Deserialize(body))),
    };
}
