using Content.Arena;
using Content.Friends;
using Content.Home;
using static Content.Kit.RoomParts;
using static Content.Multiplayer.CoopBoard;
using static VIDA.FlowNode_MP_JoinRoom_base;
using static VIDA.ParameterTypes;

namespace Content.Multiplayer;

/// <summary>Three against three: against whoever is looking too, against a friend, or against the machine.</summary>
internal static class VersusHall
{
    public const string Name = "Versus", ResultPath = "UI/VersusResult";
    private const string Find = "VERSUS_FIND", Invite = "VERSUS_INVITE", Knock = "VERSUS_KNOCK", Edit = "VERSUS_EDIT", Place = "VERSUS_PLACE", Watch = "VERSUS_WATCH";
    private const string Draft = "VERSUS_DRAFT", InviteToDraft = "VERSUS_DRAFT_INVITE", Climb = "VERSUS_CLIMB", Again = "VERSUS_AGAIN";
    private const int Free = 1, Friend = 2;

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var screen = Ui.Screen("VersusHall");
        screen.SetParent(root.Transform, false);
        Shortcuts.Header(screen, "Versus");
        Values.Purse(screen);

        var left = Ui.Panel(screen, Plate.Window, 24).Size(width: 640);
        var ground = Ui.Panel(left, Plate.Dark, 0).Size(height: 190);
        Ui.Picture(ground, Ref.To<Texture2D>("UnitImages/sabet")).Place(Align.LowerRight, -6, 4, 220, 220);
        var about = Ui.Stack(ground, 6).Cover(24, 12, 220, 12);
        var hours = ground.GameObject.Add<VersusFreeMatchInfo>();
        hours.RemainTime = Ui.Text(about, "Today’s ground", TextLook.Secondary);
        var closed = Ui.Line(about).Hidden();
        (hours.OpenRoot, hours.CloseRoot, hours.ScheduleTxt) = (hours.RemainTime.GameObject, closed.GameObject, Ui.Text(closed, "", TextLook.Strong));
        Ui.Button(closed, "Look again", ButtonKind.Plain, ButtonSize.Small, Sign.Swap).Click(Again);
        var rate = Ui.Tag(ground, Align.LowerRight, -16, -14, "", TagLook.Yolk);
        (hours.CoinRate, hours.CoinRateTxt) = (rate.Hidden().GameObject, Ui.Word(rate));
        Ui.Value(about, QUEST_NAME, TextLook.Title);
        Ui.Value(about, QUEST_DESCRIPTION);
        hours.StreakWin = (hours.StreakWinTxt = Ui.Text(about, "", TextLook.Strong)).GameObject;
        Standing(ground, about);
        var party = Ui.Line(left);
        Trio(party, 84);
        Ui.Space(party);
        Ui.Button(party, "Party", icon: Sign.Party).Click(Edit);
        Ui.Button(party, "Places", icon: Sign.Target).Click(Place);
        hours.FreeBtn = Ui.Button(Ui.Line(left), "Find an opponent", ButtonKind.Yolk, ButtonSize.Main, Sign.Sword).Grow().Click(Find);
        Ui.Text(left, "With a friend", TextLook.Heading);
        screen.AwaitsFriends(left, "Nobody from elsewhere can come here yet.");
        var friend = Ui.Line(Ui.Stack(left).Only(Hosting.WithOthers));
        Ui.Button(friend, "Open a room", ButtonKind.Cobalt).Click(Invite);
        var number = Ui.Field(friend, "A room’s number or invitation").Named("RoomNumber").Grow();
        Ui.Button(friend, "Join", ButtonKind.Cobalt).Named("Knock").Click(Knock).Sends(number);
        friend.ClosesWith(BlockedFeatures.VS_FRIEND);
        root.Node<FlowNode_MP_OnEndEditRoomID>(n => n.Target = number);
        Ui.Space(left);
        var ways = Ui.Line(left);
        Ui.Button(ways, "The Belfry", icon: Sign.Tower).Grow().Click(Climb);
        ground.GameObject.Get<VersusStanding>()!.Season = Ui.Button(ways, "Ranked", icon: Sign.Crown).Grow().Click(Rooms.Way(RankedHall.Name)).GameObject;
        Ui.Button(ways, "", icon: Sign.Book).Named("Record").Leads(root.Popup(Record), "Create");

        var right = Ui.Panel(screen, Plate.Window, 24).Share();
        var head = Ui.Line(right);
        Ui.Text(head, "Practice", TextLook.Title).Grow();
        Ui.Button(head, "Watch a match", icon: Sign.Eye).Click(Watch);
        Ui.Text(right, "The neighbours lend their crews. There is no clock.", TextLook.Secondary);
        var view = Ui.List(right, gap: 12);
        var row = Ui.Row<ListItemEvents>(view, 88).Named("Sparring");
        var mark = Ui.Panel(row, Plate.Flat, 0).Named("lank_bg").Size(44, 44);
        var sign = Ui.Image<ImageArray>(mark, Skin.Of(Sign.Boot)).Named("icon_Lank").Place(Align.MiddleCenter, 0, 0, 26, 26);
        sign.Images = [.. new[] { Sign.Boot, Sign.Shield, Sign.Sword, Sign.Crown }.Select(Skin.Of)];
        var who = Ui.Stack(row);
        Ui.Value(who, VS_CPU_NAME, TextLook.Name);
        var strength = Ui.Line(who, 16);
        Pair(strength, "Level", TextLook.Secondary).Shows(VS_CPU_LV);
        Stands.Power(strength).Shows(COMBATPOWER_VALUE);
        var points = Ui.Line(strength, 6);
        Ui.Icon(points, Sign.Crown, 20);
        Ui.Word(points, "", TextLook.Number).Shows(VS_CPU_TOTALATK);
        Trio(row, 64);
        var draft = Ui.Line(right);
        Ui.Button(draft, "Draft a crew", ButtonKind.Cobalt, icon: Sign.Swap).Grow().Click(Draft).ClosesWith(BlockedFeatures.DRAFT_MATCH);
        var withFriend = Ui.Button(Ui.Line(draft).Grow().Only(Hosting.WithOthers), "Draft with a friend", ButtonKind.Cobalt).Grow().Click(InviteToDraft).ClosesWith(BlockedFeatures.DRAFT_MATCH);
        Ui.Button(draft, "", icon: Sign.Book).Named("Decks").Leads(root.Popup(DraftScreens.Decks), "Create");
        var practice = view.GameObject.Add<VersusCpuInfo>();
        (practice.ItemTemplate, practice.MapInfo, practice.PartyInfo) = (Chosen(row), ground.GameObject, party.GameObject);
        practice.RankColor = [Skin.Copper, Skin.Cobalt, Skin.Medal, Skin.Iron];
        foreach (var face in row.AllInChildren<UnitIcon>()) CoopRoom.Looked(face); // the row itself begins the match
        var cover = Ui.Image(screen, Color.Clear).Named("Opening").Cover(0, 90, 0, 0).Hidden(); // the way out stays free
        Graph(root, practice.Pins(), (draft, withFriend), cover);
        Pace(Ui.Button(ways, "", icon: Sign.Speed).Named("Fast"), FlowNode_MP_VersusBattleSpeed.SetVersusBattleSpeedType.Versus, FlowNode_MP_VersusBattleSpeed.SetVersusBattleSpeedType.Friend);
        return [root];
    }

    internal static void Trio(EngineObject line, float side)
    {
        for (int i = 0; i < 3; i++) UnitParts.Face(line, side).Named($"unit{i}");
    }

    /// <summary>A button that has these kinds of match run at once or twice the speed, and a mark that tells which.</summary>
    internal static void Pace(VIDA_Button button, params FlowNode_MP_VersusBattleSpeed.SetVersusBattleSpeedType[] kinds)
    {
        var (mark, pace) = (Ui.IsOn(button), button.Node<FlowNode_MP_VersusBattleSpeed>(n => n.type = kinds[0]));
        button.Leads(pace, FlowNode_MP_VersusBattleSpeed.PIN_INPUT_CHANGE_BATTLE_SPEED);
        button.AtStart().Link(pace, FlowNode_MP_VersusBattleSpeed.PIN_INPUT_CHECK_BATTLE_SPEED);
        pace.Switches(FlowNode_MP_VersusBattleSpeed.PIN_OUTPUT_MIN_SPEED, mark.Transform, false);
        pace.Switches(FlowNode_MP_VersusBattleSpeed.PIN_OUTPUT_MAX_SPEED, mark.Transform, true);
        foreach (var kind in kinds.Skip(1))
        {
            var follower = button.Node<FlowNode_MP_VersusBattleSpeed>(n => n.type = kind);
            pace.Link(FlowNode_MP_VersusBattleSpeed.PIN_OUTPUT_MIN_SPEED, follower, FlowNode_MP_VersusBattleSpeed.PIN_INPUT_SET_BATTLE_SPEED_OFF);
            pace.Link(FlowNode_MP_VersusBattleSpeed.PIN_OUTPUT_MAX_SPEED, follower, FlowNode_MP_VersusBattleSpeed.PIN_INPUT_SET_BATTLE_SPEED_ON);
        }
    }

    /// <param name="cover">Keeps clicks away while a room opens.</param>
    private static void Graph(GameObject root, FlowNode practice, (Component All, Component WithFriend) drafts, Component cover)
    {
        var (gone, failed, closed) = (root.Message("sys.ROOM_GONE"), root.Message("sys.ROOM_FAILED"), root.Message("sys.ROOM_CLOSED"));
        var leave = root.Node<FlowNode_MP_Reset>();
        root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_MP_SelectRoomType>(), "Versus").Link(root.Node<FlowNode_MP_VersusInitVersus>()).Link(leave);
        var asks = leave.Link(Request<FlowNode_MP_API_PvPLobby>());
        root.Hearing(GameManager.NewDay).Link(root.Node<FlowNode_MP_IsInRoom>()).Link("Is Not in Room", asks); // its first win, tokens and ground
        var status = asks.Link("Success", Request<FlowNode_MP_API_VersusStatus>());
        var (isDealt, isForFriends) = (root.Node<FlowNode_MP_VersusIsDraftType>(), root.Node<FlowNode_MP_VersusIsDraftType>());
        status.Link("Success", isDealt, "Is Draft").Switches("No", drafts.All, false);
        status.Link("Success", isForFriends, "Is Draft Friend").Switches("No", drafts.WithFriend, false);
        var opponents = Begin(status, "Success", Free).Link("Success", root.Node<FlowNode_VersusCpu>());
        opponents.Link("Success", practice, "Refresh");
        practice.Link("Selected", root.Start(RestorePoints.Versus), FlowNode_StartQuest.PIN_IN_LOAD_VERSUS_CPU);
        gone.Link("Done", leave);
        failed.Link("Done", leave);
        root.Event(Again).Link(leave);
        // Another click would leave the room that the first has opened, and find none.
        foreach (string pressed in new[] { Find, Invite, Knock, Draft, InviteToDraft }) root.Event(pressed).Switches("Triggered", cover, true);
        foreach (var back in new FlowNode[] { leave, closed }) back.Switches("Done", cover, false);

        Placement.FormsAndPlaces(root, PartyWindow2.EditPartyTypes.Versus, Edit, Place, leave, "Reset");
        var match = root.Popup(Match);
        match.Link("Destroyed", leave);
        var drafting = root.Popup(DraftMatch, "Complete");
        drafting.Link("Closed", leave);
        DraftScreens.Connect(root, drafting, "Complete", root.Start(RestorePoints.Versus), leave);
        var (create, seek, join) = (Join(), Join(), Join());
        PinRef[] nobody = [PIN_OUT_FAILURE_IN_LOBBY, PIN_OUT_FAILURE_FULL_MEMBER]; // somebody else was faster
        var make = Request<FlowNode_MP_API_VersusMakeRoom>();
        make.Link(["FailedMakeRoom", "VersusNotPhotonID"], failed);
        Lobby(make).Link("Success", create, FlowNode_MP_JoinVersus.PIN_IN_CREATE_VERSUS);
        Lobby(Begin(root.Event(Find), "Triggered", Free)).Link("Success", seek, FlowNode_MP_JoinVersus.PIN_IN_JOIN_VERSUS).Link(nobody, make);
        Begin(root.Event(Invite), "Triggered", Friend).Link("Success", make);
        Lobby(Begin(root.Event(Knock), "Triggered", Friend).Link("Success", Knocks<FlowNode_MP_API_VersusJoinRoom>())).Link("Success", join, FlowNode_MP_JoinVersus.PIN_IN_JOIN_VERSUS)
            .Link(nobody, gone);
        var linked = Invitations.OnTheWay(root, opponents, "Success", MultiInvitationReceiveWindow.ByLink, out _);
        Lobby(Begin(linked, "Assigned", Friend).Link("Success", Knocks<FlowNode_MP_API_VersusJoinRoomLine>())).Link("Success", join, FlowNode_MP_JoinVersus.PIN_IN_JOIN_VERSUS);
        create.Link([PIN_OUT_FAILURE_IN_LOBBY, PIN_OUT_FAILURE_FULL_MEMBER], failed);
        Lobby(Begin(root.Event(Draft), "Triggered", Free, drafts: true)).Link("Success", Join(), FlowNode_MP_JoinVersus.PIN_IN_JOIN_VERSUS).Link(nobody, make);
        var belfry = root.Event(Climb).Link(Request<FlowNode_MP_API_VersusStatus>()) // its season may have ended since the player came
            .Link("Success", root.Popup(Belfry.Window, "Find"), "Create");
        Lobby(belfry.Link("Find", root.Node<FlowNode_MP_SetRoomVersusDraftMode>(), "Set Normal").Link(root.Node<FlowNode_MultiPlayVersusType>(), "Tower").Link("Out", Request<FlowNode_MP_API_VersusStart>()))
            .Link("Success", Join(), FlowNode_MP_JoinVersus.PIN_IN_JOIN_VERSUS).Link(nobody, make);
        Begin(root.Event(InviteToDraft), "Triggered", Friend, drafts: true).Link("Success", make);

        var matches = root.Popup(WatchWindow.Screen);
        matches.Link("Destroyed", leave);
        Lobby(Begin(root.Event(Watch), "Triggered", Free)).Link("Success", matches, "Create");

        FlowNode Begin(FlowNode from, PinRef output, int kind, bool drafts = false) => from.Link(output, root.Node<FlowNode_MP_SetRoomVersusDraftMode>(), drafts ? "Set Draft" : "Set Normal")
            .Link(root.Node<FlowNode_MP_VersusType>(), kind).Link("Finish", Request<FlowNode_MP_API_VersusStart>());

        FlowNode Request<T>() where T : VersusRequestNode
        {
            var request = root.Node<T>();
            request.Link(["NoMatchVersion", "MultiMaintenance"], closed);
            request.Link("Failure", gone);
            request.Switches(request.OnBackPinIndex, cover, false); // the player has read why
            return request;
        }

        FlowNode Knocks<T>() where T : FlowNode_MP_API_VersusJoinRoom
        {
            var request = Request<T>();
            request.Link(["No Room", "No Photon ID", "No LINE Room"], gone);
            return request;
        }

        FlowNode Lobby(FlowNode after)
        {
            var lobby = after.Link("Success", root.Node<FlowNode_MP_EnterLobby>());
            lobby.Link("Failure", failed);
            return lobby;
        }

        FlowNode Join()
        {
            var node = root.Node<FlowNode_MP_JoinVersus>();
            var isDraft = node.Link(PIN_OUT_SUCCESS, root.Node<FlowNode_MP_RoomIsDraft>());
            isDraft.Link("Yes", root.Node<FlowNode_MP_SetRoomVersusDraftMode>(), "Set Draft").Link(drafting, "Create");
            isDraft.Link("No", match, "Create");
            node.Link([PIN_OUT_FAILURE, PIN_OUT_ILLEGAL_QUEST, PIN_OUT_FAILURE_BATTLE_VERSION], failed);
            return node;
        }
    }

    [Tree("UI/VersusMatch")]
    private static GameObject Match()
    {
        var (window, news, battle) = Meeting<VersusMatchingInfo>("VersusMatch", RestorePoints.Versus, FlowNode_StartQuest.PIN_IN_LOAD_VERSUS);
        var withFriend = window.AtStart().Link(window.Node<FlowNode_MultiPlayVersusType>(static n => n.type = VERSUS_TYPE.Friend), "Check");
        StepsIn(withFriend, "NG", news, battle, FlowNode_StartQuest.PIN_IN_LOAD_VERSUS_CPU);
        WithFriend(window);
        return window.GameObject;
    }

    /// <summary>While the host waits for a friend: a link for them, and another ground.</summary>
    private static void WithFriend(RectTransform window)
    {
        var line = Ui.Line(window, 12, Align.MiddleCenter).Hidden();
        Ui.Value(line, MULTI_CURRENT_ROOM_QUEST_NAME, TextLook.Strong).Wrap = false;
        var (grounds, told) = (window.Popup(Grounds, "Chosen"),
            window.Node<FlowNode_MP_API_VersusUpdateRoom>().Ignores("Failure", "NoMatchVersion", "MultiMaintenance", "No Room"));
        Ui.Button(line, "Other ground", icon: Sign.Swap).Leads(grounds, "Create");
        grounds.Link("Chosen", told).Link("Success", window.Node<FlowNode_MP_VersusUpdateRoom>(), FlowNode_MP_VersusUpdateRoom.PIN_IN_UPDATE)
            .Link(line.Updates(), "Update");
        Ui.Button(line, "Copy an invitation", icon: Sign.Link).Click(window.GameObject.Add<VersusURLCopy>().OnClickURL).Leads(window.Message("sys.ROOM_LINK_COPIED"));
        var mayWatch = Ui.Toggle(line, "Others may watch", isOn: true);
        mayWatch.Transform.Parent!.GameObject.Add<LayoutElement>().FlexibleWidth = 0; // else the line wouldn't be centred
        var watched = window.Node<FlowNode_OnToggleChange>(n => n.Target = mayWatch);
        foreach (var (output, pin) in new[] { ("Enable", FlowNode_MP_VersusUpdateRoom.PIN_IN_AUDIENCE_ON), ("Disable", FlowNode_MP_VersusUpdateRoom.PIN_IN_AUDIENCE_OFF) })
            watched.Link(output, window.Node<FlowNode_MP_VersusUpdateRoom>(), pin);
        WhenFriendIsAwaited(window).Switches("Yes", line, true);
        ComesBack(window, line).Link(PIN_OUT_SUCCESS, window.Node<FlowNode_ToggleChange>(n => n.Target = mayWatch), "enable"); // a new room begins with that
    }

    /// <summary>Whoever puts the game aside to send the invitation misses nobody, and finds the way back into the room if the connection has broken.</summary>
    private static FlowNode ComesBack(RectTransform window, Component line)
    {
        window.GameObject.Add<VersusFriendMatch>();
        var (news, unreached, closed) = (window.GameObject.Get<FlowNode_MP_OnRoomEvent>()!, window.Message("sys.ROOM_FAILED"), window.Message("sys.ROOM_CLOSED"));
        foreach (var told in new[] { unreached, closed }) told.Link("Done", window.Exit("Closed"));
        var away = window.Local(VersusFriendMatch.Away);
        away.Link("Triggered", news, "Ignore On");
        away.Link("Triggered", window.Node<FlowNode_MP_API_VersusPreparationLine>().Ignores("Success", "Failure", "NoMatchVersion", "MultiMaintenance"));

        var still = window.Local(VersusFriendMatch.Back).Link("Triggered", window.Node<FlowNode_MP_IsInRoom>());
        still.Link("Is in Room", news, "Ignore Off");
        var (again, lobby, join) = (window.Node<FlowNode_MP_API_VersusMakeRoomLine>(), window.Node<FlowNode_MP_EnterLobby>(), window.Node<FlowNode_MP_JoinVersus>());
        still.Link("Is Not in Room", line.Updates(), "Update"); // without a room no ground is named
        join.Link(PIN_OUT_SUCCESS, line.Updates(), "Update");
        still.Link("Is Not in Room", again).Link("Success", lobby).Link("Success", join, FlowNode_MP_JoinVersus.PIN_IN_CREATE_VERSUS);
        join.Link(PIN_OUT_SUCCESS, news, "Reset"); // forgets that the room was lost
        join.Link(PIN_OUT_SUCCESS, news, "Ignore Off");
        again.Link(["NoMatchVersion", "MultiMaintenance"], closed);
        again.Link(["Failure", "FailedMakeRoom", "VersusNotPhotonID"], unreached);
        lobby.Link("Failure", unreached);
        join.Link([PIN_OUT_FAILURE, PIN_OUT_FAILURE_IN_LOBBY, PIN_OUT_ILLEGAL_QUEST, PIN_OUT_FAILURE_FULL_MEMBER, PIN_OUT_FAILURE_BATTLE_VERSION], unreached);
        return join;
    }

    /// <summary>Goes on from output 100 where the player has opened a room for a friend.</summary>
    internal static FlowNode WhenFriendIsAwaited(Component window) =>
        window.AtStart().Link(window.Node<FlowNode_MP_VersusType>(static n => n.type = VERSUS_TYPE.Friend), "Test").Link("Test OK", window.Node<FlowNode_MP_IsRoomHost>());

    [Tree("UI/Versus/Grounds")]
    private static GameObject Grounds()
    {
        var window = Ui.Window<MultiPlayVersus_MapSelector>("Grounds", WindowSize.Large);
        Ui.Header(window, "Where do you meet?", exit: "Closed");
        var sides = Ui.Line(window, 20, Align.UpperLeft).Grow(1, 1);
        var row = Ui.Row<ListItemEvents>(Ui.List(sides, gap: 10), 92).Named("Ground");
        var (words, item) = (Ui.Stack(row), row.GameObject.Add<MultiPlayVersus_ItemMap>());
        (item.Name, item.Desc) = (Ui.Text(words, "", TextLook.Name), Ui.Text(words, "", TextLook.Secondary));
        Ui.Tag(row, "Now", TagLook.Yolk).Named("cursor");
        window.ItemTemplate = Chosen(row);

        var closer = Ui.Panel(Ui.Stack(sides).Size(width: 420), Plate.Inset, 16).Hidden();
        Ui.Value(Stands.Scenery(closer, 150), QUEST_NAME, TextLook.Title);
        Ui.Value(closer, QUEST_DESCRIPTION);
        (window.SelectWindow, window.ConfirmButton) = (closer.GameObject, Ui.Button(Ui.Line(closer), "Meet there", ButtonKind.Yolk, ButtonSize.Main, Sign.Flag).Grow());
        window.Local(MultiPlayVersus_MapSelector.OpenEvent).Switches("Triggered", closer, true);
        window.Local(MultiPlayVersus_MapSelector.CloseEvent).Switches("Triggered", closer, false);
        window.Pins().Link(MultiPlayVersus_MapSelector.PIN_OUT_SELECTED, window.Exit("Chosen"));
        return window.GameObject;
    }

    [Tree("UI/Versus/Record")]
    private static GameObject Record()
    {
        var window = Ui.Window<VersusStatusInfo>("Record", WindowSize.Small);
        Ui.Header(window, "Your matches so far", exit: "Closed");
        (window.FreeCnt, window.FreeRate) = Row("Against strangers");
        (window.FriendCnt, window.FriendRate) = Row("Against friends");
        (window.TowerCnt, window.TowerRate) = Row("In the Belfry");
        window.VSCoinCnt = Stands.Fact(window, "sys.MULTI_COIN");
        return window.GameObject;

        (Label, Label) Row(string kind)
        {
            var line = Ui.Line(Ui.Panel(window, Plate.Row, 14), 16);
            Ui.Text(line, kind, TextLook.Heading).Grow();
            return (Ui.Text(line, "0", TextLook.Number), Ui.Text(line, "", TextLook.Secondary, Align.MiddleRight).Size(width: 80));
        }
    }

    /// <summary>When nobody comes for a while, somebody does whom the machine plays.</summary>
    internal static void StepsIn(FlowNode from, PinRef output, FlowNode_MP_OnRoomEvent news, FlowNode_StartQuest battle, PinRef start)
    {
        const float Look = 2.5f;
        from.Link(output, news.Node<FlowNode_MP_Patience>()).Link(news, "Npc Match");
        var machine = news.Link("Npc Matching", news, "Ignore On").Node<FlowNode_MP_VersusType>();
        news.Link("Npc Matching", news.Node<FlowNode_MP_Disconnect>()).Link(machine, "Set CPU");
        foreach (var card in news.GameObject.GetAll<FlowNode_MP_VersusBindPhotonPlayer>().Where(static node => !node.IsSelf)) machine.Link("Finish", card);
        machine.Link("Finish", news.Node<FlowNode_Delay>(static n => n.Timer = Look), "Start").Link("Finished", battle, start);
    }

    /// <summary>If no stranger comes for a while, the dealer takes the other seat. A friend is waited for.</summary>
    [Tree("UI/Versus/DraftMatch")]
    private static GameObject DraftMatch()
    {
        var (window, _, closed, _) = Meeting("DraftMatch", hasCrews: false);
        closed.Link(FlowNode_MP_Start.PIN_OUT_SUCCESS, window.Exit("Complete"));
        DraftScreens.Chooses(window);
        window.AtStart().Link(window.Node<FlowNode_MP_VersusType>(static n => n.type = VERSUS_TYPE.Free), "Test").Link("Test OK", window.Node<FlowNode_MP_Patience>())
            .Link(window.Node<FlowNode_MP_Start>(), FlowNode_MP_Start.PIN_IN_START_HOST);
        return window.GameObject;
    }

    /// <summary>Waits for the other side, and fights as soon as both are there.</summary>
    internal static (RectTransform Window, FlowNode_MP_OnRoomEvent News, FlowNode_StartQuest Battle) Meeting<TLoading>(string name, RestorePoints back, int start) where TLoading : VersusMatchingInfo, new()
    {
        var (window, news, closed, over) = Meeting(name);
        var (battle, sides) = (window.Start(back), window.GameObject.Add<TLoading>().Pins());

        // Strangers meet only while matches are open.
        var (isFree, isOpen) = (window.Node<FlowNode_MP_VersusType>(static n => n.type = VERSUS_TYPE.Free), window.Node<FlowNode_MP_API_PvPCheckEnableTime>().Ignores(101));
        closed.Link(FlowNode_MP_Start.PIN_OUT_SUCCESS, isFree, "Test").Link("Test OK", isOpen).Link(FlowNode_MP_API_PvPCheckEnableTime.PIN_OUT_FAILURE, over);
        foreach (var (from, output) in new (FlowNode, int)[] { (isFree, 202), (isOpen, FlowNode_MP_API_PvPCheckEnableTime.PIN_OUT_SUCCESS) })
        {
            from.Link(output, sides, VersusMatchingInfo.PIN_IN_MATCHING);
            from.Link(output, battle, start);
        }
        battle.Link([FlowNode_StartQuest.PIN_OUT_FAILED, battle.OnBackPinIndex, FlowNode_StartQuest.PIN_OUT_DOWNLOAD_TIMEOUT], sides, VersusMatchingInfo.PIN_IN_CALLED_OFF);
        battle.Link(FlowNode_StartQuest.PIN_OUT_FAILED, over);
        battle.Link(FlowNode_StartQuest.PIN_OUT_DOWNLOAD_TIMEOUT, window.Message("sys.VERSUS_UNANSWERED")).Link("Done", window.Exit("Closed"));
        battle.Link(battle.OnBackPinIndex, window.Exit("Closed"));
        return (window, news, battle);
    }

    private static (RectTransform Window, FlowNode_MP_OnRoomEvent News, FlowNode_MP_Start Closed, FlowNode Over) Meeting(string name, bool hasCrews = true)
    {
        var window = Ui.Window(name, WindowSize.Large);
        Ui.Header(window, exit: "Closed").Shows(VS_QUEST_CATEGORY);
        var news = window.Node<FlowNode_MP_OnRoomEvent>();
        var (sides, pictures) = (Ui.Line(window, 16, Align.MiddleCenter), window.Node<FlowNode_MP_VersusDownloadUnit>());
        news.Link("Player Change", pictures, FlowNode_MP_VersusDownloadUnit.PIN_IN_START);
        foreach (bool own in new[] { true, false })
        {
            var card = Side(sides, hasCrews);
            Ui.Text(card, "Waiting for an opponent", TextLook.Secondary, Align.MiddleCenter).Shows(MULTI_PLAYER_IS_EMPTY);
            pictures.Link(FlowNode_MP_VersusDownloadUnit.PIN_OUT_FINISH, window.Node<FlowNode_MP_VersusBindPhotonPlayer>(n => (n.Target, n.IsSelf) = (card.GameObject, own)));
            if (own) Ui.Icon(sides, Sign.Sword, 56);
        }
        Ui.Value(window, MULTI_CURRENT_ROOM_PASSCODE, TextLook.KeyNumber, Align.MiddleCenter);
        WhenFriendIsAwaited(window).Switches("Yes", Ui.Text(window, "A friend joins with this number.", TextLook.Secondary, Align.MiddleCenter).Hidden(), true);

        var closing = window.Node<FlowNode_MP_Start>();
        news.Link("Room is Full Member", window.Node<FlowNode_MP_Ready>(), "Ready");
        news.Link("All Players Ready", window.Node<FlowNode_MP_IsReady>(), "Room is Full").Link("Yes", window.Node<FlowNode_MP_Start>(), FlowNode_MP_Start.PIN_IN_START_HOST);
        news.Link("Room Start", news, "Ignore On");
        news.Link("Room Start", closing, FlowNode_MP_Start.PIN_IN_CLOSED_ROOM);
        var (over, lost) = (window.Message("sys.VERSUS_CALLED_OFF"), window.Message("sys.ROOM_LEFT"));
        over.Link("Done", window.Exit("Closed"));
        lost.Link("Done", window.Exit("Closed"));
        news.Link("Disconnected", lost);
        news.Link("Room Out Host", over);
        closing.Link(FlowNode_MP_Start.PIN_OUT_FAILURE, over);
        return (window, news, closing, over);
    }

    /// <param name="hasCrews">Before a draft nobody knows who will fight.</param>
    private static Image Side(EngineObject parent, bool hasCrews = true)
    {
        var card = Ui.Panel(parent, Plate.Card).Size(320, hasCrews ? 206 : 112);
        Ui.Value(card, MULTI_PLAYER_NAME, TextLook.Name, Align.MiddleCenter);
        var about = Ui.Line(card, 20, Align.MiddleCenter).Shows(MULTI_PLAYER_IS_VALID);
        Pair(about, "Level", TextLook.Strong).Shows(MULTI_PLAYER_LEVEL);
        if (!hasCrews) return card;
        Stands.Power(about).Shows(VERSUS_COM_TOTALSTATUS);
        Trio(Ui.Line(card, 10, Align.MiddleCenter), 84);
        return card;
    }

    /// <summary>Both sides, over the picture of their ground, while the match loads.</summary>
    /// <param name="ranked">The units are those who were announced for a ranked match.</param>
    internal static void Facing(Component loading, bool ranked = false)
    {
        var sides = Ui.Line(loading, 30, Align.MiddleCenter).Named("Sides").Place(Align.MiddleCenter, 0, 60, 760, 206);
        foreach (bool own in new[] { true, false })
        {
            var card = Side(sides);
            var bound = loading.AtStart().Link(loading.Node<FlowNode_MP_VersusBindPhotonPlayer>(n => (n.Target, n.IsSelf) = (card.GameObject, own)));
            if (ranked) bound.Link(loading.Node<FlowNode_MP_BindRankMatchUnit>(n => (n.Targets, n.Type) =
                ([.. card.AllInChildren<UnitIcon>().Select(static face => face.GameObject)], own ? FlowNode_MP_BindRankMatchUnit.TargetType.Player : FlowNode_MP_BindRankMatchUnit.TargetType.Enemy)));
            if (own) Ui.Icon(sides, Sign.Sword, 64);
        }
    }

    private static void Standing(Component ground, EngineObject lines)
    {
        var standing = ground.GameObject.Add<VersusStanding>();
        standing.Coins = Ui.Text(lines, "", TextLook.Secondary);
        standing.FirstWin = Ui.Tag(ground, Align.UpperLeft, 24, 20, "A present for the first win", TagLook.Yolk).GameObject;
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (window, panel, won, lost) = Arena.Stands.Result<VersusResult>("VersusResult", "The match is over");
        (window.Won, window.Lost) = (won, lost);
        window.Verdict = Ui.Text(panel, "", TextLook.Title, Align.MiddleCenter);
        window.NoTurns = Ui.Text(panel, "No turns were left. What counted was who had more units standing, then who had more HP.", TextLook.Secondary, Align.MiddleCenter).GameObject;
        window.LeftAlone = Ui.Text(panel, "Your opponent left before it was decided.", TextLook.Secondary, Align.MiddleCenter).GameObject;
        var coins = Ui.Line(panel, 10, Align.MiddleCenter);
        Ui.Text(coins, "sys.MULTI_COIN");
        window.Coins = Ui.Text(coins, "", TextLook.Number);
        window.Bonus = Ui.Text(panel, "", TextLook.Strong, Align.MiddleCenter).Hidden();
        window.Rewards = RoomParts.Reward(Ui.Line(panel, 10, Align.MiddleCenter));
        var told = Belfry.Told(panel, Arena.Stands.WayOut(window, "Back to the hall"));
        var end = window.Node<FlowNode_EndQuest>();
        var isMachine = told.Link("Triggered", window.Node<FlowNode_MP_VersusIsCPU>());
        isMachine.Link("Yes", end, "End");
        isMachine.Link("No", Friends.Profiles.Farewell(window, end), FlowNode_QuestResultFriendRequest.PIN_IN_CAN_REQUEST);
        return window.GameObject;
    }
}
