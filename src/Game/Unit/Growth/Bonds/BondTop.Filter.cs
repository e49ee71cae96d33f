/*
 * Narrows the room's list by a set of units and by the level-up toggle, and keeps both choices in
 * the player prefs. Each change saves, rebuilds the rows with ListGroups and then calls Refresh,
 * because new rows have only their button bound until Refresh sets them up. LoadFilter looks
 * through mGroups, so it must run after that is filled and before the first ListGroups.
 */
namespace VIDA;

// Which groups are listed: those of some units, or those that can grow closer now.
public partial class BondTop
{
    public Toggle mIsCanLvUpToggle;
    public VIDA_Button FilterButton;

    /// <summary>Only the groups of some units are listed.</summary>
    public GameObject mUnitFilterBg;
    public GameObject NoGroups;

    private List<BondGroupParam> mGroups = [];

    public List<string> FilterUnitInames { get; private set; } = [];

    public void SetNewUnitSelectFilter(List<string> new_units_filter)
    {
        FilterUnitInames = new_units_filter;
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_BOND_FILTER_UNIT, string.Join(',', FilterUnitInames), true);
        ListGroups();
        Refresh();
    }

    public static IEnumerable<string> MembersOf(BondGroupParam group) => group.GetGroupBuffParam?.GetGroupUnitInames ?? [];

    private void BindFilter()
    {
        // The members come from all of mGroups, not from the listed rows, so a filter in force
        // does not narrow the choice.
        Popup.Bind(FilterButton, () => Popup.Open<BondUnitFilterWindow>(BondUnitFilterWindow.PATH, this)?.Initialized(this, mGroups.SelectMany(MembersOf).ToHashSet()));
        mIsCanLvUpToggle.Changed.Add(isOn =>
        {
            PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_BOND_FILTER_CAN_LVUP, isOn ? 1 : 0, true);
            ListGroups();
            Refresh();
        });
    }

    /// <summary>A group that has just opened is seen whatever was chosen before.</summary>
    private void LoadFilter()
    {
        if (mGroups.Exists(static group => BondBadgeManager.IsBannerBadgeCheck(group.Iname))) return;
        // Splitting an empty string gives one empty entry; dropping it leaves an empty list, which
        // means no unit filter.
        FilterUnitInames = [.. (PlayerPrefsUtility.GetString(PlayerPrefsUtility.PREFS_KEY_BOND_FILTER_UNIT) ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries)];
        GameUtility.SetToggle(mIsCanLvUpToggle, PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_BOND_FILTER_CAN_LVUP) > 0);
    }

    private void ListGroups()
    {
        // One shared member is enough: a filter of A and B lets through a group of B and C. With
        // the toggle on, the group must pass the level check as well.
        var listed = mGroups.FindAll(group => (FilterUnitInames.Count == 0 || MembersOf(group).Any(FilterUnitInames.Contains)) && (!mIsCanLvUpToggle.IsOn || group.IsCanLvUpCheck(0)));
        mRows = GroupTemplate.Repeat(listed, (row, group) => Popup.Bind(row.mSelectGroupBtn, () => OnClickGroup(group)));
        mUnitFilterBg.SetActive(FilterUnitInames.Count > 0);
        NoGroups.SetActive(listed.Count == 0);
    }
}
