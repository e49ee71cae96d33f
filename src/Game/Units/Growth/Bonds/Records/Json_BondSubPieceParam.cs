/*
 * Gathers under one iname the sub-materials, each with its own rate.
 */
namespace VIDA;

[Wire]
public partial class Json_BondSubPieceParam
{
    public string iname;
    public Json_BondSubPieceMatsParam[] mats;
}
