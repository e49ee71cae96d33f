/*
 * A bond's level under its bond_iname, as ReqBondLvUp and ReqBondRest receive it.
 */
namespace VIDA;

[Wire]
public partial class Json_BondData
{
    public string bond_iname;
    public int level;
}
