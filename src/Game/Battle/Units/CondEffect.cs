/*
 * Works out chance, duration and strength of a condition effect at one rank and tests whom it may
 * touch. CreateCondEffect gives null for a record without conditions; otherwise
 * UpdateCurrentValues fills the numbers and can be called again when the rank changes. If the
 * record has no conditions by then, it clears the effect.
 */
namespace VIDA;

/// <summary>A condition effect at one rank.</summary>
public partial class CondEffect
{
    public CondEffectParam? param;
    public int turn;
    public int rate;
    public int value;

    public bool IsCurse => param != null && param.curse != 0;

    public static CondEffect? CreateCondEffect(CondEffectParam? param, int rank, int rankcap)
    {
        if (param?.conditions is not { Length: > 0 }) return null;
        var effect = new CondEffect { param = param };
        effect.UpdateCurrentValues(rank, rankcap);
        return effect;
    }

    public void UpdateCurrentValues(int rank, int rankcap)
    {
        if (param?.conditions is not { Length: > 0 })
        {
            Clear();
            return;
        }
        rate = GetRankValue(rank, rankcap, param.rate_ini, param.rate_max);
        turn = GetRankValue(rank, rankcap, param.turn_ini, param.turn_max);
        value = GetRankValue(rank, rankcap, param.value_ini, param.value_max);
    }

    public void Clear()
    {
        param = null;
        rate = 0;
        turn = 0;
        value = 0;
    }

    public static int GetRankValue(int rank, int rankcap, int ini, int max) =>
        SkillParam.CalcCurrentRankValue(rank, rankcap, ini, max);

    /// <summary>
    /// Compares whole entries, not bits: a combination of two flags isn't found when each stands in
    /// its own entry.
    /// </summary>
    public bool ContainsCondition(EUnitCondition condition) => param?.conditions?.Contains(condition) == true;

    /// <summary>
    /// All the restrictions must hold, and a cleared effect suits nobody. Here elem is a single
    /// element, not a row of bits as in BuffEffectParam.
    /// </summary>
    public bool CheckEnableCondTarget(Unit target) => param != null
        && (param.sex == ESex.Unknown || param.sex == target.UnitParam.sex)
        && (param.elem == EElement.None || param.elem == target.Element)
        && EffectTargets.Suits(target, param.job, param.buki, param.birth, param.tags, param.un_group)
        && BuffEffectParam.CheckCustomTarget(param.custom_targets, target, param.cond);
}
