using System.Collections;
using Tab = VIDA.UnitListRootWindow.Tab;

namespace VIDA;

/// <summary>The crew's room: the list of units, and the screen of the one that is chosen. After a battle it opens where the player left.</summary>
[Pin(PIN_IN_START, "初期化開始", PinTypes.Input)]
[Pin(PIN_IN_ENHANCE, "ユニット強化", PinTypes.Input)]
[Pin(PIN_IN_UNLOCK, "Unlock", PinTypes.Input)]
[Pin(PIN_IN_PREPARE, "Quest chosen", PinTypes.Input)]
[Pin(PIN_IN_STAY, "Quest given up", PinTypes.Input)]
[Pin(PIN_OUT_LIST, "ユニット選択へ", PinTypes.Output)]
[Pin(PIN_OUT_BACK_TO_LIST, "ユニット選択へ戻る", PinTypes.Output)]
public class UnitManagementWindow : Screen
{
    public const int PIN_IN_START = 1, PIN_OUT_LIST = 2, PIN_IN_ENHANCE = 500, PIN_OUT_BACK_TO_LIST = 510;
    public const int PIN_IN_UNLOCK = 520, PIN_IN_PREPARE = 530, PIN_IN_STAY = 531;
    public const string PATH_UNIT_LIST_WINDOW = "UI/UnitListWindow", PATH_UNIT_INVENTORY_WINDOW = "UI/UnitInventoryWindow2";
    public const string PATH_UNIT_EQUIPMENT_WINDOW = "UI/UnitEquipmentWindow2", PATH_UNIT_KAKERA_WINDOW = "UI/UnitKakeraWindow";
    public const string PATH_UNIT_UNLOCK_WINDOW = "UI/UnitUnlockWindow", PATH_TOBIRA_INVENTORY_WINDOW = "UI/TobiraInventoryWindow";

    /// <summary>"1" while the guide leads the player to the selected unit.</summary>
    public const string TutorialVariable = "TUTORIAL_010003_UNIT_SELECT";

    private static Tab mCurrentTab;

    private UnitListWindow? mUnitListWindow;
    private UnitEnhanceV3? mUEMain;
    private Vector2 mCurrentTabAnchorePos;
    private bool mWasInList;

    // Holds the template, so that an ability's details open at once.
    private LoadRequest? mReqAbilityDetail;

    public static UnitManagementWindow? Instance { get; private set; }

    public static Tab GetCurrentTab() => mCurrentTab;

    public static void SetCurrentTab(Tab tab) => mCurrentTab = tab;

    /// <summary>From the battle the player comes to the list of all units, and not to whoever was looked at last.</summary>
    public static void AwaitAfterBattle()
    {
        HomeWindow.SetRestorePoint(RestorePoints.UnitKyouka);
        GlobalVars.PreBattleUnitUniqueID.Set(0);
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_START: StartTask(Begin()); break;
            case PIN_IN_ENHANCE: OnUnitSelect(GlobalVars.SelectedUnitUniqueID); break;
            case PIN_IN_UNLOCK: OpenUnlockWindow(); break;
            case PIN_IN_PREPARE: StepAside(true); break;
            case PIN_IN_STAY:
                HomeWindow.SetRestorePoint(RestorePoints.Home);
                StepAside(false);
                break;
        }
    }

    /// <summary>All units, as the list would show them now.</summary>
    public List<long> GetDefaultUnitList()
    {
        List<UnitListWindow.Data> entries = [.. (Player.Units ?? []).Where(static unit => !unit.IsRental).Select(static unit => new UnitListWindow.Data(unit))];
        mUnitListWindow.OrNull()?.Arrange(entries);
        return entries.ConvertAll(static entry => entry.GetUniq());
    }

    protected override void Awake() => Instance = this;

    protected override void OnDestroy()
    {
        Objects.Destroy(mUnitListWindow.OrNull()?.GameObject);
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    private IEnumerator Begin()
    {
        var (point, handedOver, greets) = (HomeWindow.GetRestorePoint(), GlobalVars.UnitDataForUnitList, GlobalVars.IsUnitRentalUnit);
        HomeWindow.SetRestorePoint(RestorePoints.Home);
        (GlobalVars.UnitDataForUnitList, GlobalVars.IsUnitRentalUnit) = (null, false);
        if (!QuestDropParam.Instance) GameObject.Add<QuestDropParam>();
        CreateUnitList();
        yield return CreateUnitInventoryWindow();
        mReqAbilityDetail = AssetManager.LoadAsync<GameObject>(GameSettings.Instance.Dialog_AbilityDetail!);

        bool isLed = point == RestorePoints.UnitKyouka && FlowNode_Variable.Get(TutorialVariable) == "1";
        if (isLed) FlowNode_Variable.Set(TutorialVariable, "0");
        bool returns = point is RestorePoints.UnitKyouka or RestorePoints.UnitKakera or RestorePoints.UnitEvolution or RestorePoints.UnlockTobira or RestorePoints.EnhanceTobira
            or RestorePoints.UnitRentalQuest or RestorePoints.UnitCharacterQuest;
        long unit = handedOver?.UniqueID ?? (isLed ? GlobalVars.SelectedUnitUniqueID : returns ? GlobalVars.PreBattleUnitUniqueID : 0L);
        if (Player.FindUnitDataByUniqueID(unit) != null)
        {
            yield return SetupByRestorePoint(unit, handedOver == null && !isLed ? point : RestorePoints.Home, greets);
            yield break;
        }
        Fire(PIN_OUT_LIST);
        if (point == RestorePoints.UnitUnlock) InitializeUnitUnlock();
    }

    private void InitializeUnitUnlock()
    {
        if (string.IsNullOrEmpty(GlobalVars.UnlockUnitID)) return;
        mUnitListWindow!.OnActivate(UnitListWindow.INPUT_PIECEWINDOW_OPEN);
        OpenUnlockWindow();
    }

    private void CreateUnitList() => mUnitListWindow = Objects.Copy(AssetManager.Load<GameObject>(PATH_UNIT_LIST_WINDOW)!).Get<UnitListWindow>();

    private IEnumerator CreateUnitInventoryWindow()
    {
        var (room, page) = (AssetManager.LoadAsync<GameObject>(PATH_UNIT_INVENTORY_WINDOW), AssetManager.LoadAsync<GameObject>(UnitEnhanceV3.PATH_EQUIPMENT_WINDOW));
        do yield return null; // the list was work enough for a frame
        while (!room!.isDone || !page!.isDone);
        mUEMain = Objects.Copy((GameObject)room.asset!, Transform).Get<UnitEnhanceV3>()!;
        mUEMain.OnUserClose = OnUEWindowClosedByUser;
        while (!mUEMain.HasStarted) yield return null;
        GC.KeepAlive(page);
    }

    /// <summary>Opens a unit as the player left it.</summary>
    /// <param name="greets">Whoever has just come from a battle has said enough; a guest that is called on hasn't.</param>
    private IEnumerator SetupByRestorePoint(long unit, RestorePoints point, bool greets)
    {
        var screen = mUEMain!;
        long job = GlobalVars.SelectedJobUniqueID;
        mUnitListWindow!.Enabled(false);
        (screen.MuteVoice, screen.UnitList) = (!greets, GetDefaultUnitList());
        screen.Refresh(unit, immediate: true);
        while (screen.IsLoading) yield return null;
        screen.MuteVoice = false;
        switch (point)
        {
            case RestorePoints.UnitKyouka when GlobalVars.ReturnsToUnitRunes:
                GlobalVars.ReturnsToUnitRunes.Set(false);
                screen.RuneUIActive();
                break;
            case RestorePoints.UnitKyouka: InitializeUnitKyouka(screen, job); break;
            case RestorePoints.UnitKakera: screen.OpenKakeraWindow(); break;
            case RestorePoints.UnitEvolution: screen.OnEvolutionButtonClick(); break;
            case RestorePoints.UnlockTobira: screen.OpenUnlockTobiraWindow(); break;
            case RestorePoints.EnhanceTobira: screen.TobiraUIActive(is_immediate: true); break;
            case RestorePoints.UnitRentalQuest: screen.OpenGuestTales(); break;
            case RestorePoints.UnitCharacterQuest: screen.OnCharacterQuestOpen(); break;
        }
    }

    /// <summary>Opens the slot whose piece the player left to look for.</summary>
    private static void InitializeUnitKyouka(UnitEnhanceV3 screen, long job)
    {
        List<ItemParam> path = [.. GlobalVars.SelectedItemParamTree];
        screen.RefreshReturningJobState(job);
        screen.OpenEquipmentSlot(GlobalVars.SelectedEquipmentSlot);
        screen.EquipmentWindow.OrNull()?.SetRestorationRecipeItem(path);
    }

    private void OnUnitSelect(long uniqueID)
    {
        if (mUnitListWindow.OrNull() is { rootWindow: { } list } window && window.IsEnabled() && list.GetEditType() == UnitListWindow.EditType.DEFAULT)
            InitUnitInventoryWindow(list, uniqueID);
    }

    /// <summary>Opens a unit that was chosen in the list, which is to be found again as it is now.</summary>
    private void InitUnitInventoryWindow(UnitListRootWindow list, long uniqueID)
    {
        (mCurrentTab, mCurrentTabAnchorePos) = (list.GetCurrentTab(), list.GetCurrentTabAnchore());
        mUEMain!.UnitList = list.GetListData(UnitListRootWindow.UNITLIST_KEY)!.GetUniqs();
        mUEMain.Refresh(uniqueID);
        StartTask(CloseList());
    }

    private IEnumerator CloseList()
    {
        var list = mUnitListWindow!;
        list.OnActivate(UnitListWindow.INPUT_WINDOW_CLOSE);
        while (!list.rootWindow!.isClosed) yield return null;
        list.Enabled(false);
    }

    private void OnUEWindowClosedByUser()
    {
        if (mUEMain!.GetDirtyUnits().Length > 0) mUEMain.ClearDirtyUnits();
        // Who came straight to a unit hasn't seen the list, and finds the unit there.
        if (!long.TryParse(FlowNode_Variable.Get(UnitEnhanceV3.LastUnitVariable), out long focus) && mCurrentTab == Tab.NONE) focus = GlobalVars.SelectedUnitUniqueID;
        FlowNode_Variable.Set(UnitEnhanceV3.LastUnitVariable, "");
        mUnitListWindow!.Enabled(true);
        mUnitListWindow.AddData(UnitListWindow.DATA_REGISTER, new UnitListRootWindow.TabRegister { tab = mCurrentTab, anchorePos = mCurrentTabAnchorePos, forcus = focus });
        Fire(PIN_OUT_BACK_TO_LIST);
    }

    private void OpenUnlockWindow()
    {
        if (Popup.Open<UnitUnlockWindow>(PATH_UNIT_UNLOCK_WINDOW, this) is not { } window) return;
        window.OnClosed = () => mUnitListWindow!.OnActivate(UnitListWindow.INPUT_LIST_REMAKE);
        window.Refresh();
    }

    /// <summary>The party's screen brings a list of its own, which answers to the same events.</summary>
    private void StepAside(bool aside)
    {
        // The workshop's room of runes goes by that point of return.
        GlobalVars.ReturnsToUnitRunes.Set(aside && HomeWindow.GetRestorePoint() == RestorePoints.UnitRune);
        if (GlobalVars.ReturnsToUnitRunes) HomeWindow.SetRestorePoint(RestorePoints.UnitKyouka);
        if (aside) mWasInList = mUnitListWindow!.IsEnabled();
        mUEMain!.IsStopPlayLeftVoice = aside;
        mUnitListWindow!.Enabled(!aside && mWasInList);
        CanvasStack.Switch(mUnitListWindow.Get<Canvas>()!, !aside);
        if (aside) return;

        // Whoever skipped the quest comes back with a fuller bag.
        if (mWasInList) mUnitListWindow.OnActivate(UnitListWindow.INPUT_LIST_REMAKE);
        else mUEMain.Activated(UnitEnhanceV3.PIN_IN_REFRESH_DETAIL);
    }
}
