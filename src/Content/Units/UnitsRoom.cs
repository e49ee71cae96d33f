using Content.Guide;
using Content.Home;
using Content.Kit;
using Content.Parties;
using static VIDA.UnitManagementWindow;

namespace Content.Units;

/// <summary>The crew's room. Its list and its screens are templates, which come in front of the wall.</summary>
internal static class UnitsRoom
{
    /// <summary>The global event by which a window sends the player to the selected quest.</summary>
    public const string Prepare = "UNITS_PREPARE";

    [Scene("UnitList")]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root("UnitList");
        Ui.Screen("Wall").SetParent(root.Transform, false);
        var room = root.Add<UnitManagementWindow>().Pins();
        root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_ReqConceptCard>()).Link(FlowNode_ReqConceptCard.PIN_OUT_FETCHED, root.Node<FlowNode_ReqConceptCardSkin>())
            .Link(FlowNode_ReqConceptCardSkin.PIN_OUT_FETCHED, room, PIN_IN_START); // some wear what their cards bring
        room.Raises(PIN_OUT_LIST, UnitList.Browse);
        room.Link(PIN_OUT_LIST, root.Node<FlowNode_NaviVoice>(), (int)Greeting.Units); // at a unit's own screen the guide keeps silent
        room.Raises(PIN_OUT_BACK_TO_LIST, UnitList.Browse);
        root.Hearing(UnitList.Chosen).Link(room, PIN_IN_ENHANCE);
        root.Hearing(UnitList.PieceChosen).Link(room, PIN_IN_UNLOCK);

        var party = root.PartyWindow(PartyWindow2.EditPartyTypes.Auto).SubPins(Party.Screen, "GO", "BACK");
        var prepare = root.Hearing(Prepare);
        prepare.Link(room, PIN_IN_PREPARE);
        prepare.Link(party, "Create");
        party.Link("GO", root.Node<FlowNode_StartQuest>(static n => n.ReplaceScene = true), "Load").Ignores(Unheard.OfStart);
        party.Link("BACK", party, "Destroy");
        party.Link("BACK", room, PIN_IN_STAY);
        return [root];
    }
}
