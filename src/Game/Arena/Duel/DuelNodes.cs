/*
 * Connects flow graphs with the duel's server calls. Each node's Ask builds a request for a packed
 * answer, Way names the pins it listens to and leaves by, and Take hands the body to the screen
 * that is open. Error codes go through On, which either refuses or tells the player and leaves by
 * the Home pin. The screens are reached through their Instance, which may be null, so an answer
 * can arrive with nobody there to show it.
 */
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace VIDA;

/// <summary>Asks for something of the duel. Out of season the player reads why and is led home, if the node has an output for that.</summary>
public abstract class FlowNode_DuelRequest<T> : RequestNode<T> where T : class, new()
{
    /// <summary>
    /// Null means that the node has no way home, and On then refuses whatever the code is.
    /// </summary>
    protected virtual int? Home => null;

    /// <summary>
    /// Both conditions must hold to lead home: a Home pin, and one of the two codes for a duel that
    /// isn't running. Any other code is refused.
    /// </summary>
    protected override Action On(EErrCode code) => Home is { } home && code is EErrCode.Duel_OutOfPeriod or EErrCode.Duel_NotFoundMap ? Tell(home) : Refuse;
}

[NodeType("Duel/Top")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 10)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 100)]
[Pin(PIN_OUT_GO_HOME, "ホームに戻すべきエラー", PinTypes.Output, 110)]
[PackedAnswer<ReqDuelTop.Response>]
public partial class FlowNode_ReqDuelTop : FlowNode_DuelRequest<ReqDuelTop.Response>
{
    public const int PIN_IN_REQUEST = 10, PIN_OUT_SUCCESS = 100, PIN_OUT_GO_HOME = 110;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override int? Home => PIN_OUT_GO_HOME;

    protected override WebAPI Ask() => new ReqDuelTop(ResponseCallback, TYPED_MESSAGE_PACK);

    protected override void Take(ReqDuelTop.Response body)
    {
        // Chosen outside the check for the screen, so the shop is set even if DuelTop is closed.
        // The result only decides whether the shop button shows.
        bool hasShop = EventShopList.Choose(body.shop);
        if (DuelTop.Instance is { } top)
        {
            DuelTop.SetDuelParam(body.seed, body.maxActionNum);
            top.SetSelfData(body.my_rank, body.bp, body.win_streak, body.last_btl_at);
            top.SetMap(body.map_data);
            top.SetEnemies(body.duel_enemies);
            top.SetActive_GoShopButton(hasShop);
            top.SetShopNamePrefix(body.shop_name_prefix);
            top.SetToDayDuelEnemie(body.today_duel_fuids);
        }
        // Belongs to the player and not to the screen, so it too is taken without DuelTop. The
        // type marks these units as limited for duels.
        Hub.Player.Deserialize(body.invalid_units, (int)EInvalidSkillApplyType.DUEL);
    }
}

[NodeType("Duel/Enemy")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 10)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 100)]
[Pin(PIN_OUT_GO_HOME, "ホームに戻すべきエラー", PinTypes.Output, 110)]
[PackedAnswer<ReqDuelEnemy.Response>]
public partial class FlowNode_ReqDuelEnemy : FlowNode_DuelRequest<ReqDuelEnemy.Response>
{
    public const int PIN_IN_REQUEST = 10, PIN_OUT_SUCCESS = 100, PIN_OUT_GO_HOME = 110;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override int? Home => PIN_OUT_GO_HOME;

    protected override WebAPI Ask() => new ReqDuelEnemy(ResponseCallback, TYPED_MESSAGE_PACK);

    protected override void Take(ReqDuelEnemy.Response body)
    {
        // The map is set again along with the enemies. Both calls are skipped when the screen is
        // closed.
        DuelTop.Instance?.SetMap(body.map_data);
        DuelTop.Instance?.SetEnemies(body.duel_enemies);
    }
}

[NodeType("Duel/Ranking")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 101)]
[Pin(PIN_OUT_DUPLICATE, "DuplicateReqest", PinTypes.Output, 102)]
[Pin(PIN_OUTPUT_ERROR_GO_HOME, "ホームに戻すべきエラー", PinTypes.Output, 103)]
[PackedAnswer<ReqDuelRanking.Response>]
public partial class FlowNode_ReqDuelRanking : FlowNode_DuelRequest<ReqDuelRanking.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_DUPLICATE = 102, PIN_OUTPUT_ERROR_GO_HOME = 103;

    private static DuelRankingWindow? Window => DuelRankingWindow.Instance;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override int? Home => PIN_OUTPUT_ERROR_GO_HOME;

    /// <summary>
    /// A request that comes in while the node is still enabled counts as a double. It is logged and
    /// leaves by its own pin, and no second call is sent. Other activations go to the base class.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_REQUEST && Enabled)
        {
            DebugUtility.LogError("FlowNode_ReqDuelRanking.OnActivate : 多重リクエストを確認");
            ActivateOutputLinks(PIN_OUT_DUPLICATE);
        }
        else
        {
            base.OnActivate(pinID);
        }
    }

    /// <summary>
    /// Tab and page are read from the window at the moment of asking. Without a window both are 0.
    /// </summary>
    protected override WebAPI Ask() => new ReqDuelRanking((int)(Window?.GetNowSelectTab() ?? 0), Window?.GetNowRankingPage() ?? 0, ResponseCallback, TYPED_MESSAGE_PACK);

    /// <summary>
    /// The window fills its list in steps, which are left to Rest. Without a window Rest is null
    /// and the answer is dropped.
    /// </summary>
    protected override void Take(ReqDuelRanking.Response body) => Rest = Window?.SetRankingDataInSteps(body);

    protected override Action On(EErrCode code)
    {
        // Only the preview tab out of season gets special treatment. A closed window gives null,
        // which isn't true, so that case takes the usual way as well.
        if (code != EErrCode.Duel_OutOfPeriod || Window?.IsSelectTabPreview() != true) return base.On(code);
        // An empty answer fills the window, and the node leaves by Success, so the graph goes on
        // as after a normal page.
        Window.SetRankingData(new()); // the season before can always be looked at
        return Leave(PIN_OUT_SUCCESS);
    }
}

[NodeType("Duel/RankingReward")]
[Pin(PIN_INPUT_REQUEST, "Request", PinTypes.Input, 10)]
[Pin(PIN_OUTPUT_SUCCESS, "Success", PinTypes.Output, 100)]
[PackedAnswer<ReqDuelRankingReward.Response>]
public partial class FlowNode_ReqDuelRankingReward : FlowNode_DuelRequest<ReqDuelRankingReward.Response>
{
    /// <summary>
    /// There is no Home pin here, so being out of season is refused like any other error.
    /// </summary>
    public const int PIN_INPUT_REQUEST = 10, PIN_OUTPUT_SUCCESS = 100;

    protected override (int Input, int Output) Way => (PIN_INPUT_REQUEST, PIN_OUTPUT_SUCCESS);

    protected override WebAPI Ask() => new ReqDuelRankingReward(ResponseCallback, TYPED_MESSAGE_PACK);

    protected override void Take(ReqDuelRankingReward.Response body)
    {
        // Either reward may be null and is passed on as it is.
        DuelRankingRewardReceiveRoot.SetReward(body.daily, body.season);
        Answer.Merge(body);
        // One reward of the two is enough for a recount. With neither there is nothing new to
        // count.
        if (body.daily is not null || body.season is not null) Hub.Recount(); // it tells of no gems and gold
    }
}
