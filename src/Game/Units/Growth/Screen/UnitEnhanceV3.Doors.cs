using System.Collections;

namespace VIDA;

// The way to the unit's doors, and through the first of them.
public partial class UnitEnhanceV3
{
    public const string PREFAB_PATH_UNLOCK_TOBIRA_WINDOW = "UI/TobiraOpenCheckWindow";

    /// <summary>One of them takes the place of the button for evolution, once that has done all it can.</summary>
    public VIDA_Button UnitUnlockTobiraButton, UnitGoTobiraButton;

    /// <summary>On the buttons, while something can be opened.</summary>
    public GameObject UnlockTobiraBadge, GoTobiraBadge;
    public string Prefab_Unlock_Tobira = "", m_VO_TobiraUnlock = "";

    private UnitTobiraInventory? mTobiraInventoryWindow;

    public void OpenUnlockTobiraWindow()
    {
        if (!Unit.IsExistsTobiraUnlockParamInMaster() || Unit.IsUnlockTobira) return;
        ExecQueuedKyokaRequest();
        if (Popup.Open<UnitUnlockTobiraWindow>(PREFAB_PATH_UNLOCK_TOBIRA_WINDOW, this) is not { } window) return;
        BeginStatusChangeCheck();
        window.OnUnlocked = OnUnitUnlockTobira;
        window.Refresh(Unit);
    }

    /// <param name="is_immediate">The player comes back from a quest for a door's materials.</param>
    public void TobiraUIActive(bool is_immediate)
    {
        if (Unit.IsUnlockTobira) Run(ShowTobira(is_immediate));
    }

    /// <summary>Steps to a neighbour while the doors lie over the screen, which goes along.</summary>
    public void ShiftTobiraUnit(int step)
    {
        SetUnitDirty();
        if (Neighbour(step) is { } unit) Refresh(unit.UniqueID, immediate: true);
    }

    /// <summary>Whether anybody else's doors can be seen from here.</summary>
    public bool HasTobiraNeighbour() => Neighbour(1) is { } unit && unit.UniqueID != mCurrentUnitID;

    private void UpdateUnitTobiraButtonState()
    {
        bool hasDoors = Unit.IsExistsTobiraUnlockParamInMaster(), isOpen = hasDoors && Unit.IsUnlockTobira;
        bool isNext = hasDoors && !isOpen && Unit.Rarity >= Unit.GetRarityCap(), canUnlock = isNext && Unit.CanUnlockTobira();
        UnitGoTobiraButton.GameObject.SetActive(isOpen);
        UnitUnlockTobiraButton.GameObject.SetActive(isNext);
        UnitEvolutionButton.GameObject.SetActive(!isOpen && !isNext && Player.CheckUnlock(UnlockTargets.UnitEvolution));
        UnlockTobiraBadge.SetActive(canUnlock);
        GoTobiraBadge.SetActive(isOpen && Enumerable.Range(1, TobiraParam.MAX_TOBIRA_COUNT - 1).Any(door => TobiraUtility.CanGoOn(Unit, (TobiraParam.Category)door)));
        if (isOpen || canUnlock) Fire(PIN_OUT_TIPS);
    }

    private void OnUnitUnlockTobira() => Run(PostUnitUnlockTobira());

    private IEnumerator PostUnitUnlockTobira()
    {
        SetUnitDirty();
        ShowGrowth();
        PlayReaction();
        yield return Present<UnitTobiraLearnAbilityPopup>(Prefab_Unlock_Tobira, window => window.Setup(
            LocalizedText.Get("sys.TOBIRA_UNLOCKED"), LocalizedText.Get("sys.TOBIRA_UNLOCKED_NEXT"), LocalizedText.Get("sys.TOBIRA_UNLOCKED_NEXT_DESC")), m_VO_TobiraUnlock);
        yield return ShowTobira(false);
    }

    private IEnumerator ShowTobira(bool isRestore)
    {
        yield return WaitForKyokaRequestAsync();
        BeginStatusChangeCheck();
        GlobalVars.SelectedUnitUniqueID.Set(mCurrentUnitID);
        if ((mTobiraInventoryWindow = Popup.Open<UnitTobiraInventory>(UnitManagementWindow.PATH_TOBIRA_INVENTORY_WINDOW, this)) is not { } doors) yield break;
        Fire(PIN_OUT_TOBIRA);
        doors.Init(isRestore);
        yield return doors.Gone();
        SetUnitDirty();
        ShowGrowth();
        UpdateTabInteractable();
    }
}
