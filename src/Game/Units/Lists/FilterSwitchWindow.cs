/*
 * Builds a filter window from the groups that a derived class supplies and keeps its toggles in
 * step with stored prefs. Init makes tabs, panels and switches, picks a tab and shows the stored
 * values. Toggling changes nothing but the screen until SavePrefs writes the switches to the prefs
 * and hands them to Store. mSwitches lists the toggles of all tabs and is what saving, showing and
 * marking go through.
 */
namespace VIDA;

/// <summary>Switches that narrow a list, in groups under tabs. They count once the player has agreed.</summary>
public abstract class FilterSwitchWindow : Popup
{
    private const float FadeSeconds = 0.3f;

    public FilterUnitTab TemplateTab;
    public FilterUnitCategory TemplateCategory;
    public ScrollView SrController;

    private readonly List<(Group Group, string Key, Toggle Toggle)> mSwitches = [];
    private readonly Dictionary<Group, FilterUnitCategory> mCategoryDict = [];
    private readonly Dictionary<string, FilterUnitTab> mTabDict = [];
    /// <summary>
    /// Outlives Init, so that a window set up again returns to the tab last shown.
    /// </summary>
    private string? mCurrentTabName;

    protected abstract IEnumerable<Group> Groups { get; }

    public void Init()
    {
        // Groups is read once, so that panels and switches share the same objects. Group is a
        // dictionary key and compares its Conditions array by reference, so one built again with a
        // new array would not match.
        Group[] groups = [.. Groups];
        mSwitches.Clear();
        mCategoryDict.Clear();
        mTabDict.Clear();
        TemplateTab.Repeat(groups.Select(static group => group.TabName).Distinct(), AddTab);
        TemplateCategory.Repeat(groups, AddCategory);
        // A single tab offers no choice, so the row of tabs is hidden; this must follow the
        // filling of mTabDict by AddTab.
        TemplateTab.Transform.Parent!.GameObject.SetActive(mTabDict.Count > 1);
        if ((mCurrentTabName ??= groups.FirstOrDefault()?.TabName) is { } tab) SelectTab(tab);
        ShowSwitches(LoadPrefs());
    }

    public void FilterAllSet() => SwitchAll(true);

    public void FilterAllClr() => SwitchAll(false);

    public void SavePrefs()
    {
        var prefs = LoadPrefs();
        // Switches on hidden tabs are written too. Keys that have no toggle here keep their loaded
        // value.
        foreach (var (group, key, toggle) in mSwitches) prefs.SetValue(group.Iname, key, toggle.IsOn);
        Store(prefs);
        // Shows the prefs as they stand after Store, in case storing has altered them.
        ShowSwitches(prefs);
    }

    protected abstract FilterUtility.FilterPrefs LoadPrefs();

    protected virtual void Store(FilterUtility.FilterPrefs prefs) => FilterUtility.FilterPrefs.Save(prefs, allOnIsAllOff: true);

    private static void Caption(Toggle toggle, string text, Transform? except = null)
    {
        foreach (var label in toggle.AllInChildren<Label>(inactive: true).Where(label => label.Transform.Parent != except)) label.Text = text;
    }

    private void AddTab(FilterUnitTab tab, string name)
    {
        mTabDict[name] = tab;
        // Labels directly under the mark for a filtered tab keep their own text.
        Caption(tab.ToggleTab, name, except: tab.GoFiltered.Transform);
        tab.ToggleTab.Changed.Add(isOn =>
        {
            // Ignores the toggle that is going off, and the tab that is already shown.
            if (isOn && name != mCurrentTabName) SelectTab(name);
        });
    }

    private void AddCategory(FilterUnitCategory panel, Group group)
    {
        mCategoryDict[group] = panel;
        panel.m_HeaderText.Text = group.Name;
        panel.m_ToggleTemplate.Repeat(group.Conditions, (toggle, condition) =>
        {
            Caption(toggle, condition.Shown.Name);
            DataSource.Bind(toggle.GameObject, condition.Shown);
            GameParameter.UpdateAll(toggle.GameObject);
            toggle.Changed.Add(_ => UpdateTabState());
            mSwitches.Add((group, condition.Key, toggle));
        });
    }

    private void SelectTab(string name)
    {
        // Set before the toggles change, so that a Changed raised by them finds this tab current
        // and does not select it again.
        mCurrentTabName = name;
        foreach (var (caption, tab) in mTabDict) GameUtility.SetToggle(tab.ToggleTab, caption == name);
        foreach (var (group, panel) in mCategoryDict) panel.GameObject.SetActive(group.TabName == name);
        // Brings the list back to its starting position, since the new tab may be shorter than the
        // last.
        SrController.Content!.AnchoredPosition = default;
        if (SrController.Content.Get<CanvasGroup>() is not { } page) return;
        // The page starts out invisible and fades in; without a CanvasGroup it simply appears.
        page.Alpha = 0;
        StartTask(UIUtility.SwitchVisibleAsync([page], [], FadeSeconds));
    }

    private void ShowSwitches(FilterUtility.FilterPrefs prefs)
    {
        foreach (var (group, key, toggle) in mSwitches) GameUtility.SetToggle(toggle, prefs.GetValue(group.Iname, key));
        UpdateTabState();
    }

    private void SwitchAll(bool isOn)
    {
        // Reaches the switches of all tabs, not just those on view.
        foreach (var one in mSwitches) GameUtility.SetToggle(one.Toggle, isOn);
        UpdateTabState();
    }

    private void UpdateTabState()
    {
        // A tab is marked as soon as one switch in any of its groups is on, whether or not the tab
        // is shown.
        foreach (var (name, tab) in mTabDict) tab.GoFiltered.SetActive(mSwitches.Exists(one => one.Group.TabName == name && one.Toggle.IsOn));
    }

    /// <summary>
    /// Key is the name under which a switch is stored within its group; Shown supplies its caption
    /// and is bound to the toggle as data.
    /// </summary>
    protected sealed record Group(string Iname, string TabName, string Name, (string Key, FilterUtility.FilterBindData Shown)[] Conditions);
}

/// <summary>The switches of one group of a filter, under its name.</summary>
public class FilterUnitCategory : Component
{
    public Label m_HeaderText;
    public Toggle m_ToggleTemplate;
}

/// <summary>A tab of a filter, marked while one of its switches is on.</summary>
public class FilterUnitTab : Component
{
    public Toggle ToggleTab;
    public GameObject GoFiltered;
}
