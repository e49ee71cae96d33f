namespace VIDA;

/// <summary>Set effects, chances and counts of runes.</summary>
public static partial class RuneUtility
{
    /// <summary>A chance that needs no help from the gauge.</summary>
    public const int CAN_USE_GAUGE_PERCENTAGE = 100;

    /// <summary>The effects that the worn runes earn, one entry for each time.</summary>
    public static List<RuneSetEff>? GetEnableRuneSetEffects(RuneData?[]? runes) =>
        GetEnableRuneSetEffects(runes?.Select(rune => rune?.RuneParam).ToArray());

    public static List<RuneSetEff>? GetEnableRuneSetEffects(RuneParam?[]? runes)
    {
        if (runes == null || MasterParam.Current is not { } master) return null;
        var effects = new List<RuneSetEff>();
        foreach (var set in runes.OfType<RuneParam>().GroupBy(rune => rune.seteff_type))
        {
            if (master.GetRuneSetEff(set.Key) is { cost: > 0 } effect) effects.AddRange(Enumerable.Repeat(effect, set.Count() / effect.cost));
        }
        return effects;
    }

    /// <summary>The success of the next enhancement in percent.</summary>
    public static int CalcSuccessPercentage(BindRuneData? rune) =>
        rune?.Rune is { RuneMaterial.enhance_probability: { Length: > 0 } chances } data ? chances[Math.Min(data.enforce, chances.Length - 1)] : 0;

    public static int CalcPlayerGauge(BindRuneData rune) =>
        GameManager.Instance.Player.GetRuneEnforceGauge().Find(gauge => gauge.rare == rune.Rarity)?.val ?? 0;

    /// <summary>Whether the gauge turns the chance into certainty.</summary>
    public static bool IsCanUseGauge(BindRuneData rune)
    {
        var chance = CalcSuccessPercentage(rune);
        return chance < CAN_USE_GAUGE_PERCENTAGE && chance + CalcPlayerGauge(rune) >= CAN_USE_GAUGE_PERCENTAGE;
    }

    /// <summary>Puts one value into the block for its kind. Runes have no fixed values.</summary>
    internal static void CreateBaseStatus(
        int value, ParamTypes type, SkillParamCalcTypes calc, EElement element, ref BaseStatus? add, ref BaseStatus? scale, bool isDraw)
    {
        switch (calc)
        {
            case SkillParamCalcTypes.Add:
                add = BuffEffect.CreateBaseStatus(value, type, BuffMethodTypes.Highest, element, isDraw);
                break;
            case SkillParamCalcTypes.Scale:
                scale = BuffEffect.CreateBaseStatus(value, type, BuffMethodTypes.Highest, element, isDraw);
                break;
            default:
                DebugUtility.LogError("直値は指定できません");
                break;
        }
    }
}
