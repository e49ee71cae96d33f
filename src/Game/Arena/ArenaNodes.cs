/*
 * Connects flow graphs with the arena's server calls. In the request nodes, Ask builds the call
 * and Take passes the answer's body on to Hub or GlobalVars. The two nodes for the start and end
 * of a battle override OnSuccess instead, read the body themselves and sort the error codes into
 * failing, refusing or retrying. The daily award waits in GlobalVars.ArenaAward until the reset
 * node clears it.
 */
using System.Collections;
using static VIDA.Network;

namespace VIDA;

/// <summary>Asks for something of the arena.</summary>
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public abstract class FlowNode_ArenaRequest<T> : RequestNode<T> where T : class, new();

[NodeType("Network/btl_colo")]
public class FlowNode_ReqColo : FlowNode_ArenaRequest<Json_ArenaPlayers>
{
    protected override WebAPI Ask() => new ReqBtlColo(ResponseCallback);

    protected override void Take(Json_ArenaPlayers body)
    {
        Require(Hub.Deserialize(body));
        // Comes after Deserialize, so the trophies are brought up to date once the answer has been
        // taken in.
        Player.UpdateArenaRankTrophyStates();
    }
}

[NodeType("Network/btl_colo_enemy")]
public class FlowNode_ReqColoEnemy : FlowNode_ArenaRequest<Json_ArenaEnemies>
{
    protected override WebAPI Ask() => new ReqBtlColoEnemies(ResponseCallback);

    protected override void Take(Json_ArenaEnemies body)
    {
        Require(Hub.Deserialize(body));
        Player.UpdateArenaRankTrophyStates();
    }
}

[NodeType("Network/btl_colo_reset")]
public class FlowNode_ReqColoReset : FlowNode_ArenaRequest<Json_PlayerDataAll>
{
    public ColoResetTypes ResetType;

    /// <summary>
    /// This price goes only to the analytics call in Take. The request itself carries nothing but
    /// the reset type.
    /// </summary>
    public int getRequiredCoin() => 1;

    protected override WebAPI Ask() => new ReqBtlColoReset(ResetType, ResponseCallback);

    protected override void Take(Json_PlayerDataAll body)
    {
        Require(body.player is not null);
        Hub.Deserialize(body.player!);
        AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, getRequiredCoin(), ResetType.ToString());
    }
}

[NodeType("Network/btl_colo_ranking")]
public class FlowNode_ReqArenaRanking : FlowNode_ArenaRequest<JSON_ArenaRanking>
{
    public ReqBtlColoRanking.RankingTypes RankingType;

    protected override WebAPI Ask() => new ReqBtlColoRanking(RankingType, ResponseCallback);

    /// <summary>
    /// Take only sets up the iterator. None of its body runs until Rest is stepped through.
    /// </summary>
    protected override void Take(JSON_ArenaRanking body) => Rest = PlayerByPlayer(body.coloenemies ?? []);

    // Each brings a whole party.
    private IEnumerator PlayerByPlayer(Json_ArenaPlayer[] places)
    {
        // An empty ranking without goesOn starts the list for this type, and each place then
        // follows as a ranking of one with goesOn set. Three places thus make four calls spread
        // over several steps, and an answer without places makes just this one.
        Hub.Deserialize(new JSON_ArenaRanking(), (int)RankingType);
        foreach (var place in places)
        {
            Hub.Deserialize(new JSON_ArenaRanking { coloenemies = [place] }, (int)RankingType, goesOn: true);
            yield return null;
        }
    }
}

[NodeType("Network/btl_colo_history")]
public class FlowNode_ReqArenaHistory : FlowNode_ArenaRequest<JSON_ArenaHistory>
{
    protected override WebAPI Ask() => new ReqBtlColoHistory(ResponseCallback);

    protected override void Take(JSON_ArenaHistory body) => Require(Hub.Deserialize(body));
}

/// <summary>
/// Derives from RequestNode directly because its success pin is 10, while FlowNode_ArenaRequest
/// declares 1. Way must name the same pins as the attributes.
/// </summary>
[NodeType("Network/btl_colo_reward")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
public class FlowNode_ReqColoReward : RequestNode<Json_ArenaAward>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 10;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqBtlColoReward(ResponseCallback);

    protected override void Take(Json_ArenaAward body) => GlobalVars.ArenaAward = body;
}

[NodeType("Arena/ResetReward")]
[Pin(PIN_IN_EXEC, "実行", PinTypes.Input, 0)]
[Pin(PIN_OUT_EXEC, "完了", PinTypes.Output, 10000)]
public class FlowNode_ResetArenaReward : FlowNode
{
    public const int PIN_IN_EXEC = 0, PIN_OUT_EXEC = 10000;

    public override void OnActivate(int pinID)
    {
        // Only the input pin clears the award, but the output fires whichever pin came in.
        if (pinID == PIN_IN_EXEC) GlobalVars.ArenaAward = null;
        ActivateOutputLinks(PIN_OUT_EXEC);
    }
}

/// <summary>Takes the answer to a start that somebody else has asked for.</summary>
public class FlowNode_ReqBtlColoReq : FlowNode_Network
{
    public delegate void OnSuccesDelegate(Json_Battle battle);

    /// <summary>
    /// The getter is private, so outside code can only assign. A new assignment replaces the
    /// listener set before.
    /// </summary>
    public OnSuccesDelegate? OnSuccessListeners { private get; set; }

    /// <summary>
    /// Activation does nothing, since the call is sent elsewhere and only its answer arrives here,
    /// in OnSuccess.
    /// </summary>
    public override void OnActivate(int pinID)
    {
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<Json_Battle>(www) is { } battle)
        {
            // The request is taken off before the listeners run, so they start with it already
            // gone.
            RemoveAPI();
            OnSuccessListeners?.Invoke(battle);
        }
        else if (ErrCode is EErrCode.ColoCostShort or EErrCode.ColoBattleNotEnd) OnFailed();
        else if (ErrCode is EErrCode.ColoCantSelect or EErrCode.ColoIsBusy or EErrCode.ColoIntervalShort or EErrCode.ColoPlayerLvShort) Refuse();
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
            if (ErrCode == EErrCode.ColoNoBattle) OnFailed();
            else OnRetry();
            return;
        }
        // An exception while the answer is taken in leads to OnRetry and leaves out both RemoveAPI
        // and the base call. The base call stands last so that whatever follows finds player,
        // units and items already updated.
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
        base.OnSuccess(www);
    }
}
