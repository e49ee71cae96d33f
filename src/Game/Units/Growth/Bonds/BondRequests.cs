/*
 * Defines the server requests for bonds and the flow nodes that send them. In each node Ask builds
 * the request, where needed from what is chosen in BondTop, and Take hands the answer to the
 * player's data or to that room. Level-up and reset share TakeBonds, since both change levels.
 * BondTop must exist when an answer is taken, and the level-up also needs BondItemSelectWindow,
 * whose choice it sends.
 */
namespace VIDA;

public partial class ReqBondLvUp(string bond_iname, JSON_BondLvUpMaterials[] materials) : WebAPI("bond/lvup", ("bond_iname", bond_iname), ("materials", materials));

public partial class ReqBondRest(string bond_iname) : WebAPI("bond/reset", ("bond_iname", bond_iname));

public partial class ReqBondMission() : WebAPI("bond/mission");

public partial class ReqBondMissionReceive(string[] inames) : WebAPI("bond/mission/receive", ("inames", inames));

/// <summary>Asks for something about the bond that is chosen in the room of bonds.</summary>
public abstract class BondNode<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    protected static BondTop Room => BondTop.Instance!;

    /// <summary>
    /// Must match the Pin attributes on the nodes below, which declare 1 and 101.
    /// </summary>
    protected override (int Input, int Output) Way => (1, 101);

    /// <summary>Takes over the levels, with what they mean for everybody's values.</summary>
    protected void TakeBonds(Json_BondData[]? bonds)
    {
        // The new levels go in first, because the buffs applied next depend on them; a missing
        // list counts as an empty one.
        Player.Deserialize(bonds ?? [], is_refresh: true);
        Room.ApplyBuffToSelectBondGroupUnits();
        GrowthAnswer.RefreshPurse();
    }
}

/// <summary>Brings the chosen bond to its next level, with the shards that were chosen.</summary>
[NodeType("Bond/Req/BondLevelUp", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input)]
[Pin(101, "Success", PinTypes.Output)]
[PackedAnswer<ReqBondLvUp.Response>]
public partial class FlowNode_ReqBondLevelUp : BondNode<ReqBondLvUp.Response>
{
    protected override WebAPI Ask() => new ReqBondLvUp(Room.SelectBondGroup!.Iname, BondItemSelectWindow.Instance!.GetMaterialList());

    protected override void Take(ReqBondLvUp.Response body)
    {
        base.Take(body);
        TakeBonds(body.bonds);
        Room.SetBondMissionDatas(body.missions);
    }
}

/// <summary>Begins the chosen bond anew.</summary>
[NodeType("Bond/Req/BondReset", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input)]
[Pin(101, "Success", PinTypes.Output)]
[PackedAnswer<ReqBondRest.Response>]
public partial class FlowNode_ReqBondReset : BondNode<ReqBondRest.Response>
{
    protected override WebAPI Ask() => new ReqBondRest(Room.SelectBondGroup!.Iname);

    protected override void Take(ReqBondRest.Response body)
    {
        base.Take(body);
        TakeBonds(body.bonds);
        // Rows for the same item are joined, so that the window lists it once: 3 and 2 of one item
        // become a single 5. The type is taken from the first row, and a missing list is passed on
        // as null.
        Room.SetBondMaterialDatas(body.mats?.GroupBy(static item => item.iname)
            .Select(static same => new JSON_BondMaterialDatas { item_type = same.First().item_type, iname = same.Key, num = same.Sum(static item => item.num) }).ToArray());
    }
}

/// <summary>Asks which missions of the bonds are reached.</summary>
[NodeType("Bond/Req/BondMission", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input)]
[Pin(101, "Success", PinTypes.Output)]
[PackedAnswer<ReqBondMission.Response>]
public partial class FlowNode_ReqBondMission : BondNode<ReqBondMission.Response>
{
    protected override WebAPI Ask() => new ReqBondMission();

    protected override void Take(ReqBondMission.Response body) => Room.SetBondMissionDatas(body.missions);
}

/// <summary>Takes the reward of the chosen mission.</summary>
[NodeType("Bond/Req/BondMissionReceive", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input)]
[Pin(101, "Success", PinTypes.Output)]
[PackedAnswer<ReqBondMissionReceive.Response>]
public partial class FlowNode_ReqBondMissionReceive : BondNode<ReqBondMissionReceive.Response>
{
    /// <summary>
    /// With no mission chosen, an empty list is sent.
    /// </summary>
    protected override WebAPI Ask() => new ReqBondMissionReceive(Room.BondMissionRewardSelectIname is { Length: > 0 } chosen ? [chosen] : []);

    protected override void Take(ReqBondMissionReceive.Response body)
    {
        base.Take(body);
        Room.SetBondMissionDatas(body.missions);
        // The choice is dropped only if the answer brings missions; otherwise it stays for the
        // next request.
        if (body.missions != null) Room.BondMissionRewardSelectIname = "";
        GrowthAnswer.RefreshPurse();
    }
}
