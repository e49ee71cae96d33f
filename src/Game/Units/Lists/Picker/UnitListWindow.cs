/*
 * Hosts the four windows of the unit list: the list itself, its total combat power, the sort
 * settings and the filter settings. Awake fetches the list window from the controller and gives
 * the windows a way back to this host. After that a screen stores its values with AddData and
 * activates an opening pin, which OnActivate leaves to the base class. Arrange applies the saved
 * filter and the sort to entries, and the lock pins switch the whole controller off and on.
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
[Pin(INPUT_UNITWINDOW_EQUIP_OPEN, "装備強化ユニットウィンド開く", PinTypes.Input, 103)]
[Pin(INPUT_UNITWINDOW_SUPPORT_OPEN, "サポート傭兵設定ユニットウィンド開く", PinTypes.Input, 104)]
[Pin(INPUT_UNITWINDOW_SHOPEQUIP_OPEN, "ショップ装備強化ユニットウィンド開く", PinTypes.Input, 105)]
[Pin(INPUT_PIECEWINDOW_OPEN, "ユニット欠片ウィンド開く", PinTypes.Input, 110)]
[Pin(INPUT_PIECEEXCHANGE_OPEN, "汎用欠片変換ウィンド開く", PinTypes.Input, 120)]
[Pin(INPUT_HOMEUNITWINDOW_OPEN, "ホームユニットウィンド開く", PinTypes.Input, 310)]
[Pin(INPUT_VERSUS_OPEN, "対戦クエストパーティ編集", PinTypes.Input, 330)]
[Pin(INPUT_ADVENTURE_OPEN, "派遣クエストパーティ編集", PinTypes.Input, 320)]
[Pin(INPUT_GUILD_TRAINING_OPEN, "鍛錬場ユニットウインドウ", PinTypes.Input, 331)]
[Pin(OUTPUT_SELECT_PIECE, "欠片選択", PinTypes.Output, 423)]
[Pin(INPUT_SORTWINDOW_OPEN, "ソートウィンド開く", PinTypes.Input, 500)]
[Pin(INPUT_SORTWINDOW_CLOSE, "ソートウィンド閉じる", PinTypes.Input, 510)]
[Pin(INPUT_SORTWINDOW_OK, "ソートウィンド確定", PinTypes.Input, 520)]
[Pin(OUTPUT_SORTWINDOW_CONFIRMED, "ソートウィンド確定した", PinTypes.Output, 590)]
[Pin(OUTPUT_SORTWINDOW_CANCELED, "ソートウィンドキャンセルした", PinTypes.Output, 591)]
[Pin(INPUT_FILTERWINDOW_OPEN, "フィルタウィンド開く", PinTypes.Input, 600)]
[Pin(INPUT_FILTERWINDOW_CLOSE, "フィルタウィンド閉じる", PinTypes.Input, 610)]
[Pin(INPUT_FILTERWWINDOW_OK, "フィルタウィンド確定", PinTypes.Input, 620)]
[Pin(INPUT_FILTERWWINDOW_ALL, "フィルタウィンドトグル全て選択", PinTypes.Input, 640)]
[Pin(INPUT_FILTERWWINDOW_CLEAR, "フィルタウィンドトグル全てクリア", PinTypes.Input, 650)]
[Pin(OUTPUT_FILTERWINDOW_CONFIRMED, "フィルタウィンド確定した", PinTypes.Output, 690)]
[Pin(OUTPUT_FILTERWINDOW_CANCELED, "フィルタウィンドキャンセルした", PinTypes.Output, 691)]
[Pin(INPUT_SUPPORTWINDOW_OPEN, "傭兵雇用ウィンド開く", PinTypes.Input, 300)]
[Pin(INPUT_SUPPORTLIST_REFRESH, "サポートリスト更新", PinTypes.Input, 440)]
[Pin(OUTPUT_SELECT_SUPPORT, "傭兵雇用選択", PinTypes.Output, 426)]
[Pin(OUTPUT_REMOVE_SUPPORT, "傭兵雇用解除", PinTypes.Output, 427)]
[Pin(OUTPUT_WEBAPI_SUPPORT_UPDATE, "サポートリスト取得", PinTypes.Output, 480)]
[Pin(OUTPUT_WEBAPI_SUPPORT_UPDATEFORCE, "サポートリスト強制取得", PinTypes.Output, 481)]
[Pin(INPUT_DECIDE_RENTAL_UNIT, "レンタルユニット選択", PinTypes.Input, 700)]
[Pin(INPUT_LOCK, "ウィンドロック", PinTypes.Input, 1000)]
[Pin(INPUT_UNLOCK, "ウィンドロック解除", PinTypes.Input, 1010)]
public partial class UnitListWindow : FlowWindowHost
{
    // Ids by which OnActivate and the pin attributes tell pins apart, so inputs that mean
    // different things need different numbers. The number that closes an attribute is a separate
    // value: INPUT_LIST_SELECT has the id 420, while its attribute ends in 419.
    public const int INPUT_UNITWINDOW_OPEN = 100;
    public const int INPUT_UNITWINDOW_EDIT_OPEN = 101;
    public const int INPUT_UNITWINDOW_TWEDIT_OPEN = 102;
    public const int INPUT_UNITWINDOW_EQUIP_OPEN = 103;
    public const int INPUT_UNITWINDOW_SUPPORT_OPEN = 104;
    public const int INPUT_UNITWINDOW_SHOPEQUIP_OPEN = 105;
    public const int INPUT_PIECEWINDOW_OPEN = 110;
    public const int INPUT_PIECEEXCHANGE_OPEN = 120;
    public const int OUTPUT_WINDOW_OPENED = 191;
    public const int INPUT_HOMEUNITWINDOW_OPEN = 310;
    public const int INPUT_VERSUS_OPEN = 330;
    public const int INPUT_ADVENTURE_OPEN = 320;
    public const int INPUT_GUILD_TRAINING_OPEN = 331;
    public const int INPUT_LIST_TABCHANGE = 400;
    public const int INPUT_LIST_REFRESH = 410;
    public const int INPUT_LIST_SELECT = 420;
    public const int OUTPUT_SELECT_UNIT = 421;
    public const int OUTPUT_REMOVE_UNIT = 422;
    public const int OUTPUT_SELECT_PIECE = 423;
    public const int INPUT_LIST_REMAKE = 430;
    public const int INPUT_WINDOW_CLOSE = 490;
    public const int OUTPUT_WINDOW_CLOSE = 491;
    public const int OUTPUT_WINDOW_CLOSED = 492;
    public const int INPUT_SORTWINDOW_OPEN = 500;
    public const int INPUT_SORTWINDOW_CLOSE = 510;
    public const int INPUT_SORTWINDOW_OK = 520;
    public const int OUTPUT_SORTWINDOW_CONFIRMED = 590;
    public const int OUTPUT_SORTWINDOW_CANCELED = 591;
    public const int INPUT_FILTERWINDOW_OPEN = 600;
    public const int INPUT_FILTERWINDOW_CLOSE = 610;
    public const int INPUT_FILTERWWINDOW_OK = 620;
    public const int INPUT_FILTERWWINDOW_ALL = 640;
    public const int INPUT_FILTERWWINDOW_CLEAR = 650;
    public const int OUTPUT_FILTERWINDOW_CONFIRMED = 690;
    public const int OUTPUT_FILTERWINDOW_CANCELED = 691;
    public const int INPUT_SUPPORTWINDOW_OPEN = 300;
    public const int INPUT_SUPPORTLIST_REFRESH = 440;
    public const int OUTPUT_SELECT_SUPPORT = 426;
    public const int OUTPUT_REMOVE_SUPPORT = 427;
    public const int OUTPUT_WEBAPI_SUPPORT_UPDATE = 480;
    public const int OUTPUT_WEBAPI_SUPPORT_UPDATEFORCE = 481;
    public const int INPUT_DECIDE_RENTAL_UNIT = 700;
    public const int INPUT_LOCK = 1000;
    public const int INPUT_UNLOCK = 1010;

    // What a screen can hand over.
    public const string DATA_EDIT = "data_edit";
    // These are the keys for AddData and GetData. Both sides have to agree on the type behind a
    // key, since values go in as plain objects.
    public const string DATA_UNITS = "data_units";
    public const string DATA_PARTY = "data_party";
    public const string DATA_PARTY_INDEX = "data_party_index";
    public const string DATA_SELECTSLOT = "data_slot";
    public const string DATA_QUEST = "data_quest";
    public const string DATA_HEROONLY = "data_heroOnly";
    public const string DATA_SUPPORT = "data_support";
    public const string DATA_ELEMENT = "data_element";
    public const string DATA_UNIT = "data_unit";
    public const string DATA_ADVENTURE_MENU = "data_adventure_menu";
    public const string DATA_REGISTER = "data_register";

    public UnitListRootWindow.SerializeParam m_RootWindowParam = new();
    public UnitListSortWindow.SerializeParam m_SortWindowParam = new();
    public UnitListFilterWindow.SerializeParam m_FilterWindowParam = new();
    public UnitListTotalCombatPower.SerializeParam m_TotalCombatPowerParam = new();

    // Set in Awake and cleared in OnDestroy. Outside that time AddData and ClearData do nothing.
    private UnitListRootWindow? m_RootWindow;

    public UnitListRootWindow? rootWindow => m_RootWindow;
    // Unlike rootWindow, which is kept in a field, this and the next two are looked up on each
    // call and may be null.
    public UnitListSortWindow? sortWindow => m_WindowController.GetWindow<UnitListSortWindow>();
    public UnitListFilterWindow? filterWindow => m_WindowController.GetWindow<UnitListFilterWindow>();
    public UnitListTotalCombatPower? totalCombatPowerWindow => m_WindowController.GetWindow<UnitListTotalCombatPower>();

    // The host's windows, given by their settings. A window that is to be found through GetWindow
    // needs its settings in this array.
    protected override FlowWindowBase.SerializeParamBase[] Windows => [m_RootWindowParam, m_TotalCombatPowerParam, m_SortWindowParam, m_FilterWindowParam];

    /// <summary>Narrows entries by the player's filter and brings them into the player's order.</summary>
    public void Arrange(List<Data> entries)
    {
        // CalcUnit is static and could run without a window; the check makes narrowing depend on
        // whether this host has a filter window. The settings are read from the preferences on
        // each call, so a saved change counts the next time. Neither result is used, because both
        // steps work on the list that was passed in.
        if (filterWindow != null) UnitListFilterWindow.CalcUnit(entries, FilterUtility.Load_UnitFilter());
        sortWindow?.CalcUnit(entries);
    }

    /// <summary>Only a value that isn't there yet is taken.</summary>
    public void AddData(string key, object? value) => m_RootWindow?.AddData(key, value);

    // While there is no list window, the answer is the default of T and defaultValue is not looked
    // at: an int asked for with a default of 5 comes back as 0.
    public T? GetData<T>(string key, T? defaultValue = default) => m_RootWindow is null ? default : m_RootWindow.GetData(key, defaultValue);

    // Takes no key, so a caller can't clear a single value through it. Because AddData keeps what
    // is already there, a screen that opens the list again with other values has to call this
    // before adding them.
    public void ClearData() => m_RootWindow?.ClearData();

    /// <summary>While it is off, the list hears and says nothing.</summary>
    public new void Enabled(bool value) => m_WindowController.enabled = value;

    // Reads the same flag that Enabled and the two lock pins write.
    public bool IsEnabled() => m_WindowController.enabled;

    public override void OnActivate(int pinID)
    {
        // Both lock pins are caught here and don't reach the base class, so unlocking doesn't
        // depend on a controller that is switched off. The flag is no counter: after two locks,
        // one unlock is enough.
        if (pinID is INPUT_LOCK or INPUT_UNLOCK) m_WindowController.enabled = pinID == INPUT_UNLOCK;
        else base.OnActivate(pinID);
    }

    protected override void Awake()
    {
        // Has to run first, because the lookups below expect the controller to have its windows.
        base.Awake();
        m_RootWindow = m_WindowController.GetWindow<UnitListRootWindow>();
        // Each window gets this host as its way back to the others. UnitListTotalCombatPower, for
        // one, finds the list through it and shows nothing until it is set.
        m_RootWindow?.SetRoot(this);
        totalCombatPowerWindow?.SetRoot(this);
        sortWindow?.SetRoot(this);
        filterWindow?.SetRoot(this);
    }

    protected override void Update()
    {
        base.Update();
        // Runs on each update, also while the controller is locked, since the flag isn't checked
        // here.
        m_RootWindow?.UpdateRefreshLock();
    }

    protected override void OnDestroy()
    {
        // Dropped before the base class tears down, so that a late AddData, GetData or ClearData
        // finds null and does not touch a window that is going away.
        m_RootWindow = null;
        base.OnDestroy();
    }

    /// <summary>What a unit is chosen for.</summary>
    public enum EditType
    {
        /// <summary>
        /// The explicit numbers keep a member's value the same when lines are moved or inserted.
        /// </summary>
        DEFAULT = 0,
        PARTY = 1,
        PARTY_TOWER = 2,
        EQUIP = 3,
        SUPPORT = 4,
        SHOP_EQUIP = 5,
        /// <summary>
        /// The total combat power below the list is hidden for this purpose, even though the list
        /// may show units.
        /// </summary>
        PIECE_EXCHANGE = 6,
        HOME_PREVIEW = 7,
        ADVENTURE = 8,
        PARTY_VERSUS = 9,
        GUILD_TRAINING = 10,
    }
}
