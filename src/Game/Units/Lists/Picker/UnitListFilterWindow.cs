namespace VIDA;

/// <summary>Narrows the unit list.</summary>
public class UnitListFilterWindow : FlowWindowBase
{
    private UnitListWindow m_Root;
    private UnitFilterSwitches? m_Switches;

    public override string name => "UnitListFilterWindow";

    /// <summary>Entries without a unit stay.</summary>
    public static void CalcUnit(List<UnitListWindow.Data> entries, FilterUtility.FilterPrefs filter) =>
        entries.RemoveAll(entry => entry.unit is { } unit && !FilterUtility.MatchCondition(unit.UnitParam, filter));

    public override void Initialize(SerializeParamBase param)
    {
        base.Initialize(param);
        if (param is not SerializeParam) throw new InvalidCastException(this + " > Failed serializeParam null.");
        Close(true);
    }

    public void SetRoot(UnitListWindow root) => m_Root = root;

    public override int OnActivate(int pinId)
    {
        switch (pinId)
        {
            case UnitListWindow.INPUT_FILTERWINDOW_OPEN:
                m_Switches = Popup.Open<UnitFilterSwitches>(UnitFilterSwitches.PATH, m_Root);
                return -1;
            case UnitListWindow.INPUT_FILTERWWINDOW_ALL:
                m_Switches.OrNull()?.FilterAllSet();
                return -1;
            case UnitListWindow.INPUT_FILTERWWINDOW_CLEAR:
                m_Switches.OrNull()?.FilterAllClr();
                return -1;
            case UnitListWindow.INPUT_FILTERWINDOW_CLOSE:
                m_Switches.OrNull()?.Close();
                return UnitListWindow.OUTPUT_FILTERWINDOW_CANCELED;
            case UnitListWindow.INPUT_FILTERWWINDOW_OK:
                m_Switches.OrNull()?.SavePrefs();
                m_Switches.OrNull()?.Close();
                return UnitListWindow.OUTPUT_FILTERWINDOW_CONFIRMED;
            default:
                return -1;
        }
    }

    [Serializable]
    public class SerializeParam : SerializeParamBase
    {
        public override Type type => typeof(UnitListFilterWindow);
    }
}

/// <summary>The switches of the unit list's filter.</summary>
public class UnitFilterSwitches : FilterSwitchWindow
{
    public const string PATH = "UI/UnitFilter";

    protected override IEnumerable<Group> Groups => (MasterParam.Current?.FilterUnitParams ?? []).Select(static group =>
        new Group(group.iname, group.tab_name, group.name, [.. (group.conditions ?? []).Select(static condition => (condition.cnds_iname, new FilterUtility.FilterBindData(condition.name)))]));

    protected override FilterUtility.FilterPrefs LoadPrefs() => FilterUtility.Load_UnitFilter();

    protected override void Start() => Init();
}
