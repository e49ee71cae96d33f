/*
 * Carries a shop's iname, its update type and several update costs.
 */
namespace VIDA;

[Wire]
public partial class JSON_ShopParam
{
    public string iname;
    public int upd_type;
    public int[] upd_costs;
}
