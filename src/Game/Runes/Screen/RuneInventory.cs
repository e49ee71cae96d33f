namespace VIDA;

/// <summary>The screen of one unit's runes, in a room of its own or over the unit's screen.</summary>
[Pin(OUTPUT_SETUP_START, "Begin", PinTypes.Output)]
[Pin(INPUT_SETUP_FINISH, "Setup", PinTypes.Input)]
[Pin(INPUT_INIT, "Init", PinTypes.Input)]
[Pin(INPUT_RUNE_SELECT_SLOT_1, "Slot 1", PinTypes.Input)]
[Pin(INPUT_RUNE_SELECT_SLOT_1 + 1, "Slot 2", PinTypes.Input)]
[Pin(INPUT_RUNE_SELECT_SLOT_1 + 2, "Slot 3", PinTypes.Input)]
[Pin(INPUT_RUNE_SELECT_SLOT_1 + 3, "Slot 4", PinTypes.Input)]
[Pin(INPUT_RUNE_SELECT_SLOT_1 + 4, "Slot 5", PinTypes.Input)]
[Pin(INPUT_RUNE_SELECT_SLOT_6, "Slot 6", PinTypes.Input)]
[Pin(INPUT_RUNE_UNEQUIP_ALL, "Unequip all", PinTypes.Input)]
[Pin(OUTPUT_START_NETWORK_UNEQUIP_ALL, "Ask", PinTypes.Output)]
[Pin(INPUT_FINISH_NETWORK_UNEQUIP_ALL, "Unequipped", PinTypes.Input)]
[Pin(INPUT_RUNE_DISASSEMBLY, "Disassembly", PinTypes.Input)]
[Pin(INPUT_RUNE_DROP_WINDOW_OPEN, "Find", PinTypes.Input)]
[Pin(INPUT_RUNE_CLOSE, "Close", PinTypes.Input)]
public class RuneInventory : Screen
{
    public const string DEFAULT_PATH_RUNE_INVENTORY_WINDOW = "UI/Rune/RuneInventoryWindow", PREFAB_PATH_RUNE_DROP_QUEST_WINDOW = "UI/Rune/RuneDropQuestWindow";

    public const int OUTPUT_SETUP_START = 0, INPUT_SETUP_FINISH = 1, INPUT_INIT = 2, INPUT_RUNE_SELECT_SLOT_1 = 10, INPUT_RUNE_SELECT_SLOT_6 = 15;
    public const int INPUT_RUNE_UNEQUIP_ALL = 40, OUTPUT_START_NETWORK_UNEQUIP_ALL = 41, INPUT_FINISH_NETWORK_UNEQUIP_ALL = 42;
    public const int INPUT_RUNE_DISASSEMBLY = 50, INPUT_RUNE_DROP_WINDOW_OPEN = 60, INPUT_RUNE_CLOSE = 100;

    public RuneManager mRuneManager;
    public GrowthRow UnitNamePlate;
    public VIDA_Button PreviousButton, NextButton;

    /// <summary>Not for whoever is on the way to a quest already.</summary>
    public GameObject[] mDisableToolTipList = [];

    private bool mIsRestore;

    /// <summary>Where the screen was opened from: the crew's room, or a closer look at a unit.</summary>
    public enum DrawType { ENHANCE, TOOLTIP }

    private static List<UnitData> Wearers => (Player.Units ?? []).FindAll(static unit => !unit.IsRental);

    public static RuneInventory? CreateRuneInventory(string path) => AssetManager.Load<GameObject>(path) is { } template ? Objects.Copy(template).InChildren<RuneInventory>() : null;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case INPUT_INIT:
                bool isRestore = HomeWindow.GetRestorePoint() == RestorePoints.UnitRune;
                HomeWindow.SetRestorePoint(RestorePoints.Home);
                Init(isRestore, DrawType.ENHANCE);
                break;
            case INPUT_SETUP_FINISH:
                Setup();
                break;
            case >= INPUT_RUNE_SELECT_SLOT_1 and <= INPUT_RUNE_SELECT_SLOT_6:
                mRuneManager.SelectedRuneSlot(pinID - INPUT_RUNE_SELECT_SLOT_1);
                break;
            case INPUT_RUNE_UNEQUIP_ALL:
                UIUtility.ConfirmBox(LocalizedText.Get("sys.RUNE_UNEQUIP_ALL_CONFIRM"), _ =>
                {
                    mRuneManager.SetDoUnEquipmentAll();
                    Fire(OUTPUT_START_NETWORK_UNEQUIP_ALL);
                }, null);
                break;
            case INPUT_FINISH_NETWORK_UNEQUIP_ALL:
                mRuneManager.RefreshRuneEquipFinished();
                break;
            case INPUT_RUNE_DISASSEMBLY:
                mRuneManager.OpenDisassembly();
                break;
            case INPUT_RUNE_DROP_WINDOW_OPEN:
                OpenRuneDropQuestWindow(false);
                break;
            case INPUT_RUNE_CLOSE:
                Objects.Destroy(Transform.Parent!.GameObject);
                break;
        }
    }

    /// <param name="is_restore">The player comes back from a quest for runes.</param>
    public void Init(bool is_restore, DrawType draw_type)
    {
        mIsRestore = is_restore;
        if (!QuestDropParam.Instance) GameObject.Add<QuestDropParam>();
        foreach (var part in mDisableToolTipList) part.SetActive(draw_type != DrawType.TOOLTIP);
        Fire(OUTPUT_SETUP_START);
    }

    protected override void Awake()
    {
        Popup.Bind(PreviousButton, () => Step(-1));
        Popup.Bind(NextButton, () => Step(1));

        // A party with loadouts of its own is dressed one member at a time.
        foreach (var step in new[] { PreviousButton, NextButton }) step.GameObject.SetActive(!UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType));
    }

    private void Setup()
    {
        GlobalVars.SelectedEquipmentSlot.Set(-1);
        var unit = Wearers.Find(static unit => unit.UniqueID == GlobalVars.SelectedUnitUniqueID) ?? Wearers[0];
        mRuneManager.Initialize(unit);
        RefreshNamePlate();
        if (mIsRestore && RuneDropQuestWindow.IsSelectedTab) OpenRuneDropQuestWindow(true);
    }

    private void Step(int by)
    {
        var units = Wearers;
        var unit = units[(units.FindIndex(static unit => unit.UniqueID == GlobalVars.SelectedUnitUniqueID) + by + units.Count) % units.Count];
        mRuneManager.ResetUnit(unit);
        RefreshNamePlate();
    }

    private void RefreshNamePlate()
    {
        var unit = mRuneManager.CurrentUnit;
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        UnitNamePlate.Show(AssetPath.UnitIconSmall(unit.UnitParam, null), unit.UnitParam.name, unit.CurrentJob?.Name);
    }

    private void OpenRuneDropQuestWindow(bool is_restore)
    {
        byte slot = mRuneManager.mRuneSelectableListWindow.SelectedRuneSlotIndex;
        Popup.Open<RuneDropQuestWindow>(PREFAB_PATH_RUNE_DROP_QUEST_WINDOW, this)?.Init(is_restore, slot, mRuneManager.CurrentUnit);
    }
}
