namespace VIDA;

/// <summary>
/// Works out a unit's numbers from its record, the map's buff and everything that lies on it. Percents of ordinary buffs don't
/// add up: the strongest counts. Cards are kept apart and give either their amount or their percents, whichever is more.
/// </summary>
public partial class Unit
{
    // Shared by all units of a thread, and filled anew by every calculation.
    [field: ThreadStatic] private static BaseStatus BuffWorkStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus BuffWorkScaleStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus DebuffWorkScaleStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus PassiveWorkScaleStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus BuffDupliScaleStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus DebuffDupliScaleStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus BuffConceptCardStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus DebuffConceptCardStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus BuffConceptCardScaleStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus DebuffConceptCardScaleStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus DupliConceptCardStatus => field ??= new();

    [field: ThreadStatic]
    private static BaseStatus[] WorkBlocks => field ??=
    [
        BuffWorkStatus, BuffWorkScaleStatus, DebuffWorkScaleStatus, PassiveWorkScaleStatus, BuffDupliScaleStatus, DebuffDupliScaleStatus,
        BuffConceptCardStatus, DebuffConceptCardStatus, BuffConceptCardScaleStatus, DebuffConceptCardScaleStatus, DupliConceptCardStatus,
    ];

    /// <summary>Starts the unit's numbers from its record and the quest's map buff.</summary>
    public void SetupStatus()
    {
        var status = new BaseStatus(mUnitData.Status);
        if (!IsBreakObj && CurrentQuest?.MapBuff is { Length: > 0 } mapBuff &&
            BuffEffect.CreateBuffEffect(GameManager.Instance.MasterParam.GetBuffEffectParam(mapBuff), 0, 0) is { } effect &&
            effect.CheckEnableBuffTarget(this, force_custom_targets_check: true))
            ApplyBuff(status, effect);
        status.CopyTo(mMaximumStatusWithMap);
        status.CopyTo(mMaximumStatus);
        status.CopyTo(mCurrentStatus);
        mMaximumStatusHp = mMaximumStatus.param.hp;
    }

    /// <summary>
    /// Works everything out again. HP and gems stay what they were, within their new maximum; a forecast leaves them even above
    /// it. At the beginning of a battle the unit gets full HP and its first gems.
    /// </summary>
    public void CalcCurrentStatus(bool is_initialized = false, bool is_predict = false)
    {
        int hp = mCurrentStatus.param.hp;
        short mp = mCurrentStatus.param.mp;
        foreach (var block in WorkBlocks) block.Clear();
        mAutoJewel = 0;
        mMaximumStatusWithMap.CopyTo(mMaximumStatus);
        int dead = BattleCore.Current is { } battle ? battle.GetDeadCountEnemy() : 0;

        ForgetCalculated();
        bool card = SumBuffs(later: false, dead);
        ApplyProvisionally(card); // buffs that ask for the unit's HP need a maximum to compare with
        card |= SumBuffs(later: true, dead);
        mMaximumStatusWithMap.CopyTo(mMaximumStatus);
        ForgetCalculated();

        AddConditionPenalties();
        BuffWorkScaleStatus.Add(DebuffWorkScaleStatus);
        BuffWorkScaleStatus.Add(PassiveWorkScaleStatus);
        if (card)
        {
            AddCards(BuffConceptCardStatus, DebuffConceptCardStatus, BuffConceptCardScaleStatus, DebuffConceptCardScaleStatus, BuffWorkScaleStatus);
        }
        mMaximumStatus.Add(BuffWorkStatus);
        mMaximumStatus.AddRate(BuffWorkScaleStatus);
        mMaximumStatus.param.ApplyMinVal();
        mMaximumStatus.CopyTo(mCurrentStatus);
        mAutoJewel = mCurrentStatus.bonus[BattleBonus.AutoJewel];

        if (is_initialized) mCurrentStatus.param.mp = (short)GetStartGems();
        else if (is_predict) (mCurrentStatus.param.hp, mCurrentStatus.param.mp) = (hp, mp);
        else
        {
            mCurrentStatus.param.hp = Math.Min(hp, mMaximumStatus.param.hp);
            mCurrentStatus.param.mp = Math.Min(mp, mMaximumStatus.param.mp);
        }
        ReflectBossCurrentHP(is_reset: true);
        mMaximumStatusHp = mMaximumStatus.param.hp;
        ReflectMhmDamage();

        mShields.RemoveAll(static shield => shield.hp == 0 && shield.skill_param?.IsShieldReset() != true);
        if (mRageTarget is not null && mRageTarget.IsDeadCondition()) CureCondEffects(EUnitCondition.Rage, updated: true, forced: true);
        foreach (var protect in mProtects.FindAll(static protect => protect.value < 1)) CancelProtect(protect);
        UpdateAllSkillUseCount(0);
    }

    private void ForgetCalculated()
    {
        foreach (var buff in mBuffAttachments) buff.IsCalculated = false;
    }

    private bool SumBuffs(bool later, int dead)
    {
        bool card = false;
        foreach (var buff in mBuffAttachments)
            if (buff.IsCalcLaterCondition == later && !buff.IsPredictIgonre) card |= CalcBuffStatus(buff, dead);
        return card;
    }

    private void ApplyProvisionally(bool card)
    {
        var scale = new BaseStatus(BuffWorkScaleStatus);
        scale.Add(DebuffWorkScaleStatus);
        scale.Add(PassiveWorkScaleStatus);
        if (card)
        {
            AddCards(new(BuffConceptCardStatus), new(DebuffConceptCardStatus), new(BuffConceptCardScaleStatus),
                new(DebuffConceptCardScaleStatus), scale);
        }
        mMaximumStatus.Add(BuffWorkStatus);
        mMaximumStatus.AddRate(scale);
    }

    private void AddCards(BaseStatus buff, BaseStatus debuff, BaseStatus buffScale, BaseStatus debuffScale, BaseStatus scale)
    {
        buff.ChoiceHighest(buffScale, mMaximumStatus);
        debuff.ChoiceLowest(debuffScale, mMaximumStatus);
        scale.Add(buffScale);
        scale.Add(debuffScale);
        mMaximumStatus.Add(buff);
        mMaximumStatus.Add(debuff);
    }

    private void AddConditionPenalties()
    {
        if (IsUnitCondition(EUnitCondition.Blindness))
        {
            var (hit, avoid) = Penalty(EUnitCondition.Blindness, static param => (param.v_blink_hit, param.v_blink_avo),
                (FixParam.BlindnessHitRate, FixParam.BlindnessAvoidRate));
            BuffWorkStatus.bonus[BattleBonus.HitRate] += (short)hit;
            BuffWorkStatus.bonus[BattleBonus.AvoidRate] += (short)avoid;
        }
        if (IsUnitCondition(EUnitCondition.Berserk))
        {
            var (attack, defence) = Penalty(EUnitCondition.Berserk, static param => (param.v_berserk_atk, param.v_berserk_def),
                (FixParam.BerserkAtkRate, FixParam.BerserkDefRate));
            var scale = PassiveWorkScaleStatus.param;
            scale.atk += (short)attack;
            scale.mag += (short)attack;
            scale.def += (short)defence;
            scale.mnd += (short)defence;
        }
    }

    // Of several such conditions the one that changes most counts.
    private (int, int) Penalty(EUnitCondition condition, Func<CondEffectParam, (int, int)> values, (int First, int Second) usual)
    {
        (int, int) best = (0, 0);
        bool found = false;
        foreach (var cond in Suffered(condition))
        {
            (int, int) own = (0, 0);
            found |= condition == EUnitCondition.Berserk || cond.skill is null;
            if (cond.skill is null && cond.Param is null) own = usual;
            foreach (var param in RecordsOf(cond))
            {
                var (first, second) = values(param);
                found = true;
                var pair = (first != 0 ? first : usual.First, second != 0 ? second : usual.Second);
                if (Size(pair) > Size(own)) own = pair;
            }
            if (Size(own) > Size(best)) best = own;
        }
        return found ? best : usual;

        static int Size((int First, int Second) pair) => Math.Abs(pair.First) + Math.Abs(pair.Second);
    }
}
