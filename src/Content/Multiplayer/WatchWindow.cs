using Content.Arena;
using static Content.Kit.RoomParts;
using static Content.Multiplayer.CoopBoard;
using static VIDA.FlowNode_StartQuest;
using Waits = VIDA.FlowNode_VersusAudienceWaitStarted;

namespace Content.Multiplayer;

/// <summary>Matches that are under way. One that is chosen opens as a battle that the player only sees.</summary>
internal static class WatchWindow
{
    [Tree("UI/VersusWatch")]
    public static GameObject Screen()
    {
        var window = Ui.Window("VersusWatch", WindowSize.Large);
        Ui.Header(window, "Watch a match", exit: "Closed");
        var kinds = Ui.Tabs(window, "Strangers", "Friends", "The Belfry");
        var byNumber = Ui.Line(window).Hidden();
        var view = Ui.List(window, gap: 10).Size(height: 484); // three matches; also before any is known, or the tabs would move
        var rooms = view.GameObject.Add<VersusViewRoomList>();
        rooms.ItemTemplate = Chosen(Match(view).GameObject.Add<ListItemEvents>());
        rooms.Nobody = Ui.Text(view.ViewArea!, "Nobody is fighting just now.", TextLook.Heading, Align.MiddleCenter).Cover().GameObject;
        foreach (var (i, kind) in kinds.Index())
        {
            // Each kind meets in a lobby of its own.
            var chosen = window.Node<FlowNode_OnToggleChange>(n => n.Target = kind);
            chosen.Link("Enable", window.Node<FlowNode_MultiPlayVersusType>(), i switch { 0 => FlowNode_MultiPlayVersusType.FREE, 1 => FlowNode_MultiPlayVersusType.FRIEND, _ => FlowNode_MultiPlayVersusType.TOWER })
                .Link("Out", window.Node<FlowNode_MP_Disconnect>()).Link(window.Node<FlowNode_MP_EnterLobby>());
            chosen.Link("Enable", rooms.Pins(), VersusViewRoomList.PIN_IN_LEAVE);
            chosen.Switches("Enable", byNumber, i == 1);
        }
        Graph(window, rooms.Pins(), Search(Ui.Line(byNumber).Grow().Only(Hosting.WithOthers)));
        return window.GameObject;
    }

    /// <summary>A friend may have told the number of their room.</summary>
    private static FlowNode Search(RowLayout line)
    {
        var number = Ui.Field(line, "The number of a friend’s room", 5).Named("RoomNumber").Grow();
        line.Node<FlowNode_MP_OnEndEditRoomID>(n => n.Target = number);
        Ui.Button(line, "Look", ButtonKind.Cobalt, icon: Sign.Eye).Named("LookForRoom").Click("WATCH_NUMBER").Sends(number);
        var search = line.GameObject.Add<VersusTowerMatchInfo>().Pins();
        line.Event("WATCH_NUMBER").Link(search, VersusTowerMatchInfo.PIN_INPUT_SEARCH);
        return search;
    }

    /// <summary>A match of friends, until it can be seen.</summary>
    [Tree("UI/Versus/FriendRoom")]
    private static GameObject FriendRoom()
    {
        var window = Ui.Window("FriendRoom", WindowSize.Large);
        Ui.Header(window, "A match of friends", exit: "Closed");
        var room = window.GameObject.Add<VersusAudienceFriendRoom>();
        var match = Match(window);
        room.RoomObj = match.GameObject;
        match.MapDetail = Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter);
        foreach (var player in new[] { match.Player1P!, match.Player2P! }) player.ReadyObj = Ui.Tag(player, "Ready", TagLook.Good).GameObject;
        room.AudienceTxt = Ui.Text(window, "", TextLook.Strong, Align.MiddleCenter);
        var waiting = Ui.Text(window, "They are getting ready.", TextLook.Heading, Align.MiddleCenter).Hidden();
        var pins = room.Pins();
        window.Event("FRIENDROOM_CLOSED").Link(pins, VersusAudienceFriendRoom.PIN_IN_NETWORK_ABORT);
        pins.Switches(VersusAudienceFriendRoom.PIN_OUT_WAIT_AUDIENCE, waiting, true);
        pins.Link(VersusAudienceFriendRoom.PIN_OUT_START_AUDIENCE, window.Exit("Begins"));
        pins.Link(VersusAudienceFriendRoom.PIN_OUT_AUDIENCE_DISABLE, window.Exit("Refused"));
        pins.Link([VersusAudienceFriendRoom.PIN_OUT_DISBANDED, VersusAudienceFriendRoom.PIN_OUT_FORCE_LEAVE], window.Exit("Over"));
        return window.GameObject;
    }

    /// <summary>Who fights whom, and where.</summary>
    private static VersusViewRoomInfo Match(EngineObject parent)
    {
        var info = Ui.Row<VersusViewRoomInfo>(parent, 146).Named("WatchedMatch");
        info.Player1P = Player(info);
        var middle = Ui.Stack(info, 2).Size(170);
        var ground = Stands.Map(Ui.Line(middle, align: Align.MiddleCenter), 74);
        info.MapThumnail = ground.GameObject;
        info.DraftMark = Ui.Tag(ground, Align.UpperCenter, 0, 8, "A draft", TagLook.Yolk).GameObject;
        info.MapName = Ui.Text(middle, "", TextLook.Strong, Align.MiddleCenter);
        info.RoomType = Ui.Text(middle, "", TextLook.Small, Align.MiddleCenter);
        info.Player2P = Player(info, right: true);
        return info;
    }

    /// <param name="right">Faces the other, from the row's right end.</param>
    private static VersusViewPlayerInfo Player(Component row, bool right = false)
    {
        var player = Ui.Line(row, 10).Size(width: 395).GameObject.Add<VersusViewPlayerInfo>();
        player.EmptyObj = Ui.Text(player, "Waiting for an opponent", TextLook.Secondary, Align.MiddleCenter).Grow().Hidden().GameObject;
        var there = Ui.Line(player, 10).Grow();
        player.ValidObj = there.GameObject;
        player.LeaderUnit = UnitParts.Face(there, 84).GameObject;
        var words = Ui.Stack(there, 2).Grow();
        player.Name = Ui.Text(words, "", TextLook.Name, right ? Align.MiddleRight : Align.MiddleLeft);
        player.Award = Missions.MissionRoom.Title(words, AwardItem.PlayerType.MultiPlayer);
        (player.Lv, player.Total) = (Pair(words, "Level", TextLook.Secondary), Pair(words, "Power", TextLook.Strong));
        there.Backwards = right;
        if (right)
            foreach (var line in words.GameObject.AllInChildren<RowLayout>(inactive: true)) line.ChildAlign = Align.MiddleRight;
        return player;
    }

    private static void Graph(Component window, FlowNode rooms, FlowNode search)
    {
        var battle = window.Start(RestorePoints.Versus);
        var (begun, over, full) = (window.Node<Waits>(), window.Message("sys.MULTI_VERSUS_AUDIENCE_END"), window.Message("sys.VERSUS_NOT_WATCHED"));
        var forbidden = window.Message("sys.VERSUS_WATCHING_OFF");
        var (friends, picking) = (window.Popup(FriendRoom, "Begins", "Over", "Refused"), window.Popup(DraftScreens.Watched, "Begins", "Over"));

        // The pool is asked for first: nothing else is while the log comes.
        var (hasPool, pool) = (window.Node<FlowNode_VersusWatchesDraft>(), window.Node<FlowNode_MP_API_DraftGetUnitList>());
        rooms.Link("Selected", window.Node<FlowNode_MP_VersusDownloadUnit>(), FlowNode_MP_VersusDownloadUnit.PIN_IN_START_AUDIENCE).Link(FlowNode_MP_VersusDownloadUnit.PIN_OUT_FINISH, hasPool);
        rooms.Link("Friends selected", friends, "Create").Link("Begins", hasPool);
        search.Link([VersusTowerMatchInfo.PIN_OUTPUT_FIND_ROOM, VersusTowerMatchInfo.PIN_OUTPUT_FIND_DRAFT_ROOM], friends, "Create");
        search.Link(VersusTowerMatchInfo.PIN_OUTPUT_ALREADY_START_FRIEND_MODE, hasPool);
        search.Link(VersusTowerMatchInfo.PIN_OUTPUT_AUDIENCE_DISABLE, forbidden);
        search.Link(VersusTowerMatchInfo.PIN_OUTPUT_NOT_FIND_ROOM, window.Message("sys.ROOM_GONE"));
        hasPool.Link("No", battle, PIN_IN_AUDIENCE_CONNECT);
        hasPool.Link("Yes", pool).Link("Success", battle, PIN_IN_AUDIENCE_CONNECT);
        battle.Link(PIN_OUT_NETWORK_SUCCESS, begun, Waits.PIN_IN_START).Link(Waits.PIN_OUT_FINISH, battle, PIN_IN_AUDIENCE_START);

        // Either it is about to begin, or they still pick.
        var picks = battle.Link(PIN_OUT_NO_AUDIENCE_DATA, window.Node<FlowNode_VersusWatchesDraft>());
        picks.Link("No", window.Node<FlowNode_Delay>(static n => n.Timer = 0.5f), "Start").Link("Finished", battle, PIN_IN_AUDIENCE_START);
        picks.Link("Yes", picking, "Create").Link("Begins", battle, PIN_IN_AUDIENCE_START);
        picking.Link(["Closed", "Over"], rooms, "Select Reset");

        // Only the server knows that a match is over. A line that fails says nothing about it.
        var unreached = window.Message("sys.ROOM_FAILED");
        foreach (var (from, output) in new (FlowNode, PinRef)[] { (battle, PIN_OUT_NO_ROOM), (friends, "Over"), (picking, "Over") }) from.Link(output, over);
        foreach (var (from, output) in new (FlowNode, PinRef)[] { (battle, PIN_OUT_AUDIENCE_FAILED), (begun, Waits.PIN_OUT_FAILED), (pool, "Failure") }) from.Link(output, unreached);
        battle.Link(PIN_OUT_AUDIENCE_FAILED_MAX, full);
        friends.Link("Refused", forbidden);
    }
}
