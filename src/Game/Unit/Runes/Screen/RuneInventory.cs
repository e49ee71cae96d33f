/*
 * Opens the rune screen on the selected unit and binds its buttons. The init pin leads to Init,
 * which fetches the runes and starts the RuneManager only when the answer is in. From then on the
 * buttons step between units, take all runes off or open popups, and the manager redraws what has
 * changed.
 */
namespace VIDA;

/// <summary>The screen of one unit's runes, in a room of its own or over the unit's screen.</summary>
[Pin(INPUT_INIT, "Init", PinTypes.Input)]
[Pin(INPUT_RUNE_CLOSE, "Close", PinTypes.Input)]
public class RuneInventory : Screen
{
    public const string DEFAULT_PATH_RUNE_INVENTORY_WINDOW = "UI/Rune/RuneInventoryWindow";
    public const int INPUT_INIT = 2, INPUT_RUNE_CLOSE = 100;

    public RuneManager mRuneManager;
    public FlowNode_ReqRune Fetch;
    public VIDA_Button PreviousButton, NextButton, UnequipAllButton, DisassemblyButton, DropButton, StorageButton;

    /// <summary>
    /// Rented units are left out. Each read builds a new list, so Step keeps one copy while it
    /// calculates.
    /// </summary>
    private static List<UnitData> Wearers => (Player.Units ?? []).FindAll(static unit => !unit.IsRental);

    public static RuneInventory? CreateRuneInventory(string path) => AssetManager.Load<GameObject>(path) is { } template ? Objects.Copy(template).InChildren<RuneInventory>() : null;

    public override void Activated(int pinID)
    {
        // The parent is destroyed, not just this object, so the screen must sit below a parent of
        // its own.
        if (pinID == INPUT_RUNE_CLOSE) Objects.Destroy(Transform.Parent!.GameObject);
        if (pinID != INPUT_INIT) return;
        // Read before the next line sets it back to Home, so a return from a quest is acted on
        // once.
        bool isRestore = HomeWindow.GetRestorePoint() == RestorePoints.UnitRune;
        HomeWindow.SetRestorePoint(RestorePoints.Home);
        Init(isRestore);
    }

    /// <param name="is_restore">The player comes back from a quest for runes.</param>
    public void Init(bool is_restore)
    {
        if (!QuestDropParam.Instance) GameObject.Add<QuestDropParam>();
        Fetch.Send(() =>
        {
            GlobalVars.SelectedEquipmentSlot.Set(-1);
            // Falls back to the first unit when the selected one is missing or rented. At least
            // one unit that is not rented has to exist.
            mRuneManager.Initialize(Wearers.Find(static unit => unit.UniqueID == GlobalVars.SelectedUnitUniqueID) ?? Wearers[0]);
            if (is_restore && RuneDropQuestWindow.IsSelectedTab) OpenRuneDropQuestWindow(true);
        });
    }

    protected override void Awake()
    {
        Popup.Bind(PreviousButton, () => Step(-1));
        Popup.Bind(NextButton, () => Step(1));
        Popup.Bind(UnequipAllButton, () => UIUtility.ConfirmBox(LocalizedText.Get("sys.RUNE_UNEQUIP_ALL_CONFIRM"), _ => mRuneManager.UnequipAll(), null));
        Popup.Bind(DisassemblyButton, mRuneManager.OpenRuneDisassemblyWindow);
        Popup.Bind(DropButton, () => OpenRuneDropQuestWindow(false));
        // Closing the popup refreshes the screen, so that the storage figure is up to date.
        Popup.Bind(StorageButton, () => Popup.Open<RuneStorageAddWindow>(RuneStorageAddWindow.PATH, this)?.OnClosed = mRuneManager.Refresh);

        // A party with loadouts of its own is dressed one member at a time.
        foreach (var step in new[] { PreviousButton, NextButton }) step.GameObject.SetActive(!UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType));
    }

    private void Step(int by)
    {
        var units = Wearers;
        // Adding the count keeps the remainder from going negative. With 5 units, a step back from
        // 0 gives (0 - 1 + 5) % 5 = 4, and a step on from 4 gives 10 % 5 = 0.
        mRuneManager.ResetUnit(units[(units.FindIndex(static unit => unit.UniqueID == GlobalVars.SelectedUnitUniqueID) + by + units.Count) % units.Count]);
    }

    /// <summary>
    /// The quest window starts from the slot that the list is narrowed to.
    /// </summary>
    private void OpenRuneDropQuestWindow(bool is_restore) =>
        Popup.Open<RuneDropQuestWindow>(RuneDropQuestWindow.PATH, this)?.Init(is_restore, mRuneManager.mRuneSelectableListWindow.SelectedRuneSlotIndex);
}
