using Content.Home;
using Content.Kit;
using Content.Tool;
using static Content.Arena.Stands;

namespace Content.Arena;

/// <summary>Duels, as they are fought in Rosenburg: the player's standing and party at the left, the day's appointments at the right.</summary>
internal static class DuelRoom
{
    public const string Name = "Duel";
    private const int Duels = 5;

    [Scene(Name)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Name);
        var top = Room<DuelTop>(root, "Duels");
        top.MainWindowCanvas = top.Get<CanvasGroup>();
        var left = Ui.Panel(top, Plate.Window, 24, 10).Size(width: 500);
        Standing(top, left);
        Party(top, left);
        var right = Ui.Panel(top, Plate.Window, 24, 10);
        var map = Map(right);
        var list = Opponents(right);
        Ways(top, right);
        Graph(top, map, list);
        return root;
    }

    /// <summary>A place of a party, with the parts that <see cref="DuelTop.SetupPartyUnits"/> looks for.</summary>
    public static GameObject Place(EngineObject line, float width)
    {
        var tile = Figure(line, width).Hidden();
        tile.GameObject.Add<SerializeValueBehaviour>();
        tile.Filled!.Transform.Key("unit_info_root");
        Ui.Icon(tile, Sign.X, 30).Place(Align.MiddleCenter, 0, 0, 30, 30).Key("empty").Color = Skin.Line;
        Ui.Tag(tile, Align.UpperCenter, 0, 14, "Leader", TagLook.Cobalt).Key("leader");
        Ui.Tag(tile, Align.LowerCenter, 0, 68, "Bonus", TagLook.Yolk).Key("bonus_unit");
        Ui.Tag(tile, Align.MiddleCenter, 0, 0, "Twice", TagLook.Danger).Hidden().Key("same_unit");
        return tile.GameObject;
    }

    private static void Graph(DuelTop top, DuelMapInfo map, DuelEnemyList list)
    {
        var (pins, home) = (top.Pins(), top.Home());
        var (mapPins, listPins) = (top.Node<FlowNode_GameObject>(n => n.Target = map), top.Node<FlowNode_GameObject>(n => n.Target = list));
        var (yesterday, request) = (top.Node<FlowNode_ReqDuelRankingReward>(), top.Node<FlowNode_ReqDuelTop>());
        top.AtDressedStart(yesterday).Link("Success", request).Link("Success", pins, DuelTop.PIN_IN_INIT);
        pins.Link(DuelTop.NewDay, yesterday);
        request.Link(FlowNode_ReqDuelTop.PIN_OUT_GO_HOME, home);
        pins.Link(DuelTop.PIN_OUT_GO_HOME, home);
        var newGround = pins.Link(DuelTop.PIN_OUT_READY, mapPins, DuelMapInfo.PIN_IN_REFRESH).Link(DuelMapInfo.PIN_OUT_OVER, top.Node<FlowNode_ReqDuelEnemy>());
        newGround.Link("Success", pins, DuelTop.PIN_IN_INIT);
        newGround.Link("Success", listPins, DuelEnemyList.PIN_IN_SCROLL_TO_TOP);
        newGround.Link(FlowNode_ReqDuelEnemy.PIN_OUT_GO_HOME, home);
        pins.Link(DuelTop.PIN_OUT_READY, listPins, DuelEnemyList.PIN_IN_REFRESH);

        var results = top.GameObject.Add<DuelRankingRewardReceiveRoot>().Pins();
        pins.Link(DuelTop.PIN_OUT_READY, results, DuelRankingRewardReceiveRoot.PIN_INPUT_CHECK_DAILY_REWARD)
            .Link(DuelRankingRewardReceiveRoot.PIN_OUTPUT_DAILY_REWARD_YES, top.Popup(DuelWindows.DayResult), "Create")
            .Link("Destroyed", results, DuelRankingRewardReceiveRoot.PIN_INPUT_CHECK_SEASON_REWARD);
        results.Link(DuelRankingRewardReceiveRoot.PIN_OUTPUT_DAILY_REWARD_NO, results, DuelRankingRewardReceiveRoot.PIN_INPUT_CHECK_SEASON_REWARD)
            .Link(DuelRankingRewardReceiveRoot.PIN_OUTPUT_SEASON_REWARD_YES, top.Popup(DuelWindows.SeasonResult), "Create");

        listPins.Link(DuelEnemyList.PIN_OUT_DETAIL, top.Popup(DuelWindows.Player), "Create");
        listPins.Opens(DuelEnemyList.PIN_OUT_CHOSEN, DuelWindows.Ready, "GO").Link("GO", top.Start(RestorePoints.Duel), "Load");
    }

    private static void Standing(DuelTop top, Image panel)
    {
        var standing = Ui.Line(panel);
        var who = Ui.Stack(standing);
        Ui.Value(who, ParameterTypes.GLOBAL_PLAYER_NAME, TextLook.Name);
        top.LastBattleAtText = Ui.Text(who, "", TextLook.Small);
        Ui.Word(standing, "Place", TextLook.Secondary);
        top.RankObjRootIn = (top.RankText = Ui.Word(standing, "", TextLook.KeyNumber)).GameObject;
        top.RankObjRootOut = Ui.Word(standing, "sys.DUEL_UNLISTED", TextLook.Name).Hidden().GameObject;

        var facts = Ui.Panel(panel, Plate.Inset, 12, 4).Size(height: 108);
        top.PointText = Fact(facts, "Points this season");
        var day = Ui.Line(facts, 10);
        Ui.Text(day, "Duels left today", TextLook.Secondary).Grow();
        top.CooldownTimer = (top.CoolTimeCount = Ui.Word(day, "", TextLook.Number)).GameObject;
        top.BpHolder = Marks(day, Duels);
        var chain = Ui.Line(facts, 8).Hidden();
        Ui.Text(chain, "Wins in a row", TextLook.Secondary).Grow();
        (top.ChainWinRoot, top.ChainWinText, top.ChainWinBonusText) = (chain.GameObject, Ui.Word(chain, "", TextLook.Number), Ui.Word(chain, "", TextLook.Number));
        top.ChainWinBonusText.Color = Skin.Copper;
    }

    private static void Party(DuelTop top, Image panel)
    {
        var party = Ui.Stack(panel, 16).Grow(1, 1);
        top.PartyInfo = party.GameObject;
        var head = Ui.Line(party);
        Ui.Text(head, "Your party", TextLook.Heading).Grow();
        top.PartyTotalCombatPowerText = Power(head);
        top.PartyUnitImageTemplate = Place(Ui.Line(party, 12), 136);
        var skill = Ui.Line(party, 8);
        Ui.Value(skill, ParameterTypes.PARTY_LEADERSKILLDESC, TextLook.Secondary).Grow();
        top.ChangeLeaderSkillButton = Cards.PartyCards.OtherLead(skill, top, "DUEL_LEAD", 20);
        var forming = top.Forms(DuelWindows.Party, PartyWindow2.EditPartyTypes.Arena);
        forming.Link("Destroyed", top.Pins(), DuelTop.PIN_IN_REFRESH_PARTY);
        var buttons = Ui.Line(panel);
        top.LacksCard = Ui.Grows(Way(buttons, "Change", Sign.Party, forming), Sign.Plus);
        Way(buttons, "Favourites", Sign.Heart, top.Popup(DuelWindows.Favourites));
    }

    private static DuelMapInfo Map(Image panel)
    {
        var scene = Scenery(panel, 116);
        var map = scene.GameObject.Add<DuelMapInfo>();
        Ui.Value(scene, ParameterTypes.QUEST_NAME, TextLook.Name);
        Ui.Value(scene, ParameterTypes.QUEST_DESCRIPTION, TextLook.Secondary);
        map.GoMapInfoEndAt = (map.TextMapInfoEndAt = Ui.Text(scene, "", TextLook.Strong)).GameObject;
        return map;
    }

    private static DuelEnemyList Opponents(Image panel)
    {
        var view = Ui.List<VIDA_ListBase>(panel, out var rows, gap: 6);
        var list = view.GameObject.Add<DuelEnemyList>();
        var row = Ui.Row<ListItemEvents>(view, 72).Named("Opponent").Hidden();
        (list.EnemyPlayerList, list.EnemyPlayerItem, list.mScrollRect) = (rows, row, view);
        row.GameObject.Add<SerializeValueBehaviour>();
        var rank = Ui.Panel(row, Plate.Inset, 0).Size(56, 48);
        Ui.Text(rank, "", TextLook.Name, Align.MiddleCenter).Cover().Key("ranking").Key("rank_obj");
        Ui.Text(rank, "–", TextLook.Name, Align.MiddleCenter).Cover().Key("rank_out");
        var standing = Ui.Image<ImageArray>(row, Skin.Of(Sign.Up)).Size(18, 18).Key("standing");
        (standing.Images, standing.Color) = ([Skin.Of(Sign.Up), Skin.Of(Sign.Swap), Skin.Of(Sign.Down)], Skin.Iron);
        var texts = Ui.Stack(row, 0);
        Ui.Text(texts, "", TextLook.Name).Key("player_name");
        var below = Ui.Line(texts, 5);
        Ui.Word(below, "Lv", TextLook.Small);
        Ui.Word(below, "", TextLook.Small).Size(30).Key("player_lv");
        Ui.Word(below, "Points", TextLook.Small);
        Ui.Word(below, "", TextLook.Small).Key("score");
        Ui.Icon(row, Sign.Sword, 28).Key("fought").Color = Skin.Copper;
        Face(Ui.Line(row, 10), 54).Hidden().Key("unit_icon");
        Ui.Press(row).Click(row.Select);
        Ui.Button(row, "", icon: Sign.Eye).Named("Look").Click(row.OpenDetail);
        return list;
    }

    private static void Ways(DuelTop top, Image panel)
    {
        var ways = Ui.Line(panel);
        Way(ways, "Ranking", Sign.Crown, top.Popup(DuelWindows.Ranking));
        Way(ways, "Rewards", Sign.Gift, top.Popup(DuelWindows.Rewards));
        top.GoShopButton = Shop(ways, top, EShopType.Duel).GameObject;
        Events.SagaRooms.Help(ways, top.GameObject);
    }
}
