/*
 * Recounts trophies from the player's present state: units, level, arena rank, artifacts, doors
 * and quests. OnLogin runs the whole recount through TrophyUpdateProgress, and the narrower
 * methods can be called again when one thing changes. Objectives that name nothing usually get a
 * total over everything owned, while those that name a unit or artifact are matched one by one.
 * The daily checks stand apart: they add to counters, skip completed trophies, and for stamina
 * share mPrevCheckHour with the login reset.
 */
using Deed = VIDA.TrophyConditionTypes;

namespace VIDA;

// Missions that depend on how things stand, not on what was just done: counted anew after each login.
public partial class PlayerData
{
    /// <summary>Four kinds of missions bear the name of another door than the one that they count. Their words name the right one.</summary>
    private static readonly (TobiraParam.Category Category, Deed Deed)[] TobiraDeeds =
    [
        (TobiraParam.Category.Envy, Deed.envy_unlock_unit), (TobiraParam.Category.Wrath, Deed.sloth_unlock_unit),
        (TobiraParam.Category.Sloth, Deed.lust_unlock_unit), (TobiraParam.Category.Lust, Deed.gluttonny_unlock_unit),
        (TobiraParam.Category.Gluttony, Deed.wrath_unlock_unit), (TobiraParam.Category.Greed, Deed.greed_unlock_unit),
        (TobiraParam.Category.Pride, Deed.pride_unlock_unit),
    ];

    /// <summary>
    /// -1 equals no real hour, so the first check after a reset gets past the same-hour test.
    /// </summary>
    private int mPrevCheckHour = -1;

    public void OnLogin()
    {
        TrophyUpdateProgress();
        ResetPrevCheckHour();
    }

    public void TrophyUpdateProgress()
    {
        UpdateUnitTrophyStates(true);
        UpdatePlayerTrophyStates();
        UpdateArenaRankTrophyStates();
        UpdateArtifactTrophyStates();
        UpdateTobiraTrophyStates();
        // Both branches write the same deeds from different sources, so just one of them may run.
        if (CountsByMap) UpdateCompleteAllQuestCountTrophy2();
        else UpdateCompleteAllQuestCountTrophy();
        CheckAllCompleteMissionTrophy();
        UpdateQuestMissionCount();
        CountQuestsWonBefore();
    }

    public void ResetPrevCheckHour() => mPrevCheckHour = -1;

    /// <summary>
    /// With verbose false only the totals are refreshed; the walk through each unit's level, jobs
    /// and abilities is left out.
    /// </summary>
    public void UpdateUnitTrophyStates(bool verbose)
    {
        var units = (mUnits ?? []).FindAll(static unit => unit != null);
        int evolved = units.Count(static unit => unit.Rarity > unit.UnitParam.rare);
        // Here ival is the threshold and the counter goes up by one: with 30 units, objectives
        // asking for 20 or 30 count, and one asking for 40 does not.
        Add(Deed.collectunits, 1, Reached(units.Count));
        Add(Deed.totaljoblv11, 1, Reached(units.Count(static unit => HasMasteredJob(unit))));
        Set(Deed.totalunitlvs, LevelsOfOwnUnits);
        // Only objectives that name no unit may take these sums over all units. Progress of a
        // particular unit is reported in CountUnit.
        Set(Deed.evoltiontimes, evolved, IsOpen);
        Set(Deed.limitbreak, units.Sum(static unit => unit.AwakeLv), IsOpen);
        if (verbose) foreach (var unit in units) CountUnit(unit);
    }

    public void UpdatePlayerTrophyStates() => Add(Deed.playerlv, 1, Reached(mLv));

    /// <summary>
    /// An argument of -1 means that the stored rank is used.
    /// </summary>
    public void UpdateArenaRankTrophyStates(int currentRank = -1, int bestRank = -1)
    {
        int current = currentRank == -1 ? mArenaRank : currentRank, best = bestRank == -1 ? mBestArenaRank : bestRank;
        foreach (var objective in ObjectivesOf(Deed.becomearenarank, objective => objective.ival == current || objective.ival == best))
            mTrophyData.SetTrophyCounter(objective, objective.ival);
        // A smaller rank is better, and the counter receives the rank itself. With a best rank of
        // 40, an objective asking for 50 is set to 40, while one asking for 30 is left alone.
        Set(Deed.overarenarank, best, objective => objective.ival >= best);
    }

    public void UpdateArtifactTrophyStates()
    {
        // Max below throws on an empty sequence, so this return has to stay ahead of it.
        if (mArtifacts.Count == 0) return;
        // Holds the highest level per artifact name, in the order the names are first met. That
        // order matters: an objective listing several owned artifacts is written once for each
        // match, the last match last.
        var levels = new OrderedDictionary<string, int>();
        foreach (var artifact in mArtifacts)
        {
            string iname = artifact.ArtifactParam!.iname;
            levels[iname] = Math.Max(levels.GetValueOrDefault(iname), artifact.Lv);
        }
        Set(Deed.makeartifactlevel, Math.Max(levels.Values.Max(), 1), IsOpen);
        foreach (var objective in ObjectivesOf(Deed.makeartifactlevel, static objective => !IsOpen(objective)))
            foreach (var (iname, level) in levels)
                if (objective.ContainsSval(iname)) mTrophyData.SetTrophyCounter(objective, level);
    }

    public void UpdateTobiraTrophyStates()
    {
        UpdateUnlockTobiraUnitCountTrophy();
        foreach (var unit in mUnits ?? [])
        {
            UpdateUnlockTobiraUnitTrophy(unit);
            UpdateSinsTobiraTrophy(unit);
        }
        CheckAllSinsTobiraNonTargetTrophy();
    }

    /// <summary>
    /// Call this once the unit has changed, since the counts are read from its current state. The
    /// same holds for OnOpenTobiraTrophy. A unit that is not found gives null, which the
    /// single-unit updates ignore.
    /// </summary>
    public void OnUnlockTobiraTrophy(long unitUniqueID)
    {
        UpdateUnlockTobiraUnitCountTrophy();
        UpdateUnlockTobiraUnitTrophy(FindUnitDataByUniqueID(unitUniqueID));
    }

    public void OnOpenTobiraTrophy(long unitUniqueID)
    {
        UpdateSinsTobiraTrophy(FindUnitDataByUniqueID(unitUniqueID));
        CheckAllSinsTobiraNonTargetTrophy();
    }

    public void UpdateUnlockTobiraUnitCountTrophy()
    {
        int count = mUnits?.Count(static unit => unit.IsUnlockTobira) ?? 0;
        // With no such unit nothing is written, not even 0.
        if (count > 0) Set(Deed.unlock_tobira_total, count);
    }

    public void UpdateUnlockTobiraUnitTrophy(UnitData? unit)
    {
        if (unit is not { IsUnlockTobira: true }) return;
        foreach (var objective in ObjectivesOf(Deed.unlock_tobira_unit))
        {
            // The counter is set to 1 rather than raised, so repeating the update for the same
            // unit does not count it twice.
            if (IsOpen(objective)) DebugUtility.LogError($"トロフィー[{objective.Param.Name}]にはユニットが指定されていません。");
            else if (objective.ContainsSval(unit.UnitParam.iname)) mTrophyData.SetTrophyCounter(objective, 1);
        }
    }

    public TobiraParam.Category[] GetUnlockTobiraCategorys(UnitData unit)
    {
        // The result keeps this order, which differs from that of TobiraDeeds.
        TobiraParam.Category[] order =
        [
            TobiraParam.Category.Envy, TobiraParam.Category.Sloth, TobiraParam.Category.Lust, TobiraParam.Category.Wrath,
            TobiraParam.Category.Greed, TobiraParam.Category.Gluttony, TobiraParam.Category.Pride,
        ];
        return Array.FindAll(order, unit.CheckTobiraIsUnlocked);
    }

    public void UpdateSinsTobiraTrophy(UnitData? unit)
    {
        if (unit is not { IsUnlockTobira: true }) return;
        // Serves objectives that list this unit; those that name none get the number of units from
        // SetSinsTobiraTrophyByAllUnit.
        foreach (var (_, deed) in TobiraDeeds.Where(pair => unit.CheckTobiraIsUnlocked(pair.Category))) Set(deed, 1, Listing(unit.UnitParam.iname));
    }

    public void CheckAllSinsTobiraNonTargetTrophy()
    {
        foreach (var (category, deed) in TobiraDeeds) SetSinsTobiraTrophyByAllUnit(category, deed);
    }

    public void SetSinsTobiraTrophyByAllUnit(TobiraParam.Category category, Deed type) =>
        Set(type, mUnits?.Count(unit => unit.CheckTobiraIsUnlocked(category)) ?? 0, IsOpen);

    /// <summary>Takes over missions whose rewards the server says were fetched. False if it says nothing.</summary>
    public bool MarkTrophiesEnded(JSON_TrophyProgress[]? trophyProgs)
    {
        if (trophyProgs is not { Length: > 0 }) return false;
        foreach (var prog in trophyProgs)
        {
            // An unknown name is skipped and the rest still go through, so the final true means
            // only that the list was not empty.
            if (Master.GetTrophy(prog.iname) is not { } trophy)
            {
                DebugUtility.LogWarning("Trophy not found in MasterParam: " + prog.iname);
                continue;
            }
            var state = mTrophyData.GetTrophyCounter(trophy);
            (state.IsEnded, state.IsDirty) = (true, true);
            // Counts and objectives run in parallel, so a trophy needs at least as many objectives
            // as its state has counts.
            for (int i = 0; i < state.Count.Length; i++) state.Count[i] = trophy.Objectives[i].RequiredCount;
            state.RewardedAt = TimeManager.FromUnixTime(prog.rewarded_at);
        }
        return true;
    }

    /// <summary>Energy is given away at certain hours. The home screen asks in every frame.</summary>
    public void UpdateStaminaDailyMission()
    {
        if (!mUpdateInterval.PlayCheckUpdate()) return;
        int hour = TimeManager.ServerTime.Hour;
        // Lets the count below run once per hour. The hour is stored before counting, and the
        // interval is set anew only when the hour has changed.
        if (hour == mPrevCheckHour) return;
        mUpdateInterval.SetUpdateInterval();
        mPrevCheckHour = hour;
        // For a window of "12-14", hours 12 and 13 match and 14 does not. The completion test
        // keeps hour 13 from adding to a trophy that hour 12 completed.
        foreach (var objective in ObjectivesOf(Deed.stamina))
            if (!mTrophyData.GetTrophyCounter(objective.Param).IsCompleted && IsWithin(objective.sval_base, hour)) mTrophyData.AddTrophyCounter(objective, 1);
    }

    public void UpdateVipDailyMission(int vipLv)
    {
    }

    public void UpdateCardDailyMission()
    {
        // An expiry of 0 never counts; one equal to the server's time still does.
        if (mVipExpiredAt == 0 || mVipExpiredAt < Network.GetServerTime()) return;
        foreach (var objective in ObjectivesOf(Deed.card))
            if (!mTrophyData.GetTrophyCounter(objective.Param).IsCompleted) mTrophyData.AddTrophyCounter(objective, 1);
    }

    // A page of the handbook counts nothing for a mission that waits for another one, and the quest that it names may be won by then.
    private void CountQuestsWonBefore() => Set(Deed.winquest, 1, objective =>
        objective is { RequiredCount: 1, Param: { IsChallengeMission: true, RequiredTrophies.Length: > 0 } } && objective.sval?.Exists(IsQuestCleared) == true);

    private void CountUnit(UnitData unit)
    {
        string iname = unit.UnitParam.iname;
        OnUnitLevelChange(iname, 0, unit.Lv, true);
        // Job slots can be null, and OfType drops those.
        foreach (var job in (unit.Jobs ?? []).OfType<JobData>()) OnJobLevelChange(iname, job.Param.iname, job.Rank, true);
        OnUnitLevelAndJobLevelChange(iname, unit.Lv, unit.Jobs);
        foreach (var ability in unit.LearnAbilitys) OnAbilityPowerUp(iname, ability.AbilityID!, ability.Rank, true);
        if (unit.Rarity > unit.UnitParam.rare) OnEvolutionCheck(iname, unit.Rarity, unit.UnitParam.rare);
        OnLimitBreakCheck(iname, unit.AwakeLv);
    }

    /// <summary>Has a job at its last rank, or one that such a job turned into.</summary>
    private static bool HasMasteredJob(UnitData unit)
    {
        var jobs = unit.Jobs ?? [];
        for (int i = 0; i < jobs.Length; i++)
        {
            if (jobs[i] is not { } job) continue;
            if (job.Rank >= JobParam.MAX_JOB_RANK) return true;
            // The slot number ties a job to its job set. If that set's jobchange leads to a set
            // whose job is the one now held, the slot has already changed over, and any rank above
            // 0 is enough.
            string? successor = unit.UnitParam.GetJobSetFast(i)?.jobchange;
            if (job.Rank > 0 && !string.IsNullOrEmpty(successor) && Master.GetJobSetParam(successor)?.job == job.JobID) return true;
        }
        return false;
    }

    /// <summary>Windows are written as "12-14"; the end does not count.</summary>
    internal static bool IsWithin(string window, int hour) => window.Length >= 5 &&
        int.TryParse(window.AsSpan(0, 2), out int start) && int.TryParse(window.AsSpan(3, 2), out int end) && start <= hour && hour < end;
}
