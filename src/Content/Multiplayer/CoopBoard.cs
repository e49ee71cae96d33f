/*
 * Builds the board where cooperative rooms are opened and joined, and the two windows that belong
 * to opening one. Scene lets QuestRows and OpenRooms make the left and right panels and passes
 * what they return to Graph, Kinds and ByPlace, which link it to the requests. Rows and place tabs
 * are built once as templates for the list components; Chosen makes them selectable, and Closer
 * adds a button for the details. Clicks mostly raise named events or lead to exits, so a name here
 * and its listener in the graph must change together.
 */
using Content.Friends;
using Content.Home;
using static VIDA.ParameterTypes;

namespace Content.Multiplayer;

/// <summary>Where players find each other: quests to open a room for on the left, rooms that others have opened on the right.</summary>
internal static partial class CoopBoard
{
    public const string Name = "Together";

    /// <summary>Holds the words on a door, which wait as long as it is locked.</summary>
    public const string News = "News";
    /// <summary>
    /// Names of events by which a click here reaches the graph. Kind is only a beginning: the
    /// number of the tab completes it, as in COOP_KIND_0 for any day and COOP_KIND_1 for events.
    /// </summary>
    private const string ByNumber = "COOP_BY_NUMBER", MayJoin = "COOP_MAY_JOIN", Kind = "COOP_KIND_";

    /// <summary>
    /// The panels are built before the links, which need their components. OpenRooms also puts
    /// MultiPlayJoinCategory and MultiPlayJoinQuest on the root, where Graph and ByPlace listen for
    /// their events.
    /// </summary>
    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        new GameObject("VIDA_HOME_MULTIPLAY").Transform.SetParent(root.Transform, false); // tells the party's screen where it is
        var screen = Ui.Screen("Board");
        screen.SetParent(root.Transform, false);
        Shortcuts.Header(screen, "Together");
        Values.Purse(screen);
        var (kinds, areas, quests) = QuestRows(Ui.Panel(screen, Plate.Window, 24).Size(width: 620));
        var (rooms, nobody, number, places) = OpenRooms(root, Ui.Panel(screen, Plate.Window, 24).Share());
        Graph(root, areas, quests, rooms, nobody, number);
        Kinds(root, kinds, areas.Pins(), rooms.Pins());
        ByPlace(root, places.Opening, places.List, rooms.Pins());
        return [root];
    }

    /// <summary>A few words on the way to a room, while there is news of it.</summary>
    public static Action<VIDA_Button> Tells(QuestLobbyNews.QuestLobbyCategory category) => door =>
    {
        // There are two layers: the holder named News, and in it the tag that starts hidden and is
        // given to the component as mBadgeRoot. The lock can thus hide the holder without
        // disturbing whether there is news.
        var tag = Ui.Tag(Ui.Clear(door, News), Align.UpperRight, -20, 19, look: TagLook.Yolk); // beside the mark that something waits
        var news = door.GameObject.Add<QuestLobbyNewsUI>();
        (news.mCategory, news.mText, news.mBadgeRoot) = (category, Ui.Word(tag), tag.Hidden().GameObject);
    };

    /// <summary>
    /// Returns what the graph needs: the two tabs, the component of the places and that of the
    /// quests. Choosing a place is passed to the quests by Graph, not here.
    /// </summary>
    private static (Toggle[] Kinds, Component Areas, Component Quests) QuestRows(Component panel)
    {
        var head = Ui.Line(panel);
        Ui.Text(head, "Open a room", TextLook.Title).Grow();
        var kinds = Ui.Tabs(head, "Any day", "Events");
        var areas = Ui.Line(panel).GameObject.Add<QuestListV2_MultiPlayCategory>();
        areas.ItemTemplate = Chosen(Area(areas, 180, 46));

        var view = Ui.List(panel, gap: 12);
        var quests = view.GameObject.Add<QuestListV2_MultiPlay>();
        quests.DetailTemplate = Ref.To<GameObject>("UI/QuestDetail");
        var row = Ui.Row<ListItemEvents>(view, 124).Named("CoopQuest");
        // The picture is taken out of raycasts, as the press is meant for the row that Chosen
        // makes selectable.
        var sign = Ui.Image(row, Skin.Piece("small_cobalt")).Size(72, 72);
        (sign.Kind, sign.RaycastTarget) = (ImageKind.Sliced, false);
        Ui.Icon(sign, Sign.Party, 44).Place(Align.MiddleCenter, 0, 2, 44, 44).Color = Color.White;
        var texts = Ui.Stack(row);
        Ui.Value(texts, QUEST_NAME, TextLook.Name).Wrap = false;
        Ui.Value(texts, QUEST_DESCRIPTION, TextLook.Secondary);
        Screens.Campaigns.AddTo(texts);
        var stars = Ui.Line(row, 4);
        for (int i = 0; i < 3; i++) Values.Star(stars, i);
        // The row is made selectable first and gets its button for details after, so that the
        // button lies on top and takes its own presses.
        quests.ItemTemplate = Chosen(row);
        Closer(row);
        Ui.Value(panel, MULTI_REST_REWARD, TextLook.Secondary);
        // The panel can stay open past the change of day, so its values, such as
        // MULTI_REST_REWARD, are read again then.
        panel.Hearing(GameManager.NewDay).Link(panel.Updates(), "Update");
        return (kinds, areas, quests);
    }

    /// <summary>
    /// The plain place tab: the other overload makes the frame, and one centred text is put into
    /// its column.
    /// </summary>
    private static ListItemEvents Area(EngineObject line, float width, float height)
    {
        var area = Area(line, width, height, out var words);
        Ui.Text(words, "", TextLook.Strong, Align.MiddleCenter);
        return area;
    }

    /// <summary>
    /// Makes the frame of a tab and hands out its empty column, so that the caller decides on the
    /// texts.
    /// </summary>
    private static ListItemEvents Area(EngineObject line, float width, float height, out ColumnLayout words)
    {
        var tab = Ui.Panel(line, Plate.Row, 0).Named("Area").Size(width, height);
        // Made between the plate and the words, so the look of a chosen tab covers the one and
        // stays under the other.
        Ui.Image(tab, Skin.Of(Plate.Row_Chosen)).Named("cursor").Cover().Kind = ImageKind.Sliced;
        words = Ui.Stack(tab, 4).Cover();
        words.ChildAlign = Align.MiddleLeft;
        return tab.GameObject.Add<ListItemEvents>();
    }

    /// <summary>An event is seen from afar, with the time that it still lasts if it has an end.</summary>
    [Tree(QuestChapterList.OWN_ENTRIES + "Fair")]
    private static GameObject FairArea() => EventArea("kiln_square");

    /// <summary>
    /// Has the same prefix as the entry for the fair and differs in key and picture. A further
    /// event can be added in the same way, with a picture under MapPictures/Alone.
    /// </summary>
    [Tree(QuestChapterList.OWN_ENTRIES + "Market")]
    private static GameObject MarketArea() => EventArea("harbour");

    private static GameObject EventArea(string picture)
    {
        // Area can only build under a parent, so a bare RectTransform serves as one until the next
        // line takes the tab out to be a root of its own.
        var tab = Area(new GameObject("Areas", typeof(RectTransform)), 360, 84, out var words);
        tab.Transform.SetParent(null, keepWorld: false);
        words.Cover(16, 0, 150, 4);
        Ui.Text(words, "", TextLook.Name).Wrap = false;
        Ui.Picture(tab, Ref.To<Texture2D>("MapPictures/Alone/" + picture)).Place(Align.MiddleRight, -8, 6, 154, 90);
        Quests.Outing.Timer(tab, Ui.Line(words, 0));
        return Chosen(tab);
    }

    /// <summary>
    /// Builds the right panel and returns the parts that are linked later: the rooms, the hint for
    /// an empty list, the field for the number, and the button with its strip of places.
    /// </summary>
    private static (Component Rooms, GameObject Nobody, InputField Number, (VIDA_Button Opening, QuestListV2_MultiPlayCategory List) Places) OpenRooms(GameObject root, Component panel)
    {
        var head = Ui.Line(panel);
        Ui.Text(head, "Join a room", TextLook.Title).Grow();
        // The component goes on the root and not on the button, because Graph and ByPlace wait for
        // its event there. The button for places below does likewise.
        Ui.Button(head, "Look again", size: ButtonSize.Small, icon: Sign.Swap).Size(height: 42).Click(root.Add<MultiPlayJoinCategory>().OnClickAll);
        var some = Ui.Line(panel);
        var opening = Ui.Button(some, "By place", ButtonKind.Plain, ButtonSize.Small, Sign.Flag).Size(height: 42).Click(root.Add<MultiPlayJoinQuest>().OnClickAll);
        Ui.Button(some, "Only where you may join", ButtonKind.Plain, ButtonSize.Small, Sign.Check).Size(height: 42).Click(MayJoin);
        // Plays gives the strip its Animator, which is then handed to the component as
        // filterAnimator. The strip is hidden at the end and shown by ByPlace when the button is
        // pressed.
        var strip = Ui.Line(panel, 8).Named("Places").Plays(Motions.Appearing());
        var places = strip.GameObject.Add<QuestListV2_MultiPlayCategory>();
        (places.ItemTemplate, places.filterAnimator) = (Chosen(Area(strip, 180, 46)), strip.Get<Animator>());
        strip.Hidden();
        var view = Ui.List(panel, gap: 12);
        var rooms = view.GameObject.Add<RoomList>();
        (rooms.ItemTemplate, rooms.DetailTemplate) = (RoomRow(view, "OpenRoom"), Ref.To<GameObject>("UI/QuestDetail"));

        // Lies over the list's place in the panel. Graph enables it when the list reports no rooms
        // and disables it when there are some.
        var nobody = Ui.Clear(panel, "Nobody").Cover(24, 90, 24, 110);
        Ui.Picture(nobody, Ref.To<Texture2D>("UnitImages/pell")).Place(Align.LowerLeft, -40, 0, 360, 360);
        Ui.Text(Ui.Bubble(nobody).Place(Align.MiddleRight, 0, 40, 290, 170), "Nobody is waiting just now. Open a room of your own: the neighbours will fill any empty seat, for a little gold.");
        var invite = nobody.Node<FlowNode_LineInvitation>();
        invite.Link(nobody.Message("sys.INVITATION_COPIED"));
        // Three buttons share one spot, and the first and last are limited to different ways of
        // hosting. If the place or size changes, it has to change in all three.
        Ui.Button(nobody, "Invite somebody", icon: Sign.Link).Place(Align.MiddleRight, -30, -90, 230, 50).Only(Hosting.Operated).Leads(invite);
        nobody.CopiesLine(nobody, "Invite somebody").Place(Align.MiddleRight, -30, -90, 230, 50);
        nobody.LetsFriendsIn(nobody).Place(Align.MiddleRight, -30, -90, 230, 50).Only(Hosting.Alone);
        var foot = Ui.Line(panel).Only(Hosting.WithOthers);
        var number = Ui.Field(foot, "A room’s number or invitation").Named("RoomNumber").Grow();
        Ui.Button(foot, "Join", ButtonKind.Cobalt).Named("Knock").Click(ByNumber).Sends(number);
        return (rooms, nobody.GameObject, number, (opening, places));
    }

    /// <summary>The row of an open room: who is there, where it goes, and a veil over what the player can't join.</summary>
    internal static GameObject RoomRow(ScrollView view, string name, bool isTower = false)
    {
        // The component fills the values by their parameter types. The name given here tells apart
        // the templates of different lists.
        var row = Ui.Row<ListItemEvents>(view, 104).Named(name);
        UnitParts.Face(row, 76).Named("unit0");
        var texts = Ui.Stack(row);
        Ui.Value(texts, MULTI_ROOM_LIST_QUEST_NAME, TextLook.Name);
        Ui.Value(texts, MULTI_ROOM_LIST_OWNER_NAME, TextLook.Strong);
        Ui.Value(texts, MULTI_ROOM_LIST_COMMENT, TextLook.Secondary);
        var terms = Ui.Stack(row, 4).Named("Terms").Size(width: 136);
        // A tower's room shows its floor and whether the player has won there. Other rooms show
        // their limits of level and clearing, whether auto is allowed, and the speed; OpenRooms
        // passes nothing for isTower and gets these.
        if (isTower)
        {
            Ui.Value(terms, MULTI_TOWER_ROOM_LIST_FLOOR, TextLook.Strong, Align.MiddleRight);
            // Both tags are made; the parameter sits on the line around them and not on either
            // tag.
            var known = Ui.Line(terms, 0, Align.MiddleRight).Shows(MULTI_TOWER_ROOM_LIST_ISCLEAR);
            Ui.Tag(known, "Won before", TagLook.Good).Named("Clear");
            Ui.Tag(known, "New to you", TagLook.Yolk).Named("NotClear");
        }
        else
        {
            Ui.Value(terms, MULTI_UI_ROOM_LIMIT_UNITLV, TextLook.Small, Align.MiddleRight);
            Ui.Value(terms, MULTI_UI_ROOM_LIMIT_CLEAR, TextLook.Small, Align.MiddleRight);
            var pace = Ui.Line(terms, 8, Align.MiddleRight).Size(height: 24);
            CoopRoom.ByItself(pace).Shows(MULTI_ROOM_LIST_AUTOPERMISSION);
            CoopRoom.Arrows(pace).Size(34, 20).Shows(MULTI_ROOM_LIST_SPEED);
        }
        Ui.Value(row, MULTI_ROOM_LIST_PLAYER_NUM, TextLook.Number);
        Ui.Text(row, "/", TextLook.Number);
        Ui.Value(row, MULTI_ROOM_LIST_PLAYER_NUM_MAX, TextLook.Number);
        // The veil comes after the contents and so covers them, but before the button of Closer,
        // which stays above it: a quest can be looked at even where the room can't be joined.
        Ui.Image(row, Skin.Shade).Named("fil").Cover();
        Chosen(row);
        Closer(row);
        return row.GameObject;
    }

    /// <summary>What the new room will be like.</summary>
    [Tree("UI/CoopTerms")]
    private static GameObject Terms()
    {
        // The window leaves by "Open" or "Seek", the two exits that Graph names when it makes the
        // popup. The fields are handed to MultiPlayRoomCreateController, which works with what the
        // player sets.
        var window = Ui.Window<MultiPlayRoomCreateController>("CoopTerms");
        Ui.Header(window, exit: "Closed").Shows(QUEST_NAME);
        Ui.Text(window, "Words on the door", TextLook.Heading);
        window.Comment = Ui.Field(window, limit: 20).Named("Comment");
        window.Comment.SelectsAll = true; // the words that stand there fill it
        var sides = Ui.Columns(window, 1, 1);
        window.PassToggle = Ui.Toggle(sides[0], "Locked: only with its number").Only(Hosting.WithOthers);
        window.AutoToggle = Ui.Toggle(sides[0], "Auto is allowed");
        window.BattleSpeedPulldown = Ui.LongPulldown(sides[0], shown: 3);
        window.LimitToggle = Ui.Toggle(sides[1], "Only for some");
        var some = Ui.Panel(sides[1], Plate.Inset);
        window.ClearToggle = Ui.Toggle(some, "sys.MULTI_JOIN_LIMIT_ONLY_CLEAR");
        window.UnitLvPulldown = Ui.LongPulldown(some, shown: 4);
        // Made last in the panel so that it lies over the toggle and the pulldown. With an alpha
        // of 0.6 they still show through while it is visible.
        window.DetailFilter = Ui.Image(some, Color.White with { A = 0.6f }).Named("Filter").Cover().GameObject;
        Ui.Space(window);
        var ways = Ui.Line(window);
        Ui.Button(ways, "Who goes along?", icon: Sign.Crown).Grow().Leads(window.Popup(Crews), "Create");
        // Leaves without opening a room; Graph answers this exit by asking for the list of rooms.
        Ui.Button(ways, "Who waits there?", icon: Sign.Party).Grow().Leads(window.Exit("Seek"));
        Ui.Button(Ui.Footer(window), "Open the room", ButtonKind.Yolk, ButtonSize.Main).Grow().Click("COOPTERMS_OPEN");
        window.Event("COOPTERMS_OPEN").Link(window.Exit("Open"));
        return window.GameObject;
    }

    /// <summary>Opens all that there is to know about a row's quest.</summary>
    private static void Closer(ListItemEvents row) => Ui.Button(row, "", ButtonKind.Plain, ButtonSize.Small, Sign.Eye).Named("Closer").Click(row.OpenDetail);

    /// <summary>Whom others take along into the quest that the player is about to open a room for.</summary>
    [Tree("UI/CoopCrews")]
    private static GameObject Crews()
    {
        var window = RoomParts.Dialog<MultiPlayUnitRank>("CoopCrews", "Who goes along", WindowSize.Medium);
        var list = Ui.List(window, gap: 6);
        // Starts hidden, so the window doesn't claim that nobody has won before the answer has
        // come.
        window.NotDataObj = Ui.Text(window, "Nobody has won this yet.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;
        window.ItemTemplate = Friends.Rankings.Row<UsageRateRankingItem>(list, out _, static row => UnitParts.Face(row, 60).WithoutLevel(),
            static row => row.JobIcon = Ui.Picture(row).Size(34, 34)).Hidden();
        // The row comes from the builder shared with the rankings, which includes a score; here
        // only the unit and its job are wanted.
        window.ItemTemplate.mScore!.Hidden();
        var ask = window.AtStart().Link(window.Node<FlowNode_MultiUnitRank>());
        // An error refreshes the window just as an answer does, so it does not keep waiting when
        // the request fails.
        ask.Link(["Finish", "Error"], window.Pins(), "Refresh");
        return window.GameObject;
    }

    /// <summary>
    /// Makes the whole row pressable and returns its object, so that a template can be finished and
    /// assigned in one step. It needs the ListItemEvents, whose Select the press calls.
    /// </summary>
    internal static GameObject Chosen(ListItemEvents row)
    {
        Ui.Press(row).Click(row.Select);
        return row.GameObject;
    }
}
