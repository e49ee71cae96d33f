using Choice = VIDA.GlobalVars.CoinListSelectionType;

namespace VIDA;

/// <summary>The player's coins; each leads to the shop that takes it.</summary>
[Pin(PIN_INPUT_ADD_ARENA_SHOP_LIST_OFF, "ArenaShopList - Off", PinTypes.Input, 0)]
[Pin(PIN_INPUT_ADD_MULTI_SHOP_LIST_OFF, "MultiShopList - Off", PinTypes.Input, 1)]
[Pin(PIN_ID_REFRESH, "Refresh", PinTypes.Input, 2)]
[Pin(PIN_ID_SHOPBTN, "イベントショップが押下された", PinTypes.Output, 101)]
public class EventShopCoinList : ShopPanel
{
    public const int PIN_ID_REFRESH = 1, PIN_INPUT_ADD_ARENA_SHOP_LIST_OFF = 2, PIN_INPUT_ADD_MULTI_SHOP_LIST_OFF = 3, PIN_ID_SHOPBTN = 101;

    public GameObject? ItemTemplate, ArenaTemplate, MultiTemplate;

    private bool mIsAddArenaShopList = true, mIsAddMultiShopList = true;

    public static List<ItemParam> GetDispCoins() => [.. (EventShopWindow.Instance.OrNull()?.EnableEventShopList ?? [])
        .Select(static shop => Master.GetItemParam(shop.shop_cost_iname, false)).OfType<ItemParam>().Distinct()];

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_ADD_ARENA_SHOP_LIST_OFF) mIsAddArenaShopList = false;
        else if (pinID == PIN_INPUT_ADD_MULTI_SHOP_LIST_OFF) mIsAddMultiShopList = false;
        else if (pinID == PIN_ID_REFRESH) UpdateItems();
    }

    public void OnRefresh() => UpdateItems();

    public void UpdateItems()
    {
        var shown = GetDispCoins();
        Player.UpdateEventCoin();
        if (!ItemTemplate) return;
        foreach (var template in (GameObject?[])[ItemTemplate, ArenaTemplate, MultiTemplate]) template.ClearCopies();
        foreach (var coin in Player.EventCoinList.Where(coin => shown.Count == 0 || shown.Contains(coin.param))) CreateListItem(coin);
        if (mIsAddArenaShopList && ArenaTemplate) CreateOtherListItem(ArenaTemplate!, OnSelectArenaShop, Player.CheckUnlock(UnlockTargets.Arena));
        if (mIsAddMultiShopList && MultiTemplate) CreateOtherListItem(MultiTemplate!, OnSelectMultiShop, true);
        GameParameter.UpdateAll(GameObject);
    }

    public GameObject CreateListItem(EventCoinData eventcoin_data)
    {
        var row = CreateOtherListItem(ItemTemplate!, OnSelect, ShopOf(eventcoin_data.iname)?.EventShopInfo.shops?.unlock?.flg == 1);
        DataSource.Bind(row, eventcoin_data);
        return row;
    }

    public GameObject CreateOtherListItem(GameObject template, ListItemEvents.ListItemEvent func, bool is_button_enable) => template.AddCopy(row =>
    {
        var button = row.Get<EventCoinListItem>()?.button.OrNull();
        button?.Get<ListItemEvents>()?.OnSelect = func;
        button?.Get<Button>()?.Interactable = is_button_enable;
    }, Transform);

    public void OnSelect(GameObject go)
    {
        if (DataSource.FindDataOfClass<EventCoinData>(go, null)?.iname is not { } coin) return;
        GlobalVars.SelectionEventShop = ShopOf(coin);
        Choose(Choice.EventShop);
    }

    public void OnSelectArenaShop(GameObject go) => Choose(Choice.ArenaShop);

    public void OnSelectMultiShop(GameObject go) => Choose(Choice.MultiShop);

    protected override void Awake()
    {
        (GlobalVars.SelectionEventShop, GlobalVars.SelectionCoinListType) = (null, Choice.None);
        foreach (var template in (GameObject?[])[ItemTemplate, ArenaTemplate, MultiTemplate]) Show(template, false);
    }

    private static EventShopListItem? ShopOf(string coin) => GlobalVars.EventShopListItems.Find(row => row.EventShopInfo.shop_cost_iname == coin);

    private void Choose(Choice choice)
    {
        GlobalVars.SelectionCoinListType = choice;
        ActivateOutputLinks(PIN_ID_SHOPBTN);
    }
}

public class EventCoinListItem : Component
{
    public GameObject? button;
}
