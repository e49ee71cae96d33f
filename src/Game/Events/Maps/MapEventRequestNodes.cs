using static VIDA.Network;

namespace VIDA;

/// <summary>Asks about the event that the player looks at, unless it is over meanwhile.</summary>
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
[Pin(PIN_OUT_CLOSED, "NotOpen", PinTypes.Output, 102)]
public abstract class MapEventRequestNode<TAnswer>(MapEventManager manager) : RequestNode<TAnswer> where TAnswer : class, new()
{
    public const int PIN_OUT_CLOSED = 102;

    protected MapEventManager EventManager => manager;
    protected override (int Input, int Output) Way => (1, 101);

    protected virtual QuestDifficulties Difficulty => manager.StageDifficulty;

    protected override WebAPI? Ask() => manager.CurrentEventParam is { } shown ? Ask(shown.AreaId, Difficulty) : null;

    protected abstract WebAPI Ask(string area_id, QuestDifficulties difficulty);

    protected override Action On(EErrCode code) => manager.IsOver(code) ? Leave(PIN_OUT_CLOSED) : Refuse;
}

/// <summary>Asks how the boss is, and tells its window.</summary>
public abstract class MapEventBossNode(MapEventManager manager) : MapEventRequestNode<MapEventBossState.Response>(manager)
{
    protected override QuestDifficulties Difficulty => EventManager.BossDifficulty;

    protected override void Take(MapEventBossState.Response body) => MapEventBossInfo.SetBossInfo(body.hp, body.round);
}

[NodeType("Advance/Req/Raidboss", DefaultNodeColor)]
public class FlowNode_ReqAdvanceRaidboss() : MapEventBossNode(AdvanceEventManager.Instance)
{
    protected override WebAPI Ask(string area_id, QuestDifficulties difficulty) => new ReqAdvanceRaidboss(area_id, difficulty);
}

[NodeType("Genesis/Req/Raidboss", DefaultNodeColor)]
public class FlowNode_ReqGenesisRaidboss() : MapEventBossNode(GenesisChapterManager.Instance)
{
    protected override WebAPI Ask(string area_id, QuestDifficulties difficulty) => new ReqGenesisRaidboss(area_id, difficulty);
}

/// <summary>Claims the reward for stars that the player chose on the map.</summary>
public abstract class MapEventRewardNode(MapEventManager manager) : MapEventRequestNode<MapEventRewardStarMission.Response>(manager)
{
    protected override void Take(MapEventRewardStarMission.Response body)
    {
        Answer.Merge(body);
        if (body.cards is []) Player.OnDirtyConceptCardData(); // an empty list, too, says that cards have changed
        AdvanceManager.SetStarMissionInfo(body.advance_stars);
        GenesisManager.SetStarMissionInfo(body.genesis_stars);
        GlobalVars.LastReward.Set(MapEvents.Bundle(body.reward));
    }
}

[NodeType("Advance/Req/RewardStarMission", DefaultNodeColor)]
public class FlowNode_ReqAdvanceRewardStarMission() : MapEventRewardNode(AdvanceEventManager.Instance)
{
    protected override WebAPI Ask(string area_id, QuestDifficulties difficulty) => new ReqAdvanceRewardStarMission(area_id, difficulty, EventManager.SelectedStarRewardIndex);
}

[NodeType("Genesis/Req/RewardStarMission", DefaultNodeColor)]
public class FlowNode_ReqGenesisRewardStarMission() : MapEventRewardNode(GenesisChapterManager.Instance)
{
    protected override WebAPI Ask(string area_id, QuestDifficulties difficulty) => new ReqGenesisRewardStarMission(area_id, difficulty, EventManager.SelectedStarRewardIndex);
}
