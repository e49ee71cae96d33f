/*
 * Carries one raw reward line: a type, an iname and an amount.
 */
namespace VIDA;

[Wire]
public partial class JSON_BuyCoinRewardItemParam
{
    public int type;
    public string iname;
    public int num;
}
