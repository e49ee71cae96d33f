/*
 * Groups the pieces to be used, as JSON_BondUsePiece rows, under one iname.
 */
namespace VIDA;

[Wire]
public partial class JSON_BondLvUpMaterials
{
    public string iname;
    public JSON_BondUsePiece[] mats;
}
