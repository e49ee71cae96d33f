/*
 * Names a unit piece barred from exchange; Deserialize copies a row, and a null row leaves the
 * fields as they were.
 */
namespace VIDA;

/// <summary>Shards that can't be exchanged.</summary>
public partial class ConvertUnitPieceExcludeParam
{
    public int id;
    public string unit_piece_iname;

    public void Deserialize(JSON_ConvertUnitPieceExcludeParam? json)
    {
        if (json == null) return;
        id = json.id;
        unit_piece_iname = json.unit_piece_iname;
    }
}
