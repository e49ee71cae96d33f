/*
 * Flow nodes that carry the arena's requests and answers. Most derive from FlowNode_ArenaRequest:
 * activation sends what Request builds, and OnSuccess passes the answer through Take, which
 * applies it to the GameManager and then finishes, fails or retries. The reward goes through
 * GlobalVars.ArenaAward instead, filled by one node and cleared by another. The two battle nodes
 * at the end have their own error handling, and the one for the start hands its result to a
 * listener.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Asks for something of the arena and hands the answer to the hub. Without a server it just goes on.</summary>
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public abstract class FlowNode_ArenaRequest : FlowNode_Network
{
    protected static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        // Enabled is switched on below once a request is out, so another activation in the
        // meantime sends no second one.
        if (pinID != 0 || Enabled) return;
        if (Mode == EConnectMode.Offline)
        {
            Finish(1);
            return;
        }
        ExecRequest(Request());
        Enabled = true;
    }

    /// <summary>
    /// Called once for each activation that goes to the server, so fields such as ResetType are
    /// read at that moment.
    /// </summary>
    protected abstract WebAPI Request();

    /// <param name="retries">A refusal lets the player try again instead of failing.</param>
    protected void Take<T>(WWWResult www, Func<T, bool> apply, bool retries = false) where T : class
    {
        var body = ReadBody<T>(www);
        if (body is null && retries) OnRetry();
        else if (body is null || !apply(body)) OnFailed();
        else
        {
            // The request is removed before the output fires, since the nodes behind it may send
            // their own.
            RemoveAPI();
            Finish(1);
        }
    }

    /// <summary>
    /// The argument is evaluated first, so the hub already holds the new arena data when the
    /// trophies are updated. A refused answer leaves them alone and is passed on as false.
    /// </summary>
    protected static bool CountRank(bool known)
    {
        if (known) Hub.Player.UpdateArenaRankTrophyStates();
        return known;
    }
}

[NodeType("Network/btl_colo")]
public class FlowNode_ReqColo : FlowNode_ArenaRequest
{
    public override void OnSuccess(WWWResult www) => Take<Json_ArenaPlayers>(www, static body => CountRank(Hub.Deserialize(body)), retries: true);

    protected override WebAPI Request() => new ReqBtlColo(ResponseCallback);
}

[NodeType("Network/btl_colo_enemy")]
public class FlowNode_ReqColoEnemy : FlowNode_ArenaRequest
{
    public override void OnSuccess(WWWResult www) => Take<Json_ArenaEnemies>(www, static body => CountRank(Hub.Deserialize(body)), retries: true);

    protected override WebAPI Request() => new ReqBtlColoEnemies(ResponseCallback);
}

[NodeType("Network/btl_colo_reset")]
public class FlowNode_ReqColoReset : FlowNode_ArenaRequest
{
    public ColoResetTypes ResetType;

    /// <summary>
    /// Only feeds the analytics here; the request itself sends the ResetType and no price.
    /// </summary>
    public int getRequiredCoin() => 1;

    public override void OnSuccess(WWWResult www) => Take<Json_PlayerDataAll>(www, body =>
    {
        // An answer without a player counts as a failure, and then no spending is tracked.
        if (body.player is null) return false;
        Hub.Deserialize(body.player);
        AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, getRequiredCoin(), ResetType.ToString());
        return true;
    });

    protected override WebAPI Request() => new ReqBtlColoReset(ResetType, ResponseCallback);
}

[NodeType("Network/btl_colo_ranking")]
public class FlowNode_ReqArenaRanking : FlowNode_ArenaRequest
{
    public ReqBtlColoRanking.RankingTypes RankingType;

    /// <summary>
    /// The type isn't taken from the answer, so the hub is told which ranking was asked for.
    /// RankingType must not change between request and answer.
    /// </summary>
    public override void OnSuccess(WWWResult www) => Take<JSON_ArenaRanking>(www, body => Hub.Deserialize(body, (int)RankingType));

    protected override WebAPI Request() => new ReqBtlColoRanking(RankingType, ResponseCallback);
}

[NodeType("Network/btl_colo_history")]
public class FlowNode_ReqArenaHistory : FlowNode_ArenaRequest
{
    public override void OnSuccess(WWWResult www) => Take<JSON_ArenaHistory>(www, Hub.Deserialize);

    protected override WebAPI Request() => new ReqBtlColoHistory(ResponseCallback);
}

[NodeType("Network/btl_colo_reward")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
public class FlowNode_ReqColoReward : FlowNode_Network
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 10;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_REQUEST) ExecRequest(new ReqBtlColoReward(ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        // The award is stored before the check, so a failed read leaves null there while the
        // player is asked to retry, not the previous award.
        if ((GlobalVars.ArenaAward = ReadBody<Json_ArenaAward>(www)) is null)
        {
            OnRetry();
            return;
        }
        RemoveAPI();
        Finish(PIN_OUT_SUCCESS);
    }
}

[NodeType("Arena/ResetReward")]
[Pin(PIN_IN_EXEC, "実行", PinTypes.Input, 0)]
[Pin(PIN_OUT_EXEC, "完了", PinTypes.Output, 10000)]
public class FlowNode_ResetArenaReward : FlowNode
{
    public const int PIN_IN_EXEC = 0, PIN_OUT_EXEC = 10000;

    public override void OnActivate(int pinID)
    {
        // Drops the award that FlowNode_ReqColoReward stored.
        if (pinID == PIN_IN_EXEC) GlobalVars.ArenaAward = null;
        ActivateOutputLinks(PIN_OUT_EXEC);
    }
}

/// <summary>Takes the answer to a start that somebody else has asked for.</summary>
public class FlowNode_ReqBtlColoReq : FlowNode_Network
{
    public delegate void OnSuccesDelegate(Json_Battle battle);

    /// <summary>
    /// Must be set before the answer comes: this node fires no output pin on success, so without a
    /// listener the battle goes nowhere.
    /// </summary>
    public OnSuccesDelegate? OnSuccessListeners { private get; set; }

    /// <summary>
    /// Empty because the request is sent from outside; this node only supplies the handling of the
    /// answer.
    /// </summary>
    public override void OnActivate(int pinID)
    {
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<Json_Battle>(www) is { } battle)
        {
            RemoveAPI();
            OnSuccessListeners?.Invoke(battle);
        }
        else if (ErrCode is EErrCode.ColoCostShort or EErrCode.ColoBattleNotEnd) OnFailed();
        else if (ErrCode is EErrCode.ColoCantSelect or EErrCode.ColoIsBusy or EErrCode.ColoIntervalShort or EErrCode.ColoPlayerLvShort) OnBack();
        else OnRetry();
    }
}

/// <summary>The same for an end.</summary>
public class FlowNode_ReqBtlColoEnd : QuestRequestNode
{
    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<Json_PlayerDataAll>(www) is not { } all)
        {
            // With no battle on the server a repeat can't help, so this code fails; the others
            // offer a retry.
            if (ErrCode == EErrCode.ColoNoBattle) OnFailed();
            else OnRetry();
            return;
        }
        // The three parts are applied in turn. If units throws, the player part stays applied, and
        // the retry applies all of them again from a new answer.
        try
        {
            GameManager.Instance.Deserialize(all.player);
            GameManager.Instance.Deserialize(all.units);
            GameManager.Instance.Deserialize(all.items);
        }
        catch (Exception e)
        {
            OnRetry(e);
            return;
        }
        RemoveAPI();
        // Runs the common end of a quest request only after the player's data is up to date.
        base.OnSuccess(www);
    }
}
