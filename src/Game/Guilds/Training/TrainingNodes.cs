/*
 * Sends the guild training requests from flow graphs and hands each answer to the open training
 * window. A concrete node builds its request in Ask and unpacks its own response type in Take,
 * then passes the parts to the shared Apply. The base class also sorts the error codes, so a new
 * node needs only those two methods. Setting a unit and adding energy read their input from a
 * screen that must be open when the node runs.
 */
using static VIDA.Network;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>Every request about training answers with the whole state of the ground, which goes to its window.</summary>
[Pin(PIN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_DONE, "通信成功", PinTypes.Output, 101)]
public abstract class FlowNode_GuildTrainingRequest<TAnswer> : FlowNode_GuildRequest<TAnswer> where TAnswer : class, new()
{
    protected static void Apply(
        Json_PlayerData? player, Json_Item[]? items, Json_GuildTrainingData[]? slots, Json_GuildTrainingEnergy? energy, Json_GuildTrainingReward[]? rewards, string[]? removed)
    {
        TakeGoods(player, items);
        // With no window open the training state is dropped, though the goods above have been
        // taken by then.
        GuildTrainingWindow.Instance?.SetServerData(slots, energy, rewards, removed);
    }

    /// <summary>
    /// The two unit errors leave by the same pin as a success, so the graph can't tell them apart
    /// there. Codes not listed fall to Refuse.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        Guild_NotJoined_First or Guild_NotJoined or NOT_OPEN_SLOT or OVER_ENERGY or NOT_USE_COST => Tell(GuildManager.HOME),
        CAN_NOT_UNIT_SET or CAN_NOT_UNIT_SAME => Tell(PIN_DONE),
        _ => Refuse,
    };
}

[NodeType("Guild/Training/GuildTrainingGet", DefaultNodeColor)]
[PackedAnswer<ReqGuildTraining.Response>]
public partial class FlowNode_ReqGuildTraining : FlowNode_GuildTrainingRequest<ReqGuildTraining.Response>
{
    protected override WebAPI Ask() => new ReqGuildTraining(ResponseCallback);

    protected override void Take(ReqGuildTraining.Response a) => Apply(null, a.items, a.training_slots, a.energy, a.rewards, a.remove_units);
}

[NodeType("Guild/Training/GuildTrainingReward", DefaultNodeColor)]
[PackedAnswer<ReqGuildTrainingReward.Response>]
public partial class FlowNode_ReqGuildTrainingReward : FlowNode_GuildTrainingRequest<ReqGuildTrainingReward.Response>
{
    protected override WebAPI Ask() => new ReqGuildTrainingReward(ResponseCallback);

    protected override void Take(ReqGuildTrainingReward.Response a) => Apply(null, a.items, a.training_slots, a.energy, a.rewards, a.remove_units);
}

[NodeType("Guild/Training/GuildTrainingSet", DefaultNodeColor)]
[PackedAnswer<ReqGuildTrainingSet.Response>]
public partial class FlowNode_ReqGuildTrainingSet : FlowNode_GuildTrainingRequest<ReqGuildTrainingSet.Response>
{
    protected override WebAPI? Ask()
    {
        // Without a window, -1 stands in and fails the check below, as does 0, the number of a
        // slot that has no data yet. The unit isn't checked and goes out as the window holds it.
        var (no, unit) = GuildTrainingWindow.Instance is { } window ? (window.GetSetSlotNo, window.GetSetUnitIid) : (-1, 0);
        if (no > 0) return new ReqGuildTrainingSet(no, unit, ResponseCallback);
        DebugUtility.LogError($"FlowNode_ReqGuildTrainingSet: スロットNo={no}/ユニットIid{unit} でSetしようとしました。");
        return Skip(PIN_DONE);
    }

    protected override void Take(ReqGuildTrainingSet.Response a) => Apply(a.player, a.items, a.training_slots, a.energy, a.rewards, a.remove_units);
}

[NodeType("Guild/Training/GuildTrainingAdd", DefaultNodeColor)]
[PackedAnswer<ReqGuildTrainingEnergyAdd.Response>]
public partial class FlowNode_ReqGuildTrainingAdd : FlowNode_GuildTrainingRequest<ReqGuildTrainingEnergyAdd.Response>
{
    /// <summary>
    /// Gold and items are read at the moment of asking. Without the charge screen no request is
    /// built, and unlike the set node this one names no pin to leave by.
    /// </summary>
    protected override WebAPI? Ask() => GuildTrainingEnergyCharge.Instance is { } screen
        ? new ReqGuildTrainingEnergyAdd(new() { gold = screen.GetSelectGold(), items = screen.GetSelectItems() }, ResponseCallback)
        : null;

    protected override void Take(ReqGuildTrainingEnergyAdd.Response a) => Apply(a.player, a.items, a.training_slots, a.energy, a.rewards, a.remove_units);
}
