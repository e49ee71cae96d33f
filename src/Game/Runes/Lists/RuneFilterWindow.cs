namespace VIDA;

/// <summary>Switches that narrow lists of runes.</summary>
public class RuneFilterWindow : FilterSwitchWindow
{
    public const string PATH = "UI/Rune/RuneFilterWindow";

    public VIDA_Button AllButton, ClearButton, SaveButton;

    /// <summary>The player has narrowed the lists in another way.</summary>
    public Action? OnFiltered { get; set; }

    protected override IEnumerable<Group> Groups => (MasterParam.Current?.FilterRuneParams ?? []).Select(static group =>
        new Group(group.iname, group.tab_display_name, group.name, [.. (group.conditions ?? []).Select(static condition =>
            (condition.cnds_iname, new FilterUtility.FilterBindData(condition.display_name, condition.set_eff)))]));

    protected override FilterUtility.FilterPrefs LoadPrefs() => FilterRunePrefs.GetFilterPrefs();

    protected override void Store(FilterUtility.FilterPrefs prefs) => FilterRunePrefs.Save(FilterRunePrefs.Load());

    protected override void Start()
    {
        Init();
        Bind(AllButton, FilterAllSet);
        Bind(ClearButton, FilterAllClr);
        Bind(SaveButton, () =>
        {
            var before = FilterRunePrefs.Load().CreateFlagList();
            SavePrefs();
            if (FilterRunePrefs.Load().IsDiff(before)) OnFiltered?.Invoke();
            Close();
        });
    }
}
