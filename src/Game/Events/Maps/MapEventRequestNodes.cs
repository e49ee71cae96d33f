/*
 * Sends the requests for boss states and star rewards of both kinds of map event from flow nodes.
 * The generic base turns the event on show and a difficulty into a request through its two Ask
 * overloads, and lets an error that means the event is over leave by a pin of its own. The boss
 * branch hands hp and round on in Take. The reward branch merges the answer in Take, and its Done
 * may start the next claim instead of finishing. The concrete nodes supply the manager and build
 * the request.
 */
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

    /// <summary>
    /// Gives null in place of a request when no event is on show. The difficulty comes from the
    /// virtual property, so a boss node asks with BossDifficulty and not with that of the stages.
    /// </summary>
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

/// <summary>Claims the reward for stars that the player chose on the map, or all that are due, one after the other.</summary>
[Pin(PIN_ALL, "Request all", PinTypes.Input, 2)]
public abstract class MapEventRewardNode(MapEventManager manager) : MapEventRequestNode<MapEventRewardStarMission.Response>(manager)
{
    public const int PIN_ALL = 2;

    /// <summary>
    /// Grows over a whole run of claims, because LastReward is set anew after each answer and has
    /// to hold the gifts of all claims at the end.
    /// </summary>
    private readonly List<Json_Gift> received = [];
    private bool wantsAll;

    public override void OnActivate(int pinID)
    {
        // An activation in the middle of a run would empty the gifts gathered so far.
        if (Enabled) return;
        received.Clear();
        wantsAll = pinID == PIN_ALL;
        // PIN_ALL is turned into Way.Input, the pin that the base is told to expect.
        if (!wantsAll || ChooseDue()) base.OnActivate(wantsAll ? Way.Input : pinID);
    }

    protected override void Take(MapEventRewardStarMission.Response body)
    {
        Answer.Merge(body);
        if (body.cards is []) Player.OnDirtyConceptCardData(); // an empty list, too, says that cards have changed
        AdvanceManager.SetStarMissionInfo(body.advance_stars);
        GenesisManager.SetStarMissionInfo(body.genesis_stars);
        Require(!wantsAll || EventManager.IsGetStarMissionReward(EventManager.SelectedStarRewardIndex), "The reward is still due."); // or it would be asked for again and again
        received.AddRange(body.reward ?? []);
        GlobalVars.LastReward.Set(MapEvents.Bundle(received));
    }

    protected override void Done(int pin)
    {
        Enabled = false;
        // Calls the base's OnActivate, since the one above would clear the gifts. With rewards 0
        // and 2 due, the run claims 0, comes back here, claims 2, and then leaves through
        // base.Done. Offline it ends after one claim.
        if (wantsAll && !IsOffline && ChooseDue()) base.OnActivate(Way.Input);
        else base.Done(pin);
    }

    private bool ChooseDue()
    {
        // Index 0 is a real reward, so -1 stands for none; the selected index then stays as it
        // was.
        int next = EventManager.DueStarRewards.FirstOrDefault(-1);
        if (next >= 0) EventManager.SelectedStarRewardIndex = next;
        return next >= 0;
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
