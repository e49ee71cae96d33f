using Content.Events;
using Content.Home;
using Content.Screens;
using Content.Tables;
using ListType = VIDA.GlobalVars.EventQuestListType;

namespace Content.Quests;

/// <summary>Quests of the day and of the week, those behind keys, and the archive.</summary>
internal static partial class EventRoom
{
    public const string Name = "Events";

    public static readonly Vector2 Card = new(284, 262);

    private static readonly (string Text, ListType Page, int Pin)[] Tabs =
    [
        ("Today", ListType.DailyAndEnhance, TownQuestList.INPUT_CHANGE_WEEKDAY), ("Week", ListType.EventQuest, TownQuestList.INPUT_CHANGE_EVENT),
        ("Keys", ListType.KeyQuest, TownQuestList.INPUT_CHANGE_KEY), ("Strength", ListType.CombatPowerQuest, TownQuestList.INPUT_CHANGE_COMBATPOWRE), ("Archive", ListType.EventQuestArchive, TownQuestList.INPUT_CHANGE_ARCHIVE),
        ("Towers", ListType.Tower, TownQuestList.INPUT_CHANGE_TOWER),
    ];

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var screen = Outing.Screen(root, "Events", "EVENTS_BACK");
        var pages = root.Add<EventPages>();
        var front = Ui.Line(screen, 24, Align.UpperLeft).Named("Front").Cover();
        pages.Front = front.Hidden().GameObject;
        var left = Ui.Panel(front, Plate.Window, 20, 14).Size(width: 300);
        Outing.Host(left, "suzu", "Fresh trouble, delivered daily.", 190);
        pages.Days = Days(left);
        Lessons(left);
        var main = Ui.Panel(front, Plate.Window, 24);
        (pages.Tabs, pages.TabPages) = (Ui.Tabs(main, [.. Tabs.Select(static tab => tab.Text), "Ranked", "Nearby"]), [.. Tabs.Select(static tab => tab.Page)]);
        (pages.Ranked, pages.Near) = (pages.Tabs[^2].Click("EVENTS_RANKED"), pages.Tabs[^1].Click("EVENTS_NEAR"));
        var locked = pages.Tabs[Array.FindIndex(Tabs, static tab => tab.Page == ListType.KeyQuest)];
        locked.GameObject.Add<EventQuestShortcut>().KeyQuestOpenEffect = QuestShortcuts.Shines(locked);
        pages.Chapters = Chapters(main);
        pages.ChapterPage = pages.Chapters.GameObject;
        pages.Week = Week(main);
        pages.Archives = Archives(main);
        var preview = QuestPage(screen, pages);

        var menu = root.Node<TownQuestList>();
        foreach (var (toggle, tab) in pages.Tabs.Zip(Tabs))
        {
            toggle.Click($"EVENTS_TAB_{tab.Pin}");
            root.Event($"EVENTS_TAB_{tab.Pin}").Link(menu, tab.Pin);
        }
        Graph(root, pages, preview);
        return [root];
    }

    private static void Graph(GameObject root, EventPages pages, QuestPreview preview)
    {
        var (pins, chapters, archives, quests) = (pages.Pins(), root.PinsOf(pages.Chapters), root.PinsOf(pages.Archives), root.PinsOf(pages.Quests));
        var archived = root.Node<FlowNode_ReqQuestArchivesList>();
        archived.Link("Success", pins, EventPages.PinOpen);
        var ranked = root.Node<FlowNode_RankingQuestSchedule>();
        root.Node<FlowNode_Startup>().Link(ranked);
        pins.Link(EventPages.PinNewDay, ranked);
        Progress(pins, EventPages.PinNewDay, pins, EventPages.PinFresh);
        Progress(root.Node<FlowNode_Startup>(), "Output", archived, "Request");
        root.Event("EVENTS_RANKED").Link(pins, EventPages.PinRanked);
        root.Event("EVENTS_NEAR").Link(pins, EventPages.PinNear);
        root.Hearing(TownQuestList.CHANGE_SCENE_EVENT).Link(pins, EventPages.PinTurn);
        root.Event("EVENTS_BACK").Link(pins, EventPages.PinBack).Link(EventPages.PinLeft, root.To(null));
        chapters.Link(EventQuestList.PinChosen, pins, EventPages.PinQuests);
        chapters.Link(EventQuestList.PinTower, root.To(Towers.TowerRoom.Name));
        chapters.Link(EventQuestList.PinCrewTower, root.To(Towers.CrewTowerRoom.Name));

        var key = root.Popup(KeyQuestion, "Unlock");
        chapters.Link(EventQuestList.PinNeedsKey, key, "Create");
        quests.Link("Key in hand", key, "Create").Link("Closed", pins, EventPages.PinTurn);
        var unlock = key.Link("Unlock", root.Node<FlowNode_BtlComOpen>());
        unlock.Link("Success", pins, EventPages.PinQuests);
        unlock.Link("Failed", root.Message("sys.ANSWER_LOST")).Link("Done", pins, EventPages.PinTurn);
        Progress(unlock, unlock.OnBackPinIndex, pins, EventPages.PinTurn); // unlocked on another device meanwhile
        chapters.Link(EventQuestList.PinTooWeak, root.Popup(TooWeakForChapter), "Create");
        chapters.Link(EventQuestList.PinBeginnerLock, root.Node<FlowNode_MessageBoxNoTitle>(static n => (n.Text, n.richTag) = ("sys.EVENT_LESSONS_FIRST", true)), "Open");
        quests.Link(QuestListV2.PIN_OUT_COMBATPOWERQUEST_LOCK, root.Popup(TooWeakForQuest), "Create");
        quests.Link("Key missing", pins, EventPages.PinTurn);
        quests.Link("Nothing to play", pins, EventPages.PinTurn);

        // The day's free one may have been opened on another device, and then this one takes a key.
        var open = archives.Link(QuestArchiveListWindow.OUTPUT_PIN_QUEST_OPEN_CONFIRM, root.Node<FlowNode_ReqQuestArchivesList>(), "Request")
            .Link("Success", root.Popup(ArchiveQuestion, "Open"), "Create").Link("Open", root.Node<FlowNode_ReqQuestArchiveOpen>());
        open.Link("Success", pins, EventPages.PinTurn);
        var anew = root.Node<FlowNode_ReqQuestArchivesList>();
        open.Link(open.OnBackPinIndex, anew, "Request"); // opened on another device, or gone by now
        anew.Link("Success", pins, EventPages.PinTurn);
        archives.Link(QuestArchiveListWindow.OUTPUT_PIN_QUEST_OPENED_GO_CHALLENGE, pins, EventPages.PinQuests);
        archives.Link(QuestArchiveListWindow.OUTPUT_PIN_QUEST_CLOSED_ALREADY, root.Message("sys.QUEST_PERIOD_END")).Link("Done", pins, EventPages.PinTurn);

        archives.Link(QuestArchiveListWindow.OUTPUT_PIN_QUEST_OPEN_EVENT_DETAILS, Home.Account.PageOf(root, "sys.EVENT_PAGE", "ARCHIVE_AREA_URL", isVariable: true), "Create");

        quests.Link(QuestListV2.PIN_OUT_DIFF_CHANGE_NORMAL, root.PinsOf(preview), "Choose the next one");
        root.Node<FlowNode_OnQuestSelect>().Link(root.Node<FlowNode_QuestApCondNotifyPush>())
            .Link(FlowNode_QuestApCondNotifyPush.PIN_OUT_OUTPUT, root.PinsOf(preview), "Show the chosen one");

        // When a quest closed while the party was formed, others have opened.
        var changed = root.PinsOf(preview).Link(QuestPreview.PinOpen, Outing.Gate(root, RestorePoints.EventQuestList), "Create")
            .Link("Destroyed", root.Node<FlowNode_IsNeedReqBtlCom>());
        changed.Link(FlowNode_IsNeedReqBtlCom.PIN_OUTPUT_NOT_NEED, pins, EventPages.PinQuests);
        Progress(changed, FlowNode_IsNeedReqBtlCom.PIN_OUTPUT_NEED, pins, EventPages.PinQuests);

        // What is open here is asked for apart from the rest, which forgets it.
        void Progress(FlowNode from, PinRef output, FlowNode to, PinRef input)
        {
            var (place, near) = (root.Node<FlowNode_Location>(), root.Node<FlowNode_ReqBtlComGps>().Ignores("Reset to Title"));
            from.Link(output, root.Node<FlowNode_ReqBtlCom>(static n => n.FastRefresh = true).Ignores(Unheard.OfProgress)).Link("Success", place);
            place.Link(["Success", "Failed"], near, "Start");
            near.Link(["Success", 3], to, input);
        }
    }

    /// <summary>When those come that are not always there.</summary>
    private static GameObject Days(Image panel)
    {
        var list = Ui.Stack(panel, 6);
        Ui.Text(list, "Not every day", TextLook.Heading);
        foreach (var chapter in Changing().Where(static row => row["kind"] == "Daily"))
        {
            var entry = Ui.Stack(list, 0);
            Ui.Text(entry, chapter["name"], TextLook.Strong);
            Ui.Text(entry, string.Join(" · ", chapter.List("days")), TextLook.Small);
        }
        return list.GameObject;
    }

    /// <summary>The way to Pell's yard, as long as a beginner has lessons left there.</summary>
    private static void Lessons(Image panel)
    {
        var words = Ui.Text(panel, "Some of this opens after your lessons.", TextLook.Secondary).Hidden();
        var yard = panel.Node<FlowNode_SetGoToBeginnerQuest>();
        yard.Link(Missions.Ways.ToPage(panel, MissionPages.Page.Tips), "Set");
        var lessons = Ui.Button(panel, "To Pell’s yard", icon: Sign.Sword).Leads(yard, "SetTrue").GameObject.Add<TrainingArenaIcon>().Pins();
        lessons.Switches("Enabled", words, true);
        lessons.Switches("Disabled", words, false);
        panel.Node<FlowNode_Startup>().Link(lessons, "Refresh");
    }

    /// <summary>The same for all of them, day by day.</summary>
    private static GameObject Week(Image main)
    {
        const int row = 24;
        var week = Ui.Panel(main, Plate.Inset, 12, 0).Named("Week").GameObject.Add<WeekPlan>();
        var line = Ui.Line(week, 6, Align.UpperLeft);
        var chapters = Changing().OrderBy(static chapter => chapter["kind"] == "Daily").ThenBy(static chapter => chapter["name"]).ToArray();
        var names = Ui.Stack(line, 0);
        Ui.Text(names, "The week", TextLook.Heading).Size(height: row);
        foreach (var chapter in chapters) Ui.Text(names, chapter["name"], TextLook.Strong).Size(height: row);
        week.Today = [.. ((string[])["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"]).Select(Day)];
        return week.Hidden().GameObject;

        GameObject Day(string day)
        {
            var column = Ui.Stack(line, 0).Named(day).Size(width: 84);
            var today = Missions.MissionRoom.Chosen(column);
            Ui.Text(column, day, TextLook.Strong, Align.MiddleCenter).Size(height: row);
            foreach (var chapter in chapters)
                Ui.Icon(Ui.Line(column, 0, Align.MiddleCenter).Size(height: row), chapter.List("days").Contains(day) ? Emblem.Pip : Emblem.Pip_Empty, 16);
            return today;
        }
    }

    private static IEnumerable<Sheet.Row> Changing() => Sheet.Read("SideChapters").Rows.Where(static row => row.Find("days") is not null).Reverse();

    private static EventQuestList Chapters(Image main)
    {
        var view = Cards(main).Named("Chapters");
        var list = view.GameObject.Add<EventQuestList>();
        (list.RefreshOnStart, list.ScrollRect, list.ItemTemplate) = (false, view, Outing.Chooses(ChapterCard(view)));
        list.CautionText = Ui.Text(view.Transform.Find("View")!, "", TextLook.Heading, Align.MiddleCenter).Cover();
        list.Caution = list.CautionText.GameObject;
        list.EventQuestLock = Ui.Tag(view.Transform.Find("View")!, Align.UpperLeft, 13, -13, "Lessons first", sign: Sign.Lock).Hidden().GameObject;
        return list;
    }

    /// <summary>The card of a chapter that is dark below.</summary>
    [Tree(QuestChapterList.OWN_ENTRIES + "Deep")]
    private static GameObject DeepCard()
    {
        var card = ChapterCard(new GameObject("Cards", typeof(RectTransform)), Plate.Dark);
        card.Transform.SetParent(null, keepWorld: false);
        return Outing.Chooses(card);
    }

    /// <summary>A list of chapters, which stand taller while there are few.</summary>
    public static ScrollView Cards(EngineObject parent)
    {
        var list = Ui.List(parent, 3, Card);
        var grid = list.Content!.GameObject.Add<RoomyGrid>();
        (grid.Few, grid.FewColumns, grid.FewCell) = (3, 3, new(Card.X, 410));
        return list;
    }

    public static ChapterCard ChapterCard(EngineObject list, Plate plate = Plate.Card)
    {
        var card = Ui.Cell<ChapterCard>(list, plate).Named("Chapter");
        var scene = Ui.Image(card, Color.FromRgb(0x2A46A4)).Named("Scene").Cover(9, 9, 9, Card.Y - 147);
        scene.GameObject.Add<ClipArea>();
        card.Map = Ui.Picture(scene).Place(Align.MiddleCenter, 0, 0, Card.X - 18, 156);
        card.Foe = Ui.Picture(scene).Place(Align.LowerRight, 14, -8, 120, 135);
        var growing = scene.GameObject.Add<GrowingScene>();
        (growing.Picture, growing.Parts) = ((RectTransform)card.Map.Transform, [(RectTransform)card.Foe.Transform]);
        var tags = Ui.Stack(scene, 4).Place(Align.UpperLeft, 4, -4, 128, 30);
        Outing.Timer(card, tags);
        var padlock = Ui.Tag(scene, Align.UpperLeft, 4, -4, sign: Sign.Lock);
        (card.Lock, card.Keys) = (padlock.GameObject, Ui.Word(padlock));
        var gate = card.GameObject.Add<TowerLevelLock>();
        (gate.ShowLocked, gate.ConditionText) = (card.Lock, card.Keys);
        Needs(card, scene);
        card.Name = Ui.Text(card, "", TextLook.Heading).Place(Align.LowerLeft, 14, Card.Y - 174, Card.X - 28, 28);
        card.About = Ui.Text(card, "", TextLook.Small, Align.UpperLeft).Place(Align.LowerLeft, 14, Card.Y - 211, Card.X - 22, 38);
        var finds = Ui.Line(card, 4).Place(Align.LowerLeft, 14, 12, 180, 38);
        card.FindTemplate = Things.Item(finds, 38, counted: false).Hidden().GameObject;
        return card;
    }

    /// <summary>What a chapter asks for: a key, a strong crew, or patience until tomorrow.</summary>
    private static void Needs(ChapterCard card, Component scene)
    {
        var key = scene.GameObject.Add<KeyQuestBanner>();
        var tag = Ui.Tag(scene, Align.UpperLeft, 4, -4);
        key.Locked = Ui.Icon(tag, Sign.Lock, 18).GameObject;
        key.Icon = Ui.Picture(tag).Size(24, 24);
        key.Amount = Ui.Word(tag);
        Ui.Word(tag).Text = "/";
        (key.UseNum, key.IconRoot) = (Ui.Word(tag), tag.Hidden().GameObject);
        scene.GameObject.Add<CombatPowerQuestBanner>().CombatPowerLock = Ui.Tag(scene, Align.UpperLeft, 4, -4, "Too strong for you", sign: Sign.Lock).Hidden().GameObject;

        var tries = card.GameObject.Add<EventQuestBanner>();
        var counter = Ui.Tag(scene, Align.LowerLeft, 4, 4);
        tries.Lock = Ui.Icon(counter, Sign.Check, 17).GameObject;
        card.Tries = Ui.Word(counter);
        tries.Counter = counter.Hidden().GameObject;
    }

    private static QuestPreview QuestPage(Component screen, EventPages pages)
    {
        var page = Ui.Line(screen, 24, Align.UpperLeft).Named("Quests").Cover();
        pages.QuestPage = page.Hidden().GameObject;
        var left = Ui.Panel(page, Plate.Window, 24).Size(width: 540);
        var about = pages.About = left.GameObject.Add<ChapterCard>();
        about.Name = Ui.Text(Ui.Panel(left, Plate.Title, 0).Place(Align.UpperCenter, 0, 20, 400, 50), "", TextLook.Name, Align.MiddleCenter).Cover(16, 0, 16, 2);
        Ui.Space(left).Size(height: 12);
        pages.Quests = QuestLists.List(left);
        pages.Quests.ListID = 0;
        var foot = Ui.Line(Ui.Panel(left, Plate.Inset, 16)).Size(height: 44);
        about.About = Ui.Text(foot, "", TextLook.Body).Grow();
        about.Tries = Ui.Text(foot, "", TextLook.Strong, Align.MiddleRight);
        Outing.Timer(left, foot);
        pages.Tips = SagaRooms.Help(foot, left.GameObject);
        return QuestLists.Preview(Ui.Panel(page, Plate.Window, 24), pages.Quests);
    }
}
