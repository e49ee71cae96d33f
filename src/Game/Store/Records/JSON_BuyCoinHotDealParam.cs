/*
 * Carries one hot deal row as raw fields, with its conditions nested as an array in which each
 * element pairs a text with a number.
 */
namespace VIDA;

[Wire]
public partial class JSON_BuyCoinHotDealParam
{
    public string iname;
    public int appearance_time;
    public int interval;
    public string prefab_name;
    public int condition;
    public int condition_total_num;
    public JSON_HotDealConditionParam[] condition_params;
    public string speech;
    public string url;
    public int sort_order;

    [Wire]
    public partial class JSON_HotDealConditionParam
    {
        public string condition_str;
        public int condition_num;
    }
}
