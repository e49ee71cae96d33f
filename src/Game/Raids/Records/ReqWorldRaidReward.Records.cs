/*
 * Answers with a status alone, where None is 0 and Granted is 1 by their order.
 */
namespace VIDA;

public partial class ReqWorldRaidReward
{
    [Wire]
    public partial class Response
    {
        public RewardStatus status;
    }

    public enum RewardStatus
    {
        None,
        Granted,
    }
}
