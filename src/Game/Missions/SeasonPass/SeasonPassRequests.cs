using static VIDA.Network;

namespace VIDA;

public class ReqSeasonPassData(ResponseCallback response) : WebAPI("season_pass", response);

public class ReqSeasonPassHome(ResponseCallback response) : WebAPI("season_pass/home", response);

public class ReqSeasonPassMilestone(ResponseCallback response) : WebAPI("season_pass/milestones", response);

public class ReqSeasonPassMilestoneClaim : WebAPI
{
    public ReqSeasonPassMilestoneClaim(string season_id, string milestone_iname, ResponseCallback response) => (name, body, callback) =
        ("season_pass/milestones/exec", GetRequestString(new RequestParam { season_id = season_id, milestone_iname = milestone_iname }), response);

    public class RequestParam
    {
        public string season_id;
        public string milestone_iname;
    }
}

public class ReqSeasonPassClaim : WebAPI
{
    public ReqSeasonPassClaim(string season_id, bool isPremium, int rank, ResponseCallback response) => (name, body, callback) =
        ("season_pass/claim", GetRequestString(new RequestParam { season_id = season_id, is_premium_reward = isPremium ? 1 : 0, reward_rank = rank }), response);

    public class RequestParam
    {
        public string season_id;
        public int is_premium_reward;
        public int reward_rank;
    }
}

public class ReqSeasonPassPurchased(ResponseCallback response) : WebAPI("season_pass/premium", response)
{
    public class Response
    {
        public int is_premium;
    }
}
