/*
 * Carries a raw step-up offer of one shop, whose products are nested as an array, each with its
 * own reward, texts and badge rather than a reference to a product row.
 */
namespace VIDA;

[Wire]
public partial class JSON_BuyCoinStepUpParam
{
    public string iname;
    public string shop_id;
    public int is_day_reset;
    public int is_platform_common;
    public int unlock_lv;
    public JSON_BuyCoinStepUpProductListParam[] products;

    [Wire]
    public partial class JSON_BuyCoinStepUpProductListParam
    {
        public string product_id;
        public string reward;
        [Words] public string title;
        [Words] public string description;
        public int badge;
        public int img_array_idx;
        public string temp_name;
        public string expr;
    }
}
