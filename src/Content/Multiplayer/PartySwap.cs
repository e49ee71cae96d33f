/*
 * Builds a dialog for changing the multiplayer party from inside a room. Window lays out the
 * places and the crew list, Place and Member make their tiles, and Graph joins them to the flow
 * nodes. The party is saved on opening, changes show through refreshes, and Done sends the party
 * to the server, which either takes it or has the saved one put back.
 */
using Content.Arena;

namespace Content.Multiplayer;

/// <summary>Who comes along, changed without leaving the room: the places at the left, the crew at the right.</summary>
internal static class PartySwap
{
    private const int Places = 2;
    private const string Done = "PARTYSWAP_DONE";

    [Tree("UI/PartySwap")]
    public static GameObject Window()
    {
        var window = Ui.Window<PartySwapWindow>("PartySwap", WindowSize.Large).Plays(Motions.Dialog());
        // The header and the OK button share Done, so leaving by either sends the party.
        Ui.Header(window, "Who comes along?", Done);
        var sides = Ui.Columns(window, 2, 3);
        var line = Ui.Line(sides[0], 14, Align.MiddleCenter).Grow(1, 1);
        // Indexes run from 0 to 1 here, while the tiles are named "Place 1" and "Place 2".
        window.Slots = [.. Enumerable.Range(0, Places).Select(i => Place(line, i))];
        window.UnitList = Ui.List(sides[1], 5, new(112, 140), 8);
        window.UnitTemplate = Member(window.UnitList);

        var footer = Ui.Footer(window);
        var reset = Ui.Button(footer, "sys.PACK_RESET");
        var empty = Ui.Button(footer, "sys.PACK_EMPTY");
        Ui.Button(footer, "sys.CMD_OK", ButtonKind.Yolk).Size(width: 200).Click(Done);
        Graph(window, reset, empty);
        return window.GameObject;
    }

    private static void Graph(PartySwapWindow window, VIDA_Button reset, VIDA_Button empty)
    {
        var (pins, before, closed) = (window.Pins(), window.Node<FlowNode_SaveParty>(), window.Exit("Closed"));
        // Saving comes first, as a refusal later goes back to this state through the same node.
        // The multiplayer team is selected before the first refresh, which could otherwise show
        // another one.
        window.Node<FlowNode_Startup>().Link(before, "SaveWithID")
            .Link("OutSaveWithID", window.Node<FlowNode_SelectParty>(static n => n.PartyIndex = (int)PlayerPartyTypes.Multiplay), "Select Team").Link(pins, PartySwapWindow.PIN_IN_REFRESH);
        window.Node<FlowNode_OnPartyChange>().Link(pins, PartySwapWindow.PIN_IN_REFRESH);
        reset.Leads(before, "Reset");
        var clear = window.Node<FlowNode_ClearActiveUnitSlot>();
        clear.Link(pins, PartySwapWindow.PIN_IN_REFRESH);
        empty.Leads(clear);

        // A party that the server refuses is taken back.
        var send = window.Event(Done).Link(window.Node<FlowNode_UpdateParty>());
        send.Link("Success", closed);
        // A refusal restores the party, tells the player and then closes too; the window does not
        // stay open for another try.
        send.Link(["NoUnit", "Illegal", "NoMatchVersion", "MultiMaintenance"], before, "ResetWithID").Link("OutResetWithID", window.Message("sys.ROOM_FAILED")).Link("Done", closed);
    }

    private static PartyUnitSlot Place(EngineObject line, int index)
    {
        var tile = Stands.Figure(line, 176).Named($"Place {index + 1}");
        var slot = tile.GameObject.Add<PartyUnitSlot>();
        slot.Index = index;
        var chosen = Ui.Panel(tile, Plate.Row_Chosen, 0).Named("Chosen").Cover();
        // As the first child, the panel is drawn behind the figure.
        chosen.Transform.SiblingIndex = 0;
        // The flag bears the slot's own bool name, so the slot lights the panel by setting its
        // animator.
        slot.StateAnimator = slot.Plays(Motions.Flags((slot.AnimatorBoolName, "Chosen", true)), always: true).Get<Animator>();
        Ui.Press(tile).Click(slot.Select);
        return slot;
    }

    private static UnitMethods Member(EngineObject list)
    {
        var cell = Ui.Panel(list, Plate.Card, 0).Named("Unit");
        var tile = UnitParts.Face(cell, 88).Place(Align.UpperCenter, 0, -10, 88, 88);
        tile.Name = Ui.Text(cell, "", TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 14, 104, 24);
        var mark = cell.GameObject.Add<PartyMemberMark>();
        mark.Mark = Ui.Tag(cell, Align.UpperCenter, 0, -68, "sys.UNITLIST_IN_PARTY").Hidden().GameObject;
        var unit = cell.GameObject.Add<UnitMethods>();
        Ui.Press(cell).Click(unit.SetUnitToActivePartySlot);
        // Hidden, as it is the pattern for the entries of UnitList.
        return unit.Hidden();
    }
}
