namespace VIDA;

/// <summary>All titles, page by page, to choose one from. Extra ones show only once the player has them.</summary>
[Pin(StartUp, "StartUp", PinTypes.Input, 0)]
[Pin(IsSelectAward, "IsSelectAward", PinTypes.Input, 1)]
[Pin(TabNormal, "TabNormal", PinTypes.Input, 50)]
[Pin(TabExtra, "TabExtra", PinTypes.Input, 51)]
[Pin(StartedUp, "StartUpEnd", PinTypes.Output, 10)]
[Pin(Select, "Select", PinTypes.Output, 100)]
[Pin(Selected, "SelectEnd", PinTypes.Output, 101)]
[Pin(ResetAward, "ResetAward", PinTypes.Output, 102)]
public class AwardList : Screen
{
    public const int StartUp = 0, IsSelectAward = 1, TabNormal = 50, TabExtra = 51, StartedUp = 10, Select = 100, Selected = 101, ResetAward = 102;

    /// <summary>The variable that holds the title which the player has picked.</summary>
    public const string Picked = "CONFIRM_SELECT_AWARD";

    /// <summary>Its children are the slots of a page.</summary>
    public GameObject AwardListRoot = null!;
    public Label? Pager;
    public VIDA_Button? Prev, Next;
    public GameObject? Blank;

    /// <summary>Tells of the extra titles while they leave room for it.</summary>
    public GameObject? Speaker;

    private const int SpeakersRoom = 3;

    private readonly Dictionary<Tab, List<AwardParam>> mAwardDatas = [];
    private GameObject[] mAwardItems = [];
    private List<string> mOpenAwards = [];
    private Tab mCurrentTab = Tab.None;
    private int mCurrentPage;

    public enum Tab { None = -1, Normal = 0, Extra = 1 }

    private List<AwardParam> Entries => mAwardDatas.GetValueOrDefault(mCurrentTab, []);
    private int MaxPage => (Entries.Count + mAwardItems.Length - 1) / Math.Max(mAwardItems.Length, 1);

    /// <summary>The entry that stands for no title.</summary>
    public static AwardParam CreateRemoveAwardData() => new() { grade = -1, iname = "", name = LocalizedText.Get("sys.TEXT_REMOVE_AWARD") };

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case StartUp:
                RefreshAwardDatas();
                TabChange(Tab.Normal);
                Fire(StartedUp);
                break;
            case IsSelectAward: Refresh(); break;
            case TabNormal or TabExtra: TabChange(pinID == TabNormal ? Tab.Normal : Tab.Extra); break;
        }
    }

    public void SetOpenAwards(string[]? awards)
    {
        if (awards is { Length: > 0 }) mOpenAwards = [.. awards.Where(static iname => !string.IsNullOrEmpty(iname))];
    }

    public void OnSelected(string iname)
    {
        FlowNode_Variable.Set(Picked, iname);
        Fire(iname == "" ? ResetAward : Select);
    }

    public void OnNextPage() => TurnTo(mCurrentPage + 1);

    public void OnPrevPage() => TurnTo(mCurrentPage - 1);

    protected override void Awake()
    {
        mAwardItems = [.. Enumerable.Range(0, AwardListRoot.Transform.ChildCount).Select(i => AwardListRoot.Transform.Child(i).GameObject)];
        foreach (var hidden in mAwardItems.Append(Blank)) GameUtility.SetGameObjectActive(hidden, false);
        Prev.OrNull()?.Clicked.Add(OnPrevPage);
        Next.OrNull()?.Clicked.Add(OnNextPage);
    }

    private void RefreshAwardDatas()
    {
        mAwardDatas.Clear();
        var awards = GameManager.Instance.MasterParam.GetAllAwards();
        if (awards.Length == 0) DebugUtility.LogWarning("AwardList => RefreshAwardDatas():awards is Null or Count 0.");
        foreach (var tab in awards.Where(award => (Tab)award.tab != Tab.Extra || mOpenAwards.Contains(award.iname)).GroupBy(static award => (Tab)award.tab))
            mAwardDatas[tab.Key] = [CreateRemoveAwardData(), .. tab];
    }

    private void TabChange(Tab tab)
    {
        int page = tab == mCurrentTab ? mCurrentPage : 0;
        mCurrentTab = tab;
        TurnTo(page);
    }

    private void TurnTo(int page)
    {
        mCurrentPage = Math.Clamp(page, 0, Math.Max(MaxPage - 1, 0));
        Refresh();
    }

    private void Refresh()
    {
        foreach (var (i, slot) in mAwardItems.Index())
        {
            var award = Entries.ElementAtOrDefault(mCurrentPage * mAwardItems.Length + i);
            slot.SetActive(award != null);
            if (award == null) continue;
            bool isOwned = mOpenAwards.Contains(award.iname), removes = award.grade < 1;
            slot.Get<AwardListItem>()?.SetUp(award.iname, isOwned, award.iname == (GameManager.Instance.Player.SelectedAward ?? ""), removes);
            if (slot.Get<VIDA_Button>() is not { } button) continue;
            button.Interactable = isOwned || removes;
            button.Clicked.RemoveAll();
            button.Clicked.Add(() => OnSelected(award.iname));
        }
        GameUtility.SetGameObjectActive(Blank, Entries.Count == 0);
        GameUtility.SetGameObjectActive(Speaker, mCurrentTab == Tab.Extra && Entries.Count <= SpeakersRoom);
        GameUtility.SetText(Pager, LocalizedText.Get("sys.TEXT_PAGER_TEMP", Math.Min(mCurrentPage + 1, MaxPage), MaxPage));
        GameUtility.SetButtonIntaractable(Prev, mCurrentPage > 0);
        GameUtility.SetButtonIntaractable(Next, mCurrentPage + 1 < MaxPage);
    }
}
