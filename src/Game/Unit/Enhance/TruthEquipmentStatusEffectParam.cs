/*
 * Copies one status effect from JSON, casting type and calculation straight to their enums; null
 * returns false and changes nothing.
 */
namespace VIDA;

public partial class TruthEquipmentStatusEffectParam
{
    public ParamTypes Type;
    public SkillParamCalcTypes CalcType;
    public int Value;

    public bool Deserialize(JSON_TruthEquipmentStatusEffectParam? json)
    {
        if (json == null) return false;
        Type = (ParamTypes)json.type;
        CalcType = (SkillParamCalcTypes)json.calc;
        Value = json.value;
        return true;
    }
}
