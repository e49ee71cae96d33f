/*
 * Reads the piece lists of bond levels from the master data and finds one by Iname. Its materials
 * are the needs from which BondItemSelectWindow makes its pages.
 */
namespace VIDA;

/// <summary>The pieces of units that a level of a bond asks for.</summary>
public partial class BondPieceParam
{
    public string Iname { get; private set; }
    public List<BondPieceMatsParam> Materials { get; private set; }

    /// <summary>
    /// Null for an empty name, missing master data or no match; of two equal names the first is
    /// found.
    /// </summary>
    public static BondPieceParam? GetParam(string? iname) =>
        string.IsNullOrEmpty(iname) ? null : MasterParam.Current?.mBondPieceParams?.Find(p => p.Iname == iname);

    public bool Deserialize(Json_BondPieceParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Materials = QuestRows.Kept(json.mats, static (BondPieceMatsParam material, Json_BondPieceMatsParam row) => material.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref List<BondPieceParam>? ref_params, Json_BondPieceParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, source) => param.Deserialize(source));
}
