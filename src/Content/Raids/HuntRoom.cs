using Content.Arena;
using Content.Guilds;
using Content.Home;
using Content.Kit;
using Content.Tool;
using static Content.Arena.Stands;
using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Raids;

/// <summary>The raid of one's own: the way through an area, and the wheel that picks the next boss.</summary>
internal static partial class HuntRoom
{
    public const string Name = "Raid", ResultPath = "UI/Raid/Result";
    private const int MostTries = 5;

    // The hunt goes further from home with each area.
    private static readonly string[] Places = ["meadow_clear", "river_bridge_clear", "crypt_clear"];

    /// <summary>At home, the player hears what the last season brought them, and then their guild.</summary>
    public static void LooksIn(HomeWindow home)
    {
        var (pins, request) = (home.Pins(), home.Node<FlowNode_ReqRaidReward>());
        pins.Link("Req Raid Reward", request, FlowNode_ReqRaidReward.PIN_IN_REQ).Link(FlowNode_ReqRaidReward.PIN_OUT_CANCEL, pins, "Raid Rewarded");
        request.Link(FlowNode_ReqRaidReward.PIN_OUT_PLAYER, home.Popup(Season), "Create").Link("Closed", request, FlowNode_ReqRaidReward.PIN_IN_NEXT);
        request.Link(FlowNode_ReqRaidReward.PIN_OUT_GUILD, home.Popup(GuildSeason), "Create").Link("Closed", pins, "Raid Rewarded");
    }

    /// <summary>The door says whether the bosses are up.</summary>
    public static void MarkDoor(VIDA_Button door)
    {
        Ui.Image(door, Skin.Of(Sign.Eye)).Named("Hunting").Place(Align.LowerRight, -10, 12, 26, 26).Shows(RAID_PERIOD_BUTTON);
        Ui.Tag(door, Align.UpperRight, -10, -14, "Asleep").Shows(RAID_BUTTON_CLOTHSCHEDULE);
    }

    [Data(RaidManager.ButtonImages)]
    private static SpriteSheet DoorSigns() => new()
    {
        Items = [new SpriteSheet.Item { n = "sample_on", s = Skin.Of(Sign.Eye) }, new SpriteSheet.Item { n = "sample_off", s = Skin.Of(Sign.Lock) }],
    };

    [Scene(Name)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Name);
        var top = Room<RaidManager>(root, "The hunt");
        var (pins, fetch) = (top.Pins(), top.Node<FlowNode_ReqRaid>());
        var season = top.Node<FlowNode_Startup>().Link(top.Node<FlowNode_RaidPeriod>());
        season.Link(FlowNode_RaidPeriod.OUTPUT_RAIDOPEN, fetch).Link("End", top.Fetches(FlowNode_DownloadAssets.DownloadAssets.Home_Raid), "Download")
            .Link("Download complete", pins, RaidManager.PIN_INPUT_INIT);
        season.Link(FlowNode_RaidPeriod.OUTPUT_RAIDCLOSE, top.Message("sys.RAID_ERROR_OUT_OF_PERIOD_MSG")).Link("Done", top.Home());
        top.Hearing(FlowNode_ReqRaid.BACK_HOME).Link(top.Home());
        top.Hearing(FlowNode_ReqRaid.BACK_RESTORE).Link(fetch);
        pins.Link(RaidManager.PIN_OUTPUT_ERROR, top.Home());

        var title = Standing(top);
        top.mCurrentRaidArea = Area(top);
        top.mCurrentRaidArea.mRaidAreaTitleText = title;
        Doors(top, fetch);

        pins.Link(RaidManager.PIN_OUTPUT_SELECT_RAID, top.Node<FlowNode_ReqRaidSelect>()).Link("End", pins, RaidManager.PIN_INPUT_SELECTED);
        pins.Link(RaidManager.PIN_OUTPUT_BUY, top.Node<FlowNode_ReqRaidResetBp>()).Ignores("End");
        pins.Link(RaidManager.PIN_OUTPUT_AREA_CLEAR_REWARD, top.Node<FlowNode_ReqRaidRewardAreaClear>()).Link("End", top.Popup(Received), "Create").Link("Destroyed", fetch);
        Boss(top, fetch);
        return root;
    }

    private static void Boss(RaidManager top, FlowNode fetch)
    {
        var look = top.Pins().Link(RaidManager.PIN_OUTPUT_TO_DETAIL, top.Node<FlowNode_ReqRaidInfo>());
        look.Link([FlowNode_ReqRaidInfo.PIN_OUTPUT_TIME_OVER, FlowNode_ReqRaidInfo.PIN_OUTPUT_ALREADY_BEAT, FlowNode_ReqRaidInfo.PIN_OUTPUT_RESCUE_DAMAGE_ZERO], fetch);
        var boss = look.Link("End", top.Popup(Stage, "Fight", "Changed"), "Create");
        boss.Link("Changed", fetch);
        top.Hearing(FlowNode_ReqRaid.BACK_RESTORE).Link(boss, "Destroy"); // it has gone, or sleeps
        var party = top.PartyWindow(PartyWindow2.EditPartyTypes.Raid).SubPins(Party, "GO", "BACK");
        boss.Link("Fight", party, "Create").Link("BACK", party, "Destroy");
        var start = party.Link("GO", top.Start(RestorePoints.Raid), FlowNode_StartQuest.PIN_IN_LOAD_RAID_BOSS);
        int[] refusals =
        [
            FlowNode_StartQuest.PIN_OUT_RAID_OVER_RESCUE, FlowNode_StartQuest.PIN_OUT_RAID_BEAT_RESCUE, FlowNode_StartQuest.PIN_OUT_RAID_OUT_OF_PERIOD,
            FlowNode_StartQuest.PIN_OUT_RAID_CAN_NOT_RESCUE_TIME_OVER, FlowNode_StartQuest.PIN_OUT_RAID_ALREADY_RESCUE_CANCEL, FlowNode_StartQuest.PIN_OUT_RAID_SCHEDULE_TIMEOUT,
        ];
        foreach (int refusal in refusals)
        {
            start.Link(refusal, party, "Destroy");
            start.Link(refusal, fetch);
        }
        // A new season has begun behind the party, and the boss went with the old one.
        start.Link(FlowNode_StartQuest.PIN_OUT_FAILED, party, "Destroy");
        start.Link(FlowNode_StartQuest.PIN_OUT_FAILED, top.Message("errorcode.21020_MESSAGE")).Link("Done", fetch);
        // The player's own boss has left meanwhile. Looking at it once more says so.
        start.Link(FlowNode_StartQuest.PIN_OUT_RAID_TIMEOUT, party, "Destroy");
        start.Link(FlowNode_StartQuest.PIN_OUT_RAID_TIMEOUT, top.Pins(), RaidManager.PIN_INPUT_CHALLENGE);
    }

    /// <summary>Answers the place for the area's name.</summary>
    private static Label Standing(RaidManager top)
    {
        var line = Ui.Line(Ui.Panel(top, Plate.Dark, 0).Named("Standing").Place(Align.UpperLeft, 0, 4, 1286, 64), 22).Cover(20, 4, 8, 8);
        var area = Ui.Word(line, "", TextLook.Title);
        top.mRoundText = Pair(line, "Round");
        var tries = Ui.Line(line, 8);
        Ui.Text(tries, "Attempts", TextLook.Secondary).Wrap = false;
        top.mBPList = Marks(tries, MostTries);
        top.mBPCoolDownText = Ui.Word(tries, "", TextLook.Secondary);
        Ui.Button(tries, "", icon: Sign.Plus).Named("MoreAttempts").Size(48, 46).Leads(top.Pins(), RaidManager.PIN_INPUT_BUY).Shows(RAID_SCHEDULE_CLOSEINTRACTALE).WhyNot("The bosses are asleep.");
        Ui.Space(line);
        top.mPeriodTimeText = Ui.Word(line, "", TextLook.Strong);
        top.mPeriodText = Ui.Word(line, "", TextLook.Secondary);
        top.mHoursTags = [Ui.Tag(line, "Awake", TagLook.Good).Shows(RAID_SCHEDULE_CLOSENODRAW).GameObject, Ui.Tag(line, "Asleep").Shows(RAID_SCHEDULE_OPENNODRAW).GameObject];
        Ui.Button(line, "", icon: Sign.Book).Named("HuntHelp").Leads(top.Opener(News.Crier.AboutTheHunt), "Create");
        Ui.Button(line, "Hours").Click(top.CreateScheduleMessaageBox).Shows(RAID_BUTTON_NOSHEDULE);
        return area;
    }

    private static RaidArea Area(RaidManager top)
    {
        var land = Ui.Clear(top, "Land").Place(Align.UpperCenter, 0, -76, 1286, 440);
        var area = land.GameObject.Add<RaidArea>();
        top.Transform.Find("Title")!.Get<Label>()!.BeforeSky();
        (area.mRaidAreaBG, area.RaidAreaBG) = (Ui.Picture(top.Transform.Find("Wall")!, Ref.To<Texture2D>("Story/Places/" + Places[0])).Cover(), Places);
        area.RaidStagePointList = [.. Tables.World.HuntStages.Distinct().Select(stages =>
        {
            var way = Ui.Clear(land, "Way").GameObject.Add<RaidStagePoint>();
            Vector2[] stops = [.. Enumerable.Range(0, stages + 1).Select(i => new Vector2((i - stages / 2f) * (stages == 2 ? 400 : 340), i % 2 == 0 ? -50 : 30))];
            Steps(way, stops);
            RaidBossIcon[] icons = [.. stops.Select(stop => Icon(way, stop))];
            (way.StageList, way.BossStage) = (icons[..^1], icons[^1]);
            return way.Hidden();
        })];
        return area;
    }

    private static RaidBossIcon Icon(Component way, Vector2 at)
    {
        var icon = Ui.Make<RaidBossIcon>(way, "Boss").Place(Align.MiddleCenter, at.X, at.Y, 240, 310);
        var place = Ui.Image(icon, Color.Clear).Named("Place").Cover();
        icon.mPicture = Ui.Picture(place).Place(Align.UpperCenter, 0, 0, 190, 214);
        var unknown = Ui.Panel(place, Plate.Dark, 0).Named("Unknown").Place(Align.UpperCenter, 0, -84, 110, 110);
        Ui.Text(unknown, "?", TextLook.Title, Align.MiddleCenter).Cover().Size = 80;
        icon.mUnknown = unknown.GameObject;
        var cursor = Ui.Icon(place, Sign.Down, 48).Place(Align.UpperCenter, 0, 30, 48, 48);
        (cursor.Color, icon.mCursor) = (Skin.Yolk, cursor.GameObject);
        var plate = Ui.Panel(place, Plate.Dark, 10, 2).Named("Plate").Place(Align.LowerCenter, 0, 20, 226, 70);
        var name = Ui.Line(plate, 6, Align.MiddleCenter);
        icon.mCrown = Ui.Icon(name, Sign.Crown, 22).GameObject;
        icon.mName = Ui.Word(name, "", TextLook.Heading);
        icon.mChallenge = Ui.Gauge(plate).Shows(RAID_HP_GAUGE).GameObject;
        icon.mCleared = Ui.Text(plate, "Beaten", TextLook.Strong, Align.MiddleCenter).GameObject;
        icon.mClosed = Ui.Text(plate, "Not out yet", TextLook.Secondary, Align.MiddleCenter).GameObject;
        Ui.Press(place).Click(icon.OnClearedDetail);
        return icon;
    }

    private static void Doors(RaidManager top, FlowNode fetch)
    {
        var (pins, line) = (top.Pins(), Ui.Line(top, 12).Named("Doors").Place(Align.LowerLeft, 0, 0, 1286, 78));
        var (known, calls) = (top.Node<Flownode_RaidCheckRescueWaitSeconds>(), top.Popup(Calls, "Picked"));
        var ask = top.Node<FlowNode_ReqRaidRescue>();
        ask.Link(FlowNode_ReqRaidRescue.PIN_OUTPUT_RESCUE_PLAYER_LEVEL_SHORT, fetch);
        known.Link(Flownode_RaidCheckRescueWaitSeconds.CAN_RELOAD, ask).Link("End", calls, "Create");
        known.Link(Flownode_RaidCheckRescueWaitSeconds.USE_CACHE, calls, "Create");
        calls.Link("Picked", pins, RaidManager.PIN_INPUT_SELECTED_LIST);

        // Nobody can be helped while the bosses are asleep.
        var hours = top.Node<FlowNode_RaidPeriodTime>();
        hours.Link(FlowNode_RaidPeriodTime.OUTPUT_RAIDTIMEOPEN, known);
        hours.Link(FlowNode_RaidPeriodTime.OUTPUT_RAIDTIMEOPENSCHEDULE, known);
        hours.Link(FlowNode_RaidPeriodTime.OUTPUT_RAIDTIMECLOSESCHEDULE, top.Message("sys.RAID_ASLEEP"));
        hours.Link(FlowNode_RaidPeriodTime.OUTPUT_RAIDTIMECLOSE, fetch);
        top.mRescueListButton = Ui.Button(line, "Help others", icon: Sign.Heart).Leads(hours).GameObject;
        var helped = Ui.Button(line, "Whom you help", icon: Sign.Heart).Leads(pins, RaidManager.PIN_INPUT_SELECTED_RESCUE);
        (top.mRescueDetailButton, top.mRescueBadge) = (helped.GameObject, Ui.Waits(helped));
        var card = top.Popup(Stamps);
        card.Link("Destroyed", fetch);
        top.mCompleteBadge = Ui.Waits(Ui.Button(line, "Stamps", icon: Sign.Check).Leads(card, "Create").Shows(RAID_STAMPRALLY));
        Ui.Button(line, "Ranking", icon: Sign.Crown).Leads(top.Popup(Ranking), "Create");
        Ui.Space(line);
        top.mNobodyOut = Ui.Tag(line, "Set out, and see who comes").GameObject;
        var asleep = Ui.Tag(line, "The bosses are asleep. Next hunt:");
        Ui.Word(asleep).Shows(RAID_SCHEDULE_TIMEGET);
        top.mScheduleCloseButton = asleep.GameObject;
        var challenge = Main("To the hunt", Sign.Sword).Leads(pins, RaidManager.PIN_INPUT_CHALLENGE);
        (top.mChallengeButton, top.mChallengeBadge) = (challenge.GameObject, Ui.Waits(challenge));
        var (onward, again) = (top.Node<FlowNode_ReqRaidNextArea>(), top.Node<FlowNode_ReqRaidRound>());
        onward.Link("End", fetch);
        again.Link("End", fetch);
        var beyond = top.Node<Flownode_RaidCheckNextArea>();
        beyond.Link(Flownode_RaidCheckNextArea.HAS_NEXT, onward);
        beyond.Link(Flownode_RaidCheckNextArea.IS_LAST, again);
        beyond.Link(Flownode_RaidCheckNextArea.ERROR, fetch);
        top.mNextAreaButton = Main("On to the next area", Sign.Next).Leads(beyond).GameObject;
        top.mResetButton = Main("Begin another round", Sign.Swap).Leads(beyond).GameObject;

        VIDA_Button Main(string text, Sign sign) => Ui.Button(line, text, ButtonKind.Yolk, ButtonSize.Main, sign).Size(width: 380);
    }
}
