/*
 * Runs a gallery whose entries come from a subclass. Start loads the settings and calls
 * RequestTabItems, which asks the server about entries not yet in obtained, or goes straight on if
 * there are none. Either way ConnectionSucceeded then builds the tab's TabInfo and draws the page.
 * Later pins turn pages, change tabs or open the setting dialogs. After a change CatchUp decides
 * whether RequestTabItems is needed again or a local rebuild will do.
 */
namespace VIDA;

/// <summary>
/// All things of a kind that there are, tab by tab and page by page. Those that the player never had are veiled. The server is asked
/// only about what is not yet known to have been his.
/// </summary>
[Pin(0, "Open", PinTypes.Input, 0)]
[Pin(NEXT_PAGE, "NextPage", PinTypes.Input, NEXT_PAGE)]
[Pin(PREV_PAGE, "PrevPage", PinTypes.Input, PREV_PAGE)]
[Pin(TAB_CHANGE, "TabChange", PinTypes.Input, TAB_CHANGE)]
[Pin(REQ_SORT_SETTING, "ソート設定変更ダイアログ表示要求", PinTypes.Input, REQ_SORT_SETTING)]
[Pin(UPDATED_SORT_SETTING, "ソート設定変更完了", PinTypes.Input, UPDATED_SORT_SETTING)]
[Pin(REQ_FILTER_SETTING, "フィルタ設定変更ダイアログ表示要求", PinTypes.Input, REQ_FILTER_SETTING)]
[Pin(UPDATED_FILTER_SETTING, "フィルタ設定変更完了", PinTypes.Input, UPDATED_FILTER_SETTING)]
[Pin(PIN_IN_REFRESH, "更新", PinTypes.Input, PIN_IN_REFRESH)]
[Pin(OUTPUT_SORT_SETTING, "ソート設定変更ダイアログ表示", PinTypes.Output, OUTPUT_SORT_SETTING)]
[Pin(OUTPUT_FILTER_SETTING, "フィルター設定変更ダイアログ表示", PinTypes.Output, OUTPUT_FILTER_SETTING)]
public abstract partial class GalleryListWindow : Screen
{
    public const int NEXT_PAGE = 1, PREV_PAGE = 2, TAB_CHANGE = 3, REQ_SORT_SETTING = 4, UPDATED_SORT_SETTING = 5, REQ_FILTER_SETTING = 6;
    public const int UPDATED_FILTER_SETTING = 7, PIN_IN_REFRESH = 10, OUTPUT_SORT_SETTING = 100, OUTPUT_FILTER_SETTING = 101;

    /// <summary>
    /// Tabs built so far, by tab number; a tab enters when it is first shown.
    /// </summary>
    private readonly Dictionary<int, TabInfo> mTabInfoList = [];
    /// <summary>
    /// Inames that the server has confirmed, shared by all tabs. It only grows, so a confirmed
    /// entry is not asked about again.
    /// </summary>
    private readonly HashSet<string> obtained = [];
    private GallerySettings mSettings = new();
    private int mCurrentTabType;
    private TabInfo? mCurrentTabInfo;

    /// <summary>The word by which the server knows the kind.</summary>
    protected abstract string Kind { get; }
    protected abstract string SettingsKey { get; }
    protected abstract Enum FirstTab { get; }
    protected abstract IEnumerable<GalleryEntry> Entries { get; }

    public override void Activated(int pinID)
    {
        // Until the first tab has been built, every pin is ignored.
        if (mCurrentTabInfo is not { } tab) return;
        switch (pinID)
        {
            case NEXT_PAGE: TurnTo(tab.CurrentPage + 1); break;
            case PREV_PAGE: TurnTo(tab.CurrentPage - 1); break;
            case TAB_CHANGE: ChangeTab((FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetInt("tabtype") ?? 0); break;
            case REQ_SORT_SETTING: SaveSettingAndOutputPin(OUTPUT_SORT_SETTING); break;
            case REQ_FILTER_SETTING: SaveSettingAndOutputPin(OUTPUT_FILTER_SETTING); break;
            // tab.Setting is the copy the tab was built with, so closing a dialog without a change
            // neither saves nor redraws.
            case UPDATED_SORT_SETTING or UPDATED_FILTER_SETTING when !tab.Setting.IsSameSortSetting(mSettings) || !tab.Setting.IsSameFilter(mSettings):
                mSettings.Save(SettingsKey);
                ShowSettings();
                CatchUp(tab);
                break;
            case PIN_IN_REFRESH:
                // The other tabs are only marked, and ask again when they are next opened; the
                // current one asks at once.
                foreach (var known in mTabInfoList.Values) known.IsDirty = true;
                RequestTabItems();
                break;
        }
    }

    protected override void Start()
    {
        (mCellCount, mCurrentTabType, mSettings) = (GetCellCount(), Convert.ToInt32(FirstTab, null), GallerySettings.Load(SettingsKey));
        ShowSettings();
        GameUtility.SetGameObjectActive(ItemTemplate, false);
        RequestTabItems();
    }

    private void ChangeTab(int tab)
    {
        // Ignores the tab already chosen and any number that the enum of FirstTab does not define.
        if (tab == mCurrentTabType || !Enum.IsDefined(FirstTab.GetType(), Enum.ToObject(FirstTab.GetType(), tab))) return;
        mCurrentTabType = tab;
        if (mTabInfoList.TryGetValue(tab, out var known)) CatchUp(mCurrentTabInfo = known);
        else RequestTabItems();
    }

    /// <summary>Another order needs no server; another filter may bring things that it was never asked about.</summary>
    private void CatchUp(TabInfo tab)
    {
        if (tab.IsDirty || !tab.Setting.IsSameFilter(mSettings)) RequestTabItems();
        else ConnectionSucceeded();
    }

    private void SaveSettingAndOutputPin(int pinID)
    {
        var values = new SerializeValueList();
        values.SetObject("settings", mSettings);
        // Has to be in place before the pin fires, so that what the output opens can pick up the
        // settings.
        FlowNode_ButtonEvent.currentValue = values;
        Fire(pinID);
    }

    /// <summary>
    /// Gives the entries of the current tab that pass the filter, in the chosen order. Entries
    /// shown only to their owners are still included, because RequestTabItems must ask about them.
    /// Both sorts are stable, so entries of equal rarity keep the order of the master data.
    /// </summary>
    private IEnumerable<GalleryEntry> GetAvailableItems()
    {
        var entries = Entries.Where(entry => entry.Tab == mCurrentTabType && entry.View != GalleryVisibilityType.Hide && mSettings.LetsThrough(entry.Rarity));
        // Names are compared by the rules of the game's language, with case told apart.
        var words = StringComparer.Create(GameUtility.CultureSetting, ignoreCase: false);
        return mSettings switch
        {
            { sortType: GallerySettings.SortType.Name, isNameAscending: true } => entries.OrderBy(static entry => entry.Name, words),
            { sortType: GallerySettings.SortType.Name } => entries.OrderByDescending(static entry => entry.Name, words),
            { isRarityAscending: true } => entries.OrderBy(static entry => entry.Rarity),
            _ => entries.OrderByDescending(static entry => entry.Rarity),
        };
    }

    private void RequestTabItems()
    {
        string[] unknown = [.. GetAvailableItems().Select(static entry => entry.Iname).Where(iname => !obtained.Contains(iname))];
        if (unknown.Length == 0) ConnectionSucceeded();
        else Network.RequestAPI(new ReqGalleryItem(Kind, unknown, ResponseCallback));
    }

    private void ResponseCallback(WWWResult www)
    {
        // The window may have been destroyed while the request ran, so it is tested before
        // drawing.
        if (Answer.Take<ReqGalleryItem.Response>(www, body => obtained.UnionWith(body.items ?? [])) is not null && this) ConnectionSucceeded();
    }

    /// <summary>
    /// Rebuilds the current tab from what is known now, whether or not a request came first.
    /// </summary>
    private void ConnectionSucceeded()
    {
        // Only here, once ownership is known, are entries for owners alone dropped if the player
        // never had them.
        GalleryEntry[] visible = [.. GetAvailableItems().Where(entry => entry.View != GalleryVisibilityType.OnlyPossession || obtained.Contains(entry.Iname))];
        // Rounds up: 25 entries at 12 cells give (25 + 11) / 12 = 3 pages, and no entries give 0.
        int pages = (visible.Length + mCellCount - 1) / mCellCount;
        // Keeps the player's page if it still exists. Page index 4 becomes 2 when 3 pages are
        // left, and 0 when none are.
        int page = Math.Min(mTabInfoList.GetValueOrDefault(mCurrentTabType)?.CurrentPage ?? 0, Math.Max(pages - 1, 0));
        // The settings are cloned because mSettings is the object handed to the dialogs; without a
        // copy, later changes could not be detected. The new TabInfo also starts with IsDirty
        // false.
        mTabInfoList[mCurrentTabType] = mCurrentTabInfo = new(visible, pages, mSettings.Clone()) { CurrentPage = page };
        RefreshPage();
    }

    /// <summary>
    /// A tab as it was last built: entries already sorted and filtered, and the settings used for
    /// that.
    /// </summary>
    private sealed record TabInfo(GalleryEntry[] AllItems, int TotalPage, GallerySettings Setting)
    {
        public int CurrentPage { get; set; }
        public bool IsDirty { get; set; }
    }
}
