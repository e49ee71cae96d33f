using static VIDA.ChallengeMission;
using static VIDA.ParameterTypes;

namespace Content.Missions;

// The mender's handbook: six things to try on each page.
internal static partial class MissionRoom
{
    private const int Slots = 6;

    private static void Handbook(MissionPages pages, Component page)
    {
        var book = page.GameObject.Add<ChallengeMission>();
        Books(page, book);
        var top = Ui.Line(page, 16);
        book.ImageReward = Ui.Panel(top, Plate.Inset, 12).Named("Page");
        var about = Ui.Line(book.ImageReward);
        about.Padding = new Padding(8, 4, 0, 0);
        var words = Ui.Stack(about, 0);
        Ui.Value(words, TROPHY_NAME, TextLook.Name);
        Ui.Text(words, "Do all six, and the page pays as well.", TextLook.Secondary);
        book.CompleteBadge = Ui.Icon(about, Sign.Check, 36);
        book.CompleteBadge.Color = Skin.Copper;
        Rewards(about);
        book.BtnCollectiveReceipt = CollectAll(top, "HANDBOOK_ALL", text: "sys.MAILBOX_RECEIVE_ALL").Size(width: 280);

        var board = Ui.Stack(page, 14).Grow(1, 1);
        foreach (var line in new[] { Ui.Line(board, 14).Grow(1, 1), Ui.Line(board, 14).Grow(1, 1) })
            for (int i = 0; i < Slots / 2; i++) book.Items.Add(Slot(line));
        book.Shadow = Ui.Panel(board, Plate.Dark, 0).Named("Later").Place(Align.MiddleCenter, 0, 0, 380, 64).Hidden();
        book.ShadowText = Ui.Text(book.Shadow, "", TextLook.Heading, Align.MiddleCenter).Cover();

        var (pager, back, next) = Ui.Pager(page, out book.PageNumText, out book.PageMaxNumText);
        (book.BackPageButton, book.NextPageButton) = (back.Click(book.Activated, PIN_BACK_PAGE), next.Click(book.Activated, PIN_NEXT_PAGE));
        Dots(pager, book);
        Speaker(page, book);
        book.DetailWindow = ChallengeDetail(pages);
        HandbookGraph(pages, book);
    }

    /// <summary>One tab for each book that is open, and the way to a page that explains them.</summary>
    private static void Books(Component page, ChallengeMission book)
    {
        var line = Ui.Line(page, 10);
        var shelf = Ui.Line(line, 10).Named("Books").Grow();
        var plate = Ui.Panel(shelf, Plate.Row, 0).Named("Book").Size(250, 48);
        var tab = plate.GameObject.Add<ChallengeMissionCategoryButton>();
        var face = Ui.Line(plate, 8, Align.MiddleCenter).Cover(12, 0, 12, 4);
        tab.Name = Ui.Text(face, "", TextLook.Heading);
        tab.Timer = Ui.Text(face, "", TextLook.Small);
        tab.TimerBase = tab.Timer.GameObject;
        var done = Ui.Icon(face, Sign.Check, 24);
        (done.Color, tab.ObjComplete) = (Skin.Copper, done.GameObject);
        tab.Badge = Ui.Waits(plate).Get<Image>();
        tab.Button = Ui.Press(plate).Or(ButtonKind.Cobalt);
        (book.CategoryButtonContainer, book.CategoryButtonTemplate) = (shelf.GameObject, plate.Hidden().GameObject);
        Ui.Button(line, "How it works", size: ButtonSize.Small, icon: Sign.Book).Named("AboutBooks").Heard(book, "HANDBOOK_HELP")
            .Link(book.Opener(ChallengeHelp), "Create");
    }

    private static void Dots(Component pager, ChallengeMission book)
    {
        var dots = Ui.Line(pager, 2).Named("Dots");
        (book.PageDotsHolder, book.PageDotTemplate) = (dots.GameObject, Ui.PageDot(dots).Hidden().GameObject);
    }

    /// <summary>Pell says a word about the page, and goes by himself.</summary>
    private static void Speaker(Component page, ChallengeMission book)
    {
        var speaker = Ui.Clear(page, "Speaker").Place(Align.LowerLeft, 0, -6, 372, 66);
        Ui.Picture(speaker, Ref.To<Texture2D>("Portraits/pell")).Place(Align.LowerLeft, 0, 0, 64, 64);
        var bubble = Ui.Bubble(speaker).Place(Align.LowerLeft, 84, 0, 280, 58);
        (book.MessageText = Ui.Text(bubble).Cover(18, 3, 8, 9)).Fits(18, 15); // two lines
        (book.CharMessageWindow, book.CharMessageDelay) = (speaker.GameObject, 6);
        Ui.Press(bubble).Click(book.Activated, PIN_MESSAGE_CLOSE);
    }

    [Tree("UI/ChallengeHelp")]
    private static GameObject ChallengeHelp()
    {
        var page = News.Crier.Page("ChallengeHelp", "How it works");
        page.GameObject.Add<ChallengeHelpWindow>().WebViewContainer = page;
        return page.GameObject;
    }

    private static void HandbookGraph(MissionPages pages, ChallengeMission book)
    {
        var (pins, server) = (book.Pins(), book.Node<FlowNode_ReqBingoProgress>());
        server.Link("Success", pins, PIN_REFRESH_KEEP_CATEGORY);
        pages.Pins().Link(MissionPages.Shown + (int)MissionPages.Page.Handbook, pins, PIN_REFRESH);
        pins.Link(PIN_END, pages.Pins(), (int)MissionPages.Page.Daily);
        pins.Link(PIN_DETAIL, pages.Node<FlowNode_ToggleGameObject>(n => n.Target = book.DetailWindow!.GameObject), "Enable");
        book.Event("HANDBOOK_ALL").Link(pins, PIN_INPUT_GETALL_REWARD);
        Claim(ChallengeRewardWindow, PIN_REWARD, PIN_REWARD_WITH_UPDATE, PIN_COMPLETE);
        Claim(ChallengeRewardWindow, PIN_COMPLETE_REVIEW).Link(Ways.AsksForReview(book));
        Claim(Things.Window, PIN_OUTPUT_GETALL_REWARD);

        FlowNode Claim(Func<GameObject> window, params PinRef[] outputs)
        {
            var claim = book.Node<FlowNode_ReqBingoReward>();
            pins.Link(outputs, claim);
            claim.Link(FlowNode_ReqBingoReward.PIN_IN_OUT_RANGE_GET_REWARD, pins, PIN_REFRESH);
            claim.Link(claim.OnBackPinIndex, server);
            var read = claim.Link("Success", book.Popup(window), "Create");
            read.Link("Destroyed", book.Unpacks("HANDBOOK", isShown: false));
            var counted = read.Link("Destroyed", book.Node<FlowNode_TrophyUpdateProgress>(), "Input");
            counted.Link(pins, PIN_REFRESH_KEEP_CATEGORY);
            counted.Link(Refresh(book), "Update");
            return counted;
        }
    }

    private static ChallengeMissionItem Slot(Component line)
    {
        var item = Ui.Stack(line).Named("Slot").Share().GameObject.Add<ChallengeMissionItem>();
        Face(item.ButtonNormal, Look.Open);
        Face(item.ButtonHighlight, Look.Reached);
        var secret = Ui.Panel(item, Plate.Inset).Named("Secret").Cover();
        item.ButtonSecret.LockIcon = Ui.Icon(secret, Sign.Lock).Place(Align.MiddleCenter, 0, 0, 44, 44).GameObject;
        item.ButtonSecret.button = Ui.Press(secret);
        item.ClearBadge = Ui.Image(item, Color.White with { A = 0.55f }).Named("Paid").Cover(4, 4, 4, 8);
        Ui.Icon(item.ClearBadge, Sign.Check).Place(Align.UpperRight, -14, -12, 40, 40).Color = Skin.Copper;
        return item;

        void Face(ChallengeMissionItem.ButtonObject face, Look look)
        {
            var card = Ui.Panel(item, Plate.Row, 20, 4).Named(look + "Challenge").Cover();
            var top = Ui.Line(card, 0);
            top.Padding = new Padding(0, 40, 0, 0); // a tick comes to the right of it
            face.title = Ui.Text(top, "", TextLook.Heading).Grow();
            Goal(card, align: Align.UpperLeft).Grow(1, 1);
            var foot = Ui.Line(card, 6).Size(height: 44);
            (face.goldIcon, face.itemIcon) = RewardSigns(foot, 32);
            (face.expIcon, face.staminaIcon, var picture, face.unitIcon) = OtherSigns(foot, 32);
            face.conceptCardIcon = picture.Get<ConceptCardIcon>();
            face.reward = Ui.Text(foot, "", TextLook.Strong).Grow();
            if (look == Look.Open) Progress(foot).Size(width: 120);
            else Ui.Text(Ui.Image(foot, Skin.Piece("small_cobalt")).Sliced().Size(104, 40), "Collect", TextLook.Heading, Align.MiddleCenter).Cover(bottom: 3).Color = Color.White;
            face.button = Ui.Press(card);
        }
    }

    internal static (GameObject Gold, GameObject Item) RewardSigns(Component line, float size) =>
        (Ui.Icon(line, Emblem.Coin, size).GameObject, Ui.Icon(line, ITEM_ICON, size).Hidden().GameObject);

    private static (GameObject Exp, GameObject Stamina, GameObject Card, GameObject Unit) OtherSigns(Component line, float size) =>
        (Ui.Icon(line, Sign.Book, size).Hidden().GameObject, Ui.Icon(line, Emblem.Cup, size).Hidden().GameObject,
            Cards.CardParts.Picture<ConceptCardIcon>(line, size).Hidden().GameObject, Ui.Icon(line, Sign.Unit, size).Hidden().GameObject);

    private static ChallengeMissionDetail ChallengeDetail(MissionPages pages)
    {
        var window = Ui.Dialog<ChallengeMissionDetail>("Challenge").Hidden();
        window.Transform.SetParent(pages.Transform, false);
        Ui.Header(window).Shows(TROPHY_NAME);
        Goal(window, look: TextLook.Heading, align: Align.MiddleCenter).Size(height: 56);
        Progress(window);
        var rewards = Ui.Stack(window).Grow(1, 1);
        var row = Ui.Line(rewards, 8, Align.MiddleCenter).GameObject.Add<ChallengeMissionRewardItem>();
        (row.ImageGold, row.ImageItem) = RewardSigns(row, 40);
        (row.ImageExp, row.ImageStamina, var card, row.ImageUnit) = OtherSigns(row, 40);
        row.ConceptCardObject = card.Get<ConceptCardIcon>();
        row.TextReward = Ui.Text(row, "", TextLook.Heading);
        (window.RewardItemHolder, window.RewardItemTemplate) = (rewards.Transform, row.GameObject);
        var footer = Ui.Footer(window);
        window.ButtonCancel = Ui.Button(footer, "Cancel").Named("NotNow").Size(width: 190).GoesBack();
        window.CloseButtonText = window.ButtonCancel.InChildren<Label>(inactive: true);
        window.ButtonTry = Ui.Button(footer, "Go", ButtonKind.Yolk, icon: Sign.Next).Named("Try").Size(width: 190);

        var hide = window.Node<FlowNode_ToggleGameObject>(n => n.Target = window.GameObject);
        Ways.Connect(window, pages);
        window.Pins().Link(ChallengeMissionDetail.PIN_CANCEL, hide, "Disable");
        window.Pins().Link(ChallengeMissionDetail.PIN_GOTO_BEGINNERTOP, hide, "Disable");
        return window;
    }

    [Tree("UI/ChallengeReward")]
    private static GameObject ChallengeRewardWindow()
    {
        var window = Ui.Dialog<ChallengeMissionReward>("ChallengeReward");
        Ui.Header(window, "Handbook");
        window.NormalText = Ui.Text(window, "That’s that, then.", TextLook.Heading, Align.MiddleCenter).Size(height: 44).GameObject;
        window.PanelComplete = Ui.Text(window, "A whole page, and not one blot.", TextLook.Heading, Align.MiddleCenter).Size(height: 44).GameObject;
        var line = Ui.Line(window, 16, Align.MiddleCenter).Grow(1, 1);
        window.RewardHolder = line.GameObject;
        (window.GoldTemplate, window.ItemTemplate) = RewardSigns(line, Things.Side);
        (window.ExpTemplate, window.StaminaTemplate, window.ConceptCardTemplate, window.UnitTemplate) = OtherSigns(line, Things.Side);
        foreach (var sign in (GameObject[])[window.GoldTemplate, window.ItemTemplate, window.ExpTemplate, window.StaminaTemplate, window.ConceptCardTemplate, window.UnitTemplate])
            sign.Add<ItemAmount>().Amount = Ui.Word(Ui.Tag(sign, Align.LowerRight, 8, -8));
        window.TextMessage = Ui.Text(window, "", TextLook.Strong, Align.MiddleCenter);
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Named("ChallengeOk").Size(width: 220).GoesBack().Click(window.Activated, ChallengeMissionReward.Continue);
        window.Pins().Link(ChallengeMissionReward.Done, window.Exit("Closed"));
        return window.GameObject;
    }
}
