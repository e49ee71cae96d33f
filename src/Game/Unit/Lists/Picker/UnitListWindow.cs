/*
 * Links the flow graph to the unit list. Awake sets up the controller, adds the root window from
 * its serialized parameters and keeps a reference to it. From then on pins and frame updates go to
 * the controller, while data calls go straight to the root window. Data must be added before an
 * opening pin fires, because the list is built from it during the opening. Before Awake and after
 * OnDestroy there is no root window, and data handed over then is dropped.
 */
namespace VIDA;

/// <summary>
/// The list from which units are chosen, for every screen that needs one. A screen hands over what it knows, opens the list by a
/// button event and hears the choice from the graph of the list's template.
/// </summary>
[NodeType("UI/UnitListWindow", DefaultNodeColor)]
[Pin(INPUT_UNITWINDOW_OPEN, "所持ユニットウィンド開く", PinTypes.Input, 100)]
[Pin(INPUT_UNITWINDOW_EDIT_OPEN, "編成ユニットウィンド開く", PinTypes.Input, 101)]
[Pin(INPUT_UNITWINDOW_TWEDIT_OPEN, "タワー編成ユニットウィンド開く", PinTypes.Input, 102)]
[Pin(OUTPUT_WINDOW_OPENED, "ウィンド開いた", PinTypes.Output, 399)]
[Pin(INPUT_LIST_TABCHANGE, "リストタブ切り替え", PinTypes.Input, 400)]
[Pin(INPUT_LIST_REFRESH, "リスト更新", PinTypes.Input, 410)]
[Pin(INPUT_LIST_SELECT, "アイテム選択", PinTypes.Input, 419)]
[Pin(OUTPUT_SELECT_UNIT, "ユニット選択", PinTypes.Output, 422)]
[Pin(OUTPUT_REMOVE_UNIT, "ユニット解除", PinTypes.Output, 423)]
[Pin(INPUT_LIST_REMAKE, "リスト再生成", PinTypes.Input, 411)]
[Pin(INPUT_WINDOW_CLOSE, "ウィンド閉じる", PinTypes.Input, 490)]
[Pin(OUTPUT_WINDOW_CLOSE, "ウィンド閉じる", PinTypes.Output, 491)]
[Pin(OUTPUT_WINDOW_CLOSED, "ウィンド閉じた", PinTypes.Output, 492)]
[Pin(INPUT_LOCK, "ウィンドロック", PinTypes.Input, 1000)]
[Pin(INPUT_UNLOCK, "ウィンドロック解除", PinTypes.Input, 1010)]
public partial class UnitListWindow : FlowNodePersistent
{
    /// <summary>
    /// The opening pins must stay consecutive and in the order of EditType 0 to 2, since the root
    /// window subtracts this one from the pin to get the type.
    /// </summary>
    public const int INPUT_UNITWINDOW_OPEN = 100;
    public const int INPUT_UNITWINDOW_EDIT_OPEN = 101;
    public const int INPUT_UNITWINDOW_TWEDIT_OPEN = 102;
    public const int OUTPUT_WINDOW_OPENED = 191;
    public const int INPUT_LIST_TABCHANGE = 400;
    public const int INPUT_LIST_REFRESH = 410;
    public const int INPUT_LIST_SELECT = 420;
    public const int OUTPUT_SELECT_UNIT = 421;
    public const int OUTPUT_REMOVE_UNIT = 422;
    public const int INPUT_LIST_REMAKE = 430;
    public const int INPUT_WINDOW_CLOSE = 490;
    public const int OUTPUT_WINDOW_CLOSE = 491;
    public const int OUTPUT_WINDOW_CLOSED = 492;
    public const int INPUT_LOCK = 1000;
    public const int INPUT_UNLOCK = 1010;

    // What a screen can hand over.
    public const string DATA_EDIT = "data_edit";
    /// <summary>
    /// These keys must contain "data_", by which ClearData finds them. Without units under this
    /// one, the list takes the player's own.
    /// </summary>
    public const string DATA_UNITS = "data_units";
    public const string DATA_PARTY = "data_party";
    /// <summary>
    /// Index into the array under DATA_PARTY. When it is left out, no party marks are set.
    /// </summary>
    public const string DATA_PARTY_INDEX = "data_party_index";
    /// <summary>
    /// Counted from 0 and below the team's MAX_UNIT; outside that range no party marks are set.
    /// </summary>
    public const string DATA_SELECTSLOT = "data_slot";
    public const string DATA_QUEST = "data_quest";
    public const string DATA_HEROONLY = "data_heroOnly";
    public const string DATA_SUPPORT = "data_support";

    public UnitListRootWindow.SerializeParam m_RootWindowParam = new();

    private readonly FlowWindowController m_WindowController = new();
    private UnitListRootWindow? m_RootWindow;

    public UnitListRootWindow? rootWindow => m_RootWindow;

    /// <summary>Only a value that isn't there yet is taken.</summary>
    public void AddData(string key, object? value) => m_RootWindow?.AddData(key, value);

    public T? GetData<T>(string key, T? defaultValue = default) => m_RootWindow is null ? default : m_RootWindow.GetData(key, defaultValue);

    public void ClearData() => m_RootWindow?.ClearData();

    /// <summary>While it is off, the list hears and says nothing.</summary>
    public new void Enabled(bool value) => m_WindowController.enabled = value;

    public bool IsEnabled() => m_WindowController.enabled;

    public override void OnActivate(int pinID)
    {
        // Handled here and not passed on, so that an unlock still gets through while the
        // controller is off.
        if (pinID is INPUT_LOCK or INPUT_UNLOCK) m_WindowController.enabled = pinID == INPUT_UNLOCK;
        else m_WindowController.OnActivate(pinID);
    }

    protected override void Awake()
    {
        base.Awake();
        m_WindowController.Initialize(this);
        m_WindowController.Add(m_RootWindowParam);
        // Only after Add does the controller have this window to give.
        m_RootWindow = m_WindowController.GetWindow<UnitListRootWindow>();
    }

    protected override void Start() => m_WindowController.Start();

    protected override void Update() => m_WindowController.Update();

    protected override void OnDestroy()
    {
        // Cleared before the release, so that later data calls do nothing instead of reaching a
        // released window.
        m_RootWindow = null;
        m_WindowController.Release();
        base.OnDestroy();
    }

    /// <summary>What a unit is chosen for.</summary>
    public enum EditType
    {
        /// <summary>
        /// Types 0 to 2 can be computed from the opening pins; the others have to come in under
        /// DATA_EDIT. Only in this type is the list left unsorted by party priority.
        /// </summary>
        DEFAULT = 0,
        PARTY = 1,
        PARTY_TOWER = 2,
        EQUIP = 3,
        SUPPORT = 4,
        SHOP_EQUIP = 5,
        PIECE_EXCHANGE = 6,
        HOME_PREVIEW = 7,
        ADVENTURE = 8,
        /// <summary>
        /// Gets party marks just like PARTY and PARTY_TOWER, though its number lies apart from
        /// theirs, so a range test wouldn't do.
        /// </summary>
        PARTY_VERSUS = 9,
        GUILD_TRAINING = 10,
    }
}
