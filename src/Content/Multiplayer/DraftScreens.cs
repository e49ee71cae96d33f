/*
 * Builds the screens of a draft battle and joins them into one path. Pool is where the sides pick,
 * Party where the fighters are chosen and Field where they are placed; Connect opens them in that
 * order, goes on when one leaves by its named exit, and then starts the battle. Table is shared by
 * Pool and Watched, the spectator's view, while Decks and Chooses serve players before a draft.
 * The code here supplies objects to components such as VersusDraftList and links their pins. Exit
 * names are the contract: a renamed exit breaks the chain in Connect.
 */
using Content.Arena;
using Content.Parties;
using static Content.Multiplayer.CoopBoard;
using static VIDA.VersusDraftList;

namespace Content.Multiplayer;

/// <summary>A draft from the deal to the ground. Each screen leaves by what it has brought about, or by "Closed".</summary>
internal static class DraftScreens
{
    /// <summary>
    /// Width of a dealt card, from which the table follows: six cards and five gaps of 10 make 6 ×
    /// 132 + 50 = 842. A card is 30 higher than wide, which leaves room for the name.
    /// </summary>
    private const float Card = 132;

    [Tree("UI/Versus/Draft")]
    public static GameObject Pool()
    {
        var draft = Ui.Screen<VersusDraftList>("Draft");
        Leaving(draft, "Draft");
        var side = Table(draft);
        Ui.Text(side, "Three of them will fight.", TextLook.Secondary);
        TellsDeparture(side);
        Ui.Space(side);
        var choosing = Ui.Stack(side, 20);
        Ui.Button(Ui.Line(choosing), "Let chance choose", icon: Sign.Swap).Grow().Click("DRAFT_CHANCE");
        var take = Ui.Button(Ui.Line(choosing), "Pick", ButtonKind.Yolk, ButtonSize.Main, Sign.Check).Grow().Click("DRAFT_TAKE");

        var (pins, deal, tell) = (draft.Pins(), draft.Node<FlowNode_MP_API_DraftGetUnitList>(), draft.Node<FlowNode_MP_API_DraftSelectUnit>());
        // The order matters: the units are fetched, then the list is initialized, and drafting
        // starts when that is reported. Started sooner, the list would have nothing to deal.
        draft.AtStart().Link(deal).Link("Success", pins, INPUT_PIN_INITIALIZE).Link(OUTPUT_PIN_INITIALIZE, pins, INPUT_PIN_START_DRAFTING);
        draft.Event("DRAFT_CHANCE").Link(pins, INPUT_PIN_DECIDE_UNIT_RANDOM);
        draft.Event("DRAFT_TAKE").Link(pins, INPUT_PIN_DECIDE_UNIT);
        pins.Link([OUTPUT_PIN_TURN_PLAYER, OUTPUT_PIN_TURN_ENEMY], draft.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (ClockRuns, "1")), "Set");
        // The player's turn shows the choice but hides Pick; the other side's turn hides both.
        // Pick comes back with OUTPUT_PIN_UNIT_SELECTING below, so it can't be pressed before a
        // unit is marked, and a new turn clears what the last one left visible.
        foreach (var (pin, isOwn) in new[] { (OUTPUT_PIN_TURN_PLAYER, true), (OUTPUT_PIN_TURN_ENEMY, false) })
        {
            pins.Switches(pin, choosing, isOwn);
            pins.Switches(pin, take, false);
        }
        pins.Switches(OUTPUT_PIN_UNIT_SELECTING, take, true);
        pins.Link(OUTPUT_PIN_UNIT_SELECT_SE, draft.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_0002"));
        // The picks are sent off before the screen leaves by Picked, so Connect doesn't open the
        // party on picks that failed to arrive. A failure goes to Broken instead.
        pins.Link(OUTPUT_PIN_FINISH_DRAFT, tell).Link("Success", draft.Exit("Picked"));
        deal.Link("Failure", Broken(draft));
        tell.Link("Failure", Broken(draft));
        return draft.GameObject;
    }

    /// <summary>Who may be dealt these weeks, and where they would fight.</summary>
    [Tree("UI/Versus/Decks")]
    public static GameObject Decks()
    {
        const float side = 98;
        var window = Ui.Window<VersusDraftPopupList>("Decks", WindowSize.Large);
        Ui.Header(window, "The decks of the month", exit: "Closed");
        var about = Ui.Line(window, 20);
        about.GameObject.Add<VersusDraftMapWindow>();
        Ui.Text(about, "Fought on", TextLook.Secondary).Wrap = false;
        Ui.Value(about, ParameterTypes.QUEST_NAME, TextLook.Strong).Grow();
        var period = about.GameObject.Add<VersusDraftInfo>();
        period.Period = Ui.Word(about, "", TextLook.Strong);

        var tab = Ui.Panel(Ui.Line(window), Plate.Row, 0).Named("Deck").Size(260, 46);
        Ui.Image(tab, Skin.Of(Plate.Row_Chosen)).Named("cursor").Cover().Kind = ImageKind.Sliced;
        Ui.Text(tab, "", TextLook.Strong, Align.MiddleCenter).Cover();
        window.TabTemplate = Chosen(tab.GameObject.Add<ListItemEvents>());

        var table = Ui.Line(window, 24, Align.UpperCenter);
        // Room for 7 × 4 = 28 faces: 7 × 98 + 6 × 8 = 734 wide and 4 × 98 + 3 × 8 = 416 high. The
        // column count, cell size and spacing below must agree with these sums.
        var grid = Ui.Make<RectTransform>(table, "Units").Size(7 * side + 6 * 8, 4 * side + 3 * 8).GameObject.Add<GridLayout>();
        grid.Constraint = GridConstraint.Columns;
        grid.ConstraintCount = 7;
        grid.CellSize = new(side);
        grid.Spacing = new(8);
        var unit = UnitParts.Face(grid, side);
        CoopRoom.Looked(unit);
        window.UnitTemplate = unit.GameObject;
        Cup(Ui.Panel(table, Plate.Inset, 18, 8).Size(width: 240));
        var (_, back, next) = Ui.Pager(window, out window.PageNow, out window.PageMax);
        var pins = window.Pins();
        window.AtStart().Link(pins, "Generate List");
        back.Leads(pins, "Page Prev");
        next.Leads(pins, "Page Next");
        // A generated page shows both buttons, and the first-page and last-page pins then take one
        // away. Without the first step, a button hidden on an end page would stay hidden after
        // turning back.
        foreach (var button in new[] { back, next }) pins.Switches(VersusDraftPopupList.PIN_OUTPUT_GENERATED, button, true);
        pins.Switches(VersusDraftPopupList.PIN_OUTPUT_FIRST_PAGE, back, false);
        pins.Switches(VersusDraftPopupList.PIN_OUTPUT_LAST_PAGE, next, false);
        return window.GameObject;
    }

    private static void Cup(Image panel)
    {
        var cup = panel.GameObject.Add<VersusDraft4thAnniversary>();
        cup.Status = Ui.Image<ImageArray>(panel, Skin.Of(Emblem.Star_Empty)).Size(64, 64);
        // The order of the pictures is the order of the states: empty star, cup, cross. The first
        // is also what the image shows before a state is set.
        cup.Status.Images = [Skin.Of(Emblem.Star_Empty), Skin.Of(Emblem.Cup), Skin.Of(Sign.X)];
        Ui.Text(panel, "sys.DRAFT_CUP", TextLook.Heading);
        Ui.Text(panel, "Win three drafts before you lose three.", TextLook.Secondary);
        cup.Wins = Stands.Fact(panel, "Won");
        cup.Remaining = Stands.Fact(panel, "You may lose");
        cup.EndTime = Stands.Fact(panel, "Until", TextLook.Strong);
        var entry = Ui.Button<WebHelpButton>(panel, "You are through!", ButtonKind.Yolk, ButtonSize.Small);
        (entry.Target, cup.Entry) = (panel.GameObject, entry.GameObject);
    }

    /// <summary>While the host waits for a friend: the deck from which they will pick.</summary>
    public static void Chooses(RectTransform meeting)
    {
        var line = Ui.Line(meeting, 12, Align.MiddleCenter).Hidden();
        Ui.Text(line, "Dealt from", TextLook.Secondary).Wrap = false;
        var choice = line.GameObject.Add<VersusFriendMatchDraft>();
        choice.Decks = Ui.Pulldown(line, 300);
        // A chosen deck is sent on at once. Ignores names the two answers that lead nowhere from
        // here, so the meeting goes on the same way after either.
        choice.Pins().Link(VersusFriendMatchDraft.PIN_OUTPUT_SELECTED, meeting.Node<FlowNode_MP_API_DraftSetDeck>().Ignores("Success", "Failure"));
        VersusHall.WhenFriendIsAwaited(meeting).Switches("Yes", line, true);
    }

    /// <summary>The same for those who look on, until the match begins.</summary>
    [Tree("UI/Versus/DraftWatched")]
    public static GameObject Watched()
    {
        var draft = Ui.Screen<VersusDraftList>("DraftWatched");
        Ui.Header(draft, "Watch a draft", exit: "Closed");
        var side = Table(draft);
        Ui.Text(side, "Three of them will fight. The match follows.", TextLook.Secondary);
        var pins = draft.Pins();
        // The check for being in the audience stands before the draft: Yes initializes and starts
        // the list, No leaves by Over. No event for picking is wired here, so a spectator sees the
        // same table without a way to choose.
        var watches = draft.AtStart().Link(draft.Node<FlowNode_MP_VersusIsAudience>());
        watches.Link(FlowNode_MP_VersusIsAudience.PIN_OUT_YES, pins, INPUT_PIN_INITIALIZE).Link(OUTPUT_PIN_INITIALIZE, pins, INPUT_PIN_START_DRAFTING);
        watches.Link(FlowNode_MP_VersusIsAudience.PIN_OUT_NO, draft.Exit("Over")); // the match has gone meanwhile
        pins.Link(OUTPUT_PIN_MATCH_BEGINS, draft.Exit("Begins"));
        pins.Link(OUTPUT_PIN_MATCH_OVER, draft.Exit("Over"));
        return draft.GameObject;
    }

    [Tree("UI/Versus/DraftParty")]
    public static GameObject Party()
    {
        var party = Ui.Screen<VersusDraftPartyEdit>("DraftParty");
        Leaving(party, "Who fights?");
        var left = Ui.Panel(party, Plate.Window, 24).Share();
        Ui.Text(left, "Your six", TextLook.Heading);
        var tile = party.mUnitItem = Ui.Panel(Six(left, 150), Plate.Inset, 0).GameObject.Add<VersusDraftPartyUnit>();
        UnitParts.Face(tile, 142).Place(Align.MiddleCenter, 0, 0, 142, 142);
        tile.mSelected = Veil(tile, "Comes along");
        tile.Button = Ui.Press(tile);

        var right = Ui.Panel(party, Plate.Window, 24).Size(width: 680);
        var head = Ui.Line(right);
        Ui.Text(head, "The party", TextLook.Heading).Grow();
        party.mTimerText = Clock(head);
        var slot = party.mUnitSlotItem = Ui.Panel(Ui.Line(right, 8), Plate.Inset, 0).Size(118, 118).GameObject.Add<VersusDraftPartySlot>();
        slot.Face = UnitParts.Face(slot, 110).Place(Align.MiddleCenter, 0, 0, 110, 110).GameObject;
        slot.mSelect = Ui.Image(slot, Skin.Piece("portrait_chosen")).Cover(-4, -4, -4, -4).GameObject;
        slot.mLocked = Ui.Icon(slot, Sign.Lock, 34).Place(Align.MiddleCenter, 0, 0, 34, 34).GameObject;
        slot.mLeaderIcon = Ui.Tag(slot, Align.UpperCenter, 0, 14, "Leader", TagLook.Yolk).GameObject;
        slot.mSelectable = Ui.Press(slot);
        var lead = Ui.Panel(right, Plate.Card, 18, 6);
        party.mGOLeaderSkill = lead.GameObject;
        var text = lead.GameObject.Add<SkillText>();
        (text.Name, text.About) = (Ui.Text(lead, "", TextLook.Heading), Ui.Text(lead));
        var foot = Ui.Line(right);
        Ui.Text(foot, "Total power", TextLook.Secondary).Wrap = false;
        party.mTotalAtk = Ui.Text(foot, "0", TextLook.KeyNumber).Grow();
        Ui.Button(foot, "Clear").Click("DRAFTPARTY_CLEAR");
        TellsDeparture(right);
        var go = Ui.Button(Ui.Line(right), "To the ground", ButtonKind.Yolk, ButtonSize.Main, Sign.Target).Grow().Click("DRAFTPARTY_GO");

        var (pins, tell) = (party.Pins(), party.Node<FlowNode_MP_API_DraftSelectParty>());
        party.AtStart().Link(pins, VersusDraftPartyEdit.INPUT_PIN_INITIALIZE);
        party.Event("DRAFTPARTY_CLEAR").Link(pins, VersusDraftPartyEdit.INPUT_PIN_RESET);
        party.Event("DRAFTPARTY_GO").Link(pins, VersusDraftPartyEdit.INPUT_PIN_FINISH);
        // The button to the ground follows the party: it shows when the component reports it as
        // charged and goes when a unit is taken out or the party is cleared, so an incomplete
        // party isn't sent.
        pins.Switches(VersusDraftPartyEdit.OUTPUT_PIN_CHARGED, go, true);
        pins.Switches(VersusDraftPartyEdit.OUTPUT_PIN_NOT_CHARGE, go, false);
        pins.Link(VersusDraftPartyEdit.OUTPUT_PIN_TO_MAP, tell).Link("Success", party.Exit("Formed"));
        tell.Link("Failure", Broken(party));
        return party.GameObject;
    }

    [Tree("UI/Versus/DraftPlacement")]
    public static GameObject Field()
    {
        var ground = Placement.Build("DraftPlacement", closes: false);
        ground.DraftMode = true;
        NoticesLoss(ground);
        var ready = ground.GameObject.Add<VersusDraftReady>();
        ready.TimerText = Clock(Ui.Line(ground).Place(Align.UpperLeft, 24, -20, 120, 50));
        var waiting = Ui.Panel(ground, Plate.Dark, 18).Place(Align.MiddleCenter, 0, 0, 520, 74).Hidden();
        Ui.Text(waiting, "Waiting for the other side…", TextLook.Name, Align.MiddleCenter);
        var placed = ground.Local(Placement.Finished);
        // Finishing the placement tells VersusDraftReady, which answers on two stages: its first
        // pin shows the waiting panel, and a later one, linked below, ends the scene. Until then
        // the player stays on the ground.
        placed.Link(ready.Pins(), VersusDraftReady.INPUT_PIN_FINISH_PLACE);
        ready.Pins().Switches(VersusDraftReady.OUTPUT_PIN_FINISH_PLACE, waiting, true);
        // Against a player, the picture fades out first and the exit Ready follows. Against the
        // machine, the exit is Alone and there is no fade; Connect uses the two names to load
        // different battles.
        ready.Pins().Link(VersusDraftReady.OUTPUT_PIN_FINISH_SCENE, ground.Node<FlowNode_MP_Versus_GradientFade>(), FlowNode_MP_Versus_GradientFade.PIN_IN_FADE_OUT)
            .Link(ground.Exit("Ready"));
        ready.Pins().Link(VersusDraftReady.OUTPUT_PIN_AGAINST_MACHINE, ground.Exit("Alone"));
        return ground.GameObject;
    }

    /// <summary>From a room that is complete, or has waited long enough, into the battle.</summary>
    public static void Connect(GameObject hall, FlowNode match, PinRef complete, FlowNode_StartQuest battle, FlowNode leave)
    {
        // The names after a screen are the exits that Connect follows besides Closed. They must
        // match the names that the screens give to Exit.
        var (pool, party, ground) = (hall.Popup(Pool, "Picked"), hall.Popup(Party, "Formed"), hall.Popup(Field, "Ready", "Alone"));
        match.Link(complete, pool, "Create").Link("Picked", party, "Create").Link("Formed", ground, "Create");
        party.Link("Formed", hall.Node<FlowNode_ToggleCanvas>(), "Turn Off");
        // back is a node apart from the one that turns the canvas off, because its output leads to
        // leave. On a shared node, turning the canvas off would also leave the hall.
        var (sides, back) = (Ui.Make<VersusMatchingInfo>(hall, "Matching").Pins(), hall.Node<FlowNode_ToggleCanvas>());
        back.Link(leave);
        battle.Link([FlowNode_StartQuest.PIN_OUT_FAILED, battle.OnBackPinIndex], sides, VersusMatchingInfo.PIN_IN_CALLED_OFF);
        battle.Link([FlowNode_StartQuest.PIN_OUT_FAILED, battle.OnBackPinIndex], back, "Turn On");
        ground.Link("Ready", sides, VersusMatchingInfo.PIN_IN_DRAFT);
        ground.Link("Ready", battle, FlowNode_StartQuest.PIN_IN_LOAD_VERSUS);
        ground.Link("Alone", battle, FlowNode_StartQuest.PIN_IN_LOAD_VERSUS_CPU);
        // The canvas went off when the party was formed, so leaving from the ground turns it on
        // first, and back then goes on to leave. The pool and the party close while it is still on
        // and link to leave directly.
        ground.Link("Closed", back, "Turn On");
        pool.Link("Closed", leave);
        party.Link("Closed", leave);
    }

    /// <summary>The pool, and beside it what one side has picked.</summary>
    private static Image Table(VersusDraftList draft)
    {
        var table = Ui.Stack(draft, 10).Size(width: 6 * Card + 5 * 10);
        var head = Ui.Line(table).Size(height: 44);
        var (own, other) = (Ui.Tag(head, "Your turn", TagLook.Yolk), Ui.Tag(head, "Their turn"));
        (draft.OwnTurn, draft.OtherTurn, draft.TurnText) = (own.Hidden().GameObject, other.Hidden().GameObject, Ui.Text(head, "", TextLook.Heading).Grow());
        // Clock returns the label, and its parent is the line that also holds the icon. TimerRoot
        // takes that parent, so hiding the timer hides the icon too.
        var clock = Clock(head);
        (draft.TimerRoot, draft.TimerText) = (clock.Transform.Parent!.GameObject, clock);
        var lines = Enumerable.Range(0, 3).Select(_ => Ui.Line(table, 10).Size(height: Card + 30)).ToArray();
        // Four rows lie in three lines: the first two rows have a line to themselves, and the last
        // two stand side by side in the third. The index in Rows is what the list goes by, so keep
        // this order.
        draft.Rows = [lines[0].Transform, lines[1].Transform, Ui.Line(lines[2], 10).Transform, Ui.Line(lines[2], 10).Transform];
        draft.UnitTemplate = Dealt(lines[0]);

        var side = Ui.Panel(draft, Plate.Window, 22, 10).Share();
        draft.SideName = Ui.Text(side, "Your six", TextLook.Title);
        draft.PickTemplate = Pick(Six(side, 119));
        return side;
    }

    private static void Leaving(Component screen, string title)
    {
        // The event name comes from the object's name, so screens don't hear each other's button:
        // DraftParty gives DRAFTPARTY_LEAVE. The invariant form keeps it the same in any language
        // setting. Yes closes the screen; No has no link, and the draft goes on.
        string leave = screen.GameObject.Name.ToUpperInvariant() + "_LEAVE";
        Ui.Header(screen, title, leave);
        NoticesLoss(screen);
        screen.Event(leave).Link(screen.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.DRAFT_LEAVE"), "Open").Link("Yes", screen.Exit("Closed"));
    }

    /// <summary>Nobody could tell the player's picks to the other side any more, nor theirs to the player.</summary>
    private static void NoticesLoss(Component screen) => screen.Node<FlowNode_MP_OnDraftLost>().Link(screen.Message("sys.ROOM_LEFT")).Link("Done", screen.Exit("Closed"));

    private static void TellsDeparture(Image panel) =>
        panel.GameObject.Add<VersusDraftDeparture>().Words = Ui.Text(panel, "sys.DRAFT_OTHER_LEFT", TextLook.Strong).Hidden().GameObject;

    /// <summary>
    /// Gives back the message with its way out already linked, so a caller connects a failure to it
    /// and needs nothing more: the message shows, and when it is done the screen leaves by Closed.
    /// </summary>
    private static FlowNode Broken(Component screen)
    {
        var message = screen.Message("sys.DRAFT_BROKEN");
        message.Link("Done", screen.Exit("Closed"));
        return message;
    }

    private static Label Clock(EngineObject line)
    {
        var clock = Ui.Line(line, 6);
        Ui.Icon(clock, Sign.Clock, 26);
        return Ui.Word(clock, "", TextLook.KeyNumber);
    }

    /// <summary>
    /// A grid for six faces in three columns. The size counts two gaps of 8 across and one down: a
    /// side of 119 gives 3 × 119 + 16 = 373 by 2 × 119 + 8 = 246.
    /// </summary>
    private static GridLayout Six(EngineObject parent, float side)
    {
        var grid = Ui.Make<RectTransform>(parent, "Six").Size(side * 3 + 16, side * 2 + 8).GameObject.Add<GridLayout>();
        grid.Constraint = GridConstraint.Columns;
        grid.ConstraintCount = 3;
        grid.CellSize = new(side);
        grid.Spacing = new(8);
        return grid;
    }

    private static VersusDraftUnit Dealt(EngineObject row)
    {
        var card = Ui.Panel(row, Plate.Card, 0).Named("Dealt").Size(Card, Card + 30).GameObject.Add<VersusDraftUnit>();
        // Up and Down are two layers on one card, handed over as Face and SecretIcon, so a card
        // can be turned without being rebuilt. The cursors ask about a card being considered, with
        // "Yours?" or "Theirs?", and the veils mark one that has been picked.
        var face = Ui.Clear(card, "Up");
        UnitParts.Face(face, Card - 12).Place(Align.UpperCenter, 0, -6, Card - 12, Card - 12);
        card.Name = Ui.Text(face, "", TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 8, Card - 8, 22);
        var back = Ui.Panel(card, Plate.Dark, 0).Named("Down").Cover(6, 6, 6, 10);
        Ui.Text(back, "?", TextLook.KeyNumber, Align.MiddleCenter).Cover();
        (card.Face, card.SecretIcon) = (face.GameObject, back.GameObject);
        (card.PlayerPick, card.EnemyPick) = (Veil(card, "Yours", TagLook.Yolk), Veil(card, "Theirs"));
        card.PlayerCursor = Ui.Tag(card, Align.UpperCenter, 0, 7, "Yours?", TagLook.Yolk).GameObject;
        card.EnemyCursor = Ui.Tag(card, Align.UpperCenter, 0, 7, "Theirs?").GameObject;
        card.Button = Ui.Press(card);
        return card;
    }

    private static VersusDraftSelectedUnit Pick(EngineObject grid)
    {
        var slot = Ui.Panel(grid, Plate.Inset, 0).Named("Pick").GameObject.Add<VersusDraftSelectedUnit>();
        // The negative margins let the mark stand out by 4 on each side, so it frames the slot
        // instead of lying on the face.
        slot.SelectingMark = Ui.Image(slot, Skin.Piece("portrait_chosen")).Cover(-4, -4, -4, -4).GameObject;
        slot.Face = UnitParts.Face(slot, 110).Place(Align.MiddleCenter, 0, 0, 110, 110).GameObject;
        slot.SecretIcon = Ui.Text(slot, "?", TextLook.KeyNumber, Align.MiddleCenter).Cover().GameObject;
        return slot;
    }

    /// <summary>
    /// The tag is a child of the panel, and the panel's object is returned, so the caller switches
    /// shade and words together. The text also names the panel, which keeps two veils on one card
    /// apart.
    /// </summary>
    private static GameObject Veil(EngineObject card, string text, TagLook look = TagLook.Dark)
    {
        var veil = Ui.Panel(card, Plate.Dark_Light, 0).Named(text).Cover(4, 4, 4, 8);
        Ui.Tag(veil, Align.UpperCenter, 0, 11, text, look); // where it was asked, and off the name below
        return veil.GameObject;
    }
}
