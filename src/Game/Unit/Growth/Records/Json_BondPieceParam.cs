/*
 * Groups an array of piece materials under one iname.
 */
namespace VIDA;

public partial class Json_BondPieceParam
{
    public string iname;
    public Json_BondPieceMatsParam[] mats;
}
