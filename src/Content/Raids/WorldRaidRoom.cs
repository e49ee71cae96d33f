using Content.Arena;
using Content.Guilds;
using Content.Home;
using Content.Kit;
using Content.Tool;
using Content.Towers;
using static Content.Arena.Stands;
using static VIDA.FlowNode_WorldRaidRequest<object>;

namespace Content.Raids;

/// <summary>The world raid: the week's bosses at the left, the chosen one at the right.</summary>
internal static class WorldRaidRoom
{
    public const string Name = "WorldRaid", ResultPath = "UI/WorldRaid/Result";

    /// <summary>The door says how long the week still lasts, and that a new one has begun.</summary>
    public static void MarkDoor(VIDA_Button door)
    {
        var foot = Ui.Line(door, 0, Align.MiddleRight).Place(Align.LowerRight, -12, 6, 120, 22); // below what the door says of the room
        door.GameObject.Add<WorldRaidHomeButton>().TextObj = Ui.Word(foot, "", TextLook.Small);
        var news = Ui.New(door).Hidden();
        var check = door.Node<FlowNode_OnEnable>().Link("Enable - Output", door.Node<FlowNode_CheckHomeWorldRaid>());
        check.Switches(FlowNode_CheckHomeWorldRaid.CHECK_TRUE, news, on: true);
        check.Switches(FlowNode_CheckHomeWorldRaid.CHECK_FALSE, news, on: false);
    }

    /// <summary>At home, the player hears that the last raid was paid for.</summary>
    public static void LooksIn(HomeWindow home) => home.Pins().Link("Req WorldRaid Reward", home.Node<FlowNode_ReqWorldRaidReward>());

    [Scene(Name)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Name);
        root.Add<WorldRaidManager>();
        root.Add<WorldRaidBossManager>();
        var top = Room<WorldRaidTop>(root, "World raid");
        Bosses(top, Ui.Panel(top, Plate.Window, 20, 8).Size(width: 460));
        var stage = Stage(top, Ui.Panel(top, Plate.Window, 22, 12).Grow(1, 1)).Pins();

        var (pins, raid, boss) = (top.Pins(), top.Node<FlowNode_ReqWorldRaid>(), top.Node<FlowNode_ReqWorldRaidBoss>());
        top.Node<FlowNode_Startup>().Link(top.Fetches(FlowNode_DownloadAssets.DownloadAssets.Home_WorldRaid), "Download")
            .Link("Download complete", raid).Link(PIN_OUT_SUCCESS, pins, WorldRaidTop.PIN_INPUT_SETUP);
        pins.Link(WorldRaidTop.PIN_OUTPUT_BOSS_INFO_OPEN, boss).Link(PIN_OUT_SUCCESS, stage, WorldRaidBossStageInfo.PIN_INPUT_REFRESH);
        stage.Link([WorldRaidBossStageInfo.PIN_OUTPUT_SET_INDEX_PRE, WorldRaidBossStageInfo.PIN_OUTPUT_SET_INDEX_NEXT, WorldRaidBossStageInfo.PIN_OUTPUT_ERROR_NOT_FOUND_BOSS], boss);
        stage.Link(WorldRaidBossStageInfo.PIN_OUTPUT_REFRESH_BACK, raid);
        top.Event("WORLDRAID_AGAIN").Link(raid);

        // News wait until the player looks at this room again.
        var inSight = pins.Link(WorldRaidTop.PIN_OUTPUT_AUTO_REFRESH_START, top.Node<FlowNode_IsClickableButton>(n => (n.targetCanvas, n.targetButton) = (top.InParents<Canvas>(), top.RefreshButton)));
        inSight.Link([FlowNode_IsClickableButton.PINOUT_IS_CLICKABLE, FlowNode_IsClickableButton.PINOUT_ERROR], raid);
        inSight.Link(FlowNode_IsClickableButton.PINOUT_IS_NOT_CLICKABLE, top.Node<FlowNode_Delay>(static n => n.Timer = 1), "Start").Link("Finished", inSight);
        pins.Link(WorldRaidTop.PIN_OUTPUT_SETUP_FINISH, pins, WorldRaidTop.PIN_INPUT_CHECK_PRODUCTION);
        pins.Link(WorldRaidTop.PIN_OUTPUT_BOSS_DIRECTION, top.Popup(Fallen), "Create").Link("Destroyed", pins, WorldRaidTop.PIN_INPUT_CHECK_PRODUCTION);
        pins.Link(WorldRaidTop.PIN_OUTPUT_LAST_BOSS_APPEARS, top.Popup(LastBoss), "Create");
        pins.Link(WorldRaidTop.PIN_OUTPUT_ERROR, top.Home());
        foreach (var request in new FlowNode[] { raid, boss }) request.Link(PIN_OUT_FAILED_OUTOFPERIOD, top.Home());

        var start = top.Start(RestorePoints.WorldRaid);
        var party = top.PartyWindow(PartyWindow2.EditPartyTypes.WorldRaid).SubPins(Party, "GO", "BACK");
        top.Event("WORLDRAID_ATTACK").Link(pins, WorldRaidTop.PIN_INPUT_CHECK_STOP); // the chosen boss must stay the chosen one
        party.Link("Destroyed", pins, WorldRaidTop.PIN_INPUT_CHECK_START);
        top.Event("WORLDRAID_ATTACK").Link(party, "Create").Link("GO", start, FlowNode_StartQuest.PIN_IN_LOAD_WORLD_RAID);
        party.Link("BACK", party, "Destroy");
        start.Link(FlowNode_StartQuest.PIN_OUT_WORLDRAID_OUT_OF_PERIOD, top.Home());
        start.Link(FlowNode_StartQuest.PIN_OUT_WORLDRAID_NEED_REFRESH, party, "Destroy");
        start.Link(FlowNode_StartQuest.PIN_OUT_WORLDRAID_NEED_REFRESH, raid);
        return root;
    }

    private static void Bosses(WorldRaidTop top, Image panel)
    {
        var head = Ui.Line(panel);
        Ui.Text(head, "This week’s trouble", TextLook.Heading).Grow();
        top.RemainText = Ui.Word(head, "", TextLook.Strong);
        Events.SagaRooms.Help(head, top.GameObject.InParents<WorldRaidManager>()!.GameObject).Named("AboutTheWeek");
        top.OpeningText = Ui.Text(panel, "", TextLook.Secondary);
        var row = top.TemplateWorldRaidBossIcon = Ui.Row<WorldRaidBossIcon>(Ui.List(panel, gap: 8), 120).Hidden();
        row.Chosen = Ui.Panel(row, Plate.Row_Chosen, 0).Named("Chosen").Cover().GameObject;
        row.Picture = Ui.Picture(row).Size(92, 104);
        Vitals(row, Ui.Stack(row, 6), TextLook.Heading);
        Ui.Press(row).Click(row.SelectBoss);
    }

    private static void Vitals(WorldRaidBossIcon boss, Component stack, TextLook look)
    {
        boss.Title = Ui.Text(stack, "", look);
        boss.Gauge = Ui.Gauge(stack);
        boss.HpText = Ui.Text(stack, "", TextLook.Strong);
    }

    private static WorldRaidBossStageInfo Stage(WorldRaidTop top, Image panel)
    {
        var stage = panel.GameObject.Add<WorldRaidBossStageInfo>();
        var scene = Ui.Panel(panel, Plate.Flat, 0).Named("Stage").Size(height: 320);
        scene.Color = Color.FromRgb(0x2A46A4);
        Ground.SetDark(scene, true);
        var night = Ui.Panel(scene, Plate.Flat, 0).Named("Night").Cover();
        (night.Color, stage.mLastBossBg) = (Color.FromRgb(0x3B2270), night.GameObject);
        var ground = Ui.Picture(scene).Place(Align.MiddleRight, -2, 0, 540, 316);
        ground.Color = Color.White with { A = 0.4f };
        ground.GameObject.Add<GroundPicture>();
        var boss = stage.Boss = scene.GameObject.Add<WorldRaidBossIcon>();
        boss.Picture = Ui.Picture(scene).Place(Align.LowerRight, -16, 4, 300, 338);
        boss.BossElementIcon = UnitParts.Element(scene, 40).Place(Align.UpperRight, -16, -14, 40, 40);
        var words = Ui.Stack(scene, 10).Cover(26, 16, 340, 16);
        Vitals(boss, words, TextLook.Title);
        boss.About = Ui.Text(words);
        var below = Ui.Line(scene, 10).Place(Align.LowerLeft, 26, 14, 394, 46);
        Events.SagaRooms.Help(below, stage.GameObject, "This boss").Named("AboutTheBoss");
        Turns(stage, below, scene, (RectTransform)boss.Picture.Transform);

        var news = Ui.Line(Ui.Panel(panel, Plate.Inset, 14).Grow(1, 1), 24).Grow(1, 1);
        top.Logs = Ui.Stack(news, 2).Grow().GameObject.Add<WorldRaidLogList>();
        var blow = top.Logs.TemplateLogData = Ui.Line(top.Logs, 6).GameObject.Add<WorldRaidLogItem>();
        (blow.BossIcon, blow.CanvasGroup) = (Ui.Picture(blow).Size(26, 26), blow.GameObject.Add<CanvasGroup>());
        (blow.Text = Ui.Text(blow, "", TextLook.Small).Grow()).Wrap = false;
        blow.Hidden();
        var facts = Ui.Stack(news, 4).Size(width: 230);
        (top.ChallengeNum, stage.Fresh) = (Fact(facts, "Crews in the fight"), Fact(facts, "Your units still fresh"));
        Ui.Text(facts, "Each unit, reserves too, fights each boss once a day.", TextLook.Small);
        var pays = Ui.Stack(news, 4).Size(width: 160);
        Ui.Text(pays, "For all when it falls", TextLook.Secondary);
        stage.mRaidRewardIcon_Templete = Things.Gift(Ui.Line(pays, 6), 54).Hidden().GameObject;

        var ways = Ui.Line(panel);
        Way(ways, "Ranking", Sign.Crown, top.Popup(Ranking));
        top.RefreshButton = Ui.Button(ways, "Look again", icon: Sign.Swap).Grow().Click("WORLDRAID_AGAIN");
        top.EventEndObj = Ui.Text(ways, "This week’s raid is over. The next begins at midnight.", TextLook.Strong, Align.MiddleCenter).Size(width: 400).Hidden().GameObject;
        top.ChallengeButton = stage.mChallengeButton = Ui.Button(ways, "Join in", ButtonKind.Yolk, ButtonSize.Main, Sign.Sword).Size(400).Click("WORLDRAID_ATTACK").WhyNot("sys.WORLDRAID_ASLEEP");
        return stage;
    }

    /// <summary>Arrows, and a flick over the picture, lead from boss to boss.</summary>
    private static void Turns(WorldRaidBossStageInfo stage, RowLayout line, Image scene, RectTransform picture)
    {
        var (pins, flick) = (stage.Pins(), scene.GameObject.Add<WorldRaidFlickArea>());
        flick.MoveObj = picture;
        flick.Pins().Link(WorldRaidFlickArea.PIN_OUT_RIGHT_FLICK, pins, WorldRaidBossStageInfo.PIN_INPUT_LEFT_BUTTON);
        flick.Pins().Link(WorldRaidFlickArea.PIN_OUT_LEFT_FLICK, pins, WorldRaidBossStageInfo.PIN_INPUT_RIGHT_BUTTON);
        stage.mLeftButton = Ui.Button(line, "", icon: Sign.Back, size: ButtonSize.Small).Named("BossBefore").Size(48, 42).Leads(pins, WorldRaidBossStageInfo.PIN_INPUT_LEFT_BUTTON);
        var dots = Ui.Line(line, 6, Align.MiddleCenter);
        var dot = stage.mTemplateDotIcon = Ui.Image<ImageArray>(dots).Named("Dot").Size(22, 22);
        dot.Images = [Skin.Of(Emblem.Pip_Empty), Skin.Of(Emblem.Pip)];
        dot.Sprite = dot.Images[0];
        dot.Hidden();
        stage.mRightButton = Ui.Button(line, "", icon: Sign.Next, size: ButtonSize.Small).Named("NextBoss").Size(48, 42).Leads(pins, WorldRaidBossStageInfo.PIN_INPUT_RIGHT_BUTTON);
    }

    [Tree("UI/WorldRaid/Party")]
    public static GameObject Party() => TowerWindows.ForFive<WorldRaidPartyWindow>("WorldRaidParty").GameObject;

    [Tree("UI/WorldRaid/Fallen")]
    public static GameObject Fallen() => News("WorldRaidNews").GameObject;

    [Tree("UI/WorldRaid/LastBoss")]
    public static GameObject LastBoss()
    {
        var window = News("WorldRaidLastBoss");
        window.IsLastBossAppears = true;
        return window.GameObject;
    }

    private static WorldRaidBossDirection News(string name)
    {
        var window = Window<WorldRaidBossDirection>(name, "News from the field", WindowSize.Small);
        var boss = window.Boss = Ui.Stack(window, 8).Grow(1, 1).GameObject.Add<WorldRaidBossIcon>();
        boss.Picture = Ui.Picture(Ui.Line(boss, align: Align.MiddleCenter)).Size(250, 282);
        window.News = Ui.Text(window, "", TextLook.Title, Align.MiddleCenter);
        RoomParts.Onward(Ui.Footer(window), "sys.CMD_OK").Named("WorldRaidNewsOk").Leaves(window);
        return window;
    }

    [Tree("UI/WorldRaid/Ranking")]
    public static GameObject Ranking()
    {
        var window = RoomParts.Dialog<WorldRaidRankingWindow>("WorldRaidRanking", "Damage, and next week’s pay", WindowSize.Large).KeepsHeight();
        window.Tabs = Ui.Tabs(window, "–", "–", "–", "–");
        window.mRankingTop = Ui.List(window, gap: 8);
        window.mRankingDataTemplate = Line(window.mRankingTop).Hidden();
        Ui.Press(window.mRankingDataTemplate).Click(window.OnGuild, window.mRankingDataTemplate);
        window.Pins().Link(WorldRaidRankingWindow.PIN_OUTPUT_GUILD, window.PopupWithValues(GuildRoom.Details), "Create");
        window.mRewardTop = Ui.List(window, gap: 8);
        var tier = Ui.Row<WorldRaidRewardContent>(window.mRewardTop, 72);
        tier.mRankingSingleTxt = Ui.Text(tier, "", TextLook.Name).Grow();
        tier.mRaidRewardIcon_ItemTemplate = Things.Gift(Ui.Line(tier, 8, Align.MiddleRight), 54).Explained().Hidden().GameObject;
        window.mRewardDataTemplate = tier.Hidden();
        var foot = Ui.Line(window);
        window.mPlayerRankingData = Line(Ui.Stack(foot).Grow());
        window.mPlayerRankingData.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        window.RewardTab = Ui.Toggle(Ui.Stack(foot).Size(width: 200), "Pay by place");
        var request = window.Node<FlowNode_ReqWorldRaidRanking>().Ignores(PIN_OUT_SUCCESS);
        window.Pins().Link(WorldRaidRankingWindow.PIN_OUTPUT_REQUEST_RANKING, request).Link(PIN_OUT_FAILED_OUTOFPERIOD, window.Home());
        return window.GameObject;

        static WorldRaidRankingContentNode Line(EngineObject parent)
        {
            var row = Ui.Row<WorldRaidRankingContentNode>(parent, 74);
            (row.mRankingImages, row.mRankingText) = Ui.Rank(row, width: 56);
            UnitParts.Face(row, 54).WithoutLevel();
            var words = Ui.Stack(row, 5).Grow();
            var name = Ui.Line(words, 8);
            row.mUserNameTxt = Ui.Word(name, "", TextLook.Name);
            Missions.MissionRoom.Title(name, AwardItem.PlayerType.AwardParam);
            row.mUserLevelTxt = Ui.Text(words, "", TextLook.Secondary);
            row.mScoreTxt = Ui.Word(row, "", TextLook.Name);
            return row;
        }
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (result, panel, won, struck) = Result<WorldRaidBattleResult>("WorldRaidResult", "World raid", isBoss: true, least: 367);
        (result.Won, result.Struck) = (won, struck);
        var boss = result.Boss = Ui.Panel(panel, Plate.Inset, 14, 6).GameObject.Add<WorldRaidBossIcon>();
        Vitals(boss, boss, TextLook.Name);
        var done = Ui.Line(panel, 12);
        result.CharacterImage = UnitParts.Face(done, 56).WithoutLevel().GameObject;
        result.AttackDamage = Counter(Ui.Stack(done).Grow(), "Damage done");
        result.TotalDamage = Counter(panel, "With your earlier battles", TextLook.Number);
        result.AttackDamage.NextNumberSecond = result.TotalDamage.NextNumberSecond = 0.5f;
        result.Counts = [done.GameObject, result.TotalDamage.Transform.Parent!.GameObject];
        result.Over = Ui.Text(panel, "sys.WORLDRAID_OUTOFPERIOD_WHEN_BATTLE_END", TextLook.Heading, Align.MiddleCenter).Hidden().GameObject;
        var rewards = Ui.Line(panel, 8, Align.MiddleCenter).Grow(1, 1);
        var cell = result.RewardIconBase = Things.Gift<WorldRaidRewardCell>(rewards, 72);
        cell.LastAttackBadge = Ui.Tag(cell, Align.UpperCenter, 0, 14, "Last blow", TagLook.Good).GameObject;
        result.RewardParent = rewards.Hidden().GameObject;
        cell.Hidden();

        var (pins, hurry) = (result.Pins(), Ui.TapArea(result).Named("Hurry").Click("WORLDRAID_HURRY"));
        hurry.Transform.SiblingIndex = 1; // over the plate, below the way out
        result.AtStart().Link(pins, WorldRaidBattleResult.PIN_IN_START_ATTACK_DAMAGE);
        pins.Link(WorldRaidBattleResult.PIN_OUT_FINISH_ATTACK_DAMAGE, pins, WorldRaidBattleResult.PIN_IN_START_TOTAL_DAMAGE);
        pins.Link(WorldRaidBattleResult.PIN_OUT_FINISH_TOTAL_DAMAGE, pins, WorldRaidBattleResult.PIN_IN_START_REWARD);
        pins.Link(WorldRaidBattleResult.PIN_OUT_FINISH_REWARD, pins, WorldRaidBattleResult.PIN_IN_FINISH_ALL_EFFECT);
        pins.Switches(WorldRaidBattleResult.PIN_OUT_FINISH_ALL_EFFECT, hurry, on: false);
        var tap = result.Event("WORLDRAID_HURRY");
        foreach (int skip in new[] { WorldRaidBattleResult.PIN_IN_SKIP_ATTACK_DAMAGE, WorldRaidBattleResult.PIN_IN_SKIP_TOTAL_DAMAGE, WorldRaidBattleResult.PIN_IN_SKIP_REWARD }) tap.Link(pins, skip);
        Leave(result, "Back to the others");
        return result.GameObject;
    }
}
