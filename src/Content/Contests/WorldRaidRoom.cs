using Content.Home;
using Content.Kit;
using Content.Tool;
using static Content.Contests.Stands;
using static VIDA.FlowNode_WorldRaidRequest<object>;

namespace Content.Contests;

/// <summary>The world raid: the week's bosses at the left, the chosen one at the right.</summary>
internal static class WorldRaidRoom
{
    public const string Name = "WorldRaid", ResultPath = "UI/WorldRaid/Result";

    public static void MarkDoor(VIDA_Button door) =>
        door.GameObject.Add<WorldRaidHomeButton>().TextObj = Ui.Text(door, "", TextLook.Small, Align.MiddleRight).Place(Align.UpperRight, -16, -18, 90, 24);

    /// <summary>At home, the player hears that the last raid was paid for.</summary>
    public static void LooksIn(HomeWindow home) => home.Pins().Link(8000, home.Node<FlowNode_ReqWorldRaidReward>().Ignores(), 1);

    [Scene(Name)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Name);
        root.Add<WorldRaidManager>();
        var top = Room<WorldRaidTop>(root, "All hands");
        Bosses(top, Ui.Panel(top, Plate.Window, 20, 8).Size(width: 460));
        Stage(top, Ui.Panel(top, Plate.Window, 22, 12).Grow(1, 1));

        var (pins, raid, boss) = (top.Pins(), top.Node<FlowNode_ReqWorldRaid>(), top.Node<FlowNode_ReqWorldRaidBoss>());
        top.Node<FlowNode_Startup>().Link(1, raid, PIN_IN_REQUEST).Link(PIN_OUT_SUCCESS, pins, WorldRaidTop.PIN_IN_BOSSES);
        pins.Link(WorldRaidTop.PIN_OUT_CHOSEN, boss, PIN_IN_REQUEST).Link(PIN_OUT_SUCCESS, pins, WorldRaidTop.PIN_IN_BOSS);
        top.Event("WORLDRAID_AGAIN").Link(1, raid, PIN_IN_REQUEST);
        foreach (var request in new FlowNode[] { raid, boss }) request.Link(PIN_OUT_FAILED_OUTOFPERIOD, top.Home(), 100);

        var start = top.Start(RestorePoints.WorldRaid);
        var party = top.Node<FlowNode_PartyWindow>(static n => (n.PartyType, n.Modal, n.OverridePriority, n.Priority) = (PartyWindow2.EditPartyTypes.WorldRaid, true, true, 10))
            .SubPins(Party, ("GO", 200), ("BACK", 201));
        top.Event("WORLDRAID_ATTACK").Link(1, party, 100).Link(200, start, FlowNode_StartQuest.PIN_IN_LOAD_WORLD_RAID);
        party.Link(201, party, 101);
        start.Link(FlowNode_StartQuest.PIN_OUT_WORLDRAID_OUT_OF_PERIOD, top.Home(), 100);
        start.Link(FlowNode_StartQuest.PIN_OUT_WORLDRAID_NEED_REFRESH, party, 101);
        start.Link(FlowNode_StartQuest.PIN_OUT_WORLDRAID_NEED_REFRESH, raid, PIN_IN_REQUEST);
        return root;
    }

    private static void Bosses(WorldRaidTop top, Image panel)
    {
        var head = Ui.Line(panel);
        Ui.Text(head, "This week's trouble", TextLook.Heading).Grow();
        top.RemainTime = Word(head, "", TextLook.Strong);
        var row = top.Template = Ui.Row<WorldRaidBossIcon>(Ui.List(panel, gap: 8), 120).Hidden();
        row.Chosen = Ui.Panel(row, Plate.Row_Chosen, 0).Named("Chosen").Cover().GameObject;
        row.Picture = Ui.Picture(row).Size(92, 104);
        Vitals(row, Ui.Stack(row, 6), TextLook.Heading);
        Ui.Press(row).Click(row.GameObject.Add<ListItemEvents>().Select);
    }

    private static void Vitals(WorldRaidBossIcon boss, Component stack, TextLook look)
    {
        boss.Title = Ui.Text(stack, "", look);
        boss.Gauge = Ui.Gauge(stack);
        boss.Health = Ui.Text(stack, "", TextLook.Strong);
    }

    private static void Stage(WorldRaidTop top, Image panel)
    {
        var scene = Ui.Panel(panel, Plate.Flat, 0).Named("Stage").Size(height: 320);
        scene.Color = Color.FromRgb(0x2A46A4);
        Ground.SetDark(scene, true);
        var boss = top.Stage = scene.GameObject.Add<WorldRaidBossIcon>();
        boss.Picture = Ui.Picture(scene).Place(Align.LowerRight, -16, 4, 300, 338);
        var words = Ui.Stack(scene, 10).Cover(26, 16, 340, 16);
        Vitals(boss, words, TextLook.Title);
        boss.About = Ui.Text(words);

        var news = Ui.Line(Ui.Panel(panel, Plate.Inset, 14).Grow(1, 1), 24).Grow(1, 1);
        top.Logs = Ui.Text(news, "", TextLook.Small).Grow();
        var facts = Ui.Stack(news, 4).Size(width: 230);
        (top.Challengers, top.Fresh) = (Fact(facts, "Crews in the fight"), Fact(facts, "Your units still fresh"));
        Ui.Text(facts, "Each unit fights each boss once a day.", TextLook.Small);
        var pays = Ui.Stack(news, 4).Size(width: 160);
        Ui.Text(pays, "For all when it falls", TextLook.Secondary);
        top.BeatReward = Things.Gift(Ui.Line(pays, 6), 54).Hidden().GameObject;

        var ways = Ui.Line(panel);
        Way(ways, "Ranking", Sign.Crown, top.Opens(Ranking));
        Ui.Button(ways, "Look again", icon: Sign.Swap).Grow().Click("WORLDRAID_AGAIN");
        top.ChallengeButton = Ui.Button(ways, "Join in", ButtonKind.Yolk, ButtonSize.Main, Sign.Sword).Size(400).Click("WORLDRAID_ATTACK");
    }

    [Tree("UI/WorldRaid/Party")]
    public static GameObject Party() => TowerWindows.ForFive<WorldRaidPartyWindow>("WorldRaidParty").GameObject;

    [Tree("UI/WorldRaid/Ranking")]
    public static GameObject Ranking()
    {
        var window = Window<WorldRaidRankingWindow>("WorldRaidRanking", "Damage, and next week's pay", 1140, 660);
        window.Tabs = Ui.Tabs(window, "-", "-", "-", "-");
        window.Template = Line(Ui.List(window, gap: 8)).Hidden();
        window.Own = Line(window);
        window.Own.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        var request = window.Node<FlowNode_ReqWorldRaidRanking>().Ignores(PIN_OUT_SUCCESS);
        window.Pins().Link(WorldRaidRankingWindow.PIN_OUT_LOAD, request, PIN_IN_REQUEST).Link(PIN_OUT_FAILED_OUTOFPERIOD, window.Home(), 100);
        return window.GameObject;

        static WorldRaidRankingContentNode Line(EngineObject parent)
        {
            var row = Ui.Row<WorldRaidRankingContentNode>(parent, 78);
            row.Rank = Ui.Text(Ui.Panel(row, Plate.Inset, 0).Size(56, 52), "", TextLook.Name, Align.MiddleCenter).Cover();
            row.Face = UnitParts.Face(row, 56).GameObject;
            (row.Player, row.Score) = (Ui.Text(row, "", TextLook.Name).Grow(), Word(row, "", TextLook.Name));
            row.RewardTemplate = Things.Gift(Ui.Line(row, 6, Align.MiddleRight).Size(width: 140), 58).Hidden().GameObject;
            return row;
        }
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (result, panel, won, lost) = Result<WorldRaidResult>("WorldRaidResult", "All hands", 500);
        lost.SetActive(false);
        result.Won = won;
        var boss = result.Boss = Ui.Panel(panel, Plate.Inset, 14, 6).GameObject.Add<WorldRaidBossIcon>();
        Vitals(boss, boss, TextLook.Name);
        (result.Damage, result.TotalDamage) = (Counter(panel, "Damage done"), Counter(panel, "With your earlier battles", TextLook.Number));
        result.LastAttack = Ui.Text(panel, "The last blow was yours!", TextLook.Heading, Align.MiddleCenter).GameObject;
        result.Over = Ui.Text(panel, "sys.WORLDRAID_OUTOFPERIOD_WHEN_BATTLE_END", TextLook.Heading, Align.MiddleCenter).Hidden().GameObject;
        result.RewardTemplate = Things.Gift(Ui.Line(panel, 8, Align.MiddleCenter).Grow(1, 1), 72).Hidden().GameObject;
        Leave(result, "Back to the others");
        return result.GameObject;
    }
}
