using Content.Home;
using Page = VIDA.MissionPages.Page;

namespace Content.Missions;

/// <summary>All that the player can work towards: a rail of pages at the left, and the open page beside it.</summary>
internal static partial class MissionRoom
{
    public const string Name = "Missions";

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var window = Ui.Screen<TrophyWindow>(Name);
        window.Transform.SetParent(root.Transform, false);
        Shortcuts.Header(window, "Missions");
        Values.Purse(window);
        var pages = window.GameObject.Add<MissionPages>();
        var rail = Ui.Panel(window, Plate.None, 0, 12).Named("Rail").Size(width: 204);
        var sheet = Ui.Panel(window, Plate.Window, 0);

        var (daily, dailyBadge) = Add(Page.Daily, "Today", Sign.Spark);
        var (records, recordBadge) = Add(Page.Records, "Records", Sign.Mission);
        var (handbook, handbookBadge) = Add(Page.Handbook, "Handbook", Sign.Book);
        var (season, seasonBadge) = Add(Page.Season, "Season", Sign.Flag);
        var (titles, _) = Add(Page.Titles, "Titles", Sign.Crown);
        var (tips, tipsBadge) = Add(Page.Tips, "Tips", Sign.Chat);
        var (done, _) = Add(Page.Done, "Done", Sign.Check);
        (window.daily_badge_obj, window.record_badge_obj, window.DailyTrophyObj) = (dailyBadge, recordBadge, daily.GameObject);
        (pages.HandbookBadge, pages.SeasonBadge) = (handbookBadge, seasonBadge);
        var icon = pages.TipsIcon = tipsBadge.Transform.Parent!.GameObject.Add<BeginnerQuestIcon>();
        (icon.Badge, icon.ShowOnlyBeginnerPeriod) = (tipsBadge, true);
        icon.GameObject.Add<BeginnerGlow>().beginner_glow = Ref.To<GameObject>("UI/BeginnerGlow");

        var stars = Daily(window, daily);
        Records(window, records);
        Handbook(pages, handbook);
        Season(pages, season);
        Titles(pages, titles);
        Tips(pages, tips);
        Done(done);
        Open(window, pages, stars);
        Claims(window, stars);
        Ways.Connect(window, pages);
        return [root];

        (Image Page, GameObject Badge) Add(Page page, string name, Sign sign)
        {
            var tab = Ui.Panel(rail, Plate.Dark_Light, 0).Named(page.ToString()).Size(height: 62);
            Face(tab);
            var bright = Ui.Image(tab, Skin.Piece("button_cobalt")).Sliced().Named("Chosen").Cover().Hidden();
            Face(bright);
            Ui.Press(tab).Click(pages.Turn, (int)page);
            var content = Ui.Panel(sheet, Plate.None, 0).Named(page + "Page").Cover(24, 22, 24, 24).Hidden();
            var closed = Ui.Make<RectTransform>(tab, "Closed").Cover();
            (pages.Pages, pages.Marks, pages.Closed) = ([.. pages.Pages, content.GameObject], [.. pages.Marks, bright.GameObject], [.. pages.Closed, closed.GameObject]);
            return (content, page == Page.Tips ? Ui.New(Ui.Make<RectTransform>(closed, "Beginner").Cover(), y: 17).Hidden().GameObject : Ui.Waits(closed));

            void Face(Component on)
            {
                var line = Ui.Line(on).Cover(18, 0, 8, 4);
                Ui.Icon(line, sign, 28);
                Ui.Text(line, name, TextLook.Heading);
            }
        }
    }

    /// <summary>An edge around the way to the tips, which stays still.</summary>
    [Tree("UI/BeginnerGlow")]
    private static GameObject Glow()
    {
        var top = Ui.MakeRect("BeginnerGlow");
        var edge = Ui.Image(top.Cover(), Summons.Kiln.Piece("tab_cursor")).Named("Glow").Cover(-3, -3, -3, -3);
        (edge.Kind, edge.RaycastTarget, edge.Color) = (ImageKind.Simple, false, Color.White with { A = 0.45f });
        return top.GameObject;
    }

    private static void Open(TrophyWindow window, MissionPages pages, TrophyStarMissionController stars)
    {
        var (pins, turn) = (window.Pins(), pages.Pins());
        window.Node<FlowNode_Startup>().Link(window.Raising(Doors.BesideHalls));
        var fetched = window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_TrophyUpdateProgress>(), "Input")
            .Link(window.Node<FlowNode_ReqSeasonPassHome>().Ignores("Failure")).Link("Success", window.Node<FlowNode_ReqTrophyStarMission>());
        fetched.Link("Success", pins, TrophyWindow.PIN_INIT);
        fetched.Link("Success", stars.Pins(), TrophyStarMissionController.PIN_IN_INIT);
        fetched.Link("Success", turn, MissionPages.PIN_WANTED);
        window.Hearing(Rooms.Anew).Link(turn, MissionPages.PIN_ANEW);
        Store.GemShop.FetchBundles(window, pins, TrophyWindow.PIN_REFRESH);
        pins.Link(TrophyWindow.PIN_DAILY, turn, (int)Page.Daily);
        pins.Link(TrophyWindow.PIN_RECORD, turn, (int)Page.Records);
        turn.Link(MissionPages.Shown + (int)Page.Records, pins, TrophyWindow.PIN_TURNED);
        turn.Link(MissionPages.PIN_NEW_DAY, StarsAnew(window));
    }

    private static void Claims(TrophyWindow window, TrophyStarMissionController stars)
    {
        var pins = window.Pins();
        window.Event("MISSIONS_ALL").Link(pins, TrophyWindow.PIN_GETALL);
        Refresh(window).Link(stars.Pins(), TrophyStarMissionController.PIN_IN_REFRESH);
        var (received, treasures) = (window.Popup(Things.Window), window.Node<FlowNode_OpenReadyTreasures>());
        Paid(TrophyWindow.PIN_REWARD_CHECK).Link("Success", received, "Create");
        Paid(TrophyWindow.PIN_ALL_CHECK, otherwise: TrophyWindow.PIN_GETALL_BUT_STAMINA).Link("Success", treasures);
        pins.Link(TrophyWindow.PIN_TREASURES, treasures);
        treasures.Link("Success", window.Node<FlowNode_TrophyUpdateProgress>(), "Input").Link(Refresh(window), "Update"); // others may have waited for what is paid
        treasures.Link("Success", pins, TrophyWindow.PIN_PAID).Link(TrophyWindow.PIN_TELL, received, "Create");
        treasures.Link(treasures.OnBackPinIndex, StarsAnew(window));
        var grown = pins.Link(TrophyWindow.PIN_BUNDLE_UPDATE, window.Node<FlowNode_ReqUpdateBundle>());
        grown.Link("Success", received, "Create");
        grown.Link("Success", Refresh(window), "Update");

        // Otherwise: what is collected when the stamina has to wait until there is room for it.
        FlowNode Paid(int chosen, int? otherwise = null)
        {
            var claim = ClaimNode(window, Refresh(window), "Update");
            var check = pins.Link(chosen, window.Node<FlowNode_RewardApCheck>());
            check.Link(FlowNode_RewardApCheck.Fits, claim);
            var full = check.Link("AlreadyCapped", window.Message("sys.MISSIONS_ENERGY_FULL"));
            var spills = check.Link("Overflow", window.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.MISSIONS_ENERGY_SPILLS"), "Open");
            spills.Link("Yes", claim);
            if (otherwise is not { } rest) return claim;
            full.Link("Done", pins, rest);
            spills.Link("No", pins, rest);
            return claim;
        }
    }

    /// <summary>
    /// Has the chosen missions paid, and the screen show how things stand then. After a refusal it asks the server first, since the player may have
    /// collected elsewhere.
    /// </summary>
    public static FlowNode_ReqTrophyReward ClaimNode(Component on, FlowNode screen, PinRef refresh)
    {
        var claim = on.Node<FlowNode_ReqTrophyReward>();
        claim.Link("Success", screen, refresh);
        claim.Link(claim.OnBackPinIndex, on.Node<FlowNode_ReqTrophyProgress>()).Link("Success", screen, refresh);
        return claim;
    }

    /// <summary>What follows any payment: lists, badges and the purse show how things stand now.</summary>
    private static FlowNode_UpdateParameter Refresh(Component within)
    {
        var window = within.InParents<TrophyWindow>(inactive: true)!;
        if (window.Get<FlowNode_UpdateParameter>() is { } known) return known;
        var update = window.Updates();
        update.Link(window.Pins(), TrophyWindow.PIN_REFRESH);
        update.Link(window.Get<MissionPages>()!.Pins(), MissionPages.PIN_BADGES);
        return update;
    }

    /// <summary>A button that leaves its window by an exit.</summary>
    private static VIDA_Button Leaving(this VIDA_Button button, Component window, string exit)
    {
        string name = $"{window.GameObject.Name}_{exit}_BUTTON".ToUpperInvariant();
        window.Event(name).Link(window.Exit(exit));
        return button.Click(name);
    }

    private static T Sliced<T>(this T image) where T : Image
    {
        image.Kind = ImageKind.Sliced;
        return image;
    }
}
