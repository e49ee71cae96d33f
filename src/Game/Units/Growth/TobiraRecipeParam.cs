/*
 * Keeps what one step of a door costs: gold, shards, element and birth materials, and further
 * items. Deserialize copies the row; TobiraRecipeCheck then turns the amounts into results for a
 * screen, and CostOf sums them over several levels. Both leave out shard, element and birth
 * amounts of 0.
 */
namespace VIDA;

/// <summary>What one level of a door costs.</summary>
public partial class TobiraRecipeParam
{
    internal string mRecipeIname;
    internal int mLevel;
    private int mCost;
    private int mUnitPieceNum;
    private int mElementNum;
    private int mUnlockElementNum;
    private int mUnlockBirthNum;
    private readonly List<TobiraRecipeMaterialParam> mMaterials = [];

    public string RecipeIname => mRecipeIname;
    public int Level => mLevel;
    public int Cost => mCost;
    public int UnitPieceNum => mUnitPieceNum;
    public int ElementNum => mElementNum;
    public int UnlockElementNum => mUnlockElementNum;
    public int UnlockBirthNum => mUnlockBirthNum;
    /// <summary>
    /// Builds a new array on each call.
    /// </summary>
    public TobiraRecipeMaterialParam[] Materials => [.. mMaterials];

    public void Deserialize(JSON_TobiraRecipeParam? json)
    {
        if (json == null) return;
        mRecipeIname = json.recipe_iname;
        mLevel = json.tobira_lv;
        mCost = json.cost;
        mUnitPieceNum = json.unit_piece_num;
        mElementNum = json.piece_elem_num;
        mUnlockElementNum = json.unlock_elem_num;
        mUnlockBirthNum = json.unlock_birth_num;
        // Without this, reading a row again would list its materials twice.
        mMaterials.Clear();
        mMaterials.AddRange(MasterRows.Each(json.mats, static (TobiraRecipeMaterialParam material, JSON_TobiraRecipeMaterialParam row) => material.Deserialize(row)));
    }
}
