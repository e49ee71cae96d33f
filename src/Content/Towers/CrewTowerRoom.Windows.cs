/*
 * Builds the templates of the windows around the crew tower and wires them with flow nodes:
 * start-up, button events and a screen's own pins lead to requests, messages or named exits.
 * Through exits such as GO, Chosen and Skipped a window hands on its outcome, so a host that lists
 * them in SubPins must use the same names. Skip opens SkipQuestion through a shared path, and
 * Result has KeepsDoor settle the room's lock on one of its two ways to the quest's end.
 */
using Content.Kit;
using Content.Multiplayer;
using Content.Parties;
using Content.Quests;
using Content.Screens;
using Content.Tool;
using static Content.Arena.Stands;
using static VIDA.ParameterTypes;

namespace Content.Towers;

// What opens from the tower for several crews, and what follows its battles.
internal static partial class CrewTowerRoom
{
    [Tree("UI/CrewTower/Party")]
    public static GameObject Party()
    {
        var window = Parties.Party.Build<PartyWindow2>("CrewTowerParty", isForRoom: true);
        var ground = Parties.Party.ShowGround(window, 2).GameObject.Add<QuestPreview>();
        // The preview isn't the window's own component, so it needs a node that targets it; Pins
        // would give the one for the window.
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_GameObject>(n => n.Target = ground), "Show the chosen one");
        window.Pins().Link(PartyWindow2.PIN_OUTPUT_MULTI_GO, window.Exit("GO"));
        return window.GameObject;
    }

    /// <summary>In a room, the host chooses where to go on.</summary>
    [Tree("UI/CrewTower/Floors")]
    public static GameObject OtherFloor()
    {
        var window = Window<MultiTowerInfo>("CrewTowerFloors", "Where to?", WindowSize.Medium);
        Floors(window, window);
        Ui.Text(window, "The signs show who has to win which floor next.", TextLook.Secondary);
        window.OK = Ui.Button(Ui.Footer(window), "Go there", ButtonKind.Yolk).Size(width: 260).Click("CREWTOWER_GOTHERE");
        // The name must be the one given to Click above. The event goes straight to the exit, past
        // the screen's pins.
        window.Event("CREWTOWER_GOTHERE").Link(window.Exit("Chosen"));
        window.Node<FlowNode_Startup>().Link(window.Pins(), MultiTowerInfo.PININ_SELECT_FLOOR);
        return window.GameObject;
    }

    [Tree("UI/CrewTower/Rooms")]
    private static GameObject OpenRooms()
    {
        var window = Window<RoomList>("CrewTowerRooms", "Crews on the stairs", WindowSize.Medium);
        var kinds = Ui.Tabs(window, "All floors", "Won before", "New to you");
        var view = Ui.List(window, gap: 10);
        (window.ItemTemplate, window.DetailTemplate) = (CoopBoard.RoomRow(view, "CrewRoom", isTower: true), Ref.To<GameObject>("UI/QuestDetail"));
        Ui.Empty(view, "Nobody is on the stairs just now. Open a room of your own, and hire a helper.");

        var foot = Ui.Line(window);
        // The field and Join share this line and so its condition; "Look again" lies outside it
        // and doesn't depend on it.
        var locked = Ui.Line(foot).Grow().Only(Hosting.WithOthers);
        var number = Ui.Field(locked, "A room’s number or invitation").Named("CrewRoomNumber").Grow();
        Ui.Button(locked, "Join", ButtonKind.Cobalt).Named("Knock").Click("CREWTOWER_KNOCK").Sends(number);
        Ui.Button(foot, "Look again", icon: Sign.Swap).Click("CREWTOWER_AGAIN");
        window.Node<FlowNode_MP_OnEndEditRoomID>(n => n.Target = number);
        window.Event("CREWTOWER_KNOCK").Link(window.Exit("Known"));

        var (list, closed) = (window.Node<FlowNode_MP_API_TowerGetRoomList>(), window.Message("sys.ROOM_CLOSED"));
        // The filter is set before the request goes out. Link answers the node it leads to, so
        // "Success" hangs on the request itself and also follows when "Look again" starts it,
        // which leaves the filter as it is.
        window.Node<FlowNode_Startup>().Link(Only(0), "Set").Link("Assigned", list).Link("Success", window.Pins(), RoomList.PIN_IN_ORDINARY);
        // A tab sets its own index as the filter and goes to the screen without a new request. The
        // order of the captions thus fixes the numbers: "New to you" writes "2".
        foreach (var (i, kind) in kinds.Index())
            kind.Heard(window, "CREWTOWER_KIND_" + i).Link(Only(i), "Set").Link("Assigned", window.Pins(), RoomList.PIN_IN_AS_BEFORE);
        window.Event("CREWTOWER_AGAIN").Link(list);
        list.Link(["Failure", "Player Lv Short", "Repelled Block List", "No Match Version", "Maintenance"], closed);
        window.Pins().Link(RoomList.PIN_OUT_CHOSEN, window.Exit("Chosen"));
        return window.GameObject;

        // Makes a new node at each call. If start-up and the tabs shared one, its "Assigned" would
        // lead to the request and the screen alike, whichever of them had set it.
        FlowNode Only(int kind) => window.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (RoomList.FilterVariable, $"{kind}"));
    }

    [Tree("UI/CrewTower/Skip")]
    private static GameObject Skip()
    {
        var window = Window<MultiTowerSkipFloorSel>("CrewTowerSkip", "You know the way", WindowSize.Medium);
        Ui.Text(window, "You came so far before. Which is the last floor that you skip? All that are skipped keep their prizes.", TextLook.Secondary);
        var row = window.SelBaseItem = Ui.Row<MultiTowerSkipFloorItem>(Ui.List(window, gap: 8), 78).Named("SkipTo").Hidden();
        row.TextValue = Ui.Text(row, "", TextLook.Name).Grow();
        Ui.Icon(row, Emblem.Gem, 26);
        (row.Price, row.SelectBtn) = (Ui.Word(row, "", TextLook.Number), Ui.Press(row));

        var (pins, confirm, ask) = (window.Pins(), window.Node<FlowNode_MP_MultiTowerSkipFloorConfirm>(static n => n.ResourcePath = SkipQuestionPath), window.Node<FlowNode_MP_API_TowerSkipFloor>());
        window.Node<FlowNode_Startup>().Link(pins, MultiTowerSkipFloorSel.PIN_IN_INIT);
        pins.Link(MultiTowerSkipFloorSel.PIN_OUT_SELECTED, confirm);
        // Only the frame is switched off, not the window's object, since that one carries the flow
        // nodes that must still hear the answer.
        var choice = window.Node<FlowNode_ToggleGameObject>(n => n.Target = window.Transform.Find("Frame")!.GameObject);
        pins.Link(MultiTowerSkipFloorSel.PIN_OUT_SELECTED, choice, "Disable"); // the question takes its place
        // These ways bring the choice back; OK doesn't, as the request follows it. The names must
        // equal those of the pins, "Canceld" included, or PinRef throws while the window is built.
        confirm.Link(["Skipped", "Lack Coins", "Canceld"], choice, "Enable");
        confirm.Link(FlowNode_MP_MultiTowerSkipFloorConfirm.PIN_OUT_OK, ask).Link("Success", window.Exit("Skipped"));
        confirm.Link(FlowNode_MP_MultiTowerSkipFloorConfirm.PIN_OUT_LACK_COINS, window.Message("sys.TOWER_TOO_POOR"));
        ask.Link(["Failure", "Not Exist Floor", "No Match Version", "Can not Skip Floor"], window.Message("sys.ROOM_FAILED"));
        // Has an exit of its own instead of a message, so that whoever opened the window can tell
        // it from "Skipped".
        ask.Link("Out of Date", window.Exit("Anew"));
        return window.GameObject;
    }

    [Tree(SkipQuestionPath)]
    private static GameObject SkipQuestion() => Dialogs.Question<MultiTowerSkipFloor_YN_Flx>("SkipQuestion", static window =>
    {
        var purse = Ui.Line(window, 6, Align.MiddleCenter);
        Ui.Text(purse, "You have", TextLook.Secondary).Wrap = false;
        Ui.Icon(purse, Emblem.Gem, 24);
        window.HaveCoin = Ui.Word(purse, "", TextLook.Number);
    }).GameObject;

    /// <summary>The floor on which a room is.</summary>
    [Tree(FloorPath)]
    private static GameObject FloorDetail()
    {
        var window = Sheet<MultiTowerQuestInfo>("CrewTowerFloor", "This floor");
        Floor(window);
        return window.GameObject;
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (result, panel, won, lost) = Result<MultiTowerReward>("CrewTowerResult", "Crew tower");
        // Only the won side is used here, whatever the floor brought.
        lost.SetActive(false);
        Quests.Result.Confetti(won);
        result.floorTxt = Ui.Text(panel, "", TextLook.Name, Align.MiddleCenter);
        result.getTxt = Ui.Text(panel, "", TextLook.Secondary, Align.MiddleCenter);
        var things = Ui.Line(panel, 12, Align.MiddleCenter).Grow(1, 1);
        result.item = Things.Gift<MultiTowerRewardItemUI>(things, 120).Explained().Plays(Motions.Landing()).Hidden();
        result.template = Things.Gift<MultiTowerRewardItemUI>(things, 84).Explained().Hidden();
        var crews = Ui.Line(result, 10, Align.LowerLeft).Named("Crews").Place(Align.LowerLeft, 24, 22, 900, 116);
        var crew = result.Crew = Ui.Panel(crews, Plate.Dark, 10, 4).Size(196, 116).GameObject.Add<MultiTowerCrew>().Hidden();
        crew.Name = Ui.Text(crew, "", TextLook.Strong);
        crew.UnitTemplate = UnitParts.Face(Ui.Line(crew, 8), 64).Hidden().GameObject;
        result.rewardTxt = Ui.Text(panel, "", TextLook.Heading, Align.MiddleCenter);
        // Calls the component directly, so no event name is needed; the events "Finish" and
        // "FINISH_RESULT" are heard further down.
        var next = Ui.Button(result, "Next", ButtonKind.Yolk, ButtonSize.Main).Named("Onwards").Place(Align.LowerRight, -24, 22, 340, 76).Click(result.OnClickNext);
        result.okTxt = next.InChildren<Label>();
        var (goOn, end) = (result.Pins(), result.Node<FlowNode_EndQuest>());
        Quests.Result.TellsCompanions(result.Local("Finish"), goOn, "Go on");
        // Two ways lead to the end. "Unasked" goes there at once; after "FINISH_RESULT" the end
        // waits until the last node of KeepsDoor has assigned its value.
        goOn.Link("Unasked", end, "End");
        KeepsDoor(result).Link("Assigned", end, "End");
        return result.GameObject;
    }

    /// <summary>
    /// The room is locked or unlocked before it opens again, so that no stranger slips in meanwhile. Rooms that the host makes later
    /// don't inherit it.
    /// </summary>
    private static FlowNode KeepsDoor(MultiTowerReward result)
    {
        var (update, done) = (result.Node<FlowNode_MP_API_UpdateRoom>(), result.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (MultiPlayRoomCreateController.LockVariable, "0")));
        // Link answers its target, so this holds the comparing node and not the event. If the
        // variable equals LOCKED, "== Variable" passes the lock on; any other value releases it.
        var among = result.Local("FINISH_RESULT")
            .Link(result.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (MultiPlayRoomCreateController.LockVariable, MultiPlayAPIRoom.LOCKED)), "Compare");
        among.Link("== Variable", update, "Pass Lock");
        among.Link("!= Variable", update, "Pass Release");
        update.Link("Success", result.Node<FlowNode_MP_UpdateRoomSettings>());
        // Success and failure both go on to the node that resets the variable to "0", and so does
        // the message below once it is done. The caller ends the quest from that node, so an
        // answer that doesn't reach it would not end the quest this way.
        update.Link("Success", result.Node<FlowNode_MP_MultiTowerUpdateRoom>(), "Update Pass").Link(["Success", "Failure"], done, "Set");
        update.Link(["Failure", "Illegal Comment", "No Room", "No Match Version", "MultiMaintenance"], result.Message("sys.ROOM_FAILED")).Link("Done", done, "Set");
        return done;
    }
}
