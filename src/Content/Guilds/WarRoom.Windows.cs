using Content.Arena;
using Content.Parties;
using Content.Quests;
using Content.Screens;
using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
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
        var facts = Ui.Line(words, 8);
        (row.PlayerNameText, row.BeatNumText, row.TeamText) = (Ui.Text(name, "", TextLook.Heading), Ui.Text(facts, "", TextLook.Secondary), Ui.Text(facts, "", TextLook.Small));
        row.StaminaSlider = Ui.Gauge(words, GaugeKind.Health, thin: true).Size(width: 120);
        var slot = Ui.Stack(Ui.Line(row, 6), 2).Grow(0, 0).Size(width: side);
        var face = UnitParts.Face(slot, side);
        Cards.CardParts.Picture<ConceptCardIcon>(face, side * 0.4f).Place(Align.UpperRight, 4, 4, side * 0.4f, side * 0.4f);
        var fallen = Ui.Image(face, Skin.Piece("portrait_1")).Named(row.SVB_HDeadName).Cover();
        fallen.Color = Skin.Ink with { A = 0.6f };
        Ui.Icon(fallen, Sign.X, side * 0.6f).Place(Align.MiddleCenter, 0, 0, side * 0.6f, side * 0.6f).Color = Color.White;
        fallen.Hidden();
        Ui.Gauge(slot, parts: 1, thin: true).Named(row.SVB_HpbGaugeName).Size(width: side);
        row.UnitSlotTemplate = slot.Hidden().GameObject;
        return row;
    }

    private static void Band(GvGNodeWindow window) =>
        (window.mWindowBG, window.WindowBGColors) = (Ui.Image(window, Color.White).Named("Band").Size(height: 6).Grow(), [Skin.Cobalt, Skin.Line, Skin.Copper]);

    private static GvGPartyContent GuardList(GvGNodeWindow window, Component side)
    {
        var top = Ui.Line(side, 8);
        Ui.Text(top, "Guards", TextLook.Heading).Wrap = false;
        if (window is GvGBattleTop front) front.TeamCountText = Ui.Text(top, "", TextLook.Number);
        if (window is GvGDefenseSettings own) own.TeamMaxText = Ui.Text(top, "", TextLook.Number);
        window.EnemyTotalBeatNumText = Ui.Text(top, "", TextLook.Secondary, Align.MiddleRight).Grow();
        window.Unguarded = Ui.Text(side, "Nobody stands guard here.", TextLook.Secondary).Hidden().GameObject;
        var row = Troop(Ui.List(side, gap: 6)).Hidden();
        window.PartyTemplate = row.GameObject;
        var (_, previous, next) = Ui.Pager(side, out window.PageCurrentText!, out window.PageTotalText!);
        (window.PagePrevButton, window.PageNextButton) = (previous.Click(window.PrevPage), next.Click(window.NextPage));
        return row;
    }

    [Tree("UI/GuildWar/Place")]
    private static GameObject Place()
    {
        var window = Dialog<GvGNodeInfo>("Place", "A place", WindowSize.Large);
        Band(window);
        var sides = Ui.Columns(window, 4, 5);
        window.NodeNameText = Artifacts.GearParts.TitleOf(window);
        var ground = Arena.Stands.Scenery(sides[0], 96);
        Ui.Text(ground, "Fought on", TextLook.Secondary);
        Ui.Value(ground, QUEST_NAME, TextLook.Heading);
        window.MapParent = ground.GameObject;
        (window.Holder, window.Attacker, window.OccupyDay) = (Fact(sides[0], "Held by"), Fact(sides[0], "Declared on by"), Fact(sides[0], "Days held"));
        window.Holder.Wrap = window.Attacker.Wrap = false;
        (window.mDefenseColor, window.mOffenseColor) = (Colour(window.Holder), Colour(window.Attacker));
        (window.OccupyHalfPoint, window.OccupyPoint) = (Fact(sides[0], "Points at half time"), Fact(sides[0], "Points at night"));
        var pays = Ui.Line(sides[0], 8);
        Ui.Text(pays, "For each member, each night", TextLook.Secondary).Grow();
        window.RewardItem = Reward(pays);
        window.Advice = Ui.Text(sides[0], "", TextLook.Secondary);
        window.WaitText = Ui.Text(sides[0], "", TextLook.Strong).Hidden();
        GuardList(window, sides[1]);
        var footer = Ui.Footer(window);
        (window.DeclareButton, window.AttackButton, window.DefenseSetButton) = (Way("Declare", "Declare"), Way("sys.GVG_PLACE_ATTACK", "Attack"), Way("Your guards", "Guards"));
        LooksAtGuards(window);
        return window.GameObject;

        static Image Colour(Label name)
        {
            var square = Ui.Image(name.Transform.Parent!, Color.White).Named("Colour").Size(16, 16);
            square.Transform.SiblingIndex = 1; // between caption and name
            return square;
        }

        GameObject Way(string text, string exit) => Onward(footer, text).Leaves(window, exit).Hidden().GameObject;
    }

    private static void LooksAtGuards(GvGNodeWindow window)
    {
        var look = window.Node<FlowNode_ReqGvGNodeDetail>();
        window.AtStart().Link(look);
        window.Pins().Link(GvGNodeWindow.PIN_PAGE, look);
    }

    [Tree("UI/GuildWar/Guards")]
    private static GameObject Guards()
    {
        var window = Dialog<GvGDefenseSettings>("Guards", "Your guards", WindowSize.Medium);
        Band(window);
        window.NodeNameText = Ui.Text(window, "", TextLook.Name);
        GuardList(window, window);
        Ui.Text(window, "They stand here until they are beaten, and heal each night. Until then, they can’t fight anywhere else in this war.", TextLook.Secondary);
        var footer = Ui.Footer(window);
        Ui.Value(footer, GVG_DEFENSE_UNITMIN, TextLook.Strong).Grow();
        window.DefenseSetButton = Onward(footer, "Post a guard").Leaves(window, "Post").WhyNot("There is no room for another party.");
        LooksAtGuards(window);
        return window.GameObject;
    }

    /// <summary>A touch leads to the place.</summary>
    [Tree("UI/GuildWar/Places")]
    private static GameObject Places()
    {
        var window = Dialog<GvGNodeListWindow>("Places", "Your places", WindowSize.Medium).KeepsHeight(602);
        var (tabs, pins) = (Ui.Tabs(window, "We hold", "We attack"), window.Pins());
        foreach (var (tab, pin) in tabs.Zip(new[] { GvGNodeListWindow.PIN_INPUT_OCCUPY, GvGNodeListWindow.PIN_INPUT_ATTACK })) tab.Heard(window, $"WAR_PLACES_{pin}").Link(pins, pin);
        var row = Ui.Row<GvGNodeListWindowContent>(Ui.List(window, gap: 6), 78);
        var words = Ui.Stack(row, 0).Grow();
        row.mTitle = Ui.Text(words, "", TextLook.Heading);
        var facts = Ui.Line(words, 12);
        Ui.Value(facts, QUEST_NAME, TextLook.Secondary).Wrap = false;
        (row.mTitleType = Ui.Text(facts, "", TextLook.Strong)).Wrap = false;
        row.PrepareStatus = Ui.Tag(row, "Soon", TagLook.Cobalt).GameObject;
        row.OffenseStatus = Ui.Tag(row, "We attack", TagLook.Cobalt).GameObject;
        row.DefenseStatus = Ui.Tag(row, "Under attack", TagLook.Danger).GameObject;
        row.mCoolTimeText = Pair(row, "Warned");
        row.CoolTimeStatus = row.mCoolTimeText.Transform.Parent!.Hidden().GameObject;
        (row.mPartyCount, row.mPoints) = (Pair(row, "Guards", TextLook.Name), Pair(row, "Points", TextLook.Name));
        Ui.Press(row).Click(window.onNodeDetail, row.GameObject).Leaves(window);
        row.mDefenseButton = Ui.Button(row, "", size: ButtonSize.Small, icon: Sign.Shield).Named("To the guards").Size(48, 44).Click(window.onNodeDefenseSetting, row.GameObject).GameObject;
        pins.Link(GvGNodeListWindow.PIN_INPUT_SELECTDEFENSE, window.Exit("Guards"));
        (window.nodeTemplate, window.Nothing) = (row.Hidden().GameObject, Empty(window, "None at the moment.").GameObject);
        window.AtStart().Link(pins, GvGNodeListWindow.PIN_INPUT_OCCUPY);
        return window.GameObject;
    }

    [Tree("UI/GuildWar/Front")]
    private static GameObject Front()
    {
        var window = Dialog<GvGBattleTop>("Front", "The attack", WindowSize.Large);
        Band(window);
        var sides = Ui.Columns(window, 4, 5);
        var top = Ui.Line(sides[0], 8);
        window.NodeNameText = Ui.Text(top, "", TextLook.Name).Grow();
        (window.PhaseText, window.NextText) = (Ui.Text(top, "", TextLook.Secondary), Ui.Text(top, "", TextLook.Number));
        window.PhaseText.Wrap = window.NextText.Wrap = false;
        window.SelfPartyContent = Troop(sides[0]);
        window.NoParty = Ui.Text(sides[0], "Choose three who haven’t been out today.", TextLook.Strong).GameObject;
        var strength = Ui.Stack(sides[0], 2);
        (window.TotalAttackText, window.mStrength) = (Fact(strength, "Attack in all"), strength.GameObject);
        Lead(window, Ui.Line(strength, 6));
        var deeds = Ui.Stack(sides[0], 2);
        window.MapParent = deeds.GameObject;
        Fact(deeds, "Fought on").Shows(QUEST_NAME);
        (window.mSelfpartyBeatNumText, window.mSelfTotalBeatNumText) = (Fact(deeds, "You have beaten in this war"), Fact(deeds, "Your guild has beaten here today"));
        window.RemainCoolTimeText = Ui.Text(sides[0], "", TextLook.Strong);
        Ui.Text(sides[0], "Parties fight by themselves. Winners keep their wounds and tire with every battle. The place is yours when its last guard is beaten.", TextLook.Secondary);
        var guard = GuardList(window, sides[1]);
        guard.BattleButton = Ui.Button(guard, "Charge", ButtonKind.Yolk).Click(window.OnBattle, guard.GameObject);
        var footer = Ui.Footer(window);
        window.mUpdateButton = Ui.Button(footer, "", icon: Sign.Swap).Named("Look again").Click(window.OnRefresh);
        Ui.Button(footer, "Choose a party", ButtonKind.Cobalt).Click(window.OnselectpartyEdit);
        window.OccupyButton = Onward(footer, "sys.GVG_TAKE_PLACE").Leaves(window, "Take").Hidden().GameObject;
        var (pins, own, guards) = (window.Pins(), window.Node<FlowNode_ReqGvGBattle>(), window.Node<FlowNode_ReqGvGBattleEnemy>());
        window.AtStart().Link(own).Link("Success", guards);
        pins.Link(GvGBattleTop.PIN_OUTPUT_SELAUTOREFRESH, own);
        pins.Link(GvGNodeWindow.PIN_PAGE, guards);
        pins.Link(GvGBattleTop.PIN_OUTPUT_CONFIRMPARTY, window.Exit("Party"));
        pins.Link(GvGBattleTop.PIN_LEAD, window.Node<FlowNode_ReqGvGNodeOffenseEntry>()).Link("Success", own);
        var start = window.Start(RestorePoints.GVG);
        pins.Link(GvGBattleTop.PIN_OUTPUT_BATTLE, start, FlowNode_StartQuest.PIN_IN_LOAD_GVG);
        pins.Link(GvGBattleTop.PIN_OUTPUT_BATTLE_WITH_MESSAGE, window.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.GVG_FIRST_BATTLE"), "Open").Link("Yes", start, FlowNode_StartQuest.PIN_IN_LOAD_GVG);
        return window.GameObject;
    }

    private static void Lead(GvGBattleTop window, Component line)
    {
        Ui.Text(line, "Leader’s skill", TextLook.Secondary).Grow();
        var whose = window.LeaderSkillTarget = Ui.Image<ImageArray>(line).Size(20, 20);
        (whose.Images, whose.Color) = ([Skin.Of(Sign.Unit), Skin.Of(Sign.Book)], Skin.Cobalt);
        (window.LeaderSkillText = Ui.Text(line, "", TextLook.Number, Align.MiddleRight)).Wrap = false;
        window.ChangeLeaderSkillButton = Ui.Button(line, "", size: ButtonSize.Small, icon: Sign.Swap).Named("Other lead").Size(40, 34).Click(window.OnChangeLeaderSkill).WhyNot("This takes a fully grown card with a lead of its own, and a party that hasn’t won a battle yet.");
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (screen, panel, won, lost) = Stands.Result<GvGBattleResult>("WarResult", "Guild war");
        (screen.mWin, screen.mLose) = (won, lost);
        (screen.mPlayer, screen.mEnemy) = (Troop(panel, 78), Troop(panel, 78));
        Ui.Button(Ui.Line(panel, align: Align.MiddleCenter), "Watch the battle", icon: Sign.Eye).Click(screen.OnReplaySet);
        Stands.WayOut(screen, "To the map").Click(screen.OnLeave);
        screen.Pins().Link(GvGBattleResult.PIN_OUTPUT_REPLAY, screen.Start(RestorePoints.GVG), FlowNode_StartQuest.PIN_IN_LOAD_GVG);
        return screen.GameObject;
    }

    [Tree("UI/GuildWar/EndOfDay")]
    private static GameObject EndOfDay() => End("EndOfDay", eGvGEndResultType.Daily, "The day is over");

    [Tree("UI/GuildWar/EndOfSeason")]
    private static GameObject EndOfSeason() => End("EndOfSeason", eGvGEndResultType.Season, "The week is over");

    private static GameObject End(string name, eGvGEndResultType type, string title)
    {
        var window = Dialog<GvGEndWindow>(name, title, WindowSize.Small);
        window.mResultType = type;
        (window.mRankText, window.mPointText, window.mCaptureNodeCountText) = (Fact(window, "Place"), Fact(window, "Points"), Fact(window, "Places held"));
        Onward(Ui.Footer(window), "Continue").Named("Onward").Leaves(window);
        return window.GameObject;
    }

    /// <summary>What the war has brought. The things themselves come by post.</summary>
    [Tree("UI/GuildWar/Pay")]
    public static GameObject Pay()
    {
        var window = Dialog<RewardWindow>("WarPay", "From the war of the guilds", WindowSize.Medium);
        window.UseGlobalVar = true;
        Things.Fill(window, window);
        Ui.Text(window, "Your share is in the letterbox.", TextLook.Secondary, Align.MiddleCenter);
        Onward(Ui.Footer(window), "Thank you").Leaves(window);
        return window.GameObject;
    }

    [Tree("UI/GuildWar/Ranking")]
    private static GameObject Ranking()
    {
        var window = Dialog<GvGRankingWindow>("WarRanking", "Ranking of the war", WindowSize.Large).KeepsHeight();
        window.Tabs = Ui.Tabs(window, "Guilds", "In attack", "On guard");
        var (guilds, members) = (Ui.List(window, gap: 6), Ui.List(window, gap: 6));
        (window.mRankingRoot, window.mScoreRankingRoot) = (guilds.GameObject, members.GameObject);
        (window.mRankingTemplate, window.mScoreRankingTemplate) = (RankedGuild(guilds), RankedMember(members));
        window.Nothing = Empty(window, "Nobody yet.").GameObject;
        var (_, previous, next) = Ui.Pager(window, out window.PageCurrentText!, out window.PageTotalText!);
        (window.PagePrevButton, window.PageNextButton) = (previous.Click(window.PrevPage), next.Click(window.NextPage));
        var pins = window.Pins();
        window.AtStart().Link(window.Node<FlowNode_ReqGvGRankingGroup>()).Link("Success", pins, GvGRankingWindow.PIN_INPUT_INIT);
        pins.Link(GvGRankingWindow.PIN_OUTPUT_BEATCHANGE, window.Node<FlowNode_ReqGvGBeatRanking>()).Link("Success", pins, GvGRankingWindow.PIN_INPUT_BEATINIT);
        pins.Link(GvGRankingWindow.PIN_OUTPUT_DEFENSECHANGE, window.Node<FlowNode_ReqGvGDefenseRanking>()).Link("Success", pins, GvGRankingWindow.PIN_INPUT_DEFENSEINIT);
        return window.GameObject;
    }

    private static GameObject RankedGuild(EngineObject list)
    {
        var row = Ui.Row<GvGRankingContent>(list, 76);
        (row.mRankImages, row.mRankText) = Ui.Rank(row);
        row.mColor = Ground(row).Named("Ground").Size(56, 56);
        row.mEmblem = Ui.Image(row.mColor).Cover(7, 7, 7, 7);
        var words = Ui.Stack(row, 0);
        (row.mNameText = Ui.Text(words, "", TextLook.Heading)).Wrap = false;
        var facts = Ui.Line(words, 14);
        (row.mLevelText, row.mMemberText) = (Pair(facts, "Level"), Pair(facts, "Members"));
        row.mOwnGuild = Ui.Tag(row, "Your guild", TagLook.Cobalt).GameObject;
        row.mScoreText = Ui.Text(row, "", TextLook.Name, Align.MiddleRight).Size(width: 120);
        return row.Hidden().GameObject;
    }

    private static GameObject RankedMember(EngineObject list)
    {
        var row = Ui.Row<GvGScoreRankingContent>(list, 76);
        (row.mRankImage, row.mRankText) = Ui.Rank(row);
        UnitParts.Face(row, 56).WithoutLevel();
        var words = Ui.Stack(row, 0);
        var name = Ui.Line(words, 6);
        (row.mRoleImage, row.mNameText) = (RoleSign(name, 20), Ui.Text(name, "", TextLook.Heading));
        row.mNameText.Wrap = false;
        row.mLevelText = Pair(words, "Level");
        row.mEmblem = Ui.Image(row).Size(44, 44);
        row.mGuildText = Ui.Text(row, "", TextLook.Secondary).Size(width: 220);
        row.mBeat = Ui.Text(row, "", TextLook.Name, Align.MiddleRight).Size(width: 90);
        return row.Hidden().GameObject;
    }
}
