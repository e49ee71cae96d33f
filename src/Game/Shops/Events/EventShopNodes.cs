namespace VIDA;

/// <summary>Asks for the list of event shops, and then for the coins that they take.</summary>
public abstract class EventShopListNode : RequestNode<JSON_ShopListArray>
{
    private Mode mode;

    /// <summary>Which answer is awaited.</summary>
    private enum Mode { GetShopList, GetCoinNum }

    protected void AskForShops(int pin)
    {
        if (Enabled) return;
        mode = Mode.GetShopList;
        Send(Ask, pin);
    }

    protected override WebAPI Ask() => mode == Mode.GetCoinNum ? new ReqGetCoinNum(ResponseCallback) : new ReqEventShopList(ResponseCallback);

    protected override void Read(WWWResult www)
    {
        if (mode == Mode.GetCoinNum) ReadBody<JSON_CoinNum>(www)?.Apply();
        else base.Read(www);
    }

    protected override void Take(JSON_ShopListArray body)
    {
        Require(body.shops?.Contains(null) != true);
        TakeShops(body.shops ?? []);
    }

    protected abstract void TakeShops(JSON_ShopListArray.Shops[] shops);

    /// <summary>Shops and coins can be asked for again.</summary>
    protected override void OnBroken() => OnRetry();

    protected override void Done(int pin)
    {
        if (mode == Mode.GetCoinNum || IsOffline || !HasShops)
        {
            base.Done(pin);
            return;
        }
        (mode, Enabled) = (Mode.GetCoinNum, false);
        Send(Ask, pin);
    }

    /// <summary>There is a shop to ask about its coins.</summary>
    protected virtual bool HasShops => true;
}

[NodeType("System/Shop/SetEventShopList", DefaultNodeColor)]
[Pin(PIN_INPUT_ADD_ARENA_SHOP_LIST_OFF, "ArenaShopList - Off", PinTypes.Input, 0)]
[Pin(PIN_INPUT_ADD_MULTI_SHOP_LIST_OFF, "MultiShopList - Off", PinTypes.Input, 1)]
[Pin(PIN_INPUT_REQUEST, "Request", PinTypes.Input, 2)]
[Pin(PIN_INPUT_IS_EVENT_SHOP, "IsEventShop", PinTypes.Input, 3)]
[Pin(PIN_OUTPUT_SUCCESS, "Success", PinTypes.Output, 10)]
public class FlowNode_SetEventShopList : EventShopListNode
{
    public const int PIN_INPUT_REQUEST = 1, PIN_INPUT_IS_EVENT_SHOP = 2, PIN_OUTPUT_SUCCESS = 10;
    public const int PIN_INPUT_ADD_ARENA_SHOP_LIST_OFF = 3, PIN_INPUT_ADD_MULTI_SHOP_LIST_OFF = 4;

    public EventShopList event_shop_list;

    private int inputPin = 1;
    private bool mIsAddArenaShopList = true, mIsAddMultiShopList = true;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT_ADD_ARENA_SHOP_LIST_OFF) mIsAddArenaShopList = false;
        if (pinID == PIN_INPUT_ADD_MULTI_SHOP_LIST_OFF) mIsAddMultiShopList = false;
        if (pinID is not (PIN_INPUT_REQUEST or PIN_INPUT_IS_EVENT_SHOP) || Enabled) return;
        inputPin = pinID;
        AskForShops(PIN_OUTPUT_SUCCESS);
    }

    protected override void Take(JSON_ShopListArray body)
    {
        event_shop_list.DestroyItems();
        base.Take(body);
    }

    protected override void TakeShops(JSON_ShopListArray.Shops[] shops)
    {
        if (shops.Length > 0)
        {
            Player.UpdateEventCoin();
            EventShopWindow.Instance.OrNull()?.SetEnableEventShopList(shops);
            if (inputPin != 2) event_shop_list.AddEventShopList(shops);
        }
        if (mIsAddArenaShopList) event_shop_list.AddArenaShopList();
        if (mIsAddMultiShopList) event_shop_list.AddMultiShopList();
        ShopTimeOuts.Prune(PlayerPrefsUtility.WARNED_EVENTSHOP_ITEM_TIMEOUT, shops);
    }
}

/// <summary>Chooses one event shop by its name: that for the summons' coin, unless told otherwise.</summary>
[NodeType("System/Shop/ReqCoinShop", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 2)]
public class FlowNode_ReqCoinShop : EventShopListNode
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILED = 2;

    public string ShopName = EventShopInfo.SummonShop;

    protected override bool HasShops => Outcome == PIN_OUT_SUCCESS;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_REQUEST) AskForShops(PIN_OUT_SUCCESS);
    }

    protected override void TakeShops(JSON_ShopListArray.Shops[] shops)
    {
        if (!shops.Where(shop => EventShopInfo.KindOf(shop) == ShopName).Any(EventShopList.Choose)) Outcome = PIN_OUT_FAILED;
    }
}

/// <summary>Has the server change summons' coins whose time is over.</summary>
[NodeType("System/Shop/ReqCoinConvert", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(CONVERTED_NEW_OLD, "新旧コインのコンバートが実行された", PinTypes.Output, 1)]
[Pin(CONVERTED_NEW, "新コインのコンバートが実行された", PinTypes.Output, 2)]
[Pin(CONVERTED_OLD, "旧コインのコンバートが実行された", PinTypes.Output, 3)]
[Pin(DO_NOTHING, "コインはコンバートされなかった", PinTypes.Output, 4)]
[Pin(NEXT, "次に進む", PinTypes.Output, 10)]
public class FlowNode_ReqCoinConvert : RequestNode<FlowNode_ReqCoinConvert.JSON_ConvertedCoin>
{
    public const int CONVERTED_NEW_OLD = 1, CONVERTED_NEW = 2, CONVERTED_OLD = 3, DO_NOTHING = 4, NEXT = 10;

    protected override WebAPI Ask() => new ReqCoinConvert(ResponseCallback);

    protected override void Done(int pin)
    {
        bool old = GlobalVars.OldSummonCoinInfo.ConvertedSummonCoin > 0, current = GlobalVars.NewSummonCoinInfo.ConvertedSummonCoin > 0;
        ActivateOutputLinks(old && current ? CONVERTED_NEW_OLD : old ? CONVERTED_OLD : current ? CONVERTED_NEW : DO_NOTHING);
        Finish(NEXT);
    }

    protected override void Take(JSON_ConvertedCoin answer)
    {
        var (old, now) = (answer.oldcoin ?? new(), answer.newcoin ?? new());
        GlobalVars.OldSummonCoinInfo = new() { ConvertedSummonCoin = old.coin, ReceivedStone = old.stone, ConvertedDate = old.convdate };
        GlobalVars.NewSummonCoinInfo = new()
        {
            ConvertedSummonCoin = now.coin, ReceivedStone = now.stone, ConvertedDate = now.convdate, SummonCoinStock = now.stock, Period = now.period,
        };
        if (answer.item is { Length: > 0 }) Player.Deserialize(answer.item);
        if (old.stone > 0) Hub.Recount(); // it doesn't tell of the purse
    }

    public class JSON_ConvertedCoin
    {
        public JSON_OldCoin? oldcoin;
        public JSON_NewCoin? newcoin;
        public Json_Item[]? item;
    }

    public class JSON_OldCoin
    {
        public int coin;
        public int stone;
        public int convdate;
    }

    public class JSON_NewCoin : JSON_OldCoin
    {
        public int stock;
        public int period;
    }
}
