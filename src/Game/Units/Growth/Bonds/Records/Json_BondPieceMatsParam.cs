/*
 * A unit, the count needed, and the iname of its sub-materials.
 */
namespace VIDA;

[Wire]
public partial class Json_BondPieceMatsParam
{
    public string unit_iname;
    public int num;
    public string sub_materials_iname;
}
