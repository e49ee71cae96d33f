/*
 * An item and its count, as listed in JSON_BondLvUpMaterials.mats.
 */
namespace VIDA;

[Wire]
public partial class JSON_BondUsePiece
{
    public string iname;
    public int num;
}
