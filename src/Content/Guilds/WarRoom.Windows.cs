using Content.Contests;
using Content.Screens;
using static Content.Guilds.GuildParts;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

// Places, parties, results and tables.
internal static partial class WarRoom
{
    private static GvGPartyContent Troop(EngineObject parent, float side = 64)
    {
        var row = Ui.Row<GvGPartyContent>(parent, side + 44);
        var words = Ui.Stack(row, 0);
        var name = Ui.Line(words, 6);
        row.RoleImageArray = RoleSign(name, 20);
        (row.PlayerNameText, row.BeatNumText) = (Ui.Text(name, "", TextLook.Heading), Ui.Text(words, "", TextLook.Secondary));
        row.StaminaSlider = Ui.Gauge(words, GaugeKind.Health, thin: true).Size(width: 120);
        var slot = Ui.Stack(Ui.Line(row, 6), 2).Grow(0, 0).Size(width: side);
        var face = UnitParts.Face(slot, side);
        Cards.CardParts.Picture<ConceptCardIcon>(face, side * 0.4f).Place(Align.UpperRight, 4, 4, side * 0.4f, side * 0.4f);
        var fallen = Ui.Image(face, new Color(0, 0, 0, 0.6f)).Named(row.SVB_HDeadName).Cover();
        Ui.Icon(fallen, Sign.X, side * 0.6f).Place(Align.MiddleCenter, 0, 0, side * 0.6f, side * 0.6f).Color = Color.White;
        fallen.Hidden();
        Ui.Gauge(slot, parts: 1, thin: true).Size(width: side);
        row.UnitSlotTemplate = slot.Hidden().GameObject;
        return row;
    }

    private static GvGPartyContent Guards(GvGNodeWindow window, Component side)
    {
        var top = Ui.Line(side, 8);
        Ui.Text(top, "Guards", TextLook.Heading).Wrap = false;
        if (window is GvGBattleTop front) front.TeamCountText = Ui.Text(top, "", TextLook.Number);
        window.EnemyTotalBeatNumText = Ui.Text(top, "", TextLook.Secondary, Align.MiddleRight).Grow();
        window.Unguarded = Ui.Text(side, "Nobody stands guard here.", TextLook.Secondary).Hidden().GameObject;
        var row = Troop(Ui.List(side, gap: 6)).Hidden();
        window.PartyTemplate = row.GameObject;
        var pager = Ui.Line(side, align: Align.MiddleCenter).Named("Pager");
        window.PagePrevButton = Ui.Button(pager, "", icon: Sign.Back).Named("Previous").Click(window.PrevPage);
        window.PageText = Ui.Text(pager, "", TextLook.Number);
        window.PageNextButton = Ui.Button(pager, "", icon: Sign.Next).Named("Next").Click(window.NextPage);
        window.Pager = pager.Hidden().GameObject;
        return row;
    }

    [Tree("UI/GuildWar/Place")]
    private static GameObject Place()
    {
        var window = Dialog<GvGNodeInfo>("Place", "A place", WindowSize.Large, 600);
        var sides = Ui.Columns(window, 4, 5);
        window.NodeNameText = Gear.GearParts.TitleOf(window);
        (window.Holder, window.Attacker, window.OccupyDay) = (Fact(sides[0], "Held by"), Fact(sides[0], "Declared on by"), Fact(sides[0], "Days held"));
        window.Holder.Wrap = window.Attacker.Wrap = false;
        (window.OccupyHalfPoint, window.OccupyPoint) = (Fact(sides[0], "Points at half time"), Fact(sides[0], "Points at night"));
        var pays = Ui.Line(sides[0], 8);
        Ui.Text(pays, "For each member, each night", TextLook.Secondary).Grow();
        window.RewardItem = Reward(pays);
        window.Advice = Ui.Text(sides[0], "", TextLook.Secondary);
        window.WaitText = Ui.Text(sides[0], "", TextLook.Strong).Hidden();
        Guards(window, sides[1]);
        var footer = Ui.Footer(window);
        (window.DeclareButton, window.AttackButton, window.DefenseSetButton) = (Way("Declare", "Declare"), Way("Attack", "Attack"), Way("Post a guard", "Guard"));
        var look = window.Node<FlowNode_ReqGvGNodeDetail>();
        window.AtStart().Link(1, look, 1);
        window.Pins().Link(GvGNodeWindow.PIN_PAGE, look, 1);
        return window.GameObject;

        GameObject Way(string text, string exit) => Onward(footer, text).Leaves(window, exit).Hidden().GameObject;
    }

    /// <summary>A touch leads to the place.</summary>
    [Tree("UI/GuildWar/Places")]
    private static GameObject Places()
    {
        var window = Dialog<GvGNodeListWindow>("Places", "Our places", WindowSize.Medium, 600);
        var (tabs, pins) = (Ui.Tabs(window, "We hold", "We attack"), window.Pins());
        foreach (var (tab, pin) in tabs.Zip(new[] { GvGNodeListWindow.PIN_INPUT_OCCUPY, GvGNodeListWindow.PIN_INPUT_ATTACK })) tab.Heard(window, $"WAR_PLACES_{pin}").Link(1, pins, pin);
        var row = Ui.Row<GvGNodeListWindowContent>(Ui.List(window, gap: 6), 78);
        var words = Ui.Stack(row, 0).Grow();
        (row.mTitle, row.mTitleType) = (Ui.Text(words, "", TextLook.Heading), Ui.Text(words, "", TextLook.Secondary));
        row.PrepareStatus = Ui.Tag(row, "Soon", TagLook.Cobalt).GameObject;
        row.OffenseStatus = Ui.Tag(row, "We attack", TagLook.Cobalt).GameObject;
        row.DefenseStatus = Ui.Tag(row, "Under attack", TagLook.Cobalt).GameObject;
        (row.mPartyCount, row.mPoints) = (Pair(row, "Guards", TextLook.Name), Pair(row, "Points", TextLook.Name));
        Ui.Press(row).Click(window.onNodeDetail, row.GameObject).Leaves(window);
        (window.nodeTemplate, window.Nothing) = (row.Hidden().GameObject, Empty(window, "None at the moment.").GameObject);
        window.AtStart().Link(1, pins, GvGNodeListWindow.PIN_INPUT_OCCUPY);
        return window.GameObject;
    }

    [Tree("UI/GuildWar/Front")]
    private static GameObject Front()
    {
        var window = Dialog<GvGBattleTop>("Front", "The attack", WindowSize.Large, 620);
        var sides = Ui.Columns(window, 4, 5);
        var top = Ui.Line(sides[0], 8);
        window.NodeNameText = Ui.Text(top, "", TextLook.Name).Grow();
        (window.PhaseText, window.NextText) = (Ui.Text(top, "", TextLook.Secondary), Ui.Text(top, "", TextLook.Number));
        window.PhaseText.Wrap = window.NextText.Wrap = false;
        window.SelfPartyContent = Troop(sides[0]);
        window.NoParty = Ui.Text(sides[0], "Choose three who haven’t been out today.", TextLook.Strong).GameObject;
        var strength = Ui.Stack(sides[0], 2);
        (window.TotalAttackText, window.LeaderSkillText, window.mStrength) = (Fact(strength, "Attack in all"), Fact(strength, "Leader’s skill"), strength.GameObject);
        var deeds = Ui.Stack(sides[0], 2);
        (window.mSelfBeatNumText, window.mSelfTotalBeatNumText) = (Fact(deeds, "You have beaten in this war"), Fact(deeds, "Your guild has beaten here today"));
        window.RemainCoolTimeText = Ui.Text(sides[0], "", TextLook.Strong);
        Ui.Text(sides[0], "Parties fight by themselves. Winners keep their wounds and tire with every battle. The place is yours when its last guard is beaten.", TextLook.Secondary);
        var guard = Guards(window, sides[1]);
        guard.BattleButton = Ui.Button(guard, "Charge", ButtonKind.Yolk).Click(window.OnBattle, guard.GameObject);
        var footer = Ui.Footer(window);
        window.mUpdateButton = Ui.Button(footer, "", icon: Sign.Swap).Named("Look again").Click(window.OnRefresh);
        Ui.Button(footer, "Choose a party", ButtonKind.Cobalt).Click(window.OnselectpartyEdit);
        window.OccupyButton = Onward(footer, "Take it").Leaves(window, "Take").Hidden().GameObject;
        var (pins, own, guards) = (window.Pins(), window.Node<FlowNode_ReqGvGBattle>(), window.Node<FlowNode_ReqGvGBattleEnemy>());
        window.AtStart().Link(1, own, 1).Link(101, guards, 1);
        pins.Link(GvGBattleTop.PIN_REFRESH, own, 1);
        pins.Link(GvGNodeWindow.PIN_PAGE, guards, 1);
        pins.Link(GvGBattleTop.PIN_PARTY, window.Exit("Party"), 1);
        var start = window.Start(RestorePoints.GVG);
        pins.Link(GvGBattleTop.PIN_BATTLE, start, FlowNode_StartQuest.PIN_IN_LOAD_GVG);
        pins.Link(GvGBattleTop.PIN_FIRST_BATTLE, window.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.GVG_FIRST_BATTLE"), 10).Link(1, start, FlowNode_StartQuest.PIN_IN_LOAD_GVG);
        return window.GameObject;
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var screen = Ui.Screen<GvGBattleResult>("WarResult");
        var card = Ui.Panel(screen, Plate.Window, 32).Place(Align.MiddleCenter, 0, 30, 760, 520);
        screen.mWin = Ui.Text(card, "The guard is beaten", TextLook.KeyNumber, Align.MiddleCenter).GameObject;
        screen.mLose = Ui.Text(card, "The guard has held", TextLook.KeyNumber, Align.MiddleCenter).GameObject;
        (screen.mPlayer, screen.mEnemy) = (Troop(card, 90), Troop(card, 90));
        var ways = Ui.Line(card, align: Align.MiddleCenter).Grow(1, 1);
        Ui.Button(ways, "Watch the battle", icon: Sign.Eye).Click(screen.OnReplaySet);
        Onward(ways, "To the map").Click(screen.OnLeave);
        screen.Pins().Link(GvGBattleResult.PIN_REPLAY, screen.Start(RestorePoints.GVG), FlowNode_StartQuest.PIN_IN_LOAD_GVG);
        return screen.GameObject;
    }

    [Tree("UI/GuildWar/EndOfDay")]
    private static GameObject EndOfDay() => End("EndOfDay", eGvGEndResultType.Daily, "The day is over");

    [Tree("UI/GuildWar/EndOfSeason")]
    private static GameObject EndOfSeason() => End("EndOfSeason", eGvGEndResultType.Season, "The week is over");

    private static GameObject End(string name, eGvGEndResultType type, string title)
    {
        var window = Dialog<GvGEndWindow>(name, title, WindowSize.Small, 360);
        window.mResultType = type;
        (window.mRankText, window.mPointText, window.mCaptureNodeCountText) = (Fact(window, "Place"), Fact(window, "Points"), Fact(window, "Places held"));
        Onward(Ui.Footer(window), "Onward").Leaves(window);
        return window.GameObject;
    }

    /// <summary>What the war has brought. The things themselves come by post.</summary>
    [Tree("UI/GuildWar/Pay")]
    public static GameObject Pay()
    {
        var window = Dialog<RewardWindow>("WarPay", "From the war of the guilds", WindowSize.Medium, 460);
        window.UseGlobalVar = true;
        Things.Fill(window, window);
        Ui.Text(window, "Your share is in the letterbox.", TextLook.Secondary, Align.MiddleCenter);
        Onward(Ui.Footer(window), "Thank you").Leaves(window);
        return window.GameObject;
    }

    [Tree("UI/GuildWar/Members")]
    private static GameObject Members()
    {
        var window = Dialog<RectTransform>("WarMembers", "Who beat the most", WindowSize.Large, 620);
        var sides = Ui.Columns(window, 1, 1);
        window.AtStart().Link(1, window.Node<FlowNode_ReqGvGBeatRanking>(n => n.List = List(sides[0], "In attack")), 1)
            .Link(101, window.Node<FlowNode_ReqGvGDefenseRanking>(n => n.List = List(sides[1], "On guard")), 1);
        return window.GameObject;

        static GvGRankingList List(Component side, string title)
        {
            var list = side.GameObject.Add<GvGRankingList>();
            Ui.Text(side, title, TextLook.Heading);
            (list.Nothing, list.Template) = (Ui.Text(side, "Nobody yet.", TextLook.Secondary).GameObject, RaidRoom.MemberLine(Ui.List(side, gap: 6), hasStrength: false));
            return list;
        }
    }
}
