using Choice = VIDA.GlobalVars.CoinListSelectionType;
using Shops = VIDA.JSON_ShopListArray.Shops;

namespace VIDA;

[Pin(PIN_OUT_EXCHANGE, "換金", PinTypes.Output, 10)]
public class EventShopWindow : ShopFront
{
    public const int PIN_OUT_EXCHANGE = 10;

    public const string ImgPathPrefix = "MenuChar/MenuChar_Shop_Monozuki";

    public Label? TxtHaveCoin;

    public static EventShopWindow? Instance { get; private set; }

    public List<EventShopInfo> EnableEventShopList { get; } = [];

    protected override string Keeper => ImgPathPrefix;

    public void SetEnableEventShopList(Shops[]? shops_array)
    {
        EnableEventShopList.Clear();
        foreach (var (shop, message) in EventShopList.Shown(shops_array).DistinctBy(static listed => listed.Shop.id))
        {
            EnableEventShopList.Add(new EventShopInfo());
            EnableEventShopList[^1].Setup(shop, message);
        }
    }

    protected override void Awake()
    {
        Instance = this;
        Say(TxtHaveCoin, "sys.CMD_COIN_LIST");
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (ReferenceEquals(Instance, this)) Instance = null;
    }
}

/// <summary>The event shops to choose from, and the ways to the arena's and the crews' shops.</summary>
[Pin(PIN_IN_OPEN, "指定イベントショップの商品を開く", PinTypes.Input, 0)]
[Pin(PIN_IN_REFRESH_COINS, "所持コイン更新", PinTypes.Input, 1)]
[Pin(PIN_OUT_RENEWABLE_SHOP, "更新あり：イベントショップが選択された", PinTypes.Output, 101)]
[Pin(PIN_OUT_FIXED_SHOP, "更新なし：イベントショップが選択された", PinTypes.Output, 102)]
[Pin(PIN_OUT_ARENA_SHOP, "アリーナショップが選択された", PinTypes.Output, 103)]
[Pin(PIN_OUT_MULTI_SHOP, "マルチショップが選択された", PinTypes.Output, 104)]
[Pin(PIN_OUT_SHARD_SHOP, "ユニット欠片ショップが選択された", PinTypes.Output, 105)]
public class EventShopList : VIDA_ListBase, IFlowInterface
{
    public const int PIN_IN_OPEN = 0, PIN_IN_REFRESH_COINS = 1;
    public const int PIN_OUT_RENEWABLE_SHOP = 101, PIN_OUT_FIXED_SHOP = 102, PIN_OUT_ARENA_SHOP = 103, PIN_OUT_MULTI_SHOP = 104, PIN_OUT_SHARD_SHOP = 105;

    public const string UNIT_PIECE_SHOP_GNAME = "unitpiece";

    public GameObject? ItemTemplate, ArenaShopTemplate, MultiShopTemplate;

    private readonly List<GameObject> rows = [];

    public static Json_ShopMsgResponse? ParseMsg(Shops shops) => ShopGoods.Parse<Json_ShopMsgResponse>(shops.info?.msg);

    public void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH_COINS) GameParameter.UpdateAll(GameObject);
        if (pinID != PIN_IN_OPEN) return;
        if (GlobalVars.SelectionCoinListType == Choice.MultiShop) OnSelectMultiItem(GameObject);
        else if (GlobalVars.SelectionCoinListType == Choice.ArenaShop) OnSelectArenaItem(GameObject);
        else if (GlobalVars.SelectionCoinListType == Choice.EventShop && GlobalVars.SelectionEventShop) OnSelectItem(GlobalVars.SelectionEventShop!.GameObject);
    }

    public void DestroyItems()
    {
        GameUtility.DestroyGameObjects(rows);
        rows.Clear();
        GlobalVars.EventShopListItems.Clear();
    }

    public void AddEventShopList(Shops[] shops)
    {
        foreach (var (shop, message) in Shown(shops))
        {
            if (Add(ItemTemplate, OnSelectItem)?.Get<EventShopListItem>() is not { } row) return;
            row.SetShopList(shop, message);
            GlobalVars.EventShopListItems.Add(row);
        }
    }

    public void AddArenaShopList() => Add(ArenaShopTemplate, OnSelectArenaItem);

    public void AddMultiShopList() => Add(MultiShopTemplate, OnSelectMultiItem);

    public void OnSelectItem(GameObject go)
    {
        if (go.Get<EventShopListItem>() is not { } row) return;
        (GlobalVars.EventShopItem, GlobalVars.ShopType) = (row.EventShopInfo, EShopType.Event);
        Network.RequestAPI(new ReqGetCoinNum(ResponseCallback));
    }

    public void OnSelectArenaItem(GameObject go) => Open(EShopType.Arena, PIN_OUT_ARENA_SHOP);

    public void OnSelectMultiItem(GameObject go) => Open(EShopType.Multi, PIN_OUT_MULTI_SHOP);

    public void ResponseCallback(WWWResult www)
    {
        if (Answer.Take<JSON_CoinNum>(www, static body => body.Apply()) is null || !this) return;
        var shop = GlobalVars.EventShopItem!;
        Open(EShopType.Event, shop.shops.gname == UNIT_PIECE_SHOP_GNAME ? PIN_OUT_SHARD_SHOP : shop.btn_update ? PIN_OUT_RENEWABLE_SHOP : PIN_OUT_FIXED_SHOP);
    }

    /// <summary>Makes it the shop that the next screen shows.</summary>
    /// <returns>False if its message can't be read.</returns>
    public static bool Choose(Shops? shop)
    {
        GlobalVars.EventShopItem = null;
        if (shop is null || ParseMsg(shop) is not { } message) return false;
        GameManager.Instance.Player.UpdateEventCoin();
        (GlobalVars.EventShopItem, GlobalVars.ShopType) = (new EventShopInfo(), EShopType.Event);
        GlobalVars.EventShopItem.Setup(shop, message);
        return true;
    }

    /// <summary>The shops that don't hide, with what they say of themselves.</summary>
    internal static IEnumerable<(Shops Shop, Json_ShopMsgResponse Message)> Shown(Shops[]? shops) =>
        from shop in shops ?? [] let message = ParseMsg(shop) where message is { hide: 0 } select (shop, message);

    protected override void Start()
    {
        foreach (var template in (GameObject?[])[ItemTemplate, ArenaShopTemplate, MultiShopTemplate]) GameUtility.SetGameObjectActive(template, false);
        base.Start();
    }

    private GameObject? Add(GameObject? template, ListItemEvents.ListItemEvent select)
    {
        if (!template) return null;
        var row = Objects.Copy(template!, Transform);
        row.Get<ListItemEvents>()?.OnSelect = select;
        row.SetActive(true);
        rows.Add(row);
        return row;
    }

    private void Open(EShopType type, int pin)
    {
        GlobalVars.ShopType = type;
        FlowNode_GameObject.ActivateOutputLinks(this, pin);
    }
}

public class EventShopListItem : ShopCountdown
{
    public Label? l_text, mLockText;
    public Image? banner;
    public string EventShopSpritePath = "EventShopBanner/EventShopSprites";
    public GameObject? mPaidCoinIcon, mPaidCoinNum, mLockObject;

    public EventShopInfo EventShopInfo { get; } = new();

    protected override Shops? Shop => EventShopInfo.shops;

    public void SetShopList(Shops shops, Json_ShopMsgResponse? msg)
    {
        EventShopInfo.Setup(shops, msg);
        if (l_text && shops.info?.title is { } title) l_text!.Text = LocalizedText.Get(title);
        ShopGoods.ShowBanner(banner, EventShopSpritePath, EventShopInfo.banner_sprite);
        ShopGoods.BindCoin(mPaidCoinIcon, mPaidCoinNum, EventShopInfo.shop_cost_iname);
        if (shops.unlock is not { } gate || !mLockObject || !mLockText || this.Get<Button>() is not { } button) return;
        button.Interactable = gate.flg == 1;
        mLockObject!.SetActive(gate.flg != 1);
        mLockText!.Text = gate.flg == 1 ? "" : Telling.Read(gate.message);
    }
}
