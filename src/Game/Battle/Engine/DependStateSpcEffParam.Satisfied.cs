/*
 * Decides whether a unit's present buffs and conditions meet this record's test. IsApplyBuff and
 * IsApplyCond each hand their pair of flags to Applies, which picks one by side and asks
 * IsSatisfyCondition when that flag is set. With the flag clear, any unit that is not null passes.
 */
namespace VIDA;

public partial class DependStateSpcEffParam
{
    public bool IsSatisfyCondition(Unit? unit)
    {
        if (unit is null) return false;
        var results = (mBuffList ?? []).Select(info => unit.BuffAttachments.Exists(buff => IsExistBuff(buff, info)))
            .Concat((mCondList ?? []).Select(unit.IsUnitCondition))
            .ToArray();
        // A record that lists nothing passes. Results of true and false fail when mIsAnd is set
        // and pass when it is not.
        return results.Length == 0 || (mIsAnd ? !results.Contains(false) : results.Contains(true));
    }

    /// <summary>
    /// The direction is checked twice, on the buff as a whole and on the very target that touches
    /// the wanted status.
    /// </summary>
    public static bool IsExistBuff(BuffAttachment? buff, BuffInfo? info) =>
        buff?.BuffEffect?.targets is { } targets && info is not null && info.mParamType != ParamTypes.None && Fits(buff.BuffType, info) &&
        targets.Exists(target => target.paramType == info.mParamType && Fits(target.buffType, info));

    public bool IsApplyBuff(Unit? unit, SkillEffectTargets target) => Applies(unit, target, mIsInvSelfBuff, mIsInvTargetBuff);
    public bool IsApplyBuff(List<Unit>? units, SkillEffectTargets target) => units?.Exists(unit => IsApplyBuff(unit, target)) == true;
    public bool IsApplyCond(Unit? unit, SkillEffectTargets target) => Applies(unit, target, mIsInvSelfCond, mIsInvTargetCond);
    public bool IsApplyCond(List<Unit>? units, SkillEffectTargets target) => units?.Exists(unit => IsApplyCond(unit, target)) == true;

    private bool Applies(Unit? unit, SkillEffectTargets side, bool ownDepends, bool targetDepends)
    {
        // A side other than Self or Target has no flag of its own, so the test has to be met.
        bool depends = side switch
        {
            SkillEffectTargets.Self => ownDepends,
            SkillEffectTargets.Target => targetDepends,
            _ => true,
        };
        return unit is not null && (!depends || IsSatisfyCondition(unit));
    }

    private static bool Fits(BuffTypes type, BuffInfo info) => info.mCondBuffType switch
    {
        CondBuffTypes.Buff => type == BuffTypes.Buff,
        CondBuffTypes.Debuff => type == BuffTypes.Debuff,
        _ => true,
    };
}
