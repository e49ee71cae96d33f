using Content.Home;
using Content.Missions;
using Content.Quests;
using Content.Screens;

namespace Content.Events;

/// <summary>The notice board: a sheet for each event that runs.</summary>
internal static class BoardRoom
{
    public const string Name = "Board";

    private static readonly (EventBoardType Type, Func<GameObject> Sheet)[] Sheets =
    [
        (EventBoardType.EventMilestones, Milestones),
        (EventBoardType.CumGemsSpent, Spending),
        (EventBoardType.BuyUseBonus, Store.BonusSheet.GemRing),
        (EventBoardType.EventQuest, Elsewhere),
        (EventBoardType.ArenaChallenge, Rounds),
    ];

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var screen = Outing.Screen(root, "Notice board", Rooms.Return);
        var board = root.Add<EventBoard>();
        var side = Ui.Panel(screen, Plate.Window, 16).Size(width: 300);
        var tab = Ui.Row<EventBoardCategoryButton>(Ui.List(side, gap: 8), 84).Named("Event");
        tab.SelectionFrame = MissionRoom.Chosen(tab);
        tab.image = Ui.Picture(tab).Size(64, 64);
        var texts = Ui.Stack(tab, 0).Grow();
        (tab.Title, tab.Timer) = (Ui.Text(texts, "", TextLook.Heading), Ui.Text(texts, "", TextLook.Small));
        (tab.TimerObj, tab.Badge) = (tab.Timer.GameObject, Ui.Waits(tab));
        board.CategoryButtonTemplate = Outing.Chooses(tab);
        board.CollectAll = MissionRoom.CollectAll(screen, "BOARD_ALL", "Nothing to collect yet.").BesideTitle(screen);
        var bill = Ui.Picture(side).Named("Bill").Size(262, 100);
        bill.GameObject.Add<EventBanner>();
        bill.RaycastTarget = true;
        Ui.Press(bill).Heard(root.Get<Canvas>()!, "BOARD_BILL").Link(root.To(EventRoom.Name));
        board.DetailRoot = Ui.Panel(screen, Plate.Window, 0).Transform;

        var kind = root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_TrophyUpdateProgress>(), "Input")
            .Link(root.Node<FlowNode_ReqEventBoardParam>().Ignores("Unreadable")).Link("Success", board.Pins(), EventBoard.PIN_REFRESH)
            .Link(EventBoard.PIN_CREATE_DETAIL, root.Node<FlowNode_CheckEventType>());
        board.Pins().Link(EventBoard.PIN_CLOSE_BOARD, root.To(null));
        root.Event("BOARD_ALL").Link(board.Pins(), EventBoard.PIN_COLLECT_ALL);
        var claim = board.Pins().Link(EventBoard.PIN_CLAIM, MissionRoom.ClaimNode(board, board.Pins(), EventBoard.PIN_COLLECTED));
        claim.Link("Success", board.Pins(), EventBoard.PIN_PAID).Link(EventBoard.PIN_TELL, root.Popup(Things.Window), "Create");
        foreach (var (type, sheet) in Sheets)
        {
            var make = root.Node<FlowNode_BoardSheet>(n => (n.Board, n.Template) = (board, Ref.To<GameObject>("UI/Board" + sheet.Method.Name)));
            kind.Link(FlowNode_CheckEventType.PinOf(type), make);
        }
        return [root];
    }

    [Data(EventBoard.SPRITES_PATH)]
    private static SpriteSheet Tabs() => new()
    {
        Items = [.. ((string[])["it_kiln_ticket", "it_gem", "it_rune_dust", "Market/coin_arena"]).Select(static icon => new SpriteSheet.Item { n = Path.GetFileName(icon), s = Ref.To<Sprite>("ItemIcon/" + icon) })],
    };

    /// <summary>A sheet that opens by itself, pays its missions and follows their ways.</summary>
    public static T Sheet<T>(string name) where T : EventMissionWindow
    {
        var top = Ui.MakeRect(name);
        top.Cover();
        var window = Ui.Panel(top, Plate.None, 24, 14).Named("Sheet").Cover().GameObject.Add<T>();
        window.Node<FlowNode_Startup>().Link(window.Pins(), EventMissionWindow.PIN_INIT);
        var claim = window.Pins().Link(EventMissionWindow.PIN_REWARD_CHECK, MissionRoom.ClaimNode(window, window.Pins(), EventMissionWindow.PIN_REFRESH));
        claim.Link("Success", window.Popup(Things.Window), "Create");
        Ways.Connect(window, null);
        return window;
    }

    [Tree("UI/BoardMilestones")]
    private static GameObject Milestones()
    {
        var window = Sheet<EventMilestoneWindow>("BoardMilestones");
        var day = Ui.Panel(Ui.Line(window, 10), Plate.Row, 0).Named("Day").Size(120, 50).GameObject.Add<EventMilestoneDayButton>();
        day.Chosen = MissionRoom.Chosen(day);
        var caption = Ui.Line(day, 4, Align.MiddleCenter).Cover();
        (day.lockIcon, day.dayText) = (Ui.Icon(caption, Sign.Lock, 20).GameObject, Ui.Text(caption, "", TextLook.Strong));
        (window.DayButtonNormal, day.button, day.Badge) = (Outing.Chooses(day), day.Get<Button>()!.WhyNot("This day hasn’t come yet."), Ui.Waits(day));
        Lists(window);
        var foot = Ui.Line(Ui.Panel(window, Plate.Inset, 14), 20);
        var count = Ui.Stack(foot, 0).Size(width: 110);
        Ui.Text(count, "Collected", TextLook.Secondary);
        window.progressText = Ui.Text(count, "", TextLook.KeyNumber);
        (window.OverallRewardTemplate, window.progSlider) = Track(Ui.Stack(foot, 6).Grow());
        return window.Transform.Parent!.GameObject;
    }

    [Data(FlowNode_EventMainBanner.BANNER_SPRITES_PATH)]
    private static SpriteSheet Pictures() => new() { Items = [new() { n = "quarry", s = Ref.To<Sprite>("Posters/quarry") }] };

    /// <summary>For what is played in the room of events: a poster, and the way there.</summary>
    [Tree("UI/BoardElsewhere")]
    private static GameObject Elsewhere()
    {
        var top = Ui.MakeRect("BoardElsewhere");
        top.Cover();
        var window = Ui.Panel(top, Plate.None, 24, 20).Named("Sheet").Cover().GameObject.Add<EventBoardBannerWindow>();
        Ui.Space(window);
        var poster = Ui.Image(Ui.Line(window, 0, Align.MiddleCenter)).Named("MainBanner").Size(760, 340);
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_EventMainBanner>(n => n.mImage = poster));
        Ui.Space(window);
        var foot = Ui.Line(window, 16, Align.MiddleCenter);
        Ui.Button(foot, "Back to town").Size(width: 220).Heard(window, "BOARD_TO_TOWN").Link(window.Pins(), EventBoardBannerWindow.PIN_CLOSE_BOARD);
        Ui.Button(foot, "Take me there", ButtonKind.Yolk, icon: Sign.Next).Size(width: 240).Heard(window, "BOARD_TO_EVENTS")
            .Link(window.Node<FlowNode_CheckEventCategoryId>(static n => n.CheckType = FlowNode_CheckEventCategoryId.EventCategoryTypes.Quest)).Link(window.To(EventRoom.Name));
        return top.GameObject;
    }

    [Tree("UI/BoardRounds")]
    private static GameObject Rounds()
    {
        var window = Sheet<ArenaChallengeWindow>("BoardRounds");
        var head = Ui.Line(window, 10);
        Ui.Text(head, "Today in the arena", TextLook.Title).Grow();
        var (shut, gate) = (Ui.Tag(head, look: TagLook.Dark, sign: Sign.Lock), head.GameObject.Add<LevelLock>());
        (gate.Condition, gate.ConditionText, gate.ShowLocked) = (UnlockTargets.Arena, Ui.Word(shut), shut.GameObject);
        Ui.Text(head, "New ones in", TextLook.Secondary).Wrap = false;
        window.refreshTime = Ui.Word(head, "", TextLook.Strong);
        Lists(window);
        var feet = Ui.Line(window, 14);
        var today = Ui.Panel(feet, Plate.Inset, 14, 6).Size(width: 270);
        Ui.Text(today, "Collected today", TextLook.Strong);
        (window.DailyRewardTemplate, window.dailySlider) = Track(today);
        var all = Ui.Panel(feet, Plate.Inset, 14, 6).Grow();
        var count = Ui.Line(all);
        Ui.Text(count, "Collected in all", TextLook.Strong).Grow();
        window.progressInfoText = Ui.Text(count, "", TextLook.Secondary);
        window.progressText = Ui.Word(count, "", TextLook.Number);
        (window.OverallRewardTemplate, window.progSlider) = Track(all);
        return window.Transform.Parent!.GameObject;
    }

    private static void Lists(EventMilestoneWindow window)
    {
        var plates = MissionRoom.Plates(Ui.List(window, gap: 8), sparks: false);
        foreach (var plate in plates) plate.GameObject.Add<EventMilestoneListItem>();
        window.DetailWindow = Ref.To<GameObject>(MissionRoom.DetailPath);
        (window.MilestoneButtonNormal, window.MilestoneButtonCompleted, window.MilestoneButtonClaimed) = (plates[0].GameObject, plates[1].GameObject, plates[2].GameObject);
    }

    [Tree("UI/BoardSpending")]
    private static GameObject Spending()
    {
        var window = Sheet<CumGemSpentWindow>("BoardSpending");
        var sides = Ui.Line(window, 24).Grow(1, 1);
        var ring = Store.BonusSheet.Ring(sides, out var arc);
        window.progressImage = arc;
        var middle = Ui.Stack(ring, 4).Place(Align.MiddleCenter, 0, 0, 220, 120);
        window.countText = Ui.Text(middle, "", TextLook.KeyNumber, Align.MiddleCenter);
        window.countLabel = Ui.Text(middle, "", TextLook.Secondary, Align.MiddleCenter);
        window.Rewardtemplate = Step(Ui.Panel(ring, Plate.Row, 6, 0).Place(Align.MiddleCenter, 0, 190, 92, 96));

        var side = Ui.Stack(sides, 16);
        Outing.Host(side, "harken", "HARD WORK IS ITS OWN REWARD. THESE ARE JUST IN CASE IT ISN’T.", 240);
        window.CompletedLabel = Ui.Text(side, "sys.EVENT_CONSUME_DONE", TextLook.Strong, Align.MiddleCenter).Hidden().GameObject;
        var info = Ui.Line(side, 16);
        var words = Ui.Stack(info, 0).Grow();
        (window.infoContainer, window.infoText, window.infoRewardText) = (info.GameObject, Ui.Text(words, "", TextLook.Secondary), Ui.Text(words, "", TextLook.Strong));
        Ui.Button(info, "Go", ButtonKind.Cobalt).Click("BOARDSPENDING_GO");
        window.Event("BOARDSPENDING_GO").Link(window.Pins(), CumGemSpentWindow.PIN_CHECK_BUTTON_ACTION);
        return window.Transform.Parent!.GameObject;
    }

    private static (GameObject Step, Slider Gauge) Track(Component parent) =>
        (Step(Ui.Panel(Ui.Line(parent, 8), Plate.Row, 6, 7).Size(height: 104).Share()), Ui.Gauge(parent, GaugeKind.Experience, 0, 1, thin: true).Grow());

    /// <summary>What a count earns. It is tapped to be collected.</summary>
    private static GameObject Step(Image plate)
    {
        var step = plate.Named("Step").GameObject.Add<EventMilestoneOverallButton>();
        step.ClaimFrame = MissionRoom.Chosen(step);
        MissionRoom.Rewards(step, 54);
        step.Goal = Ui.Text(step, "", TextLook.Strong, Align.MiddleCenter);
        var stamp = Ui.Icon(step, Sign.Check, 30).Place(Align.UpperRight, -6, -6, 30, 30);
        (stamp.Color, step.GetStamp) = (Skin.Copper, stamp.GameObject);
        return Outing.Chooses(step);
    }
}
