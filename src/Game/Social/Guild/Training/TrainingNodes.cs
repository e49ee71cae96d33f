/*
 * Flow nodes for the guild's training ground: fetch its state, collect rewards, set a unit in a
 * slot and add energy. The concrete nodes differ in the request they send; each then unpacks its
 * own answer type into the shared Apply, which stores the goods and passes slots, energy, rewards
 * and removed units to GuildTrainingWindow. The set and add nodes take their input from an open
 * window or screen at activation, and the base class handles refusals for all of them.
 */
using static VIDA.Network;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>Every request about training answers with the whole state of the ground, which goes to its window.</summary>
[Pin(PIN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_DONE, "通信成功", PinTypes.Output, 101)]
public abstract class FlowNode_GuildTrainingRequest : FlowNode_GuildRequest
{
    /// <summary>
    /// The goods are taken first, so they are stored even when the window is closed and the rest
    /// has nowhere to go. The fetch and reward nodes pass null for the player.
    /// </summary>
    protected static void Apply(
        Json_PlayerData? player, Json_Item[]? items, Json_GuildTrainingData[]? slots, Json_GuildTrainingEnergy? energy, Json_GuildTrainingReward[]? rewards, string[]? removed)
    {
        TakeGoods(player, items);
        GuildTrainingWindow.Instance?.SetServerData(slots, energy, rewards, removed);
    }

    /// <summary>
    /// The first group takes the player HOME, while a unit that can't be set ends on PIN_DONE, so
    /// the flow carries on from there.
    /// </summary>
    protected override Action? OnRefusal(EErrCode code) => code switch
    {
        Guild_NotJoined_First or Guild_NotJoined or NOT_OPEN_SLOT or OVER_ENERGY or NOT_USE_COST => Telling(HOME),
        CAN_NOT_UNIT_SET or CAN_NOT_UNIT_SAME => Telling(PIN_DONE),
        _ => null,
    };
}

[NodeType("Guild/Training/GuildTrainingGet", DefaultNodeColor)]
[PackedAnswer<ReqGuildTraining.Response>]
public partial class FlowNode_ReqGuildTraining : FlowNode_GuildTrainingRequest
{
    public override void OnActivate(int pinID) => Send(new ReqGuildTraining(ResponseCallback));

    public override void OnSuccess(WWWResult www) =>
        Take(ReadBody<ReqGuildTraining.Response>(www), static a => Apply(null, a.items, a.training_slots, a.energy, a.rewards, a.remove_units));
}

[NodeType("Guild/Training/GuildTrainingReward", DefaultNodeColor)]
[PackedAnswer<ReqGuildTrainingReward.Response>]
public partial class FlowNode_ReqGuildTrainingReward : FlowNode_GuildTrainingRequest
{
    public override void OnActivate(int pinID) => Send(new ReqGuildTrainingReward(ResponseCallback));

    public override void OnSuccess(WWWResult www) =>
        Take(ReadBody<ReqGuildTrainingReward.Response>(www), static a => Apply(null, a.items, a.training_slots, a.energy, a.rewards, a.remove_units));
}

[NodeType("Guild/Training/GuildTrainingSet", DefaultNodeColor)]
[PackedAnswer<ReqGuildTrainingSet.Response>]
public partial class FlowNode_ReqGuildTrainingSet : FlowNode_GuildTrainingRequest
{
    public override void OnActivate(int pinID)
    {
        // A missing window gives slot -1, which fails the test below just as slot 0 does. The unit
        // isn't tested, because 0 is a valid value that calls the unit back.
        var (no, unit) = GuildTrainingWindow.Instance is { } window ? (window.GetSetSlotNo, window.GetSetUnitIid) : (-1, 0);
        if (no > 0)
        {
            Send(new ReqGuildTrainingSet(no, unit, ResponseCallback));
            return;
        }
        DebugUtility.LogError($"FlowNode_ReqGuildTrainingSet: スロットNo={no}/ユニットIid{unit} でSetしようとしました。");
        // No request was sent, so no answer will end the node; finishing here lets the flow go on.
        Finish(PIN_DONE);
    }

    public override void OnSuccess(WWWResult www) =>
        Take(ReadBody<ReqGuildTrainingSet.Response>(www), static a => Apply(a.player, a.items, a.training_slots, a.energy, a.rewards, a.remove_units));
}

[NodeType("Guild/Training/GuildTrainingAdd", DefaultNodeColor)]
[PackedAnswer<ReqGuildTrainingEnergyAdd.Response>]
public partial class FlowNode_ReqGuildTrainingAdd : FlowNode_GuildTrainingRequest
{
    /// <summary>
    /// Gold and items are read from the charge screen at activation. If it isn't open, Send gets
    /// null.
    /// </summary>
    public override void OnActivate(int pinID) => Send(GuildTrainingEnergyCharge.Instance is { } screen
        ? new ReqGuildTrainingEnergyAdd(new() { gold = screen.GetSelectGold(), items = screen.GetSelectItems() }, ResponseCallback)
        : null);

    public override void OnSuccess(WWWResult www) =>
        Take(ReadBody<ReqGuildTrainingEnergyAdd.Response>(www), static a => Apply(a.player, a.items, a.training_slots, a.energy, a.rewards, a.remove_units));
}
