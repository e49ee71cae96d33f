namespace Content.Missions;

// Titles to wear, and tips to read.
internal static partial class MissionRoom
{
    private const int TitlesOnPage = 9;

    private static readonly Sprite[] Grades = [.. new[] { "plain", "good", "cobalt", "danger", "yolk" }.Select(static kind => Skin.Piece("small_" + kind))];

    private static void Titles(MissionPages pages, Component page)
    {
        var list = page.GameObject.Add<AwardList>();
        var head = Ui.Line(page, 20);
        Ui.Text(head, "A title stands beside your name. They come by themselves, when you have earned them.", TextLook.Secondary).Grow();
        var tabs = Ui.Tabs(Ui.Stack(head).Size(width: 300), "Earned", "Special");
        var grid = Ui.Make<GridLayout>(page, "Titles").Grow(1, 1);
        grid.Constraint = GridConstraint.Columns;
        grid.ConstraintCount = 3;
        grid.CellSize = new(326, 140);
        grid.Spacing = new(14);
        for (int i = 0; i < TitlesOnPage; i++) TitleSlot(grid);
        list.AwardListRoot = grid.GameObject;
        list.Blank = Ui.Text(page, "Nobody has given you any of these yet.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;
        list.Speaker = Ui.Speaker(page, "linya", "Special titles stay hidden until they are yours. I’ve counted them, and I’m not telling.").Hidden().GameObject;
        (_, list.Prev, list.Next) = Ui.Pager(page, out list.Pager);

        var (pins, choose) = (list.Pins(), list.Node<FlowNode_ReqUpdateSelectAward>().Ignores("Failure"));
        var titles = pages.Pins().Link(MissionPages.Shown + (int)MissionPages.Page.Titles, list.Node<FlowNode_ReqAwardList>(n => n.Target = list.GameObject));
        titles.Link("Success", pins, AwardList.StartUp);
        titles.Link("Failure", list.Message("sys.TITLES_LOST"));
        foreach (var (tab, input) in tabs.Zip([AwardList.TabNormal, AwardList.TabExtra])) tab.Heard(list, $"TITLES_TAB_{input}").Link(pins, input);
        pins.Link(AwardList.Select, list.Popup(TitleQuestion, "Wear"), "Create").Link("Wear", choose);
        pins.Link(AwardList.ResetAward, choose).Link("Success", pins, AwardList.IsSelectAward);
    }

    [Data(AwardPictures.EXTRA_GRADE_IMAGEPATH)]
    private static SpriteSheet SpecialTitles() => new() { Items = [new() { n = "key", s = Ref.To<Sprite>("Plates/title_key") }] };

    [Data("RecordMission/RecordMission_Images")]
    private static SpriteSheet GroupBanners() => new() { Items = [.. ((string[])["days", "company"]).Select(static name => new SpriteSheet.Item { n = name, s = Ref.To<Sprite>("Plates/group_" + name) })] };

    private static void TitleSlot(Component grid)
    {
        var card = Ui.Panel(grid, Plate.Row, 20, 10).Named("Title");
        var slot = card.GameObject.Add<AwardListItem>();
        slot.Cursor = Chosen(card);
        (slot.BackGround, slot.AwardName) = Ribbon(card, Skin.Of(Plate.Inset), Skin.Of(Plate.Inset));
        slot.Letters = LettersOn(slot.BackGround);
        slot.NamePlate = slot.AwardName.Transform.Parent!.GameObject;
        slot.About = Ui.Text(card, "", TextLook.Secondary, Align.MiddleCenter).Grow(1, 1);
        Ui.Press(card);
    }

    /// <summary>The title that the bound player wears, to stand beside a name. Somebody without one shows nothing.</summary>
    public static AwardItem Title(EngineObject parent, AwardItem.PlayerType whose)
    {
        var place = Ui.Line(parent, 0).Named("WornTitle").GameObject.Add<AwardItem>();
        var tag = Ui.Tag(place);
        Objects.DestroyNow(tag.Get<Image>()!);
        var plate = tag.GameObject.Add<ImageArray>();
        plate.Images = [null!, Skin.Piece("dark"), .. Grades[1..]];
        plate.Sprite = Grades[1];
        plate.Kind = ImageKind.Sliced;
        plate.RaycastTarget = false;
        place.Type = whose;
        place.HidesNone = true;
        place.AwardBG = tag.GameObject;
        place.AwardTxt = Ui.Word(tag, size: 14);
        place.Size = tag.GameObject.RequireComponent<LayoutElement>();
        place.Letters = [.. plate.Images.Select(static ground => ground == Grades[^1] ? Skin.Ink : Color.White)]; // the highest grade is yellow
        return place;
    }

    /// <summary>A title's name on the colour of its grade. The pictures before the grades differ with who shows it.</summary>
    private static (ImageArray Ground, Label Name) Ribbon(Component parent, params Sprite[] first)
    {
        var ribbon = Ui.Image<ImageArray>(parent).Named("Ribbon").Size(height: 50).Grow();
        (ribbon.Images, ribbon.Sprite, ribbon.Kind) = ([.. first, .. Grades], first[0], ImageKind.Sliced);
        var label = Ui.Clear(ribbon, "Words");
        return (ribbon, Ui.Text(label, "", TextLook.Heading, Align.MiddleCenter).Cover());
    }

    /// <summary>The middle grades are dark.</summary>
    private static Color[] LettersOn(ImageArray ribbon) => [.. ribbon.Images.Select(static ground => Grades[1..^1].Contains(ground) ? Color.White : Skin.Ink)];

    [Tree("UI/TitleQuestion")]
    private static GameObject TitleQuestion()
    {
        var window = Ui.Dialog<AwardSelectConfirmWindow>("TitleQuestion");
        Ui.Header(window, "Wear this title?", exit: "Closed");
        Ui.Space(window).Size(height: 4);
        (var ribbon, window.AwardName) = Ribbon(window, Skin.Of(Plate.Inset));
        window.Letters = LettersOn(ribbon);
        window.NamePlate = window.AwardName.Transform.Parent!.GameObject;
        (window.AwardImg, window.ExpText) = (ribbon.GameObject, Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter).Grow(1, 1));
        Ui.Button(Ui.Footer(window), "Wear it", ButtonKind.Yolk).Named("Wear").Size(width: 220).Leaving(window, "Wear");
        return window.GameObject;
    }

    private static void Tips(MissionPages pages, Component page)
    {
        var top = page.GameObject.Add<BeginnerTop>();
        var tabs = Ui.Tabs(page, "To read", "To practise");
        var (tips, yard) = (Ui.Stack(page).Named("ToRead").Grow(1, 1), Ui.Stack(page, 10).Named("ToPractise").Grow(1, 1));
        top.ToggleTips = tabs[0];
        top.TogglePractice = tabs[1];
        top.BasicPanel = tips.GameObject;
        top.PracticePanel = yard.GameObject;
        (top.BadgeTips, top.BadgePractice) = (Ui.Hints(Ui.WhileClosed(tabs[0])), Ui.Hints(Ui.WhileClosed(tabs[1])));
        tabs[0].Click("TIPS_TO_READ");
        tabs[1].Click("TIPS_TO_PRACTISE");
        Ui.Text(tips, "What older menders wish that somebody had told them.", TextLook.Secondary);
        var list = Ui.List(tips, 2, new(478, 84));
        var row = Ui.Row<TipsItem>(list).Named("Tip");
        row.Get<RowLayout>()!.Padding = new Padding(20, 20, 6, 10);
        Ui.Icon(row, Sign.Chat, 32);
        row.TitleObj = Ui.Text(row, "", TextLook.Heading).Grow();
        var tick = Ui.Icon(row, Sign.Check, 28);
        (tick.Color, row.CompleteObj) = (Skin.Copper, tick.GameObject); // it tells what is new
        row.OverayImageObj = Ui.Icon(row, Sign.Lock, 28).GameObject;
        row.SelfButton = Ui.Press(row).Click("TIPS_CHOSEN");
        row.Get<ButtonEvent>()!.events[0].valueList.AddField("item", row.GameObject);
        (top.BasicTemplate, top.BasicHolder) = (row, list.Content);

        var pins = top.Pins();
        top.Event("TIPS_TO_READ").Link(pins, BeginnerTop.PIN_TIPS);
        top.Event("TIPS_TO_PRACTISE").Link(pins, BeginnerTop.PIN_PRACTICE);
        Practice(top, yard, pins);
        pages.Pins().Link(MissionPages.Shown + (int)MissionPages.Page.Tips, pins, BeginnerTop.PIN_START);
        top.Event("TIPS_CHOSEN").Link(pins, BeginnerTop.PIN_SELECT_TIPS);
        var window = pins.Link(BeginnerTop.PIN_TIPS_DETAIL, top.Popup(TipWindow), "Create");
        window.Link("Destroyed", pins, BeginnerTop.PIN_REFRESH);
        window.Link("Destroyed", pages.Pins(), MissionPages.PIN_BADGES);
    }

    /// <summary>Quests that each teach one thing. Who comes back from one finds this list again.</summary>
    private static void Practice(BeginnerTop top, Component yard, FlowNode pins)
    {
        (top.Lesson, top.LessonQuest) = (Lesson(yard, Sign.Gear), Guide.Lessons.PracticeQuest);
        Ui.Text(yard, "Pell’s yard. Each of these is about one thing only, and pays the first time.", TextLook.Secondary);
        var list = Ui.List(yard, 2, new(478, 92));
        (top.PracticeTemplate, top.PracticeHolder) = (Lesson(list, Sign.Sword), list.Content);

        top.Event("PRACTICE_CHOSEN").Link(pins, BeginnerTop.PIN_SELECT_PRACTICE);
        var party = Quests.Outing.Gate(top.InParents<TrophyWindow>(inactive: true)!.GameObject, RestorePoints.BeginnerTop);
        // Whoever comes without having read the first tip reads that first, but for the lesson that needs none.
        var read = top.Node<FlowNode_CheckTipsReaded>(static n => n.Tips = "TIP_BACK");
        var tip = top.Node<FlowNode_ShowTips>(static n => (n.Modal, n.Tips) = (true, "TIP_BACK")).GoesBy(TipWindow, "Closed");
        var controls = pins.Link(BeginnerTop.PIN_GOTO_QUEST, top.Node<FlowNode_QuestTutorial>(static n => n.QuestID = Guide.Lessons.PracticeQuest));
        controls.Link("Yes", party, "Create");
        controls.Link("No", read).Link(FlowNode_CheckTipsReaded.PIN_ID_TRUE, party, "Create");
        read.Link(FlowNode_CheckTipsReaded.PIN_ID_FALSE, tip, "Create").Link("Destroyed", party, "Create");
        party.Link("GO", top.Node<FlowNode_Variable>(static n => (n.Name, n.Value) = (MissionPages.Wanted, nameof(MissionPages.Page.Tips))), "Set");
        party.Link("BACK", pins, BeginnerTop.PIN_RESET);
    }

    private static TipsQuestItem Lesson(EngineObject list, Sign sign)
    {
        var row = Ui.Row<TipsQuestItem>(list).Named("Practice");
        row.Get<RowLayout>()!.Padding = new Padding(20, 20, 6, 10);
        Ui.Icon(row, sign, 32);
        var words = Ui.Stack(row, 0).Grow();
        row.NameTxt = Ui.Text(words, "", TextLook.Heading);
        Ui.Value(words, ParameterTypes.QUEST_DESCRIPTION, TextLook.Small); // all of them have the same title
        var tick = Ui.Icon(row, Sign.Check, 28);
        (tick.Color, row.CompleteObj) = (Skin.Copper, tick.GameObject);
        Ui.Press(row).Click("PRACTICE_CHOSEN");
        row.Get<ButtonEvent>()!.events[0].valueList.AddField("item", row.GameObject);
        return row;
    }

    [Data(TipsInfoDetail.Pictures)]
    private static SpriteSheet TipPictures() => new()
    {
        Items = [.. Tables.Sheet.Read("Tips").Rows.SelectMany(static tip => tip.List("images")).Select(static name => new SpriteSheet.Item { n = name, s = Ref.To<Sprite>("Tips/" + name) })],
    };

    [Tree("UI/Tip")]
    public static GameObject TipWindow() => Tip<TipsInfoDetail>("TipWindow");

    public static GameObject Tip<T>(string name) where T : TipsInfoDetail
    {
        const float width = 560, height = 260, gap = 20;
        var window = Ui.Dialog<T>(name, WindowSize.Medium);
        window.TitleText = Ui.Header(window);
        var line = Ui.Line(window, 10, Align.MiddleCenter);
        var pins = window.Pins();
        window.PrevButton = Ui.Button(line, "", icon: Sign.Back).Named("Page before").Click(window.Activated, TipsInfoDetail.PIN_PREV_BUTTON);
        var view = Ui.Image(line, Color.Clear).Named("Pages").Size(width, height);
        view.RaycastTarget = true;
        view.GameObject.Add<ClipArea>();
        var pages = window.ScrollController = view.GameObject.Add<ScrollAutoFit>();
        pages.UseAutoFit = true;
        pages.HorizontalMode = true;
        pages.Horizontal = true;
        pages.Vertical = false;
        pages.ItemScale = width + gap;
        var strip = Ui.Line(view, gap).Named("Strip").Place(Align.UpperLeft, 0, 0, width, height);
        strip.GameObject.Add<SizeFitter>().Horizontal = FitMode.Preferred;
        pages.Content = (RectTransform)strip.Transform;
        pages.OnContentChanged.Bind(window.OnPageChanged);
        window.ContentTemplate = Ui.Image(strip).Named("Page").Size(width, height).Hidden();
        window.NextButton = Ui.Button(line, "", icon: Sign.Next).Named("Page after").GoesBack().Click(window.Activated, TipsInfoDetail.PIN_NEXT_BUTTON); // on to the end, from which a new tip is closed
        window.TemplatePageIcon = Ui.PageDot(Ui.Line(window, 6, Align.MiddleCenter)).Hidden();
        window.BodyText = Ui.Text(window, "", TextLook.Body, Align.MiddleCenter).Grow(1, 1);
        window.BodyText.Size = 22;
        window.CloseButton = Ui.Button(Ui.Footer(window), "Noted", ButtonKind.Yolk).Named("Noted").Size(width: 220).GoesBack().Click(window.Activated, TipsInfoDetail.PIN_REQUEST);
        window.CloseButtonBackHandler = window.CloseButton.Get<BackHandler>();
        window.Node<FlowNode_Startup>().Link(pins, TipsInfoDetail.PIN_INIT);
        pins.Link(TipsInfoDetail.PIN_OUT_REQUEST, window.Node<FlowNode_ReqReadTips>()).Link(FlowNode_ReqReadTips.PIN_ID_SUCCESS, window.Exit("Closed"));
        pins.Link(TipsInfoDetail.PIN_OUT_DONOTHING, window.Exit("Closed"));
        return window.GameObject;
    }
}
