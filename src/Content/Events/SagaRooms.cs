using Content.Home;
using Content.Missions;
using Content.Parties;
using Content.Quests;
using Content.Screens;
using Content.Summons;

namespace Content.Events;

/// <summary>The rooms of the events with rules of their own.</summary>
internal static partial class SagaRooms
{
    public const string Advance = "Sagas", Genesis = "OldDays", Points = "Tally", Ordeals = "Ordeals";

    [Scene(Advance)]
    private static GameObject[] AdvanceScene() => [Map(Advance, "Sagas", genesis: false)];

    [Scene(Genesis)]
    private static GameObject[] GenesisScene() => [Map(Genesis, "The old days", genesis: true)];

    /// <summary>Forgets which event and stage the player looked at, so that the rooms open with all.</summary>
    public static FlowNode Forgets(this EngineObject on) => on.Node<FlowNode_AdvanceCacheClear>(static n => n.GlobalVarsClear = true);

    /// <summary>Has the battle's result show what a boss left, or the points.</summary>
    public static void AfterBattle(GameObject hud, FlowNode result)
    {
        var kind = result.Link(hud.Node<FlowNode_Delay>(static n => n.Timer = 0.6f), "Start").Link("Finished", hud.Node<FlowNode_EventResult>());
        kind.Link(FlowNode_EventResult.PIN_SPOILS, hud.Popup(Spoils), "Create");
        kind.Link(FlowNode_EventResult.PIN_POINTS, hud.Opener(Score), "Create");
    }

    private static GameObject Map(string name, string title, bool genesis)
    {
        var root = Rooms.Root(name);
        string back = name.ToUpperInvariant() + "_BACK";
        var screen = Outing.Screen(root, title, back);
        var selector = Selector(root, screen, genesis);
        var top = Top(root, screen, genesis);
        var sheet = Ui.Panel(screen, Plate.Window, 24, 8).Named("Map");
        QuestEventMap map = genesis ? root.Add<GenesisQuestEventMap>() : root.Add<AdvanceQuestEventMap>();
        map.Page = sheet.Hidden().GameObject;
        var head = Ui.Line(sheet, 16);
        map.ChapterTitle = Ui.Text(head, "", TextLook.Title);
        if (!genesis) Ui.Text(head, "", TextLook.Secondary).Shows(ParameterTypes.ADVANCE_EVENT_PERIOD_CURRENT);
        Ui.Space(head);
        map.ButtonDifficulty = Ui.Tabs(head, "Normal", "Elite", "Extra");
        foreach (var tab in map.ButtonDifficulty) tab.WhyNot("Win every stage of the difficulty before it first.");
        map.mRefScrollRect = Trail(Ui.Panel(sheet, Plate.Inset, 0).Grow(1, 1));
        map.mRefQuestSymbol = Symbol(map.mRefScrollRect.Content!);
        var foot = Ui.Line(sheet, 24);
        var count = Ui.Stack(foot, 4).Size(width: 260);
        Ui.Text(count, "Stars", TextLook.Secondary);
        (map.StarPointCurrent, map.StarPointGauge) = (Ui.Text(count, "", TextLook.KeyNumber), Ui.Gauge(count, GaugeKind.Experience, 0, 1, thin: true).Grow());
        map.StarMarkTemplate = (RectTransform)Ui.Icon(map.StarPointGauge, Emblem.Star, 20).Named("Mark").Place(Align.MiddleLeft, -10, 0, 20, 20).Hidden().Transform;
        map.StarRewardIconTemplate = Step(Ui.Row<EventRewardStep>(Ui.Line(foot, 10).Grow(), 84).Size(width: 240));
        map.CollectAllButton = Ui.Button(foot, "Collect all", ButtonKind.Yolk).Named("CollectAll").Size(width: 180).Click(map.CollectAllStarRewards).WhyNot("Nothing to collect yet.");

        var (pins, about, events) = (root.PinsOf(map), root.PinsOf(top), root.PinsOf(selector));
        var news = Own<FlowNode_GenesisQuestOpenPopup, FlowNode_AdvanceQuestOpenPopup>();
        var place = Own<FlowNode_GenesisEventTopSceneSelect, FlowNode_AdvanceEventTopSceneSelect>();
        var (over, locks) = (root.Message("sys.QUEST_PERIOD_END"), root.Message("sys.EVENT_KEY_END"));
        root.Node<FlowNode_Startup>().Link(Progress()).Link("Success", place);
        place.Link(MapEventTopSceneSelect.PIN_OUT_TOP, events, MapEventSelector.PIN_IN_START);
        place.Link(MapEventTopSceneSelect.PIN_OUT_EVENT, about, MapEventTop.PIN_IN_INIT);
        place.Link(MapEventTopSceneSelect.PIN_OUT_STAGE, pins, QuestEventMap.PIN_INIT);
        place.Link(MapEventTopSceneSelect.PIN_OUT_STAGE, news);
        place.Link(MapEventTopSceneSelect.PIN_OUT_QUEST_OUT_OF_PERIOD, over);
        place.Link(MapEventTopSceneSelect.PIN_OUT_QUEST_KEY_CLOSED, locks);
        foreach (var end in new[] { over, locks }) end.Link("Done", events, MapEventSelector.PIN_IN_START);
        root.Event(back).Link(pins, MapEventPage.PIN_BACK).Link(MapEventPage.PIN_NOT_OPEN, about, MapEventPage.PIN_BACK);
        var leaving = root.Forgets();
        leaving.Link(root.To(null));
        pins.Link(MapEventPage.PIN_LEFT, about, MapEventTop.PIN_IN_INIT).Link(MapEventPage.PIN_LEFT, events, MapEventSelector.PIN_IN_START)
            .Link(MapEventSelector.PIN_OUT_SELECTED, about, MapEventTop.PIN_IN_INIT).Link(MapEventTop.PIN_STAGES, pins, QuestEventMap.PIN_INIT);
        if (genesis)
        {
            about.Link(MapEventPage.PIN_NOT_OPEN, leaving);
        }
        else
        {
            about.Link(MapEventPage.PIN_NOT_OPEN, events, AdvanceEventSelector.PIN_IN_BUTTON_BACK).Link(AdvanceEventSelector.PIN_OUT_BACK_TO_HOME, leaving);
            events.Link(AdvanceEventSelector.PIN_OUTPUT_TO_EVENTLIST, root.To(EventRoom.Name));
            var unlock = events.Link(AdvanceEventSelector.PIN_OUTPUT_ONCLICK_LOCKED_KEY, root.Popup(EventRoom.KeyQuestion, "Unlock"), "Create")
                .Link("Unlock", root.Node<FlowNode_BtlComOpen>());
            unlock.Link("Success", events, MapEventSelector.PIN_IN_START);
            unlock.Link("Failed", root.Message("sys.ANSWER_LOST")).Link("Done", events, MapEventSelector.PIN_IN_START);
        }
        var locked = Own<FlowNode_GenesisBossExtraLockPopup, FlowNode_AdvanceBossExtraLockPopup>();
        var state = Own<FlowNode_ReqGenesisRaidboss, FlowNode_ReqAdvanceRaidboss>();
        foreach (var page in new[] { pins, about })
        {
            page.Link(MapEventPage.PIN_CLOSED, over);
            page.Link(MapEventPage.PIN_KEY_CLOSED, locks);
            page.Link(MapEventPage.PIN_BOSS_LOCKED, locked);
            page.Link(MapEventPage.PIN_BOSS, state);
        }
        var mode = Own<FlowNode_GenesisSelectMode, FlowNode_AdvanceSelectMode>();
        mode.Link(pins, MapEventPage.PIN_REFRESH);
        foreach (var (i, tab) in map.ButtonDifficulty.Index()) tab.Heard(map, $"{name.ToUpperInvariant()}_MODE{i}").Link(mode, i + 1);

        // What a victory may open is noted before the battle, and told after it.
        var gate = Outing.Gate(root, genesis ? RestorePoints.GenesisStage : RestorePoints.AdvanceStage, over);
        foreach (var page in new[] { pins, about }) gate.Link("Destroyed", page, MapEventPage.PIN_REFRESH);
        var (stage, boss) = (root.Popup(Stage, "Go"), root.Popup(genesis ? OldBoss : Boss, "Go"));
        var (opensMore, opensBoss, opensSkips) = genesis
            ? (PlayerPrefsUtility.PREFS_KEY_GENESIS_DIFF_OPEN_QUEST_CACHE, PlayerPrefsUtility.PREFS_KEY_GENESIS_BOSS_OPEN_QUEST_CACHE, PlayerPrefsUtility.PREFS_KEY_GENESIS_SKIP_OPEN_QUEST_CACHE)
            : (PlayerPrefsUtility.PREFS_KEY_ADVANCE_DIFF_OPEN_QUEST_CACHE, PlayerPrefsUtility.PREFS_KEY_ADVANCE_BOSS_OPEN_QUEST_CACHE, PlayerPrefsUtility.PREFS_KEY_ADVANCE_SKIP_OPEN_QUEST_CACHE);
        pins.Link(QuestEventMap.PIN_STAGE, stage, "Create").Link("Go", genesis
            ? Noting<FlowNode_GenesisSelectedQuestIsCond>(opensMore, Noting<FlowNode_GenesisSelectedQuestIsBossOpen>(opensBoss, gate, "Create"), "In")
            : Noting<FlowNode_AdvanceSelectedQuestIsCond>(opensMore, Noting<FlowNode_AdvanceSelectedQuestIsBossOpen>(opensBoss, gate, "Create"), "In"));
        state.Link("Success", boss, "Create").Link("Go", genesis
            ? Noting<FlowNode_GenesisSelectedQuestIsSkipOpen>(opensSkips, gate, "Create") : Noting<FlowNode_AdvanceSelectedQuestIsSkipOpen>(opensSkips, gate, "Create"));
        Forgets(news, opensMore, opensBoss, opensSkips);

        // Whoever comes from a boss is before it again, once he has read what is new.
        var afterBoss = Own<FlowNode_GenesisQuestOpenPopup, FlowNode_AdvanceQuestOpenPopup>();
        place.Link(MapEventTopSceneSelect.PIN_OUT_BOSS, about, MapEventTop.PIN_IN_INIT);
        place.Link(MapEventTopSceneSelect.PIN_OUT_BOSS, afterBoss);
        Forgets(afterBoss, opensMore, opensBoss, opensSkips).Link(1, state);
        var claim = pins.Link(QuestEventMap.PIN_STAR_REWARD, root.Popup(genesis ? OldStars : Stars, "Receive"), "Create")
            .Link("Receive", Own<FlowNode_ReqGenesisRewardStarMission, FlowNode_ReqAdvanceRewardStarMission>(), "Request");
        pins.Link(QuestEventMap.PIN_ALL_STAR_REWARDS, claim, MapEventRewardNode.PIN_ALL);
        Paid(root, claim, pins, MapEventPage.PIN_REFRESH);
        claim.Link(((FlowNode_Network)claim).OnBackPinIndex, Progress()).Link("Success", pins, MapEventPage.PIN_REFRESH); // collected on another device meanwhile
        foreach (var request in new[] { state, claim }) request.Link("NotOpen", over);
        return root;

        FlowNode Progress() => root.Node<FlowNode_ReqBtlCom>(n => (n.GetGenesisProgress, n.GetAdvanceProgress) = (genesis, !genesis)).Ignores(Unheard.OfProgress);

        FlowNode Own<TGenesis, TAdvance>() where TGenesis : FlowNode where TAdvance : FlowNode => genesis ? root.Node<TGenesis>() : root.Node<TAdvance>();
    }

    /// <summary>Keeps the chosen quest's name under a setting, if winning it may bring news, and goes on. Input 1 of the answer begins that.</summary>
    private static SelectedQuestTest Noting<TTest>(string setting, FlowNode next, PinRef pin) where TTest : SelectedQuestTest
    {
        var test = next.Node<TTest>();
        var save = test.Link(SelectedQuestTest.PIN_OUT_TRUE, test.Node<FlowNode_SaveSelectedQuestId>(n => n.mKeyName = setting));
        save.Link(FlowNode_SaveSelectedQuestId.PIN_OUT_SUCCESS, next, pin);
        save.Link(FlowNode_SaveSelectedQuestId.PIN_OUT_FAILED, next, pin);
        test.Link(SelectedQuestTest.PIN_OUT_FALSE, next, pin);
        return test;
    }

    /// <summary>News that were told are not told again.</summary>
    /// <returns>The last step. Its output 1 goes on.</returns>
    private static FlowNode Forgets(FlowNode news, params string[] settings)
    {
        var (told, output) = (news, QuestOpenPopup.PIN_OUT);
        foreach (string setting in settings) (told, output) = (told.Link(output, told.Node<FlowNode_PlayerPrefs>(n => (n.mType, n.mName) = (FlowNode_PlayerPrefs.Type.Delete, setting))), 1);
        return told;
    }

    private static MapEventTop Top(GameObject root, RectTransform screen, bool genesis)
    {
        MapEventTop top = genesis ? root.Add<GenesisChapterTop>() : root.Add<AdvanceEventTop>();
        var sheet = Ui.Panel(screen, Plate.Window, 24, 16).Named("About");
        top.Page = sheet.Hidden().GameObject;
        var head = Ui.Line(sheet, 16);
        (top.Title, top.About) = (Ui.Text(head, "", TextLook.Title), Ui.Text(head, "", TextLook.Body).Grow());
        Help(head, root);
        top.BoxButton = Ui.Button(head, "sys.EVENT_DIP", ButtonKind.Cobalt, ButtonSize.Small, Sign.Gift).Named("Barrels").Size(height: 42).Leads(root.Popup(LuckyDip.OfEvent), "Create");
        top.BossButtonTemplate = BossButton(Ui.Line(Ui.Panel(sheet, Plate.Inset, 20).Grow(1, 1), 20, Align.MiddleCenter).Grow(1, 1));
        var foot = Ui.Line(sheet, 16, Align.MiddleRight);
        Ui.Text(foot, "The trail lets the bosses out. Whoever follows it collects stars.", TextLook.Secondary).Grow();
        Ui.Button(foot, "To the trail", ButtonKind.Yolk, ButtonSize.Main, Sign.Flag).Size(width: 280).Click(top.OpenStages);
        return top;
    }

    private static GameObject BossButton(Component line)
    {
        var body = Ui.Panel(line, Plate.Card, 0).Named("Boss").Size(372, 378);
        var (boss, events) = (body.GameObject.Add<MapEventBossButton>(), body.GameObject.Add<ListItemEvents>());
        var card = boss.Card = body.GameObject.Add<ChapterCard>();
        card.Map = Ui.Picture(body).Place(Align.UpperCenter, 0, -14, 344, 200);
        card.Foe = Ui.Picture(body).Place(Align.UpperCenter, 0, 4, 210, 236);
        card.Name = Ui.Text(body, "", TextLook.Name, Align.MiddleCenter).Place(Align.UpperCenter, 0, -234, 350, 30);
        boss.Difficulty = Ui.Text(body, "", TextLook.Secondary, Align.MiddleCenter).Place(Align.UpperCenter, 0, -264, 344, 22);
        boss.RewardTemplate = Things.Gift(Ui.Line(body, 6, Align.MiddleCenter).Place(Align.UpperCenter, 0, -290, 344, 50), 48).Hidden().GameObject;
        boss.Tickets = Ui.Text(body, "", TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 14, 344, 20);
        boss.Lock = Ui.Tag(body, Align.UpperLeft, 18, -18, "Locked", sign: Sign.Lock).GameObject;
        Ui.Press(body).Click(events.Select);
        return body.Hidden().GameObject;
    }

    [Tree("UI/SagaStars")]
    private static GameObject Stars() => Stars<AdvanceStarRewardWindow>("SagaStars");

    [Tree("UI/OldStars")]
    private static GameObject OldStars() => Stars<GenesisStarRewardWindow>("OldStars");

    private static GameObject Stars<TWindow>(string name) where TWindow : MapEventStarRewardWindow
    {
        var window = Ui.Dialog<TWindow>(name);
        Ui.Header(window, "For your stars", exit: "Closed");
        window.mBodyText = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter);
        window.mRewardIconTemplate = Things.Gift(Ui.Line(window, 12, Align.MiddleCenter)).Explained().Hidden().GameObject;
        string receive = name.ToUpperInvariant() + "_RECEIVE";
        var button = Ui.Button(Ui.Footer(window), "", ButtonKind.Yolk).Named("Receive").Size(width: 240).Click(receive);
        (window.mReceiveButton, window.mButtonText) = (button, button.InChildren<Label>());
        window.Event(receive).Link(window.Exit("Receive"));
        return window.GameObject;
    }

    private static MapEventSelector Selector(GameObject root, RectTransform screen, bool genesis)
    {
        var page = Ui.Line(screen, 24, Align.UpperLeft).Named("Events").Cover();
        var about = Ui.Panel(page, Plate.Window, 20).Size(width: 300);
        if (genesis) Outing.Host(about, "orin", "How the world was laid. There are footnotes.");
        else Outing.Host(about, "linya", "Each trail ends at something large. I counted.");
        foreach (var (sign, text) in new[] { (Sign.Star, "Each stage has three stars."), (Sign.Gift, "Stars bring presents."), (Sign.Crown, "The last stage lets the boss out. It comes back stronger, and pays each time.") })
        {
            var line = Ui.Line(about);
            Ui.Icon(line, sign, 24);
            Ui.Text(line, text, TextLook.Secondary).Grow();
        }
        if (genesis)
        {
            var season = Ui.Line(about);
            Ui.Icon(season, Sign.Clock, 24);
            Ui.Text(season, "", TextLook.Secondary).Grow().Shows(ParameterTypes.GENESIS_CHAPTER_PERIOD);
        }
        MapEventSelector selector = genesis ? root.Add<GenesisChapterSelector>() : root.Add<AdvanceEventSelector>();
        var list = EventRoom.Cards(Ui.Panel(page, Plate.Window, 24));
        var card = EventRoom.ChapterCard(list);
        if (genesis)
        {
            var (item, mark) = (card.GameObject.Add<GenesisChapterSelectorItem>(), Ui.Tag(card.Map!.Transform.Parent!, Align.UpperLeft, 4, -4, sign: Sign.Lock));
            (item.GoLock, item.Reason) = (mark.GameObject, Ui.Word(mark));
        }
        (selector.Window, selector.SelBaseItem) = (page.Hidden().GameObject, Outing.Chooses(card));
        Ui.Empty(list, "Nothing is going on just now.");
        return selector;
    }

    /// <summary>Opens the page that the screen has on the game's site.</summary>
    public static WebHelpButton Help(EngineObject line, GameObject screen, string words = "Tips")
    {
        var button = Ui.Button<WebHelpButton>(line, words, size: ButtonSize.Small, icon: Sign.Book);
        button.Target = screen;
        return button;
    }

    private static void Paid(GameObject root, FlowNode claim, FlowNode list, int refresh)
    {
        claim.Link("Success", root.Popup(Things.Window), "Create");
        claim.Link("Success", root.Updates(), "Update").Link(list, refresh);
    }

    /// <summary>A way from left to right that scrolls once it is longer than the land.</summary>
    private static ScrollView Trail(Image land)
    {
        var trail = Ui.Image(land, Color.Clear).Named("Trail").Cover(12, 0, 12, 0).GameObject.Add<ScrollView>();
        var view = Ui.Make<RectTransform>(trail, "View").Cover();
        view.GameObject.Add<ClipArea>();
        var row = Ui.Line(view, 14, Align.MiddleCenter);
        var content = (RectTransform)row.Transform;
        content.AnchorMin = new(0.5f, 0);
        content.AnchorMax = new(0.5f, 1);
        content.Pivot = new(0.5f, 0.5f);
        content.SizeDelta = default;
        row.GameObject.Add<SizeFitter>().Horizontal = FitMode.Preferred;
        var path = (RectTransform)Ui.Image(content, Skin.Line).Named("Path").Cover().Transform;
        path.AnchorMin = new(0, 0.5f);
        path.AnchorMax = new(1, 0.5f);
        path.SizeDelta = new(-240, 8);
        path.AnchoredPosition = default;
        (trail.Vertical, trail.ViewArea, trail.Content) = (false, view, content);
        return trail;
    }

    private static GameObject Symbol(Component path)
    {
        var place = Ui.Make<RectTransform>(path, "Stage").Size(270, 360);
        var (symbol, events) = (place.GameObject.Add<QuestMapSymbol>(), place.GameObject.Add<ListItemEvents>());
        var body = Ui.Panel(place, Plate.Card, 0).Named("Card").Place(Align.MiddleCenter, 0, 0, 264, 250);
        (symbol.Body, symbol.Swing, symbol.Next) = ((RectTransform)body.Transform, 48, MissionRoom.Chosen(body));
        var card = symbol.Card = body.GameObject.Add<ChapterCard>();
        card.Map = Ui.Picture(body).Place(Align.UpperCenter, 0, -12, 240, 140);
        card.Foe = Ui.Picture(body).Place(Align.UpperCenter, 0, 8, 150, 168);
        symbol.BossMark = card.Foe.GameObject;
        card.Name = Ui.Text(body, "", TextLook.Heading, Align.MiddleCenter).Place(Align.UpperCenter, 0, -158, 250, 30);
        symbol.Stars = [.. Enumerable.Range(-1, 3).Select(i =>
        {
            var star = Ui.Image<ImageArray>(body).Named("Star").Place(Align.LowerCenter, 38 * i, 26, 32, 32);
            star.Images = [Skin.Of(Emblem.Star_Empty), Skin.Of(Emblem.Star)];
            return star;
        })];
        symbol.BossNote = Ui.Text(body, "sys.EVENT_MAP_BOSS_STARS", TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 8, 250, 18).Hidden().GameObject;
        symbol.Lock = Ui.Tag(body, Align.UpperLeft, 14, -14, "Locked", sign: Sign.Lock).GameObject;
        symbol.Cursor = Ui.Icon(body, Sign.Down, 40).Named("Cursor").Place(Align.UpperCenter, 0, 30, 40, 40)
            .Plays(new MotionGraph().State("pointing", new MotionClip().Move(default, new(0, 8), 0.5f).Move(new(0, 8), default, 0.5f, begin: 0.5f), loop: true)).Hidden().GameObject;
        Ui.Press(body).Click(events.Select);
        return place.Hidden().GameObject;
    }

    private static GameObject Step(EventRewardStep step)
    {
        step.Named("Step").Due = MissionRoom.Chosen(step);
        step.Need = Ui.Text(step, "", TextLook.Heading).Grow();
        step.GiftTemplate = Things.Gift(Ui.Line(step, 6), 56).Hidden().GameObject;
        var check = Ui.Icon(step, Sign.Check, 28);
        (check.Color, step.Received) = (Skin.Copper, check.GameObject);
        return Outing.Chooses(step);
    }

    private static GameObject QuestRow(ScrollView list, bool chosen)
    {
        var card = Ui.Row<ChapterCard>(list, 112).Named("Quest");
        if (chosen) MissionRoom.Chosen(card);
        card.Map = Ui.Picture(card).Size(150, 88);
        var texts = Ui.Stack(card, 2).Grow();
        (card.Name, card.Tries, card.Lock) = (Ui.Text(texts, "", TextLook.Name), Ui.Text(texts, "", TextLook.Secondary), Ui.Icon(card, Sign.Lock, 30).GameObject);
        return Outing.Chooses(card);
    }

    [Tree("UI/SagaStage")]
    private static GameObject Stage()
    {
        var window = Ui.Dialog<CanvasGroup>("SagaStage", WindowSize.Medium);
        var difficulty = Ui.Header(window, "Normal", exit: "Closed"); // the picture bears the name
        var preview = QuestLists.Preview(Ui.Panel(window, Plate.None, 0).Grow(1, 1), null);
        preview.Difficulty = difficulty;
        var pins = window.GameObject.PinsOf(preview);
        window.Node<FlowNode_Startup>().Link(pins, "Show the chosen one");
        pins.Link(QuestPreview.PinOpen, window.Exit("Go"));
        return window.GameObject;
    }

    [Tree("UI/SagaBoss")]
    private static GameObject Boss() => Boss<AdvanceBossInfo>("SagaBoss", ParameterTypes.ADVANCE_BOSS_NAME);

    [Tree("UI/OldBoss")]
    private static GameObject OldBoss() => Boss<GenesisBossInfo>("OldBoss", ParameterTypes.GENESIS_BOSS_NAME);

    /// <param name="first">The first of the values of its kind of event. Those of both kinds stand in the same order.</param>
    private static GameObject Boss<TInfo>(string name, ParameterTypes first) where TInfo : MapEventBossInfo
    {
        var window = Ui.Dialog<TInfo>(name, WindowSize.Medium);
        window.mChapterTitle = Ui.Header(window, "Boss", exit: "Closed");
        var sides = Ui.Line(window, 24).Grow(1, 1);
        var looks = Ui.Stack(sides, 4).Size(width: 280);
        Ui.Picture(looks).Size(280, 315).Shows(Value(ParameterTypes.ADVANCE_BOSS_IMAGE));
        Ui.Text(looks, "", TextLook.Secondary, Align.MiddleCenter).Shows(Value(ParameterTypes.ADVANCE_BOSS_NAME));
        var about = Ui.Stack(sides, 8).Grow();
        var title = Ui.Line(about, 10);
        Ui.Icon(title, Emblem.Element_None, 34).Shows(Value(ParameterTypes.ADVANCE_BOSS_ELEMENT));
        Ui.Text(title, "", TextLook.Title).Grow().Shows(ParameterTypes.QUEST_NAME);
        Help(title, window.GameObject);
        var round = Ui.Line(about, 6).Shows(Value(ParameterTypes.ADVANCE_BOSS_IS_LAP_BOSS));
        Ui.Text(round, "It comes back stronger each time. Round", TextLook.Secondary);
        Ui.Text(round, "", TextLook.Strong).Shows(Value(ParameterTypes.ADVANCE_BOSS_LAP_COUNT));
        Ui.Gauge(about).Grow().Shows(Value(ParameterTypes.ADVANCE_BOSS_HP_GAUGE));
        var health = Ui.Line(about, 6);
        Ui.Text(health, "", TextLook.Number).Shows(Value(ParameterTypes.ADVANCE_BOSS_HP_CURRENT));
        Ui.Text(health, "/", TextLook.Secondary);
        Ui.Text(health, "", TextLook.Number).Shows(Value(ParameterTypes.ADVANCE_BOSS_HP_MAX));
        Ui.Text(about, "Its wounds last until it is beaten. Then it leaves:", TextLook.Body);
        window.mRewardIcon = Things.Gift(Ui.Line(about, 8), 64).Hidden().GameObject;
        Ui.Text(about, "Stars", TextLook.Heading);
        for (int i = 0; i < 3; i++) Values.Mission(about, i);
        window.mUseTicketNum = Ui.Text(about, "", TextLook.Strong);
        string go = name.ToUpperInvariant() + "_GO";
        Ui.Button(Ui.Footer(window), "Fight", ButtonKind.Yolk).Named("Call it out").Size(width: 240).Click(go).Shows(Value(ParameterTypes.ADVANCE_BOSS_CHALLENGE_BUTTON));
        window.Event(go).Link(window.Exit("Go"));
        return window.GameObject;

        ParameterTypes Value(ParameterTypes advance) => first + (advance - ParameterTypes.ADVANCE_BOSS_NAME);
    }

    /// <summary>What a boss left.</summary>
    [Tree("UI/SagaSpoils")]
    private static GameObject Spoils()
    {
        var window = Things.Received("SagaSpoils", out var foot);
        window.GameObject.Add<MapEventResult>().GoShare = Ui.Button(foot, "Tell others", icon: Sign.Flag).Size(width: 220)
            .Leads(window.GameObject.Popup(Share), "Create").Hidden().GameObject;
        return window.GameObject;
    }

    [Tree("UI/SagaShare")]
    private static GameObject Share()
    {
        var window = Ui.Dialog<MapEventShare>("SagaShare", WindowSize.Small);
        Ui.Header(window, "Tell others", exit: "Closed");
        window.Picture = Ui.Picture(Ui.Line(window, align: Align.MiddleCenter)).Size(260, 292);
        window.Words = Ui.Text(window, "", TextLook.Name, Align.MiddleCenter);
        var (foot, share) = (Ui.Footer(window), window.Node<FlowNode_ShareScreenshot>(n => n.Words = window.Words));
        Ui.Button(foot, "Copy the words").Heard(window, "SAGASHARE_WORDS").Link(share, "ShareText");
        Ui.Button(foot, "With a picture", ButtonKind.Yolk).Heard(window, "SAGASHARE_PICTURE").Link(share, "ShareScreenshot");
        share.Link(window.Message("sys.EVENT_BOSS_TOLD"));
        return window.GameObject;
    }

    [Scene(Ordeals)]
    private static GameObject[] OrdealScene()
    {
        var root = Rooms.Root(Ordeals);
        var screen = Outing.Screen(root, "Ordeals", Rooms.Return);
        var list = root.Add<OrdealQuestList>();
        var left = Ui.Panel(screen, Plate.Window, 24, 8).Size(width: 520);
        list.ItemTemplate = ChapterTab(left, 228);
        var quests = Ui.List(left, gap: 8);
        list.ItemQuestTemplate = QuestRow(quests, chosen: true);
        Ui.Empty(quests, "No ordeal is open just now.");
        list.BossText = Outing.Host(left, "elspeth", "", 180);
        list.BossImage = Ui.Picture(left.Transform.Find("Speaker")!.Find("Host")!).Place(Align.UpperRight, 0, 0, 160, 180);
        var right = Ui.Panel(screen, Plate.Window, 24, 12);
        var rule = Ui.Line(right, 16);
        Ui.Text(rule, "When a party falls, the next takes over. Nobody goes twice.", TextLook.Body).Grow();
        Help(rule, root);
        var team = Ui.Row<OrdealTeamPanel>(Ui.List(right, gap: 10), 140).Named("Team");
        var texts = Ui.Stack(team, 2).Size(width: 150);
        (team.TeamName, team.TotalCombatPower) = (Ui.Text(texts, "", TextLook.Name), Arena.Stands.Power(texts));
        var members = Ui.Line(team, 14);
        team.UnitTemplate = UnitParts.Face(members, 82).Hidden().GameObject;
        var lent = Ui.Line(team, 0, Align.MiddleRight).Size(width: 90);
        Ui.Tag(UnitParts.Face(lent, 82), Align.LowerCenter, 0, -4, "Lent");
        team.SupportSlot = lent.Hidden().GameObject;
        (team.Empty, list.TeamPanelTemplate) = (Ui.Text(team, "Choose who goes", TextLook.Secondary).GameObject, Outing.Chooses(team));
        var foot = Ui.Line(right, 24, Align.LowerRight);
        var stars = Ui.Stack(foot, 0).Grow();
        for (int i = 0; i < 3; i++) Values.Mission(stars, i);
        Ui.Space(stars).Size(height: 14);
        Ui.Text(stars, "Rewards", TextLook.Heading);
        var below = Ui.Line(stars, 16);
        (list.Finds, list.Campaigns) = (QuestLists.Finds(below, 48, 5), Campaigns.AddTo(below));
        list.StartButton = Ui.Button(foot, "Start", ButtonKind.Yolk, ButtonSize.Main).Size(width: 240).Click(list.StartQuest).WhyNot("Every party needs somebody who may go.");

        var pins = list.Pins();
        root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_ReqBtlCom>().Ignores(Unheard.OfProgress)).Link("Success", pins, OrdealQuestList.PIN_LOAD_TEAM);
        var party = root.PartyWindow(PartyWindow2.EditPartyTypes.Ordeal).SubPins(Teams, "BACK");
        party.EnableTeamAssign = FlowNode_PartyWindow.TriBool.True;
        pins.Link(OrdealQuestList.PIN_EDIT, party, "Create").Link("BACK", party, "Destroy").Link("Destroyed", pins, OrdealQuestList.PIN_LOAD_TEAM);
        var start = Arena.Stands.Start(root, RestorePoints.Ordeal);
        pins.Link(OrdealQuestList.PIN_GO, root.Node<FlowNode_ReqOrdealPartyUpdate>()).Link("Success", start, FlowNode_StartQuest.PIN_IN_LOAD_ORDEAL);
        return [root];
    }

    [Tree("UI/OrdealTeams")]
    private static GameObject Teams() => Party.OnlyForms(Party.Build<PartyWindow2>("OrdealTeams")).GameObject;
}
