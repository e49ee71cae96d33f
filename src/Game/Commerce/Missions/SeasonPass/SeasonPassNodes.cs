/*
 * Runs the season's requests as flow nodes that share one course. FlowNode_SeasonRequest asks the
 * subclass for a request, waits for the answer, lets Take store it and leaves through Done. If
 * NewRequest returns null, or the game is offline, Done follows at once. Subclasses supply the
 * request, what to keep from the answer, and the pins. The player's SeasonPassData is the state
 * that several of them read or change, and a claim cannot start without it.
 */
namespace VIDA;

/// <summary>A request about the season. Any error is tried again; without a server nothing is asked.</summary>
public abstract class FlowNode_SeasonRequest : FlowNode_Network
{
    protected static GameManager Hub => GameManager.Instance;
    protected static SeasonPassData? Season => Hub.Player.SeasonPassData;

    protected virtual int RequestPin => 0;
    protected virtual int DonePin => 1;

    public override void OnActivate(int pinID)
    {
        if (pinID != RequestPin) return;
        // Offline is tested first, so no request is built then. Done still runs, including what a
        // subclass adds to it, such as marking a reward as claimed.
        if (Network.Mode == Network.EConnectMode.Offline || NewRequest() is not { } request)
        {
            Done();
            return;
        }
        ExecRequest(request);
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        // A node that is gone skips the retry. Its request is removed below whatever came back,
        // and the answer is not stored.
        if (this && Network.IsError)
        {
            OnRetry();
            return;
        }
        Network.RemoveAPI();
        if (!this) return;
        Take(www);
        Done();
    }

    /// <summary>Null when the answer is known.</summary>
    protected abstract WebAPI? NewRequest();

    protected abstract void Take(WWWResult www);

    protected virtual void Done() => Finish(DonePin);
}

[NodeType("SeasonPass/ReqSeasonPassLobby", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
public class FlowNode_ReqSeasonPassLobby : FlowNode_SeasonRequest
{
    /// <summary>
    /// Read when Done runs, thus after Take: the exit depends on whether the player has a season by
    /// then, not on the answer itself.
    /// </summary>
    protected override int DonePin => Season == null ? 2 : 1;

    protected override WebAPI NewRequest() => new ReqSeasonPassData(ResponseCallback);

    protected override void Take(WWWResult www)
    {
        if (ReadBody<Json_SeasonPassResponse>(www) is { } body) new SeasonPassData().Deserialize(body);
    }
}

[NodeType("SeasonPass/ReqSeasonPassHome", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
public partial class FlowNode_ReqSeasonPassHome : FlowNode_SeasonRequest
{
    protected override WebAPI NewRequest() => new ReqSeasonPassHome(ResponseCallback);

    protected override void Take(WWWResult www)
    {
        // Without a readable body the player keeps the earlier info.
        if (ReadBody<Json_SeasonPassHomeInfo>(www) is { } body) Hub.Player.SetSeasonPassInfo(SeasonPassInfo.From(body));
    }
}

[NodeType("SeasonPass/ReqSeasonPassPurchased", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
[Pin(101, "Pass Purchased", PinTypes.Output, 101)]
[Pin(102, "Pass Not Purchased", PinTypes.Output, 102)]
public class FlowNode_ReqSeasonPassPurchased : FlowNode_SeasonRequest
{
    /// <summary>
    /// Holds the last answer and starts as false, so a node that is offline from the start leaves
    /// through pin 102.
    /// </summary>
    private bool purchased;

    protected override int DonePin => purchased ? 101 : 102;

    protected override WebAPI NewRequest() => new ReqSeasonPassPurchased(ResponseCallback);

    protected override void Take(WWWResult www)
    {
        // An empty response takes the place of a missing body, so the two lines below need no null
        // case.
        var body = ReadBody<ReqSeasonPassPurchased.Response>(www) ?? new();
        Season?.Deserialize(body);
        purchased = body.is_premium == 1;
    }
}

/// <summary>Claims the reward that is chosen on the board. It comes by mail.</summary>
[NodeType("SeasonPass/ClaimReward", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(100, "Success", PinTypes.Output, 100)]
public class FlowNode_ReqSeasonPassClaimReward : FlowNode_SeasonRequest
{
    /// <summary>
    /// Chosen at the start and kept until Done, so a new selection on the board does not change
    /// which reward is marked.
    /// </summary>
    private SeasonPassRank rankReward = new();
    private bool isVIP;

    protected override int RequestPin => 1;
    protected override int DonePin => 100;

    public override void OnActivate(int pinID)
    {
        // Stops without an exit if there is no season or the index lies outside RankRewards.
        // NewRequest relies on this when it uses Season without a null test.
        if (Season?.RankRewards.ElementAtOrDefault(GlobalVars.SelectedRankItem) is not { } rank) return;
        (rankReward, isVIP) = (rank, GlobalVars.SelectedRankVIP);
        base.OnActivate(pinID);
    }

    protected override WebAPI NewRequest() => new ReqSeasonPassClaim(Season!.SeasonID, isVIP, rankReward.rankLevel, ResponseCallback);

    /// <summary>
    /// Stores nothing, since the reward arrives by mail. Done marks it as claimed instead.
    /// </summary>
    protected override void Take(WWWResult www)
    {
    }

    protected override void Done()
    {
        // Marks the local copy before the pin fires, so whatever the graph opens next already sees
        // the reward as claimed.
        rankReward.RewardOf(isVIP).Claim();
        Season!.ClaimRankReward();
        base.Done();
    }
}

/// <summary>Fetches the season's milestones, once for each time that the season was fetched.</summary>
[NodeType("SeasonPass/SeasonPassMilestone", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
public class FlowNode_ReqSeasonPassMilestone : FlowNode_SeasonRequest
{
    /// <summary>
    /// Null once the milestones are loaded, which makes the base class go straight to Done and pin
    /// 1.
    /// </summary>
    protected override WebAPI? NewRequest() => Season is { IsMilestoneLoaded: true } ? null : new ReqSeasonPassMilestone(ResponseCallback);

    protected override void Take(WWWResult www)
    {
        if (ReadBody<Json_SeasonPassMilestone[]>(www) is { } milestones) Hub.Deserialize(milestones);
    }
}
