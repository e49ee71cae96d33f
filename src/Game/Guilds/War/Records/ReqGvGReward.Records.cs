namespace VIDA;

public partial class ReqGvGReward
{
    [Wire]
    public partial class Response
    {
        public int status;
        public int period_id;
        public string[] reward_ids;
    }
}
