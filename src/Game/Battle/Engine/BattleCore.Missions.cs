/*
 * Judges one bonus objective of a quest against what the battle has tallied: units, actions,
 * damage, healing, kills and used skills. IsBonusObjectiveComplete picks the test by mission type.
 * Number missions compare a tally with n, prohibitions go through Restrict, and missions whose
 * parameter joins a name and a count with a comma go to the Judge methods. The caller's progress
 * is overwritten with the tally or with 1, or left as it was, depending on the mission. Nothing
 * here changes the battle itself, only progress.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Whether the battle fulfilled the missions of its quest.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// IsLost checks these on a dead unit: one that matches gave way to another shape and is no
    /// loss.
    /// </summary>
    private const EUnitFlag ReplacedFlags = EUnitFlag.UnitChanged | EUnitFlag.UnitTransformed | EUnitFlag.IsDynamicTransform;

    /// <param name="progress">
    /// How far the battle came, for missions that run over several battles. Missions that forbid something set it to 1 when broken.
    /// </param>
    public bool IsBonusObjectiveComplete(QuestBonusObjective bonus, ref int progress)
    {
        // A missing parameter becomes empty text, so the cases below can split, trim and compare
        // it without a null check.
        string text = bonus.TypeParam ?? "";
        bool isNumber = bonus.TryGetIntValue(out int n);
        switch (bonus.Type)
        {
            case EMissionType.KillAllEnemy:
                // An enemy that withdrew breaks this mission even though it is dead. Without
                // enemies it holds.
                return mUnits.TrueForAll(static unit => unit.Side != EUnitSide.Enemy || unit.IsDead && !unit.IsUnitFlag(EUnitFlag.UnitWithdraw));
            case EMissionType.NoDeath: return Restrict(IsAllAlive(), ref progress);
            case EMissionType.LimitedTurn or EMissionType.LimitedTurnLessEqualPartyAndNPC: return AtMost(ActionCountTotal, ref progress);
            case EMissionType.LimitedTurnGreatorEqualPartyAndNPC: return AtLeast(ActionCountTotal, ref progress);
            case EMissionType.LimitedTurnLessEqualPartyOnly: return AtMost(mActionCounts[0], ref progress);
            case EMissionType.LimitedTurnGreatorEqualPartyOnly: return AtLeast(mActionCounts[0], ref progress);
            // Without a leader the mission fails and progress keeps its old value.
            case EMissionType.LimitedTurn_Leader: return Leader is { } leader && AtMost(leader.ActionCount, ref progress);
            case EMissionType.MaxSkillCount: return AtMost(mNumUsedSkills, ref progress);
            case EMissionType.MaxItemCount: return AtMost(mNumUsedItems, ref progress);
            case EMissionType.LimitedCT: return AtMost(mClockTimeTotal, ref progress);
            case EMissionType.LimitedContinue: return AtMost(mContinueCount, ref progress);
            case EMissionType.Killstreak: return AtLeast(mMaxKillstreak, ref progress);
            case EMissionType.TotalHealHPMax: return AtMost(mTotalHeal, ref progress);
            case EMissionType.TotalHealHPMin: return AtLeast(mTotalHeal, ref progress);
            case EMissionType.TotalDamagesTakenMax: return AtMost(mTotalDamagesTaken, ref progress);
            case EMissionType.TotalDamagesTakenMin: return AtLeast(mTotalDamagesTaken, ref progress);
            case EMissionType.TotalDamagesMax: return AtMost(mTotalDamages, ref progress);
            case EMissionType.TotalDamagesMin: return AtLeast(mTotalDamages, ref progress);
            case EMissionType.TakenDamageLessEqual: return AtMost(mTotalDamagesTakenCount, ref progress);
            case EMissionType.TakenDamageGreatorEqual: return AtLeast(mTotalDamagesTakenCount, ref progress);
            case EMissionType.TotalKillstreakCount: return AtLeast(GetTotalKillCount(), ref progress);
            case EMissionType.TotalGetTreasureCount: return AtLeast(CountTaken(mTreasures), ref progress);
            case EMissionType.TotalGetGemCount_Over: return AtLeast(CountTaken(mGems), ref progress);
            case EMissionType.TotalGetGemCount_Less: return AtMost(CountTaken(mGems), ref progress);
            case EMissionType.DeathCountMax:
                // Progress is the number of fallen party members, not a mark of failure: with n =
                // 2, two deaths still pass and a third fails.
                progress = GetPlayerUnitDeadCount();
                return progress <= n;
            case EMissionType.DamageOver:
                progress = mMaxDamage;
                return progress >= n;
            case EMissionType.MaxPartySize: return Restrict(isNumber && PartyMembers().Count() <= n, ref progress);
            case EMissionType.MaxPartySize_IgnoreFriend: return Restrict(isNumber && PartyMembers().Count(unit => unit != Friend) <= n, ref progress);
            case EMissionType.TeamPartySizeMax_IncMercenary: return IsTeamPartySizeMax(n, true);
            case EMissionType.TeamPartySizeMax_NoMercenary: return IsTeamPartySizeMax(n, false);
            case EMissionType.ChallengeCountMax:
                // Progress becomes 1 whether or not the team sizes pass; only the sizes decide the
                // result.
                progress = 1;
                return IsTeamPartySizeMax(n, false);
            case EMissionType.NoMercenary: return !HasMercenary();
            case EMissionType.UseMercenary: return HasMercenary();
            case EMissionType.NoNpcDeath: return IsNPCAllAlive();
            // Empty text gives no names, and IsNPCAlive then watches every NPC instead of chosen
            // ones.
            case EMissionType.NoDeathTargetNpcUnits: return IsNPCAlive(Parts(text));
            case EMissionType.NoDeath_NoContinue: return IsAllAlive() && mContinueCount < 1;
            case EMissionType.NoTargetDeath:
                // A named enemy that died by turning into another shape does not break this, as
                // LivesOn lets it pass.
                return !mUnits.Exists(unit => unit.Side == EUnitSide.Enemy && unit.UnitParam.iname == text.Trim() && !LivesOn(unit));
            case EMissionType.SurviveUnit:
                // Each listed name must belong to a unit in mUnits, and the first unit with that
                // name must live on. A name that nobody bears fails; an empty list passes.
                return Restrict(text.Length == 0 || text.Split(',').All(name => mUnits.Find(unit => unit.UnitParam.iname == name.Trim()) is { } unit && LivesOn(unit)),
                    ref progress);
            case EMissionType.WithdrawUnit: return mUnits.Exists(unit => unit.IsUnitFlag(EUnitFlag.UnitWithdraw) && unit.UnitParam.iname == text);
            case EMissionType.Finisher: return Restrict(mFinisherIname == text, ref progress);
            case EMissionType.NoAutoMode: return Restrict(!mIsUseAutoPlayMode, ref progress);
            case EMissionType.OnlyAutoMode: return Restrict(!mPlayByManually, ref progress);
            case EMissionType.TargetKillstreak: return JudgeKillstreak(text, ref progress);
            case EMissionType.BreakObjClashMax or EMissionType.BreakObjClashMin: return JudgeClash(bonus.Type == EMissionType.BreakObjClashMax, text, ref progress);
            case EMissionType.KillstreakByUsingTargetItem:
                // Skill logs are looked up by skill name, so the item is first resolved to the
                // skill it casts. An unknown item gives null, which JudgeSkill answers with false.
                return JudgeSkill(GameManager.Instance.MasterParam.GetItemParam(text)?.skill, static log => log.kill_count, ref progress);
            case EMissionType.KillstreakByUsingTargetSkill: return JudgeSkill(text, static log => log.kill_count, ref progress);
            case EMissionType.UseTargetSkill: return JudgeSkill(text, static log => log.use_count, ref progress);
            case EMissionType.KillTargetEnemy: return JudgeKills(bonus, ref progress);
            case EMissionType.KillEnemy or EMissionType.BreakObj:
                // The count runs over all the lists in mEnemys and is stored before the parameter
                // is checked, so progress is right even when the mission then fails for want of a
                // number.
                progress = mEnemys.SelectMany(static enemies => enemies)
                    .Count(unit => unit.IsDead && (bonus.Type == EMissionType.BreakObj ? unit.IsBreakObj : IsUnit(unit)));
                if (!isNumber) DebugUtility.LogError($"[{bonus.Type}]条件値には整数値を文字列として入力してください。");
                return isNumber && progress >= n;
            case EMissionType.DefeatOne: return Restrict(IsDefeatBossOneBattle(), ref progress);
            case EMissionType.OnlyTargetUnits or EMissionType.OnlyTargetUnits_MainOnly: return SuitsParty(bonus);
            case EMissionType.DefeatOne_OnlyTargetUnits or EMissionType.DefeatOne_OnlyTargetUnits_MainOnly: return SuitsParty(bonus) && IsDefeatBossOneBattle();
            // This range, like the one below for the artifact to hero missions, goes by the
            // numeric order of EMissionType. A member added between its ends would be judged here
            // too.
            case >= EMissionType.DefeatOne_LimitedUnitID and <= EMissionType.DefeatOne_LimitedUnitID_MainOnly:
                return Restrict(SuitsParty(bonus) && IsDefeatBossOneBattle(), ref progress);
            case EMissionType.LimitedUnitElement or EMissionType.LimitedUnitID or EMissionType.LimitedUnitID_MainOnly:
            case >= EMissionType.OnlyTargetArtifactType and <= EMissionType.OnlyHeroUnit_MainOnly:
                return Restrict(SuitsParty(bonus), ref progress);
            // A type without a case counts as not fulfilled and leaves progress alone.
            default: return false;
        }

        // The tally is stored first and compared afterwards, so progress is updated even on
        // failure. With n = 10 a tally of 12 sets progress to 12 and returns false. A parameter
        // that is no number fails whatever the tally.
        bool AtMost(int value, ref int progress) => (progress = value) <= n && isNumber;
        bool AtLeast(int value, ref int progress) => (progress = value) >= n && isNumber;
    }

    public bool IsAllAlive() => !mUnits.Exists(static unit => unit is { Side: EUnitSide.Player, IsPartyMember: true } && IsLost(unit));

    public bool IsNPCAllAlive() => !mUnits.Exists(static unit => unit is { Side: EUnitSide.Player, IsPartyMember: false } && IsLost(unit));

    /// <summary>
    /// Names narrow the check to those NPCs and are compared exactly. A name that no NPC bears
    /// cannot fail it.
    /// </summary>
    public bool IsNPCAlive(string[] inames) => inames.Length == 0
        ? IsNPCAllAlive()
        : !mUnits.Exists(unit => unit is { Side: EUnitSide.Player, IsPartyMember: false } && IsLost(unit) && inames.Contains(unit.UnitParam.iname));

    /// <summary>
    /// Counts by the same test as IsAllAlive, so it is 0 exactly when that one is true.
    /// </summary>
    public int GetPlayerUnitDeadCount() => mUnits.Count(static unit => unit is { Side: EUnitSide.Player, IsPartyMember: true } && IsLost(unit));

    /// <summary>
    /// Looks at units of either side, objects included, and gives 0 without a name. JudgeClash
    /// takes its tally from here.
    /// </summary>
    public int getUnitDeadCount(string? iname) => string.IsNullOrEmpty(iname)
        ? 0
        : mUnits.Count(unit => unit.IsDead && !unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) && unit.UnitParam.iname == iname);

    public int GetTotalKillCount() =>
        mUnits.Where(static unit => unit.Side == EUnitSide.Player && !unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)).Sum(static unit => unit.KillCount);

    /// <summary>
    /// Each team is measured by itself: with max = 3, teams of 3 and 2 pass, but teams of 3 and 4
    /// fail. Units whose TeamId lies outside 0 to mMaxTeamId - 1 are left out, and with no team
    /// left the result is true.
    /// </summary>
    public bool IsTeamPartySizeMax(int max, bool is_inc_mercenary) => PartyMembers()
        .Where(unit => unit.TeamId >= 0 && unit.TeamId < mMaxTeamId && (is_inc_mercenary || !unit.IsUnitFlag(EUnitFlag.IsHelp)))
        .GroupBy(static unit => unit.TeamId)
        .All(team => team.Count() <= max);

    public static bool IsUnit(Unit unit) => unit.UnitType is EUnitType.Unit or EUnitType.EventUnit;

    public bool IsDefeatBossOneBattle() => mQuestParam is { IsGenAdvBoss: true } && !mIsBossContinue;

    /// <summary>
    /// Writes progress only when the rule is broken. A 1 carried over from an earlier battle
    /// therefore survives a battle in which the rule was kept.
    /// </summary>
    private static bool Restrict(bool kept, ref int progress)
    {
        if (!kept) progress = 1;
        return kept;
    }

    private static bool IsLost(Unit unit) => unit.IsDead && !unit.IsUnitFlag(ReplacedFlags);

    // Perhaps in another shape.
    private static bool LivesOn(Unit unit) => !unit.IsDead || unit.IsUnitFlag(EUnitFlag.UnitTransformed);

    /// <summary>
    /// A thing counts as taken once its trigger's Count has dropped below 1; one without a trigger
    /// never counts.
    /// </summary>
    private static int CountTaken(List<Unit> things) => things.Count(static thing => thing.EventTrigger is { Count: < 1 });

    /// <summary>
    /// Splitting empty text would give one empty name, and IsNPCAlive would then look for that name
    /// instead of checking all NPCs.
    /// </summary>
    private static string[] Parts(string text) => text.Length == 0 ? [] : text.Split(',');

    /// <summary>
    /// The fallen are included, so the party size missions measure who came, not who is left.
    /// </summary>
    private IEnumerable<Unit> PartyMembers() =>
        mUnits.Where(static unit => unit is { Side: EUnitSide.Player, IsPartyMember: true } && !unit.IsUnitFlag(EUnitFlag.IsDynamicTransform));

    /// <summary>
    /// A friend is enough in any quest; units flagged as help count only in an ordeal.
    /// </summary>
    private bool HasMercenary() => Friend is not null || IsOrdeal && mUnits.Exists(static unit => unit.IsUnitFlag(EUnitFlag.IsHelp));

    private bool JudgeKillstreak(string text, ref int progress)
    {
        string[] parts = text.Split(',');
        // The text is a name, a comma and the wanted streak. Without both parts, or without a
        // streak recorded for that name, progress stays untouched.
        if (parts.Length < 2 || !mMaxTargetKillstreakDict.TryGetValue(parts[0].Trim(), out int streak)) return false;
        progress = streak;
        // With "a,3" a best streak of 4 passes and one of 2 fails. Spaces around the number do no
        // harm to the parsing.
        return int.TryParse(parts[1], CultureInfo.InvariantCulture, out int wanted) && streak >= wanted;
    }

    private bool JudgeClash(bool most, string text, ref int progress)
    {
        string[] parts = text.Split(',');
        // An unknown name ends the judgement before progress is touched.
        if (GameManager.Instance.MasterParam.FindUnitParam(parts[0].Trim()) is not { } param) return false;
        progress = getUnitDeadCount(param.iname);
        // The count may be left out and is then 1: a bare name passes with at most one broken
        // under the Max mission, and with at least one under the Min mission. A count that is
        // given but unreadable fails.
        int wanted = 1;
        if (parts.Length > 1 && !int.TryParse(parts[1], CultureInfo.InvariantCulture, out wanted)) return false;
        return most ? progress <= wanted : progress >= wanted;
    }

    /// <summary>
    /// The caller picks which figure of the log counts, uses or kills, and one is enough. A skill
    /// without a log fails and leaves progress alone.
    /// </summary>
    private bool JudgeSkill(string? iname, Func<SkillExecLog, int> count, ref int progress)
    {
        if (iname is null || !mSkillExecLogs.TryGetValue(iname, out var log)) return false;
        progress = count(log);
        return progress > 0;
    }

    private bool JudgeKills(QuestBonusObjective bonus, ref int progress)
    {
        // Exactly a name and a number are expected. Unlike JudgeClash, the number may not be left
        // out, and only units in mEnemys are counted.
        string[] parts = (bonus.TypeParam ?? "").Split(',');
        if (parts.Length != 2)
        {
            DebugUtility.LogError($"[{bonus.Type}]には不正な条件値が入力されています");
            return false;
        }
        progress = mEnemys.SelectMany(static enemies => enemies).Count(unit => unit.IsDead && unit.UnitParam.iname == parts[0].Trim());
        if (int.TryParse(parts[1], CultureInfo.InvariantCulture, out int wanted)) return progress >= wanted;
        DebugUtility.LogError($"[{bonus.Type}]条件値の最後に整数値を入力してください。");
        return false;
    }
}
