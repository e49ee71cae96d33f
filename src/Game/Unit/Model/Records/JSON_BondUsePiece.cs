/*
 * Pairs an iname with a number, both as public fields.
 */
namespace VIDA;

public partial class JSON_BondUsePiece
{
    public string iname;
    public int num;
}
