/*
 * Answers questions about a skill held at a rank, from its skill record and from linked records
 * for protection, duplicate reset, revival and HP-driven skills. A missing record usually yields
 * false, zero, None or null, but GetHpCost needs a skill record to be set. The anti-shield rates
 * and the dependent-state records are worked out on first request and then kept in the fields
 * declared here.
 */
namespace VIDA;

public partial class SkillData
{
    private DependStateSpcEffParam? mDependStateSpcEffParam;
    private DependStateSpcEffParam? mDependStateSpcEffParamSelf;
    private short mAntiShieldIgnoreRate = -1; // not computed yet
    private short mAntiShieldDestroyRate = -1;

    public bool IsForcedTargeting => ForcedTargetingTurn > 0;
    public int ForcedTargetingTurn => mSkillParam?.ForcedTargetingTurn ?? 0;
    public ProtectTypes ProtectType => ProtectSkill?.Type ?? ProtectTypes.None;
    public DamageTypes ProtectDamageType => ProtectSkill?.DamageType ?? DamageTypes.None;
    public int ProtectRange => ProtectSkill?.Range ?? 0;
    public int ProtectHeight => ProtectSkill?.Height ?? 0;
    public bool IsDuplicateResetSkill => SkillDuplicateReset != null;

    public bool IsNormalAttack() => mSkillParam?.type == ESkillType.Attack;

    /// <summary>
    /// An item whose effect is Equipment counts as passive too, so IsItem and IsPassiveSkill can
    /// both be true for one skill.
    /// </summary>
    public bool IsPassiveSkill() => mSkillParam?.type == ESkillType.Passive
        || mSkillParam is { type: ESkillType.Item, effect_type: SkillEffectTypes.Equipment };

    public bool IsItem() => mSkillParam?.type == ESkillType.Item;

    public bool IsPhysicalAttack() => mSkillParam?.attack_type == AttackTypes.PhyAttack;

    public bool IsMagicalAttack() => mSkillParam?.attack_type == AttackTypes.MagAttack;

    /// <summary>
    /// A line shape alone is not enough: with a maximum range of 1 the answer is still false.
    /// </summary>
    public bool CheckGridLineSkill() => mSkillParam != null && mSkillParam.line_type != ELineType.None && mSkillParam.range_max > 1;

    /// <summary>Whether it is aimed at units rather than at cells.</summary>
    public bool CheckUnitSkillTarget() => Target is not (ESkillTarget.GridNoUnit or ESkillTarget.ValidGrid);

    /// <summary>Whether the card that grants the skill sits where its effect is weaker.</summary>
    public bool IsNeedDecreaseEffect() => m_IsDecreaseEffectOnSubSlot && m_ConceptCardData?.IsEquipedSubSlot == true;

    public string GetSkillRevivalBuffName(AttackDetailTypes type) => SkillRevival?.GetAttackDetailTypesBuff(type) ?? "";

    public List<SkillAutoHpJudgeSkill>? GetSkillByHp(int hp, int hp_max) => SkillAutoHpJudge?.GetSkillByHp(hp, hp_max);

    /// <summary>The HP that using the skill costs the unit.</summary>
    public int GetHpCost(Unit self)
    {
        // The unit's HpCostRate bonus is a percentage of the skill's own cost, which is itself a
        // percentage of maximum HP. With hp_cost 10 and a bonus of 50 this gives 10 + 5 = 15, and
        // a unit with 2000 maximum HP pays 300.
        var rate = mSkillParam.hp_cost + mSkillParam.hp_cost * self.CurrentStatus[BattleBonus.HpCostRate] * 100 / 10000;
        return (int)((long)self.MaximumStatus.param.hp * rate * 100 / 10000); // bosses have millions
    }

    public int GetAntiShieldIgnoreRate()
    {
        // A negative field means not computed. AntiShieldRate turns negative rates into 0, which
        // keeps -1 free as that mark.
        if (mAntiShieldIgnoreRate < 0)
            mAntiShieldIgnoreRate = SkillAntiShield is { IsIgnore: true } shield ? AntiShieldRate(shield.IgnoreRate) : (short)0;
        return mAntiShieldIgnoreRate;
    }

    public int GetAntiShieldDestroyRate()
    {
        if (mAntiShieldDestroyRate < 0)
            mAntiShieldDestroyRate = SkillAntiShield is { IsDestroy: true } shield ? AntiShieldRate(shield.DestroyRate) : (short)0;
        return mAntiShieldDestroyRate;
    }

    /// <summary>
    /// A null result is not remembered by ??=, so a skill without a matching record goes through
    /// the lookup again on each call.
    /// </summary>
    public DependStateSpcEffParam? GetDependStateSpcEffParam() =>
        mDependStateSpcEffParam ??= FindDependStateSpcEff(mSkillParam?.DependStateSpcEffId);

    public DependStateSpcEffParam? GetDependStateSpcEffParamSelf() =>
        mDependStateSpcEffParamSelf ??= FindDependStateSpcEff(mSkillParam?.DependStateSpcEffSelfId);

    private static DependStateSpcEffParam? FindDependStateSpcEff(string? id) =>
        string.IsNullOrEmpty(id) ? null : MasterParam.Current?.GetDependStateSpcEffParam(id);

    // A record without a rate means "always".
    private short AntiShieldRate(SkillRankUpValueShort rates) =>
        SkillParam.CalcCurrentRankValueShort(mRank, mRankCap, rates) switch
        {
            0 => ANTI_SHIELD_RATE_MAX,
            < 0 => 0,
            var rate => (short)rate,
        };
}
