/*
 * Builds the crew tower's scene in code and wires its nodes into a graph. Scene makes the parts,
 * with Floors and Floor filling the fields of one MultiTowerInfo, then hands its pins, the two
 * popups and the "Join any" node to Graph. Graph ties numbered outputs to numbered inputs, from
 * startup through status and rejoining to the room screen, and sends refusals to messages. Resumes
 * wires a path of its own into the title's node. Link answers the node it leads to, so each call
 * in a chain names an output of the node reached just before.
 */
using Content.Coop;
using Content.Home;
using Content.Kit;
using Content.Tool;
using static Content.Contests.Stands;
using static Content.Guilds.GuildParts;
using static VIDA.FlowNode_MP_JoinRoom_base;
using static VIDA.ParameterTypes;

namespace Content.Contests;

/// <summary>The tower for several crews: its floors at the left, the chosen one at the right, and below it the ways into a room.</summary>
internal static partial class CrewTowerRoom
{
    public const string Name = "CrewTower", ResultPath = "UI/CrewTower/Result";
    /// <summary>
    /// Chosen and Known are the outputs of the OpenRooms popup, in the order in which Scene names
    /// them; Done is the output on which the status, make and join requests go on.
    /// </summary>
    private const int Done = 101, Chosen = Popups.Agreed, Known = Popups.Agreed + 1;

    /// <summary>At the title: the way back into a battle that the player fell out of. Where there is none, the battle is given up.</summary>
    public static void Resumes(FlowNode_ResumeTutorial onwards)
    {
        var resume = onwards.Node<FlowNode_MP_Resume>(static n => (n.ReplaceScene, n.SetRestorePoint, n.RestorePoint) = (true, true, RestorePoints.MultiTower)).Ignores();
        var (lobby, join, start) = (onwards.Node<FlowNode_MP_EnterLobby>(), onwards.Node<FlowNode_MP_JoinTower>(), onwards.Node<FlowNode_MP_Start>());
        // Takes the steps into a room again: room type, lobby, join, start. The chain then returns
        // to the resume node by a second input, which loads the battle, so that node stands at
        // both ends.
        onwards.Link(FlowNode_ResumeTutorial.PIN_OUT_RESUME_MULTI_TOWER, resume, FlowNode_MP_Resume.PIN_IN_RESUME_MULTI_TOWER)
            .Link(FlowNode_MP_Resume.PIN_OUT_SUCCESS, onwards.Node<FlowNode_MP_SelectRoomType>(), 3).Link(11, lobby, 0).Link(10, join, FlowNode_MP_JoinTower.PIN_IN_RESUME_TOWER)
            .Link(PIN_OUT_SUCCESS, start, FlowNode_MP_Start.PIN_IN_RESUME_START).Link(FlowNode_MP_Start.PIN_OUT_SUCCESS, resume, FlowNode_MP_Resume.PIN_IN_RESUME_LOAD_MULTI_QUEST);
        // The failures below share this way out: reset, message, then onwards at 20. A battle that
        // the player gives up goes to 20 directly, without reset or message.
        var over = onwards.Node<FlowNode_MP_Reset>();
        over.Link(11, onwards.Message("sys.ROOM_BATTLE_OVER"), 10).Link(1, onwards, 20);
        onwards.Link(FlowNode_ResumeTutorial.PIN_OUT_RESUME_MULTI_TOWER_CANCEL, onwards, 20);
        CoopBoard.Lead(resume, [FlowNode_MP_Resume.PIN_OUT_FAILURE, FlowNode_MP_Resume.PIN_OUT_CLOSED_ROOM], over, 1);
        CoopBoard.Lead(join, [PIN_OUT_FAILURE, PIN_OUT_FAILURE_IN_LOBBY, PIN_OUT_ILLEGAL_QUEST, PIN_OUT_FAILURE_FULL_MEMBER, PIN_OUT_FAILURE_BATTLE_VERSION], over, 1);
        lobby.Link(20, over, 1);
        start.Link(FlowNode_MP_Start.PIN_OUT_FAILURE, over, 1);
    }

    /// <summary>
    /// The popups are made before the buttons that lead to them, and Graph comes last, as it needs
    /// the nodes that these steps give back.
    /// </summary>
    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        new GameObject("VIDA_HOME_MULTITOWER").Transform.SetParent(root.Transform, false); // tells the party's screen where it is
        var info = Room<MultiTowerInfo>(root, "The back stairs");
        Floors(info, Ui.Panel(info, Plate.Window, 20).Size(width: 460));
        var panel = Ui.Panel(info, Plate.Window, 22, 12).Grow(1, 1);
        Floor(info, panel);
        var ways = Ui.Line(panel);
        var (skip, open) = (root.Popup(Skip, "Skipped"), root.Popup(OpenRooms, "Chosen", "Known"));
        info.Skip = Ui.Button(ways, "Skip", icon: Sign.Speed).Grow().Leads(skip, Popups.Open).GameObject;
        Ui.Button(ways, "Rooms", icon: Sign.Party).Grow().Leads(open, Popups.Open);
        var any = Ui.Button(ways, "Join any", icon: Sign.Swap).Grow().Heard(root.Transform, "CREWTOWER_ANY");
        // The click sends CREWTOWER_MAKE, which Graph catches with root.Event, so the two names
        // must stay the same. "Join any" goes another way: Heard gives back the node that Graph
        // links.
        info.Make = Ui.Button(ways, "Open a room", ButtonKind.Yolk, ButtonSize.Main, Sign.Steps).Size(290).Click("CREWTOWER_MAKE");
        Graph(root, info.Pins(), skip, open, any);
        return [root];
    }

    // Into a room: the game server says where it is, then the room service lets the player in.
    private static void Graph(GameObject root, FlowNode floors, FlowNode skip, FlowNode open, FlowNode any)
    {
        var room = root.Node<FlowNode_GUI>(static n => (n.Modal, n.OverridePriority, n.Priority) = (true, true, 5)).SubPins(CoopRoom.TowerScreen, ("Closed", 200));
        var (leave, status, back) = (root.Node<FlowNode_MP_Reset>(), root.Node<FlowNode_MP_API_TowerStatus>(), root.Node<FlowNode_MP_AutoRejoinRoom>());
        var (gone, failed, closed) = (root.Message("sys.ROOM_GONE"), root.Message("sys.ROOM_FAILED"), root.Message("sys.ROOM_CLOSED"));
        // Closed, output 200, leads back into the room node's own input 101. Only its output 2
        // goes on to the reset and then to the floors.
        room.Link(200, room, 101).Link(2, leave, 1).Link(11, floors, 4);
        skip.Link(Popups.Agreed, floors, 4);
        gone.Link(1, leave, 1);
        failed.Link(1, leave, 1);

        // Back from a battle, the player is still in the room.
        var type = root.Node<FlowNode_Startup>().Link(1, root.Node<FlowNode_MP_SelectRoomType>(), 3);
        // Output 11 of type starts three things: two requests at the side that lead no further,
        // and the status on which the rest depends.
        type.Link(11, root.Node<FlowNode_ReqChatBlackList>(static n => (n.IsGetOnly, n.GetLimit) = (true, 100)).Ignores(), 0); // whom the host shows out
        type.Link(11, root.Node<FlowNode_ReqAwardList>(static n => n.mMode = FlowNode_ReqAwardList.MODE.SetPlayerAward).Ignores(), 0); // none is promised twice
        type.Link(11, status, 1).Link(Done, root.Node<FlowNode_MP_MultiTowerDownload>(), 0).Link(1, floors, 0);
        // Besides loading the floors, a good status tries to rejoin a room. Output 10 of back goes
        // on to the room screen, 11 to the invitations below.
        status.Link(Done, back, 1).Link(10, root.Node<FlowNode_MP_UpdateSelfPlayer>(), 1).Link(11, room, 100);
        CoopBoard.Lead(status, [201, 301, 302], closed, 10);

        var (make, ask) = (root.Node<FlowNode_MP_API_TowerMakeRoom>(), root.Node<FlowNode_MP_API_TowerJoinRoom>());
        // Sets the lock variable to "0" before each room is made, so a value left there earlier is
        // gone when make runs.
        var unlocked = root.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (MultiPlayRoomCreateController.LockVariable, "0"));
        root.Event("CREWTOWER_MAKE").Link(1, unlocked, 1).Link(9, make, 1);
        open.Link(Chosen, ask, 1);
        open.Link(Known, ask, 2);
        // Invitations are tried one after the other: the second starts from isCalled, which the
        // first gives out. A call enters ask at 4; a link enters at 2, as Known does.
        Invitations.OnTheWay(root, back, 11, MultiInvitationReceiveWindow.ByCall, out var isCalled).Link(9, ask, 4);
        Invitations.OnTheWay(root, isCalled, 11, MultiInvitationReceiveWindow.ByLink, out _).Link(9, ask, 2);
        make.Link(301, root.Message("sys.ROOM_BAD_COMMENT"), 10);
        CoopBoard.Lead(make, [306, 307], closed, 10);
        CoopBoard.Lead(make, [201, 302, 305], failed, 10);
        // After this message the status is asked again, which loads the floors anew by the chain
        // above.
        make.Link(304, root.Message("sys.CREWTOWER_ANEW"), 10).Link(1, status, 1);
        CoopBoard.Lead(ask, [304, 305], closed, 10);
        CoopBoard.Lead(ask, [201, 301, 303], gone, 10);
        // Both requests hand one refusal each to Unburdens, under different numbers: 303 for make,
        // 306 for ask.
        foreach (var (asked, refused) in new (FlowNode, int)[] { (make, 303), (ask, 306) })
        {
            Gear.RuneRoom.Unburdens(root, asked, refused, out var grinding).Link(110, gone, 10);
            grinding.Link(100, leave, 1);
        }
        ask.Link(302, root.Message("sys.CREWTOWER_TOO_HIGH"), 10).Link(1, leave, 1);

        var join = root.Node<FlowNode_MP_JoinTower>();
        // The three ways share one join node but enter it by different inputs. Each has a lobby
        // node of its own, because a shared one could not tell at output 10 which input to take,
        // nor hold two settings of IsAutoJoin. "Join any" goes from its button straight to the
        // lobby, without make or ask.
        foreach (var (from, output, way) in new (FlowNode, int, int)[]
        {
            (make, Done, FlowNode_MP_JoinTower.PIN_IN_CREATE_TOWER), (ask, Done, FlowNode_MP_JoinTower.PIN_IN_JOIN_TOWER), (any, 1, FlowNode_MP_JoinTower.PIN_IN_JOIN_RANDOM_TOWER),
        })
        {
            // Any room will do only once the service has told which there are.
            var lobby = from.Link(output, root.Node<FlowNode_MP_EnterLobby>(n => n.IsAutoJoin = n.IsWaitRefreshRoom = way == FlowNode_MP_JoinTower.PIN_IN_JOIN_RANDOM_TOWER), 0);
            lobby.Link(10, join, way);
            lobby.Link(20, failed, 10);
        }
        join.Link(PIN_OUT_SUCCESS, room, 100);
        // The failures of joining linked here end in leave, either right after this message or by
        // way of gone and failed.
        join.Link(PIN_OUT_FAILURE_IN_LOBBY, root.Message("sys.CREWTOWER_NOBODY"), 10).Link(1, leave, 1);
        join.Link(PIN_OUT_FAILURE_FULL_MEMBER, gone, 10);
        CoopBoard.Lead(join, [PIN_OUT_FAILURE, PIN_OUT_ILLEGAL_QUEST, PIN_OUT_FAILURE_BATTLE_VERSION], failed, 10);
    }

    private static void Floors(MultiTowerInfo info, Component panel)
    {
        var strip = info.mScrollListController = TowerRoom.Strip(panel, out var list);
        TowerRoom.Turns(strip, panel);
        var row = info.Template = Ui.Row<MultiTowerFloorInfo>(list, TowerRoom.FloorHeight).Hidden();
        // Made before the row's other parts, so that they are drawn over it.
        row.Cursor = Ui.Panel(row, Plate.Row_Chosen, 0).Named("Chosen").Cover().GameObject;
        row.Floor = Ui.Text(Ui.Panel(row, Plate.Inset, 0).Size(52, 52), "", TextLook.Title, Align.MiddleCenter).Cover();
        row.Title = Ui.Text(row, "", TextLook.Heading).Grow();
        row.NowCharengeFloor = [.. new[] { Skin.Cobalt, Skin.Copper, Skin.Iron, Skin.Slate }.Select(color => Mark(Sign.Unit, color))];
        (row.Clear, row.Current, row.Lock) = (Mark(Sign.Check, Skin.Copper), Mark(Sign.Flag, Skin.Iron), Mark(Sign.Lock, Skin.Slate));
        Ui.Press(row).Click(row.GameObject.Add<ListItemEvents>().Select);

        // Each call adds an icon to the row, so the order of the calls above is the order of the
        // marks in it.
        GameObject Mark(Sign sign, Color color)
        {
            var mark = Ui.Icon(row, sign, 24);
            mark.Color = color;
            return mark.GameObject;
        }
    }

    /// <summary>
    /// Fills two holders: floor gets the title, level, round and both templates, while the stamina
    /// pair goes to info itself. The description has no field here; it is shown through its
    /// QUEST_DESCRIPTION parameter.
    /// </summary>
    private static void Floor(MultiTowerInfo info, Component panel)
    {
        var floor = info.QuestInfo = Ui.Stack(panel, 12).Grow(1, 1).GameObject.Add<MultiTowerQuestInfo>();
        var scene = Scenery(floor, 262);
        floor.QuestTitle = Ui.Text(scene, "", TextLook.Title);
        Ui.Value(scene, QUEST_DESCRIPTION);
        floor.RecommendLv = Ui.Text(scene, "", TextLook.Strong);
        info.QuestAP = Pair(scene, "Stamina", TextLook.Strong);

        var columns = Ui.Line(floor, 12).Size(height: 132);
        var foes = Ui.Panel(columns, Plate.Inset, 12, 6).Grow(1, 1);
        Ui.Text(foes, "Who waits", TextLook.Strong);
        floor.EnemyTemplate = UnitParts.Face(Ui.Line(foes, 10), 66).Hidden().GameObject;
        // Has a fixed width of 264, so the panel of foes, which grows, takes the rest of the line.
        var prizes = Ui.Panel(columns, Plate.Inset, 12, 6).Size(264, 132);
        floor.Round = Ui.Text(prizes, "", TextLook.Strong);
        floor.RewardTemplate = Things.Gift(Ui.Line(prizes, 10), 72).Explained().Hidden();
        Ui.Text(floor, "Up to four crews climb together, each with two units. Each month the stairs begin anew, prizes and all.", TextLook.Secondary);
    }
}
