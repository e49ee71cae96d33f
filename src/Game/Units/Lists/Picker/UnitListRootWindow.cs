namespace VIDA;

/// <summary>The window of the unit list: a grid of units under tabs for their elements.</summary>
public partial class UnitListRootWindow : FlowWindowBase
{
    public const string UNITLIST_KEY = "unitlist", PIECELIST_KEY = "piecelist";

    private static readonly Tab[] Tabs = [Tab.ALL, Tab.FAVORITE, Tab.MAINSUPPORT, Tab.FIRE, Tab.WATER, Tab.THUNDER, Tab.WIND, Tab.LIGHT, Tab.DARK];

    private SerializeParam m_Param;
    private SerializeValueList m_ValueList = new();
    private UnitListWindow.EditType m_EditType;
    private readonly Dictionary<string, ListData> m_Dict = [];
    private UnitListWindow m_Root;
    private ContentType m_ContentType;

    public override string name => "UnitListRootWindow";

    public override void Initialize(SerializeParamBase param)
    {
        base.Initialize(param);
        m_Param = param as SerializeParam ?? throw new InvalidCastException(this + " > Failed serializeParam null.");
        m_ValueList = GetChildComponent<SerializeValueBehaviour>("root")?.m_List ?? new();
        Close(true);
    }

    public void SetRoot(UnitListWindow root) => m_Root = root;

    public UnitListWindow.EditType GetEditType() => m_EditType;

    public ContentType GetContentType() => m_ContentType;

    public void AddData(string key, object? value)
    {
        if (!m_ValueList.HasField(key)) m_ValueList.AddObject(key, value);
    }

    public T? GetData<T>(string key, T? defaultValue = default) => m_ValueList.GetObject(key, defaultValue);

    public void ClearData()
    {
        foreach (string key in m_ValueList.GetKeys().Where(static key => key.Contains("data_"))) m_ValueList.RemoveField(key);
    }

    public ListData? GetListData(string key) => m_Dict.GetValueOrDefault(key);

    public override int OnActivate(int pinId)
    {
        if (PurposeOf(pinId) is not null) m_ContentType = ContentType.UNIT;
        if (pinId == UnitListWindow.INPUT_SUPPORTWINDOW_OPEN || (m_ContentType == ContentType.SUPPORT && pinId != UnitListWindow.INPUT_WINDOW_CLOSE)) return OnActivateSupport(pinId);
        switch (pinId)
        {
            case var _ when PurposeOf(pinId) is { } purpose:
                AddData(UnitListWindow.DATA_EDIT, purpose);
                m_EditType = GetData<UnitListWindow.EditType>(UnitListWindow.DATA_EDIT);
                InitializeContentList(ContentType.UNIT);
                return -1;
            case UnitListWindow.INPUT_PIECEWINDOW_OPEN:
                RegistAnchorePos(GetCurrentTabAnchore());
                InitializeContentList(ContentType.PIECE);
                return -1;
            case UnitListWindow.INPUT_WINDOW_CLOSE when m_ContentType == ContentType.PIECE:
                InitializeContentList(ContentType.UNIT);
                return -1;
            case UnitListWindow.INPUT_LIST_TABCHANGE:
                RefreshContentList();
                RegistAnchorePos(default);
                ScrollTo(default);
                return -1;
            case UnitListWindow.INPUT_LIST_REFRESH:
                ChooseNames();
                RefreshContentList();
                return -1;
            case UnitListWindow.INPUT_LIST_REMAKE:
                Build();
                RefreshContentList();
                return -1;
            case UnitListWindow.INPUT_LIST_SELECT or UnitListWindow.INPUT_DECIDE_RENTAL_UNIT:
                RegistAnchorePos(GetCurrentTabAnchore());
                return Select();
            case UnitListWindow.INPUT_WINDOW_CLOSE:
                RegistAnchorePos(GetCurrentTabAnchore());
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

    public Tab GetCurrentTab() => Tabs.FirstOrDefault(tab => m_ValueList.GetUIToggle("tab_" + tab) is { IsOn: true }, Tab.ALL);

    public static Tab GetTabMask(UnitListWindow.Data entry) => entry.param is not { } param
        ? Tab.ALL
        : (param.element == EElement.None ? Tab.NONE : GetTab(param.element)) | (entry.unit?.IsFavorite == true ? Tab.FAVORITE : Tab.NONE);

    /// <summary>Where units of an element stand. What is lent for all elements has a tab of its own.</summary>
    public static Tab GetTab(EElement element) => element switch
    {
        EElement.None => Tab.MAINSUPPORT,
        EElement.Fire => Tab.FIRE,
        EElement.Water => Tab.WATER,
        EElement.Wind => Tab.WIND,
        EElement.Thunder => Tab.THUNDER,
        EElement.Shine => Tab.LIGHT,
        EElement.Dark => Tab.DARK,
        _ => Tab.ALL,
    };

    public static EElement GetElement(Tab tab) => Array.Find(Enum.GetValues<EElement>(), element => GetTab(element) == tab);

    private static UnitListWindow.EditType? PurposeOf(int pin) => pin switch
    {
        >= UnitListWindow.INPUT_UNITWINDOW_OPEN and <= UnitListWindow.INPUT_UNITWINDOW_SHOPEQUIP_OPEN => (UnitListWindow.EditType)(pin - UnitListWindow.INPUT_UNITWINDOW_OPEN),
        UnitListWindow.INPUT_ADVENTURE_OPEN => UnitListWindow.EditType.ADVENTURE,
        UnitListWindow.INPUT_GUILD_TRAINING_OPEN => UnitListWindow.EditType.GUILD_TRAINING,
        UnitListWindow.INPUT_PIECEEXCHANGE_OPEN => UnitListWindow.EditType.PIECE_EXCHANGE,
        UnitListWindow.INPUT_HOMEUNITWINDOW_OPEN => UnitListWindow.EditType.HOME_PREVIEW,
        UnitListWindow.INPUT_VERSUS_OPEN => UnitListWindow.EditType.PARTY_VERSUS,
        _ => null,
    };

    private int Select()
    {
        if (FlowNode_ButtonEvent.currentValue is not SerializeValueList pressed) return -1;
        if (m_ContentType == ContentType.PIECE)
        {
            GlobalVars.UnlockUnitID = pressed.GetDataSource<UnitParam>("_self")?.iname;
            return UnitListWindow.OUTPUT_SELECT_PIECE;
        }
        if (GetListData(UNITLIST_KEY) is not { } list) return -1;
        if (pressed.GetDataSource<UnitData>("_self") is not { } unit) return UnitListWindow.OUTPUT_REMOVE_UNIT;
        list.selectUniqueID = unit.UniqueID;
        Expedition?.SetUnitListData(list);
        if (m_EditType == UnitListWindow.EditType.GUILD_TRAINING) GuildTrainingWindow.Instance?.SetUnitListData(list);
        if (!IsPartyEdit && m_EditType is not (UnitListWindow.EditType.PIECE_EXCHANGE or UnitListWindow.EditType.GUILD_TRAINING))
        {
            GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
            GlobalVars.SelectedUnitJobIndex.Set(unit.JobIndex);
            GlobalVars.SelectedLSChangeUnitUniqueID.Set(unit.UniqueID);
        }
        return UnitListWindow.OUTPUT_SELECT_UNIT;
    }

    public enum ContentType { NONE, UNIT, PIECE, SUPPORT }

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
        ALL = 65535,
    }

    public class ListData
    {
        public List<UnitListWindow.Data> data = [];

        /// <summary>What shows now, in that order.</summary>
        public List<UnitListWindow.Data> calcData = [];
        public Tab selectTab;

        /// <summary>How far it was scrolled when the player last left it.</summary>
        public Vector2 anchorePos;
        public long selectUniqueID;

        public List<long> GetUniqs() => [.. calcData.Select(static entry => entry.GetUniq()).Where(static id => id > 0)];
    }

    /// <summary>Where the list is to open again.</summary>
    public class TabRegister
    {
        public Tab tab;
        public Vector2 anchorePos;

        /// <summary>A unit to bring into view instead.</summary>
        public long forcus;
    }

    [Serializable]
    public class SerializeParam : SerializeParamBase
    {
        public ScrollView list;
        public UnitListItemEvents itemTemplate;

        public override Type type => typeof(UnitListRootWindow);
    }
}
