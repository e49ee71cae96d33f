/*
 * Asks the server for the goods of the open shop, for what may turn up in it, and for new goods
 * against payment. Ask picks the request and the shop's name from GlobalVars, so the shop must
 * have been chosen there first. Take or Read then stores the answer in the player's shop data or,
 * for the lineup, passes it to a window, and On maps known errors to outputs. The paid refresh
 * also checks the price before sending, and it notes the shop type on activation so that request,
 * answer and report concern the same shop.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Fetches the goods of the fixed shop that is open.</summary>
[NodeType("System/Shop/RequestShopItems", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_SHOP_BUY_OUTOF_PERIOD, "ショップ期間外", PinTypes.Output, 100)]
public class FlowNode_RequestShopItems : ShopNode<Json_ShopResponse>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_SHOP_BUY_OUTOF_PERIOD = 100;

    /// <summary>
    /// Set in Ask and read in Take, so the answer lands in the shop that was asked for even if
    /// GlobalVars.ShopType changes in between.
    /// </summary>
    private EShopType mShopType;

    protected override WebAPI Ask()
    {
        mShopType = GlobalVars.ShopType;
        string name = mShopType.ToString();
        return mShopType == EShopType.Guerrilla ? new ReqItemGuerrillaShop(name, ResponseCallback) : new ReqItemShop(name, ResponseCallback);
    }

    /// <summary>
    /// Keep stores the shop only if Deserialize accepts the answer, and makes a new ShopData if
    /// this type had none.
    /// </summary>
    protected override void Take(Json_ShopResponse body) => Require(Keep(mShopType, shop => shop.Deserialize(body)));

    protected override Action On(EErrCode code) => code == EErrCode.ShopBuyOutofPeriod ? Tell(PIN_OUT_SHOP_BUY_OUTOF_PERIOD) : Refuse;
}

[NodeType("System/Shop/RequestLimitedShopItems", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_PERIOD, "Period", PinTypes.Output, 11)]
[Pin(PIN_OUT_PORTSHOP_GUILD_NOTJOINED, "ポートショップ：ギルド未所属", PinTypes.Output, 131)]
public class FlowNode_RequestLimitedShopItems : ShopNode<Json_LimitedShopResponse>
{
    /// <summary>
    /// The period output has to stay 11, because OnPeriod in ShopNode leaves by that literal
    /// number.
    /// </summary>
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_PERIOD = 11;

    public bool IsBazaar;

    /// <summary>
    /// A null name means that no shop was chosen; then no request is made and Skip ends the node at
    /// Period. An empty name is not null and would be sent.
    /// </summary>
    protected override WebAPI? Ask() => (IsBazaar ? GlobalVars.BazaarShopName : GlobalVars.LimitedShopItem.OrNull()?.shops.gname) is { } shop
        ? new ReqLimitedShopItemList(shop, ResponseCallback)
        : Skip(PIN_OUT_PERIOD);

    protected override void Take(Json_LimitedShopResponse body) => Require(Player.GetLimitedShopData().Deserialize(body));

    /// <summary>
    /// OnPeriod is passed as the handler itself, while Leave builds one for the pin it is given.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.Guild_NotJoined => Leave(PIN_OUT_PORTSHOP_GUILD_NOTJOINED),
        EErrCode.LimitedShopOutOfPeriod => OnPeriod,
        _ => Refuse,
    };
}

[NodeType("System/Shop/RequestEventShopItems", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_PERIOD, "Period", PinTypes.Output, 11)]
public class FlowNode_RequestEventShopItems : ShopNode<Json_EventShopResponse>
{
    /// <summary>
    /// Here too 11 is the number that OnPeriod leaves by.
    /// </summary>
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_PERIOD = 11;

    /// <summary>
    /// Duel shops are asked for by a prefix, taken from DuelTop if that has one and otherwise from
    /// the kind of the shop record. Other event shops go by their gname.
    /// </summary>
    protected override WebAPI? Ask() =>
        GlobalVars.EventShopItem?.shops is not { } shop ? Skip(PIN_OUT_PERIOD)
        : GlobalVars.ShopType == EShopType.Duel ? new ReqDuelShopItemList(DuelTop.Instance?.DuelShopNamePrefix ?? EventShopInfo.KindOf(shop), ResponseCallback)
        : new ReqEventShopItemList(shop.gname, ResponseCallback);

    protected override void Take(Json_EventShopResponse body) => Require(Player.GetEventShopData().Deserialize(body));

    protected override Action On(EErrCode code) => code == EErrCode.EventShopOutOfPeriod ? OnPeriod : Refuse;
}

/// <summary>Asks what may turn up in the open shop.</summary>
[NodeType("System/Shop/ReqShopLineup", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqShopLineup : ShopNode<Json_ShopLineup>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1;

    public GameObject? Target;

    /// <summary>
    /// Shops from a list are named by the gname of the chosen entry. A fixed shop, or a listed one
    /// without a chosen entry, goes by its enum name, such as "Limited".
    /// </summary>
    protected override WebAPI Ask()
    {
        string? listed = GlobalVars.ShopType switch
        {
            EShopType.Event => GlobalVars.EventShopItem?.shops.gname,
            EShopType.Limited or EShopType.Port => GlobalVars.LimitedShopItem.OrNull()?.shops.gname,
            _ => null,
        };
        return new ReqShopLineup(listed ?? GlobalVars.ShopType.ToString(), ResponseCallback);
    }

    /// <summary>
    /// Nothing is kept in the player's data; without a target or a window on it, the answer is
    /// dropped silently.
    /// </summary>
    protected override void Take(Json_ShopLineup body) => Target.OrNull()?.Get<ShopLineupWindow>()?.SetItemInames(body.shopitems);
}

/// <summary>Pays for new goods.</summary>
[NodeType("System/Buy/BuyItemUpdate", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 100)]
[Pin(PIN_OUT_NO_SHOP, "ショップ情報が存在しない", PinTypes.Output, 101)]
[Pin(PIN_OUT_NOT_ENOUGH_GOLD, "ゴールド不足", PinTypes.Output, 103)]
[Pin(PIN_OUT_NOT_ENOUGH_COIN, "課金コイン不足", PinTypes.Output, 104)]
[Pin(PIN_OUT_NOT_ENOUGH_TOUR_COIN, "遠征コイン不足", PinTypes.Output, 105)]
[Pin(PIN_OUT_NOT_ENOUGH_ARENA_COIN, "アリーナコイン不足", PinTypes.Output, 106)]
[Pin(PIN_OUT_NOT_ENOUGH_PIECE_POINT, "欠片ポイント不足", PinTypes.Output, 107)]
[Pin(PIN_OUT_NOT_ENOUGH_MULTI_COIN, "マルチコイン不足", PinTypes.Output, 108)]
[Pin(PIN_OUT_NOT_ENOUGH_EVENT_COIN, "イベントコイン不足", PinTypes.Output, 109)]
[Pin(PIN_OUT_PORTSHOP_GUILD_NOTJOINED, "ポートショップ：ギルド未所属", PinTypes.Output, 131)]
public class FlowNode_BuyItemUpdate : ShopNode<object>
{
    public const int PIN_IN_REQUEST = 1;
    public const int PIN_OUT_SUCCESS = 100, PIN_OUT_NO_SHOP = 101, PIN_OUT_NOT_ENOUGH_GOLD = 103, PIN_OUT_NOT_ENOUGH_COIN = 104;
    public const int PIN_OUT_NOT_ENOUGH_TOUR_COIN = 105, PIN_OUT_NOT_ENOUGH_ARENA_COIN = 106, PIN_OUT_NOT_ENOUGH_PIECE_POINT = 107;
    public const int PIN_OUT_NOT_ENOUGH_MULTI_COIN = 108, PIN_OUT_NOT_ENOUGH_EVENT_COIN = 109;

    /// <summary>The outputs for too little money follow the order of the currencies from here.</summary>
    public const int PIN_OUT_SHORT = PIN_OUT_NOT_ENOUGH_GOLD;

    /// <summary>
    /// Noted once in OnActivate; Ask and Read must switch on the same value.
    /// </summary>
    private EShopType mShopType;

    public override void OnActivate(int pinID)
    {
        // If the shop has changed since the question, IsStillAsked ends the node by the back
        // output itself, so nothing may follow here.
        if (pinID != PIN_IN_REQUEST || Enabled || !IsStillAsked(OnBackPinIndex)) return;
        mShopType = GlobalVars.ShopType;
        // The shop must be known before its price can be asked for. A shortage ends at 103 plus
        // the currency's enum value, so a value of 2 gives 105, the tour coin. Offline there is a
        // second check, and failing it leads to the output for coins whatever the currency is.
        if (Player.GetShopData(mShopType) == null || Master.GetShopParam(mShopType) is not { } shop) Finish(PIN_OUT_NO_SHOP);
        else if (!CanPay(shop.UpdateCostType, Player.GetShopUpdateCost(mShopType))) Finish(PIN_OUT_SHORT + (int)shop.UpdateCostType);
        else if (Mode == EConnectMode.Offline && !Player.CheckShopUpdateCost(mShopType)) Finish(PIN_OUT_SHORT + (int)ESaleType.Coin);
        else Send(Ask, PIN_OUT_SUCCESS);
    }

    /// <summary>
    /// Limited and port shops use the update request of the event shops; only the entry that gives
    /// the gname differs. That entry must be set by now.
    /// </summary>
    protected override WebAPI Ask() => mShopType switch
    {
        EShopType.Limited or EShopType.Port => new ReqItemEventShopUpdate(GlobalVars.LimitedShopItem!.shops.gname, ShopGoods.CoinOfShop, ResponseCallback),
        EShopType.Event or EShopType.Duel => new ReqItemEventShopUpdate(GlobalVars.EventShopItem!.shops.gname, ShopGoods.CoinOfShop, ResponseCallback),
        EShopType.Guerrilla => new ReqItemGuerrillaShopUpdate(ResponseCallback),
        _ => new ReqItemShopUpdate(mShopType.ToString(), ResponseCallback),
    };

    /// <summary>
    /// Each kind of shop has its own answer type, which is why the node is a ShopNode of object and
    /// overrides Read instead of Take. The cases have to match those in Ask, or a body is read as
    /// the wrong type.
    /// </summary>
    protected override void Read(WWWResult www)
    {
        Require(mShopType switch
        {
            EShopType.Event or EShopType.Duel => Player.GetEventShopData().Deserialize(Body<Json_EventShopUpdateResponse>(www)),
            EShopType.Limited or EShopType.Port => Player.GetLimitedShopData().Deserialize(Body<Json_LimitedShopUpdateResponse>(www)),
            _ => Keep(mShopType, shop => shop.Deserialize(Body<Json_ShopUpdateResponse>(www))),
        });
        // The new goods are stored by now and the current cost may have moved on, so the old one
        // is reported.
        if (Master.GetShopParam(mShopType) is { } shop)
            AnalyticsManager.TrackOriginalCurrencyUse(shop.UpdateCostType, Player.GetShopUpdateCost(mShopType, getOldCost: true), $"ShopUpdate.{mShopType}");
    }

    protected override Action On(EErrCode code) => code == EErrCode.Guild_NotJoined ? Leave(PIN_OUT_PORTSHOP_GUILD_NOTJOINED) : Refuse;

    /// <summary>
    /// Coin_P passes unchecked, which leaves the decision to the server. For event coins the shop
    /// must name its coin; without a name the answer is no, even at a price of 0. In the other
    /// currencies, having exactly the price is enough.
    /// </summary>
    private static bool CanPay(ESaleType currency, int price) => currency switch
    {
        ESaleType.Coin_P => true,
        ESaleType.EventCoin => ShopGoods.CoinOfShop is { Length: > 0 } coin && Player.EventCoinNum(coin) >= price,
        _ => Player.GetShopTypeCostAmount(currency) >= price,
    };
}
