/*
 * Carries one shop product row as raw fields, tying a product_id to a shop_id and a reward, with
 * flags as numbers and display_begin_at as text.
 */
namespace VIDA;

[Wire]
public partial class JSON_BuyCoinProductParam
{
    public string iname;
    public string product_id;
    public string shop_id;
    public string hotdeal_iname;
    public int type;
    public int val;
    public int is_platform_common;
    public string reward;
    [Words] public string title;
    [Words] public string description;
    public int badge;
    public int img_array_idx;
    public int unlock_lv;
    public string temp_name;
    public string display_begin_at;
}
