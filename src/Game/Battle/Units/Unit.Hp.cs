namespace VIDA;

public partial class Unit
{
    /// <summary>What the ordinary status shows of a boss's HP at most.</summary>
    public const int BOSS_PROVISIONAL_HP = 1_000_000_000;

    public long GetCurrentHP() => IsUseBossLongHP ? mBossLongCurHP : mCurrentStatus.param.hp;
    public long GetMaximumHP() => IsUseBossLongHP ? mBossLongMaxHP : mMaximumStatus.param.hp;
    public long GetBaseHP() => IsUseBossLongHP ? mBossLongBaseMaxHP : mUnitData.Status.param.hp;

    public void ReflectBossCurrentHP(bool is_reset = false)
    {
        if (!IsUseBossLongHP) return;
        InternalReflectBossCurrentHP();
        if (is_reset) mBossLongMaxHP = mBossLongBaseMaxHP;
    }

    public void AddBossCurrentHP(int value)
    {
        if (value == 0 || !IsUseBossLongHP) return;
        mBossLongCurHP = Math.Min(Math.Max(mBossLongCurHP + value, 0), mBossLongMaxHP);
        InternalReflectBossCurrentHP();
    }

    public void SetBossMaxHP(long max) => mBossLongBaseMaxHP = mBossLongMaxHP = mBossLongCurHP = max;

    public void Heal(int value)
    {
        mCurrentStatus.param.hp = (int)Math.Clamp((long)mCurrentStatus.param.hp + value, 0, mMaximumStatus.param.hp);
        AddBossCurrentHP(value);
    }

    public void Damage(int value, bool is_check_dying = false)
    {
        if (mSide == EUnitSide.Player) GlobalVars.MaxDamageInBattle = Math.Max(GlobalVars.MaxDamageInBattle, value);
        bool wasDying = IsDying();
        int hp = mCurrentStatus.param.hp;
        if (value > hp) mOverKillDamage = value - hp;
        mCurrentStatus.param.hp = Math.Max(hp - value, 0);
        AddBossCurrentHP(-value);
        if (is_check_dying && !wasDying && IsDying()) SetUnitFlag(EUnitFlag.ToDying, true);
        NoteHighestHp();
    }

    /// <summary>Ends the unit, whatever it had left.</summary>
    public void ForceDead()
    {
        mCurrentStatus.param.hp = 0;
        (mDeathCount, mChargeTime) = (0, 0);
        CancelCastSkill();
        CancelProtect(null);
        CancelForcedTargeting();
        SetUnitFlag(EUnitFlag.EntryDead, true);
        mBuffAttachments.RemoveAll(static buff => !buff.IsLasting);
        mCondAttachments.RemoveAll(static cond => !cond.IsLasting);
        UpdateBuffEffects();
        UpdateCondEffects();
    }

    public void SetDeathCount(int count) => mDeathCount = count;

    /// <summary>A heal as the unit's own recovery lets it in.</summary>
    public int CalcParamRecover(int value) => mCurrentStatus.param.rec < 1 ? 0 : (int)((long)value * mCurrentStatus.param.rec / 100);

    /// <summary>What poison takes this turn: at least 1.</summary>
    public int GetPoisonDamage()
    {
        int rate = 0, fix = 0;
        bool found = false;
        foreach (var cond in Suffered(EUnitCondition.Poison))
        {
            int r = Strongest(cond, static param => param.v_poison_rate), f = Strongest(cond, static param => param.v_poison_fix);
            if (r == 0 && f == 0) r = FixParam.PoisonDamageRate;
            if (cond.user is { } user)
            {
                int bonus = user.CurrentStatus.bonus[BattleBonus.PoisonDamage];
                if (r != 0) r += bonus;
                if (f != 0) f += f * bonus / 100;
            }
            (rate, fix, found) = (Math.Max(rate, r), Math.Max(fix, f), true);
        }
        if (!found) rate = FixParam.PoisonDamageRate;
        return Math.Max(fix, Math.Max(Percent(mMaximumStatus.param.hp, rate), 1));
    }

    public int GetParalyseRate()
    {
        if (!IsUnitCondition(EUnitCondition.Paralysed)) return 0;
        int best = 0;
        bool found = false;
        foreach (var cond in Suffered(EUnitCondition.Paralysed))
        {
            int rate = Strongest(cond, static param => param.v_paralyse_rate);
            (best, found) = (Math.Max(best, rate == 0 ? FixParam.ParalysedRate : rate), true);
        }
        return found ? best : FixParam.ParalysedRate;
    }

    public int GetAutoHpHealValue()
    {
        if (IsBeyondHealing) return 0;
        int heal = AutoHeal(EUnitCondition.AutoHeal, mMaximumStatus.param.hp, FixParam.HpAutoHealRate,
            static param => param.v_auto_hp_heal, static param => param.v_auto_hp_heal_fix);
        return IsSleepingWell ? heal + GetGoodSleepHpHealValue() : heal;
    }

    /// <summary>The conditions by which a turn gives back HP.</summary>
    internal EUnitCondition HealingConditions => mCurrentCondition & (IsSleepingWell ? EUnitCondition.AutoHeal | EUnitCondition.GoodSleep : EUnitCondition.AutoHeal);

    public int GetAutoMpHealValue()
    {
        int heal = mAutoJewel + AutoHeal(EUnitCondition.AutoJewel, mMaximumStatus.param.mp, FixParam.MpAutoHealRate,
            static param => param.v_auto_mp_heal, static param => param.v_auto_mp_heal_fix);
        return IsSleepingWell ? heal + GetGoodSleepMpHealValue() : heal;
    }

    public bool CheckAutoHpHeal() => GetAutoHpHealValue() > 0;
    public bool CheckAutoMpHeal() => GetAutoMpHealValue() > 0;

    public EElement GetWeakElement() => UnitParam.WeakElements[(int)Element];

    /// <summary>Whether the beaten unit gives up its drop now.</summary>
    public bool CheckItemDrop(bool waitDirection = false)
    {
        if (mSide == EUnitSide.Player) return false;
        if (UnitType == EUnitType.BreakObj) return IsDead;
        if (IsUnitFlag(EUnitFlag.UnitTransformed | EUnitFlag.IsDynamicTransform)) return false; // it stands there in another form, or is one
        bool beaten = UnitType == EUnitType.Unit ? IsDead : IsDisableGimmick() && mEventTrigger is { EventType: EEventType.Treasure };
        if (!beaten || IsUnitFlag(EUnitFlag.UnitWithdraw) && !mIsWithdrawDrop) return false;
        if (!waitDirection) return true;
        bool shown = UnitType == EUnitType.Unit && BattleCore.Current?.Audience.SeenAt?.Invoke(this) is not null;
        return !shown && !mDropDirection;
    }

    /// <summary>Whether another unit is an enemy, as this one sees it: charm and zombies turn sides around.</summary>
    public bool CheckEnemySide(Unit target)
    {
        const EUnitCondition turned = EUnitCondition.Charm | EUnitCondition.Zombie;
        if (target == this) return false;
        if (!IsUnitCondition(turned)) return mSide != target.mSide;
        return !target.IsUnitCondition(turned) && mSide == target.mSide;
    }

    private bool IsSleepingWell => IsUnitCondition(EUnitCondition.Sleep) && IsUnitCondition(EUnitCondition.GoodSleep);

    private IEnumerable<CondAttachment> Suffered(EUnitCondition condition) => mCondAttachments.Where(cond => cond.IsFailCondition() && cond.ContainsCondition(condition));

    /// <summary>The records that give a condition its strength: of the skill for its targets, for its user, or of a trap.</summary>
    private IEnumerable<CondEffectParam> RecordsOf(CondAttachment cond)
    {
        if (cond.skill is not { } skill)
        {
            if (cond.Param is { } param) yield return param;
            yield break;
        }
        if (skill.GetCondEffect(SkillEffectTargets.Target)?.param is { } target) yield return target;
        if (cond.user == this && skill.GetCondEffect(SkillEffectTargets.Self)?.param is { } own) yield return own;
    }

    private int Strongest(CondAttachment cond, Func<CondEffectParam, int> value) => RecordsOf(cond).Select(value).Append(0).Max();

    private int AutoHeal(EUnitCondition condition, int maximum, int usualRate, Func<CondEffectParam, int> rate, Func<CondEffectParam, int> fix)
    {
        if (!IsUnitCondition(condition)) return 0;
        int best = -1;
        foreach (var cond in Suffered(condition))
        {
            int heal = RecordsOf(cond).Select(param => Math.Max(Percent(maximum, rate(param)), fix(param))).Append(0).Max();
            best = Math.Max(best, heal == 0 ? Percent(maximum, usualRate) : heal);
        }
        return best < 0 ? Percent(maximum, usualRate) : best;
    }

    // A boss's HP times a hundred need more than 32 bits.
    private static int Percent(int of, int rate) => (int)((long)of * rate / 100);
}
