/*
 * Pairs an iname with the pieces given, as BondTop.Raise receives them.
 */
namespace VIDA;

public partial class JSON_BondLvUpMaterials
{
    public string iname;
    public JSON_BondUsePiece[] mats;
}
