/*
 * Pairs a bond's iname with its level in public fields.
 */
namespace VIDA;

public partial class Json_BondData
{
    public string bond_iname;
    public int level;
}
