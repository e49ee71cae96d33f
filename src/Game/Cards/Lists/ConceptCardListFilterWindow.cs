using static VIDA.Showing;

namespace VIDA;

/// <summary>The switches that narrow card lists, in tabs and categories as the master data has them. Nothing changes before they are saved.</summary>
[Pin(PIN_INPUT_SAVE, "Save", PinTypes.Input)]
[Pin(PIN_INPUT_ALL_SELECT, "全選択", PinTypes.Input)]
[Pin(PIN_INPUT_ALL_CLEAR_SELECT, "全選択解除", PinTypes.Input)]
[Pin(PIN_INPUT_CANCEL, "キャンセル", PinTypes.Input)]
[Pin(PIN_INPUT_TAB_CHANGE, "タブ切替", PinTypes.Input)]
[Pin(PIN_OUTPUT_SAVE_END, "Save完了", PinTypes.Output)]
[Pin(PIN_OUTPUT_CANCEL_END, "キャンセル完了", PinTypes.Output)]
public class ConceptCardListFilterWindow : Screen
{
    public const int PIN_INPUT_SAVE = 0, PIN_INPUT_ALL_SELECT = 1, PIN_INPUT_ALL_CLEAR_SELECT = 2, PIN_INPUT_CANCEL = 3, PIN_INPUT_TAB_CHANGE = 4;
    public const int PIN_OUTPUT_SAVE_END = 10, PIN_OUTPUT_CANCEL_END = 11;

    public ConceptCardFilterTab mTabTemplate;
    public ConceptCardFilterCategory mCategoryTemplate;

    /// <summary>Holds the categories. It fades in with each tab.</summary>
    public CanvasGroup mPage;

    private readonly Dictionary<string, ConceptCardFilterTab> mTabs = [];
    private List<ConceptCardFilterCategory> mCategoryObjects = [];

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_SAVE: Fire(SavePrefs() ? PIN_OUTPUT_SAVE_END : PIN_OUTPUT_CANCEL_END); break;
            case PIN_INPUT_ALL_SELECT or PIN_INPUT_ALL_CLEAR_SELECT: OnSelectAll(pinID == PIN_INPUT_ALL_SELECT); break;
            case PIN_INPUT_CANCEL: Fire(PIN_OUTPUT_CANCEL_END); break;
            case PIN_INPUT_TAB_CHANGE:
                if ((FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetDataSource<FilterConceptCardParam>("_self") is { } filter) SelectTab(filter.tab_name);
                break;
        }
    }

    public void SelectTab(string tab_name)
    {
        mTabs[tab_name].mToggle.IsOn = true;
        foreach (var category in mCategoryObjects) Reveal(category, category.FilterParam.tab_name == tab_name);
        ConceptCardUtility.ScrollToTop(this);
        StartTask(UIUtility.SwitchVisibleAsync([mPage], []));
    }

    public void UpdateTabState()
    {
        foreach (var (name, tab) in mTabs) tab.SetIsFiltered(IsExistActiveFilterInTab(name));
    }

    public bool IsExistActiveFilterInTab(string tab_name) =>
        mCategoryObjects.Exists(category => category.FilterParam.tab_name == tab_name && category.IsExistActiveToggle());

    public void OnSelectAll(bool is_on)
    {
        foreach (var toggle in mCategoryObjects.SelectMany(static category => category.Toggles.Values)) toggle.IsOn = is_on;
    }

    /// <returns>Whether anything changed.</returns>
    public bool SavePrefs()
    {
        var prefs = FilterConceptCardPrefs.Load();
        var before = prefs.CreateFlagList();
        foreach (var (condition, toggle) in mCategoryObjects.SelectMany(static category => category.Toggles))
            prefs.SetValue(condition.parent.iname, condition.cnds_iname, toggle.IsOn);
        FilterConceptCardPrefs.Save(prefs);
        ConceptCardManager.Instance.OrNull()?.SetFilterPrefs(prefs);
        return prefs.IsDiff(before);
    }

    protected override void Start()
    {
        var filters = MasterNow.FilterConceptCardParams?.ToList() ?? [];
        mTabTemplate.Repeat(filters.DistinctBy(static filter => filter.tab_name), (tab, filter) =>
        {
            DataSource.Bind((mTabs[filter.tab_name] = tab).GameObject, filter);
            foreach (var label in tab.mNames) Put(label, filter.tab_name);
        });
        mCategoryObjects = mCategoryTemplate.Repeat(filters.Where(static filter => filter.filter_type is > eConceptCardFilterTypes.None and < eConceptCardFilterTypes.Max),
            (category, filter) => category.Init(filter, this));
        if (filters.Count > 0) SelectTab(filters[0].tab_name);
        UpdateTabState();
    }
}

public class ConceptCardFilterCategory : Component
{
    public Label mHeaderText;
    public RectTransform mToggleTemplate;

    public FilterConceptCardParam FilterParam { get; private set; }
    public Dictionary<FilterConceptCardConditionParam, Toggle> Toggles { get; } = [];

    public void Init(FilterConceptCardParam filter_param, ConceptCardListFilterWindow parent)
    {
        FilterParam = filter_param;
        Put(mHeaderText, filter_param.name);
        mToggleTemplate.Repeat((filter_param.conditions ?? []).DistinctBy(static condition => condition.cnds_iname), (line, condition) =>
        {
            var toggle = Toggles[condition] = line.InChildren<Toggle>(inactive: true)!;
            Put(line.InChildren<Label>(inactive: true), toggle.GameObject.Name = condition.name);
            toggle.IsOn = FilterConceptCardPrefs.Load().GetValue(filter_param.iname, condition.cnds_iname);
            toggle.Changed.Add(_ => parent.UpdateTabState());
        });
    }

    public bool IsExistActiveToggle() => Toggles.Values.Any(static toggle => toggle.IsOn);
}

public class ConceptCardFilterTab : Component
{
    public Toggle mToggle;
    public Label[] mNames = [];
    public GameObject? mFilteredObject, mDefaultObject;

    public void SetIsFiltered(bool isFiltered)
    {
        Reveal(mFilteredObject, isFiltered);
        Reveal(mDefaultObject, !isFiltered);
    }
}
