/*
 * Runs the requests of the single-player tower as flow nodes that share one pattern. Ask builds
 * the request from GlobalVars and the climb, or returns null when something it needs is missing;
 * Take writes the answer into the hub, the climb or the floor's quest. Failures go to
 * TowerErrorHandle through the common base. The first node settles SelectedTowerID, on which later
 * requests rely. Nodes whose pins are not 0 and 1 override Way, which must agree with their Pin
 * attributes.
 */
using static VIDA.JSON_ReqTowerResuponse;
using static VIDA.Network;

namespace VIDA;

/// <summary>
/// The healing order, found as bound data on the node's object. A useCoin of 0 means that healing
/// is free.
/// </summary>
public sealed record TowerRecoverData(string towerID, int useCoin);

/// <summary>Asks for something of the chosen tower.</summary>
public abstract class FlowNode_TowerRequest<T> : RequestNode<T> where T : class, new()
{
    /// <summary>
    /// The player's state in the tower, shared by these nodes; it is looked up in the hub on each
    /// use.
    /// </summary>
    protected static TowerResuponse Climb => Hub.TowerResuponse;

    protected override Action On(EErrCode code) => () => TowerErrorHandle.Error(this);

    protected static void TakeCoins(Json_Coin? coin)
    {
        // The coins are set before the update is announced, so that displays refreshed by it find
        // the new amount.
        Hub.Player.SetTowerFloorResetCoin(coin);
        GameParameter.UpdateValuesOfType(ParameterTypes.GLOBAL_PLAYER_COIN);
    }
}

[NodeType("Tower/Req/ReqTower")]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqTower : FlowNode_TowerRequest<JSON_ReqTowerResuponse>
{
    /// <summary>
    /// Without a chosen tower the first one is taken and also stored, so that later requests name
    /// the same tower. It stays null if there are no towers.
    /// </summary>
    protected override WebAPI? Ask() => new ReqTower(GlobalVars.SelectedTowerID ??= Hub.Towers.FirstOrDefault()?.iname, ResponseCallback);

    protected override void Take(JSON_ReqTowerResuponse body) => Hub.Deserialize(body);
}

[NodeType("Tower/Req/ReqTowerRecover")]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqTowerRecover : FlowNode_TowerRequest<FlowNode_ReqTowerRecover.JSON_ReqTowerRecoverResponse>
{
    /// <summary>
    /// Remembered from Ask, because the answer does not repeat the price and Done needs it to pick
    /// the message.
    /// </summary>
    private int usedCoin;

    public class JSON_ReqTowerRecoverResponse
    {
        public Json_PlayerData? player;
        public int rtime, rcv_num;
        public Json_TowerPlayerUnit[]? pdeck;
    }

    /// <summary>
    /// Without an order bound to the object no request is built. Floor 0 is sent when the climb has
    /// no current floor.
    /// </summary>
    protected override WebAPI? Ask() => DataSource.FindDataOfClass<TowerRecoverData>(GameObject, null) is { } order
        ? new ReqTowerRecover(order.towerID, usedCoin = order.useCoin, Climb.round, Climb.currentFloor?.floor ?? 0, ResponseCallback)
        : null;

    protected override void Take(JSON_ReqTowerRecoverResponse body)
    {
        if (body.player != null) Hub.Deserialize(body.player);
        Climb.Deserialize(body.pdeck ?? []);
        (Climb.rtime, Climb.recover_num) = (body.rtime, body.rcv_num);
    }

    /// <summary>
    /// Holds back the output pin until the player closes the message, so the flow does not run on
    /// behind it. With usedCoin at 0 the text for free healing is shown.
    /// </summary>
    protected override void Done(int pin)
    {
        Enabled = false;
        UIUtility.SystemMessage(LocalizedText.Get("sys.CAPTION_TOWER_RECOVERED"), LocalizedText.Get(usedCoin > 0 ? "sys.MSG_TOWER_RECOVERED" : "sys.TOWER_RECOVERED_FOR_FREE", usedCoin), _ => ActivateOutputLinks(pin));
    }
}

[NodeType("Tower/Req/ReqTowerReset")]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqTowerReset : FlowNode_TowerRequest<FlowNode_ReqTowerReset.Json_ReqTowerReset>
{
    public class Json_ReqTowerReset
    {
        public long rtime;
        public byte round;
        public Json_RankStatus? rank;
        public Json_Coin? coin;
    }

    protected override WebAPI? Ask() => new ReqTowerReset(GlobalVars.SelectedTowerID, ResponseCallback);

    protected override void Take(Json_ReqTowerReset body)
    {
        TakeCoins(body.coin);
        // The reset answer carries only part of the state, so it is wrapped as a full tower answer
        // with the other members left at their defaults. If it brings no rank, the best one so far
        // is kept.
        Hub.Deserialize(new JSON_ReqTowerResuponse { round = body.round, rtime = body.rtime, rank = body.rank ?? Climb.Best });
        // Read after Deserialize, so that the selected quest is the floor that is current once the
        // reset is applied.
        GlobalVars.SelectedQuestID = Climb.currentFloor?.iname;
    }
}

[NodeType("Request/Tower/Floor/Reset")]
[Pin(INPUT_REQUEST_RESET, "Request", PinTypes.Input, 1)]
[Pin(OUTPUT_REQUEST_RESET, "Success", PinTypes.Output, 100)]
public class FlowNode_ReqTowerFloorReset : FlowNode_TowerRequest<ReqTowerFloorReset.Json_Response>
{
    public const int INPUT_REQUEST_RESET = 1, OUTPUT_REQUEST_RESET = 100;

    protected override (int Input, int Output) Way => (INPUT_REQUEST_RESET, OUTPUT_REQUEST_RESET);

    protected override WebAPI? Ask() => Climb.currentFloor is { } floor ? new ReqTowerFloorReset(GlobalVars.SelectedTowerID, floor.iname, ResponseCallback) : null;

    protected override void Take(ReqTowerFloorReset.Json_Response body)
    {
        TakeCoins(body.coin);
        Climb.OnFloorReset();
    }
}

/// <summary>Fetches how far the player is with the tasks of the floor to be won.</summary>
[NodeType("Request/Tower/Floor/Mission")]
[Pin(INPUT_REQUEST_MISSION, "Request", PinTypes.Input, 1)]
[Pin(OUTPUT_REQUEST_MISSION, "Success", PinTypes.Output, 100)]
public class FlowNode_ReqTowerFloorMission : FlowNode_TowerRequest<ReqTowerFloorMission.Json_Response>
{
    public const int INPUT_REQUEST_MISSION = 1, OUTPUT_REQUEST_MISSION = 100;

    protected override (int Input, int Output) Way => (INPUT_REQUEST_MISSION, OUTPUT_REQUEST_MISSION);

    /// <summary>
    /// With no floor to be won there are no tasks to fetch, so Skip is given the success pin; the
    /// floor reset returns null in the same case.
    /// </summary>
    protected override WebAPI? Ask() => Climb.currentFloor is { } floor ? new ReqTowerFloorMission(GlobalVars.SelectedTowerID, floor.iname, ResponseCallback) : Skip(OUTPUT_REQUEST_MISSION);

    protected override void Take(ReqTowerFloorMission.Json_Response body)
    {
        var quest = Climb.currentFloor!.GetQuestParam()!;
        // Runs over the quest's objectives, not the answer's entries, so a short answer clears the
        // rest. With three objectives and missions of 1 and 0, the flags become true, false,
        // false. A quest without objectives skips the loop.
        for (int i = 0; i < quest.bonusObjective?.Length; i++)
        {
            quest.SetMissionFlag(i, body.missions?.ElementAtOrDefault(i) > 0);
            quest.SetMissionValue(i, body.missions_val?.ElementAtOrDefault(i) ?? 0);
        }
    }
}

/// <summary>Fetches how the chosen floor went, for the player and for others.</summary>
[NodeType("Request/Tower/Floor/Ranking")]
[Pin(INPUT_REQUEST_RANKING, "Request", PinTypes.Input, 1)]
[Pin(OUTPUT_REQUEST_RANKING, "Success", PinTypes.Output, 100)]
public class FlowNode_ReqTowerFloorRanking : FlowNode_TowerRequest<ReqTowerFloorRanking.Json_Response>
{
    public const int INPUT_REQUEST_RANKING = 1, OUTPUT_REQUEST_RANKING = 100;

    protected override (int Input, int Output) Way => (INPUT_REQUEST_RANKING, OUTPUT_REQUEST_RANKING);

    /// <summary>
    /// Goes by the selected quest rather than the climb's current floor, so the ranking of another
    /// floor can be asked for too.
    /// </summary>
    protected override WebAPI Ask() => new ReqTowerFloorRanking(GlobalVars.SelectedTowerID, GlobalVars.SelectedQuestID, ResponseCallback);

    protected override void Take(ReqTowerFloorRanking.Json_Response body) => Climb.OnFloorRanking(body);
}

[NodeType("Tower/TowerRank")]
[Pin(100, "Request", PinTypes.Input, 100)]
[Pin(200, "Finish", PinTypes.Output, 200)]
public class FlowNode_TowerRanking : FlowNode_TowerRequest<ReqTowerRank.JSON_TowerRankResponse>
{
    protected override (int Input, int Output) Way => (100, 200);

    protected override WebAPI? Ask() => new ReqTowerRank(GlobalVars.SelectedTowerID, ResponseCallback);

    protected override void Take(ReqTowerRank.JSON_TowerRankResponse body) => Climb.Deserialize(body);
}
