/*
 * Holds one status change: which value, how it is calculated and by how much. AddStatus uses it if
 * CalcType is Add or Scale.
 */
namespace VIDA;

public partial class TruthEquipmentStatusEffectParam
{
    public ParamTypes Type { get; private set; }
    public SkillParamCalcTypes CalcType { get; private set; }
    public int Value { get; private set; }

    public bool Deserialize(JSON_TruthEquipmentStatusEffectParam? json)
    {
        if (json == null) return false;
        Type = (ParamTypes)json.type;
        CalcType = (SkillParamCalcTypes)json.calc;
        Value = json.value;
        return true;
    }
}
