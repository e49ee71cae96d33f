namespace VIDA;

/// <summary>Items that may stand in for the pieces of a unit.</summary>
public partial class BondSubPieceParam
{
    public string Iname { get; private set; }
    public List<BondSubPieceMatsParam> Materials { get; private set; }

    public static BondSubPieceParam? GetParam(string? iname) =>
        string.IsNullOrEmpty(iname) ? null : MasterParam.Current?.mBondSubPieceParams?.Find(p => p.Iname == iname);

    public bool Deserialize(Json_BondSubPieceParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Materials = QuestRows.Kept(json.mats, static (BondSubPieceMatsParam material, Json_BondSubPieceMatsParam row) => material.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref List<BondSubPieceParam>? ref_params, Json_BondSubPieceParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, source) => param.Deserialize(source));
}
