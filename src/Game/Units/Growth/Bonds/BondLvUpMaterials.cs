namespace VIDA;

/// <summary>What can serve as the pieces of one unit: its own piece first, then what may stand in.</summary>
public partial class BondLvUpMaterials
{
    public string iname;
    public readonly List<BondUsePiece> mats = [];

    public void SetParams(string unit_iname, string? sub_piece_iname)
    {
        if (MasterParam.Current is not { } master) return;
        mats.Clear();
        iname = unit_iname;
        mats.Add(new BondUsePiece { iname = master.GetUnitParam(unit_iname).piece, rate = 1 });
        mats.AddRange((BondSubPieceParam.GetParam(sub_piece_iname)?.Materials ?? [])
            .Select(sub => new BondUsePiece { iname = sub.SubPiece, rate = sub.Rate }));
    }

    /// <summary>The pieces that all other chosen items make up.</summary>
    public int TotalPieceNum(string item_iname) =>
        mats.Where(piece => piece.iname != item_iname && piece.rate != 0).Sum(piece => piece.num / piece.rate);

    public int ItemTotalNum(string item_iname) => mats.Where(piece => piece.iname == item_iname).Sum(piece => piece.num);

    public JSON_BondUsePiece[] GetJsonBondUsePieceList() =>
        [.. mats.Where(piece => piece.num > 0).Select(piece => new JSON_BondUsePiece { iname = piece.iname, num = piece.num })];
}
