using System.Collections;
using static VIDA.Network;

namespace VIDA;

// Learning a job and going up in it.
public partial class UnitEnhanceV3
{
    public string Prefab_IkkatsuEquip = "";
    public string Prefab_JobRankUp = "", Prefab_JobUnlock = "", Prefab_JobCC = "", Prefab_JobMaster = "";
    public string Prefab_NewAbilityList = "", Prefab_ReturnItems = "";

    /// <summary>Flashes on the job that went up.</summary>
    public GameObject? JobRankUpEffect;

    private bool IsFullyEquipped => Job.Equips.All(static equip => equip.IsEquiped());

    private void UpdateJobRankUpButtonState(UnitEnhancePanel page)
    {
        int cap = Job.GetJobRankCap(Unit);
        bool isCapped = Job.Rank >= cap, isLearnt = Job.IsActivated;
        bool isReady = Unit.CheckJobRankUpAllEquip(Unit.JobIndex);
        bool canEquipSome = isLearnt && !isReady && Job.CheckJobEquip(Unit).Contains(true);
        bool isFinishing = isCapped && !IsFullyEquipped;
        Offer(page.JobRankUpButton, !isCapped && isLearnt && !canEquipSome, isReady);
        Offer(page.JobUnlockButton, !isCapped && !isLearnt, isReady);
        Offer(page.AllEquipButton, isFinishing, canEquipSome || CanEquipAll());
        Offer(page.EquipButton, canEquipSome && !isFinishing, true);
        Offer(page.JobRankupAllIn, !isCapped && isLearnt, Unit.CheckJobRankUpAllEquip(Unit.JobIndex, false));
        page.PolishButton.GameObject.SetActive(isLearnt && Job.Equips.Any(static equip => equip.IsEquiped()) && Player.CheckUnlock(UnlockTargets.EnhanceEquip));
        page.JobRankCapCaution.GameObject.SetActive(isCapped && !isFinishing);
        page.JobRankCapCaution.Text = LocalizedText.Get(cap < JobParam.MAX_JOB_RANK ? "sys.UE_JOB_CAPPED" : "sys.UE_JOB_MASTERED");
        page.ShopHasIt.GameObject.SetActive(false);
        page.NextRank.Text = !isReady && !isCapped && isLearnt && page.ShopHasIt.ShowFor(Unit, Job.Rank, RefreshUnitDetail) is { Length: > 0 } lacks ? lacks : NextLesson(cap);

        static void Offer(VIDA_Button button, bool shows, bool isUsable)
        {
            button.GameObject.SetActive(shows);
            button.Interactable = isUsable;
        }
    }

    /// <summary>A job that has taken the place of another teaches what that one has taught.</summary>
    private string NextLesson(int cap)
    {
        var known = Unit.GetAllLearnedAbilities(false).Select(static ability => ability.AbilityID).ToHashSet();
        var next = Enumerable.Range(Job.Rank + 1, Math.Max(0, cap - Job.Rank))
            .Select(rank => (Rank: rank, Ability: rank == 1 ? Job.Param.fixed_ability : Job.GetLearningAbilitys(rank)?.FirstOrDefault()))
            .FirstOrDefault(lesson => !string.IsNullOrEmpty(lesson.Ability) && !known.Contains(lesson.Ability));
        return next.Rank == 0 ? "" : LocalizedText.Get("sys.UE_JOB_TEACHES", next.Rank, Hub.MasterParam.GetAbilityParam(next.Ability)?.name);
    }

    private bool CanEquipAll()
    {
        var needs = new NeedEquipItemList();
        return Player.CheckEnableCreateEquipItemAll(Unit, Job.Equips, needs) || needs.IsEnoughCommon();
    }

    /// <param name="isAllIn">Through as many ranks as the bag allows.</param>
    private void OnJobRankUpClick(bool isAllIn)
    {
        if (isAllIn || !IsFullyEquipped) Popup.Open<UnitJobRankUpConfirm>(Prefab_IkkatsuEquip, this)?.Init(Unit, isAllIn, StartJobRankUp, RefreshUnitDetail);
        else if (Job.Rank >= Job.GetJobRankCap(Unit)) return;
        else if (JobCostConfirm.ShineEnds(Job) is { Length: > 0 } shine) UIUtility.ConfirmBox(LocalizedText.Get("sys.UE_RANK_ASK", shine), _ => StepUp(), null);
        else JobCostConfirm.ConfirmClassChange(Unit, StepUp);

        void StepUp() => StartJobRankUp(Job.Rank + 1, false, false);
    }

    /// <param name="isEquips">The rank that is reached gets its equipment too.</param>
    private void StartJobRankUp(int targetRank, bool isEquips, bool isCommon)
    {
        int rank = Job.Rank;
        if (rank == 0 && Unit.GetJobSetParam(Unit.JobIndex) is { joblv_opened: >= 1 } set) targetRank = set.joblv_opened;
        WebAPI Request(ResponseCallback answer) => new ReqJobRankupAll(mCurrentUnitID, JobSet, isCommon, rank, targetRank, isEquips, answer);
        Run(targetRank > rank ? PostJobRankUp(Request) : PostEquip(Request));
    }

    private IEnumerator PostJobRankUp(Func<ResponseCallback, WebAPI> request)
    {
        var (before, job) = (Unit, Job);
        var progress = before.IsOpenCharacterQuest() ? before.SaveUnlockProgress() : null;
        var baseJob = before.IsJobAvailable(before.JobIndex) ? null : before.GetBaseJob(job.JobID);
        var returned = Player.GetJobRankUpReturnItemData(before, Array.IndexOf(before.Jobs!, baseJob ?? job)) ?? [];
        yield return Ask(answer =>
        {
            var question = request(answer);
            ShowRankAhead(before, isClassChange: baseJob != null);
            return question;
        });
        if (mWasRefused) yield break;
        RebuildUnitData();
        RefreshUnitDetail(); // several ranks at once show only now
        CountRankUp(Unit, job);
        PlayReaction();
        if (baseJob == null && job.Rank == 0) yield return Present<UnitJobUnlock>(Prefab_JobUnlock, window => window.Show(OwnedUnit!, job.Param), "chara_0019");
        else
        {
            var (path, cue) = baseJob != null ? (Prefab_JobCC, "chara_0020") : (Prefab_JobRankUp, "chara_0018");
            yield return Present<UnitJobClassChange>(path, window =>
            {
                window.Show((baseJob ?? job).Param, job.Param, (baseJob ?? job).Rank, Job.Rank);
                window.Show(before.Status, Unit.Status);
            }, cue);
        }
        yield return PostJobMaster();
        yield return PlayNewAbilityLearning(before, Unit);
        if (returned.Count > 0) yield return Present<ItemStacksWindow>(Prefab_ReturnItems, window => window.Show(returned));
        ShowGrowth();
        if (mShownJobIcon) SpawnEffect(JobRankUpEffect, mShownJobIcon!.Transform);
        SetNotifyReleaseClassChangeJob(before);
        if (progress != null && Unit.IsQuestUnlocked(progress)) yield return OpenCharacterQuestPopupInternalAsync();
        Player.UpdateUnitTrophyStates(false);
        CheckPlayBackUnlock();
    }

    /// <summary>A single step shows while the server is still being asked, on a copy that its answer replaces.</summary>
    private void ShowRankAhead(UnitData before, bool isClassChange)
    {
        var ahead = new UnitData();
        ahead.Setup(before);
        ahead.SetJobIndex(before.JobIndex);
        if (!(isClassChange ? Player.ClassChangeUnit(ahead, before.JobIndex) : Player.JobRankUpUnit(ahead, before.JobIndex))) return;
        mCurrentUnit = ahead;
        RefreshUnitDetail();
    }

    private IEnumerator PostJobMaster()
    {
        if (WithoutMastery(Unit) is { } unmastered) yield return Present<UnitJobMasterWindow>(Prefab_JobMaster, window => window.Refresh(unmastered, Unit.Status));
    }

    /// <summary>The values that a unit would have if it hadn't mastered its job, or nothing if it hasn't.</summary>
    public static BaseStatus? WithoutMastery(UnitData unit)
    {
        if (!unit.CurrentJob!.CheckJobMaster()) return null;
        var unmastered = new BaseStatus();
        unit.CalcStatus(unit.Lv, unit.JobIndex, unmastered, unit.JobIndex);
        return unmastered;
    }

    /// <summary>For the missions: the ranks gained in the unit's job, and the pieces that were put on along the way.</summary>
    public static void CountRankUp(UnitData unit, JobData before)
    {
        var job = unit.CurrentJob!;
        Player.OnSoubiSet(unit.UnitID!, PiecesWorn(job) - PiecesWorn(before));
        if (before.Rank == 0) return;
        Player.OnJobLevelChange(unit.UnitID!, job.JobID!, job.Rank, false, job.Rank - before.Rank);
        Player.OnUnitLevelAndJobLevelChange(unit.UnitID!, unit.Lv, [job]);

        static int PiecesWorn(JobData job) => job.Rank * job.Equips.Length + job.Equips.Count(static equip => equip.IsEquiped());
    }

    /// <summary>Tells of the jobs that the unit could not begin before and now can.</summary>
    private void SetNotifyReleaseClassChangeJob(UnitData before)
    {
        foreach (var set in Hub.MasterParam.GetClassChangeJobSetParam(Unit.UnitID) ?? [])
            if (CanOpen(Unit, set) && !CanOpen(before, set)) NotifyList.Tell(LocalizedText.Get("sys.UNITLIST_NOTIFY_UNLOCK_CC_JOB", Hub.MasterParam.FindJobParam(set.job)?.name));

        static bool CanOpen(UnitData unit, JobSetParam set) =>
            Array.FindIndex(unit.Jobs!, job => job.JobID == set.job && job.Rank == 0) is >= 0 and var index && unit.CheckJobRankUpAllEquip(index);
    }
}
