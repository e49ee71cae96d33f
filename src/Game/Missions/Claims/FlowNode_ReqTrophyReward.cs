/*
 * Claims the chosen missions through trophy/reward. Ask gets their states from BeginClaim and has
 * CreateRequestParam turn them into the request body; Take then hands the answer's parts to
 * TakePayment and opens the web pages that the claimed objectives lead to. The nested request
 * classes are only the shape of what is sent.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Claims the chosen missions.</summary>
[NodeType("Trophy/ReqTrophyReward", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 101)]
[PackedAnswer<ReqTrophyReward.Response>]
public partial class FlowNode_ReqTrophyReward : FlowNode_MissionClaim<ReqTrophyReward.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqTrophyReward(ReqTrophyReward.CreateRequestParam(BeginClaim()), ResponseCallback, Packed);

    protected override void Take(ReqTrophyReward.Response body)
    {
        TakePayment(new()
        {
            player = body.player, items = body.items, units = body.units, concept_cards = body.concept_cards, hot_deals = body.hot_deals,
            star_mission = body.star_mission,
        });
        // Each call opens one page at most, so a claim of several missions can open two.
        OpenFirst(TrophyConditionTypes.followtwitter);
        OpenFirst(TrophyConditionTypes.external_link_achieved);
    }

    /// <summary>
    /// Only the first objective of the type counts, even if it has no page. Open ignores a null
    /// address, so no check is needed here.
    /// </summary>
    private void OpenFirst(TrophyConditionTypes type) => MissionLinks.Open(Objectives.Where(objective => objective.type == type).Select(PageOf).FirstOrDefault());
}

public partial class ReqTrophyReward(ReqTrophyReward.RequestParam param, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("trophy/reward", response, method, param)
{
    public static RequestParam CreateRequestParam(List<TrophyState> states)
    {
        // Read once, so that all missions of one request carry the same day of claiming.
        int today = TimeManager.ServerTime.ToYMD();
        // The star day is 0 when the player has no daily star mission.
        return new RequestParam
        {
            trophyprogs = [.. states.Select(state => new RequestParam_TrophyState { iname = state.iname, pts = [.. state.Count], ymd = state.StartYMD, rewarded_at = today })],
            trophy_star_ymd = TrophyStarMissionParam.PlayersDaily?.YyMmDd ?? 0,
        };
    }

    public class RequestParam
    {
        public RequestParam_TrophyState[] trophyprogs;
        public int trophy_star_ymd;
    }

    public class RequestParam_TrophyState
    {
        public string iname;
        public int[] pts;
        public int ymd;
        public int rewarded_at;
    }
}
