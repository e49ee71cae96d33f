/*
 * Names a cost on the wire: an AP amount plus item amounts.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdventureCostParam
{
    public string iname;
    public int ap_num;
    public Cost[] costs;

    [Wire]
    public partial class Cost
    {
        public string item_iname;
        public int item_num;
    }
}
