using static VIDA.FlowNode_ReqGalleryHighlight;
using static VIDA.GalleryHighlight;

namespace Content.Home;

/// <summary>A look back at the player's time, from the gallery.</summary>
internal static class Review
{
    private const float FadeTime = 0.3f;

    public static void AddTo(RectTransform screen) =>
        Opens(screen.GameObject, Ui.Button(screen, "sys.HIGHLIGHT_BUTTON", ButtonKind.Yolk, icon: Sign.Spark).Named("LookBack").BesideTitle(screen), "REVIEW_ASKED");

    /// <summary>A small button, while there is one to look at.</summary>
    public static void AtHome(GameObject town)
    {
        var button = Ui.Button(Home.Later(town, town), "sys.HIGHLIGHT_BUTTON", size: ButtonSize.Small, icon: Sign.Spark).Named("Memories").Place(Align.LowerLeft, 24, 358, 140, 48);
        Opens(town, button, "HOME_REVIEW_ASKED", Home.NotForNewcomers(town, button));
    }

    /// <summary>A dot says that its present hasn't been taken yet.</summary>
    private static void Opens(GameObject screen, VIDA_Button button, string asked, Component? place = null)
    {
        screen.Add<HomeGalleryIcon>().Banner = button.GameObject;
        var request = button.Heard(screen.Transform, asked).Link(screen.Node<FlowNode_ReqGalleryHighlight>());
        request.Link(PIN_OUT_OF_PERIOD, screen.Message("sys.HIGHLIGHT_OVER"));
        request.Link(PIN_PREPARING, screen.Message("sys.HIGHLIGHT_PREPARING"));
        var seen = request.Link(PIN_SUCCESS, screen.Popup(Show), "Create");
        seen.Link("Destroyed", screen.Unpacks("REVIEW", isShown: false));

        var (status, mark) = (screen.Node<FlowNode_ReqGallery>(), Ui.Hints(place ?? button).Transform);
        status.Ignores("Success", "InProgress", FlowNode_ReqGallery.PIN_OUT_HIGHLIGHT_OUTOFPERIOD, FlowNode_ReqGallery.PIN_OUT_HIGHLIGHT_INPROGRESS,
            FlowNode_ReqGallery.PIN_OUT_HIGHLIGHT_COMPLETED);
        screen.Node<FlowNode_Startup>().Link(status);
        seen.Link("Destroyed", status);
        status.Switches(FlowNode_ReqGallery.PIN_OUT_HIGHLIGHT_NOT_REWARDED, mark, true);
        status.Switches(FlowNode_ReqGallery.PIN_OUT_HIGHLIGHT_REWARDED, mark, false);
    }

    [Tree("UI/Review")]
    private static GameObject Show()
    {
        var review = Ui.Screen<GalleryHighlight>("Review");
        review.HighlightHolder = Ui.Clear(review, "Picture").Over(review, shown: true);
        review.HighlightHolder.GameObject.Add<CanvasGroup>();
        review.HighlightHolder.Plays(new MotionGraph().State("in", new MotionClip().Fade(0, 1, FadeTime)).State("out", new MotionClip().Fade(1, 0, FadeTime)));
        var plate = Ui.Panel(review, Plate.Window, 0).Over(review, shown: true).Place(Align.LowerCenter, 0, 30, 980, 150);
        review.ScriptScreen = plate.GameObject.Add<ScriptScreen>();
        review.ScriptScreen.FadeInTime = 0.15f;
        review.ScriptScreen.FadeOutTime = 0.05f;
        review.ScriptScreen.FadeOutInterval = 0;
        review.ScriptScreen.Interval = 0.03f;
        review.ScriptScreen.BodyText = Ui.Text(plate, "", TextLook.Name, Align.MiddleCenter).Cover(40, 16, 40, 20);
        Ui.TapArea(review).Over(review, shown: true).Named("NextPage").Click("REVIEW_NEXT");
        Ui.Button(review, "scene.SKIP", icon: Sign.Speed).Over(review, shown: true).Named("SkipReview").Place(Align.UpperRight, -24, -18, 172, 52).Click("REVIEW_SKIPPED").GoesBack();

        var gifts = review.GiftWindow = Ui.Window<GalleryHighlightGiftWindow>("Present").Over(review);
        Ui.Header(gifts, "sys.HIGHLIGHT_PRESENT");
        Ui.Text(gifts, "sys.HIGHLIGHT_PRESENT_TEXT", align: Align.MiddleCenter);
        gifts.ItemHolder = Ui.Line(gifts, align: Align.MiddleCenter).Grow(1, 1).Transform;
        gifts.ItemTemplate = Things.NamedGift(gifts.ItemHolder).Hidden().GameObject.Add<HighlightGiftIcon>();
        var stamp = Ui.Icon(gifts.ItemTemplate, Sign.Check).Place(Align.UpperCenter, 0, -10, 64, 64);
        (stamp.Color, gifts.ItemTemplate.Stamp) = (Skin.Copper, stamp.GameObject);
        var footer = Ui.Footer(gifts);
        Ui.Button(footer, "sys.HIGHLIGHT_AGAIN").Click("REVIEW_AGAIN");
        Ui.Button(footer, "sys.CMD_CLOSE", ButtonKind.Yolk).Named("CloseReview").Size(width: 180).GoesBack().Click("REVIEW_DONE");

        var pins = review.Pins();
        review.Event("REVIEW_NEXT").Link(pins, PIN_NEXT);
        review.Event("REVIEW_SKIPPED").Link(pins, PIN_SHOW_GIFTS);
        review.Event("REVIEW_AGAIN").Link(review.Node<FlowNode_ToggleGameObject>(n => n.Target = gifts.GameObject), "Disable").Link(pins, PIN_REPLAY);
        review.Event("REVIEW_DONE").Link(pins, PIN_CLOSE).Link(PIN_EXIT, review.Exit("Closed"));
        pins.Link(PIN_WAIT_FIRST, pins, PIN_FADED_OUT);
        pins.Link(PIN_FADE_OUT, Play("out")).Link(review.Node<FlowNode_Delay>(static n => n.Timer = FadeTime), "Start").Link("Finished", pins, PIN_FADED_OUT);
        pins.Link(PIN_FADE_IN_FIRST, pins.Link(PIN_FADE_IN, Play("in")));
        pins.Link(PIN_FINISHED, pins, PIN_SHOW_GIFTS);
        return review.GameObject;

        FlowNode_AnimatorPlay Play(string state) => review.Node<FlowNode_AnimatorPlay>(n => (n.Target, n.StateName) = (review.HighlightHolder.GameObject, state));
    }

    [Tree("Highlight/kiln")]
    private static GameObject Kiln() => Page("qe_st_01_03", "renn");

    [Tree("Highlight/street")]
    private static GameObject Street() => Page("qe_st_01_01", "pell");

    [Tree("Highlight/bell")]
    private static GameObject Bell() => Page("qe_st_02_01", "harken");

    [Tree("Highlight/hill")]
    private static GameObject Hill() => Page("qe_st_01_02", "elspeth");

    [Tree("Highlight/forge")]
    private static GameObject Forge() => Page("qe_st_02_02", "bramm");

    [Tree("Highlight/meadow")]
    private static GameObject Meadow() => Page("meadow", "linya");

    [Tree("Highlight/sand")]
    private static GameObject Sand() => Page("keep_courtyard", "sabet");

    [Tree("Highlight/stairs")]
    private static GameObject Stairs() => Page("snowy_pass", "colm");

    [Tree("Highlight/backstairs")]
    private static GameObject BackStairs() => Page("crypt", "wick");

    [Tree("Highlight/yard")]
    private static GameObject Yard() => Page("qe_st_02_03", "fenwick");

    [Tree("Highlight/bridge")]
    private static GameObject Bridge() => Page("river_bridge", "zahri");

    [Tree("Highlight/library")]
    private static GameObject Library() => Page("qe_st_03_01", "orin");

    private static GameObject Page(string place, string who)
    {
        var page = Ui.MakeRect("Page");
        Ui.Stretch(page);
        Ui.Picture(page, Ref.To<Texture2D>("Story/Places/" + place)).Cover();
        Ui.Picture(page, Ref.To<Texture2D>("UnitImages/" + who)).Place(Align.LowerCenter, 0, 14, 560, 630); // the feet stay behind what is said
        return page.GameObject;
    }
}
