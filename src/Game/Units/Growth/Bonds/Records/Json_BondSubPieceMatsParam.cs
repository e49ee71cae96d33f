/*
 * An item and its rate, as listed in Json_BondSubPieceParam.mats.
 */
namespace VIDA;

[Wire]
public partial class Json_BondSubPieceMatsParam
{
    public string iname;
    public int rate;
}
