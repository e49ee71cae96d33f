/*
 * Turns each effect into a status through BuffEffect and adds it to the add or the scale sum,
 * according to CalcType.
 */
namespace VIDA;

public partial class TruthEquipmentStatusParam
{
    /// <summary>Adds what concerns the element of the unit.</summary>
    public void AddStatus(ref BaseStatus add, ref BaseStatus scale, EElement element, bool is_display)
    {
        foreach (var effect in Effects)
        {
            if (effect.CalcType is not (SkillParamCalcTypes.Add or SkillParamCalcTypes.Scale)) continue;
            if (BuffEffect.CreateBaseStatus(effect.Value, effect.Type, BuffMethodTypes.Add, element, is_display) is not { } status) continue;
            // Just a second reference: adding to sum changes the caller's object in place.
            var sum = effect.CalcType == SkillParamCalcTypes.Add ? add : scale;
            if (sum is DrawBaseStatus draw) draw.AddDrawStatus((DrawBaseStatus)status);
            else sum.Add(status);
        }
    }
}
