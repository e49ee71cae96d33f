/*
 * Adds enh_param, the int counterpart of the array in RuneLotteryBaseState.
 */
namespace VIDA;

[Wire]
public partial class JSON_RuneLotteryBaseState : JSON_RuneLotteryState
{
    public int[] enh_param;
}
