/*
 * Lists under one name an ap_num and the items needed with their numbers.
 */
namespace VIDA;

public partial class JSON_AdventureCostParam
{
    public string iname;
    public int ap_num;
    public Cost[] costs;

    public partial class Cost
    {
        public string item_iname;
        public int item_num;
    }
}
