namespace VIDA;

/// <summary>
/// Every tick of the battle's clock fills a unit's charge by its speed; full, it may act. A skill that takes time fills a clock
/// of its own. Updates must do nothing but add: the engine runs them on trial and puts the times back.
/// </summary>
public partial class Unit
{
    /// <summary>The order number of the next cast, over all units.</summary>
    [ThreadStatic] public static int UNIT_CAST_INDEX;

    private bool IsClockStopped => IsUnitCondition(EUnitCondition.Stop | EUnitCondition.Freeze);

    public int ChargeTimeMax => ClockMaximum(BattleBonus.ChargeTimeRate);
    public int CastTimeMax => ClockMaximum(BattleBonus.CastTimeRate);

    /// <summary>What a tick does besides charging: waiting units come nearer, buffs and conditions run down.</summary>
    public void UpdateClockTime()
    {
        if (!IsEntry) mWaitEntryClock = Math.Max(mWaitEntryClock - 1, 0);
        UpdateBuffEffectTurnCount(EffectCheckTimings.ClockCountUp, this);
        UpdateCondEffectTurnCount(EffectCheckTimings.ClockCountUp, this);
        UpdateBuffEffects();
        UpdateCondEffects();
    }

    public int GetChargeSpeed()
    {
        if (IsClockStopped) return 0;
        int speed = mCurrentStatus.param.spd;
        if (IsUnitCondition(EUnitCondition.Fast))
            speed += speed * ClockChange(EUnitCondition.Fast, FixParam.DefaultClockUpValue, static param => param.v_fast) / 100;
        if (IsUnitCondition(EUnitCondition.Slow))
            speed -= speed * ClockChange(EUnitCondition.Slow, FixParam.DefaultClockDownValue, static param => param.v_slow) / 100;
        return speed;
    }

    public bool UpdateChargeTime()
    {
        if (IsClockStopped || mCastSkill?.SkillParam.IsNoChargeCalcCT() == true) return false;
        mChargeTime += GetChargeSpeed();
        return true;
    }

    public bool CheckChargeTimeFullOver() => !IsClockStopped && mChargeTime >= ChargeTimeMax;

    public int GetCastSpeed() => GetCastSpeed(mCastSkill);

    public int GetCastSpeed(SkillData? skill)
    {
        if (IsClockStopped || skill is null) return 0;
        int speed = skill.CastSpeed;
        if (IsUnitCondition(EUnitCondition.Fast)) speed += speed * 50 / 100;
        if (IsUnitCondition(EUnitCondition.Slow)) speed -= speed * 50 / 100;
        return speed;
    }

    public bool UpdateCastTime()
    {
        if (mCastSkill is null || IsClockStopped) return false;
        mCastTime += GetCastSpeed();
        return true;
    }

    public bool CheckCastTimeFullOver() => !IsClockStopped && mCastSkill is not null && mCastTime >= CastTimeMax;

    public void SetCastTime(int time) => mCastTime = time;

    /// <summary>Begins to cast.</summary>
    public void SetCastSkill(SkillData skill, Unit? unit, Grid? grid)
    {
        mCastSkill = skill;
        mCastTime = 0;
        mCastIndex = UNIT_CAST_INDEX++;
        (mUnitTarget, mGridTarget, mCastSkillGridMap) = (unit, grid, null);
    }

    /// <summary>Puts the cast aside while another skill is carried out.</summary>
    public void PushCastSkill() => (mPushCastSkill, mCastSkill) = (mCastSkill, null);

    public void PopCastSkill()
    {
        if (mPushCastSkill is not null) (mCastSkill, mPushCastSkill) = (mPushCastSkill, null);
    }

    /// <summary>What the turn costs: more for who moved or acted.</summary>
    public void ChargeTimeDec()
    {
        mChargeTime -= FixParam.ChargeTimeDecWait;
        if (IsCommandFlag(EUnitCommandFlag.Move)) mChargeTime -= FixParam.ChargeTimeDecMove;
        if (IsCommandFlag(EUnitCommandFlag.Action)) mChargeTime -= FixParam.ChargeTimeDecAction;
        mChargeTime = Math.Max(mChargeTime, 0);
    }

    private int ClockMaximum(BattleBonus rate)
    {
        if (GameManager.Instance?.MasterParam?.FixParam is not { } fix) return 1;
        long most = fix.ChargeTimeMax;
        return (int)Math.Max(most + most * mCurrentStatus.bonus[rate] / 100, 1);
    }

    // A condition without skill and record sets the change to the default, even below what came before.
    private int ClockChange(EUnitCondition condition, int otherwise, Func<CondEffectParam, int> value)
    {
        int change = 0;
        foreach (var cond in Suffered(condition))
            change = cond.skill is null && cond.Param is null ? Math.Abs(otherwise) : Math.Max(change, Strongest(cond, param => Math.Abs(value(param))));
        return change == 0 ? Math.Abs(otherwise) : change;
    }
}
