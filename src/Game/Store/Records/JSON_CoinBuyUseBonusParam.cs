/*
 * Carries a raw bonus row that names its reward_set by text.
 */
namespace VIDA;

[Wire]
public partial class JSON_CoinBuyUseBonusParam
{
    public string iname;
    public int type;
    public int trigger;
    public string reward_set;
    public string begin_at;
    public string end_at;
}
