using System.Collections;

namespace VIDA;

// Which unit is on show, going to its neighbours, and leaving.
public partial class UnitEnhanceV3
{
    public const string LastUnitVariable = "LAST_SELECTED_UNITID";

    public VIDA_Button NextUnitButton, PrevUnitButton;
    public GameObject Favorite;

    /// <summary>The unit is bound here for all that shows it by itself.</summary>
    public GameObject UnitInfo;

    /// <summary>On the ways to what would make a member of the story's party clearly better.</summary>
    public GameObject GearBadge, LevelBadge, SkillBadge, RuneBadge;

    /// <summary>Leads to advice about the unit.</summary>
    public ExternalLinkButton? mExternalButton;

    private long mStartSelectUnitUniqueID = -1;
    private bool mCloseRequested;

    /// <summary>The units to page through, in the order of the list that the player came from.</summary>
    public List<long> UnitList { get; set; } = [];

    /// <summary>Those of them that the list's tab lets through.</summary>
    public List<UnitData> SortedUnits { get; private set; } = [];

    public Action? OnUserClose { get; set; }

    /// <param name="immediate">Opens without waiting for the figure.</param>
    public void Refresh(long uniqueID, bool immediate = false)
    {
        bool isOther = uniqueID != mCurrentUnitID;
        (mCurrentUnitID, mCurrentUnit) = (uniqueID, null);
        if (mStartSelectUnitUniqueID < 0) mStartSelectUnitUniqueID = uniqueID;
        GlobalVars.SelectedUnitUniqueID.Set(uniqueID);
        GlobalVars.PreBattleUnitUniqueID.Set(uniqueID);
        GlobalVars.SelectedLSChangeUnitUniqueID.Set(uniqueID);
        RebuildUnitData();
        if (mCurrentUnit == null) return;
        if (isOther) ResetScrollPos();
        BeginStatusChangeCheck();
        UpdateTabInteractable();
        RefreshEXPImmediate();
        RefreshUnitDetail();
        if (isOther)
        {
            FocusShownJob(is_immediate: true, is_hide: true);
            Fire(PIN_OUT_OTHER_UNIT);
        }
        mLoadingUnitCount++;
        StartTask(RefreshAsync(immediate, isOther));
    }

    /// <summary>Shows again the job that was on show before something outside changed the unit.</summary>
    public void RefreshReturningJobState(long jobUniqueID)
    {
        if (jobUniqueID != 0 && mCurrentUnit != null) ChangeJobSlot(Array.FindIndex(Unit.Jobs!, job => job.UniqueID == jobUniqueID));
    }

    private IEnumerator RefreshAsync(bool immediate, bool isOther)
    {
        Stage.Enabled = true;
        ReloadPreviewModels();
        yield return null;
        if (isOther) SetUpUnitVoice();
        CheckPlayBackUnlock();
        while (!immediate && mCurrentPreview && mCurrentPreview!.IsLoading) yield return null;
        if (IsCanPlayLeftVoice()) PlayUnitVoice(UnitParam.GetCurrentHourVoice());
        mLoadingUnitCount--;
        WindowSelf.Open();
    }

    /// <summary>Copies the player's unit anew. The job on show stays.</summary>
    private void RebuildUnitData()
    {
        if (OwnedUnit is not { } owned) return;
        string? shownJob = mCurrentUnit?.CurrentJobId;
        mLastSyncTime = owned.LastSyncTime;
        mCurrentUnit = new UnitData();
        mCurrentUnit.Setup(owned);
        mCurrentJobUniqueID = Job.UniqueID;
        int shown = Array.FindIndex(Unit.Jobs!, job => job.JobID == shownJob);
        SelectJob(shown >= 0 ? shown : Unit.JobIndex);
        mExternalButton.OrNull()?.SetUp(Unit.UnitParam);
        RefreshSortedUnits();
    }

    private void RefreshUnitDetail()
    {
        RefreshJobIcons();
        RefreshJobInfo();
    }

    /// <summary>All but the strip of jobs, which stays as it is when another of them is put on show.</summary>
    private void RefreshJobInfo()
    {
        DataSource.Bind(UnitInfo, Unit);
        GameParameter.UpdateAll(UnitInfo);
        Favorite.SetActive(OwnedUnit?.IsFavorite == true);
        ShowGuest();
        RefreshUnitShiftButton();
        RefreshBasicParameters();
        ButtonMapEffectJob.GameObject.SetActive(!string.IsNullOrEmpty(Job.Param.MapEffectAbility));
        UpdateJobChangeButtonState();
        UpdateUnitKakuseiButtonState();
        UpdateUnitEvolutionButtonState();
        UpdateUnitTobiraButtonState();
        UpdateUnitRuneButtonState();
        UpdateGrowthBadges();
        UpdateCharaQuestButton();
        RefreshTruthEquipmentBadge();
        RefreshTabPage();
    }

    private void UpdateGrowthBadges()
    {
        var growth = Player.IsInStory(Unit) ? Player.GrowthOf(Unit) : Growth.None;
        GearBadge.SetActive((growth & (Growth.Rank | Growth.Card)) != Growth.None);
        LevelBadge.SetActive(growth.HasFlag(Growth.Letters) && HasLetters);
        SkillBadge.SetActive(growth.HasFlag(Growth.Skills));
        RuneBadge.SetActive(growth.HasFlag(Growth.Rune));
    }

    /// <summary>Shows what the server has made of the unit, and by how much its values moved.</summary>
    public void ShowGrowth()
    {
        RebuildUnitData();
        RefreshEXPImmediate();
        RefreshUnitDetail();
        SpawnStatusChangeEffects();
    }

    private void RefreshSortedUnits()
    {
        var tab = UnitManagementWindow.GetCurrentTab();
        SortedUnits = [.. UnitList.Select(Player.GetUnitData).OfType<UnitData>().Where(unit => tab switch
        {
            UnitListRootWindow.Tab.ALL or UnitListRootWindow.Tab.NONE => true,
            UnitListRootWindow.Tab.FAVORITE => unit.IsFavorite,
            _ => UnitListRootWindow.GetTab(unit.UnitParam.element) == tab,
        })];
    }

    /// <summary>Those to step through from here. Behind the doors, only who has some.</summary>
    private List<UnitData> GetCurrentUnits() => mTobiraInventoryWindow ? SortedUnits.FindAll(static unit => unit.IsUnlockTobira) : SortedUnits;

    // Below zero when the list no longer lets the unit through.
    private int GetCurrentUnitIndex(List<UnitData> units) => units.FindIndex(unit => unit.UniqueID == mCurrentUnitID);

    private UnitData? Neighbour(int step)
    {
        var units = GetCurrentUnits();
        int index = GetCurrentUnitIndex(units);
        if (units.Count == 0) return null;
        int next = index < 0 && step < 0 ? units.Count - 1 : index + step;
        return units[(next + units.Count) % units.Count];
    }

    private void RefreshUnitShiftButton() =>
        NextUnitButton.Interactable = PrevUnitButton.Interactable = !Unit.IsRental && SortedUnits.Exists(other => other.UniqueID != mCurrentUnitID);

    private void OnShiftUnit(int step)
    {
        if (Neighbour(step) is { } unit) Run(ShiftUnitAsync(unit.UniqueID));
    }

    private IEnumerator ShiftUnitAsync(long unitUniqueID)
    {
        yield return WaitForKyokaRequestAsync();
        Refresh(unitUniqueID);
        while (IsLoading) yield return null;
    }

    private void Close()
    {
        if (mCurrentUnit?.IsRental == true)
        {
            Fire(PIN_OUT_HOME);
            return;
        }
        if (mActiveTabIndex == eTabButtons.InvalidSkill) OnTabChange(eTabButtons.AbilityUpAndSet);
        CloseTooltipIfOpened();
        mCloseRequested = true;
        WindowSelf.Close();
    }

    private void OnWindowStateChange(GameObject window, bool isVisible)
    {
        if (isVisible || !mCloseRequested) return;
        mCloseRequested = false;
        Stage.Show(null);
        Stage.Enabled = false;
        StartTask(WaitForKyokaRequestAndInvokeUserClose());
    }

    private IEnumerator WaitForKyokaRequestAndInvokeUserClose()
    {
        yield return WaitForKyokaRequestAsync();
        InvokeUserClose();
    }

    private void InvokeUserClose()
    {
        bool hasMoved = mStartSelectUnitUniqueID != mCurrentUnitID;
        if (hasMoved) SetUnitDirty();
        FlowNode_Variable.Set(LastUnitVariable, hasMoved ? $"{mCurrentUnitID}" : "");
        (mStartSelectUnitUniqueID, mCurrentUnit) = (-1, null);
        OnUserClose?.Invoke();
    }
}
