/*
 * Gathers under one iname the units whose shards are needed together.
 */
namespace VIDA;

[Wire]
public partial class Json_BondPieceParam
{
    public string iname;
    public Json_BondPieceMatsParam[] mats;
}
