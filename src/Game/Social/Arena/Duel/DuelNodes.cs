/*
 * Runs the duel's requests as flow graph nodes: top page, enemies, ranking and ranking rewards. An
 * input pin reaches OnActivate, which calls Send; the answer comes back to OnSuccess, which
 * unpacks the body and hands it to Take with a method that applies it. Take alone decides between
 * retry, the way home, failure and the success output. The nodes keep no data themselves but pass
 * it on to the duel windows, the player data and GlobalVars.
 */
using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>Asks for something of the duel. Out of season the player reads why and is led home.</summary>
public abstract class FlowNode_DuelRequest : FlowNode_Network
{
    protected static GameManager Hub => GameManager.Instance;

    /// <summary>
    /// Takes a factory rather than a finished request, so that the request is built with the same
    /// serialize method that the node has just been set to.
    /// </summary>
    protected void Send(Func<EncodingTypes.ESerializeCompressMethod, WebAPI> request)
    {
        // Marks the node as busy; the OnActivate methods test Enabled before they send.
        Enabled = true;
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        ExecRequest(request(SerializeCompressMethod));
    }

    /// <param name="home">The output for a duel that is closed, if the node has one.</param>
    protected void Take<T>(T? body, Action<T> apply, int success, int? home = null) where T : class
    {
        // Errors go to a retry unless the node has a home output and the code says that the duel
        // is closed. A node without one, such as the ranking reward, therefore retries on every
        // error.
        if (IsError && (home is null || ErrCode is not (EErrCode.Duel_OutOfPeriod or EErrCode.Duel_NotFoundMap)))
        {
            OnRetry();
            return;
        }
        // The text has to be read before ResetError clears the error it belongs to.
        string? closed = IsError ? ErrorText : null;
        ResetError();
        RemoveAPI();
        if (closed is not null)
        {
            // The home output fires only once the message is answered. The value of home is
            // certain here, since an error without it has returned above.
            UIUtility.SystemMessage(closed, _ => Finish(home!.Value));
            return;
        }
        try
        {
            // An answer without error but also without a body applies nothing and still ends in
            // success.
            if (body is not null) apply(body);
        }
        catch (Exception e)
        {
            // The request is already removed at this point, so an exception while applying ends in
            // OnFailed, and the success output does not fire.
            DebugUtility.LogException(e);
            OnFailed();
            return;
        }
        Finish(success);
    }
}

[NodeType("Duel/Top")]
[Pin(10, "Request", PinTypes.Input, 10)]
[Pin(100, "Success", PinTypes.Output, 100)]
[Pin(110, "ホームに戻すべきエラー", PinTypes.Output, 110)]
public partial class FlowNode_ReqDuelTop : FlowNode_DuelRequest
{
    public override void OnActivate(int pinID)
    {
        // A request that comes while one is running is dropped without a sign.
        if (pinID == 10 && !Enabled) Send(method => new ReqDuelTop(ResponseCallback, method));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody(www, static (MP_Response packed) => packed.body), Apply, 100, 110);

    private static void Apply(ReqDuelTop.Response body)
    {
        // The shop goes into the globals even when no DuelTop is open, because it stands outside
        // the check below.
        if (body.shop is not null) (GlobalVars.EventShopItem, GlobalVars.ShopType) = (new EventShopInfo { shops = body.shop }, EShopType.Event);
        if (DuelTop.Instance is { } top)
        {
            DuelTop.SetDuelParam(body.seed, body.maxActionNum);
            top.SetSelfData(body.my_rank, body.bp, body.win_streak, body.last_btl_at);
            top.SetMap(body.map_data);
            top.SetEnemies(body.duel_enemies);
            top.SetActive_GoShopButton(body.shop is not null);
            top.SetShopNamePrefix(body.shop_name_prefix);
            top.SetToDayDuelEnemie(body.today_duel_fuids);
        }
        // Does not depend on the window either: the units barred from duels belong to the player
        // data.
        Hub.Player.Deserialize(body.invalid_units, (int)EInvalidSkillApplyType.DUEL);
    }
}

[NodeType("Duel/Enemy")]
[Pin(10, "Request", PinTypes.Input, 10)]
[Pin(100, "Success", PinTypes.Output, 100)]
[Pin(110, "ホームに戻すべきエラー", PinTypes.Output, 110)]
public partial class FlowNode_ReqDuelEnemy : FlowNode_DuelRequest
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 10 && !Enabled) Send(method => new ReqDuelEnemy(ResponseCallback, method));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody(www, static (MP_Response packed) => packed.body), static body =>
    {
        // Each call looks for the window anew, so an answer that arrives after it has closed is
        // simply not shown.
        DuelTop.Instance?.SetMap(body.map_data);
        DuelTop.Instance?.SetEnemies(body.duel_enemies);
    }, 100, 110);
}

[NodeType("Duel/Ranking")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 101)]
[Pin(PIN_OUT_DUPLICATE, "DuplicateReqest", PinTypes.Output, 102)]
[Pin(PIN_OUTPUT_ERROR_GO_HOME, "ホームに戻すべきエラー", PinTypes.Output, 103)]
public partial class FlowNode_ReqDuelRanking : FlowNode_DuelRequest
{
    /// <summary>
    /// Constants, because the Pin attributes above need values known at compile time.
    /// </summary>
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_DUPLICATE = 102, PIN_OUTPUT_ERROR_GO_HOME = 103;

    private static DuelRankingWindow? Window => DuelRankingWindow.Instance;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        if (!Enabled)
        {
            // Without a window this asks for tab 0 and page 0; ReqDuelRanking raises the page to
            // at least 1.
            Send(method => new ReqDuelRanking((int)(Window?.GetNowSelectTab() ?? 0), Window?.GetNowRankingPage() ?? 0, ResponseCallback, method));
            return;
        }
        // Unlike the other duel nodes, a second request is reported and has an output of its own,
        // while the running one is left alone.
        DebugUtility.LogError("FlowNode_ReqDuelRanking.OnActivate : 多重リクエストを確認");
        ActivateOutputLinks(PIN_OUT_DUPLICATE);
    }

    public override void OnSuccess(WWWResult www)
    {
        var body = ReadBody(www, static (MP_Response packed) => packed.body);
        // Has to come before Take, which would otherwise see the error and lead the player home.
        if (ErrCode == EErrCode.Duel_OutOfPeriod && Window?.IsSelectTabPreview() == true) ResetError(); // the season before can always be looked at
        // The empty page stands in for a missing body, so that SetRankingData is still called and
        // the success output follows.
        Take(body ?? new(), static page => Window?.SetRankingData(page), PIN_OUT_SUCCESS, PIN_OUTPUT_ERROR_GO_HOME);
    }
}

[NodeType("Duel/RankingReward")]
[Pin(PIN_INPUT_REQUEST, "Request", PinTypes.Input, 10)]
[Pin(PIN_OUTPUT_SUCCESS, "Success", PinTypes.Output, 100)]
public partial class FlowNode_ReqDuelRankingReward : FlowNode_DuelRequest
{
    public const int PIN_INPUT_REQUEST = 10, PIN_OUTPUT_SUCCESS = 100;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT_REQUEST && !Enabled) Send(method => new ReqDuelRankingReward(ResponseCallback, method));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody(www, static (MP_Response packed) => packed.body), static body =>
    {
        // Stores the rewards for the receiving window first; the progress, items and deals that
        // came with them are then merged into the game's data.
        DuelRankingRewardReceiveRoot.SetReward(body.daily, body.season);
        Hub.Player.TrophyData.RegistTrophyStateDictByProgExtra(body.trophyprogs);
        Hub.Player.TrophyData.RegistTrophyStateDictByProgExtra(body.bingoprogs);
        if (body.items != null) Hub.Deserialize(body.items);
        Hub.HotDealManageData.Deserialize(body.hot_deals, is_refresh: false);
    }, PIN_OUTPUT_SUCCESS);
}
