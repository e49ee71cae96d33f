/*
 * Holds the gold and materials that one level step costs, indexed by recipe_iname;
 * TruthEquipmentParam.GetRecipeWithRange adds several of them up.
 */
namespace VIDA;

public partial class TruthEquipmentRecipeParam
{
    public string RecipeIname { get; private set; }
    public int Cost { get; private set; }
    /// <summary>
    /// Each Iname in here is the item id that CanLvup looks up among the player's items.
    /// </summary>
    public TruthEquipmentRecipeMaterialParam[] Materials { get; private set; }

    public bool Deserialize(JSON_TruthEquipmentRecipeParam? json)
    {
        if (json == null) return false;
        RecipeIname = json.recipe_iname;
        Cost = json.cost;
        Materials = MasterRows.Each<TruthEquipmentRecipeMaterialParam, JSON_TruthEquipmentRecipeMaterialParam>(
            json.mats, (material, row) => material.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref ParamDictionary<string, TruthEquipmentRecipeParam>? ref_params, JSON_TruthEquipmentRecipeParam[]? json) =>
        MasterRows.ToIndex(ref ref_params, json, row => row.recipe_iname, (param, row) => param.Deserialize(row));
}
