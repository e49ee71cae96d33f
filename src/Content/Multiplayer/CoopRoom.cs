/*
 * Builds the waiting room for a shared battle, for quests or for the tower, and wires what happens
 * in it. Screen and TowerScreen go through Build, which lays out head, seats and foot and then
 * calls Graph for the room's news, party windows and settings; Graph ends in SetOut, which leads
 * into the battle. Buttons raise named events and nodes on the screen listen for them, so layout
 * and behaviour meet in the constants and in the pins of RoomPlayerList. Graph must run before the
 * last links in Build, which look up the room event node that it adds.
 */
using Content.Arena;
using Content.Parties;
using Content.Towers;
using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.FlowNode_MP_Start;
using static VIDA.ParameterTypes;

namespace Content.Multiplayer;

/// <summary>The room: a card for each seat. Guests say that they are ready, and the host sets out.</summary>
internal static class CoopRoom
{
    /// <summary>
    /// Names of the events that the buttons raise. The same constant goes through Own to Click on
    /// the button and to Event on the listening side, so a change on one side alone leaves the
    /// button without effect.
    /// </summary>
    private const string Go = "COOPROOM_GO", Ready = "COOPROOM_READY", Wait = "COOPROOM_WAIT", Lock = "COOPROOM_LOCK", Unlock = "COOPROOM_UNLOCK", Faster = "COOPROOM_SPEED", Place = "COOPROOM_PLACE", Swap = "COOPROOM_SWAP";

    [Tree("UI/CoopRoom")]
    public static GameObject Screen() => Build("CoopRoom", isTower: false);

    /// <summary>The same in the tower for several crews, where the host goes on from floor to floor.</summary>
    [Tree("UI/CrewTower/Room")]
    public static GameObject TowerScreen() => Build("CrewTowerRoom", isTower: true);

    [Tree("UI/CoopParty")]
    private static GameObject Crew() => Party.Build<PartyWindow2>("CoopParty", isForRoom: true).GameObject;

    private static GameObject Build(string name, bool isTower)
    {
        var screen = Ui.Screen(name);
        Ui.Header(screen, exit: "Closed").Shows(MULTI_CURRENT_ROOM_QUEST_NAME);
        Values.Purse(screen);
        var all = Ui.Stack(screen, 16).Share();
        var head = Ui.Line(Ui.Panel(all, Plate.Window, 18), 16);
        var about = Ui.Stack(head);
        Ui.Value(Ui.Line(about).Shows(MULTI_I_AM_ROOM_OWNER, 1), MULTI_CURRENT_ROOM_COMMENT, TextLook.Heading).Rich = false; // the host's game may say anything
        // The host gets an editable field where guests get plain text: both read
        // MULTI_I_AM_ROOM_OWNER, with 1 for the guests' view. The node returned by Words is kept
        // because Graph links it to the room's update.
        var words = Words(Ui.Line(about).Shows(MULTI_I_AM_ROOM_OWNER));
        Ui.Value(head, MULTI_CURRENT_ROOM_PASSCODE, TextLook.KeyNumber);
        if (isTower)
        {
            var floor = screen.Node<FlowNode_MP_MultiTowerShowDetail>(static n => n.Template = Ref.To<GameObject>(CrewTowerRoom.FloorPath));
            Ui.Button(head, "", icon: Sign.Eye).Named("ThisFloor").Leads(floor, FlowNode_MP_MultiTowerShowDetail.PIN_INPUT_START);
        }
        else
        {
            // The Auto tag starts hidden and appears when the check answers Allowed. The check
            // hangs on the start of the screen, so later room news doesn't repeat it.
            var (auto, allowed) = (Ui.Tag(head, "Auto").Hidden(), screen.AtStart().Link(screen.Node<FlowNode_MP_IsAllowedAuto>()));
            allowed.Switches("Allowed", auto, true);
            allowed.Switches("Denied", auto, false);
        }
        var speed = Ui.Button(head, "").Named("Speed").Size(82, 50).Click(screen.Own(Faster));
        var arrows = Arrows(speed.Face!).Place(Align.MiddleCenter, 0, 0, 40, 24);
        Chat.Talk.Marked(Ui.Button(head, "", icon: Sign.Chat).Named("Talk").Click(Chat.Talk.Opening));
        var copy = screen.Node<FlowNode_MP_SendLINE>();
        copy.Link(screen.Message("sys.ROOM_LINK_COPIED"));
        var others = Ui.Line(head).Only(Hosting.WithOthers);
        Ui.Button(others, "Link", icon: Sign.Link).Leads(copy, FlowNode_MP_SendLINE.PIN_IN_SEND).Shows(MULTI_I_AM_ROOM_OWNER);
        Ui.Button(others, "Call friends", icon: Sign.Heart).Leads(screen.Popup(Invitations.Sending), "Create").Shows(MULTI_I_AM_ROOM_OWNER);
        Ui.Button(others, "Unlock", icon: Sign.Lock).Click(screen.Own(Unlock)).Shows(MULTI_CURRENT_ROOM_IS_LOCKED, 2);
        Ui.Button(others, "Lock", icon: Sign.Lock).Click(screen.Own(Lock)).Shows(MULTI_CURRENT_ROOM_IS_LOCKED, 3);

        var seats = Ui.Line(all, 16, Align.MiddleCenter).Size(height: 380).GameObject.Add<RoomPlayerList>();
        (seats.Root, seats.ItemTemplate) = (screen.GameObject, Seat(seats, isTower));
        var foot = Ui.Line(all, 16, Align.MiddleRight);
        // SkillObj is the panel around the words, reached as the parent of this stack, while
        // SkillText sits on the stack itself. Another layer between the two would make SkillObj
        // point at the wrong object.
        var lead = Ui.Stack(Ui.Panel(foot, Plate.Window, 24).Named("Leader").Grow());
        (seats.SkillObj, var skill) = (lead.Transform.Parent!.GameObject, lead.GameObject.Add<SkillText>());
        (skill.Name, skill.About) = (Ui.Text(lead, "", TextLook.Heading), Ui.Text(lead, "", TextLook.Secondary));
        if (isTower)
        {
            // The player's state changes first, and the popup is created when that change is
            // reported, so the seat can say "Choosing a floor" meanwhile. Destroying the popup
            // sets the state back to Wait whether or not a floor was chosen; Chosen is what
            // updates the room.
            var (floors, choosing) = (screen.Popup(Towers.CrewTowerRoom.OtherFloor, "Chosen"), screen.Node<FlowNode_MP_Ready>());
            Ui.Button(foot, "Other floor", icon: Sign.Steps).Leads(choosing, "Select Floor").Shows(MULTI_I_AM_ROOM_OWNER);
            choosing.Link("Change to Select floor", floors, "Create").Link("Destroyed", screen.Node<FlowNode_MP_Ready>(), "Wait");
            floors.Link("Chosen", screen.Node<FlowNode_MP_MultiTowerUpdateRoom>(), "Update Floor");
            Ui.Button(foot, "Places", icon: Sign.Target).Click(screen.Own(Place));
        }
        Ui.Text(foot, "The host sets out when everybody is ready.", TextLook.Strong).Shows(MULTI_I_AM_ROOM_OWNER, 1);
        var host = Ui.Line(foot).Shows(MULTI_I_AM_ROOM_OWNER);
        // Two buttons with the same effect and different looks, both raising Go. The early one
        // starts visible, so there is a way out before the first answer about the seats: Yes then
        // shows complete and hides early, No does the reverse.
        var (complete, early) = (SetsOut(ButtonKind.Yolk).Hidden(), SetsOut(ButtonKind.Cobalt));
        // Has to come before the lookups of FlowNode_MP_OnRoomEvent below: Graph adds that node,
        // and Get would find none without it.
        Graph(screen, seats.Pins(), words, isTower);
        // It shines once all seats are taken: before that, the host would leave with fewer than could come along.
        var full = screen.Node<FlowNode_MP_IsReady>();
        screen.AtStart().Link(full, "Room is Full");
        screen.GameObject.Get<FlowNode_MP_OnRoomEvent>()!.Link("Player Change", full, "Room is Full");
        foreach (var (answer, isFull) in new[] { ("Yes", true), ("No", false) })
        {
            full.Switches(answer, complete, isFull);
            full.Switches(answer, early, !isFull);
        }
        // The press goes to the pin that changes the speed. Start-up, Player Change and a changed
        // battle speed go to the pin that updates the display; on the changing pin, a mere arrival
        // would alter the speed.
        var pace = screen.Node<FlowNode_MP_BattleSpeed>(n => (n.BattleSpeedButton, n.BattleSpeedImageArray) = (speed, arrows));
        screen.Event(screen.Own(Faster)).Link(pace, FlowNode_MP_BattleSpeed.PIN_IN_CHANGE_BATTLE_SPEED);
        screen.GameObject.Get<FlowNode_MP_OnRoomEvent>()!.Link(["Player Change", "Room change Battle Speed"], pace, FlowNode_MP_BattleSpeed.PIN_IN_UPDATE_BATTLE_SPEED);
        screen.Node<FlowNode_Startup>().Link(pace, FlowNode_MP_BattleSpeed.PIN_IN_UPDATE_BATTLE_SPEED);
        return screen.GameObject;

        VIDA_Button SetsOut(ButtonKind kind) => Ui.Button(host, "Set out", kind, ButtonSize.Main).Size(width: 300).Click(screen.Own(Go));
    }

    /// <summary>As many as the battle is fast.</summary>
    public static ImageArray Arrows(EngineObject parent)
    {
        var arrows = Ui.Image<ImageArray>(parent).Named("Arrows");
        arrows.Images = [Skin.Piece("Marks/speed_1"), Skin.Piece("Marks/speed_2"), Skin.Piece("Marks/speed_3")];
        return arrows;
    }

    /// <summary>A sign that shows where units may fight by themselves.</summary>
    public static ImageArray ByItself(EngineObject parent)
    {
        // Index 0 holds no picture and index 1 the auto sign. Dropping the empty entry would move
        // the sign to index 0 and turn its meaning round.
        var sign = Ui.Image<ImageArray>(parent).Named("ByItself").Size(24, 24);
        (sign.Color, sign.Images) = (Skin.Cobalt, [null!, Skin.Of(Sign.Auto)]);
        return sign;
    }

    /// <summary>The host's words on the door, with a button to find others.</summary>
    private static FlowNode Words(Component line)
    {
        var field = Ui.Field(line, "Words on the door", 20).Named("Words").Size(height: 40).Grow();
        var edit = field.GameObject.Add<MultiPlayEditCreateRoomComment>();
        (edit.Comment, field.ReadOnly) = (field, true);
        (field.Label!.MinSize, field.Label.Shrinks) = (11, true); // a locked room has its number beside them
        Ui.Button(line, "Change", size: ButtonSize.Small).Named("ChangeWords").Click(edit.OnClickEdit);
        // Watches the field as its Target. When an edit ends, Graph passes this on to the room's
        // update, and the node's Put Back input undoes the words if the room refuses them.
        return line.GameObject.Node<FlowNode_MP_OnEndEditRoomComment>(n => n.Target = field);
    }

    /// <summary>
    /// Builds the template card for a seat, with two layers in one panel: Taken for a valid player
    /// and Free for an empty seat. The card holds no player; the conditions given to Shows decide
    /// what is visible. Presses leave through ListItemEvents, methods of the list or named events
    /// that Graph hears.
    /// </summary>
    private static GameObject Seat(RoomPlayerList seats, bool isTower)
    {
        var card = Ui.Panel(seats, Plate.Window, 0).Named("Seat").Size(306, 372);
        var events = card.GameObject.Add<ListItemEvents>();
        var taken = Ui.Clear(card, "Taken").Shows(MULTI_PLAYER_IS_VALID);
        Ui.Value(taken, MULTI_PLAYER_NAME, TextLook.Name, Align.MiddleCenter).Place(Align.UpperCenter, 0, -16, 200, 36);
        Missions.MissionRoom.Title(taken, AwardItem.PlayerType.MultiPlayer).Place(Align.UpperCenter, 0, -50, 200, 30);
        Ui.Icon(taken, Sign.Crown, 30).Place(Align.UpperLeft, 18, -18, 30, 30).Shows(MULTI_PLAYER_IS_ROOM_OWNER).Color = Skin.Yolk;
        // Sending a player away uses the item's CloseDetail event, despite its name; OpenDetail
        // below is for looking at the member.
        Ui.Button(taken, "", icon: Sign.X).Named("SendAway").Place(Align.UpperRight, -12, -12, 44, 44).Click(events.CloseDetail).Shows(MULTI_PLAYER_ENABLE_KICK);
        var figure = Ui.Panel(taken, Plate.Row, 0).Named("unit0").Place(Align.UpperCenter, 0, -62, 274, 232);
        var tile = figure.GameObject.Add<UnitIcon>();
        (tile.IsLarge, tile.Tint, tile.Icon) = (true, figure, Ui.Picture(figure).Place(Align.LowerCenter, -24, 2, 202, 228));
        tile.Element = UnitParts.Element(figure, 36);
        tile.Level = Ui.Text(figure, "", TextLook.Number, Align.MiddleRight).Place(Align.UpperRight, -12, -8, 90, 28);
        Stands.Power(Ui.Line(figure, align: Align.MiddleRight).Place(Align.UpperRight, -12, -38, 110, 26)).Shows(MULTI_TOWER_TOTALCOMBATPOWER);
        ByItself(figure).Place(Align.UpperRight, -12, -68, 26, 26).Shows(MULTI_PLAYER_AUTOSETTING);
        Looked(figure);
        Ui.Button(taken, "", ButtonKind.Plain, ButtonSize.Small, Sign.Eye).Named("Member").Place(Align.UpperLeft, 22, -112, 44, 40).Click(events.OpenDetail);
        Looked(UnitParts.Face(taken, 84).Named("unit1").Place(Align.UpperRight, -24, -202, 84, 84));
        var own = Ui.Clear(taken, "Own").Shows(MULTI_PLAYER_IS_ME, 3);
        var swap = Ui.Button(own, "", ButtonKind.Plain, ButtonSize.Small, Sign.Swap).Named("OtherFirst").Place(Align.UpperLeft, 22, -248, 44, 40);
        // In the ordinary room the swap is a named event, which Graph answers with the PartySwap
        // window. The tower has two buttons instead, and they hand the list the place to change: 0
        // for OtherFirst, 1 for OtherSecond.
        if (!isTower)
        {
            swap.Click(seats.Own(Swap));
        }
        else
        {
            swap.Click(seats.OnEditTeamMultiTower, 0);
            Ui.Button(own, "", ButtonKind.Plain, ButtonSize.Small, Sign.Swap).Named("OtherSecond").Place(Align.UpperRight, -112, -248, 44, 40).Click(seats.OnEditTeamMultiTower, 1);
        }

        // The state texts read one value, MULTI_PLAYER_STATE, and differ in the numbers after it:
        // none for ready, 2 for not back yet, 1 with a PlayerState for a busy player. Graph sets
        // Edit before it opens the party window, which is how "Choosing units" comes about.
        var state = Ui.Line(taken, 8, Align.MiddleCenter).Place(Align.LowerCenter, 0, 16, 280, 52);
        var helper = Ui.Line(state).Shows(MULTI_PLAYER_IS_FRIENDAI);
        Ui.Text(helper, "Helper", TextLook.Secondary).Wrap = false;
        Ui.Button(helper, "", ButtonKind.Plain, ButtonSize.Small, Sign.Swap).Named("OtherHelper").Click(events.Select).Shows(MULTI_PLAYER_ENABLE_KICK);
        Ui.Text(state, "Ready!", TextLook.Heading).Shows(MULTI_PLAYER_STATE);
        Ui.Text(state, "Not back yet", TextLook.Secondary).Shows(MULTI_PLAYER_STATE, 2);
        Ui.Text(state, "Choosing units", TextLook.Secondary).Shows(MULTI_PLAYER_STATE, 1, PhotonPlayerData.PlayerState.Edit);
        if (isTower) Ui.Text(state, "Choosing a floor", TextLook.Secondary).Shows(MULTI_PLAYER_STATE, 1, PhotonPlayerData.PlayerState.FloorSelect);
        Ui.Button(state, "Party").Click(seats.OnEditTeam).Shows(MULTI_PLAYER_IS_ME, 3);
        var guest = Ui.Line(state).Named("Guest").Shows(MULTI_I_AM_ROOM_OWNER, 1);
        Ui.Button(guest, "I’m ready", ButtonKind.Yolk).Named("GetReady").Click(seats.Own(Ready)).Shows(MULTI_PLAYER_IS_ME, 3);
        // Wait needs two conditions, so the line around the button carries one, the player's own
        // card, and the button the other, the state that also shows "Ready!".
        Ui.Button(Ui.Line(guest).Shows(MULTI_PLAYER_IS_ME), "Wait").Click(seats.Own(Wait)).Shows(MULTI_PLAYER_STATE);

        var free = Ui.Clear(card, "Free").Shows(MULTI_PLAYER_IS_EMPTY);
        Ui.Icon(free, Sign.Unit, 110).Place(Align.MiddleCenter, 0, 60, 110, 110).Color = Skin.Line;
        Ui.Text(free, "Waiting for a player", TextLook.Secondary, Align.MiddleCenter).Place(Align.MiddleCenter, 0, -30, 260, 30);
        Ui.Button(free, "Hire a helper", ButtonKind.Yolk).Place(Align.LowerCenter, 0, 18, 220, 50).Click(events.Select).Shows(MULTI_PLAYER_FRIENDAI);
        return card.GameObject;
    }

    /// <summary>A tap on somebody's unit shows it closely.</summary>
    internal static void Looked(Component unit)
    {
        Ui.Press(unit);
        unit.GameObject.Add<MemberLook>().OnlyLooks = true;
    }

    /// <summary>All that a member has brought.</summary>
    [Tree("UI/RoomMember")]
    private static GameObject Member()
    {
        var window = Ui.Dialog<RoomPlayerViewer>("RoomMember", WindowSize.Large);
        Ui.Header(window, exit: "Closed").Shows(MULTI_PLAYER_NAME);
        var facts = Ui.Line(window, 20, Align.MiddleCenter);
        Missions.MissionRoom.Title(facts, AwardItem.PlayerType.MultiPlayer);
        Pair(facts, "Level", TextLook.Strong).Shows(MULTI_PLAYER_LEVEL);
        Pair(Ui.Line(facts).Shows(GUILD_OTHER_TOGGLE_ON), "Guild", TextLook.Strong).Shows(GUILD_OTHER_NAME);
        var crew = Ui.Line(window, 16, Align.MiddleCenter);
        // The spread runs the lambda at once, so the stacks are built under crew in the order of
        // the slots. They take 3 × 300 + 2 × 16 = 932 in width.
        window.PartyUnitSlots = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            var member = Ui.Stack(crew, 10).Size(width: 300);
            member.ChildAlign = Align.UpperCenter;
            Looked(Stands.Figure(member, 230));
            Units.UnitLooks.Worn(Ui.Line(member, 5, Align.MiddleCenter), 50);
            return member.GameObject;
        })];
        return window.GameObject;
    }

    /// <summary>
    /// Wires the room apart from the way into battle. Link returns the node it leads to, so in a
    /// chain the next pin name belongs to the node just linked: after "Change to Edit" leads to the
    /// party window, "Destroyed" is the window's pin. A second way out of a node starts again from
    /// its variable.
    /// </summary>
    private static void Graph(Component screen, FlowNode seats, FlowNode words, bool isTower)
    {
        var news = screen.Node<FlowNode_MP_OnRoomEvent>();
        news.Link(["Player Change", "Room change Comment", "Room change Pass code"], seats, RoomPlayerList.PIN_IN_VIEW);
        news.Link("Room change Quest", seats, RoomPlayerList.PIN_IN_UPDATE_FLOOR);
        // A task for the host: after a Yes, members on the block list are sent away, and the room
        // is reopened after that. For a guest the chain ends at the check.
        news.Link("Player Change", screen.Node<FlowNode_MP_IsRoomHost>()).Link("Yes", screen.Node<FlowNode_KickBlockListMember>()).Link(screen.Node<FlowNode_MP_ReopenRoom>());
        foreach (var (pin, text) in new[] { (FlowNode_MP_OnRoomEvent.PIN_OUT_ON_DISCONNECTED, "sys.ROOM_LEFT"), (FlowNode_MP_OnRoomEvent.PIN_OUT_ON_ROOM_OUT_HOST, "sys.ROOM_HOST_LEFT") })
        {
            // Silences further room news, because the disconnect that follows could itself be
            // reported as a loss and open a second message. The screen closes when the message is
            // done.
            news.Link(pin, news, "Ignore On");
            news.Link(pin, screen.Node<FlowNode_MP_Disconnect>()).Link(screen.Message(text)).Link("Done", screen.Exit("Closed"));
        }

        var (state, buttons) = (screen.Node<FlowNode_MP_Ready>(), screen.Node<FlowNode_MP_ReadyButtons>());
        int hasEnergy = isTower ? FlowNode_MP_IsReady.PIN_IN_ENOUGH_AP_MT : FlowNode_MP_IsReady.PIN_IN_ENOUGH_AP;
        // Two questions need a Yes before the player counts as ready: enough energy, then no unit
        // brought twice. They use separate FlowNode_MP_IsReady nodes because the answers share pin
        // names; on one node, the first Yes would also set off the links meant for the second.
        screen.Event(screen.Own(Ready)).Link(screen.Node<FlowNode_MP_IsReady>(), hasEnergy).Link("Yes", screen.Node<FlowNode_MP_IsReady>(), "Not set Same Unit").Link("Yes", buttons, "Ready");
        screen.Event(screen.Own(Wait)).Link(buttons, "Wait");
        var type = isTower ? PartyWindow2.EditPartyTypes.MultiTower : PartyWindow2.EditPartyTypes.MP;
        var party = screen.Forms(isTower ? CrewTowerRoom.Party : Crew, type);
        // The window waits until the change to Edit is reported, so the state is set before the
        // party can change. Destroyed, not a result, updates the player's data, so this happens
        // however the window is closed.
        seats.Link(RoomPlayerList.PIN_OUT_ON_EDIT_TEAM, state, "Edit").Link("Change to Edit", party, "Create").Link("Destroyed", screen.Node<FlowNode_MP_UpdateSelfPlayer>());
        if (isTower) Places(screen);
        else screen.Event(screen.Own(Swap)).Link(screen.Node<FlowNode_MP_Ready>(), "Edit")
            .Link("Change to Edit", screen.Popup(PartySwap.Window), "Create").Link("Destroyed", screen.Node<FlowNode_MP_UpdateSelfPlayer>());

        // One node serves the pass code and the words, so its pins are shared. Success after a new
        // comment or an unlocking also runs what is linked on the Lock line, and in the tower
        // Update Pass.
        var update = screen.Node<FlowNode_MP_API_UpdateRoom>();
        screen.Event(screen.Own(Lock)).Link(update, "Pass Lock").Link("Success", screen.Node<FlowNode_MP_UpdateRoomSettings>());
        if (isTower) update.Link("Success", screen.Node<FlowNode_MP_MultiTowerUpdateRoom>(), "Update Pass");
        screen.Event(screen.Own(Unlock)).Link(update, "Pass Release");
        words.Link(update, "Update Comment");
        seats.Link(RoomPlayerList.PIN_OUT_SHOW_DETAIL, screen.Popup(Member), "Create");
        update.Link("Illegal Comment", screen.Message("sys.ROOM_BAD_COMMENT"));
        // A refused or failed change puts the old words back. Illegal Comment has a message of its
        // own and is left out of the next list, or the host would get two messages for one
        // mistake.
        update.Link(["Illegal Comment", "Failure", "No Room", "No Match Version", "MultiMaintenance"], words, "Put Back");
        update.Link(["Failure", "No Room", "No Match Version", "MultiMaintenance"], screen.Message("sys.ROOM_FAILED"));
        seats.Link(RoomPlayerList.PIN_OUT_OPEN_SUPPORT_FRIEND, screen.Popup(Helpers), "Create");
        SetOut(screen, news, state, isTower);
    }

    /// <summary>The way to the floor's ground, which lies under this screen. The host may have gone on to another floor meanwhile.</summary>
    private static void Places(Component screen)
    {
        var (cover, ground) = (screen.Node<FlowNode_ToggleCanvasGroup>(n => n.Target = screen.Get<CanvasGroup>()), screen.Popup(Placement.SharedField));
        var floor = screen.Event(screen.Own(Place)).Link(screen.Node<FlowNode_MP_Ready>(), "Edit")
            .Link("Change to Edit", screen.Node<FlowNode_MP_VersusUpdateRoom>(), FlowNode_MP_VersusUpdateRoom.PIN_IN_REFRESH);
        // The screen hides when the ground is created and returns when it is destroyed. The
        // ground's Destroyed pin has a second link below, which updates the player's data.
        floor.Link("Finish", cover, "Hide");
        floor.Link("Finish", ground, "Create").Link("Destroyed", cover, "Show");
        ground.Link("Destroyed", screen.Node<FlowNode_MP_UpdateSelfPlayer>());
    }

    /// <summary>
    /// Go asks its questions in turn, sends the hired helpers and closes the room through close;
    /// the news Room Start then leads through start into the battle. close has no link for success,
    /// so the host, too, goes on by Room Start. The two FlowNode_MP_Start are separate because
    /// their failures are undone differently.
    /// </summary>
    private static void SetOut(Component screen, FlowNode news, FlowNode state, bool isTower)
    {
        var (others, close, start) = (screen.Node<FlowNode_MP_IsReady>(), screen.Node<FlowNode_MP_Start>(), screen.Node<FlowNode_MP_Start>());
        var may = screen.Event(screen.Own(Go)).Link(screen.Node<FlowNode_MP_IsReady>(), isTower ? "Is Enough AP Tower" : "Is Enough AP")
            .Link("Yes", screen.Node<FlowNode_MP_IsReady>(), "Not set Same Unit");
        if (isTower)
        {
            // The variable moves on to the newest question, so the shared link after the branches
            // starts from whichever was asked last. The tower asks about the floor, the ordinary
            // room about playing alone.
            may = may.Link("Yes", screen.Node<FlowNode_MP_IsReady>(), "Can challenge Floor");
            may.Link("No", screen.Message("sys.CREWTOWER_TOO_HIGH"));
        }
        else
        {
            may = may.Link("Yes", screen.Node<FlowNode_MP_IsReady>(), "Can Solo");
            may.Link("No", screen.Message("sys.ROOM_NOT_ALONE"));
        }
        // Nothing can be touched once the host sets out. The others learn of it when the room closes.
        var veil = screen.Node<FlowNode_ToggleGameObject>(n => n.Target = Ui.Image(Ui.Clear(screen, "Veil").Hidden(), Skin.Shade).Cover().Transform.Parent!.GameObject);
        veil.Target!.Transform.SetParent(screen.Transform, false);
        var hired = screen.Node<FlowNode_MP_API_SupportAI>();
        // The veil comes once the guests are ready, and with it the request for helpers. If that
        // request goes back or the closing fails, the veil is lifted; a No from the guests comes
        // before it, so there is nothing to lift.
        may.Link("Yes", others, "Is Ready except Host").Link("Yes", veil, "Enable");
        others.Link("Yes", hired, FlowNode_MP_API_SupportAI.PIN_IN_SET_SUPPORT).Link("Success", close, PIN_IN_START_HOST).Link(PIN_OUT_FAILURE, screen.Message("sys.ROOM_NOT_READY"));
        hired.Link(hired.OnBackPinIndex, veil, "Disable");
        close.Link(PIN_OUT_FAILURE, veil, "Disable");
        others.Link("No", screen.Message("sys.ROOM_NOT_READY"));

        var back = isTower ? RestorePoints.MultiTower : RestorePoints.MP;
        var battle = screen.Start(back);
        // Room news is ignored from here, so that a departure doesn't begin another way out. The
        // veil is enabled here too, because a guest has not passed through the host's path.
        news.Link("Room Start", news, "Ignore On");
        news.Link("Room Start", veil, "Enable");
        news.Link("Room Start", start, PIN_IN_CLOSED_ROOM).Link(PIN_OUT_SUCCESS, battle, isTower ? FlowNode_StartQuest.PIN_IN_LOAD_MULTI_TOWER : FlowNode_StartQuest.PIN_IN_LOAD_MULTI_PLAY);
        battle.Link(FlowNode_StartQuest.PIN_OUT_NOT_ROOM_MULTI_TOWER, start, PIN_IN_CALLED_OFF);
        // A failed start is taken back step by step: the state returns to Wait, the veil goes and
        // a message appears. Room news is heard again when the message is done, so news in between
        // can't put another message over it.
        start.Link(PIN_OUT_FAILURE, state, "Wait");
        start.Link(PIN_OUT_FAILURE, veil, "Disable");
        start.Link(PIN_OUT_FAILURE, screen.Message("sys.ROOM_START_FAILED")).Link("Done", news, "Ignore Off");
        battle.Link([FlowNode_StartQuest.PIN_OUT_FAILED, battle.OnBackPinIndex, battle.OnFailedPinIndex], screen.Exit("Closed"));
    }

    [Tree("UI/CoopHelpers")]
    private static GameObject Helpers()
    {
        var window = Ui.Window<HomeMultiPlay_FriendUnitSelect>("CoopHelpers");
        Ui.Header(window, "Who will help?", exit: "Closed");
        var row = Ui.Row<ListItemEvents>(Ui.List(window), 92).Named("Helper");
        row.GameObject.Add<SerializeValueBehaviour>();
        UnitParts.Face(row, 72).Named("unit0");
        UnitParts.Face(row, 72).Named("unit1");
        Ui.Value(Ui.Stack(row), FRIEND_NAME, TextLook.Name);
        Ui.Icon(row, Sign.Heart).Key(HomeMultiPlay_FriendUnitSelect.SVB_KEY_IS_FRIEND);
        Ui.Icon(row, Emblem.Coin);
        Ui.Text(row, "", TextLook.Number).Key(HomeMultiPlay_FriendUnitSelect.SVB_KEY_COST);
        window.ItemTemplate = CoopBoard.Chosen(row);
        window.RefreshButton = Ui.Button(Ui.Footer(window), "Ask others").Click("COOPHELPERS_OTHERS");

        var list = window.Pins();
        // Two nodes ask for the list because GetSupportIsUpdate is a setting of the node: the one
        // at start-up leaves it alone, the one behind "Ask others" sets it. Both answers fill the
        // same list through Refresh.
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_MP_API_SupportAI>(), FlowNode_MP_API_SupportAI.PIN_IN_GET_LIST).Link("Success", list, "Refresh");
        window.Event("COOPHELPERS_OTHERS").Link(window.Node<FlowNode_MP_API_SupportAI>(static n => n.GetSupportIsUpdate = true), "Get List").Link("Success", list, "Refresh");
        list.Link("Selected", window.Exit("Closed"));
        return window.GameObject;
    }
}
