/*
 * Adds the bonuses by enhancement count, the first enhancement at index 0.
 */
namespace VIDA;

[Wire]
public partial class RuneLotteryBaseState : RuneLotteryState
{
    public short[] enh_param;
}
