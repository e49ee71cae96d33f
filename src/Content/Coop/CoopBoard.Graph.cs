using static VIDA.FlowNode_MP_JoinRoom_base;

namespace Content.Coop;

// Into a room: the game server says where it is, then the room service lets the player in.
internal static partial class CoopBoard
{
    private const int Done = 101;

    /// <summary>At the title: the way back into a battle that the player fell out of. Where there is none, the battle is given up.</summary>
    public static void Resumes(FlowNode_ResumeTutorial onwards)
    {
        var resume = onwards.Node<FlowNode_MP_Resume>(static n => n.ReplaceScene = true).Ignores();
        var (lobby, kind, start, over) = (onwards.Node<FlowNode_MP_EnterLobby>(), onwards.Node<FlowNode_MP_WhatRoomType>(), onwards.Node<FlowNode_MP_Start>(), onwards.Node<FlowNode_MP_Reset>());
        var (join, match) = (onwards.Node<FlowNode_MP_JoinCoop>(), onwards.Node<FlowNode_MP_JoinVersus>());
        onwards.Link(6, resume, FlowNode_MP_Resume.PIN_IN_RESUME_MULTI_COOP);
        onwards.Link(14, resume, FlowNode_MP_Resume.PIN_IN_RESUME_MULTI_VERSUS);
        resume.Link(FlowNode_MP_Resume.PIN_OUT_SUCCESS, lobby, 0).Link(10, kind, 1).Link(11, join, FlowNode_MP_JoinCoop.PIN_IN_JOIN_COOP);
        Lead(kind, [12, 14], match, FlowNode_MP_JoinVersus.PIN_IN_JOIN_VERSUS);
        foreach (var way in new FlowNode[] { join, match })
        {
            way.Link(PIN_OUT_SUCCESS, start, FlowNode_MP_Start.PIN_IN_RESUME_START);
            Lead(way, [PIN_OUT_FAILURE, PIN_OUT_FAILURE_IN_LOBBY, PIN_OUT_ILLEGAL_QUEST, PIN_OUT_FAILURE_FULL_MEMBER, PIN_OUT_FAILURE_BATTLE_VERSION], over, 1);
        }
        start.Link(FlowNode_MP_Start.PIN_OUT_SUCCESS, resume, FlowNode_MP_Resume.PIN_IN_RESUME_LOAD_MULTI_QUEST);

        // Whoever comes too late has lost a match, and given up a quest.
        var ended = over.Link(11, kind = onwards.Node<FlowNode_MP_WhatRoomType>(), 1).Link(11, onwards.Message("sys.ROOM_BATTLE_OVER"), 10);
        ended.Link(1, onwards, 7);
        kind.Link(13, ended, 10);
        var lost = onwards.Message("sys.VERSUS_FORFEIT");
        Lead(kind, [12, 14], lost, 10);
        lost.Link(1, onwards, 16);
        onwards.Link(13, onwards, 7);
        onwards.Link(15, onwards, 16);
        Lead(resume, [FlowNode_MP_Resume.PIN_OUT_FAILURE, FlowNode_MP_Resume.PIN_OUT_CLOSED_ROOM], over, 1);
        var closed = onwards.Message("sys.ROOM_CLOSED");
        closed.Link(1, onwards.Node<FlowNode_LoadScene>(static n => n.SceneType = FlowNode_LoadScene.SceneTypes.BootScene), 100);
        Lead(resume, [FlowNode_MP_Resume.PIN_OUT_VERSION_MISMATCH, FlowNode_MP_Resume.PIN_OUT_IS_MAINTENANCE], closed, 10);
        lobby.Link(20, over, 1);
        start.Link(FlowNode_MP_Start.PIN_OUT_FAILURE, over, 1);
    }

    internal static void Lead(FlowNode from, int[] outputs, FlowNode to, int input)
    {
        foreach (int output in outputs) from.Link(output, to, input);
    }

    private static void Graph(GameObject root, Component areas, Component quests, Component rooms, GameObject nobody, InputField number)
    {
        var room = root.Node<FlowNode_GUI>(static n => (n.Modal, n.OverridePriority, n.Priority) = (true, true, 5)).SubPins(CoopRoom.Screen, ("Closed", 200));
        var list = root.Node<FlowNode_MP_API_CoopGetRoomList>().Ignores(201, 301, 302);
        var leave = root.Node<FlowNode_MP_Reset>();
        room.Link(200, room, 101).Link(2, leave, 1);
        var called = Invitations.OnTheWay(root, leave, 11, MultiInvitationReceiveWindow.ByCall, out var isCalled);
        var linked = Invitations.OnTheWay(root, isCalled, 11, MultiInvitationReceiveWindow.ByLink, out var isLinked);
        var opens = Invitations.OnTheWay(root, isLinked, 11, MultiInvitationReceiveWindow.ByOwnLink, out var isOpening);
        isOpening.Link(11, list, 0).Link(Done, rooms.Pins(), 2);
        Local(MultiPlayJoinCategory.Event).Link(1, list, 0);
        var here = root.Node<FlowNode_MP_API_CoopGetRoomList>().Ignores(201, 301, 302);
        Local(MultiPlayJoinQuest.Event).Link(1, here, 0).Link(Done, rooms.Pins(), RoomList.PIN_IN_AREA);
        var hint = root.Node<FlowNode_ToggleGameObject>(n => n.Target = nobody);
        rooms.Pins().Link(200, hint, 10);
        rooms.Pins().Link(201, hint, 11);

        // Back from a battle, the player is still in the room.
        var (back, check) = (root.Node<FlowNode_MP_AutoRejoinRoom>(), root.Node<FlowNode_MP_API_CheckVersion>());
        var begin = root.Node<FlowNode_Startup>().Link(1, root.Node<FlowNode_MP_SelectRoomType>(), 1);
        begin.Link(11, root.Node<FlowNode_ReqChatBlackList>(static n => (n.IsGetOnly, n.GetLimit) = (true, 100)).Ignores(), 0); // whom the host shows out
        areas.Pins().Link(101, quests.Pins(), 0);
        begin.Link(11, back, 1).Link(10, root.Node<FlowNode_MP_UpdateSelfPlayer>(), 1).Link(11, room, 100);
        back.Link(11, check, 1).Link(Done, leave, 1);

        var terms = root.Popup(Terms, "Open", "Seek");
        var make = root.Node<FlowNode_MP_API_CoopMakeRoom>();
        quests.Pins().Link(101, terms, 100);
        terms.Link(Popups.Agreed, make, 1).Link(301, root.Message("sys.ROOM_BAD_COMMENT"), 10);
        terms.Link(Popups.Agreed + 1, list, 1);
        var ask = root.Node<FlowNode_MP_API_CoopJoinRoom>();
        rooms.Pins().Link(101, ask, 1);
        opens.Link(9, make, 2);
        var (found, followed) = (root.Node<FlowNode_MP_API_CoopGetRoomList>().Ignores(301, 302), root.Node<FlowNode_MP_API_CoopGetRoomList>().Ignores(301, 302));
        called.Link(9, found, 3).Link(Done, ask, 4);
        linked.Link(9, followed, 2).Link(Done, ask, 3);
        root.Node<FlowNode_MP_OnEndEditRoomID>(n => n.Target = number);
        root.Event(ByNumber).Link(1, ask, 2);

        var (gone, failed, closed) = (root.Message("sys.ROOM_GONE"), root.Message("sys.ROOM_FAILED"), root.Node<FlowNode_MultiPlayErrorMessage>());
        var lost = root.Node<FlowNode_MessagePhotonBox>(static n => n.Text = "sys.ROOM_NO_WAY");
        gone.Link(1, leave, 1);
        failed.Link(1, leave, 1);
        lost.Link(1, leave, 1);
        Lead(check, [201, 202], closed, 10);
        Lead(list, [303, 304], closed, 10);
        Lead(here, [303, 304], closed, 10);
        foreach (var search in new[] { found, followed })
        {
            Lead(search, [303, 304], closed, 10);
            search.Link(201, gone, 10);
        }
        Lead(make, [306, 307], closed, 10);
        Lead(make, [201, 302, 303, 304, 305], failed, 10);
        Lead(ask, [304, 305], closed, 10);
        Lead(ask, [201, 301, 303], gone, 10);
        Gear.RuneRoom.Unburdens(root, ask, 302, out var grinding).Link(110, gone, 10);
        grinding.Link(100, leave, 1);

        var join = root.Node<FlowNode_MP_JoinCoop>();
        foreach (var (request, way) in new (FlowNode, int)[] { (make, FlowNode_MP_JoinCoop.PIN_IN_CREATE_COOP), (ask, FlowNode_MP_JoinCoop.PIN_IN_JOIN_COOP) })
        {
            var lobby = request.Link(Done, root.Node<FlowNode_MP_EnterLobby>(), 0);
            lobby.Link(10, join, way);
            lobby.Link(20, lost, 10);
        }
        join.Link(PIN_OUT_SUCCESS, room, 100);
        Lead(join, [PIN_OUT_FAILURE_IN_LOBBY, PIN_OUT_FAILURE_FULL_MEMBER], gone, 10);
        Lead(join, [PIN_OUT_FAILURE, PIN_OUT_ILLEGAL_QUEST, PIN_OUT_FAILURE_BATTLE_VERSION], lost, 10);

        FlowNode Local(string news) => root.Node<FlowNode_LocalEvent>(n => n.EventName = news);
    }

    /// <summary>Quests of any day and those of events are apart, as long as there are both; the rooms follow.</summary>
    private static void Kinds(GameObject root, Toggle[] kinds, FlowNode areas, FlowNode rooms)
    {
        var (place, near, there) = (root.Node<FlowNode_Location>(), root.Node<FlowNode_ReqBtlComGps>().Ignores(), root.Node<FlowNode_MultiPlayCheckQuestCategory>());
        var all = root.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (RoomList.FilterVariable, "0")); // only towers have floors to choose by
        root.Node<FlowNode_Startup>().Link(1, all, 1).Link(9, place, 100);
        Lead(place, [1, 2], near, 200);
        Lead(near, [1, 3], there, 100);
        Lead(there, [0, 1, 3], areas, 2);
        there.Link(2, areas, 1);
        foreach (int pin in new[] { 0, 1, 2 }) there.Switches(pin, kinds[0].Transform.Parent!, on: false);
        foreach (var (i, tab) in kinds.Index())
        {
            var chosen = tab.Heard(root.Transform, "COOP_KIND_" + i);
            chosen.Link(1, areas, i);
            chosen.Link(1, rooms, i);
        }
        root.Event(MayJoin).Link(1, rooms, 3);
    }
}
