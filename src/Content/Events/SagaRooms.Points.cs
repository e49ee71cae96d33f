using Content.Home;
using Content.Missions;
using Content.Quests;
using Content.Screens;
using Content.Shops;

namespace Content.Events;

// The room of the events in which victories earn points, and what the judges say after a battle.
internal static partial class SagaRooms
{
    private const string NoGuild = "Members of a guild add their points up. Join one to share what that brings.";

    /// <summary>The state of whatever has arrived on the judges' sheet.</summary>
    private const string Rest = "rest";

    [Scene(Points)]
    private static GameObject[] PointsScene()
    {
        var root = Rooms.Root(Points);
        var screen = Outing.Screen(root, "The tally", "TALLY_BACK");
        var (selector, top) = (root.Add<PointQuestChapterSelector>(), PointQuests(root, screen, out var events));
        selector.SelBaseItem = events;
        var rewards = PointRewards(root, screen);
        var (chapters, quests, steps) = (root.PinsOf(selector), root.PinsOf(top), root.PinsOf(rewards));

        var period = root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_PointQuestPeriodStatus>());
        var progress = period.Link(FlowNode_PointQuestPeriodStatus.PIN_OPEN, root.Node<FlowNode_ReqBtlCom>(static n => n.GetPointQuestProgress = true)
            .Ignores(Unheard.OfProgress));
        period.Link(FlowNode_PointQuestPeriodStatus.PIN_RANKING, progress);
        var over = period.Link(FlowNode_PointQuestPeriodStatus.PIN_OUT_OF_PERIOD, root.Message("sys.QUEST_PERIOD_END"));
        over.Link("Done", root.To(null));
        var place = progress.Link("Success", root.Node<FlowNode_PointQuestEventTopSceneSelect>());
        var standing = root.Node<FlowNode_ReqPointQuest>();
        int[] ways = [FlowNode_PointQuestEventTopSceneSelect.PIN_OUT_TOP, FlowNode_PointQuestEventTopSceneSelect.PIN_OUT_STAGE, FlowNode_PointQuestEventTopSceneSelect.PIN_OUT_QUEST_OUT_OF_PERIOD];
        foreach (int way in ways) place.Link(way, standing);
        standing.Link("Nothing", over);
        standing.Link("Success", chapters);
        standing.Link("Success", quests, PointQuestChapterTop.PIN_IN_INIT);
        standing.Link("Success", steps, PointQuestReward.PIN_INPUT_INIT);
        var kind = root.Node<FlowNode_SetPointQuestSelectArea>();
        chapters.Link(PointQuestChapterSelector.PIN_OUT_DRAGONGOD, kind, FlowNode_SetPointQuestSelectArea.PIN_INPUT_DRAGONGOD);
        chapters.Link(PointQuestChapterSelector.PIN_OUT_POINTEVENT, kind, FlowNode_SetPointQuestSelectArea.PIN_INPUT_POINTEVENT);
        kind.Link(standing);
        root.Event("TALLY_BACK").Link(root.Node<FlowNode_SetPointQuestSelectArea>(), FlowNode_SetPointQuestSelectArea.PIN_INPUT_NONE)
            .Link(root.To(null));
        quests.OpensChosenShop(PointQuestChapterTop.PIN_OUT_SHOP).Link("Destroyed", quests, PointQuestChapterTop.PIN_IN_REFRESH);

        // What a victory may open is noted before the battle, and told after it.
        var news = root.Node<FlowNode_PointQuestOpenPopup>();
        foreach (int way in ways[1..]) place.Link(way, news);
        var (stage, gate) = (root.Popup(Stage, "Go"), Outing.Gate(root, RestorePoints.PointQuest, over));
        var (opensMore, opensSkips) = (PlayerPrefsUtility.PREFS_KEY_DRAGOON_DIFF_OPEN_QUEST_CACHE, PlayerPrefsUtility.PREFS_KEY_DRAGOON_SKIP_OPEN_QUEST_CACHE);
        Forgets(news, opensMore, opensSkips);
        quests.Link(PointQuestChapterTop.PIN_OUT_QUEST, stage, "Create").Link("Go", Noting<FlowNode_SelectedQuestIsCond>(opensMore, Noting<FlowNode_SelectedQuestIsSkipOpen>(opensSkips, gate, "Create"), "In"));
        var earned = gate.Link("Destroyed", root.Node<FlowNode_ReqPointQuest>(static n => n.IsUnasked = true).Ignores("Nothing")); // rounds may have been skipped there
        earned.Link("Success", quests, PointQuestChapterTop.PIN_IN_REFRESH);
        earned.Link("Success", steps, PointQuestReward.PIN_INPUT_REFRESH);

        steps.Link(PointQuestReward.PIN_OUTPUT_GET_PORT_INFO, root.Node<FlowNode_ReqPointQuestGuild>()).Link("Success", steps, PointQuestReward.PIN_INPUT_REFRESH);
        Paid(root, steps.Link(PointQuestReward.PIN_OUTPUT_REWARD_PERSON, root.Node<FlowNode_ReqPointQuestReward>(n => n.Screen = rewards)), steps, PointQuestReward.PIN_INPUT_REFRESH);
        Paid(root, steps.Link(PointQuestReward.PIN_OUTPUT_REWARD_PORT, root.Node<FlowNode_ReqPointQuestGuildReward>(n => n.Screen = rewards)), steps, PointQuestReward.PIN_INPUT_REFRESH);
        return [root];
    }

    private static PointQuestChapterTop PointQuests(GameObject root, RectTransform screen, out GameObject events)
    {
        var top = root.Add<PointQuestChapterTop>();
        var left = Ui.Panel(screen, Plate.Window, 24, 12);
        events = ChapterTab(left, 280);
        var head = Ui.Line(left, 16);
        top.About = Ui.Text(head, "", TextLook.Body).Grow();
        top.ButtonDifficulty = Ui.Tabs(head, "Normal", "Elite", "Extra");
        top.DifficultyLockBtn = Array.ConvertAll(top.ButtonDifficulty, static difficulty =>
        {
            var cover = Ui.TapArea(difficulty.Size(width: 104)).Hidden();
            Ui.Tag(cover, Align.UpperRight, 12, 16, sign: Sign.Lock);
            return cover;
        });
        var times = Ui.Line(left, 16, Align.UpperLeft);
        (top.QuestCountCleared = Ui.Text(times, "", TextLook.Secondary)).Wrap = false;
        top.Period = Ui.Text(times, "", TextLook.Secondary).Size(width: 200).Grow(); // it may take two lines, the other stays on one
        var year = root.Add<DragonGodPeriodText>();
        (year.mText, year.isAllTime, year.mPeriodText) = (Ui.Text(times, "", TextLook.Secondary, Align.MiddleRight), false, "The judges are on holiday.");
        (year.mText.Wrap, top.Season) = (false, year.mText.GameObject);
        var rest = root.Add<PointQuestPeriodObject>();
        (rest.isPeriod, rest.isAllTime, rest.mObject) = (false, false, Ui.Text(left, "No rounds until New Year. What you earned can still be collected.", TextLook.Strong).Hidden().GameObject);
        top.QuestTemplate = QuestRow(Ui.List(left, gap: 8), chosen: false);
        var foot = Ui.Line(Ui.Panel(left, Plate.Inset, 14), 12);
        Ui.Button(foot, "Favourites", size: ButtonSize.Small, icon: Sign.Heart).Size(height: 42).Leads(root.Popup(Favourites), "Create");
        top.Bonuses = Ui.Text(foot, "", TextLook.Strong).Grow();
        top.ShopButton = Ui.Button(foot, "Stall", size: ButtonSize.Small, icon: Sign.Shop).Size(height: 42).Click(top.OnShopButton);
        Help(foot, root);
        return top;
    }

    /// <summary>A line of chapters above the list of quests.</summary>
    private static GameObject ChapterTab(Component panel, float width)
    {
        var tab = Ui.Panel(Ui.Line(panel), Plate.Row, 0).Named("Event").Size(width, 52);
        var item = tab.GameObject.Add<PointQuestChapterSelectorItem>();
        item.TextTitle = Ui.Text(tab, "", TextLook.Heading, Align.MiddleCenter).Cover(12, 0, 12, 4);
        item.TextTitle.Wrap = false; // it rather gets smaller
        item.GoLock = Ui.Tag(tab, Align.UpperRight, 8, 10, sign: Sign.Lock).GameObject;
        var choice = Outing.Chooses(tab);
        tab.Get<VIDA_Button>()!.Or(ButtonKind.Cobalt);
        return choice;
    }

    private static PointQuestReward PointRewards(GameObject root, RectTransform screen)
    {
        var rewards = root.Add<PointQuestReward>();
        var right = Ui.Panel(screen, Plate.Window, 24, 12).Size(width: 500);
        var top = Ui.Line(right, 12);
        rewards.mPageTabs = Ui.Tabs(top, "Mine", "The guild’s");
        foreach (var (i, page) in rewards.mPageTabs.Index())
        {
            var badge = page.GameObject.Add<PointQuestRewardBadge>();
            (badge.BadgeStyle, badge.Badge) = ((PointQuestRewardBadge.BadgeStyleType)i, Ui.Waits(page));
        }
        Ui.Button(top, "Ranking", ButtonKind.Cobalt, ButtonSize.Small, Sign.Crown).Size(height: 42).Leads(root.Popup(Ranking), "Create");
        var mine = rewards.mMinePointInfo = Ui.Row<PointQuestRewardMineInfo>(right, 76);
        mine.mUnitIcon = UnitParts.Face(mine, 60).GameObject;
        (mine.mNameText, mine.mUserLevelText, mine.mPointCountText, mine.mRankText) = Sum(mine);
        var guild = rewards.mPortPointInfo = Ui.Row<PointQuestRewardPortInfo>(right, 76).Hidden();
        guild.mGuildSymbol = Ui.Image(guild, Skin.Piece("Guild/ge_trowel")).Named("Emblem").Size(56, 56);
        (guild.mGuildNameText, guild.mGuildLevelText, guild.mGuildPointText, guild.mRankText) = Sum(guild);
        guild.mInfoParams = rewards.Values();
        Ui.Press(guild).Leads(rewards.PopupWithValues(Guilds.GuildRoom.Details), "Create");
        rewards.mIndependentCover = Ui.Text(right, NoGuild, TextLook.Body).Hidden().GameObject;
        rewards.mTempObject = Step(Ui.Row<EventRewardStep>(Ui.List(right, gap: 8), 80));
        rewards.mAllRewardButton = Ui.Button(Ui.Line(right, 0, Align.MiddleCenter), "Collect all", ButtonKind.Yolk).Size(width: 240).Click(rewards.OnAllRewardButton).WhyNot("Nothing to collect yet.");
        return rewards;

        static (Label Name, Label Level, Label Points, Label Rank) Sum(Component row)
        {
            var (who, sum) = (Ui.Stack(row, 0).Grow(), Ui.Stack(row, 0).Size(width: 150));
            return (Ui.Text(who, "", TextLook.Name), Ui.Text(who, "", TextLook.Small), Ui.Text(sum, "", TextLook.Title, Align.MiddleRight), Ui.Text(sum, "", TextLook.Secondary, Align.MiddleRight));
        }
    }

    /// <summary>Who pleases the judges, from the largest share down.</summary>
    [Tree("UI/TallyFavourites")]
    private static GameObject Favourites()
    {
        var window = Ui.Dialog<PointQuestBonusListWindow>("TallyFavourites", WindowSize.Medium);
        Ui.Header(window, "The judges’ favourites", exit: "Closed");
        var tabs = Ui.Tabs(window, "Crew", "Cards");
        (window.mBonusPageUnitTab, window.mBonusPageConceptCardTab) = (tabs[0], tabs[1]);
        var row = window.mBonusUnitTemplate = Ui.Row<PointQuestBonusContent>(Ui.List(window, gap: 8), 92);
        row.mRateText = Ui.Text(row, "", TextLook.Title).Size(width: 110);
        row.IconTemplate = Things.Gift(Ui.Line(row, 8).Grow(), 68, counted: false).Explained().Hidden().GameObject;
        row.Hidden();
        Ui.Text(window, "Have them along, and every victory brings so much more.", TextLook.Secondary);
        return window.GameObject;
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
        (row.MissionText, row.PointText) = (Ui.Text(row, "", TextLook.Strong).Grow(), Ui.Text(row, "", TextLook.Number));
        var list = rows.Transform.Parent!.GameObject.Add<BattlePointQuestConfirm>();
        (list.BaseItem, list.Frame) = (row.Hidden(), rows.GameObject);
        return list;
    }

    [Tree("UI/TallyRanking")]
    private static GameObject Ranking()
    {
        var window = Ui.Dialog<PointQuestRankingWindow>("TallyRanking", WindowSize.Medium);
        Ui.Header(window, "Most points", exit: "Closed");
        var tabs = Ui.Tabs(window, "Players", "Guild");
        (window.mPointPageTab, window.mPortPointPageTab) = (tabs[0], tabs[1]);
        var players = Ui.Stack(window, 8).Grow(1, 1);
        window.mPersonRanking = players.GameObject;
        Place(Ui.List(players, out window.mPersonRankingContentController, new(684, 72), gap: 8));
        window.MineInfoNode = Place(players);
        window.MineInfoNode.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        window.PortInfo = Guild(window);
        window.mPortRanking = window.PortInfo.GameObject;
        var pins = window.Pins();
        window.Node<FlowNode_Startup>().Link(pins, PointQuestRankingWindow.PIN_INPUT_INIT);
        pins.Link(PointQuestRankingWindow.PIN_OUTPUT_REQUEST_RANKING, window.Node<FlowNode_ReqPointQuestRanking>(n => n.Window = window))
            .Link("Success", pins, PointQuestRankingWindow.PIN_INPUT_UPDATE_RANK);
        pins.Link(PointQuestRankingWindow.PIN_OUTPUT_TAB, window.Node<FlowNode_ReqPointQuestGuild>(n => n.Window = window))
            .Link("Success", pins, PointQuestRankingWindow.PIN_INPUT_TAB);
        pins.Link(PointQuestRankingWindow.PIN_OUTPUT_PORT_DETAIL, window.PopupWithValues(Guilds.GuildRoom.Details), "Create");
        return window.GameObject;

        static PointQuestPersonRankingContentNode Place(EngineObject parent)
        {
            var row = Ui.Row<PointQuestPersonRankingContentNode>(parent, 72);
            (row.mRankingImages, row.mSingleRankText) = Ui.Rank(row);
            UnitParts.Face(row, 54);
            var texts = Ui.Stack(row, 0);
            var name = Ui.Line(texts, 10);
            (row.mUserNameTxt, row.mAwardItem) = (Ui.Text(name, "", TextLook.Name), MissionRoom.Title(name, AwardItem.PlayerType.AwardParam));
            var below = Ui.Line(texts, 10);
            (row.mUserLevelTxt, row.mQuestTitleTxt) = (Ui.Text(below, "", TextLook.Small), Ui.Text(below, "", TextLook.Small).Grow());
            row.PrizeTemplate = Things.Gift(Ui.Line(row, 4), 48).Hidden().GameObject;
            row.mPointTxt = Ui.Text(row, "", TextLook.Name);
            Ui.Press(row).GameObject.Add<MemberLook>().OnlyLooks = true;
            return row;
        }

        static PointQuestPortInfo Guild(PointQuestRankingWindow parent)
        {
            var page = Ui.Stack(parent, 16).Grow(1, 1).Hidden();
            var info = page.GameObject.Add<PointQuestPortInfo>();
            info.NoGuild = Ui.Text(page, NoGuild, TextLook.Body).GameObject;
            var card = Ui.Panel(page, Plate.Row, 20, 12);
            (info.Guild, info.mInfoParams) = (card.GameObject, parent.Values());
            Ui.Press(card).Click(parent.OnPortDetail);
            var head = Ui.Line(card, 16);
            info.mGuildSymbol = Ui.Image(head, Skin.Piece("Guild/ge_trowel")).Named("Emblem").Size(72, 72);
            info.mGuildNameText = Ui.Text(head, "", TextLook.Title);
            info.mGuildLevelText = Ui.Text(head, "", TextLook.Secondary).Grow();
            info.Rank = Ui.Text(head, "", TextLook.Heading);
            info.mGuildPointText = RoomParts.Fact(card, "Points of all members");
            info.Own = RoomParts.Fact(card, "Yours among them");
            Ui.Space(page);
            Ui.Speaker(page, "harken", "POINTS ARE LIKE SOUP: BEST FROM ONE BIG POT.");
            return info;
        }
    }

    [Tree(PointQuestResultWindow.Path)]
    private static GameObject Score()
    {
        var window = Ui.Dialog<PointQuestResultWindow>("TallyScore", WindowSize.Medium);
        Ui.Header(window, "The judges say");
        var list = Ui.List(window, gap: 6);
        (window.DetailScrollRect, window.SRSound) = (list, list.Get<ScrollRectSound>());
        (window.DetailListItem, window.SubListItem) = (ScoreGroup(list), ScoreParts(list));
        var sums = Ui.Line(window, 14).Size(height: 62);
        window.CharacterImage = UnitParts.Face(sums, 58).GameObject;
        (window.QuestPoint, window.QuestPointObj, window.QuestHighScoreBadge) = Counted("This time", "Your best!");
        Ui.Space(sums);
        (window.CumulativePoint, window.CumulativePointObj, window.CumulativeHighScoreBadge) = Counted("In all", "Your best round!");
        window.PointIntoEndState = window.HighScoreEndState = window.CumulativeIntoEndState = window.CumulativeHighScoreEndState = Rest;
        var bests = Ui.Line(window, 14).Size(height: 24);
        window.QuestHighScorePoint = Ui.Text(bests, "", TextLook.Secondary).Grow();
        window.CumulativeHighScorePoint = Ui.Text(bests, "", TextLook.Secondary);
        window.CumulativeHighScorePointObj = window.CumulativeHighScorePoint.GameObject;

        var (foot, pins) = (Ui.Footer(window), window.Pins());
        window.PointQuestMissionWindowButton = Ui.Button(foot, "What counts", icon: Sign.Check).Size(width: 200).Leads(window.GameObject.Popup(ForPoints), "Create").Hidden().GameObject;
        window.SkipButton = Ui.Button(foot, "Get on with it").Size(width: 240).GoesBack().Leads(pins, PointQuestResultWindow.PIN_INPUT_ANIM_SKIP).GameObject;
        window.WindowCloseButton = Ui.Button(foot, "Thank them", ButtonKind.Yolk).Size(width: 240).GoesBack().Click(window.GameObject.Add<WindowCloser>().Close).Hidden().GameObject;
        var open = window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_AnimatorPoll>(static n => n.StateName = "opened"), "Start");
        open.Link("Output", pins, PointQuestResultWindow.PIN_INPUT_INIT_ANIM_END);
        open.Link("NoAnim", pins, PointQuestResultWindow.PIN_INPUT_INIT_ANIM_END);
        return window.GameObject;

        (Label Points, GameObject Sum, GameObject Badge) Counted(string name, string best)
        {
            var sum = Ui.Line(sums, 14).Named(name).Plays(Arrives(0.8f), always: true);
            sum.GameObject.Add<CanvasGroup>();
            Ui.Text(sum, name, TextLook.Heading);
            var points = Ui.Text(sum, "", TextLook.KeyNumber);
            var badge = Ui.Text(sum, best, TextLook.Strong).Plays(Arrives(1.8f), always: true).Hidden();
            return (points, sum.Hidden().GameObject, badge.GameObject);
        }
    }

    private static MotionGraph Arrives(float size) => new MotionGraph()
        .State("arriving", new MotionClip().Fade(0, 1, 0.15f).Zoom(size, 1, 0.2f)).State(Rest, new MotionClip().Fade(1, 1, 0).Zoom(1, 1, 0)).Then("arriving", Rest);

    private static PointQuestResultListItem ScoreGroup(ScrollView list)
    {
        var group = Ui.Row<PointQuestResultListItem>(list, 58).Plays(Arrives(0.9f), always: true);
        group.GameObject.Add<CanvasGroup>();
        (group.SlideAnim, group.EndAnimStateName) = (group.Get<Animator>(), Rest);
        var sound = Ui.Make<RectTransform>(group, "Sound").Cover().GameObject.Add<CustomSound>();
        (sound.cueID, sound.PlayOnAwake, group.SeObj) = ("0007", true, sound.GameObject);
        var points = Ui.Line(group).Grow();
        group.MajorObj = points.GameObject;
        group.TriangleOffObj = Ui.Icon(points, Sign.Next, 24).Hidden().GameObject;
        group.TriangleOnObj = Ui.Icon(points, Sign.Down, 24).Hidden().GameObject;
        (group.TitleText, group.PointText, group.UnitText) = Sum(points, TextLook.Heading);
        var skips = Ui.Line(group).Grow();
        Ui.Text(skips, "Rounds", TextLook.Heading).Grow();
        (group.SkipNum, group.SkipObj) = (Ui.Text(skips, "", TextLook.Number), skips.Hidden().GameObject);
        Ui.Press(group).Click(group.ChangeDisplayObj);
        return group.Hidden();
    }

    private static PointQuestResultSubListItem ScoreParts(ScrollView list)
    {
        var parts = Ui.Stack(list, 4).Named("Parts").GameObject.Add<PointQuestResultSubListItem>();
        var part = Ui.Row<PointQuestResultSubItem>(parts, 44);
        part.Get<Image>()!.Sprite = Skin.Of(Plate.Inset);
        Ui.Make<RectTransform>(part, "Indent").Size(24, 24);
        (part.TitleText, part.PointText, part.UnitText) = Sum(part, TextLook.Body);
        (part.PointPlusColor, part.PointMinusColor) = (part.PointText.Color, Skin.Iron);
        parts.SubObj = part.Hidden();
        return parts.Hidden();
    }

    private static (Label Title, Label Points, Label Unit) Sum(Component row, TextLook look) =>
        (Ui.Text(row, "", look).Grow(), Ui.Text(row, "", TextLook.Number), Ui.Text(row, "", TextLook.Small).Size(width: 30));
}
