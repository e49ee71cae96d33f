/*
 * Two popups set how rune lists are filtered and ordered. The filter popup feeds its base class
 * with groups from the master data, and the sort popup works on the cached sort preferences
 * directly. Both save first and close last, because the rune list loads its settings again when it
 * hears the close.
 */
namespace VIDA;

public class RuneFilterWindow : FilterSwitchWindow
{
    public const string PATH = "UI/Rune/RuneFilterWindow";

    public VIDA_Button AllButton, ClearButton, SaveButton;

    /// <summary>
    /// Missing master data, or a group without conditions, yields an empty sequence instead of a
    /// null.
    /// </summary>
    protected override IEnumerable<Group> Groups => (MasterParam.Current?.FilterRuneParams ?? []).Select(static group =>
        new Group(group.iname, group.tab_name, group.name, [.. (group.conditions ?? []).Select(static condition => (condition.cnds_iname, condition.display_name))]));

    protected override FilterUtility.FilterPrefs LoadPrefs() => FilterRunePrefs.GetFilterPrefs();

    protected override void Store(FilterUtility.FilterPrefs prefs) => FilterRunePrefs.Save(FilterRunePrefs.Load());

    protected override void Start()
    {
        Init();
        Bind(AllButton, FilterAllSet);
        Bind(ClearButton, FilterAllClr);
        Bind(SaveButton, () =>
        {
            SavePrefs();
            Close();
        });
    }
}

public class RuneSortWindow : Popup
{
    public const string PATH = "UI/Rune/RuneSortWindow";

    public Toggle mToggleTemplate, mToggleAscending, mToggleDescending;
    public VIDA_Button SaveButton;

    protected override void Start()
    {
        var (prefs, chosen, conditions) = (SortUtility.Load_RuneSortFromCache(), SortUtility.RuneSortCondition, SortUtility.RuneSortConditions);
        var toggles = mToggleTemplate.Repeat(conditions, (toggle, condition) =>
        {
            foreach (var label in toggle.AllInChildren<Label>(inactive: true)) label.Text = condition.name;
            GameUtility.SetToggle(toggle, condition == chosen);
        });
        // The two direction toggles start as opposites, and on saving only the ascending one is
        // read.
        GameUtility.SetToggle(mToggleAscending, prefs.IsAscending);
        GameUtility.SetToggle(mToggleDescending, !prefs.IsAscending);
        Bind(SaveButton, () =>
        {
            // Zip pairs by position, so the toggles must keep the order of the conditions. Off is
            // written as well as on, which clears the earlier choice.
            foreach (var (condition, toggle) in conditions.Zip(toggles)) prefs.SetValue(condition.parent.iname, condition.cnds_iname, toggle.IsOn);
            prefs.IsAscending = mToggleAscending.IsOn;
            SortUtility.Save_RuneSortForCache(prefs);
            Close();
        });
    }
}
