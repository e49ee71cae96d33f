/*
 * Passes questions about a skill on to its SkillParam, so that callers need not reach for the
 * record. The plain values at the top read mSkillParam directly and throw without it; the
 * yes-or-no answers and linked records below accept a missing one and give false or null, except
 * IsMapSkill, which then gives true, and IsSelfTargetSelect, which needs the record. Nothing is
 * copied or kept here, so an exchanged record shows at once.
 */
namespace VIDA;

// What the master record answers. An empty instance has no values, but it may be asked: it is nothing special.
public partial class SkillData
{
    /// <summary>
    /// From here down to JumpSpcAtkRate the record must be set. There is no default, since a 0 or a
    /// first enum member would look like a real cost, range or type.
    /// </summary>
    public ESkillType SkillType => mSkillParam.type;
    public ESkillTarget Target => mSkillParam.target;
    /// <summary>
    /// BuffSkill compares this with the timing it is asked for, and GetBuffMethodType lets values
    /// add up when it is Passive.
    /// </summary>
    public ESkillTiming Timing => mSkillParam.timing;
    public ESkillCondition Condition => mSkillParam.condition;
    public int Cost => mSkillParam.cost;
    public ELineType LineType => mSkillParam.line_type;
    /// <summary>
    /// Comes from effect_height, so look for that name in the record.
    /// </summary>
    public int EnableAttackGridHeight => mSkillParam.effect_height;
    public int RangeMin => mSkillParam.range_min;
    public int RangeMax => mSkillParam.range_max;
    public int Scope => mSkillParam.scope;
    public int HpCostRate => mSkillParam.hp_cost_rate;
    /// <summary>
    /// Throws without a record, whereas IsCastSkill then answers false.
    /// </summary>
    public ECastTypes CastType => mSkillParam.cast_type;
    public SkillEffectTypes EffectType => mSkillParam.effect_type;
    public int EffectHpMaxRate => mSkillParam.effect_hprate;
    /// <summary>
    /// Gems are called mp in the record: this reads effect_mprate, the next one
    /// effect_enemy_mprate.
    /// </summary>
    public int EffectGemsMaxRate => mSkillParam.effect_mprate;
    public int EffectEnemyGemsMaxRate => mSkillParam.effect_enemy_mprate;
    public SkillParamCalcTypes EffectCalcType => mSkillParam.effect_calc;
    public EElement ElementType => mSkillParam.element_type;
    public AttackTypes AttackType => mSkillParam.attack_type;
    public AttackDetailTypes AttackDetailType => mSkillParam.attack_detail;
    public int BackAttackDefenseDownRate => mSkillParam.back_defrate;
    public int SideAttackDefenseDownRate => mSkillParam.side_defrate;
    /// <summary>
    /// Belongs to reactions; the damage type of a shield is separate, in ShieldDamageType.
    /// </summary>
    public DamageTypes ReactionDamageType => mSkillParam.reaction_damage_type;
    public int DamageAbsorbRate => mSkillParam.absorb_damage_rate;
    public SkillParamCalcTypes ControlDamageCalcType => mSkillParam.control_damage_calc;
    public SkillParamCalcTypes ControlChargeTimeCalcType => mSkillParam.control_ct_calc;
    public ShieldTypes ShieldType => mSkillParam.shield_type;
    public DamageTypes ShieldDamageType => mSkillParam.shield_damage_type;
    public int DuplicateCount => mSkillParam.DuplicateCount;
    public eTeleportType TeleportType => mSkillParam.TeleportType;
    public ESkillTarget TeleportTarget => mSkillParam.TeleportTarget;
    public int TeleportHeight => mSkillParam.TeleportHeight;
    public bool TeleportIsMove => mSkillParam.TeleportIsMove;
    public eTeleportSkillPos TeleportSkillPos => mSkillParam.TeleportSkillPos;
    public eKnockBackDir KnockBackDir => mSkillParam.KnockBackDir;
    public eKnockBackDs KnockBackDs => mSkillParam.KnockBackDs;
    public int WeatherRate => mSkillParam.WeatherRate;
    public string WeatherId => mSkillParam.WeatherId;
    public int ElementSpcAtkRate => mSkillParam.ElementSpcAtkRate;
    public int MaxDamageValue => mSkillParam.MaxDamageValue;
    public string CutInConceptCardId => mSkillParam.CutInConceptCardId;
    public eAbsorbAndGive AbsorbAndGive => mSkillParam.AbsorbAndGive;
    public int JumpSpcAtkRate => mSkillParam.JumpSpcAtkRate;

    /// <summary>
    /// From here on a missing record is allowed: the comparison with true turns the null of an
    /// absent record into false.
    /// </summary>
    public bool IsForcedTargetingSkillEffect => mSkillParam?.IsForcedTargetingSkillEffect == true;
    public bool IsTargetGridNoUnit => mSkillParam?.IsTargetGridNoUnit == true;
    public bool IsTargetValidGrid => mSkillParam?.IsTargetValidGrid == true;
    public bool IsSkillCountNoLimit => mSkillParam?.IsSkillCountNoLimit == true;
    public bool IsTargetTeleport => mSkillParam?.IsTargetTeleport == true;
    public bool IsNeedResetDirection => mSkillParam?.IsNeedResetDirection == true;
    /// <summary>
    /// An item shows its name plate even if the record does not ask for one.
    /// </summary>
    public bool IsShowSkillNamePlate => mSkillParam?.IsShowSkillNamePlate == true || IsItem();
    public bool IsAllowCutIn => mSkillParam?.IsAllowCutIn == true;
    public bool IsAdditionalSkill => mSkillParam?.IsAdditionalSkill == true;
    /// <summary>
    /// Null has two causes that a caller cannot tell apart: there is no record, or the record has
    /// no such part. The same holds for the linked records that follow.
    /// </summary>
    public ProtectSkillParam? ProtectSkill => mSkillParam?.ProtectSkill;
    public SkillAdditionalParam? SkillAdditional => mSkillParam?.SkillAdditional;
    public SkillAntiShieldParam? SkillAntiShield => mSkillParam?.SkillAntiShield;
    public SkillRevivalParam? SkillRevival => mSkillParam?.SkillRevival;
    public SkillAutoHpJudgeParam? SkillAutoHpJudge => mSkillParam?.SkillAutoHpJudge;
    public SkillCriticalHealParam? SkillCriticalHeal => mSkillParam?.SkillCriticalHeal;
    public SkillDuplicateResetParam? SkillDuplicateReset => mSkillParam?.SkillDuplicateReset;

    /// <summary>
    /// Null under the same rule as the linked records above, so check the result before use.
    /// </summary>
    public SkillManipulateParam? GetSkillManipulate() => mSkillParam?.SkillManipulate;

    public SkillManipulatePierceParam? GetSkillManipulatePierce() => mSkillParam?.SkillManipulatePierce;

    /// <summary>
    /// Says whether the skill is a reaction at all; IsReactionDet asks about one kind of attack.
    /// </summary>
    public bool IsReactionSkill() => mSkillParam?.IsReactionSkill() == true;

    public bool IsEnableChangeRange() => mSkillParam?.IsEnableChangeRange() == true;

    public bool IsEnableHeightRangeBonus() => mSkillParam?.IsEnableHeightRangeBonus() == true;

    public bool IsEnableHeightParamAdjust() => mSkillParam?.IsEnableHeightParamAdjust() == true;

    public bool IsEnableUnitLockTarget() => mSkillParam?.IsEnableUnitLockTarget() == true;

    public bool IsDamagedSkill() => mSkillParam?.IsDamagedSkill() == true;

    /// <summary>
    /// OnlyHeals builds on this and also wants all four effects of this instance to be null, so a
    /// single condition effect on the user already makes it false.
    /// </summary>
    public bool IsHealSkill() => mSkillParam?.IsHealSkill() == true;

    /// <summary>Nothing comes with the healing.</summary>
    public bool OnlyHeals => IsHealSkill() && (mTargetBuffEffect, mSelfBuffEffect, mTargetCondEffect, mSelfCondEffect) is (null, null, null, null);

    /// <summary>
    /// Not the same question as IsSupportSkill further down; each has its own method in the record.
    /// </summary>
    public bool IsSupportedSkill() => mSkillParam?.IsSupportedSkill() == true;

    public bool IsPierce() => mSkillParam?.IsPierce() == true;

    public bool IsJewelAttack() => mSkillParam?.IsJewelAttack() == true;

    public bool IsForceHit() => mSkillParam?.IsForceHit() == true;

    public bool IsSuicide() => mSkillParam?.IsSuicide() == true;

    public bool IsSubActuate() => mSkillParam?.IsSubActuate() == true;

    public bool IsFixedDamage() => mSkillParam?.IsFixedDamage() == true;

    public bool IsForceUnitLock() => mSkillParam?.IsForceUnitLock() == true;

    public bool IsAllDamageReaction() => mSkillParam?.IsAllDamageReaction() == true;

    public bool IsIgnoreElement() => mSkillParam?.IsIgnoreElement() == true;

    public bool IsPrevApply() => mSkillParam?.IsPrevApply() == true;

    public bool IsMhmDamage() => mSkillParam?.IsMhmDamage() == true;

    public bool IsCastBreak() => mSkillParam?.IsCastBreak() == true;

    public bool IsCastSkill() => mSkillParam?.IsCastSkill() == true;

    public bool IsCutin() => mSkillParam?.IsCutin() == true;

    /// <summary>
    /// False may also mean that there is no record, and IsMapSkill turns that into true.
    /// </summary>
    public bool IsBattleSkill() => mSkillParam?.IsBattleSkill() == true;

    public bool IsAreaSkill() => mSkillParam?.IsAreaSkill() == true;

    public bool IsAllEffect() => mSkillParam?.IsAllEffect() == true;

    public bool IsLongRangeSkill() => mSkillParam?.IsLongRangeSkill() == true;

    public bool IsSupportSkill() => mSkillParam?.IsSupportSkill() == true;

    public bool IsTrickSkill() => mSkillParam?.IsTrickSkill() == true;

    public bool IsTransformSkill() => mSkillParam?.IsTransformSkill() == true;

    public bool IsDynamicTransformSkill() => mSkillParam?.IsDynamicTransformSkill() == true;

    public bool IsSetBreakObjSkill() => mSkillParam?.IsSetBreakObjSkill() == true;

    public bool IsChangeWeatherSkill() => mSkillParam?.IsChangeWeatherSkill() == true;

    /// <summary>
    /// The unit may be null and is handed on as it is; the record decides what that means.
    /// </summary>
    public bool IsJudgeHp(Unit? unit) => mSkillParam?.IsJudgeHp(unit) == true;

    public bool IsConditionSkill() => mSkillParam?.IsConditionSkill() == true;

    public bool IsAdvantage() => mSkillParam?.IsAdvantage() == true;

    public bool IsAiNoAutoTiming() => mSkillParam?.IsAiNoAutoTiming() == true;

    public bool IsMpUseAfter() => mSkillParam?.IsMpUseAfter() == true;

    /// <summary>
    /// Hands the attack's detail type to the record; without a record no type matches.
    /// </summary>
    public bool IsReactionDet(AttackDetailTypes attack_detail_type) => mSkillParam?.IsReactionDet(attack_detail_type) == true;

    /// <summary>
    /// Asks the record's own method and does not look at ProtectSkill, so test that property
    /// separately before using it.
    /// </summary>
    public bool IsProtectSkill() => mSkillParam?.IsProtectSkill() == true;

    public bool IsProtectReactionSkill() => mSkillParam?.IsProtectReactionSkill() == true;

    /// <summary>
    /// Likewise separate from GetSkillManipulate: a true here is no null check for the object
    /// returned there.
    /// </summary>
    public bool IsSkillManipulate() => mSkillParam?.IsSkillManipulate() == true;

    public bool IsSkillManipulatePierce() => mSkillParam?.IsSkillManipulatePierce() == true;

    public bool IsSkillForceBomb() => mSkillParam?.IsSkillForceBomb() == true;

    /// <summary>
    /// The plain opposite of IsBattleSkill. An instance without a record therefore counts as a map
    /// skill, while the guarded questions around it answer false.
    /// </summary>
    public bool IsMapSkill() => !IsBattleSkill();

    /// <summary>
    /// Unlike the questions above, this one has no guard and throws without a record, so call it
    /// only on a skill that has been set up.
    /// </summary>
    public bool IsSelfTargetSelect() => mSkillParam.IsSelfTargetSelect();
}
