namespace VIDA;

/// <summary>Who acts next. All gauges fill with one clock; the fullest goes first.</summary>
public sealed partial class BattleCore
{
    /// <summary>Without anybody who could ever act, the clock stops here instead of running for ever.</summary>
    private const int MostIdleTicks = 100_000;

    public void CalcOrder()
    {
        for (int ticks = 0; ticks < MostIdleTicks; ticks++)
        {
            mOrder.Clear();
            foreach (var unit in mUnits)
            {
                if (unit.IsDeadCondition() || !unit.IsEntry || unit is { Side: EUnitSide.Player, IsSub: true }) continue;
                if (unit.IsUnitCondition(EUnitCondition.Stop | EUnitCondition.Freeze)) continue;
                if (unit.IsBreakObj || unit.IsGimmick && unit.AI is null) continue;
                mOrder.Add(new OrderData { Unit = unit, IsCharged = unit.CheckChargeTimeFullOver() });
                if (unit.CastSkill is not null)
                    mOrder.Add(new OrderData { Unit = unit, IsCastSkill = true, IsCharged = unit.CheckCastTimeFullOver() });
            }
            foreach (var unit in mUnits) EnterIfReady(unit);
            if (mOrder.Exists(static order => order.CheckChargeTimeFullOver())) break;
            NextClockTime();
        }
        MySort.Sort(mOrder, CompareOrder);
    }

    public bool CheckEnableNextClockTime() => !mOrder.Exists(static order => order.CheckChargeTimeFullOver());

    public void NextClockTime()
    {
        mClockTime++;
        mClockTimeTotal++;
        if (TrickData.CheckClock(mClockTimeTotal)) Audience.TrapsChanged?.Invoke();
        foreach (var unit in mUnits)
        {
            unit.UpdateClockTime();
            EnterIfReady(unit);
        }
        foreach (var order in mOrder) order.UpdateChargeTime();
    }

    /// <summary>Which of two entries acts first, looking ahead until one is full: negative for the first.</summary>
    public int judgeSortOrder(OrderData src, OrderData dst)
    {
        while (true)
        {
            bool first = src.CheckChargeTimeFullOver(), second = dst.CheckChargeTimeFullOver();
            if (first && second)
            {
                int ahead = FillRatio(dst) - FillRatio(src);
                if (ahead != 0) return ahead;
                if (src.IsCastSkill && dst.IsCastSkill && src.Unit.CastIndex != dst.Unit.CastIndex)
                    return src.Unit.CastIndex < dst.Unit.CastIndex ? -1 : 1;
                if (src.IsCastSkill != dst.IsCastSkill) return src.IsCastSkill ? -1 : 1;
                return src.Unit.UnitIndex - dst.Unit.UnitIndex;
            }
            if (first) return -1;
            if (second) return 1;
            if (!Advance(src) & !Advance(dst)) return src.Unit.UnitIndex - dst.Unit.UnitIndex;
        }

        static int FillRatio(OrderData order) =>
            order.GetChargeTimeMax() == 0 ? 0 : (int)(order.GetChargeTime() * 1000L / order.GetChargeTimeMax());

        // A speed of 0 is no progress either, else two such units would never be decided.
        static bool Advance(OrderData order)
        {
            int before = order.GetChargeTime();
            return order.UpdateChargeTime() && order.GetChargeTime() != before;
        }
    }

    /// <summary>Brings a unit onto the map, as near to its place as there is room.</summary>
    public void EntryUnit(Unit unit)
    {
        if (GetCorrectDuplicatePosition(unit) is { } cell) (unit.x, unit.y) = (cell.x, cell.y);
        unit.SetUnitFlag(EUnitFlag.Entried | EUnitFlag.Reinforcement, true);
        unit.IsSub = false;
        Log<LogUnitEntry>().self = unit;
    }

    /// <summary>Everything that happens between two turns, up to the log that starts the next one.</summary>
    public void NextOrder(bool skipUpdates = false, bool sync = true, bool forceSync = false, bool judge = true)
    {
        bool afterPlayer = CurrentUnit is { OwnerPlayerIndex: > 0 };
        bool sameTurn = DtuFindActUnit(CurrentUnit) is { } acting && acting.IsUnitFlag(EUnitFlag.IsTurnNoChange);
        if (!skipUpdates)
        {
            foreach (var unit in mUnits.ToArray())
            {
                UpdateEntryTriggers(UnitEntryTypes.DecrementHp, unit);
                UpdateEntryTriggers(UnitEntryTypes.OnGridEnemy, unit);
                CheckWithDrawUnit(unit);
            }
            UpdateEntryTriggers(UnitEntryTypes.DecrementMember, null);
            UpdateEntryTriggers(UnitEntryTypes.DecrementUnit, null);
            UpdateCancelCastSkill();
            if (!sameTurn)
            {
                UpdateGimmickEventStart();
                UpdateGimmickEventTrick();
                Audience.TrapsChanged?.Invoke();
            }
        }
        if (judge && EndIfDecided()) return;
        CalcOrder();
        if (!skipUpdates && UpdateEntryByInfinitySpawn(mUnits)) CalcOrder();
        WeatherData.UpdateWeather(mUnits, mClockTimeTotal, CurrentRand);
        if (UseAutoSkills()) CalcOrder();
        if (!skipUpdates && UpdateSkillAutoHpJudge()) CalcOrder();
        CheckBreakObjKill();
        if (EndIfDecided()) return;
        foreach (var unit in mUnits) unit.RefreshMomentBuff(); // somebody may have come, or changed shape, beside others

        var head = CurrentOrderData!;
        if (IsMultiPlay && !sameTurn && (forceSync || sync && afterPlayer) &&
            GameManager.Instance is { AudienceMode: false, IsVSCpuBattle: false })
            Log<LogSync>();
        if (head.IsCastSkill) Log<LogCastSkillStart>();
        else Log<LogUnitStart>();
        mKillstreak = 0;
        mTargetKillstreakDict.Clear();
    }

    /// <summary>Begins the turns anew, as after a resume.</summary>
    public void StartOrder(bool sync = true, bool forceSync = false, bool judge = true)
    {
        using var call = Change();
        Logs.Reset();
        mResumeState = RESUME_STATE.NONE;
        WeatherData.IsExecuteUpdate = WeatherData.IsEntryConditionLog = false;
        NextOrder(true, sync, forceSync, judge);
        WeatherData.IsExecuteUpdate = WeatherData.IsEntryConditionLog = true;
        ClearAI();
    }

    public bool UpdateWeather() => WeatherData.UpdateWeather(mUnits, mClockTimeTotal, CurrentRand);

    /// <summary>The form in which a transformed unit stands on the map now.</summary>
    public Unit? DtuFindActUnit(Unit? unit)
    {
        while (unit is not null && unit.IsUnitFlag(EUnitFlag.UnitTransformed))
        {
            var from = unit;
            var next = mAllUnits.Find(other => other.DtuFromUnit == from && (!other.IsDead || other.IsUnitFlag(EUnitFlag.UnitTransformed)));
            if (next is null) break;
            unit = next;
        }
        return unit;
    }

    /// <summary>The unit that a transformed one was at first.</summary>
    public static Unit? DtuFindOrgUnit(Unit? unit)
    {
        while (unit is { DtuFromUnit: not null } && unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)) unit = unit.DtuFromUnit;
        return unit;
    }

    /// <summary>Ends casts that can no longer be paid.</summary>
    public void UpdateCancelCastSkill()
    {
        foreach (var unit in mUnits)
            if (unit.CastSkill is { } skill && unit.Gems < unit.GetSkillUsedCost(skill)) DropCast(unit);
    }

    private void EnterIfReady(Unit unit)
    {
        if (!unit.CheckEnableEntry()) return;
        EntryUnit(unit);
        if (!unit.IsBreakObj) mOrder.Add(new OrderData { Unit = unit });
    }

    // Judging runs the gauges ahead; they are put back afterwards.
    private int CompareOrder(OrderData src, OrderData dst)
    {
        var (charge1, cast1, charge2, cast2) = (src.Unit.ChargeTime, src.Unit.CastTime, dst.Unit.ChargeTime, dst.Unit.CastTime);
        int result = judgeSortOrder(src, dst);
        (src.Unit.ChargeTime, src.Unit.CastTime) = (charge1, cast1);
        (dst.Unit.ChargeTime, dst.Unit.CastTime) = (charge2, cast2);
        return result;
    }

    /// <summary>Ends the map when the battle is won, lost or drawn.</summary>
    private bool EndIfDecided()
    {
        if (GetQuestResult() is not (QuestResult.Win or QuestResult.Lose or QuestResult.Draw)) return false;
        CalcQuestRecord();
        MapEnd(false);
        return true;
    }
}
