/*
 * Carries one result of a summon; rare starts at -1, which keeps an unset rarity apart from rarity
 * 0.
 */
namespace VIDA;

[Wire]
public partial class Json_DropInfo
{
    public string iname = "";
    public int num;
    public string iname_origin = "";
    public string type = "";
    public int is_new;
    public int rare = -1;
    public string get_unit = "";
    public int is_gift;
    public int is_feature_item;
    public int ch_piece_coin_num;
    public int is_pickup;
    public int is_disassemble;
}
