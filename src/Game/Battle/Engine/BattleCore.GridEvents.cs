/*
 * Runs the events of things on cells and the traps that act at the end of a turn.
 * ExecuteEventTriggerOnGrid finds the thing under a unit and hands it to GridEventStart, which
 * asks Fires, and through it Leaves, whether the trigger holds before it withdraws the thing or
 * calls RunGridEvent. TrickActionEndEffect is a separate path that follows units from trap to trap
 * while they are pushed, with Survives settling each hit. Deaths on both paths go through Dead,
 * with no killer named.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Things on cells that units set off, and traps that act when a turn ends.</summary>
public sealed partial class BattleCore
{
    public bool ExecuteEventTriggerOnGrid(Unit unit, EEventTrigger trigger)
    {
        using var call = Enter(new(BattleStep.Touch, OtherX: (int)trigger));
        // True when an event really ran. The checks go from left to right, so no thing is looked
        // up unless the trigger check passes.
        return CheckGridEventTrigger(unit, trigger) && FindGimmickAtGrid(GetUnitGridPosition(unit)) is { } thing && GridEventStart(unit, thing, trigger);
    }

    public bool GridEventStart(Unit? self, Unit? target, EEventTrigger type, SkillParam? skill_param = null)
    {
        // A forecast must stop here, since what follows uses up triggers, gives gems and counts
        // wins.
        if (self is null || target is null || self.IsUnitFlag(EUnitFlag.IsTurnNoChange) || IsBattleFlag(EBattleFlag.PredictResult)) return false;
        if (!target.CheckEventTrigger(type) || target.EventTrigger is not { } trigger) return false;
        if (!Fires(self, target, trigger, skill_param)) return false;

        // Remembered so that Dead is called below for a unit that fell through this event, and not
        // again for one already dead.
        bool wasDead = self.IsDead;
        if (trigger.EventType == EEventType.Withdraw) UnitWithdraw(target);
        else RunGridEvent(self, target, trigger);
        target.DecrementTriggerCount();
        // Count is read after the decrement. A chest or gem that is used up counts like a fallen
        // enemy for units waiting to enter.
        if (trigger.EventType is EEventType.Treasure or EEventType.Gem && trigger.Count == 0)
            UpdateEntryTriggers(UnitEntryTypes.DeadEnemy, target, null);
        // Setting off a thing by command takes the unit's action for the turn.
        if (trigger.Trigger == EEventTrigger.ExecuteOnGrid)
        {
            self.SetUnitFlag(EUnitFlag.Action, true);
            self.SetCommandFlag(EUnitCommandFlag.Action, true);
        }
        if (!wasDead && self.IsDead) Dead(null, self, DeadTypes.Damage);
        return true;
    }

    /// <summary>Lets the traps under a unit act. They may push it, or others, onto further traps.</summary>
    public void TrickActionEndEffect(Unit? unit, bool is_update_buff, bool is_reinforcement)
    {
        if (unit is null || unit.IsUnitFlag(EUnitFlag.IsTurnNoChange) || !TrickData.IsOnEffect(unit, is_reinforcement)) return;
        List<Unit> arrived = [unit];
        bool moved = false;
        while (arrived.Count > 0)
        {
            // All cells of a unit are looked at, so one of size 2 by 1 gives two. ToArray fixes
            // the list before arrived is cleared and before any trap pushes units about.
            var steps = (from one in arrived
                         from i in Enumerable.Range(0, one.SizeX * one.SizeY)
                         let offset = GetBigUnitOffsetPos(one, i)
                         let at = (Unit: one, X: one.x + offset.X, Y: one.y + offset.Y)
                         where TrickData.SearchEffect(at.X, at.Y) is not null
                         select at).ToArray();
            arrived.Clear();
            foreach (var (one, x, y) in steps)
            {
                var log = Log<LogMapTrick>();
                TrickData.ActionEffect(eTrickActionTiming.TURN_END, one, x, y, CurrentRand!, log);
                KbDeadUnitLists.Clear(); // nobody was thrown where one fell: guts may raise that one again
                foreach (var hit in log.TargetInfoLists.ToArray())
                {
                    // Survives comes first because it also books the damage and handles the death.
                    // A unit that was pushed and lives is looked at once in the next round,
                    // however many hits pushed it.
                    if (Survives(hit, log) && hit.KnockBackGrid is not null && !arrived.Contains(hit.Target)) arrived.Add(hit.Target);
                }
            }
            moved |= arrived.Count > 0;
        }
        // Moment buffs are renewed only if somebody was pushed, and after the last push.
        if (is_update_buff && moved) unit.RefreshMomentBuff(mUnits);
    }

    private bool Fires(Unit self, Unit target, EventTrigger trigger, SkillParam? skill)
    {
        bool decides = trigger.EventType is EEventType.Win or EEventType.Lose; // those are asked when the battle is judged
        // The order of the cases matters: the withdraw test is reached after the first two, and
        // any trigger left over fires without further conditions.
        return trigger.Trigger switch
        {
            EEventTrigger.HpDownBorder => !decides && HasSunkTo(target, trigger.IntValue),
            EEventTrigger.Dead => !decides && target.IsDead,
            _ when trigger.IsTriggerWithdraw => trigger.EventType == EEventType.Withdraw && !target.IsDead && Leaves(self, target, trigger, skill),
            _ => true,
        };
    }

    /// <summary>
    /// Looks at the units that the tag means. Those that fell are counted, while for the other
    /// triggers a single living one that meets the condition is enough.
    /// </summary>
    private bool Leaves(Unit self, Unit target, EventTrigger trigger, SkillParam? skill)
    {
        bool fallen = trigger.Trigger == EEventTrigger.WdDeadUnit;
        var watched = mUnits.FindAll(unit => (!unit.IsGimmick || unit.IsBreakObj) && unit.IsEntry && !unit.IsSub && CheckMatchUniqueName(unit, trigger.Tag) &&
            (fallen ? HasFallen(unit) && !unit.IsUnitFlag(EUnitFlag.UnitWithdraw) : !unit.IsDead));
        // At least one must have fallen, even when IntValue is 0. Units that withdrew don't count
        // as fallen.
        if (fallen) return watched.Count > 0 && watched.Count >= trigger.IntValue;
        // When the tag finds nobody, the thing watches itself.
        if (watched.Count == 0) watched.Add(target);
        switch (trigger.Trigger)
        {
            case EEventTrigger.WdHpDownRate: return watched.Exists(unit => HasSunkTo(unit, trigger.IntValue));
            case EEventTrigger.WdHpDownValue: return watched.Exists(unit => unit.CurrentStatus.param.hp <= trigger.IntValue);
            // Each continue raises the bar: an IntValue of 3 needs 3 actions at first and 6 after
            // one continue.
            case EEventTrigger.WdElapsedTurn: return watched.Exists(unit => unit.ActionCount >= trigger.IntValue * (mContinueCount + 1));
            case EEventTrigger.WdUsedSkill: return watched.Contains(self) && skill is not null && trigger.StrValue == skill.iname;
            case EEventTrigger.WdStandbyGrid:
                // Expects a cell such as "4,7". Fewer than two parts, or parts that aren't
                // numbers, never match, and further parts are ignored.
                string[] parts = (trigger.StrValue ?? "").Split(',');
                return parts.Length >= 2 && int.TryParse(parts[0], CultureInfo.InvariantCulture, out int x) &&
                       int.TryParse(parts[1], CultureInfo.InvariantCulture, out int y) && watched.Exists(unit => unit.x == x && unit.y == y);
            default: return false;
        }
    }

    /// <summary>
    /// The border itself counts. With a maximum of 250 and 33 percent it is 82, so 82 HP is low
    /// enough and 83 is not. The long keeps the product from overflowing.
    /// </summary>
    private static bool HasSunkTo(Unit unit, int percent) => (long)unit.MaximumStatusHp * percent / 100 >= unit.CurrentStatus.param.hp;

    private void RunGridEvent(Unit self, Unit target, EventTrigger trigger)
    {
        var log = Log<LogMapEvent>();
        log.self = self;
        log.target = target;
        log.type = trigger.EventType;
        log.gimmick = trigger.GimmickType;
        // Other types leave just the log entry here. Win and Lose raise a counter and don't end
        // the battle themselves.
        switch (trigger.EventType)
        {
            case EEventType.Gem:
                AddGems(self, GameManager.Instance.MasterParam.FixParam.GemsGainValue);
                trigger.ExecuteGimmickEffect(target, self, log);
                break;
            case EEventType.Lose:
                mLoseTriggerCount++;
                break;
            case EEventType.Win:
                mWinTriggerCount++;
                break;
        }
    }

    /// <summary>
    /// Books the damage, then settles whether the unit goes on. CheckGuts may draw a number, so it
    /// is asked only for a unit without HP.
    /// </summary>
    private bool Survives(LogMapTrick.TargetInfo hit, LogMapTrick log)
    {
        DamageReflectMission(hit.Target, hit.Damage);
        if (!hit.Target.IsDead) return true;
        if (CheckGuts(hit.Target))
        {
            hit.Target.Heal(1);
            CountTurns(hit.Target, EffectCheckTimings.GutsEnd, hit.Target);
            return true;
        }
        Dead(null, hit.Target, DeadTypes.Damage);
        // The trap has no killer to give to Dead, so its creator is offered as the one who
        // finished the battle.
        TrySetBattleFinisher(log.TrickData?.CreateUnit);
        return false;
    }
}
