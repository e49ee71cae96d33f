using Content.Home;
using Content.Parties;
using Content.Quests;
using Content.Screens;
using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

/// <summary>The lap of bosses that the guild is wearing down.</summary>
internal static partial class RaidRoom
{
    public const string Name = "GuildRaid", ResultPath = "UI/GuildRaid/Result";

    /// <summary>At home, the player hears what the last season brought.</summary>
    public static void LooksIn(HomeWindow home)
    {
        var request = home.Pins().Link("Req GuildRaid Reward", home.Node<FlowNode_ReqGuildRaidReward>());
        request.Link(FlowNode_ReqGuildRaidReward.PIN_OUT_OK, home.PopupWithValues(Season), "Create").Link("Closed", home.Pins(), "GuildRaid Rewarded");
        request.Link(FlowNode_ReqGuildRaidReward.PIN_OUT_CANCEL, home.Pins(), "GuildRaid Rewarded");
    }

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var screen = Ui.Screen<GuildRaidManager>("Raid");
        screen.Transform.SetParent(root.Transform, false);
        Ui.Picture(screen.Transform.Find("Wall")!, Ref.To<Texture2D>("Story/Places/snowy_pass_clear")).Cover();
        Ui.Header(screen, "Guild raid", Rooms.Way(GuildRoom.Name)).BeforeSky();
        Kit.Values.Purse(screen);
        screen.HelpPage = "guide/guild-raid";
        Events.SagaRooms.Help(screen, screen.GameObject).BesideTitle(screen);
        var (pins, fetch) = (screen.Pins(), screen.Node<FlowNode_ReqGuildRaid>());
        screen.AtStart().Link(fetch).Link("Success", pins, GuildRaidManager.PIN_INIT);
        screen.Hearing(GuildManager.HOME).Link(screen.Raising(Rooms.Return));
        pins.Link(GuildRaidManager.PIN_ERROR, screen.Raising(Rooms.Return));
        pins.Link(GuildRaidManager.PIN_BEATEN, screen.PopupWithValues(Fallen), "Create");

        var boss = screen.PopupWithValues(Boss, "Fight", "Practise");
        var look = screen.Node<FlowNode_ReqGuildRaidInfo>();
        look.Link("Success", boss, "Create");
        pins.Link(GuildRaidManager.PIN_FIGHT, look);
        pins.Link(GuildRaidManager.PIN_VIEW, look);
        var kind = screen.Node<Flownode_GuildRaidMockWarSetting>();
        boss.Link("Practise", kind, (int)GuildRaidBattleType.Mock);
        InEarnest(screen, boss, kind);
        var party = kind.Link("Set", screen.PartyWindow(PartyWindow2.EditPartyTypes.Auto).SubPins(Crew, "GO", "BACK"), "Create");
        party.Link("BACK", party, "Destroy");
        var start = Arena.Stands.Start(screen, RestorePoints.GuildRaid);
        party.Link("GO", start, FlowNode_StartQuest.PIN_IN_LOAD_GUILD_RAID).Link(FlowNode_StartQuest.PIN_OUT_GUILDRAID_NEED_REFRESH, party, "Destroy");
        start.Link(FlowNode_StartQuest.PIN_OUT_GUILDRAID_NEED_REFRESH, fetch);
        start.Link(FlowNode_StartQuest.PIN_OUT_FAILED, party, "Destroy");
        start.Link(FlowNode_StartQuest.PIN_OUT_FAILED, fetch);

        Standing(screen, fetch);
        screen.CurrentArea = Area(screen);
        Doors(screen);
        Log(screen);
        return [root];
    }

    /// <summary>An attack needs an attempt, but for a party that goes on. Midnight may have passed since the window was opened.</summary>
    private static void InEarnest(GuildRaidManager screen, FlowNode boss, FlowNode kind)
    {
        const int main = (int)GuildRaidBattleType.Main;
        var goesOn = boss.Link("Fight", screen.Node<Flownode_GuildRaidForcedDeck>());
        goesOn.Link(Flownode_GuildRaidForcedDeck.PIN_FORCED, kind, main);
        var attempts = goesOn.Link(Flownode_GuildRaidForcedDeck.PIN_FREE, screen.Node<Flownode_GuildRaidBattlePoint>());
        attempts.Link(Flownode_GuildRaidBattlePoint.PIN_NONE_USED, kind, main);
        attempts.Link(Flownode_GuildRaidBattlePoint.PIN_SOME_USED, kind, main);
        attempts.Link(Flownode_GuildRaidBattlePoint.PIN_NONE_LEFT, screen.Message("sys.GUILDRAID_BP_EMPTY"));
        attempts.Link(Flownode_GuildRaidBattlePoint.PIN_CLOSED, screen.Message("sys.GUILDRAID_SCHEDULE_CLOSE"));
        goesOn.Leaves(screen);
        attempts.Leaves(screen);
    }

    private static void Leaves(this FlowNode lost, GuildRaidManager screen) => lost.Link(Flownode_GuildRaidState.PIN_ERROR, screen.Raising(Rooms.Return));

    /// <summary>Says over the land why nobody fights there.</summary>
    private static void Quiet(GuildRaidManager screen, Component land)
    {
        var line = Ui.Line(land, 12, Align.MiddleCenter).Named("Quiet").Place(Align.UpperCenter, 0, -8, 900, 34);
        var (rests, over, beaten) = (Sign("The bosses rest today"), Sign("The season is over. Its ranking stands"), Sign("Every boss is beaten"));
        var schedule = screen.Pins().Link(GuildRaidManager.PIN_READY, screen.Node<Flownode_GuildRaidSchedule>());
        // The next season may begin while the player is here.
        foreach (int state in new[] { Flownode_GuildRaidSchedule.PIN_OPEN, Flownode_GuildRaidSchedule.PIN_OPEN_NOW, Flownode_GuildRaidSchedule.PIN_OVER, Flownode_GuildRaidSchedule.PIN_RESTS })
        {
            schedule.Switches(state, rests, state == Flownode_GuildRaidSchedule.PIN_RESTS);
            schedule.Switches(state, over, state == Flownode_GuildRaidSchedule.PIN_OVER);
        }
        var finish = screen.Pins().Link(GuildRaidManager.PIN_READY, screen.Node<Flownode_GuildRaidCheckFinish>());
        finish.Switches(Flownode_GuildRaidCheckFinish.PIN_FINISHED, beaten, true);
        finish.Switches(Flownode_GuildRaidCheckFinish.PIN_GOES_ON, beaten, false);
        finish.Leaves(screen);

        RowLayout Sign(string text) => Ui.Tag(line, text).Hidden();
    }

    private static void Standing(GuildRaidManager screen, FlowNode fetch)
    {
        var line = Ui.Line(Ui.Panel(screen, Plate.Dark, 0).Named("Standing").Place(Align.UpperLeft, 0, 4, 1286, 64), 20).Cover(20, 4, 8, 8);
        Pair(line, "Lap", TextLook.Name).Shows(GUILDRAID_LAP);
        Pair(line, "Attempts", TextLook.Name).Shows(GUILDRAID_BP_CHALLENGE);
        var energy = Ui.Line(line, 8);
        Pair(energy, "Stamina spent for more").Shows(GUILDRAID_AP_CONSUMPTION).OutOf().Shows(GUILDRAID_AP_MAX);
        (screen.mApDisplay, screen.mBpSlider) = (energy.GameObject, Ui.Gauge(energy, parts: 1, thin: true).Size(width: 100));
        var stroke = Ui.Image(screen.mBpSlider, Skin.Ink).Named("Stroke").Cover();
        ((RectTransform)stroke.Transform).SizeDelta = new(3, 0);
        screen.mBpSliderLine = stroke.Hidden().GameObject;
        (screen.mApLoopBpEternal, screen.mApLoopEnd) = (Word("again and again"), Word("all earned today"));
        screen.mApLoopBpRemain = ToEarn(energy, "Still to earn");
        var place = Pair(line, "Your place", TextLook.Name);
        place.Text = "–";
        place.Shows(GUILDRAID_HOME_RANKING_RANK);
        Ui.Space(line);
        screen.mPeriodText = Ui.Text(line, "", TextLook.Secondary).Size(width: 230);
        screen.mRefreshButton = Ui.Button(line, "Look again", icon: Sign.Swap).Leads(fetch);

        GameObject Word(string text)
        {
            var word = Ui.Text(energy, text, TextLook.Secondary);
            word.Wrap = false;
            return word.Hidden().GameObject;
        }
    }

    /// <summary>How many attempts spent stamina can still bring today.</summary>
    private static GameObject ToEarn(EngineObject parent, string caption)
    {
        var left = Pair(parent, caption).Shows(GUILDRAID_BP_REMAIN_APHEAL);
        return left.Transform.Parent!.Hidden().GameObject;
    }

    /// <summary>Steps lead from boss to boss.</summary>
    private static GuildRaidArea Area(GuildRaidManager screen)
    {
        var land = Ui.Clear(screen, "Land").Place(Align.UpperCenter, 0, -64, 1286, 400);
        Vector2[] stops = [new(-530, -50), new(-265, 34), new(0, -50), new(265, 34), new(530, -50)];
        Steps(land, stops);
        var area = land.GameObject.Add<GuildRaidArea>();
        area.mStageList = [.. stops.Select(stop => Stage(land, stop))];
        Quiet(screen, land);
        return area;
    }

    private static GuildRaidBossIcon Stage(Component land, Vector2 at)
    {
        var icon = Ui.Make<GuildRaidBossIcon>(land, "Boss").Place(Align.MiddleCenter, at.X, at.Y, 240, 290);
        var place = Ui.Image(icon, Color.Clear).Named("Place").Cover();
        Ui.Press(place).Click(icon.OnDetail);
        var picture = Ui.Icon(icon, GUILDRAID_IMAGE, 190).Place(Align.UpperCenter, 0, 0, 190, 190);
        picture.RaycastTarget = false;
        icon.mPicture = picture;
        var cursor = Ui.Icon(Ui.Clear(icon, "Cursor").Place(Align.UpperCenter, 0, 22, 44, 44), Sign.Down, 44).Place(Align.MiddleCenter, 0, 0, 44, 44);
        cursor.Color = Skin.Yolk;
        icon.mCursor = (RectTransform)cursor.Transform;
        var plate = Ui.Panel(icon, Plate.Dark, 10, 2).Named("Plate").Place(Align.LowerCenter, 0, 20, 226, 70);
        var name = Ui.Line(plate, 6, Align.MiddleCenter);
        Ui.Value(name, GUILDRAID_NAME, TextLook.Heading).Wrap = false;
        icon.mChallenge = Ui.Gauge(plate).Shows(GUILDRAID_HP_GAUGE).GameObject;
        icon.mCleared = Ui.Text(plate, "Beaten", TextLook.Strong, Align.MiddleCenter).GameObject;
        icon.mWait = Ui.Text(plate, "Waiting", TextLook.Secondary, Align.MiddleCenter).GameObject;
        return icon;
    }

    private static RawImage Portrait(Component parent, float side, ParameterTypes value = GUILDRAID_IMAGE) =>
        Ui.Icon(Ui.Line(parent, align: Align.MiddleCenter), value, side);

    private static GameObject Health(Component parent)
    {
        var health = Ui.Stack(parent, 4);
        Ui.Gauge(health).Shows(GUILDRAID_HP_GAUGE);
        Pair(health, "HP").Shows(GUILDRAID_HP_VALUE).OutOf().Shows(GUILDRAID_HP_MAX);
        return health.GameObject;
    }

    private static void Doors(GuildRaidManager screen)
    {
        var line = Ui.Line(screen, 12).Named("Doors").Place(Align.LowerLeft, 0, 0, 1286, 64);
        var season = screen.Node<Flownode_GuildRaidRankingHistory>();
        season.Link("Set", screen.PopupWithValues(Ranking), "Create");
        Ui.Button(line, "Ranking", icon: Sign.Crown).Leads(season, "Set Current");
        Ui.Button(line, "Last season").Leads(season, "Set History");
        Ui.Button(line, "Laps", icon: Sign.Flag).Leads(screen.PopupWithValues(Laps), "Create");
        Ui.Button(line, "Your battles", icon: Sign.Book).Leads(screen.PopupWithValues(Reports), "Create");
        Ui.Waits(Ui.Button(line, "Presents", icon: Sign.Gift).Leads(screen.PopupWithValues(Gifts), "Create"), GUILDRAID_MAILBOX_BADGE);
        Ui.Space(line);
        Onward(line, "Next boss").Leads(screen.Pins(), GuildRaidManager.PIN_CHALLENGE).Shows(GUILDRAID_BUTTON_CHALLENGETOP);
    }

    private static void Log(GuildRaidManager screen)
    {
        const int folded = 84;
        var plate = Ui.Panel(screen, Plate.Window, 0).Named("Deeds").Place(Align.LowerLeft, 0, 78, 1286, folded);
        var log = plate.GameObject.Add<GuildRaidBattleLogWindow>();
        (log.WindowHeightMin, log.WindowHeightMax, log.Scroll) = (folded, 470, Ui.List(plate, gap: 4).Cover(14, 4, 158, 12));
        var line = Ui.Row<RectTransform>(log.Scroll, 48);
        Ui.Value(line, GUILDRAID_BATTLELOG_MESSAGE).Grow();
        Ui.Value(line, GUILDRAID_BATTLELOG_POSTEDAT, TextLook.Secondary, Align.MiddleRight).Size(width: 160);
        Ui.Press(line).Click(log.OnDetail, line.GameObject);
        log.LogTemplate = line.Hidden().GameObject;
        var pins = log.Pins();
        (log.OpenButton, log.CloseButton) = (Switch("Log", GuildRaidBattleLogWindow.PIN_INPUT_WINDOW_OPEN), Switch("Fold", GuildRaidBattleLogWindow.PIN_INPUT_WINDOW_CLOSE));
        log.CloseButton.Add<BackHandler>(); // Escape leaves the room only once the log is folded
        pins.Link(GuildRaidBattleLogWindow.PIN_OUTPUT_REQUEST_NEXT, log.Node<FlowNode_ReqGuildRaidBtlLog>()).Link("Success", pins, GuildRaidBattleLogWindow.PIN_INPUT_RELOAD);
        pins.Link(GuildRaidBattleLogWindow.PIN_DETAIL, log.Node<FlowNode_ReqGuildRaidReportDetail>()).Link("Success", log.PopupWithValues(Report), "Create");

        GameObject Switch(string text, int pin) => Ui.Button(plate, text).Place(Align.LowerRight, -16, 14, 120, 50).Leads(pins, pin).GameObject;
    }

    [Tree("UI/GuildRaid/Party")]
    private static GameObject Crew()
    {
        // Five have to stand where four do.
        var window = Party.Build<RaidPartyWindow>("RaidParty");
        Party.Shrink(window, 0.8f);
        PartyHelps.Tools(window);
        window.TextFixParty!.Text = "They go on from the last boss, wounds and all.";
        return window.GameObject;
    }

    [Tree("UI/GuildRaid/Boss")]
    private static GameObject Boss()
    {
        var window = Dialog<GuildRaidBossStageInfo>("Boss", "The boss", WindowSize.Large);
        var sides = Ui.Columns(window, 2, 3);
        Portrait(sides[0], 300);
        window.mClearIcon = Ui.Text(sides[0], "Beaten", TextLook.Name, Align.MiddleCenter).GameObject;
        var top = Ui.Line(sides[1]);
        Artifacts.GearParts.TitleOf(window).Shows(GUILDRAID_NAME);
        Ui.Space(top).Size(height: 1);
        Ui.Text(top, "Practice", TextLook.Secondary).Wrap = false;
        window.mLapList = Ui.Pulldown(top, 140);
        Health(sides[1]);
        (window.mBeatRewardItem, window.mLastAtkRewardItem) = (Pays("For everybody when it falls"), Pays("For the last blow"));
        window.mScheduleCloseText = Ui.Text(sides[1], "", TextLook.Strong);
        window.mApLoopBpRemain = ToEarn(sides[1], "Attempts that spent stamina can still bring today");
        window.mApLoopBpEternal = Ui.Text(sides[1], "Spent stamina brings attempts again and again.", TextLook.Secondary).Hidden().GameObject;
        window.mChallengeList = Fighter(Ui.List(sides[1], gap: 4));
        var footer = Ui.Footer(window, Align.MiddleLeft);
        var (pins, look) = (window.Pins(), window.Node<FlowNode_ReqGuildRaidInfo>());
        look.Link("Success", pins, GuildRaidBossStageInfo.PIN_INIT);
        window.mRefreshButton = Ui.Button(footer, "", icon: Sign.Swap).Named("Look at it again").Leads(look);
        Ui.Button(footer, "Who hit it").Leads(window.PopupWithValues(Damage), "Create");
        Ui.Space(footer);
        Ui.Button(footer, "Practise", ButtonKind.Cobalt).Leaves(window, "Practise").Shows(GUILDRAID_BUTTON_TRIAL);
        Onward(footer, "Fight").Leaves(window, "Fight").Shows(GUILDRAID_BUTTON_CHALLENGE);
        return window.GameObject;

        GameObject Pays(string why)
        {
            var line = Ui.Line(sides[1], 8);
            Ui.Text(line, why, TextLook.Secondary).Grow();
            return Reward(line);
        }
    }

    /// <summary>Somebody who is at the boss right now.</summary>
    private static GameObject Fighter(EngineObject list)
    {
        var row = Ui.Row<RectTransform>(list, 56);
        UnitParts.Face(row, 44);
        Role(row, 20, GUILDRAID_CHALLENGE_ROLEIMAGE);
        Ui.Value(row, GUILDRAID_CHALLENGE_NAME, TextLook.Strong).Wrap = false;
        Missions.MissionRoom.Title(row, AwardItem.PlayerType.AwardParam);
        Pair(row, "Level", TextLook.Strong).Shows(GUILDRAID_CHALLENGE_LEVEL);
        Ui.Value(row, GUILDRAID_CHALLENGE_TIME, TextLook.Secondary, Align.MiddleRight).Grow();
        return row.Hidden().GameObject;
    }

    [Tree("UI/GuildRaid/Fallen")]
    private static GameObject Fallen()
    {
        var window = Dialog<RectTransform>("Fallen", "Down it went", WindowSize.Small);
        Portrait(window, 220, GUILDRAID_OLDIMAGE);
        Ui.Text(window, "The guild has beaten a boss since you last looked.", align: Align.MiddleCenter);
        Onward(Ui.Footer(window), "Hooray").Leaves(window);
        return window.GameObject;
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (result, panel, won, struck) = Arena.Stands.Result<GuildRaidResult>("RaidResult", "Guild raid", isBoss: true);
        (result.Won, result.Struck) = (won, struck);
        Portrait(panel, 200);
        Ui.Value(panel, GUILDRAID_NAME, TextLook.Name, Align.MiddleCenter);
        result.Outcome = Ui.Text(panel, "", TextLook.Secondary, Align.MiddleCenter);
        Health(panel);
        (result.Damage, result.Score) = (Arena.Stands.Counter(panel, "Damage"), Fact(panel, "Score"));
        Arena.Stands.WayOut(result, "To the guild").Click(result.OnLeave);
        return result.GameObject;
    }

    [Tree("UI/GuildRaid/Season")]
    private static GameObject Season()
    {
        var window = Dialog<GuildRaidRewardList>("Season", "The raid is over", WindowSize.Medium);
        var guild = Ui.Line(window, align: Align.MiddleCenter);
        Banner(guild, 72, GUILDRAID_RANKING_REWARD_EMBLEM);
        Ui.Value(guild, GUILDRAID_RANKING_REWARD_GUILDNAME, TextLook.Name).Wrap = false;
        Fact(window, "Season").Shows(GUILDRAID_RANKING_REWARD_PERIOD);
        Fact(window, "Place").Shows(GUILDRAID_RANKING_REWARD_RANK);
        Fact(window, "Score").Shows(GUILDRAID_RANKING_REWARD_SCORE);
        window.mListItem = Reward(Ui.Line(window, align: Align.MiddleCenter));
        Ui.Text(window, "Your share is in the letterbox.", TextLook.Secondary, Align.MiddleCenter);
        Onward(Ui.Footer(window), "Thank you").Named("Onward").Leaves(window);
        return window.GameObject;
    }
}
