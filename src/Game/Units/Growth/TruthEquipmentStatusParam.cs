/*
 * Holds a set of status effects, indexed by iname, which a level refers to by StatusID and
 * AddStatus applies.
 */
namespace VIDA;

public partial class TruthEquipmentStatusParam
{
    public string Iname { get; private set; }
    public TruthEquipmentStatusEffectParam[] Effects { get; private set; }

    public bool Deserialize(JSON_TruthEquipmentStatusParam? json)
    {
        // A null row leaves Iname and Effects as they were and gives false.
        if (json == null) return false;
        Iname = json.iname;
        Effects = MasterRows.Each<TruthEquipmentStatusEffectParam, JSON_TruthEquipmentStatusEffectParam>(
            json.effects, (effect, row) => effect.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref ParamDictionary<string, TruthEquipmentStatusParam>? ref_params, JSON_TruthEquipmentStatusParam[]? json) =>
        MasterRows.ToIndex(ref ref_params, json, row => row.iname, (param, row) => param.Deserialize(row));
}
