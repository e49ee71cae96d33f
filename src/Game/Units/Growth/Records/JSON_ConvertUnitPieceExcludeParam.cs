/*
 * Ties a numeric id to the name of one unit piece.
 */
namespace VIDA;

[Wire]
public partial class JSON_ConvertUnitPieceExcludeParam
{
    public int id;
    public string unit_piece_iname;
}
