/*
 * Carries a card won in battle; IsGetUnit needs both unit fields filled.
 */
namespace VIDA;

[Wire]
public partial class Json_BtlRewardConceptCard
{
    public bool IsGetUnit => !string.IsNullOrEmpty(get_unit) && get_unit_iid != 0;
    public string iname;
    public int num;
    public string get_unit;
    public long get_unit_iid;
}
