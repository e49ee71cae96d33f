/*
 * Runs one unit's turn from its upkeep to the call that passes the order on. BeginTurn does the
 * upkeep and may stop the turn by calling NextOrder or MapEnd; if it returns true, OpenTurn raises
 * the UnitStart and MapCommand flags. UnitStart runs both at once, UnitStartAsync with a pause
 * between. UnitEnd drops the flags, settles poison and slip, and calls NextOrder. A finished cast
 * goes through CastSkillStart and CastSkillEnd instead. A repeat turn, marked by IsTurnNoChange
 * and handed on as isOnceAgain, skips upkeep that is due once per turn.
 */
using System.Collections;

namespace VIDA;

/// <summary>A unit's turn: what happens before its command, and after it.</summary>
public sealed partial class BattleCore
{
    /// <summary>Begins the turn in two steps, so that the scene can show a frame between them.</summary>
    public IEnumerator UnitStartAsync()
    {
        // OpenTurn runs only when the iterator is advanced a second time, so the caller must drive
        // it to the end or the turn stays unopened.
        if (!BeginTurn()) yield break;
        yield return null;
        OpenTurn();
    }

    /// <summary>False when the turn does not take place: the order was worked out anew, or the battle is over.</summary>
    internal bool BeginTurn()
    {
        using var call = Enter(new(BattleStep.BeginTurn));
        DebugAssert(IsInitialized, "初期化済みのみコール可");
        DebugAssert(IsBattleFlag(EBattleFlag.MapStart), "マップ開始済みのみコール可");
        DebugAssert(!IsBattleFlag(EBattleFlag.UnitStart), "ユニット未開始のみコール可");
        var unit = CurrentUnit!;
        // The mark is used up here, so one request gives one repeat turn; isOnceAgain keeps the
        // answer for OpenTurn.
        bool again = unit.IsUnitFlag(EUnitFlag.IsTurnNoChange);
        unit.SetUnitFlag(EUnitFlag.IsTurnNoChange, false);
        unit.SetUnitFlag(EUnitFlag.isOnceAgain, again);
        StartIsAutoMulti = false;
        IsAutoBattle = RequestAutoBattle;
        if (!again && unit.IsPartyMember && CheckEnableSuspendSave())
        {
            int interval = GameManager.Instance.MasterParam.FixParam.SuspendSaveInterval;
            // An interval of 0 saves at each turn that gets here, and testing it first avoids a
            // division by zero. With 3 it saves at action counts 0, 3, 6 and so on.
            if (interval == 0 || ActionCountTotal % interval == 0) SaveSuspendData();
        }
        IsUnitRestart = false;
        // The checks stop at the first that is true. A repeat turn skips the form's countdown and
        // the bomb but still runs UpdateSkillAutoHpJudge.
        if (!again && DtuUpdateTurn(unit) || UpdateSkillAutoHpJudge() || !again && ExecuteCondBomb(unit))
        {
            NextOrder();
            IsUnitRestart = true;
            return false;
        }
        PrepareTurn(unit, again);
        if (CheckJudgeBattleActionCount())
        {
            // IsUnitRestart is still false here, so UnitStart returns false for a battle that is
            // over just as for a turn that opened.
            CalcQuestRecord();
            MapEnd(true);
            return false;
        }
        if (mQuestParam is { IsPreCalcResult: true } && unit.Side == EUnitSide.Player && !again) ArenaSubActionCount(1);
        UpdateSkillManipulate();
        ClearSkillManipulateList();
        ClearForceBombTarget();
        return true;
    }

    internal void OpenTurn()
    {
        using var call = Enter(new(BattleStep.OpenTurn));
        OpenCommand(CurrentUnit!, CurrentUnit!.IsUnitFlag(EUnitFlag.isOnceAgain));
    }

    /// <summary>Begins the turn at once; true when the order was worked out anew instead.</summary>
    public bool UnitStart()
    {
        if (BeginTurn()) OpenTurn();
        return IsUnitRestart;
    }

    public void NotifyMapCommand()
    {
        using var call = Enter(new(BattleStep.Ask));
        var unit = CurrentUnit!;
        unit.NotifyCommandStart();
        if (!unit.IsUnitFlag(EUnitFlag.Moved)) UpdateMoveMap(unit, mMoveMap!);
    }

    public void UnitEnd()
    {
        using var call = Enter(new(BattleStep.EndTurn));
        DebugAssert(IsInitialized, "初期化済みのみコール可");
        DebugAssert(IsBattleFlag(EBattleFlag.MapStart), "マップ開始済みのみコール可");
        DebugAssert(IsBattleFlag(EBattleFlag.UnitStart), "ユニット開始済みのみコール可");
        DebugAssert(CurrentOrderData is not null, "order == null");
        DebugAssert(CurrentUnit is not null, "self == null");
        var unit = CurrentUnit!;
        SetBattleFlag(EBattleFlag.UnitStart, false);
        SetBattleFlag(EBattleFlag.MapCommand, false);
        unit.NotifyActionEnd();
        foreach (var caster in mUnits) FollowTarget(caster);
        if (!unit.IsDeadCondition() && unit.IsUnitCondition(EUnitCondition.Poison)) SufferPoison(unit);
        // Death is asked about again because the poison may just have killed the unit.
        if (!unit.IsDeadCondition()) ExecuteCondSlip(unit);
        unit.NotifyActionEndAfter(mUnits);
        UpdateBattlePassiveSkill();
        NextOrder();
    }

    /// <summary>Ends the turn of a unit that can do nothing more; true when it ended.</summary>
    public bool ConditionalUnitEnd(bool ignoreMoveAndAction = false)
    {
        using var call = Enter(new(BattleStep.EndIfSpent, Sure: ignoreMoveAndAction));
        DebugAssert(IsInitialized, "初期化済みのみコール可");
        DebugAssert(IsBattleFlag(EBattleFlag.MapStart), "マップ開始済みのみコール可");
        DebugAssert(IsBattleFlag(EBattleFlag.UnitStart), "ユニット開始済みのみコール可");
        if (EndIfDecided()) return true;
        DebugAssert(CurrentUnit is not null, "unit == null");
        var unit = CurrentUnit!;
        if (unit.IsDead)
        {
            InternalLogUnitEnd();
            return true;
        }
        // With ignoreMoveAndAction a living unit keeps its turn even if it can do nothing; only a
        // decided battle or a death ends it then.
        if (unit.IsEnableMoveCondition() || unit.IsEnableActionCondition() || ignoreMoveAndAction) return false;
        CommandWait(false);
        return true;
    }

    /// <summary>Carries out the skill whose cast is done.</summary>
    public void CastSkillStart()
    {
        using var call = Enter(new(BattleStep.StartCast));
        var unit = CurrentUnit!;
        if (unit.CastSkill is { } skill)
        {
            // A target unit comes before a target cell, and the skill lands where that unit stands
            // now, not where it stood when the cast began. With neither, or without a skill, the
            // cast is cancelled and its end logged.
            if (unit.UnitTarget is { } target)
            {
                UseSkill(unit, target.x, target.y, skill, false, 0, 0, false);
                return;
            }
            if (unit.GridTarget is { } cell)
            {
                UseSkill(unit, cell.x, cell.y, skill, false, 0, 0, false);
                return;
            }
        }
        unit.CancelCastSkill();
        Log<LogCastSkillEnd>();
    }

    public void CastSkillEnd()
    {
        using var call = Enter(new(BattleStep.EndCast));
        ExecuteEventTriggerOnGrid(CurrentUnit!, EEventTrigger.Stop);
        NextOrder();
    }

    public bool ExecuteCondSlip(Unit unit) => ExecuteCondInternal(unit, EUnitCondition.Slip, false);

    /// <summary>Counts damage for the quest's missions.</summary>
    public void DamageReflectMission(Unit target, int damage)
    {
        // Hits of 30 and 50 on enemies give a total of 80 and a maximum of 50. On the player's
        // side only party members add to the damage taken and its count.
        if (damage < 1) return;
        if (target.Side == EUnitSide.Enemy)
        {
            mTotalDamages += damage;
            mMaxDamage = Math.Max(mMaxDamage, damage);
        }
        if (target is not { Side: EUnitSide.Player, IsPartyMember: true }) return;
        mTotalDamagesTaken += damage;
        mTotalDamagesTakenCount++;
    }

    /// <summary>
    /// The order matters: a trick on the cell may change health before the HP borders are looked
    /// at, and the move map is built only after the unit's state and the trick map are up to date.
    /// </summary>
    private void PrepareTurn(Unit unit, bool again)
    {
        DrawDamageSeed();
        ClearAI();
        if (!again) TrickData.ActionEffect(eTrickActionTiming.TURN_START, unit, unit.x, unit.y, CurrentRand!, null);
        UpdateUnitDyingTurn();
        UpdateUnitJudgeHPTurn();
        unit.NotifyActionStart(mUnits, again);
        UpdateSkillUseCondition();
        if (!again)
        {
            UpdateUnitCondition(unit);
            AutoHealSkill(unit);
        }
        ActuatedSneaking(unit);
        UpdateHelperUnits(unit);
        UpdateTrickMap(unit);
        UpdateMoveMap(unit, mMoveMap!);
        UpdateSafeMap(unit);
        InitSkillMap(unit);
        CacheClearForcedTargeting();
    }

    private void OpenCommand(Unit unit, bool again)
    {
        mHasEndedTurn = false;
        mKillstreak = 0;
        mTargetKillstreakDict.Clear();
        // SpendTurn sets this when the unit had walked before it changed form, so the repeat turn
        // gives no second walk.
        if (unit.IsUnitFlag(EUnitFlag.IsSaveCommandMove))
        {
            unit.SetCommandMoved();
            unit.SetUnitFlag(EUnitFlag.IsSaveCommandMove, false);
        }
        SetBattleFlag(EBattleFlag.UnitStart, true);
        SetBattleFlag(EBattleFlag.MapCommand, true);
        // A sentenced unit whose DeathCount is used up dies below instead of getting a command. A
        // repeat turn skips this test, as the first opening has already made it.
        if (again || unit.DeathCount > 0 || !unit.IsUnitCondition(EUnitCondition.DeathSentence))
        {
            if (!again && unit.IsPartyMember) mActionCounts[unit.IsNPC ? 1 : 0]++;
            Log<LogMapCommand>();
            return;
        }
        unit.CurrentStatus.param.hp = 0;
        Dead(KillerBy(unit, EUnitCondition.DeathSentence), unit, DeadTypes.DeathSentence);
        InternalLogUnitEnd();
    }

    /// <summary>Who laid the condition that kills a unit; itself when nobody did.</summary>
    private Unit KillerBy(Unit unit, EUnitCondition condition)
    {
        // The first user that TrySetBattleFinisher accepts is returned at once. If it refuses them
        // all, the last one in the list is named, so of P and then Q it is Q.
        Unit? last = null;
        foreach (var cond in unit.CondAttachments)
        {
            if (cond.user is null || !cond.ContainsCondition(condition)) continue;
            last = cond.user;
            if (TrySetBattleFinisher(cond.user)) return cond.user;
        }
        return last ?? unit;
    }

    // The area of a skill being cast moves with the unit that it is aimed at.
    private void FollowTarget(Unit caster)
    {
        if (caster is not { CastSkill: { } skill, UnitTarget: { } target, CastSkillGridMap: { } area } || caster.IsDeadCondition()) return;
        if (!mUnits.Contains(target)) return;
        area.fill(false);
        if (skill.IsAreaSkill()) CreateScopeGridMap(caster, caster.x, caster.y, target.x, target.y, skill, ref area);
        else if (area.isValid(target.x, target.y)) area.set(target.x, target.y, true);
        // The map went by ref and may have been replaced in the local variable, so it is stored
        // again on the caster.
        caster.CastSkillGridMap = area;
    }

    private void SufferPoison(Unit unit)
    {
        int damage = unit.GetPoisonDamage();
        unit.Damage(damage, true);
        GimmickEventHpLower(unit);
        DamageReflectMission(unit, damage);
        var log = Log<LogDamage>();
        (log.self, log.damage) = (unit, damage);
        if (!unit.IsDead) return;
        // Guts brings the unit back with 1 health, and no killer is sought. The damage has been
        // logged and counted for the missions by then, whether the unit survives or not.
        if (CheckGuts(unit))
        {
            unit.Heal(1);
            unit.UpdateBuffEffectTurnCount(EffectCheckTimings.GutsEnd, unit);
            unit.UpdateCondEffectTurnCount(EffectCheckTimings.GutsEnd, unit);
            return;
        }
        Dead(KillerBy(unit, EUnitCondition.Poison), unit, DeadTypes.Poison);
    }
}
