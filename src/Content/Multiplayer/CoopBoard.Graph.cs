/*
 * Links the flow nodes that bring a player into a cooperative room, or back into a battle left
 * behind. Nothing runs while the links are made: each joins an output to an input and returns the
 * target, so a chain reads in the order in which it will run. In Graph, rooms made, chosen, asked
 * for by number or reached by invitation go through a request to the game server, the lobby and
 * one join node before the room's window opens. Kinds and ByPlace steer the lists of places and
 * rooms through their pins. Resumes serves the title screen, and MayTryAgain takes its failures.
 */
using static VIDA.FlowNode_MP_JoinRoom_base;

namespace Content.Multiplayer;

// Into a room: the game server says where it is, then the room service lets the player in.
internal static partial class CoopBoard
{
    /// <summary>
    /// At the title: the way back into a battle that the player fell out of. Only when the server says that it is over, it is given up; after any hitch
    /// on the way the player may try again.
    /// </summary>
    public static void Resumes(FlowNode_ResumeTutorial onwards)
    {
        var resume = onwards.Node<FlowNode_MP_Resume>(static n => n.ReplaceScene = true).Ignores(Unheard.OfStart);
        var (lobby, kind, start) = (onwards.Node<FlowNode_MP_EnterLobby>(), onwards.Node<FlowNode_MP_WhatRoomType>(), onwards.Node<FlowNode_MP_Start>());
        var (join, match) = (onwards.Node<FlowNode_MP_JoinCoop>(), onwards.Node<FlowNode_MP_JoinVersus>());
        onwards.Link("Resume Multi", resume, FlowNode_MP_Resume.PIN_IN_RESUME_MULTI_COOP);
        // What a match moves is told from where the player stood, which is otherwise asked for in the halls.
        foreach (var (way, standing) in new (string, FlowNode)[] { ("Resume Versus", onwards.Node<FlowNode_MP_API_VersusStatus>()), ("Resume Rank Match", onwards.Node<FlowNode_MP_API_RankMatchStart>()) })
            onwards.Link(way, standing).Link(["Success", "Failure", VersusRequestNode.PIN_OUT_NO_MATCH_VERSION, VersusRequestNode.PIN_OUT_MULTI_MAINTENANCE], resume, FlowNode_MP_Resume.PIN_IN_RESUME_MULTI_VERSUS);
        // The resume node is passed twice. Its first success leads through lobby, kind of room,
        // join and start; the success of start comes back to it by PIN_IN_RESUME_LOAD_MULTI_QUEST,
        // which loads the battle.
        resume.Link(FlowNode_MP_Resume.PIN_OUT_SUCCESS, lobby).Link("Success", kind).Link("Coop", join, FlowNode_MP_JoinCoop.PIN_IN_JOIN_COOP);
        kind.Link(["Versus", "RankMatch"], match, FlowNode_MP_JoinVersus.PIN_IN_JOIN_VERSUS);
        foreach (var way in new FlowNode[] { join, match }) way.Link(PIN_OUT_SUCCESS, start, FlowNode_MP_Start.PIN_IN_RESUME_START);
        start.Link(FlowNode_MP_Start.PIN_OUT_SUCCESS, resume, FlowNode_MP_Resume.PIN_IN_RESUME_LOAD_MULTI_QUEST);
        // The kind is asked by a second node because outputs belong to their node: "Coop" of the
        // first one leads on to join, while here it must lead back to the beginning of resume.
        var again = MayTryAgain(onwards, resume, lobby, start, join, match).Link("Yes", onwards.Node<FlowNode_MP_WhatRoomType>());
        again.Link("Coop", resume, FlowNode_MP_Resume.PIN_IN_RESUME_MULTI_COOP);
        again.Link(["Versus", "RankMatch"], resume, FlowNode_MP_Resume.PIN_IN_RESUME_MULTI_VERSUS);

        // Whoever comes too late has lost a match, and given up a quest.
        var over = resume.Link(FlowNode_MP_Resume.PIN_OUT_CLOSED_ROOM, onwards.Node<FlowNode_MP_Reset>());
        // From here on kind names a new node, the one behind the closed room. The links for
        // "Tower", "Versus" and "RankMatch" below belong to it; moved above this line, they would
        // change the way into a battle that still runs.
        var ended = over.Link(kind = onwards.Node<FlowNode_MP_WhatRoomType>()).Link("Coop", onwards.Message("sys.ROOM_BATTLE_OVER"));
        ended.Link("Done", onwards, "ClearResumeMulti");
        kind.Link("Tower", ended);
        var lost = onwards.Message("sys.VERSUS_FORFEIT");
        kind.Link(["Versus", "RankMatch"], lost);
        lost.Link("Done", onwards, "ClearResumeVersus");
        // A refusal takes the same clearing input as a battle that is over, without a message
        // between.
        onwards.Link("Resume Multi Cancel", onwards, "ClearResumeMulti");
        resume.Link(FlowNode_MP_Resume.PIN_OUT_IS_VOID, onwards.Node<FlowNode_MP_Reset>()).Link(onwards.Message("sys.VERSUS_VOID")).Link("Done", onwards, "ClearResumeVersus");
        onwards.Link("Resume Versus Cancel", onwards, "ClearResumeVersus");
    }

    /// <summary>
    /// Neither a line that fails nor a closed service says anything about the battle, so it is kept: the game begins anew, which asks whether to go back,
    /// or the player answers "Yes" and tries at once.
    /// </summary>
    public static FlowNode MayTryAgain(FlowNode_ResumeTutorial onwards, FlowNode_MP_Resume resume, FlowNode_MP_EnterLobby lobby, FlowNode_MP_Start start, params FlowNode_MP_JoinRoom_base[] entries)
    {
        // There are two ends: anew loads the boot scene, and unreached resets before the question
        // opens, whichever step has failed.
        var (anew, unreached) = (onwards.Node<FlowNode_LoadScene>(static n => n.SceneType = FlowNode_LoadScene.SceneTypes.BootScene), onwards.Node<FlowNode_MP_Reset>());
        var closed = onwards.Message("sys.ROOM_CLOSED");
        closed.Link("Done", anew);
        // A wrong version or a closed service would answer a second try in the same way, so these
        // lead to the boot scene without a question.
        resume.Link([FlowNode_MP_Resume.PIN_OUT_VERSION_MISMATCH, FlowNode_MP_Resume.PIN_OUT_IS_MAINTENANCE], closed);
        resume.Link(FlowNode_MP_Resume.PIN_OUT_FAILURE, unreached);
        lobby.Link("Failure", unreached);
        start.Link(FlowNode_MP_Start.PIN_OUT_FAILURE, unreached);
        // The join nodes for quests and for matches share these outputs through their base class,
        // so a further kind of join needs only to be passed in entries.
        foreach (var entry in entries) entry.Link([PIN_OUT_FAILURE, PIN_OUT_FAILURE_IN_LOBBY, PIN_OUT_ILLEGAL_QUEST, PIN_OUT_FAILURE_FULL_MEMBER, PIN_OUT_FAILURE_BATTLE_VERSION], unreached);
        var question = unreached.Link(onwards.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.ROOM_UNREACHED"), "Open");
        question.Link("No", anew);
        // "No" is linked already, but "Yes" is not: the caller has to link it to whatever a new
        // try begins with.
        return question;
    }

    /// <summary>
    /// Links the board's lists to the requests, and the requests to the room. The components passed
    /// in are reached through their pins, and nobody is the hint that stands in for an empty list.
    /// </summary>
    private static void Graph(GameObject root, Component areas, Component quests, Component rooms, GameObject nobody, InputField number)
    {
        var room = root.Node<FlowNode_GUI>(static n => (n.Modal, n.OverridePriority, n.Priority) = (true, true, 5)).SubPins(CoopRoom.Screen, "Closed");
        var list = root.Node<FlowNode_MP_API_CoopGetRoomList>().Ignores("Failure", "Player Lv Short", "Repelled Block List");
        var leave = root.Node<FlowNode_MP_Reset>();
        // The window is destroyed first, and only "Destroyed" leads to leave. Most failures below
        // end in the same node.
        room.Link("Closed", room, "Destroy").Link("Destroyed", leave);
        // After leave is "Done", three kinds of invitation are looked for in turn, each reached by
        // the "!= Variable" of the one before: by call, by link, by the player's own link. Only
        // when none of them matches are the rooms fetched. Whatever ends in leave therefore also
        // brings a new list.
        var called = Invitations.OnTheWay(root, leave, "Done", MultiInvitationReceiveWindow.ByCall, out var isCalled);
        var linked = Invitations.OnTheWay(root, isCalled, "!= Variable", MultiInvitationReceiveWindow.ByLink, out var isLinked);
        var opens = Invitations.OnTheWay(root, isLinked, "!= Variable", MultiInvitationReceiveWindow.ByOwnLink, out var isOpening);
        // The link from "Success" belongs to the node and not to this chain, so the button to look
        // again and "Seek" reach the rows by it too.
        isOpening.Link("!= Variable", list, "Get All Rooms").Link("Success", rooms.Pins(), RoomList.PIN_IN_AS_BEFORE);
        root.Local(MultiPlayJoinCategory.Event).Link(list, "Get All Rooms");
        var hint = root.Node<FlowNode_ToggleGameObject>(n => n.Target = nobody);
        rooms.Pins().Link(RoomList.PIN_OUT_NONE, hint, "Enable");
        rooms.Pins().Link(RoomList.PIN_OUT_SOME, hint, "Disable");

        // Back from a battle, the player is still in the room.
        var (back, check) = (root.Node<FlowNode_MP_AutoRejoinRoom>(), root.Node<FlowNode_MP_API_CheckVersion>());
        var begin = root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_MP_SelectRoomType>(), "Coop");
        begin.Link(root.Node<FlowNode_ReqChatBlackList>(static n => (n.IsGetOnly, n.GetLimit) = (true, 100)).Ignores("Success", "Maintenance")); // whom the host shows out
        areas.Pins().Link(QuestListV2_MultiPlayCategory.PIN_OUT_CHOSEN, quests.Pins(), QuestListV2_MultiPlay.PIN_IN_SHOW);
        // With a return, the player's own data is updated and the room's window opens. Without
        // one, the way is "Failure", "Is Not in Room", check, leave, and from there to the
        // invitations and the list.
        begin.Link(back).Link("Success", root.Node<FlowNode_MP_UpdateSelfPlayer>()).Link("Success", room, "Create");
        var stayed = back.Link("Failure", root.Node<FlowNode_MP_IsInRoom>());
        // Still in a room although the return has failed: the player is told why and then taken
        // out of it.
        stayed.Link("Is in Room", root.Message("sys.ROOM_KEEPS_BLOCKED")).Link("Done", leave);
        stayed.Link("Is Not in Room", check).Link("Success", leave);

        var terms = root.Popup(Terms, "Open", "Seek");
        var make = root.Node<FlowNode_MP_API_CoopMakeRoom>();
        quests.Pins().Link(QuestListV2_MultiPlay.PIN_OUT_CHOSEN, terms, "Create");
        // A refused comment ends with the message and does not go through leave, unlike the
        // failures further down.
        terms.Link("Open", make, "Make Room").Link("Illegal Comment", root.Message("sys.ROOM_BAD_COMMENT"));
        terms.Link("Seek", list, "Get Room List");
        var ask = root.Node<FlowNode_MP_API_CoopJoinRoom>();
        rooms.Pins().Link(RoomList.PIN_OUT_CHOSEN, ask, "Join Room");
        // A node apart from make, since its "Success" has to reach join by
        // PIN_IN_CREATE_OR_JOIN_LINE and not by PIN_IN_CREATE_COOP.
        var again = root.Node<FlowNode_MP_API_CoopMakeRoom>().Ignores("Illegal Comment");
        opens.Link("Assigned", again, "Make Room Line");
        // Two nodes for the same request, because each success goes to another input of ask: found
        // to "Join Room Invitation", followed to "Join Room Line". One shared node would set off
        // both.
        var (found, followed) = (root.Node<FlowNode_MP_API_CoopGetRoomList>().Ignores("Player Lv Short", "Repelled Block List"), root.Node<FlowNode_MP_API_CoopGetRoomList>().Ignores("Player Lv Short", "Repelled Block List"));
        called.Link("Assigned", found, "Get Room Invitation").Link("Success", ask, "Join Room Invitation");
        linked.Link("Assigned", followed, "Get Room Line").Link("Success", ask, "Join Room Line");
        root.Node<FlowNode_MP_OnEndEditRoomID>(n => n.Target = number);
        // The input tells ask how the room is named: by row, invitation, link or number. The
        // answers are the same for all four and are linked once below.
        root.Event(ByNumber).Link(ask, "Join Room by ID");

        var (gone, failed, closed) = (root.Message("sys.ROOM_GONE"), root.Message("sys.ROOM_FAILED"), root.Node<FlowNode_MultiPlayErrorMessage>());
        // This box is told to "Open" and answers with "Closed", whereas the messages above need no
        // input and answer with "Done". The names can't be exchanged.
        var lost = root.Node<FlowNode_MessagePhotonBox>(static n => n.Text = "sys.ROOM_NO_WAY");
        gone.Link("Done", leave);
        failed.Link("Done", leave);
        lost.Link("Closed", leave);
        check.Link(["Version Mismatch", "Maintenance"], closed);
        list.Link(["No Match Version", "Maintenance"], closed);
        foreach (var search in new[] { found, followed })
        {
            search.Link(["No Match Version", "Maintenance"], closed);
            // An invitation means one certain room, so its failure is told; list ignores its own.
            search.Link("Failure", gone);
        }
        var late = root.Message("sys.QUEST_OUT_OF_DATE"); // the event ended while its quests stood there
        late.Link("Done", Quests.Outing.To(root, null)); // home has the news of the day
        foreach (var opening in new[] { make, again })
        {
            opening.Link(["No Match Version", "Maintenance"], closed);
            opening.Link("Out of Date", late);
            opening.Link(["Failure", "Failed Make Room", "Not Area Quest", "Archive not Opened"], failed);
        }
        ask.Link(["No Match Version", "Maintenance"], closed);
        ask.Link(["Failure", "No Room", "Repelled Block List"], gone);
        // A full rune storage is kept apart from the other refusals: "false" is told like a room
        // that is gone, and grinding goes to leave.
        Runes.RuneRoom.Unburdens(root, ask, "Rune Storage FUll", out var grinding).Link("false", gone);
        grinding.Link(leave);

        var join = root.Node<FlowNode_MP_JoinCoop>();
        foreach (var (request, way) in new (FlowNode, int)[] { (make, FlowNode_MP_JoinCoop.PIN_IN_CREATE_COOP), (again, FlowNode_MP_JoinCoop.PIN_IN_CREATE_OR_JOIN_LINE), (ask, FlowNode_MP_JoinCoop.PIN_IN_JOIN_COOP) })
        {
            // Each request has a lobby node of its own, which remembers by its link which input of
            // join comes next. With a common lobby, one success would set off all three ways.
            var lobby = request.Link("Success", root.Node<FlowNode_MP_EnterLobby>());
            lobby.Link("Success", join, way);
            lobby.Link("Failure", lost, "Open");
        }
        // The check comes after joining, so the player is already in the room when the question
        // opens. That is why "No" has to go through leave, while "Yes" merely opens the window.
        var blocked = join.Link(PIN_OUT_SUCCESS, root.Node<FlowNode_MP_CheckBlackListInRoom>());
        blocked.Link(FlowNode_MP_CheckBlackListInRoom.PIN_OUT_NOT_EXIST, room, "Create");
        var anyway = blocked.Link(FlowNode_MP_CheckBlackListInRoom.PIN_OUT_EXIST, root.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.ROOM_HAS_BLOCKED"), "Open");
        anyway.Link("Yes", room, "Create");
        anyway.Link("No", leave);
        // A failure in the lobby or a full room is told as a room that is gone; the remaining
        // failures of join are told as having no way there.
        join.Link([PIN_OUT_FAILURE_IN_LOBBY, PIN_OUT_FAILURE_FULL_MEMBER], gone);
        join.Link([PIN_OUT_FAILURE, PIN_OUT_ILLEGAL_QUEST, PIN_OUT_FAILURE_BATTLE_VERSION], lost, "Open");
    }

    /// <summary>Quests of any day and those of events are apart, as long as there are both; the rooms follow.</summary>
    private static void Kinds(GameObject root, Toggle[] kinds, FlowNode areas, FlowNode rooms)
    {
        // The order is filter, place, quests near by, kinds of quests, and only then the list of
        // places.
        var (place, near, there) = (root.Node<FlowNode_Location>(), root.Node<FlowNode_ReqBtlComGps>().Ignores("Reset to Title"),
            root.Node<FlowNode_MultiPlayCheckQuestCategory>());
        var all = root.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (RoomList.FilterVariable, "0")); // only towers have floors to choose by
        root.Node<FlowNode_Startup>().Link(all, "Set").Link("Assigned", place);
        // "Failed" goes on as well, so a player whose place is unknown still gets to the quests.
        place.Link(["Success", "Failed"], near, "StartMulti");
        near.Link(["Success", 3], there);
        // Only "EventOnly" begins with the events; the other three answers begin with the everyday
        // places and those near by.
        there.Link(["None", "NormalOnly", "Both"], areas, QuestListV2_MultiPlayCategory.PIN_IN_ALSO_NEAR);
        there.Link("EventOnly", areas, QuestListV2_MultiPlayCategory.PIN_IN_EVENTS);
        // The common parent of the tabs is switched off, so both vanish together and no single tab
        // is left.
        foreach (int pin in new[] { 0, 1, 2 }) there.Switches(pin, kinds[0].Transform.Parent!, on: false);
        // Other events are open than yesterday. What is open here is asked for apart from the rest, which forgets it.
        root.Hearing(GameManager.NewDay).Link(root.Node<FlowNode_ReqBtlCom>(static n => n.FastRefresh = true).Ignores(Unheard.OfProgress))
            .Link("Success", root.Node<FlowNode_ReqBtlComGps>().Ignores("Reset to Title"), "StartMulti").Link(["Success", 3], areas, QuestListV2_MultiPlayCategory.PIN_IN_ANEW);
        // Tab 0 raises COOP_KIND_0 and sends 2 to the places and 0 to the rooms; tab 1 raises
        // COOP_KIND_1 and sends 1 to both. ByPlace listens to the same two names.
        foreach (var (i, tab) in kinds.Index())
        {
            var chosen = tab.Heard(root.Transform, Kind + i);
            chosen.Link(areas, i == 0 ? 2 : i); // everyday places with those near by
            chosen.Link(rooms, i);
        }
        root.Event(MayJoin).Link(rooms, RoomList.PIN_IN_ONLY_OPEN);
    }

    /// <summary>A small list of the places opens over the rooms, and leaves those of one. Events have one place only.</summary>
    private static void ByPlace(GameObject root, VIDA_Button opening, QuestListV2_MultiPlayCategory places, FlowNode rooms)
    {
        // The strip of places starts hidden and is switched on before its pins are used, since an
        // Animator does not play on an inactive object.
        var open = root.Local(MultiPlayJoinQuest.Event).Switches("Triggered", places, on: true);
        open.Link(places.Pins(), "Enable filter animation");
        open.Link(places.Pins(), "Ulmy Filter View Mode");
        // The output's name is a key and must stay exactly as written. The request has its own
        // node so that its success narrows the rooms by PIN_IN_AREA, where that of Graph uses
        // PIN_IN_AS_BEFORE.
        var there = places.Pins().Link("選択された", root.Node<FlowNode_MP_API_CoopGetRoomList>().Ignores("Failure", "Player Lv Short", "Repelled Block List"), "Get All Rooms");
        there.Link("Success", rooms, RoomList.PIN_IN_AREA);
        there.Link(["No Match Version", "Maintenance"], root.Node<FlowNode_MultiPlayErrorMessage>());

        // The button to look again raises this event. Graph fetches all rooms on it, and here the
        // strip is put away.
        var all = root.Local(MultiPlayJoinCategory.Event).Switches("Triggered", places, on: false);
        all.Link(places.Pins(), "Disable filter animation");
        root.Event(Kind + 0).Switches("Triggered", opening, on: true);
        // Changing to events hides the button and, through the "Disable" of all, the strip too,
        // which could otherwise stay open with its button gone. Tab 0 brings back the button only.
        var events = root.Event(Kind + 1);
        events.Switches("Triggered", opening, on: false);
        events.Link(all, "Disable");
    }
}
