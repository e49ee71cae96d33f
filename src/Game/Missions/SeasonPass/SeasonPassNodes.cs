namespace VIDA;

[NodeType("SeasonPass/ReqSeasonPassLobby", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 2)]
public class FlowNode_ReqSeasonPassLobby : RequestNode<Json_SeasonPassResponse>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILURE = 2;

    protected override WebAPI Ask() => new ReqSeasonPassData(ResponseCallback);

    protected override void Take(Json_SeasonPassResponse body) => new SeasonPassData().Deserialize(body);

    protected override void Done(int pin) => base.Done(Player.SeasonPassData == null ? PIN_OUT_FAILURE : pin);
}

[NodeType("SeasonPass/ReqSeasonPassHome", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
public partial class FlowNode_ReqSeasonPassHome : RequestNode<FlowNode_ReqSeasonPassHome.Json_SeasonPassHomeInfo>
{
    protected override WebAPI Ask() => new ReqSeasonPassHome(ResponseCallback);

    protected override void Take(Json_SeasonPassHomeInfo body) => Player.SetSeasonPassInfo(SeasonPassInfo.From(body));
}

[NodeType("SeasonPass/ReqSeasonPassPurchased", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 2)]
[Pin(PIN_OUT_PURCHASED, "Pass Purchased", PinTypes.Output, 101)]
[Pin(PIN_OUT_NOT_PURCHASED, "Pass Not Purchased", PinTypes.Output, 102)]
public class FlowNode_ReqSeasonPassPurchased : RequestNode<ReqSeasonPassPurchased.Response>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILURE = 2, PIN_OUT_PURCHASED = 101, PIN_OUT_NOT_PURCHASED = 102;

    /// <summary>What the server said last, which also holds while there is none.</summary>
    private bool purchased;

    protected override (int Input, int Output) Way => (0, purchased ? 101 : 102);

    protected override WebAPI Ask() => new ReqSeasonPassPurchased(ResponseCallback);

    protected override void Take(ReqSeasonPassPurchased.Response body)
    {
        Player.SeasonPassData?.Deserialize(body);
        purchased = body.is_premium == 1;
        Outcome = Way.Output;
    }
}

/// <summary>Claims the reward that is chosen on the board. It comes by mail.</summary>
[NodeType("SeasonPass/ClaimReward", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(100, "Success", PinTypes.Output, 100)]
public class FlowNode_ReqSeasonPassClaimReward : RequestNode<Json_PlayerDataAll>
{
    private SeasonPassRank rankReward = new();
    private bool isVIP;

    protected override (int Input, int Output) Way => (1, 100);

    public override void OnActivate(int pinID)
    {
        if (pinID != 1 || Enabled || Player.SeasonPassData?.RankRewards.ElementAtOrDefault(GlobalVars.SelectedRankItem) is not { } rank) return;
        if (this.Get<SeasonPassBoard>()?.KeepsPromise() == false) return;
        (rankReward, isVIP) = (rank, GlobalVars.SelectedRankVIP);
        Send(Ask, 100);
    }

    protected override WebAPI Ask() => new ReqSeasonPassClaim(Player.SeasonPassData!.SeasonID, isVIP, rankReward.rankLevel, ResponseCallback);

    protected override void Done(int pin)
    {
        rankReward.RewardOf(isVIP).Claim();
        Player.SeasonPassData!.ClaimRankReward();
        base.Done(pin);
    }
}

/// <summary>Fetches the season's milestones, once for each time that the season was fetched.</summary>
[NodeType("SeasonPass/SeasonPassMilestone", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 2)]
public class FlowNode_ReqSeasonPassMilestone : RequestNode<object>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILURE = 2;

    protected override WebAPI? Ask() => Player.SeasonPassData is { IsMilestoneLoaded: true } ? Skip(PIN_OUT_SUCCESS) : new ReqSeasonPassMilestone(ResponseCallback);

    protected override void Read(WWWResult www)
    {
        if (ReadBody<Json_SeasonPassMilestone[]>(www) is { } milestones) Hub.Deserialize(milestones);
    }
}
