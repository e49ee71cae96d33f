/*
 * Holds one ability row of truth equipment and files such rows under iname; TruthEquipmentParam
 * builds a unit's learned abilities from them.
 */
namespace VIDA;

public partial class TruthEquipmentAbilityParam
{
    public string Iname { get; private set; }
    public eTruthEquipmentLearnType LearnType { get; private set; }
    public string AbilityID { get; private set; }
    /// <summary>
    /// Counts for the Overwrite type, where AbilityID takes this ability's place in the learned
    /// list.
    /// </summary>
    public string OverwriteAbilityID { get; private set; }

    public bool Deserialize(JSON_TruthEquipmentAbilityParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        LearnType = (eTruthEquipmentLearnType)json.learn_type;
        AbilityID = json.abil_iname;
        OverwriteAbilityID = json.abil_overwrite;
        return true;
    }

    public static void Deserialize(ref ParamDictionary<string, TruthEquipmentAbilityParam>? ref_params, JSON_TruthEquipmentAbilityParam[]? json) =>
        MasterRows.ToIndex(ref ref_params, json, row => row.iname, (param, row) => param.Deserialize(row));
}
