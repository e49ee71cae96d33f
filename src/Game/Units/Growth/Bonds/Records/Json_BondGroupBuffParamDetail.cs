/*
 * What one level of a group gives and takes; buff, shards, recipe and item are named by iname, not
 * nested here.
 */
namespace VIDA;

[Wire]
public partial class Json_BondGroupBuffParamDetail
{
    public int level;
    public string name;
    public string expr;
    public int type_detail;
    public string buff_iname;
    public string mats_piece_iname;
    public string mats_recipe_iname;
    public int need_gold_num;
    public string need_item_iname;
    public int need_item_num;
    public string unit_group_iname;
    public string[] unit_inames;
}
