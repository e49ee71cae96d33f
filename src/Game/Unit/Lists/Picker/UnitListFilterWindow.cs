/*
 * Keeps the switches of the unit filter in step with the stored preferences and tests units
 * against such preferences. Opening builds the switches once from the master data and loads the
 * stored state into them. The pins for all and clear change only the switches; OK writes them back
 * and confirms, while close leaves the store alone. CalcUnit and MatchCondition are static and
 * work on preferences passed in, so a list can be filtered without an open window.
 */
namespace VIDA;

/// <summary>Narrows the unit list. A unit must meet one of the chosen conditions of every group in which any is chosen.</summary>
public class UnitListFilterWindow : FlowWindowBase
{
    private SerializeParam m_Param;
    /// <summary>
    /// Filled on the first opening and kept; it links a condition to its switch for both loading
    /// and saving.
    /// </summary>
    private readonly Dictionary<FilterUnitConditionParam, Toggle> m_Toggles = [];

    public override string name => "UnitListFilterWindow";

    private static FilterUnitParam[] Groups => GameManager.Instance.MasterParam.FilterUnitParams ?? [];

    /// <summary>Entries without a unit stay.</summary>
    public static void CalcUnit(List<UnitListWindow.Data> entries, FilterUtility.FilterPrefs filter) =>
        entries.RemoveAll(entry => entry.unit is { } unit && !MatchCondition(unit.UnitParam, filter));

    /// <summary>
    /// With rarities 4 and 5 chosen in one group and a birthplace in another, a unit of rarity 5
    /// born elsewhere passes the first group but fails the second, and so is out.
    /// </summary>
    public static bool MatchCondition(UnitParam unit, FilterUtility.FilterPrefs filter) => Groups.All(group =>
        filter.IsDisableFilterAll(group.iname) || (group.conditions ?? []).Any(condition => filter.GetValue(group.iname, condition.cnds_iname) && Holds(condition, unit)));

    public override void Initialize(SerializeParamBase param)
    {
        base.Initialize(param);
        m_Param = param as SerializeParam ?? throw new InvalidCastException(this + " > Failed serializeParam null.");
        Close(true);
    }

    public override int OnActivate(int pinId)
    {
        switch (pinId)
        {
            case UnitListWindow.INPUT_FILTERWINDOW_OPEN:
                Open();
                // Must come before the loop below, which would otherwise find no switches to set
                // on the first opening.
                if (m_Toggles.Count == 0) CreateToggles();
                var stored = FilterUtility.Load_UnitFilter();
                foreach (var (condition, toggle) in m_Toggles) toggle.IsOn = stored.GetValue(condition.parent.iname, condition.cnds_iname);
                return -1;
            case UnitListWindow.INPUT_FILTERWWINDOW_ALL or UnitListWindow.INPUT_FILTERWWINDOW_CLEAR:
                foreach (var toggle in m_Toggles.Values) toggle.IsOn = pinId == UnitListWindow.INPUT_FILTERWWINDOW_ALL;
                return -1;
            case UnitListWindow.INPUT_FILTERWINDOW_CLOSE:
                Close();
                return UnitListWindow.OUTPUT_FILTERWINDOW_CANCELED;
            case UnitListWindow.INPUT_FILTERWWINDOW_OK:
                // Starts from the stored preferences, so that entries without a switch here keep
                // their values.
                var filter = FilterUtility.Load_UnitFilter();
                foreach (var (condition, toggle) in m_Toggles) filter.SetValue(condition.parent.iname, condition.cnds_iname, toggle.IsOn);
                FilterUtility.FilterPrefs.Save(filter, allOnIsAllOff: true);
                Close();
                return UnitListWindow.OUTPUT_FILTERWINDOW_CONFIRMED;
            default:
                return -1;
        }
    }

    public override int OnClosed()
    {
        SetActiveChild(false);
        return -1;
    }

    /// <summary>
    /// The group's filter type decides which field of the condition counts. Missing tag, group or
    /// job lists give false, as does a type not listed here, so a chosen condition of that kind
    /// lets no unit through by itself.
    /// </summary>
    private static bool Holds(FilterUnitConditionParam condition, UnitParam unit) => condition.parent.filter_type switch
    {
        eFilterUnitTypes.RarityIni => condition.rarity_ini == unit.rare,
        eFilterUnitTypes.Birth => (int)condition.birth == unit.birthID,
        eFilterUnitTypes.Sex => condition.sex == unit.sex,
        eFilterUnitTypes.DefArtifact => condition.af_tags?.Any(unit.HasArtifactByTag) == true,
        eFilterUnitTypes.UnitGroup => condition.unit_group_params?.Any(group => group?.IsInGroup(unit.iname) == true) == true,
        eFilterUnitTypes.JobGroup => condition.job_group_params?.Any(group => group?.jobs?.Any(unit.HasJobParam) == true) == true,
        _ => false,
    };

    private void CreateToggles() => m_Param.category.Repeat(Groups, (panel, group) =>
    {
        panel.m_HeaderText.Text = group.name;
        panel.m_ToggleTemplate.Repeat(group.conditions ?? [], (toggle, condition) =>
        {
            // Inactive labels are named too, so the text is right whenever one of them is switched
            // on.
            foreach (var label in toggle.AllInChildren<Label>(inactive: true)) label.Text = condition.name;
            m_Toggles[condition] = toggle;
        });
    });

    [Serializable]
    public class SerializeParam : SerializeParamBase
    {
        public FilterUnitCategory category;

        public override Type type => typeof(UnitListFilterWindow);
    }
}

/// <summary>The switches of one group of the filter, under its name.</summary>
public class FilterUnitCategory : Component
{
    public Label m_HeaderText;
    public Toggle m_ToggleTemplate;
}
