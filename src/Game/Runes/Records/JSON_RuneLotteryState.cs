/*
 * Carries one lottery as plain ints, with its ranges in a list.
 */
namespace VIDA;

[Wire]
public partial class JSON_RuneLotteryState
{
    public string iname;
    public int type;
    public int calc;
    public JSON_RuneLottery[] lottery;
}
