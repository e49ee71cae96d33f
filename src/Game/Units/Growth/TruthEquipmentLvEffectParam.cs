/*
 * Holds one level's row as ids and finds the recipe and status behind them in the master data when
 * they are first read, so the rows can be loaded in any order.
 */
namespace VIDA;

/// <summary>One level: its price, what it adds and what it teaches.</summary>
public partial class TruthEquipmentLvEffectParam
{
    public string RecipeID { get; private set; }
    public string StatusID { get; private set; }
    public string LearnAbilityID { get; private set; }
    private TruthEquipmentRecipeParam? m_RecipeParam;
    private TruthEquipmentStatusParam? m_StatusParam;

    /// <summary>
    /// Kept once found; a miss gives null and is looked up again on the next read.
    /// </summary>
    public TruthEquipmentRecipeParam? RecipeParam =>
        m_RecipeParam ??= GameManager.Instance.MasterParam.FindTruthEquipmentRecipeParam(RecipeID);

    public TruthEquipmentStatusParam? StatusParam =>
        m_StatusParam ??= GameManager.Instance.MasterParam.FindTruthEquipmentStatusParam(StatusID);

    public bool Deserialize(JSON_TruthEquipmentLvEffectParam? json)
    {
        if (json == null) return false;
        RecipeID = json.recipe;
        StatusID = json.status;
        LearnAbilityID = json.learn_ability;
        return true;
    }
}
