/*
 * Gives the reward reply its payload: a status, a period and reward ids.
 */
namespace VIDA;

public partial class ReqGvGReward
{
    public partial class Response
    {
        public int status;
        public int period_id;
        public string[] reward_ids;
    }
}
