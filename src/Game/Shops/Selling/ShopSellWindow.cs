/*
 * Lists the player's stacks and gathers the picks for a sale. RefreshItems filters and sorts the
 * stacks and gives each row a SellItem, the old one if the stack is picked. OnSelect toggles a
 * single piece at once, but sends larger stacks to the choice of a count. OnSelect and OnSell lend
 * the list of picks through GlobalVars, and others change that same list, so the window has to be
 * refreshed afterwards. Handlers of the player's input do nothing while a refresh is running.
 */
using static VIDA.EItemType;

namespace VIDA;

/// <summary>The player's things, page by page, to pick up to ten stacks from. Picks outlast pages and filters.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PIN_IN_OPEN, "Open", PinTypes.Input, 2)]
[Pin(PIN_OUT_SELL, "売却", PinTypes.Output, 100)]
[Pin(PIN_OUT_CHOOSE_AMOUNT, "売却数の選択", PinTypes.Output, 101)]
public class ShopSellWindow : VIDA_FixedList, IFlowInterface
{
    public const int PIN_IN_REFRESH = 1, PIN_IN_OPEN = 2, PIN_OUT_SELL = 100, PIN_OUT_CHOOSE_AMOUNT = 101;
    public const int SELL_ITEM_MAX = 10;

    // By filter.
    private static readonly EItemType[]?[] FilterItemTypes =
    [
        null, [ExpUpPlayer, ExpUpUnit, ExpUpSkill, ExpUpEquip, ExpUpArtifact, GoldConvert, Ticket, Used, ApHeal, ExpGuildFacility], [Equip],
        [ItemPiece, ItemPiecePiece, ArtifactPiece], [EItemType.Material], [UnitPiece],
    ];

    private static readonly string[] SortTypeTexts = ["sys.SORT_INDEX", "sys.SORT_RARITY"];

    public RectTransform? ItemLayoutParent;
    public GameObject ItemTemplate;
    public Toggle? ToggleShowAll, ToggleShowUsed, ToggleShowEquip, ToggleShowUnitPierce, ToggleShowItemPierce, ToggleShowMaterial;
    public Button? BtnSort, BtnCleared, BtnSell;
    public Label? TxtSort;
    public string Msg_NoSelection = "";
    public SellListConfig ListConfig = new();

    /// <summary>
    /// Lent out by reference through GlobalVars.SellItemList, so it must stay the same object: a
    /// count chosen or a sale made elsewhere changes it directly.
    /// </summary>
    private readonly List<SellItem> mSellItemListSelected = new(SELL_ITEM_MAX);
    private FilterTypes mFilterType;
    private SortTypes sortType;
    private Vector2 mRoom;

    /// <summary>
    /// The numbers index FilterItemTypes and match the order of the toggles in Start, so all three
    /// must change together.
    /// </summary>
    private enum FilterTypes { All, Used, Equip, ItemPiece, Material, UnitPiece }

    private enum SortTypes { Index, Rarity }

    public override RectTransform ListParent => ItemLayoutParent.OrNull() ?? base.ListParent;

    private static PlayerData Player => GameManager.Instance.Player;

    /// <summary>Whether a shard may still be needed: its unit isn't here, or can grow yet.</summary>
    public static bool isSellNGUnit(ItemData item)
    {
        var master = GameManager.Instance.MasterParam;
        if (Player.FindUnitDataByUnitID(master.GetUnitParamForPiece(item.ItemID, false)?.iname) is not { } unit) return true;
        // Both caps must be reached before shards are spare. With a rarity cap of 5 and an awake
        // cap of 25, a unit at 5 and 24 still needs them.
        return unit.Rarity < unit.GetRarityCap() || unit.AwakeLv < master.GetRarityParam(unit.GetRarityCap())!.UnitAwakeLvCap;
    }

    public static bool IsSpareShard(ItemData item) => item.Num > 0 && item.ItemType == UnitPiece && !isSellNGUnit(item);

    public void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
        else if (pinID == PIN_IN_OPEN) OnCleared();
    }

    public void OnSort()
    {
        if (IsRefreshing) return;
        sortType = sortType == SortTypes.Index ? SortTypes.Rarity : SortTypes.Index;
        Refresh();
    }

    /// <summary>
    /// Also runs on the open pin, so each opening starts without picks.
    /// </summary>
    public void OnCleared()
    {
        if (IsRefreshing) return;
        foreach (var pick in mSellItemListSelected) pick.Reset();
        mSellItemListSelected.Clear();
        Refresh();
    }

    public void OnSell()
    {
        if (IsRefreshing) return;
        if (mSellItemListSelected.Count == 0)
        {
            UIUtility.NegativeSystemMessage("", LocalizedText.Get(Msg_NoSelection == "" ? "sys.CONFIRM_SELL_ITEM_NOT_SELECT" : Msg_NoSelection), null);
            return;
        }
        GlobalVars.SellItemList = mSellItemListSelected;
        FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_SELL);
    }

    public void OnSelect(GameObject row)
    {
        if (IsRefreshing) return;
        if (DataSource.FindDataOfClass<SellItem>(row, null) is not { item.Num: > 0 } pick)
        {
            DebugUtility.Log("invalid state");
            return;
        }
        (GlobalVars.SelectSellItem, GlobalVars.SellItemList) = (pick, mSellItemListSelected);
        // Read before the list changes, as the count below depends on it. A picked stack skips
        // both limits, so it can still be changed or taken out when the purse or the list is full.
        bool picked = mSellItemListSelected.Contains(pick);
        // Asks whether even one more piece fits. With 2,147,483,600 gold, no picks and a price of
        // 50, the sum is 2,147,483,650, just above int.MaxValue, so the stack is turned down.
        // Shards traded for points skip this.
        long gold = mSellItemListSelected.Sum(static other => other.Price) + Player.Gold + pick.item.Sell;
        if (!picked && GlobalVars.ShopType != EShopType.AwakePiece && gold > int.MaxValue) UIUtility.SystemMessage(LocalizedText.Get("sys.SHOP_CANT_SELL_BY_GOLD_CAPPED"), null);
        else if (!picked && mSellItemListSelected.Count >= SELL_ITEM_MAX) return;
        else if (pick.item.Num > 1) FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_CHOOSE_AMOUNT);
        else
        {
            pick.Reset();
            // Remove tells whether the stack was picked: if so it is out now, if not it goes in.
            // The count follows as 0 or 1.
            if (!mSellItemListSelected.Remove(pick)) mSellItemListSelected.Add(pick);
            pick.num = picked ? 0 : 1;
            ShowPicks();
        }
    }

    protected override void Start()
    {
        base.Start();
        ItemTemplate.SetActive(false);
        // In the order of FilterTypes, not of the fields, because the place becomes the filter.
        Toggle?[] filters = [ToggleShowAll, ToggleShowUsed, ToggleShowEquip, ToggleShowItemPierce, ToggleShowMaterial, ToggleShowUnitPierce];
        foreach (var (filter, toggle) in filters.Index())
        {
            toggle.OrNull()?.Changed.Add(on =>
            {
                // The toggle that goes off reports too; only the one that goes on may set the
                // filter.
                if (!on) return;
                mFilterType = (FilterTypes)filter;
                Refresh();
            });
        }
        BtnSort.OrNull()?.Clicked.Add(OnSort);
        BtnCleared.OrNull()?.Clicked.Add(OnCleared);
        BtnSell.OrNull()?.Clicked.Add(OnSell);
        Refresh();
    }

    /// <summary>The rows are in a child, which may get its size later than the window does.</summary>
    protected override void LateUpdate()
    {
        // Starts from a size of zero, so the first frame with a real size refreshes as well.
        if (mRoom != ListParent.Rect.Size) Refresh();
        mRoom = ListParent.Rect.Size;
        base.LateUpdate();
    }

    protected override GameObject CreateItem() => Objects.Copy(ItemTemplate);

    protected override void OnItemSelect(GameObject item) => OnSelect(item);

    protected override void OnUpdateItem(GameObject item, int index) => DataSource.Bind(item, ((SellItem)Data![index]).item);

    protected override void RefreshItems()
    {
        // By index, each stack gets the same first key, so only No decides. By rarity the highest
        // come first, and No settles ties.
        var stacks = Player.Items.Where(IsListed).OrderByDescending(item => sortType == SortTypes.Rarity ? item.Rarity : 0).ThenBy(static item => item.No);
        // A picked stack gets its old SellItem back, with count and place. Picks that the filter
        // hides stay in the list untouched.
        SetData([.. stacks.Select(item => mSellItemListSelected.Find(pick => pick.item == item) ?? new SellItem { item = item })], typeof(SellItem));
        CancelRefresh();
        base.RefreshItems();
        GameUtility.SetText(TxtSort, LocalizedText.Get(SortTypeTexts[(int)sortType]));
        GameUtility.SetGameObjectActive(ListConfig.EmptyTemplate, ListConfig.ShowEmpty && DataCount == 0);
        (GlobalVars.SelectSellItem, GlobalVars.SellItemList) = (null, null);
        // The shared pick and list are null from here on, until OnSelect or OnSell lends them
        // again.
        ShowPicks();
    }

    /// <summary>
    /// With MaxGentotuOnly the filter and the selling price don't matter. Otherwise the null entry
    /// for All gives null, which differs from false and so lets each type through.
    /// </summary>
    private bool IsListed(ItemData item) => ListConfig.MaxGentotuOnly
        ? IsSpareShard(item)
        : item is { Num: > 0, Sell: > 0, ItemType: not (Other or EventCoin) } && !item.Param!.is_valuables && FilterItemTypes[(int)mFilterType]?.Contains(item.ItemType) != false;

    private void ShowPicks()
    {
        // Numbered anew each time, so a removal leaves no gap: without the first of three, the
        // others become 0 and 1.
        foreach (var (i, pick) in mSellItemListSelected.Index()) pick.index = i;
        DataSource.Bind(GameObject, mSellItemListSelected);
        // Changes only the button's look; OnSell itself checks for an empty list.
        OtherLook.Wear(BtnSell, mSellItemListSelected.Count > 0);
        GameParameter.UpdateAll(GameObject);
    }

    [Serializable]
    public class SellListConfig
    {
        /// <summary>Only the shards of units that have grown as far as they can.</summary>
        public bool MaxGentotuOnly;
        public bool ShowEmpty;
        public GameObject? EmptyTemplate;
    }
}
