/*
 * Runs the unit list: it takes pins, keeps the data a screen hands over, and turns the entries
 * under the current tab into rows. Opening settles the edit type, creates the list, sets the tab
 * toggles from the list's last tab and then shows it; ShowList reads the toggles back, so this
 * order matters. A tab change only shows the list again, while a remake rebuilds the entries
 * first. OnActivate and its helpers return an output pin, or -1 when there is nothing to report.
 */
namespace VIDA;

/// <summary>The window of the unit list: a grid of units under tabs for their elements.</summary>
public partial class UnitListRootWindow : FlowWindowBase
{
    public const string UNITLIST_KEY = "unitlist";

    private static readonly Tab[] UnitTabs = [Tab.ALL, Tab.FAVORITE, Tab.FIRE, Tab.WATER, Tab.THUNDER, Tab.WIND, Tab.LIGHT, Tab.DARK];

    private SerializeParam m_Param;
    /// <summary>
    /// Initialize swaps in the list of the child "root", so handed-over data then lies beside the
    /// window's own toggles and texts.
    /// </summary>
    private SerializeValueList m_ValueList = new();
    private UnitListWindow.EditType m_EditType;
    private readonly Dictionary<string, ListData> m_Dict = [];
    private readonly List<GameObject> m_Rows = [];

    public override string name => "UnitListRootWindow";

    public override void Initialize(SerializeParamBase param)
    {
        base.Initialize(param);
        m_Param = param as SerializeParam ?? throw new InvalidCastException(this + " > Failed serializeParam null.");
        m_ValueList = GetChildComponent<SerializeValueBehaviour>("root")?.m_List ?? new();
        Close(true);
    }

    public void AddData(string key, object? value)
    {
        // The first value wins: adding a key that is there already changes nothing until ClearData
        // removes it.
        if (!m_ValueList.HasField(key)) m_ValueList.AddObject(key, value);
    }

    public T? GetData<T>(string key, T? defaultValue = default) => m_ValueList.GetObject(key, defaultValue);

    public void ClearData()
    {
        // Goes by the key's name, so that the tab toggles and texts in the same list stay.
        foreach (string key in m_ValueList.GetKeys().Where(static key => key.Contains("data_"))) m_ValueList.RemoveField(key);
    }

    public ListData? GetListData(string key) => m_Dict.GetValueOrDefault(key);

    public override int OnActivate(int pinId)
    {
        switch (pinId)
        {
            case UnitListWindow.INPUT_UNITWINDOW_OPEN or UnitListWindow.INPUT_UNITWINDOW_EDIT_OPEN or UnitListWindow.INPUT_UNITWINDOW_TWEDIT_OPEN:
                // The opening pins are 100 to 102, so the difference gives type 0, 1 or 2; pin 102
                // opens as PARTY_TOWER. AddData keeps a type the screen has set before, which is
                // how the other types get in, and why the value is read back on the next line.
                AddData(UnitListWindow.DATA_EDIT, (UnitListWindow.EditType)(pinId - UnitListWindow.INPUT_UNITWINDOW_OPEN));
                m_EditType = GetData<UnitListWindow.EditType>(UnitListWindow.DATA_EDIT);
                CreateUnitList();
                SwitchTabs(GetListData(UNITLIST_KEY)!.selectTab);
                ShowList();
                Open();
                return -1;
            case UnitListWindow.INPUT_LIST_TABCHANGE or UnitListWindow.INPUT_LIST_REFRESH:
                ShowList();
                return -1;
            case UnitListWindow.INPUT_LIST_REMAKE:
                CreateUnitList();
                ShowList();
                return -1;
            case UnitListWindow.INPUT_LIST_SELECT:
                return Select();
            case UnitListWindow.INPUT_WINDOW_CLOSE:
                Close();
                return UnitListWindow.OUTPUT_WINDOW_CLOSE;
            default:
                return -1;
        }
    }

    public override int OnOpened() => UnitListWindow.OUTPUT_WINDOW_OPENED;

    public override int OnClosed()
    {
        SetActiveChild(false);
        return UnitListWindow.OUTPUT_WINDOW_CLOSED;
    }

    /// <summary>
    /// When no toggle is on, or none is found, ALL counts as the current tab.
    /// </summary>
    public Tab GetCurrentTab() => UnitTabs.FirstOrDefault(tab => m_ValueList.GetUIToggle("tab_" + tab) is { IsOn: true }, Tab.ALL);

    public static Tab GetTabMask(UnitListWindow.Data entry)
    {
        // ALL shares a bit with every tab, so an entry without unit data is never filtered out by
        // one.
        if (entry.param is not { } param) return Tab.ALL;
        var element = param.element switch
        {
            EElement.Fire => Tab.FIRE,
            EElement.Water => Tab.WATER,
            EElement.Wind => Tab.WIND,
            EElement.Thunder => Tab.THUNDER,
            EElement.Shine => Tab.LIGHT,
            EElement.Dark => Tab.DARK,
            _ => Tab.NONE,
        };
        // A favourite fire unit gives 2 | 1 = 3, which meets the tabs FIRE, FAVORITE and ALL.
        return element | (entry.unit?.IsFavorite == true ? Tab.FAVORITE : Tab.NONE);
    }

    private int Select()
    {
        if (FlowNode_ButtonEvent.currentValue is not SerializeValueList pressed || GetListData(UNITLIST_KEY) is not { } list) return -1;
        // A pressed row without a unit, such as the empty entry, asks for the unit to be removed.
        if (pressed.GetDataSource<UnitData>("_self") is not { } unit) return UnitListWindow.OUTPUT_REMOVE_UNIT;
        list.selectUniqueID = unit.UniqueID;
        // Only plain browsing moves the global selection; in the other modes the choice is left in
        // selectUniqueID.
        if (m_EditType == UnitListWindow.EditType.DEFAULT)
        {
            GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
            GlobalVars.SelectedUnitJobIndex.Set(unit.JobIndex);
            GlobalVars.SelectedLSChangeUnitUniqueID.Set(unit.UniqueID);
        }
        return UnitListWindow.OUTPUT_SELECT_UNIT;
    }

    private void SwitchTabs(Tab current)
    {
        // A new ListData has the tab NONE, which turns on ALL here.
        foreach (var tab in UnitTabs) GameUtility.SetToggle(m_ValueList.GetUIToggle("tab_" + tab), tab == (current == Tab.NONE ? Tab.ALL : current));
    }

    private void ShowList()
    {
        var list = GetListData(UNITLIST_KEY)!;
        list.selectTab = GetCurrentTab();
        // Rental units are hidden, while an entry without a unit passes this test, because null is
        // not true.
        var shown = list.data.FindAll(entry => entry.unit?.IsRental != true && (entry.tabMask & list.selectTab) != 0);
        // OrderBy is stable, so entries of equal priority keep the order in which the list was
        // built.
        if (m_EditType != UnitListWindow.EditType.DEFAULT) shown = [.. shown.OrderBy(static entry => entry.subSortPriority)];
        list.calcData = shown;
        GameUtility.DestroyGameObjects(m_Rows);
        m_Rows.Clear();
        // calcData is filled by now, so it holds the result even when no rows can be made.
        if (!m_Param.itemTemplate || !m_Param.listParent) return;
        foreach (var entry in shown)
        {
            var row = Objects.Copy(m_Param.itemTemplate!);
            row.Transform.SetParent(m_Param.listParent!.Transform, keepWorld: false);
            row.SetActive(true);
            m_Rows.Add(row);
            Bind(row, entry);
        }
        m_ValueList.SetActive("text_nounit", shown.Count == 0);
    }

    /// <summary>Marks say why a unit can't be chosen.</summary>
    private static void Bind(GameObject row, UnitListWindow.Data entry)
    {
        DataSource.Bind(row, entry.param);
        DataSource.Bind(row, entry.unit);
        if (row.Get<SerializeValueBehaviour>()?.m_List is { } marks)
        {
            bool isEmpty = entry.body == UnitListWindow.Data.Empty;
            marks.SetActive("body", !isEmpty);
            marks.SetActive("empty", isEmpty);
            marks.SetActive("select", entry.partySelect);
            // For a unit that is in the party, but in another slot than the one being filled.
            marks.SetActive("use", entry is { partySelect: false } and ({ partyMainSlot: not -1 } or { partySubSlot: not -1 }));
            marks.SetActive("no_entry", !entry.interactable);
            // A unit that can't be chosen shows "no_entry" and not this mark as well.
            marks.SetActive("sameunit", entry is { interactable: true, sameUnit: true });
        }
        if (row.Get<Selectable>() is { } control) control.Interactable = entry.interactable;
        GameParameter.UpdateAll(row);
    }

    [Flags]
    public enum Tab
    {
        NONE = 0,
        FAVORITE = 1,
        FIRE = 2,
        WATER = 4,
        THUNDER = 8,
        WIND = 16,
        LIGHT = 32,
        DARK = 64,
        MAINSUPPORT = 128,
        /// <summary>
        /// All 16 low bits are set, so it overlaps every other tab but NONE.
        /// </summary>
        ALL = 65535,
    }

    public class ListData
    {
        public List<UnitListWindow.Data> data = [];

        /// <summary>What shows now, in that order.</summary>
        public List<UnitListWindow.Data> calcData = [];
        public Tab selectTab;
        /// <summary>
        /// The last unit picked, written by Select in every edit mode.
        /// </summary>
        public long selectUniqueID;
    }

    [Serializable]
    public class SerializeParam : SerializeParamBase
    {
        public GameObject? listParent;
        public GameObject? itemTemplate;

        public override Type type => typeof(UnitListRootWindow);
    }
}
