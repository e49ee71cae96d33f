/*
 * Raw row that BondTop.SetBondMaterialDatas turns into a BondMaterialDatas.
 */
namespace VIDA;

[Wire]
public partial class JSON_BondMaterialDatas
{
    public int item_type;
    public string iname;
    public int num;
}
