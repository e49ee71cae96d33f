/*
 * Holds a named list of rewards, each with an item, its number and a weight.
 */
namespace VIDA;

[Wire]
public partial class JSON_DrawCardRewardParam
{
    public string iname;
    public Data[] rewards;

    [Wire]
    public partial class Data
    {
        public int weight;
        public int item_type;
        public string item_iname;
        public int item_num;
    }
}
