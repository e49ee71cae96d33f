namespace VIDA;

// Which groups are listed: those of some units, or those that can grow closer now.
public partial class BondTop
{
    public Toggle mIsCanLvUpToggle;

    /// <summary>Only the groups of some units are listed.</summary>
    public GameObject mUnitFilterBg;
    public GameObject NoGroups;

    /// <summary>What there is to say of the chosen group. Without any in the list, nothing.</summary>
    public GameObject Detail;

    private List<BondGroupParam> mGroups = [];
    private bool mIsFilterCanLvUpOnly;

    public List<string> FilterUnitInames { get; private set; } = [];

    /// <summary>Takes effect with the next refresh.</summary>
    public void SetNewUnitSelectFilter(List<string> new_units_filter)
    {
        FilterUnitInames = new_units_filter;
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_BOND_FILTER_UNIT, string.Join(',', FilterUnitInames), true);
    }

    public static IEnumerable<string> MembersOf(BondGroupParam group) => group.GetGroupBuffParam?.GetGroupUnitInames ?? [];

    /// <summary>The same, as far as they can join the crew.</summary>
    public static IEnumerable<UnitParam> UnitsOf(BondGroupParam group) => MembersOf(group).Select(Master.FindUnitParam).OfType<UnitParam>().Where(static unit => unit.IsPlayableUnit);

    private void OnFilterToggleChangeValue(bool isOn)
    {
        if (isOn == mIsFilterCanLvUpOnly) return;
        SetCanLvUpFilter(isOn);
        Refresh(keepsChosen: false);
    }

    private void SetCanLvUpFilter(bool isOn)
    {
        mIsFilterCanLvUpOnly = isOn;
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_BOND_FILTER_CAN_LVUP, isOn ? 1 : 0, true);
    }

    /// <summary>A group that has just opened is seen whatever was chosen before.</summary>
    private void LoadFilter()
    {
        if (NewOpenBannerIndex.Count > 0)
        {
            SetNewUnitSelectFilter([]);
            SetCanLvUpFilter(false);
            return;
        }
        FilterUnitInames = [.. (PlayerPrefsUtility.GetString(PlayerPrefsUtility.PREFS_KEY_BOND_FILTER_UNIT) ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries)];
        mIsFilterCanLvUpOnly = PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_BOND_FILTER_CAN_LVUP) > 0;
        GameUtility.SetToggle(mIsCanLvUpToggle, mIsFilterCanLvUpOnly);
    }

    /// <param name="keepsChosen">Friends who have just grown closer stay in sight, though their next step may be out of reach.</param>
    private void Refresh(bool keepsChosen)
    {
        var listed = mGroups.FindAll(group => (FilterUnitInames.Count == 0 || MembersOf(group).Any(FilterUnitInames.Contains))
            && (!mIsFilterCanLvUpOnly || group.IsCanLvUpCheck(0) || (keepsChosen && group == SelectBondGroup)));
        OpenGroupParamList = listed.FindAll(static group => group.IsOpen);
        GroupIndex = OpenGroupParamList.FindIndex(group => group == SelectBondGroup);
        mRows = GroupTemplate.Repeat(listed, (row, group) =>
        {
            row.Setup(group, group == SelectBondGroup);
            Popup.Bind(row.mSelectGroupBtn, () => OnClickGroup(group));
        });
        mUnitFilterBg.SetActive(FilterUnitInames.Count > 0);
        NoGroups.SetActive(listed.Count == 0);
        Detail.SetActive(listed.Count > 0);
        if (listed.Count > 0 && !listed.Exists(group => group == SelectBondGroup)) OnClickGroup(listed.Find(static group => group.IsOpen) ?? listed[0]);
    }
}
