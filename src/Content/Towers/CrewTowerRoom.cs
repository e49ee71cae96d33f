using Content.Home;
using Content.Kit;
using Content.Multiplayer;
using Content.Tool;
using static Content.Arena.Stands;
using static Content.Kit.RoomParts;
using static VIDA.FlowNode_MP_JoinRoom_base;
using static VIDA.ParameterTypes;

namespace Content.Towers;

/// <summary>The tower for several crews: its floors at the left, the chosen one at the right, and below it the ways into a room.</summary>
internal static partial class CrewTowerRoom
{
    public const string Name = "CrewTower", ResultPath = "UI/CrewTower/Result", FloorPath = "UI/CrewTower/Floor";

    private const string SkipQuestionPath = "UI/CrewTower/SkipQuestion";

    /// <summary>At the title: the way back into a battle that the player fell out of. Once the server says that it is over, it is given up.</summary>
    public static void Resumes(FlowNode_ResumeTutorial onwards)
    {
        var resume = onwards.Node<FlowNode_MP_Resume>(static n => (n.ReplaceScene, n.SetRestorePoint, n.RestorePoint) = (true, true, RestorePoints.MultiTower))
            .Ignores([.. Unheard.OfStart, "Is Void"]);
        var (lobby, join, start) = (onwards.Node<FlowNode_MP_EnterLobby>(), onwards.Node<FlowNode_MP_JoinTower>(), onwards.Node<FlowNode_MP_Start>());
        onwards.Link(FlowNode_ResumeTutorial.PIN_OUT_RESUME_MULTI_TOWER, resume, FlowNode_MP_Resume.PIN_IN_RESUME_MULTI_TOWER)
            .Link(FlowNode_MP_Resume.PIN_OUT_SUCCESS, onwards.Node<FlowNode_MP_SelectRoomType>(), "Tower").Link(lobby).Link("Success", join, FlowNode_MP_JoinTower.PIN_IN_RESUME_TOWER)
            .Link(PIN_OUT_SUCCESS, start, FlowNode_MP_Start.PIN_IN_RESUME_START).Link(FlowNode_MP_Start.PIN_OUT_SUCCESS, resume, FlowNode_MP_Resume.PIN_IN_RESUME_LOAD_MULTI_QUEST);
        CoopBoard.MayTryAgain(onwards, resume, lobby, start, join).Link("Yes", resume, FlowNode_MP_Resume.PIN_IN_RESUME_MULTI_TOWER);
        resume.Link(FlowNode_MP_Resume.PIN_OUT_CLOSED_ROOM, onwards.Node<FlowNode_MP_Reset>()).Link(onwards.Message("sys.ROOM_BATTLE_OVER")).Link("Done", onwards, "ClearResumeMultiTower");
        onwards.Link(FlowNode_ResumeTutorial.PIN_OUT_RESUME_MULTI_TOWER_CANCEL, onwards, "ClearResumeMultiTower");
    }

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        new GameObject("VIDA_HOME_MULTITOWER").Transform.SetParent(root.Transform, false); // tells the party's screen where it is
        var info = Room<MultiTowerInfo>(root, "Crew tower");
        Floors(info, Ui.Panel(info, Plate.Window, 20).Size(width: 460));
        var panel = Ui.Panel(info, Plate.Window, 22, 12).Grow(1, 1);
        var floor = info.QuestInfo = Ui.Stack(panel, 12).Grow(1, 1).GameObject.Add<MultiTowerQuestInfo>();
        info.QuestAP = Pair(Floor(floor), "Stamina", TextLook.Strong);
        Ui.Text(floor, "Up to four crews climb together, each with two units. Each month the stairs begin anew, prizes and all.", TextLook.Secondary);
        var ways = Ui.Line(panel);
        var (skip, open) = (root.Popup(Skip, "Skipped", "Anew"), root.Popup(OpenRooms, "Chosen", "Known"));
        info.Skip = Ui.Button(ways, "Skip", icon: Sign.Speed).Grow().Leads(skip, "Create").GameObject;
        Ui.Button(ways, "Rooms", icon: Sign.Party).Grow().Leads(open, "Create");
        var any = Ui.Button(ways, "Join any", icon: Sign.Swap).Grow().Heard(root.Transform, "CREWTOWER_ANY");
        info.Make = Ui.Button(ways, "Open a room", ButtonKind.Yolk, ButtonSize.Main, Sign.Steps).Size(264).Click("CREWTOWER_MAKE").WhyNot("Win the floors below it first.");
        Graph(root, info.Pins(), skip, open, any);
        return [root];
    }

    // Into a room: the game server says where it is, then the room service lets the player in.
    private static void Graph(GameObject root, FlowNode floors, FlowNode skip, FlowNode open, FlowNode any)
    {
        var room = root.Node<FlowNode_GUI>(static n => (n.Modal, n.OverridePriority, n.Priority) = (true, true, 5)).SubPins(CoopRoom.TowerScreen, "Closed");
        var (leave, status, back) = (root.Node<FlowNode_MP_Reset>(), root.Node<FlowNode_MP_API_TowerStatus>(), root.Node<FlowNode_MP_AutoRejoinRoom>());
        var (gone, failed, closed) = (root.Message("sys.ROOM_GONE"), root.Message("sys.ROOM_FAILED"), root.Message("sys.ROOM_CLOSED"));
        room.Link("Closed", room, "Destroy").Link("Destroyed", leave).Link(floors, MultiTowerInfo.PININ_REFRESH);
        room.Link("Created", root.Node<FlowNode_ToggleCanvas>(), "Turn Off"); // in the room, players also look at the ground below
        room.Link("Destroyed", root.Node<FlowNode_ToggleCanvas>(), "Turn On");
        skip.Link("Skipped", floors, MultiTowerInfo.PININ_REFRESH);
        gone.Link("Done", leave);
        failed.Link("Done", leave);

        // Back from a battle, the player is still in the room.
        var type = root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_MP_SelectRoomType>(), "Tower");
        type.Link(root.Node<FlowNode_ReqChatBlackList>(static n => (n.IsGetOnly, n.GetLimit) = (true, 100)).Ignores("Success", "Maintenance")); // whom the host shows out
        type.Link(root.Node<FlowNode_ReqAwardList>(static n => n.mMode = FlowNode_ReqAwardList.MODE.SetPlayerAward).Ignores("Success", "Failure")); // none is promised twice
        type.Link(status).Link("Success", root.Node<FlowNode_MP_MultiTowerDownload>()).Link(floors, MultiTowerInfo.PININ_MULTI_TOWER_TOP);
        status.Link("Success", back).Link("Success", root.Node<FlowNode_MP_UpdateSelfPlayer>()).Link("Success", room, "Create");
        status.Link(["Failure", "No Match Version", "Out of Date"], closed);

        var (make, ask) = (root.Node<FlowNode_MP_API_TowerMakeRoom>(), root.Node<FlowNode_MP_API_TowerJoinRoom>());
        var unlocked = root.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (MultiPlayRoomCreateController.LockVariable, "0"));
        root.Event("CREWTOWER_MAKE").Link(unlocked, "Set").Link("Assigned", make);
        open.Link("Chosen", floors, MultiTowerInfo.PININ_SELECT_FLOOR_FROM_LIST).Link(MultiTowerInfo.PINOUT_SELECTED_FLOOR, ask, "Join Room");
        open.Link("Known", ask, "Join Room by ID");
        var stayed = back.Link("Failure", root.Node<FlowNode_MP_IsInRoom>());
        stayed.Link("Is in Room", root.Message("sys.ROOM_KEEPS_BLOCKED")).Link("Done", leave);
        Invitations.OnTheWay(root, stayed, "Is Not in Room", MultiInvitationReceiveWindow.ByCall, out var isCalled).Link("Assigned", ask, "Join Room Invitation");
        Invitations.OnTheWay(root, isCalled, "!= Variable", MultiInvitationReceiveWindow.ByLink, out _).Link("Assigned", ask, "Join Room by ID");
        make.Link("Illegal Comment", root.Message("sys.ROOM_BAD_COMMENT"));
        make.Link(["No Match Version", "Maintenance"], closed);
        make.Link(["Failure", "Failed Make Room", "Fail Room ID"], failed);
        var anew = root.Message("sys.CREWTOWER_ANEW");
        make.Link("Out of Date", anew).Link("Done", status);
        skip.Link("Anew", anew);
        ask.Link(["No Match Version", "Maintenance"], closed);
        ask.Link(["Failure", "No Room", "Repelled Block List"], gone);
        foreach (var (asked, refused) in new (FlowNode, int)[] { (make, 303), (ask, 306) })
        {
            Runes.RuneRoom.Unburdens(root, asked, refused, out var grinding).Link("false", gone);
            grinding.Link(leave);
        }
        ask.Link("Cannot Challenge", root.Message("sys.CREWTOWER_TOO_HIGH")).Link("Done", leave);

        var (opening, join) = (root.Node<FlowNode_MP_JoinTower>(), root.Node<FlowNode_MP_JoinTower>());
        foreach (var (from, output, way) in new (FlowNode, PinRef, int)[]
        {
            (make, "Success", FlowNode_MP_JoinTower.PIN_IN_CREATE_TOWER), (ask, "Success", FlowNode_MP_JoinTower.PIN_IN_JOIN_TOWER), (any, 1, FlowNode_MP_JoinTower.PIN_IN_JOIN_RANDOM_TOWER),
        })
        {
            // Any room will do only once the service has told which there are.
            var lobby = from.Link(output, root.Node<FlowNode_MP_EnterLobby>(n => n.IsAutoJoin = n.IsWaitRefreshRoom = way == FlowNode_MP_JoinTower.PIN_IN_JOIN_RANDOM_TOWER));
            lobby.Link("Success", from == make ? opening : join, way);
            lobby.Link("Failure", failed);
        }
        foreach (var entry in new[] { opening, join })
        {
            entry.Link(PIN_OUT_SUCCESS, room, "Create");
            entry.Link([PIN_OUT_FAILURE, PIN_OUT_ILLEGAL_QUEST, PIN_OUT_FAILURE_BATTLE_VERSION], failed);
        }
        opening.Link([PIN_OUT_FAILURE_IN_LOBBY, PIN_OUT_FAILURE_FULL_MEMBER], failed);
        join.Link(PIN_OUT_FAILURE_IN_LOBBY, root.Message("sys.CREWTOWER_NOBODY")).Link("Done", leave);
        join.Link(PIN_OUT_FAILURE_FULL_MEMBER, gone);
    }

    private static void Floors(MultiTowerInfo info, Component panel)
    {
        var strip = TowerRoom.Strip(panel, out var list);
        Ui.Button(TowerRoom.Turns(strip, panel), "Where you stand", icon: Sign.Flag, size: ButtonSize.Small).Named("Current").Grow().Click(info.OnCurrentScroll);
        var floors = info.ScrollList = strip.GameObject.Add<ScrollClamped_MultiTower>();
        (floors.Strip, floors.TowerInfo) = (strip, info);
        var row = floors.Template = Ui.Row<MultiTowerFloorInfo>(list, TowerRoom.FloorHeight).Hidden();
        row.Cursor = Ui.Panel(row, Plate.Row_Chosen, 0).Named("Chosen").Cover().GameObject;
        row.Floor = Ui.Text(Ui.Panel(row, Plate.Inset, 0).Size(52, 52), "", TextLook.Title, Align.MiddleCenter).Cover();
        row.Title = Ui.Text(row, "", TextLook.Heading).Grow();
        row.NowCharengeFloor = [.. new[] { Skin.Cobalt, Skin.Copper, Skin.Iron, Skin.Slate }.Select(color => Mark(Sign.Unit, color))];
        (row.Clear, row.Current, row.Lock) = (Mark(Sign.Check, Skin.Copper), Mark(Sign.Flag, Skin.Iron), Mark(Sign.Lock, Skin.Slate));
        Ui.Press(row).Click(row.GameObject.Add<ListItemEvents>().Select);

        GameObject Mark(Sign sign, Color color)
        {
            var mark = Ui.Icon(row, sign, 24);
            mark.Color = color;
            return mark.GameObject;
        }
    }

    /// <summary>What there is to know of a floor. Its name stands on what is answered.</summary>
    private static Image Floor(MultiTowerQuestInfo floor)
    {
        var scene = Scenery(floor, 278);
        floor.QuestTitle = Ui.Text(scene, "", TextLook.Title);
        Ui.Value(scene, QUEST_DESCRIPTION);
        floor.RecommendLv = Ui.Text(scene, "", TextLook.Strong);
        floor.RecommendLv.Wrap = false;

        var columns = Ui.Line(floor, 12).Size(height: 148);
        var foes = Ui.Panel(columns, Plate.Inset, 12, 6).Grow(1, 1);
        Ui.Text(foes, "Who waits", TextLook.Strong);
        floor.EnemyTemplate = UnitParts.Face(Ui.Line(foes, 10), 66).Hidden().GameObject;
        var prizes = Ui.Panel(columns, Plate.Inset, 12, 6).Size(264, 148);
        floor.Round = Ui.Text(prizes, "", TextLook.Strong);
        floor.RewardTemplate = Things.Gift<MultiTowerRewardInfo>(Ui.Line(prizes, 10), 72).Explained().Hidden();
        return scene;
    }
}
