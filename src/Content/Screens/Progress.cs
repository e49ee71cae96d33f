/*
 * Builds the screens shown during loading and tidying up. Those with a progress bar start from
 * Sheet, which makes a canvas with a ProgressWindow on it, and then fill in that component's
 * picture, texts and bar. Quest is the base for the guild war and versus screens: GuildWar takes
 * it as it is, and Sides adds the two opponents. Clearing and Optimizing share a plain window
 * without a bar.
 */
namespace Content.Screens;

/// <summary>What the player looks at while something loads.</summary>
internal static class Progress
{
    /// <summary>
    /// Foot, bar and hint use the same width, so they line up at both ends.
    /// </summary>
    private const float Wide = 620;
    /// <summary>
    /// Serves as the table's name in ImageTable and, with .txt added, as the path of the file that
    /// Pairs writes. Both must stay the same.
    /// </summary>
    private const string PicturePairs = "Tips/while_loading";

    [Tree("UI/AssetsDownloading")]
    private static GameObject Downloading()
    {
        var window = Sheet("AssetsDownloading");
        var plate = Ui.Panel(window, Plate.Dark, 16, 10).Named("Frame").Place(Align.LowerLeft, 68, 28, 440, 308);
        // The plate is 440 wide; less 16 on either side, that leaves 408 for the picture.
        var picture = Ui.Picture(plate).Size(408, 190);
        (window.ImageTable, window.ImageGroup, window.Images) = (PicturePairs, picture.GameObject, [picture]);
        Ui.Press(picture).Click(window.MoveNext);
        window.introduction = Ui.Text(plate, "", align: Align.MiddleCenter).Grow(1, 1);
        window.ProgressBar = Ui.Gauge(plate, GaugeKind.Jewel, 0);
        // The root is the whole plate, so picture and text belong to it as well as the bar.
        window.ProgressBarRoot = plate.GameObject;
        return window.GameObject;
    }

    /// <summary>Each line goes with the text of its number. They are there before anything has been downloaded.</summary>
    [File(PicturePairs + ".txt")]
    private static string Pairs() => """
        Helps/help_image_10	Helps/help_image_15
        Helps/help_image_11	Helps/help_image_12
        Tips/height_2	Tips/height_1
        Tips/back_1	Tips/back_2
        Tips/jewels_1	Tips/jewels_2
        Tips/elements_1	Tips/elements_2
        """;

    [Tree("UI/QuestLoadScreen_GvG")]
    private static GameObject GuildWar() => Quest();

    /// <summary>Names the quest and tells how it begins.</summary>
    [Tree("UI/QuestLoadScreen")]
    private static GameObject Quest()
    {
        var window = Sheet("QuestLoadScreen");
        Ui.Image(window, Skin.Piece("wall")).Named("Wall").Cover().RaycastTarget = true; // or the battle under it hears taps while it loads
        window.Ground = Ui.Picture(window).Named("Ground").Place(Align.MiddleRight, 20, 0, 1368, 800); // it fades out on the left, and its edges lie outside
        // The foot below begins at 30 and is 66 high, so it ends at 96. The frame starts at 118,
        // which leaves 22 between them.
        var frame = Ui.Panel(window, Plate.Dark, 20, 4).Named("Frame").Place(Align.LowerCenter, 0, 118, 760, 112);
        window.TextRoot = frame.GameObject;
        window.Title = Ui.Text(frame, "", TextLook.Title, Align.MiddleCenter);
        window.Lore = Ui.Text(frame, "", TextLook.Body, Align.MiddleCenter).Grow(1, 1);
        // Of the 66 in height, the bar takes 22 at the top and the hint 30 at the bottom, with 14
        // free between.
        var foot = Ui.Make<RectTransform>(window, "Foot").Place(Align.LowerCenter, 0, 30, Wide, 66);
        Content.Kit.Ground.SetDark(foot, true);
        window.ProgressBar = Ui.Gauge(foot, GaugeKind.Jewel, 0).Place(Align.UpperCenter, 0, 0, Wide, 22);
        window.introduction = Ui.Text(foot, "", TextLook.Strong, Align.MiddleCenter).Place(Align.LowerCenter, 0, 0, Wide, 30);
        window.introduction.Outline = new Outline(Skin.Ink, 2);
        window.ImageTable = PicturePairs; // has a line for each hint
        (window.Ratios.Download, window.Ratios.Deserilize, window.MinVisibleTime) = (0, 1, 1.2f);
        return window.GameObject;
    }

    [Tree("UI/QuestLoadScreen_VS")]
    private static GameObject Match() => Sides(ranked: false);

    /// <summary>
    /// Quest has to come first, since the opponents are put on the finished screen. Four of the
    /// versus screens pass false through Match, and only Ranked passes true.
    /// </summary>
    private static GameObject Sides(bool ranked)
    {
        var screen = Quest();
        Multiplayer.VersusHall.Facing(screen.Transform, ranked);
        return screen;
    }

    [Tree("UI/QuestLoadScreen_Draft")]
    private static GameObject Draft() => Match();

    [Tree("UI/HomeMultiPlay_VersusMatching")]
    private static GameObject Matched() => Match();

    [Tree("UI/HomeVersus_DraftMatching")]
    private static GameObject Drafted() => Match();

    [Tree("UI/HomeRankMatch_Matching")]
    private static GameObject Ranked() => Sides(ranked: true);

    [Tree("UI/ExecutingClearCache")]
    private static GameObject Clearing() => Tidying("ExecutingClearCache");

    [Tree("UI/OptimizeData")]
    private static GameObject Optimizing() => Tidying("OptimizeData");

    /// <summary>
    /// The name is that of the object alone; header and text are the same for both callers.
    /// </summary>
    private static GameObject Tidying(string name)
    {
        var top = Ui.Window(name, WindowSize.Small);
        Ui.Header(top, "Tidying up");
        Ui.Text(top, "Old tiles are being put away…", align: Align.MiddleCenter).Grow(1, 1);
        return top.GameObject;
    }

    private static ProgressWindow Sheet(string name)
    {
        var top = new GameObject(name, typeof(RectTransform), typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler), typeof(CanvasGroup));
        top.Get<Canvas>()!.SortingOrder = 900; // over every screen, under what the player is asked
        var window = top.Add<ProgressWindow>().Plays(Motions.Passing());
        // Gives the window 0.4 seconds between its end and its removal, so a longer closing motion
        // in Passing would need a longer delay.
        window.DestroyDelay = 0.4f;
        return window;
    }
}
