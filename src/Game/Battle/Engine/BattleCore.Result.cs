/*
 * Decides whether the battle is over and who has won, and closes the map. GetQuestResult is the
 * question that others ask: it holds back while a turn is pinned, and otherwise takes the verdict
 * of GetQuestResultConfirm or the one worked out in advance. The rules there run in a fixed order,
 * so moving one changes who wins when two hold at once. The HP lists kept by
 * SetPreBattleResultFinishHp serve battles that are calculated first and shown later.
 */
namespace VIDA;

/// <summary>Whether a battle is decided, and for whom.</summary>
public sealed partial class BattleCore
{
    public QuestResult GetQuestResult()
    {
        if (DtuFindActUnit(CurrentUnit)?.IsUnitFlag(EUnitFlag.IsTurnNoChange) == true) return QuestResult.Pending;
        var result = GetQuestResultConfirm();
        // A result calculated in advance replaces the judged one only once the field is decided
        // too, and never during the calculation itself.
        bool known = mQuestParam is { IsPreCalcResult: true } && result != QuestResult.Pending && !mIsArenaCalc;
        return known && mArenaCalcResult != QuestResult.Pending ? mArenaCalcResult : result;
    }

    /// <summary>
    /// Retreat is left out, so a battle that was given up does not count as judged here.
    /// </summary>
    public bool CheckJudgeBattle() => GetQuestResult() is QuestResult.Win or QuestResult.Lose or QuestResult.Draw;

    /// <summary>Judges the field as it stands. The first rule that holds decides.</summary>
    public QuestResult GetQuestResultConfirm()
    {
        var quest = mQuestParam!;
        if (JudgeMonitors() is { } monitored) return monitored;
        // Triggers counted earlier and units that fulfil theirs now are added up. A quest value of
        // 0 for win or lose switches that rule off.
        int wins = mWinTriggerCount + mUnits.Count(static unit => unit.CheckWinEventTrigger());
        int losses = mLoseTriggerCount + mUnits.Count(static unit => unit.CheckLoseEventTrigger());
        if (quest.win != 0 && wins >= quest.win) return QuestResult.Win;
        if (IsMultiVersus)
        {
            // A forced win holds back the rules below until it is confirmed, so the match stays
            // pending even if a side is wiped out.
            if (IsVSForceWin) return IsVSForceWinComfirm ? QuestResult.Win : QuestResult.Pending;
            bool lost = IsAllDead(EUnitSide.Player), won = IsAllDead(EUnitSide.Enemy);
            if (lost || won) return lost && won ? QuestResult.Draw : lost ? QuestResult.Lose : QuestResult.Win;
        }
        // Objects and enemies that never entered do not stand in the way, unless NeedDead asks for
        // them. An empty list counts as beaten, a missing one does not.
        if (Enemys?.TrueForAll(static unit => !(unit.IsEntry || unit.NeedDead) || unit.IsGimmick || unit.IsDead) == true) return QuestResult.Win;
        // The limit itself is still within time: with clock_win 10 the win comes at a total of 11.
        // As it stands before clock_lose, a win by time goes before a loss by time.
        if (quest.clock_win > 0 && quest.clock_win < mClockTimeTotal) return QuestResult.Win;
        if (quest.lose != 0 && losses >= quest.lose) return QuestResult.Lose;
        if (IsAllDead(EUnitSide.Player) || !IsMultiVersus && IsPartyUndead) return QuestResult.Lose;
        if (quest.clock_lose > 0 && quest.clock_lose < mClockTimeTotal) return QuestResult.Lose;
        if (quest.IsPreCalcResult)
        {
            // In a battle with a calculated result, running out of actions is a loss, even if the
            // field is still open.
            if (mArenaActionCount == 0) return QuestResult.Lose;
            if (mIsArenaSkip) return mArenaCalcResult;
        }
        return IsMultiVersus && RemainVersusTurnCount == 0 ? JudgeByStrength() : QuestResult.Pending;
    }

    public uint RemainVersusTurnCount => VersusTurnMax + VersusOnceAgainTurnCount - VersusTurnCount;

    /// <summary>
    /// A side without anyone who has entered counts as dead, and the neutral side does so at once.
    /// </summary>
    public bool IsAllDead(EUnitSide side) =>
        side == EUnitSide.Neutral || Members(side).All(static unit => !unit.IsEntry || unit.IsGimmick || unit.IsDeadCondition());

    /// <summary>Whoever still stands fights for the other side, and nobody is left to cure them: with nobody to fight, they might stand there for ever. Matches end by themselves, and each side's game has to judge them alike.</summary>
    private bool IsPartyUndead => mPlayer.TrueForAll(static unit => !unit.IsEntry || unit.IsGimmick || unit.IsDeadCondition() || unit.IsUnitCondition(EUnitCondition.Zombie));

    /// <summary>The health of a whole side, in percent.</summary>
    public int GetHpRate(EUnitSide side)
    {
        var units = SideUnits(side);
        long full = units.Sum(static unit => (long)unit.MaximumStatus.param.hp);
        // The sums are long, so multiplying by 100 does not overflow. The division rounds down:
        // 350 of 900 gives 38.
        return full < 1 ? 0 : (int)(units.Sum(static unit => (long)unit.CurrentStatus.param.hp) * 100 / full);
    }

    public List<int> GetFinishHp(EUnitSide side) => SideUnits(side).ConvertAll(static unit => (int)unit.CurrentStatus.param.hp);

    public int GetGvGFinishHp(EUnitSide side, UnitData party_unit) =>
        SideUnits(side).Find(unit => unit.UnitData?.UniqueID == party_unit.UniqueID)?.CurrentStatus.param.hp ?? 0;

    public void SetPreBattleResultFinishHp()
    {
        Keep(mPrCalcResultPlayerHp, EUnitSide.Player);
        Keep(mPrCalcResultEnemyHp, EUnitSide.Enemy);

        void Keep(List<int> kept, EUnitSide side)
        {
            kept.Clear();
            // The values stand in the order of SideUnits without names, and IsLeftAtKnownEnd finds
            // a unit again by that position. The order must therefore be the same in both runs.
            kept.AddRange(SideUnits(side).Select(static unit => unit.IsDead ? 0 : (int)unit.CurrentStatus.param.hp));
        }
    }

    public List<int> GetPreBattleResultFinishHp(EUnitSide side) => side switch
    {
        EUnitSide.Player => mPrCalcResultPlayerHp,
        EUnitSide.Enemy => mPrCalcResultEnemyHp,
        _ => [],
    };

    /// <summary>For a battle that was worked out before it shows.</summary>
    public bool IsLeftAtKnownEnd(Unit unit) => GetPreBattleResultFinishHp(unit.Side).ElementAtOrDefault(SideUnits(unit.Side).IndexOf(unit)) > 0;

    public int GetDeadCount(EUnitSide side) => SideUnits(side).Count(static unit => unit.IsDeadCondition());

    public List<string> GetPlayerName() =>
        mPlayer.ConvertAll(static unit => $"{unit.UnitName?.Replace("\r", "").Replace("\n", "")}_{unit.OwnerPlayerIndex}");

    public void MapEnd(bool delay)
    {
        // When the next party of an ordeal can take over, only the unit's turn is closed. MapStart
        // stays set and no map end is logged, so the battle goes on.
        if (IsOrdeal && GetQuestResult() == QuestResult.Lose && IsOrdealValidNext())
        {
            SetBattleFlag(EBattleFlag.UnitStart, false);
            Log<LogOrdealChangeNext>();
            return;
        }
        if (delay) Log<LogDelay>().timer = 1;
        Log<LogMapEnd>();
        SetBattleFlag(EBattleFlag.MapStart, false);
        SetBattleFlag(EBattleFlag.UnitStart, false);
    }

    private QuestResult? JudgeMonitors()
    {
        if (CurrentMap is not { } map) return null;
        // Each kind of check asks for the win first and then for the loss, and an earlier kind
        // outranks a later one.
        foreach (var check in new Func<QuestMonitorCondition, bool>[] { CheckMonitorGoalUnit, CheckMonitorActionCount, CheckMonitorWithdrawUnit })
        {
            if (check(map.WinMonitorCondition)) return QuestResult.Win;
            if (check(map.LoseMonitorCondition)) return QuestResult.Lose;
        }
        return null;
    }

    private QuestResult JudgeByStrength()
    {
        int ahead = SideUnits(EUnitSide.Player).Count(static unit => !unit.IsDead) - SideUnits(EUnitSide.Enemy).Count(static unit => !unit.IsDead);
        // Units alive count first, and HP only breaks a tie. With 2 against 2, 40 percent beats
        // 38, but 40.9 against 40.1 is a draw, as both are cut to 40.
        if (ahead == 0) ahead = GetHpRate(EUnitSide.Player) - GetHpRate(EUnitSide.Enemy);
        return ahead > 0 ? QuestResult.Win : ahead < 0 ? QuestResult.Lose : QuestResult.Draw;
    }

    /// <summary>
    /// Unlike SideUnits, this returns the enemy list unfiltered, with the neutral things in it.
    /// </summary>
    private List<Unit> Members(EUnitSide side) => side == EUnitSide.Player ? mPlayer : Enemys ?? [];

    // Neutral things stand in the list of enemies too.
    private List<Unit> SideUnits(EUnitSide side) => side switch
    {
        EUnitSide.Player => mPlayer,
        EUnitSide.Enemy => (Enemys ?? []).FindAll(static unit => unit.Side == EUnitSide.Enemy),
        _ => [],
    };
}
