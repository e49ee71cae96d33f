/*
 * Turns events outside battles into trophy progress: gold, levels, summons, jobs, artifacts,
 * towers, friends and more. Most handlers pass a deed, an amount and a filter to Add, Set or
 * Raise, and the filter picks the objectives that count; a few walk the objectives themselves and
 * call mTrophyData.AddTrophyCounter. In the filters ival is the bound to meet and sval names what
 * is asked for. Some handlers read the player's current fields instead of an argument, so they
 * must be called after the change. Calls with verify set look at the state reached and skip the
 * counters for single actions.
 */
using Deed = VIDA.TrophyConditionTypes;

namespace VIDA;

// Deeds outside battles.
public partial class PlayerData
{
    /// <summary>
    /// The delta only tells that something changed. The bound is compared with mGold, which must
    /// already hold the new amount.
    /// </summary>
    public void OnGoldChange(int delta)
    {
        if (delta != 0) Add(Deed.has_gold_over, 1, Reached(mGold));
    }

    public void OnCoinChange(int delta)
    {
    }

    public void OnItemQuantityChange(string itemID, int delta)
    {
        if (delta > 0) Add(Deed.getitem, delta, Listing(itemID));
    }

    /// <summary>
    /// Rising three levels at once still adds 1, not 3, since what counts is the level reached; mLv
    /// must be updated first.
    /// </summary>
    public void OnPlayerLevelChange(int delta)
    {
        if (delta > 0) Add(Deed.playerlv, 1, Reached(mLv));
    }

    public void OnEnemyKill(string enemyID, int count) => Add(Deed.killenemy, 1, Listing(enemyID));

    /// <summary>
    /// With verify set, no power-up has taken place, so only the level reached is tested.
    /// </summary>
    public void OnAbilityPowerUp(string unitID, string abilityID, int level, bool verify = false)
    {
        if (!verify) Add(Deed.ability);
        Add(Deed.makeabilitylevel, 1, objective => level >= objective.ival && FitsPair(objective, unitID, abilityID));
    }

    public void OnSoubiPowerUp(int value = 1) => Add(Deed.soubi, value);

    public void OnBuyGold() => Add(Deed.buygold);

    /// <summary>The server counts this as well, but tells it only at the next login. Yesterday's missions don't count for others.</summary>
    public void OnMissionClaim(TrophyParam mission)
    {
        // A mission that isn't daily counts at once. A daily one counts only when its counter is
        // already marked as ended, so this has to be called after that.
        if (!mission.IsDaily || mTrophyData.GetTrophyCounter(mission).IsEnded) Add(Deed.trophy_group, 1, objective => objective.AsksFor(mission));
    }

    /// <summary>The same for a task of the season.</summary>
    public void OnSeasonTaskClaim() => Add(Deed.milestone_completed);

    public void OnDravoIDLogin() => Add(Deed.dravoid);

    public void OnFacebookLogin()
    {
        if (Prefs.GetInt("AccountLinked") == 1) Add(Deed.fblogin);
    }

    public void OnGacha(GachaTypes type, int count)
    {
        // Each summon counts, so a batch of ten adds 10. An sval_base other than these three
        // names, an empty one included, accepts every type.
        if (count > 0) Add(Deed.gacha, count, objective => objective.sval_base switch
        {
            "normal" => type == GachaTypes.Normal,
            "rare" => type == GachaTypes.Rare,
            "vip" => type == GachaTypes.Vip,
            _ => true,
        });
    }

    /// <summary>Counts what the summons cost.</summary>
    public void OnGacha(Json_PlayerData json) => CompareResources(json);

    public void OnUnitLevelChange(string unitID, int delta, int level, bool verify = false)
    {
        // A check of the present state may come with a delta of 0, so verify lets it through to
        // the last line.
        if (delta <= 0 && !verify) return;
        if (!verify)
        {
            // The whole gain counts once the level reached meets the bound: rising from 8 to 12
            // with a bound of 10 adds 4, not 2.
            Add(Deed.unitlevel, delta, objective => objective.ContainsSval(unitID) && level >= objective.ival);
            Add(Deed.upunitlevel, delta, First(unitID));
        }
        Add(Deed.makeunitlevel, 1, objective => level >= objective.ival && For(unitID)(objective));
    }

    public void OnEvolutionChange(string unitID, int rarity)
    {
        Add(Deed.evolutionnum, 1, objective => objective.ContainsSval(unitID) && rarity >= objective.ival);
        Add(Deed.evoltiontimes, 1, For(unitID));
    }

    public void OnEvolutionCheck(string unitID, int rarity, int initialRarity)
    {
        Add(Deed.evolutionnum, 1, objective => objective.ContainsSval(unitID) && rarity >= objective.ival);
        // The number of evolutions is worked out from the rarity: 5 now and 3 at first gives 2.
        // Open objectives are left out, because the difference speaks for this one unit only.
        if (rarity > initialRarity) Set(Deed.evoltiontimes, rarity - initialRarity, objective => !IsOpen(objective) && objective.ContainsSval(unitID));
    }

    public void OnLimitBreakCheck(string unitID, int awake)
    {
        if (awake > 0) Set(Deed.limitbreak, awake, objective => objective.sval_base == unitID);
    }

    /// <summary>
    /// upjoblevel grows by rankDelta, the other two by 1. An open objective is accepted for
    /// upjoblevel and makejoblevel, but joblevel needs the exact pair of unit and job.
    /// </summary>
    public void OnJobLevelChange(string unitID, string jobID, int rank, bool verify = false, int rankDelta = 1)
    {
        if (!verify)
        {
            Add(Deed.joblevel, 1, objective => rank >= objective.ival && IsPair(objective, unitID, jobID));
            Add(Deed.upjoblevel, rankDelta, objective => IsOpen(objective) || IsPair(objective, unitID, jobID));
        }
        Add(Deed.makejoblevel, 1, objective => rank >= objective.ival && (IsOpen(objective) || IsPair(objective, unitID, jobID)));
    }

    /// <summary>Unit, its level, job and the job's level. A job that grew out of the one asked for counts as well.</summary>
    public void OnUnitLevelAndJobLevelChange(string unitID, int level, JobData?[]? jobs)
    {
        foreach (var objective in ObjectivesOf(Deed.makeunitandjoblevel))
        {
            // The four parts are unit, unit level, job and job level. Text with fewer parts or a
            // level that isn't a number is logged and skipped, so one bad entry doesn't stop the
            // others.
            string[] parts = objective.sval_base.Split(',');
            if (parts.Length < 4 || !int.TryParse(parts[1], out int unitLevel))
            {
                PrintUnitAndJobLevelUsage(objective);
                continue;
            }
            // The unit is compared before the job level is parsed, so a bad fourth part is logged
            // only for the unit it names.
            if (level < unitLevel || parts[0] == "" || parts[0] != unitID) continue;
            if (!int.TryParse(parts[3], out int jobLevel))
            {
                PrintUnitAndJobLevelUsage(objective);
                continue;
            }
            // OfType drops the empty job slots, so the counts below need no null checks.
            var present = (jobs ?? []).OfType<JobData>().ToList();
            int count = present.Count(job => job.Param.iname == parts[2] && job.Rank >= jobLevel);
            // Successors are looked at only if no job matched directly, so a job and its successor
            // aren't both counted.
            if (count == 0 && present.Count > 0) count = CountSuccessors(unitID, present, parts[2]);
            for (int i = 0; i < count; i++) mTrophyData.AddTrophyCounter(objective, 1);
        }
    }

    public void PrintUnitAndJobLevelUsage(TrophyObjective objective) => DebugUtility.Log(
        $"{objective.Param.iname}: [{objective.sval_base}]は不正な文字列です。カンマ区切りで「ユニット名・ユニットレベル・ジョブ名・ジョブレベル」の順に設定してください。");

    /// <summary>
    /// The total is worked out anew and set, not added, because it already includes the levels
    /// counted before.
    /// </summary>
    public void OnUnitGet() => Set(Deed.totalunitlvs, LevelsOfOwnUnits);

    public void UpdateCombatPowerTrophy()
    {
        (Deed, int)[] powers =
        [
            (Deed.over_total_combat_power, combatPowerData.TotalCombatPower), (Deed.over_fire_combat_power, combatPowerData.TotalFireCombatPower),
            (Deed.over_water_combat_power, combatPowerData.TotalWaterCombatPower), (Deed.over_thunder_combat_power, combatPowerData.TotalThunderCombatPower),
            (Deed.over_wind_combat_power, combatPowerData.TotalWindCombatPower), (Deed.over_shine_combat_power, combatPowerData.TotalShineCombatPower),
            (Deed.over_dark_combat_power, combatPowerData.TotalDarkCombatPower), (Deed.over_unit_combat_power, combatPowerData.HighestCombatPower),
        ];
        // Each power is tested against its own deed only. combatPowerData has to be up to date
        // before this runs.
        foreach (var (deed, power) in powers) Add(deed, 1, Reached(power));
    }

    public void UpdateAchievementTrophyStates()
    {
        foreach (var achievement in GameCenterManager.GetAchievementData() ?? [])
        {
            // An achievement without a trophy in the master data is passed over, and progress is
            // sent for completed trophies only.
            if (Master.GetTrophy(achievement.iname) is { } trophy && mTrophyData.GetTrophyCounter(trophy).IsCompleted)
                GameCenterManager.SendAchievementProgress(achievement);
        }
    }

    public void OnMultiTowerHelp() => Add(Deed.multitower_help);

    public void OnSoubiSet(string unitID, int countUp = 1) => Add(Deed.unitequip, countUp, For(unitID));

    public void OnLimitBreak(string unitID, int delta = 1) => Add(Deed.limitbreak, delta, For(unitID));

    public void OnJobChange(string unitID) => Add(Deed.changejob, 1, For(unitID));

    public void OnChangeAbilitySet(string unitID) => Add(Deed.changeability, 1, For(unitID));

    public void OnBuyAtShop(string shopID, string itemID, int num)
    {
        if (num > 0) Add(Deed.buyatshop, num, objective => FitsPair(objective, shopID, itemID));
    }

    public void OnArtifactTransmute(string artifactID) => Add(Deed.artifacttransmute, 1, For(artifactID));

    /// <summary>
    /// Using 3 items to go from level 5 to 9 adds 3 for strengthening and 4 for levels gained, and
    /// sets 9 where the bound is 9 or lower.
    /// </summary>
    public void OnArtifactStrength(string artifactID, int useItemNum, int beforeLevel, int afterLevel)
    {
        Add(Deed.artifactstrength, useItemNum, For(artifactID));
        if (afterLevel > beforeLevel) Add(Deed.upartifactlevel, afterLevel - beforeLevel, First(artifactID));
        Set(Deed.makeartifactlevel, afterLevel, objective => afterLevel >= objective.ival && For(artifactID)(objective));
    }

    public void OnArtifactEvolution(string artifactID) => Add(Deed.artifactevolution, 1, For(artifactID));

    public void UpdateSendFriendPresentTrophy() => Add(Deed.send_present);

    public void UpdateViewNewsTrophy(string url)
    {
        // Contains is true for an empty text, so without the first test any address would count
        // while no news host is known.
        if (!string.IsNullOrEmpty(Network.NewsHost) && url.Contains(Network.NewsHost)) Add(Deed.view_news);
    }

    public void OnChallengeMissionComplete(string trophyID)
    {
        // Only the root of a challenge mission is advanced; the name of any other trophy does
        // nothing.
        foreach (var trophy in Master.Trophies ?? [])
            if (trophy.IsChallengeMissionRoot && trophy.iname == trophyID) mTrophyData.AddTrophyCounter(trophy, 0, 1);
    }

    public void OnReadTips(string trophyIname)
    {
        // The first loop serves objectives that name this tip, the second those that count tips of
        // any name.
        foreach (var objective in Master.GetTrophiesOfType(Deed.read_tips))
            if (objective.ContainsSval(trophyIname)) mTrophyData.AddTrophyCounter(objective, 1);
        foreach (var objective in Master.GetTrophiesOfType(Deed.read_tips_count)) mTrophyData.AddTrophyCounter(objective, 1);
    }

    /// <summary>Counts only for a player who has reached the top. A smaller score is better.</summary>
    public void OnTowerScore(bool isNow)
    {
        // Both ranks at 0 mean there is no result to count, and a missing or empty tower name ends
        // it as well.
        if (Hub.TowerResuponse is not { TowerID: { Length: > 0 } tower } climb || (climb.speedRank == 0 && climb.techRank == 0)) return;
        int score = Hub.CalcTowerScore(isNow);
        // The bound is an upper limit here, unlike in the other filters: a score of 80 meets 100
        // but not 50.
        Set(Deed.overtowerscore, score, objective => objective.ival >= score && First(tower)(objective));
    }

    public void UpdateTowerTrophyStates() => OnTowerScore(isNow: false);

    /// <summary>
    /// Here the bound is a lower limit: floor 12 meets 10 but not 15.
    /// </summary>
    public void UpdateVersusTowerTrophyStates(string towerName, int floor) =>
        Set(Deed.overvsrankfloor, floor, objective => floor >= objective.ival && First(towerName)(objective));

    public void UpdateJoinGuild()
    {
        if (mPlayerGuild is { IsJoined: true }) Add(Deed.join_guild);
    }

    public void UpdateFriendCount() => UpdateFriendCount(mFriendNum);

    public void UpdateFriendCount(int count) => Raise(Deed.friend_count, count);

    /// <summary>
    /// Rented units are left out, and without a unit list the sum is 0.
    /// </summary>
    private int LevelsOfOwnUnits => mUnits?.Where(unit => !unit.IsRental).Sum(unit => unit.Lv) ?? 0;

    /// <summary>
    /// Counts the jobs whose lock_jobs name the job asked for. They need a rank above 0, so a job
    /// not yet taken up doesn't count, and a unit the player doesn't have gives 0.
    /// </summary>
    private int CountSuccessors(string unitID, List<JobData> jobs, string job) => FindUnitDataByUnitID(unitID) is not { } unit ? 0
        : jobs.Count(other => other.Rank > 0 && unit.GetJobSetParam2(other.JobID)?.lock_jobs?.Any(needed => needed.iname == job) == true);
}
