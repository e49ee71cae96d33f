namespace VIDA;

/// <summary>The groups of missions on one tab of the records. The list beside it shows the chosen group.</summary>
public class TrophyTabList : Component
{
    private const int CREATE_TAB_COUNT_MAX = 50;

    public TrophyCategorys TrophyCategory;
    public TrophyWindow TrophyWindow = null!;
    public TrophyList TrophyList = null!;
    public Transform? TabHolder;
    public TrophyRecordTab OriginalTab = null!;
    public ScrollView? ScrollRect;
    public Button? ButtonGetAll;
    public GameObject? TabEmptyText;

    // The group that was open when the player was sent to another room.
    private static int? mLeft;

    private readonly List<TrophyRecordTab> mTabs = [];
    private int mCurrentTabIndex;

    private List<TrophyCategoryData> Groups => TrophyWindow.TrophyRecordData.GetValueOrDefault(TrophyCategory, []);

    public TrophyRecordTab? GetCurrentSelectionTab() => mTabs.ElementAtOrDefault(mCurrentTabIndex);

    public TrophyCategorys GetCurrentTab() => TrophyCategory;

    /// <summary>The way back leads to this tab, and to the group that is open.</summary>
    public void KeepPlace() => (GlobalVars.SelectedTrophyCategory, mLeft) = (TrophyCategory, GetCurrentSelectionTab()?.HashCode);

    public void OnTrophyReset() => CreateTrophyRecord(true);

    public void CreateTrophyRecord(bool resetSelection)
    {
        int? chosen = resetSelection ? mLeft : GetCurrentSelectionTab()?.HashCode;
        ClearAllItems();
        var groups = Groups;
        var banners = groups.Exists(static group => !string.IsNullOrEmpty(group.Param.banner)) ? AssetManager.Load<SpriteSheet>("RecordMission/RecordMission_Images") : null;
        foreach (var (i, group) in groups.Take(CREATE_TAB_COUNT_MAX).Index())
        {
            var tab = MakeTrophyCategoryTab(group.Param.name, group.Param.banner is { } banner ? banners?.GetSprite(banner) : null);
            tab.Setup(i);
            tab.SetCategoryData(group);
            tab.Get<VIDA_Button>()?.AddListener(OnItemSelect);
            mTabs.Add(tab);
        }
        int known = mTabs.FindIndex(tab => tab.HashCode == chosen);
        if (known >= 0) mLeft = null;
        mCurrentTabIndex = Math.Max(known, 0);
        Redraw();
    }

    /// <summary>A claim can empty a group, or open another.</summary>
    public void RefreshTrophyRecord()
    {
        var groups = Groups;
        if (!mTabs.Select(static tab => tab.HashCode).SequenceEqual(groups.Take(CREATE_TAB_COUNT_MAX).Select(static group => group.Param.hash_code)))
        {
            CreateTrophyRecord(false);
            return;
        }
        foreach (var (tab, group) in mTabs.Zip(groups)) tab.SetCategoryData(group);
        Redraw();
    }

    public void ClearAllItems()
    {
        GameUtility.DestroyGameObjects(mTabs);
        mTabs.Clear();
    }

    public TrophyRecordTab MakeTrophyCategoryTab(string title, Sprite? banner)
    {
        var tab = Objects.Copy(OriginalTab);
        tab.Transform.SetParent(TabHolder, false);
        tab.Init(title, banner);
        return tab;
    }

    public void ActivateAllTabCursor(int activeIndex)
    {
        foreach (var (i, tab) in mTabs.Index()) tab.SetCursor(i == activeIndex);
    }

    /// <summary>Claims what the chosen group has to give.</summary>
    public void CollectGroup() => TrophyWindow.GetAllTrophies([.. GetCurrentSelectionTab()!.CategoryData!.Trophies.Where(static state => !TrophyWindow.IsIgnoreCollectiveReceive(state.Param))]);

    public void OnItemSelect(VIDA_Button button)
    {
        if (button.Get<TrophyRecordTab>() is not { } tab || tab.Index == mCurrentTabIndex) return;
        mCurrentTabIndex = tab.Index;
        ShowChosen();
    }

    protected override void Awake() => OriginalTab.GameObject.SetActive(false);

    protected override void OnEnable()
    {
        ScrollRect.OrNull()?.Content.OrNull()?.AnchoredPosition = default;
        CreateTrophyRecord(true);
        GameManager.Instance.OnDayChange += OnTrophyReset;
        GameManager.Instance.OnMissionDone += RefreshTrophyRecord;
    }

    protected override void OnDisable()
    {
        ClearAllItems();
        if (GameManager.GetInstanceIfInitialized() is not { } hub) return;
        hub.OnDayChange -= OnTrophyReset;
        hub.OnMissionDone -= RefreshTrophyRecord;
    }

    protected override void Update() => MissionPlateList.FadeIn(this);

    private void Redraw()
    {
        this.RequireComponent<CanvasGroup>().Alpha = 0;
        foreach (var tab in mTabs) tab.RefreshDisplayParam();
        TrophyWindow.ActivateTrophyCollectiveReceiptButton();
        GameUtility.SetGameObjectActive(TabEmptyText, mTabs.Count == 0);
        ShowChosen();
    }

    private void ShowChosen()
    {
        var group = GetCurrentSelectionTab()?.CategoryData;
        ActivateAllTabCursor(mCurrentTabIndex);
        GameUtility.SetButtonIntaractable(ButtonGetAll, group is { IsInCompletedData: true } && TrophyWindow.IsEnableTrophyCollectiveButton([group]));
        TrophyList.CreateTrophies(group?.Trophies ?? []);
    }
}
