/*
 * Bounds one roll, as an element of JSON_RuneLotteryState.lottery.
 */
namespace VIDA;

[Wire]
public partial class JSON_RuneLottery
{
    public int min;
    public int max;
}
