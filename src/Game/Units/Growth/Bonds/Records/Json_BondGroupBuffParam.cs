/*
 * Ties a group, by bond_group_iname, to the details of its levels.
 */
namespace VIDA;

[Wire]
public partial class Json_BondGroupBuffParam
{
    public string bond_group_iname;
    public Json_BondGroupBuffParamDetail[] buffs;
}
