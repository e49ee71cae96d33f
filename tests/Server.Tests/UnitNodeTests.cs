namespace Server.Tests;

/// <summary>Nodes by which the graphs of a unit's screens tell the server what has been set up.</summary>
public class UnitNodeTests : SeasonedTest
{
    private readonly List<int> left = [];

    public UnitNodeTests() => VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;

    [Fact]
    public void What_units_leave_alone_is_fetched_once_unless_asked_again()
    {
        var node = Node<FlowNode_ReqAutoInvalidSkillGet>(FlowNode_ReqAutoInvalidSkillGet.PIN_OUT_SUCCESS);
        int first = Asked(node, FlowNode_ReqAutoInvalidSkillGet.PIN_IN_REQUEST);
        int second = Asked(node, FlowNode_ReqAutoInvalidSkillGet.PIN_IN_REQUEST);
        int forced = Asked(node, FlowNode_ReqAutoInvalidSkillGet.PIN_IN_FORCE_REQUEST);

        Assert.Equal((1, 0, 1), (first, second, forced));
    }

    [Fact]
    public void What_was_put_into_the_slots_of_a_learnt_job_is_saved()
    {
        var player = GameManager.Instance.Player;
        var unit = player.Units!.First(static unit => unit.CurrentJob!.Rank == 1);
        Ask(new ReqJobRankupAll(unit.UniqueID, unit.UnitParam.jobsets![0], false, 1, 3, false, Nothing));
        player.Deserialize(Now.units);
        unit = player.FindUnitDataByUniqueID(unit.UniqueID)!;
        var learnt = unit.CurrentJob!.LearnAbilitys.First(ability => !unit.CurrentJob.AbilitySlots.Contains(ability.UniqueID));
        int slot = Array.IndexOf(JobData.ABILITY_SLOT_TYPES, learnt.Param!.slot, 1);
        unit.SetEquipAbility(slot, learnt.UniqueID);
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);

        int requests = Asked(Node<FlowNode_SetAbility>(1), 0);

        Assert.Equal((1, learnt.UniqueID), (requests, Now.units.Single(other => other.iid == unit.UniqueID).jobs[0].select.abils[slot]));
    }

    private int Asked(FlowNode node, int pin)
    {
        int ticket = VIDA.Network.TicketID;
        left.Clear();
        node.OnActivate(pin);
        Until(() => left.Count > 0);
        return VIDA.Network.TicketID - ticket;
    }

    private T Node<T>(int output) where T : FlowNode, new()
    {
        var screen = new GameObject("screen");
        var node = screen.Add<T>();
        var exit = screen.Add<Exit>();
        exit.Left = left;
        node.OutputLinks = [new FlowNode.Link { Dest = exit, SrcPinID = output, DestPinID = output }];
        Frame();
        return node;
    }

    private sealed class Exit : FlowNode
    {
        public List<int> Left = [];

        public override void OnActivate(int pinID) => Left.Add(pinID);
    }
}
