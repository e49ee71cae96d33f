/*
 * Describes one article on sale, with sold and has_next_step sent as numbers rather than booleans.
 */
namespace VIDA;

[Wire]
public partial class Json_UnitPieceShopItem
{
    public string itype;
    public string iname;
    public int sold;
    public int maxnum;
    public int boughtnum;
    public int cost_num;
    public int expired_at;
    public int has_next_step;
}
