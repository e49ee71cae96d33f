/*
 * Builds the flow graphs and the two windows by which friends are called to a multiplayer room.
 * FollowsLinks turns a launch link into a room opened from the home screen and leaves a word in
 * the variable MultiInvitationReceiveWindow.Following; a hall reads that word through OnTheWay,
 * which then clears it. Listen asks from time to time for waiting calls, and MarkDoor prepares a
 * sign on a button. Sending and Received each set a MultiInvitationWindow beside request nodes of
 * their own: the nodes fetch first, then the window opens, and its closed output leaves the tree.
 */
using Content.Friends;
using Content.Guide;
using static Content.Kit.RoomParts;
using static VIDA.MultiInvitationWindow;

namespace Content.Multiplayer;

/// <summary>How friends call each other to a room.</summary>
internal static class Invitations
{
    // The same node asks for three things, and each place hears only of its own.
    private static readonly PinRef[] Answers =
    [
        FlowNode_ReqMultiInvitation.OUTPUT_ROOMINVITATION_SUCCESS, FlowNode_ReqMultiInvitation.OUTPUT_ROOMINVITATION_FAILED,
        FlowNode_ReqMultiInvitation.OUTPUT_ROOMINVITATIONSEND_SUCCESS, FlowNode_ReqMultiInvitation.OUTPUT_ROOMINVITATIONSEND_FAILED,
        FlowNode_ReqMultiInvitation.OUTPUT_NOTIFYINVITATION_SUCCESS, FlowNode_ReqMultiInvitation.OUTPUT_NOTIFYINVITATION_FAILED,
    ];

    /// <summary>A sign that pulses while somebody waits for the player.</summary>
    public static void MarkDoor(VIDA_Button door)
    {
        // The badge is added to the icon's own object and the icon starts disabled, so a door
        // shows nothing until something enables the sign.
        var sign = Ui.Icon(door, Sign.Heart, 36).Named("Called").Place(Align.UpperLeft, -10, 10, 36, 36);
        sign.Color = Skin.Yolk;
        (sign.GameObject.Add<MultiInvitationBadge>().Duration, sign.Enabled) = (1.4f, false);
    }

    /// <summary>Looks from time to time whether somebody calls. On arrival in the town the town's own request tells it.</summary>
    public static void Listen(EngineObject on, FlowNode arrival, PinRef output)
    {
        // No answer of this request is linked here, so the whole list goes to Ignores.
        var (clock, request) = (on.Node<FlowNode_NotifyInvitation>(static n => n.m_Interval = 30), on.Node<FlowNode_ReqMultiInvitation>().Ignores(Answers));
        // Start and reset hang on the same output, so a single arrival fires both.
        arrival.Link(output, clock, FlowNode_NotifyInvitation.INPUT_NOTIFYMONITOR_START);
        arrival.Link(output, clock, FlowNode_NotifyInvitation.INPUT_NOTIFYMONITOR_RESET);
        // The clock does the timing and the request does the asking; this link joins them.
        clock.Link(request, FlowNode_ReqMultiInvitation.INPUT_NOTIFYINVITATION);
    }

    /// <summary>From the town into the room that a link names. The player's own link opens such a room, or leads to where that is done.</summary>
    public static void FollowsLinks(EngineObject menu, FlowNode links, FlowNode home)
    {
        // A film would go on over the room.
        var film = links.Link(FlowNode_OnUrlSchemeLaunch.PIN_INVITATION, menu.Node<FlowNode_MP_DecideLINE>(), FlowNode_MP_DecideLINE.PIN_IN_DECIDE)
            .Link(FlowNode_MP_DecideLINE.PIN_OUT_DICIDED, menu.Node<FlowNode_CheckSceneChangeUrlScheme>());
        // Link returns the node it leads to, so film is the node that checks for a scene change.
        // Its movie output sets off the films' skip event, and its finished output below goes on
        // to the room.
        film.Link("MovieEndEvent", menu.Node<FlowNode_TriggerButtonEvent>(static n => (n.EventName, n.Force) = (Story.Films.SkipEvent, true)));
        var whose = film.Link("CheckFinished", menu.Node<FlowNode_SetForceSceneChange>(), "True") // who stands in that hall already arrives there anew
            .Link(menu.Node<FlowNode_MP_WhichCreateOrJoinLINE>());
        // The first pair is for a room to join, the second for the player's own link. Followed
        // through: a joining link stores ByLink and goes to the hall of its room type. An own link
        // first stores the empty way; for a coop room ByOwnLink then replaces it, while for versus
        // and tower it stays empty.
        foreach (var (side, way) in new[] { (FlowNode_MP_WhichCreateOrJoinLINE.PIN_OUT_IS_JOIN, MultiInvitationReceiveWindow.ByLink), (FlowNode_MP_WhichCreateOrJoinLINE.PIN_OUT_IS_CREATE, "") })
        {
            // The word is stored before the room type is asked, so it is in place when the hall
            // opens. Each pass makes its own variable and room type nodes; with shared ones the
            // links of the two sides would mix.
            var kind = whose.Link(side, menu.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (MultiInvitationReceiveWindow.Following, way)), "Set").Link("Assigned", menu.Node<FlowNode_MP_WhichRoomTypeLINE>());
            if (way != "") kind.Link(FlowNode_MP_WhichRoomTypeLINE.PIN_OUT_COOP, home, Home.Rooms.PinOf(CoopBoard.Name));
            else kind.Link(FlowNode_MP_WhichRoomTypeLINE.PIN_OUT_COOP, menu.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (MultiInvitationReceiveWindow.Following, MultiInvitationReceiveWindow.ByOwnLink)), "Set")
                .Link("Assigned", home, Home.Rooms.PinOf(CoopBoard.Name));
            // No second word is set here: what was stored above holds for these two halls.
            kind.Link(FlowNode_MP_WhichRoomTypeLINE.PIN_OUT_VERSUS, home, Home.Rooms.PinOf(VersusHall.Name));
            kind.Link(FlowNode_MP_WhichRoomTypeLINE.PIN_OUT_TOWER, home, Home.Rooms.PinOf(Towers.CrewTowerRoom.Name));
        }
    }

    /// <summary>In a hall: goes on from output 9 if the player is on the way into a room, and has arrived with that.</summary>
    public static FlowNode OnTheWay(EngineObject hall, FlowNode from, PinRef output, string way, out FlowNode isFollowing)
    {
        // The comparing node goes out through isFollowing, so that a caller can also link the case
        // in which the words differ.
        isFollowing = from.Link(output, hall.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (MultiInvitationReceiveWindow.Following, way)), "Compare");
        // Emptying the variable makes the word good for one arrival. Were it left, the next visit
        // to the hall would count as on the way again. This setting node is what is returned, so a
        // caller goes on after the word is gone.
        return isFollowing.Link("== Variable", hall.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (MultiInvitationReceiveWindow.Following, "")), "Set");
    }

    /// <summary>
    /// The window for calling friends in. The row's parts bear keys such as "comment" and "tick";
    /// the host gets the hidden row as a pattern in m_SendWindowParam, and ticks and the send
    /// button come back to it as input pins.
    /// </summary>
    [Tree("UI/Coop/Call")]
    public static GameObject Sending()
    {
        var top = Ui.MakeRect("CallFriends").Cover();
        var (host, request) = (top.Node<MultiInvitationWindow>(), top.Node<FlowNode_ReqMultiInvitation>());
        var window = FriendPresents.Window(host, "Send", "Call friends", WindowSize.Medium, INPUT_SENDWINDOW_CLOSE);
        window.Values();
        Ui.Text(window, "Who was here today can still come. Neighbours don’t travel, but will offer to help.", TextLook.Secondary);
        var list = Ui.List(window);
        Ui.Empty(list, "No friend has been here today, or all have been called.");
        var row = Ui.Row<SerializeValueBehaviour>(list, 92).Named("Friend");
        InnRoom.Who(Ui.Line(row).Share(6));
        var motto = Ui.Bubble(row).Size(width: 250).Key("motto");
        Ui.Text(motto, "", TextLook.Small).Key("comment");
        Ui.Toggle(row, "").Key("toggle").Transform.Parent!.Size(width: 36);
        Ui.Image(row, Skin.Shade).Named("Enough").Cover().Hidden().Key("hatch");
        var press = Ui.Press(row).Click("CALLFRIENDS_TICK").Key("tick");
        // The click event takes the row along under "_self", so it says which friend was ticked.
        // This must follow Click, as events[0] has to exist.
        press.Get<ButtonEvent>()!.events[0].valueList.AddField("_self", row.GameObject);
        top.Event("CALLFRIENDS_TICK").Link(host, INPUT_SENDWINDOW_SELECTFRIEND);

        var footer = Ui.Footer(window);
        Ui.Text(footer, "0", TextLook.Number).Key("checknum");
        Ui.Text(footer, "/", TextLook.Secondary);
        Ui.Text(footer, "5", TextLook.Number).Key("checkmax");
        Onward(footer, "Call them").Key("btn_invication").Leads(host, INPUT_SENDWINDOW_SEND);
        host.m_SendWindowParam = new() { window = window.GameObject, list = row.Hidden() };

        // The friend list is requested first, and the window opens on its success.
        top.AtStart().Link(top.Node<FlowNode_FriendList>(), "Request").Link("Success", host, INPUT_SENDWINDOW_OPEN);
        // A send passes from the host to the request, then to a message, and the window closes
        // when that message is done.
        host.Link(OUTPUT_SENDWINDOW_SENDOK, request, FlowNode_ReqMultiInvitation.INPUT_ROOMINVITATIONSEND)
            .Link(FlowNode_ReqMultiInvitation.OUTPUT_ROOMINVITATIONSEND_SUCCESS, top.Message("sys.ROOM_FRIENDS_CALLED")).Link("Done", host, INPUT_SENDWINDOW_CLOSE);
        request.Ignores(Answers);
        // Closing by hand and closing after a send both enter INPUT_SENDWINDOW_CLOSE; the tree is
        // left here, once the host reports that it has closed.
        host.Link(OUTPUT_SENDWINDOW_CLOSED, top.Exit("Closed"));
        return top.GameObject;
    }

    /// <summary>
    /// The window of calls received, with two tabs on one host: rooms that wait now, and earlier
    /// calls from the history request.
    /// </summary>
    [Tree("UI/Coop/Calls")]
    public static GameObject Received()
    {
        var top = Ui.MakeRect("Invitations").Cover();
        top.Greets(Greeting.Invitations);
        var (host, rooms, history) = (top.Node<MultiInvitationWindow>(), top.Node<FlowNode_ReqMultiInvitation>().Ignores(Answers),
            top.Node<FlowNode_ReqMultiInvitationHistory>().Ignores(FlowNode_ReqMultiInvitationHistory.OUTPUT_MULTIINVITATION_FAILED));
        var window = FriendPresents.Window(host, "Received", "Invitations", WindowSize.Medium, INPUT_RECEIVEWINDOW_CLOSE);
        window.Values();
        var tabs = Ui.Tabs(window, "Waiting for you", "Earlier");
        tabs[0].Key("tgl_receive").Click("INVITATIONS_WAITING");
        tabs[1].Key("tgl_send").Click("INVITATIONS_EARLIER");
        // The tabs switch nothing themselves. They raise events that reach the host as pins, and
        // the host holds both stacks as tabActive and tabLog.
        top.Event("INVITATIONS_WAITING").Link(host, INPUT_RECEIVEWINDOW_TAB_ACTIVE);
        top.Event("INVITATIONS_EARLIER").Link(host, INPUT_RECEIVEWINDOW_TAB_LOG);
        var (waiting, earlier) = (Ui.Stack(window, 8).Grow(1, 1), Ui.Stack(window, 8).Grow(1, 1));

        var list = Ui.List(waiting);
        Ui.Empty(list, "Nobody waits for you just now. You can open a room of your own under “Together”.");
        var call = Ui.Row<SerializeValueBehaviour>(list, 104).Named("Call");
        InnRoom.Who(call);
        var words = Ui.Stack(call);
        Ui.Text(words, "", TextLook.Name).Key("quest_name");
        Ui.Text(words, "", TextLook.Secondary).Key("comment");
        var join = Ui.Button(call, "Join", ButtonKind.Yolk).Click("INVITATIONS_JOIN");
        // The row travels under the key "item" here, not under the "_self" of the sending window.
        join.Get<ButtonEvent>()!.events[0].valueList.AddField("item", call.GameObject);
        top.Event("INVITATIONS_JOIN").Link(host, INPUT_RECEIVEWINDOW_PLAY);

        // From here on list means the earlier calls; the waiting ones are finished above.
        list = Ui.List(earlier);
        Ui.Empty(list, "Nobody has called you yet.");
        var past = Ui.Row<SerializeValueBehaviour>(list, 92).Named("EarlierCall");
        UnitParts.Face(past, 66);
        var who = Ui.Stack(past);
        Ui.Text(who, "", TextLook.Name).Key("name");
        Pair(who, "Level").Key("lv");
        Ui.Text(Ui.Stack(past), "", TextLook.Strong).Key("quest_name");
        Ui.Text(past, "", TextLook.Secondary, Align.MiddleRight).Size(width: 110).Key("time");
        top.AwaitsFriends(window, "Friends elsewhere can’t call you yet.");
        // Both rows are hidden as they are handed over, since they serve as patterns and are not
        // entries themselves.
        host.m_ReceiveWindowParam = new()
        {
            window = window.GameObject, tabActive = waiting.GameObject, tabLog = earlier.GameObject, activeList = call.Hidden(), logList = past.Hidden(),
        };

        // Three requests run one after another: friends, rooms, history. The window opens at the
        // end of that chain, so both tabs have been asked for by then; a step that does not
        // succeed does not lead on to the opening.
        top.AtStart().Link(top.Node<FlowNode_FriendList>(), "Request").Link("Success", rooms, FlowNode_ReqMultiInvitation.INPUT_ROOMINVITATION)
            .Link(FlowNode_ReqMultiInvitation.OUTPUT_ROOMINVITATION_SUCCESS, history)
            .Link(FlowNode_ReqMultiInvitationHistory.OUTPUT_MULTIINVITATION_SUCCESS, host, INPUT_RECEIVEWINDOW_OPEN);
        host.Link(OUTPUT_RECEIVEWINDOW_CLOSED, top.Exit("Closed"));
        return top.GameObject;
    }
}
