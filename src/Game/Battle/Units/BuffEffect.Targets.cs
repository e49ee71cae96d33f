namespace VIDA;

public partial class BuffEffect
{
    /// <summary>Whether the unit may receive this buff.</summary>
    /// <param name="force_custom_targets_check">Also asks the named choices of units, which otherwise only cards do.</param>
    public bool CheckEnableBuffTarget(Unit target, bool force_custom_targets_check = false) => param != null
        && (param.sex == ESex.Unknown || param.sex == target.UnitParam.sex)
        && HasElement(param.elem, target.Element)
        && EffectTargets.Suits(target, param.job, param.buki, param.birth, param.tags, param.un_group)
        && (!(force_custom_targets_check || param.cond is ESkillCondition.CardSkill or ESkillCondition.CardLsSkill)
            || BuffEffectParam.CheckCustomTarget(param.custom_targets, target, param.cond))
        && target.IsBuffCondition();

    internal static bool HasElement(int mask, EElement element) =>
        mask == 0 || (element != EElement.None && (mask >> (int)element - 1 & 1) != 0);
}
