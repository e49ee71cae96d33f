/*
 * Loads the event shop list and has summon coins converted, both as flow nodes driven by pins.
 * EventShopListNode runs two requests in a row through one callback: the shop list first, then the
 * coin counts, with mode telling OnSuccess which answer has come. TakeShops, supplied by the
 * subclasses, uses the list and decides by its result whether the coin request follows. One
 * subclass fills the on-screen list, the other picks a single shop into GlobalVars.
 * FlowNode_ReqCoinConvert stands apart: one request, whose result is kept in GlobalVars and then
 * told by output pins.
 */
namespace VIDA;

/// <summary>Asks for the list of event shops, and then for the coins that they take.</summary>
public abstract class EventShopListNode : ShopNode
{
    private Mode mode;

    private enum Mode
    {
        GetShopList = 0,
        GetCoinNum = 1,
    }

    protected abstract int SuccessPin { get; }

    public override void OnSuccess(WWWResult www)
    {
        // The body is read as a shop list just in the first mode; in the second the array stays
        // empty, so the null check below can't trip on a coin answer.
        var shops = mode == Mode.GetShopList ? ReadBody<JSON_ShopListArray>(www)?.shops ?? [] : [];
        // A null entry in the list is handled like a network error, so TakeShops gets entries it
        // can read without null checks.
        if (Network.IsError || shops.Contains(null))
        {
            OnRetry();
            return;
        }
        Network.RemoveAPI();
        if (mode == Mode.GetCoinNum)
        {
            ReadBody<JSON_CoinNum>(www)?.Apply();
            Finish(SuccessPin);
        }
        else if (TakeShops(shops))
        {
            // Switched before sending, because the answer returns to this same OnSuccess.
            mode = Mode.GetCoinNum;
            Send(new ReqGetCoinNum(ResponseCallback));
        }
    }

    /// <summary>False if the node has ended.</summary>
    protected abstract bool TakeShops(JSON_ShopListArray.Shops[] shops);

    protected void AskForShops()
    {
        // Reset here so that a node used again after a coin answer reads the next one as a shop
        // list.
        mode = Mode.GetShopList;
        Send(new ReqEventShopList(ResponseCallback));
    }
}

[NodeType("System/Shop/SetEventShopList", DefaultNodeColor)]
[Pin(PIN_INPUT_ADD_ARENA_SHOP_LIST_OFF, "ArenaShopList - Off", PinTypes.Input, 0)]
[Pin(PIN_INPUT_ADD_MULTI_SHOP_LIST_OFF, "MultiShopList - Off", PinTypes.Input, 1)]
[Pin(1, "Request", PinTypes.Input, 2)]
[Pin(2, "IsEventShop", PinTypes.Input, 3)]
[Pin(10, "Success", PinTypes.Output, 10)]
public class FlowNode_SetEventShopList : EventShopListNode
{
    public const int PIN_INPUT_ADD_ARENA_SHOP_LIST_OFF = 3, PIN_INPUT_ADD_MULTI_SHOP_LIST_OFF = 4;

    public EventShopList event_shop_list;

    private int inputPin = 1;
    /// <summary>
    /// Pins 3 and 4 turn these off and no method turns them back on, so they hold for later
    /// requests too.
    /// </summary>
    private bool mIsAddArenaShopList = true, mIsAddMultiShopList = true;

    protected override int SuccessPin => 10;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT_ADD_ARENA_SHOP_LIST_OFF) mIsAddArenaShopList = false;
        if (pinID == PIN_INPUT_ADD_MULTI_SHOP_LIST_OFF) mIsAddMultiShopList = false;
        if (pinID is not (1 or 2) || Enabled) return;
        inputPin = pinID;
        if (IsOffline) Finish(10);
        else AskForShops();
    }

    protected override bool TakeShops(JSON_ShopListArray.Shops[] shops)
    {
        event_shop_list.DestroyItems();
        if (shops.Length > 0)
        {
            Player.UpdateEventCoin();
            EventShopWindow.Instance.OrNull()?.SetEnableEventShopList(shops);
            // Pin 2 skips the event shops themselves; the arena and multi entries below still go
            // in unless switched off.
            if (inputPin != 2) event_shop_list.AddEventShopList(shops);
        }
        if (mIsAddArenaShopList) event_shop_list.AddArenaShopList();
        if (mIsAddMultiShopList) event_shop_list.AddMultiShopList();
        ShopTimeOuts.Prune(PlayerPrefsUtility.WARNED_EVENTSHOP_ITEM_TIMEOUT, shops);
        return true;
    }
}

/// <summary>Chooses one event shop by its name: that for the summons' coin, unless told otherwise.</summary>
[NodeType("System/Shop/ReqCoinShop", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failed", PinTypes.Output, 2)]
public class FlowNode_ReqCoinShop : EventShopListNode
{
    public string ShopName = EventShopInfo.SummonShop;

    protected override int SuccessPin => 1;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0) AskForShops();
    }

    protected override bool TakeShops(JSON_ShopListArray.Shops[] shops)
    {
        // Takes the first shop of the wanted kind whose message parses. If none does, pin 2 fires
        // and false stops the coin request.
        foreach (var shop in shops.Where(shop => EventShopInfo.KindOf(shop) == ShopName))
        {
            Player.UpdateEventCoin();
            if (EventShopList.ParseMsg(shop) is not { } message) continue;
            (GlobalVars.EventShopItem, GlobalVars.ShopType) = (new EventShopInfo(), EShopType.Event);
            GlobalVars.EventShopItem.Setup(shop, message);
            return true;
        }
        Finish(2);
        return false;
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
public class FlowNode_ReqCoinConvert : ShopNode
{
    public const int CONVERTED_NEW_OLD = 1, CONVERTED_NEW = 2, CONVERTED_OLD = 3, DO_NOTHING = 4, NEXT = 10;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0) ExecRequest(new ReqCoinConvert(ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (!Take<JSON_ConvertedCoin>(www, Keep)) return;
        // Take has already run Keep, so these globals hold the new answer.
        bool old = GlobalVars.OldSummonCoinInfo.ConvertedSummonCoin > 0, current = GlobalVars.NewSummonCoinInfo.ConvertedSummonCoin > 0;
        // With 5 old coins converted and 0 new ones, pin 3 fires and then NEXT, which follows
        // whichever result was told.
        ActivateOutputLinks(old && current ? CONVERTED_NEW_OLD : old ? CONVERTED_OLD : current ? CONVERTED_NEW : DO_NOTHING);
        ActivateOutputLinks(NEXT);
    }

    private static bool Keep(JSON_ConvertedCoin answer)
    {
        // A missing part becomes an object of zeros, which counts as nothing converted.
        var (old, now) = (answer.oldcoin ?? new(), answer.newcoin ?? new());
        GlobalVars.OldSummonCoinInfo = new() { ConvertedSummonCoin = old.coin, ReceivedStone = old.stone, ConvertedDate = old.convdate };
        GlobalVars.NewSummonCoinInfo = new()
        {
            ConvertedSummonCoin = now.coin, ReceivedStone = now.stone, ConvertedDate = now.convdate, SummonCoinStock = now.stock, Period = now.period,
        };
        if (answer.item is { Length: > 0 }) Player.Deserialize(answer.item);
        return true;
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
