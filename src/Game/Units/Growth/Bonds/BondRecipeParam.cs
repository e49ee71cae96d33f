/*
 * Reads the item lists of bond levels, kept apart from the unit pieces in BondPieceParam, and
 * looks one up by a scan over the loaded table.
 */
namespace VIDA;

/// <summary>The items that a level of a bond asks for.</summary>
public partial class BondRecipeParam
{
    public string Iname { get; private set; }
    public List<BondRecipeMatsParam> Materials { get; private set; }

    /// <summary>
    /// Null when the name is empty, the master data isn't loaded or nothing matches, so callers
    /// must allow for it.
    /// </summary>
    public static BondRecipeParam? GetParam(string? iname) =>
        string.IsNullOrEmpty(iname) ? null : MasterParam.Current?.mBondRecipeParams?.Find(p => p.Iname == iname);

    public bool Deserialize(Json_BondRecipeParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Materials = QuestRows.Kept(json.mats, static (BondRecipeMatsParam material, Json_BondRecipeMatsParam row) => material.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref List<BondRecipeParam>? ref_params, Json_BondRecipeParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, source) => param.Deserialize(source));
}
