using Content.Home;
using Content.Parties;

namespace Content.Quests;

/// <summary>Everybody's shards in one place: mark the quests, and skip them all at once.</summary>
internal static class BookmarkRoom
{
    public const string Name = "Bookmarks";

    private const string QuestChosen = "BOOKMARKS_QUEST";

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var screen = Outing.Screen(root, "Shard round", "BOOKMARKS_BACK", savesOnLeaving: true);
        var marks = root.Add<QuestBookmarkWindow>();
        var left = Ui.Panel(screen, Plate.Window, 24);
        var head = Ui.Line(left);
        marks.mDisplayToggle = Ui.Toggle(head, "Only marked ones");
        marks.mDisplayToggle.Transform.Parent!.Grow();
        marks.TextCheckQuestNum = Ui.Text(head, "", TextLook.Number);
        (marks.CheckQuestLessColor, marks.CheckQuestOverColor) = (Skin.Ink, Skin.Iron);
        marks.MarkAll = Ui.Button(head, "Mark all", size: ButtonSize.Small).Or(ButtonKind.Yolk, ButtonSize.Small).Click(marks.UnitCheckAll)
            .WhyNot("There is nothing more to mark. Quests can be skipped once they are won with all their stars.");
        marks.FilterMark = Ui.IsOn(Ui.Button(head, "Filter", size: ButtonSize.Small).Click("BOOKMARKS_FILTER"));
        marks.BookmarkNotFoundText = Ui.Text(left, "No quest fits.", TextLook.Heading, Align.MiddleCenter).Cover().Hidden().GameObject;
        marks.ItemTemplate = Panel(Ui.List(left, 2, new(424, 112), 10));

        var right = Ui.Panel(screen, Plate.Window, 24, 10).Size(width: 330);
        Outing.Host(right, "linya", "Tick them off. I’ll do the counting.", 170);
        Ui.Text(right, "Times for each", TextLook.Heading);
        var times = Ui.Tabs(right, "×1", "×2", "×3");
        var menu = root.Add<QuestBookmarkBulkMenuWindow>();
        (menu.window, menu.ButtonList) = (marks, [.. Enumerable.Reverse(times)]);
        var costs = Ui.Panel(right, Plate.Inset, 12, 6);
        (marks.TextSkipAPCount, marks.TextBulkSkipCount) = (Skips.Cost(costs, Skin.Of(Emblem.Cup), "Stamina"), Skips.Cost(costs, null, "Tickets"));
        Ui.Space(right);
        marks.ButtonBundleStart = Ui.Button(right, "Skip all", ButtonKind.Yolk, ButtonSize.Main).Grow().Click(marks.OnButtonBundleStartClick)
            .WhyNot("Tick a quest first. Each skip takes stamina and a ticket.");
        Graph(root, marks.Pins());
        return [root];
    }

    private static void Graph(GameObject root, FlowNode_GameObject pins)
    {
        root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_ReqBtlCom>().Ignores(Unheard.OfProgress))
            .Link("Success", root.Node<FlowNode_ReqQuestBookMarkFavorite>()).Link("Success", pins, QuestBookmarkWindow.PIN_INPUT_INIT);
        root.Event("BOOKMARKS_BACK").Link(root.Node<FlowNode_ReqQuestBookMarkSet>()).Link("Success", root.To("QuestList"));
        root.Event("BOOKMARKS_FILTER").Link(pins, QuestBookmarkWindow.PIN_INPUT_OPEN_FILTER)
            .Link(QuestBookmarkWindow.PIN_OUTPUT_FILTER_WINDOW, root.Opener(Filter), "Create").Link("Destroyed", pins, QuestBookmarkWindow.PIN_INPUT_CLOSE_FILTER);
        var chosen = pins.Link(QuestBookmarkWindow.PIN_OUTPUT_QUEST, root.Node<FlowNode_ReqQuestBookMarkSet>());
        root.Hearing(QuestChosen).Link(chosen);
        chosen.Link("Success", Outing.Gate(root, RestorePoints.QuestList), "Create").Link("Destroyed", pins, QuestBookmarkWindow.PIN_INPUT_RETURN);
        pins.Link(QuestBookmarkWindow.PIN_OUTPUT_BULK_SKIP_ADVICE, root.Popup(Shortage), "Create");

        var party = root.PartyWindow(PartyWindow2.EditPartyTypes.BulkSkip).SubPins(Crew, "SKIP", "BACK", "HUNGRY");
        party.UseQuest = false;
        var skipping = root.Add<QuestBookmarkBulkSkipWindow>();
        var skip = root.PinsOf(skipping);
        skip.Link(QuestBookmarkBulkSkipWindow.PIN_OUTPUT_INIT_FINISH, root.Node<FlowNode_ReqQuestBookMarkBulkSkip>(n => n.Target = skipping))
            .Link("Success", skip, QuestBookmarkBulkSkipWindow.PIN_INPUT_BULK_SKIP_FIN).Link(QuestBookmarkBulkSkipWindow.PIN_OUTPUT_SHOW_RESULT_END, party, "Destroy");
        pins.Link(QuestBookmarkWindow.PIN_OUTPUT_BULK_SKIP_PARTY, root.Node<FlowNode_ReqQuestBookMarkSet>()).Link("Success", party, "Create");
        party.Link("BACK", party, "Destroy").Link("Destroyed", pins, QuestBookmarkWindow.PIN_INPUT_RETURN);
        party.Link("Destroyed", root.Updates(), "Update");
        party.Link("HUNGRY", root.Popup(Food, "Skip"), "Create").Link("Skip", skip, QuestBookmarkBulkSkipWindow.PIN_INPUT_INIT);
        party.Link("SKIP", skip, QuestBookmarkBulkSkipWindow.PIN_INPUT_INIT);
    }

    private static GameObject Panel(ScrollView list)
    {
        var panel = Ui.Row<BookmarkUnit>(list, 112).Named("Bookmark");
        var face = UnitParts.Face(panel, 84);
        (panel.Face, panel.AchievementBadge) = (face.GameObject, Ui.Tag(face, Align.LowerCenter, 0, -6, "Done").GameObject);
        var texts = Ui.Stack(panel, 0);
        var first = Ui.Line(texts);
        (panel.Name, panel.Held) = (Ui.Text(first, "", TextLook.Name), Ui.Text(first, "", TextLook.Small));
        panel.ExtraBadge = Ui.Tag(first, "Extra", TagLook.Cobalt).GameObject;
        (panel.Place, panel.Challenge) = (Ui.Text(texts, "", TextLook.Secondary), Ui.Text(texts, "", TextLook.Small));
        panel.Overlay = Ui.Icon(panel, Sign.Lock, 30).GameObject;
        var template = Outing.Chooses(panel);
        Ui.Press(face).Named("Shards").Click(panel.OnFace);
        var box = Ui.Panel(panel, Plate.Inset, 0).Named("Mark").Size(48, 48);
        panel.Tick = Ui.Icon(box, Sign.Check, 32).Place(Align.MiddleCenter, 0, 0, 32, 32).GameObject;
        panel.ToggleBundleSkipTarget = Ui.Press(box).Click(panel.OnToggleBundleSkipTarget);
        var opening = panel.GameObject.Add<QuestHaveUnitOpenPopup>();
        opening.MessageLText = "sys.EXTRA_NOT_OPEN_MSG";
        panel.Awaits = Ui.TapArea(panel).Named("Awaits").Click(opening.OnClick, panel.GameObject).Hidden();
        return template;
    }

    [Tree(QuestBookmarkKakeraWindow.PATH)]
    private static GameObject Shards()
    {
        var shards = GrowthParts.Popup<QuestBookmarkKakeraWindow>("Where the shards are", out var window, 640);
        var line = Ui.Line(window, 16);
        UnitParts.Face(line, 84);
        Ui.Value(line, ParameterTypes.UNIT_NAME, TextLook.Title);
        shards.QuestList = QuestParts.QuestRows(window);
        shards.Pins().Raises(QuestBookmarkKakeraWindow.PIN_OUT_QUEST, QuestChosen);
        return shards.GameObject;
    }

    [Tree("UI/BookmarkParty")]
    private static GameObject Crew()
    {
        var window = Party.Build<QuestBookmarkPartyWindow>("BookmarkParty");
        window.Transform.Find("LeaderSkill")!.Hidden();
        window.Transform.Find("Foot/Foes")!.GameObject.Add<CanvasGroup>().Alpha = 0;
        Objects.DestroyNow(window.FillHelps!); // more power would change nothing
        window.FillHelps = null;
        Ui.Text(window.Transform.Find("Foot")!, "Nobody fights, and all learn the same: take those who need it most.", TextLook.Body).Place(Align.MiddleLeft, 330, 0, 350, 120);
        var line = window.ForwardButton!.Hidden().Transform.Parent!;
        window.ForwardButton = Ui.Button(line, "Skip with these", ButtonKind.Yolk, ButtonSize.Main);
        window.Pins().Link(QuestBookmarkPartyWindow.PIN_OUTPUT_BULKSKIP, window.Exit("SKIP"));
        window.Pins().Link(PartyWindow2.PIN_OUTPUT_AP_HEAL, window.Exit("HUNGRY"));
        return window.GameObject;
    }

    [Tree("UI/BookmarkShortage")]
    private static GameObject Shortage()
    {
        var window = Ui.Dialog<QuestBookmarkTicketInfoWindow>("BookmarkShortage");
        Ui.Header(window, "Not enough", exit: "Closed");
        window.mComment = Ui.Text(window, "", TextLook.Body, Align.MiddleCenter).Grow(1, 1);
        var costs = Ui.Panel(window, Plate.Inset, 12, 6);
        (window.UseAP, window.UseTicket) = (Skips.Cost(costs, Skin.Of(Emblem.Cup), "Stamina"), Skips.Cost(costs, null, "Tickets"));
        (window.OverColor, window.LessColor) = (Skin.Ink, Skin.Iron);
        return window.GameObject;
    }

    [Tree("UI/BookmarkFood")]
    private static GameObject Food()
    {
        var window = Ui.Dialog<QuestBookmarkHealApWindow>("BookmarkFood", WindowSize.Medium);
        Ui.Header(window, "Provisions", exit: "Closed");
        window.mNeedApText = Skips.Cost(Ui.Panel(window, Plate.Inset, 12), Skin.Of(Emblem.Cup), "Stamina still short");
        var row = Repeats.FoodRow<BulkApData>(Ui.List(window));
        (row.mSlider, window.mTemplete) = (GrowthParts.Count(row, 330), row.Hidden().GameObject);
        var foot = Ui.Footer(window);
        window.mBtnItemNotUseSkip = Ui.Button(foot, "Skip fewer").Click("BOOKMARKFOOD_FEWER");
        window.mBtnBulkQuestSkip = Ui.Button(foot, "Eat and skip", ButtonKind.Yolk).Click("BOOKMARKFOOD_EAT");
        window.Event("BOOKMARKFOOD_FEWER").Link(window.Pins(), QuestBookmarkHealApWindow.PIN_INPUT_ITEM_NOT_USE_BULK_SKIP);
        window.Event("BOOKMARKFOOD_EAT").Link(window.Pins(), QuestBookmarkHealApWindow.PIN_INPUT_BULK_SKIP)
            .Link(QuestBookmarkHealApWindow.PIN_OUTPUT_BULK_SKIP_EXE, window.Exit("Skip"));
        return window.GameObject;
    }

    [Tree("UI/BookmarkFilter")]
    private static GameObject Filter()
    {
        var filter = Artifacts.GearParts.Filter<QuestBookmarkFilterWindow>(out var window);
        var foot = Ui.Footer(window);
        filter.QuestCheckAllClearButton = Ui.Button(foot, "Clear my marks");
        foreach (var (text, pin) in new[]
                 {
                     ("All", QuestBookmarkFilterWindow.PIN_INPUT_FILTER_ALL), ("None", QuestBookmarkFilterWindow.PIN_INPUT_FILTER_CLEAR),
                     ("Show these", QuestBookmarkFilterWindow.PIN_INPUT_EXECUTE_FILTER),
                 })
        {
            Ui.Button(foot, text, pin == QuestBookmarkFilterWindow.PIN_INPUT_EXECUTE_FILTER ? ButtonKind.Yolk : ButtonKind.Plain).Leads(filter.Pins(), pin);
        }
        return filter.GameObject;
    }
}
