using Content.Home;
using Content.Market;
using Content.Missions;
using Content.Screens;
using Content.Summon;

namespace Content.Outings;

// The room of the events in which victories earn points, and what the judges say after a battle.
internal static partial class SagaRooms
{
    private const string NoGuild = "Members of a guild add their points up. Join one to share what that brings.";

    [Scene(Points)]
    private static GameObject[] PointsScene()
    {
        var root = Rooms.Root(Points);
        var screen = Outing.Screen(root, "The tally", Rooms.Return);
        var tally = root.Add<PointQuestManager>();
        var left = Ui.Panel(screen, Plate.Window, 24, 8);
        var tab = Ui.Panel(Ui.Line(left), Plate.Row, 0).Named("Event").Size(280, 52);
        MissionRoom.Chosen(tab);
        Ui.Text(tab, "", TextLook.Heading, Align.MiddleCenter).Cover();
        tally.EventTemplate = Outing.Chooses(tab);
        var head = Ui.Line(left, 16);
        tally.About = Ui.Text(head, "", TextLook.Body).Grow();
        tally.ButtonDifficulty = Ui.Tabs(head, "Normal", "Elite");
        tally.Period = Ui.Text(left, "", TextLook.Secondary);
        tally.QuestTemplate = QuestRow(Ui.List(left, gap: 8), chosen: false);
        var favourites = Ui.Line(Ui.Panel(left, Plate.Inset, 14), 16);
        Ui.Text(favourites, "The judges' favourites", TextLook.Secondary);
        tally.Bonuses = Ui.Text(favourites, "", TextLook.Strong).Grow();
        Help(favourites, root);

        var right = Ui.Panel(screen, Plate.Window, 24, 8).Size(width: 500);
        var top = Ui.Line(right, 12);
        tally.mPageTabs = Ui.Tabs(top, "Mine", "The guild's");
        tally.mRewardBadges = Array.ConvertAll(tally.mPageTabs, static page => Ui.Badge(page).Transform.Parent!.Hidden().GameObject);
        Ui.Button(top, "Ranking", ButtonKind.Cobalt, ButtonSize.Small, Sign.Crown).Size(height: 42).Works(root.Opens(Ranking), Kiln.Create);
        var sum = Ui.Line(right, 12);
        Ui.Text(sum, "Points", TextLook.Heading);
        tally.Total = Ui.Text(sum, "", TextLook.KeyNumber);
        tally.Rank = Ui.Text(sum, "", TextLook.Secondary).Grow();
        tally.mAllRewardButton = Ui.Button(sum, "Collect all", ButtonKind.Yolk).Click(tally.OnAllRewardButton);
        tally.NoGuild = Ui.Text(right, NoGuild, TextLook.Body).Hidden();
        tally.StepTemplate = Step(Ui.Row<EventRewardStep>(Ui.List(right, gap: 8), 80));

        var pins = tally.Pins();
        var first = root.Node<FlowNode_ReqPointQuest>(n => n.Manager = tally);
        root.Node<FlowNode_Startup>().Link(1, root.Node<FlowNode_ReqBtlCom>(static n => n.GetPointQuestProgress = true).Ignores(), 100)
            .Link(1, first, 1).Link(101, pins, PointQuestManager.PIN_OPEN);
        first.Link(102, root.Message("sys.QUEST_PERIOD_END"), 10).Link(1, root.To(null), 100);
        pins.Link(PointQuestManager.PIN_STANDING, root.Node<FlowNode_ReqPointQuest>(n => n.Manager = tally).Ignores(), 1).Link(101, pins, PointQuestManager.PIN_REFRESH);
        pins.Link(PointQuestManager.PIN_GUILD, root.Node<FlowNode_ReqPointQuestGuild>(n => n.Manager = tally), 1).Link(101, pins, PointQuestManager.PIN_REFRESH);
        var gate = Outing.Gate(root, RestorePoints.PointQuest);
        gate.Link(2, pins, PointQuestManager.PIN_REFRESH);
        pins.Link(PointQuestManager.PIN_QUEST, root.Popup(Stage, "Go"), 100).Link(201, gate, 100);
        Paid(root, pins.Link(PointQuestManager.PIN_CLAIM, root.Node<FlowNode_ReqPointQuestReward>(n => n.Manager = tally), 1), pins, PointQuestManager.PIN_REFRESH);
        Paid(root, pins.Link(PointQuestManager.PIN_CLAIM_GUILD, root.Node<FlowNode_ReqPointQuestGuildReward>(n => n.Manager = tally), 1), pins, PointQuestManager.PIN_REFRESH);
        return [root];
    }

    /// <summary>What earns points in the quest for which a party is formed.</summary>
    [Tree("UI/PointMissions")]
    public static GameObject ForPoints()
    {
        var window = Ui.Dialog<RectTransform>("PointMissions", WindowSize.Medium);
        Ui.Header(window, "For points", exit: "Closed");
        Ui.Text(window, "The judges add these to the points for a victory.", TextLook.Secondary);
        PointMissions(window);
        return window.GameObject;
    }

    /// <summary>The list itself; a battle's rest has it too.</summary>
    public static BattlePointQuestConfirm PointMissions(EngineObject parent, string title = "")
    {
        var rows = Ui.Stack(parent, 8).Named("ForPoints");
        if (title != "") Ui.Text(rows, title, TextLook.Heading);
        var row = Ui.Line(rows).Named("PointMission").GameObject.Add<PointQuestMissionItem>();
        row.Mark = Ui.Image<ImageArray>(row).Named("Achieved").Size(28, 28);
        row.Mark.Images = [Skin.Of(Emblem.Star_Empty), Skin.Of(Emblem.Star)];
        (row.Text, row.Point) = (Ui.Text(row, "", TextLook.Strong).Grow(), Ui.Text(row, "", TextLook.Number));
        var list = rows.Transform.Parent!.GameObject.Add<BattlePointQuestConfirm>();
        (list.BaseItem, list.Frame) = (row.Hidden(), rows.GameObject);
        return list;
    }

    [Tree("UI/TallyRanking")]
    private static GameObject Ranking()
    {
        var window = Ui.Dialog<PointQuestRankingWindow>("TallyRanking", WindowSize.Medium).Tall(660);
        Ui.Header(window, "Ranking", exit: "Closed");
        window.mPageTabs = Ui.Tabs(window, "Players", "Guild");
        var players = Ui.Stack(window, 8).Grow(1, 1);
        window.MineInfo = players.GameObject;
        window.List = Ui.List(players, gap: 8);
        window.RowTemplate = Place(window.List).Hidden().GameObject;
        window.MineInfoNode = Place(players);
        window.MineInfoNode.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        window.PortInfo = Guild(window);
        var pins = window.Pins();
        window.Node<FlowNode_Startup>().Link(1, pins, PointQuestRankingWindow.PIN_INPUT_INIT);
        pins.Link(PointQuestRankingWindow.PIN_OUTPUT_REQUEST_RANKING, window.Node<FlowNode_ReqPointQuestRanking>(n => n.Window = window), 1)
            .Link(101, pins, PointQuestRankingWindow.PIN_INPUT_UPDATE_RANK);
        pins.Link(PointQuestRankingWindow.PIN_OUTPUT_TAB, window.Node<FlowNode_ReqPointQuestGuild>(n => n.Window = window), 1)
            .Link(101, pins, PointQuestRankingWindow.PIN_INPUT_TAB);
        return window.GameObject;

        static PointQuestRankingRow Place(EngineObject parent)
        {
            var row = Ui.Row<PointQuestRankingRow>(parent, 72);
            (row.mRankingImages, row.mSingleRankText) = Ui.Rank(row);
            UnitParts.Face(row, 54);
            var texts = Ui.Stack(row, 0);
            row.mUserNameTxt = Ui.Text(texts, "", TextLook.Name);
            var below = Ui.Line(texts, 10);
            (row.mUserLevelTxt, row.mQuestTitleTxt) = (Ui.Text(below, "", TextLook.Small), Ui.Text(below, "", TextLook.Small).Grow());
            row.PrizeTemplate = Things.Gift(Ui.Line(row, 4), 48).Hidden().GameObject;
            row.mPointTxt = Ui.Text(row, "", TextLook.Name);
            return row;
        }

        static PointQuestPortInfo Guild(EngineObject parent)
        {
            var page = Ui.Stack(parent, 16).Grow(1, 1).Hidden();
            var info = page.GameObject.Add<PointQuestPortInfo>();
            info.NoGuild = Ui.Text(page, NoGuild, TextLook.Body).GameObject;
            var card = Ui.Panel(page, Plate.Row, 20, 12);
            info.Guild = card.GameObject;
            var head = Ui.Line(card, 16);
            info.mGuildSymbol = Ui.Image(head, Skin.Piece("Guild/ge_trowel")).Named("Emblem").Size(72, 72);
            info.mGuildNameText = Ui.Text(head, "", TextLook.Title);
            info.mGuildLevelText = Ui.Text(head, "", TextLook.Secondary).Grow();
            info.Rank = Ui.Text(head, "", TextLook.Heading);
            info.mGuildPointText = Guilds.GuildParts.Fact(card, "Points of all members");
            info.Own = Guilds.GuildParts.Fact(card, "Yours among them");
            Ui.Space(page);
            return info;
        }
    }

    [Tree(PointQuestResultWindow.Path)]
    private static GameObject Score()
    {
        var window = Ui.Dialog<PointQuestResultWindow>("TallyScore", WindowSize.Medium).Tall(640);
        Ui.Header(window, "The judges say", exit: "Closed");
        var list = Ui.List(window, gap: 6);
        window.DetailScrollRect = list;
        window.DetailListItem = Line(list, TextLook.Heading, Plate.Row).Hidden().GameObject;
        window.SubListItem = Line(list, TextLook.Body, Plate.Inset).Hidden().GameObject;
        var sums = Ui.Line(window, 14);
        Ui.Text(sums, "This time", TextLook.Heading);
        window.QuestPoint = Ui.Text(sums, "", TextLook.KeyNumber);
        window.QuestHighScoreBadge = Ui.Text(sums, "Your best!", TextLook.Strong).Hidden().GameObject;
        Ui.Space(sums);
        Ui.Text(sums, "In all", TextLook.Heading);
        window.CumulativePoint = Ui.Text(sums, "", TextLook.KeyNumber);
        var foot = Ui.Footer(window);
        window.SkipButton = Ui.Button(foot, "Get on with it").Size(width: 240).Click(window.Skip).GameObject;
        window.WindowCloseButton = Ui.Button(foot, "Thank them", ButtonKind.Yolk).Size(width: 240).Click("TALLYSCORE_DONE").Hidden().GameObject;
        window.Event("TALLYSCORE_DONE").Link(1, window.Exit("Closed"), 1);
        return window.GameObject;

        static PointQuestResultListItem Line(ScrollView list, TextLook look, Plate plate)
        {
            var row = Ui.Row<PointQuestResultListItem>(list, look == TextLook.Heading ? 58 : 44);
            row.Get<Image>()!.Sprite = Skin.Of(plate);
            var arrow = Ui.Icon(row, Sign.Next, 24);
            (row.Triangle, row.TitleText) = (arrow, Ui.Text(row, "", look).Grow());
            (row.PointText, row.UnitText) = (Ui.Text(row, "", TextLook.Number), Ui.Text(row, "", TextLook.Small).Size(width: 30));
            Ui.Press(row).Click(row.ChangeDisplayObj);
            return row;
        }
    }
}
