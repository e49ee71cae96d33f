using Jx;

namespace VIDA;

public enum eTrickActionTiming
{
    UNKNOWN = 0,
    TURN_START = 1,
    TURN_END = 2,
}

/// <summary>What traps do to those who stand on them.</summary>
public partial class TrickData
{
    public static void ActionEffect(eTrickActionTiming action_timing, Unit? target, int grid_x, int grid_y, RandXorshift rand, LogMapTrick? log = null)
    {
        if (target is null || SearchEffect(grid_x, grid_y) is not { } trick || !trick.checkTarget(target, false) || target.IsJump) return;
        if (log is not null)
        {
            log.TrickData = trick;
            log.TargetInfoLists.Clear();
        }
        var units = trick.FindTargets(target, grid_x, grid_y);
        switch (action_timing)
        {
            case eTrickActionTiming.TURN_END:
                foreach (var unit in units) trick.Act(unit, rand, log);
                trick.decActionCount();
                break;
            case eTrickActionTiming.TURN_START:
                foreach (var unit in units) trick.actionBuff(unit, EffectCheckTimings.MomentStart, rand);
                break;
        }
    }

    /// <summary>Gives a unit what its cell has for those who stand there. What changes its steps it only takes before it goes.</summary>
    public static bool MomentBuff(Unit? target, int grid_x, int grid_y, EffectCheckTimings chk_timing)
    {
        if (target is null || SearchEffect(grid_x, grid_y) is not { mBuffEffect: { targets: { } buffs } } trick || !trick.checkTarget(target, false)) return false;
        bool moves = buffs.Exists(static buff => buff.paramType is ParamTypes.Mov or ParamTypes.Jmp);
        return chk_timing == (moves ? EffectCheckTimings.MomentStart : EffectCheckTimings.Moment) && trick.actionBuff(target, chk_timing, null);
    }

    public int CalcDamage(Unit target)
    {
        int amount = Amount(target);
        if (amount < 1) return 0;
        var status = target.CurrentStatus;
        int resist = status.ResistanceTo(TrickParam.AttackDetail);
        if (TrickParam.Elem != EElement.None) resist += status.element_resist[TrickParam.Elem];
        if (target.Element != EElement.None) resist += status[BattleBonus.UnitDefenseFire + (int)target.Element - 1];
        return Math.Max(amount - amount * resist / 100, 1);
    }

    public int CalcHeal(Unit target) => Math.Min(Amount(target), target.MaximumStatus.param.hp - target.CurrentStatus.param.hp);

    internal bool checkTarget(Unit unit, bool is_eff) => !TrickParam.IgnoreMovTypeList.Contains(unit.MovType) && (is_eff ? TrickParam.EffTarget : TrickParam.Target) switch
    {
        ESkillTarget.Self => unit == mCreateUnit,
        ESkillTarget.SelfSide => unit.Side == Side,
        ESkillTarget.SelfSideNotSelf => unit.Side == Side && unit != mCreateUnit,
        ESkillTarget.EnemySide => unit.Side != Side,
        ESkillTarget.UnitAll => true,
        ESkillTarget.NotSelf => mCreateUnit is not null && unit != mCreateUnit,
        _ => false,
    };

    private List<Unit> FindTargets(Unit target, int x, int y)
    {
        List<Unit> units = checkTarget(target, true) ? [target] : [];
        if (!TrickParam.IsAreaEff || Battle is not { CurrentMap: { } map } battle) return units;
        var area = battle.CreateScopeGridMap(x, y, TrickParam.EffShape, TrickParam.EffScope, TrickParam.EffHeight);
        for (int i = 0; i < map.Width; i++)
            for (int j = 0; j < map.Height; j++)
                if (area!.get(i, j) && battle.FindUnitAtGrid(i, j) is { } unit && !units.Contains(unit) && checkTarget(unit, true)) units.Add(unit);
        return units;
    }

    private void Act(Unit unit, RandXorshift rand, LogMapTrick? log)
    {
        var info = new LogMapTrick.TargetInfo { Target = unit };
        if (TrickParam.DamageType == eTrickDamageType.DAMAGE) actionDamage(unit, info);
        else if (TrickParam.DamageType == eTrickDamageType.HEAL) actionHeal(unit, info);
        actionCond(unit, rand, log is null ? null : info);
        actionKnockBack(unit, rand, info);
        if (unit.IsDead) Battle?.KbDeadUnitLists.Add(unit);
        log?.TargetInfoLists.Add(info);
    }

    private int Amount(Unit target) => TrickParam.CalcType == SkillParamCalcTypes.Scale
        ? (int)((long)TrickParam.DamageVal * target.MaximumStatus.param.hp / 100)
        : TrickParam.DamageVal;

    private void actionDamage(Unit unit, LogMapTrick.TargetInfo info)
    {
        int damage = CalcDamage(unit);
        if (damage < 1) return;
        unit.Damage(damage, true);
        Battle?.GimmickEventHpLower(unit);
        (info.IsEffective, info.Damage) = (true, damage);
    }

    private void actionHeal(Unit unit, LogMapTrick.TargetInfo info)
    {
        bool closed = unit.IsBeyondHealing;
        int heal = closed ? 0 : unit.CalcParamRecover(CalcHeal(unit));
        if (heal < 0) return;
        unit.Heal(heal);
        unit.CheckReleaseCondSlip(heal);
        (info.IsEffective, info.Heal) = (true, heal);
    }

    private void actionKnockBack(Unit unit, RandXorshift rand, LogMapTrick.TargetInfo info)
    {
        if (TrickParam.KnockBackRate == 0 || TrickParam.KnockBackVal == 0 || Battle is not { } battle) return;
        if (unit.IsDisableUnitCondition(EUnitCondition.DisableKnockback)) return;
        int rate = TrickParam.KnockBackRate - unit.CurrentStatus.enchant_resist[EnchantTypes.Knockback];
        if (rate <= 0 || rate <= 99 && rand.Get() % 100 >= rate) return;
        var back = unit.Direction < EUnitDirection.Auto ? Unit.ReverseDirection[(int)unit.Direction] : EUnitDirection.PositiveX;
        if (battle.GetGridKnockBack(unit, back, TrickParam.KnockBackVal, null, 0, 0) is not { } cell) return;
        (unit.x, unit.y) = (cell.x, cell.y);
        (info.KnockBackGrid, info.IsEffective) = (cell, true);
    }

    private bool actionBuff(Unit unit, EffectCheckTimings chk_timing, RandXorshift? rand)
    {
        if (mBuffEffect is not { param: { } param } effect || !effect.CheckEnableBuffTarget(unit)) return false;
        if (rand is not null && param.rate is >= 1 and <= 99 && rand.Get() % 100 > param.rate) return true;
        var parts = new BuffParts(effect, unit.Element);
        foreach (var (part, type, less, calc) in parts.Present())
        {
            var buff = new BuffAttachment(effect)
            {
                user = mCreateUnit, skilltarget = SkillEffectTargets.Self, CheckTiming = chk_timing, turn = 1, BuffType = type,
                IsNegativeValueIsBuff = less, CalcType = calc, UseCondition = param.cond,
            };
            parts[part].CopyTo(buff.status);
            unit.SetBuffAttachment(buff);
        }
        return true;
    }

    private void decActionCount()
    {
        if (TrickParam.ActionCount != 0 && --mRestActionCount < 1) RemoveEffect(this);
    }
}
