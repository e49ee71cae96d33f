/*
 * Answers yes-or-no questions about a skill record, independent of any rank. One group reads
 * single bits of mFlags through Is; the others compare the skill's type, effect, target, range or
 * shape with fixed sets of values. IsJudgeHp also needs a unit's HP, and IsAdvantage consults the
 * master data for a skill that sets a trap, counting a trap without a record as welcome.
 */
namespace VIDA;

public partial class SkillParam
{
    private const SkillParamCalcTypes Percent = SkillParamCalcTypes.Scale;

    public bool IsEnableChangeRange() => Is(eSkillFlags.EnableChangeRange);
    public bool IsPierce() => Is(eSkillFlags.PierceAttack);
    public bool IsCutin() => Is(eSkillFlags.ExecuteCutin);
    public bool IsBattleSkill() => Is(eSkillFlags.ExecuteInBattle);
    public bool IsEnableHeightParamAdjust() => Is(eSkillFlags.EnableHeightParamAdjust);
    public bool IsEnableUnitLockTarget() => Is(eSkillFlags.EnableUnitLockTarget);
    public bool IsCastBreak() => Is(eSkillFlags.CastBreak);
    public bool IsJewelAttack() => Is(eSkillFlags.JewelAttack);
    public bool IsForceHit() => Is(eSkillFlags.ForceHit);
    public bool IsSuicide() => Is(eSkillFlags.Suicide);
    public bool IsSubActuate() => Is(eSkillFlags.SubActuate);
    public bool IsFixedDamage() => Is(eSkillFlags.FixedDamage);
    public bool IsForceUnitLock() => Is(eSkillFlags.ForceUnitLock);
    public bool IsAllDamageReaction() => Is(eSkillFlags.AllDamageReaction);
    public bool IsShieldReset() => Is(eSkillFlags.ShieldReset);
    public bool IsIgnoreElement() => Is(eSkillFlags.IgnoreElement);
    public bool IsPrevApply() => Is(eSkillFlags.PrevApply);
    public bool IsMhmDamage() => Is(eSkillFlags.MhmDamage);
    public bool IsAcSelf() => Is(eSkillFlags.AcSelf);
    public bool IsAcReset() => Is(eSkillFlags.AcReset);
    public bool IsHitTargetNumDiv() => Is(eSkillFlags.HitTargetNumDiv);
    public bool IsNoChargeCalcCT() => Is(eSkillFlags.NoChargeCalcCT);
    public bool IsJumpBreak() => Is(eSkillFlags.JumpBreak);
    public bool IsObstReaction() => Is(eSkillFlags.ObstReaction);
    public bool IsNoUsedJewelBuff() => Is(eSkillFlags.NoUsedJewelBuff);
    public bool IsAiNoAutoTiming() => Is(eSkillFlags.AiNoAutoTiming);
    public bool IsCritical => Is(eSkillFlags.Critical);
    public bool IsJewelAbsorb => Is(eSkillFlags.JewelAbsorb);
    public bool IsMpUseAfter() => Is(eSkillFlags.MpUseAfter);
    public bool IsNoUseForArena() => Is(eSkillFlags.IsNoUseForArena);
    public bool IsNoDispInvalid() => Is(eSkillFlags.IsNoDispInvalid);
    public bool IsPreemptBuffRemoveSkill() => Is(eSkillFlags.PreemptBuffRemove);
    public bool IsSkillForceBomb() => Is(eSkillFlags.IsForceBomb);

    public bool IsTargetGridNoUnit => target == ESkillTarget.GridNoUnit;
    public bool IsTargetValidGrid => target == ESkillTarget.ValidGrid;
    /// <summary>
    /// A teleport that happens before the skill counts only if the skill is not aimed at an empty
    /// cell.
    /// </summary>
    public bool IsTargetTeleport => TeleportType == eTeleportType.BeforeSkill && target != ESkillTarget.GridNoUnit;
    /// <summary>
    /// A count of 0 in the record means unlimited uses, not none.
    /// </summary>
    public bool IsSkillCountNoLimit => count == 0;
    /// <summary>
    /// The next properties overlap but differ: Additional is in all of them, Reaction resets
    /// direction and shows a name plate but gets no cut-in, and Skill gets plate and cut-in without
    /// the reset.
    /// </summary>
    public bool IsNeedResetDirection => type is ESkillType.Reaction or ESkillType.Additional;
    public bool IsShowSkillNamePlate => type is ESkillType.Skill or ESkillType.Reaction or ESkillType.Additional;
    public bool IsAllowCutIn => type is ESkillType.Skill or ESkillType.Additional;
    public bool IsAdditionalSkill => type == ESkillType.Additional;

    public bool IsForcedTargetingSkillEffect => effect_type is SkillEffectTypes.None or SkillEffectTypes.Attack
        or SkillEffectTypes.Heal or SkillEffectTypes.Buff or SkillEffectTypes.Debuff or SkillEffectTypes.Shield
        or SkillEffectTypes.FailCondition or SkillEffectTypes.CureCondition or SkillEffectTypes.DisableCondition
        or SkillEffectTypes.GemsGift or SkillEffectTypes.GemsIncDec or SkillEffectTypes.Teleport or SkillEffectTypes.Changing
        or SkillEffectTypes.RateHeal or SkillEffectTypes.RateDamage or SkillEffectTypes.RateDamageCurrent;

    /// <summary>
    /// The attack type condition covers all the listed effects, because "or" belongs to the pattern
    /// and binds tighter than &amp;&amp;. A damaging effect with attack type None therefore gives
    /// false.
    /// </summary>
    public bool IsDamagedSkill() => attack_type != AttackTypes.None && effect_type is SkillEffectTypes.Attack
        or SkillEffectTypes.ReflectReactionDamage or SkillEffectTypes.RateDamage or SkillEffectTypes.RateDamageCurrent;

    public bool IsHealSkill() => effect_type is SkillEffectTypes.Heal or SkillEffectTypes.RateHeal;

    public bool IsReactionSkill() => type == ESkillType.Reaction;

    /// <summary>
    /// Relies on the declaration order of SkillEffectTypes: effects with a value above ForceBomb
    /// are refused, and so are the listed ones below it. An effect added after ForceBomb stays
    /// unsupported until this bound is changed.
    /// </summary>
    public bool IsSupportedSkill() => effect_type <= SkillEffectTypes.ForceBomb && effect_type is not (SkillEffectTypes.Equipment
        or SkillEffectTypes.Attack or SkillEffectTypes.Revive or SkillEffectTypes.ReflectReactionDamage
        or SkillEffectTypes.RateDamage or SkillEffectTypes.RateDamageCurrent);

    /// <summary>
    /// The flag has no force if either the range or the scope has a laser shape.
    /// </summary>
    public bool IsEnableHeightRangeBonus() =>
        Is(eSkillFlags.EnableHeightRangeBonus) && !IsTypeLaser(select_range) && !IsTypeLaser(select_scope);

    public bool IsMapSkill() => !IsBattleSkill();

    /// <summary>
    /// A scope of 1 or more is enough, and the All shape counts whatever the scope number is.
    /// </summary>
    public bool IsAreaSkill() => scope >= 1 || IsAllEffect();

    public bool IsAllEffect() => select_scope == ESelectType.All;

    /// <summary>
    /// A maximum range of 1 counts as long only for the Diamond and All shapes: 2 is long with any
    /// shape, 1 is long with Diamond, and 0 is not long even with All.
    /// </summary>
    public bool IsLongRangeSkill() =>
        range_max > 1 || (range_max != 0 && select_range is ESelectType.Diamond or ESelectType.All);

    /// <summary>
    /// Not to be confused with IsSupportedSkill, which accepts many more effects.
    /// </summary>
    public bool IsSupportSkill() => effect_type is SkillEffectTypes.Buff or SkillEffectTypes.Debuff;

    public bool IsConditionSkill() => effect_type is SkillEffectTypes.FailCondition or SkillEffectTypes.CureCondition
        or SkillEffectTypes.DisableCondition;

    /// <summary>
    /// Includes the dynamic transformation, which IsDynamicTransformSkill singles out.
    /// </summary>
    public bool IsTransformSkill() => effect_type is SkillEffectTypes.TransformUnit or SkillEffectTypes.TransformUnitTakeOverHP
        or SkillEffectTypes.DynamicTransformUnit;

    public bool IsDynamicTransformSkill() => effect_type == SkillEffectTypes.DynamicTransformUnit;

    public bool IsSetBreakObjSkill() => effect_type == SkillEffectTypes.SetBreakObj;

    public bool IsChangeWeatherSkill() => effect_type == SkillEffectTypes.ChangeWeather;

    public bool IsTrickSkill() => effect_type == SkillEffectTypes.SetTrick;

    /// <summary>
    /// Goes by the presence of a cast speed entry, not its value, so an entry that works out to 0
    /// still makes a cast skill.
    /// </summary>
    public bool IsCastSkill() => cast_speed != null;

    /// <summary>
    /// The flag alone does not suffice: the minimum range must also be 0 or less, so that the
    /// user's own cell is within reach.
    /// </summary>
    public bool IsSelfTargetSelect() => range_min < 1 && Is(eSkillFlags.SelfTargetSelect);

    /// <summary>Whether the unit's HP lets a skill that watches HP act.</summary>
    public bool IsJudgeHp(Unit? unit)
    {
        // A skill that does not watch HP gets false here, so callers must not read false as "HP is
        // too high or too low" without checking the condition.
        if (unit == null || condition != ESkillCondition.JudgeHP) return false;
        var hp = unit.CurrentStatus.param.hp;
        // Under Scale the value is a percentage of maximum HP, otherwise an amount of HP. With
        // 3000 maximum HP and a value of 30 the threshold is 900. The cast to long keeps the
        // product from overflowing at HP above about 21 million.
        var threshold = JudgeHpCalc == SkillParamCalcTypes.Scale ? (long)unit.MaximumStatus.param.hp * JudgeHpVal / 100 : JudgeHpVal;
        // Both directions include the threshold itself: at exactly 900 of 900 the skill may act
        // with or without JudgeHpOver.
        return Is(eSkillFlags.JudgeHpOver) ? hp >= threshold : hp <= threshold;
    }

    /// <summary>Whether the target is glad of this skill.</summary>
    public bool IsAdvantage() => effect_type switch
    {
        SkillEffectTypes.Attack or SkillEffectTypes.Debuff or SkillEffectTypes.RateDamage
            or SkillEffectTypes.RateDamageCurrent => false,
        SkillEffectTypes.FailCondition =>
            target is ESkillTarget.Self or ESkillTarget.SelfSide or ESkillTarget.SelfSideNotSelf,
        SkillEffectTypes.SetTrick => GameManager.Instance.MasterParam.GetTrickParam(TrickId)?.DamageType != eTrickDamageType.DAMAGE,
        _ => true,
    };

    /// <summary>
    /// Unlike IsDamagedSkill, this does not look at the attack type and leaves out
    /// ReflectReactionDamage.
    /// </summary>
    public bool IsProtectReactionSkill() => !Is(eSkillFlags.ProtectIgnore) && effect_type is SkillEffectTypes.Attack
        or SkillEffectTypes.RateDamage or SkillEffectTypes.RateDamageCurrent;

    /// <summary>
    /// An absent or empty list places no restriction, so every kind of attack passes; a filled list
    /// admits only its own entries.
    /// </summary>
    public bool IsReactionDet(AttackDetailTypes attack_detail_type) =>
        reaction_det_lists is not { Count: > 0 } kinds || kinds.Contains(attack_detail_type);

    public static bool IsTypeLaser(ESelectType shape) => shape is ESelectType.Laser or ESelectType.LaserSpread
        or ESelectType.LaserWide or ESelectType.LaserTwin or ESelectType.LaserTriple;

    /// <summary>
    /// The Same kinds count as Give too, so code that treats them differently has to ask
    /// IsAagTypeSame first.
    /// </summary>
    public static bool IsAagTypeGive(eAbsorbAndGive aag) => IsAagTypeSame(aag) || aag is eAbsorbAndGive.Give or eAbsorbAndGive.GiveDiv;

    public static bool IsAagTypeSame(eAbsorbAndGive aag) => aag is eAbsorbAndGive.Same or eAbsorbAndGive.SameDiv;

    /// <summary>
    /// Cuts across the other two questions: GiveDiv and SameDiv both divide, while Give and Same do
    /// not.
    /// </summary>
    public static bool IsAagTypeDiv(eAbsorbAndGive aag) => aag is eAbsorbAndGive.GiveDiv or eAbsorbAndGive.SameDiv;

    /// <summary>
    /// Flag members are bit positions, not masks: a member with value 5 tests the bit worth 32.
    /// Combining members with | would therefore ask for the wrong bit.
    /// </summary>
    private bool Is(eSkillFlags flag) => (mFlags >> (int)flag & 1) != 0;
}
