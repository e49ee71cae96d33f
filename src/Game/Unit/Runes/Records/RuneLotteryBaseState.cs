/*
 * Adds an array of short values to the lottery state it extends.
 */
namespace VIDA;

public partial class RuneLotteryBaseState : RuneLotteryState
{
    public short[] enh_param;
}
