/*
 * Builds the hall of ranked matches, the popups opened from it and the result screen. Standing and
 * Grounds make the hall's panels and either hand parts to RankMatchWindow or bind them to
 * parameter types. Graph runs the hall: it fetches status, schedule and season, refreshes the
 * window, and on a search checks the party, enters a lobby and joins or makes a room, which opens
 * Match. Buttons and graph meet through the event names held as constants. TellsOfTheSeason is
 * hooked into the home window instead and shows SeasonResult there.
 */
using Content.Arena;
using Content.Home;
using static Content.Kit.RoomParts;
using static Content.Multiplayer.CoopBoard;
using static VIDA.FlowNode_MP_JoinRoom_base;
using static VIDA.ParameterTypes;

namespace Content.Multiplayer;

/// <summary>Matches that count: where the player stands in the season at the left, the day's grounds and the ways to all lists at the right.</summary>
internal static class RankedHall
{
    /// <summary>
    /// Name goes both to the Scene attribute and to the root, so the two stay the same. ResultPath
    /// is the path under which Result is registered.
    /// </summary>
    public const string Name = "RankMatch", ResultPath = "UI/Ranked/Result";
    /// <summary>
    /// Raised by buttons in Standing and caught on the root in Graph, two of them by way of
    /// Placement.FormsAndPlaces. They must differ from one another, as the root hears them by name.
    /// </summary>
    private const string Find = "RANKED_FIND", Edit = "RANKED_EDIT", Place = "RANKED_PLACE", Auto = "RANKED_AUTO";

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        root.Add<RankMatchManager>();
        var hall = Stands.Room<RankMatchWindow>(root, "Ranked");
        Standing(hall, Ui.Panel(hall, Plate.Window, 24, 10).Size(width: 600));
        var right = Ui.Panel(hall, Plate.Window, 24, 10).Share();
        Grounds(hall, right);
        const float half = 298;
        var ways = Ui.Line(right);
        // Kept in a variable because it is both the target of a button and a source: its closing
        // refreshes the hall.
        var missions = hall.Popup(Missions);
        missions.Link("Destroyed", hall.Pins(), RankMatchWindow.PINID_REFRESH_PARTY); // its mark may be over
        Ui.Waits(Stands.Way(ways, "Missions", Sign.Mission, missions).Size(width: half), RANKMATCH_MISSION_COMPLETED_ACTIVE);
        Stands.Way(ways, "Rewards", Sign.Gift, hall.Popup(Rewards)).Size(width: half);
        // From here on ways means a second line; two buttons of width 298 go on each.
        ways = Ui.Line(right);
        Stands.Way(ways, "Ranking", Sign.Crown, hall.Popup(Ranking)).Size(width: half);
        Stands.Way(ways, "Your matches", Sign.Book, hall.Popup(History)).Size(width: half);
        Graph(root, hall);
        return [root];
    }

    /// <summary>On the first arrival of a day: how the last season ended, if it has.</summary>
    public static void TellsOfTheSeason(HomeWindow home)
    {
        // The home window asks and gets its answer at one pin. Yes shows the popup and answers
        // when that is destroyed; No and the two refusals answer at once, so the home goes on in
        // each of these cases.
        var (pins, ask, result) = (home.Pins(), home.Node<FlowNode_ReqRankMatchReward>(), home.Popup(SeasonResult));
        pins.Link("Req Rank Match Reward", ask).Link("Yes", result, "Create").Link("Destroyed", pins, "Rank Match Rewarded");
        ask.Link(["No", "NoMatchVersion", "MultiMaintenance"], pins, "Rank Match Rewarded");
    }

    /// <summary>
    /// Fills the left panel in two manners. Where Shows or Ui.Value names a parameter type, the
    /// text comes from that; where a part is stored in a field of hall, such as StreakWin, the
    /// window handles it itself.
    /// </summary>
    private static void Standing(RankMatchWindow hall, Component panel)
    {
        var head = Ui.Line(panel);
        Ui.Value(Ui.Stack(head), RANKMATCH_TITLE, TextLook.Title);
        Ui.Text(head, "until", TextLook.Secondary).Wrap = false;
        hall.SeasonDateText = Ui.Word(head, "", TextLook.Strong);
        (hall.mWebHelp = Events.SagaRooms.Help(head, hall.GameObject)).GameObject.Add<RankMatchHelp>();
        var plate = Ui.Panel(panel, Plate.Inset, 14, 6);
        var place = Ui.Line(plate, 20);
        var name = Ui.Stack(place);
        Ui.Value(name, GLOBAL_PLAYER_RANKMATCH_CLASSNAME, TextLook.KeyNumber);
        Content.Missions.MissionRoom.Title(name, AwardItem.PlayerType.Player);
        var rank = Pair(place, "Place", TextLook.Title);
        // The dash stands there until a rank is written over it.
        rank.Text = "–";
        rank.Shows(GLOBAL_PLAYER_RANKMATCH_RANK);
        Pair(place, "Points", TextLook.Title).Shows(GLOBAL_PLAYER_RANKMATCH_SCORE_CURRENT);
        Ui.Gauge(plate, GaugeKind.Experience).Shows(GLOBAL_PLAYER_RANKMATCH_SCORE_GAUGE);
        var facts = Ui.Line(plate, 18);
        Pair(facts, "To the next class", TextLook.Strong).Shows(GLOBAL_PLAYER_RANKMATCH_SCORE_NEXT);
        Pair(facts, "Won", TextLook.Strong).Shows(GLOBAL_PLAYER_RANKMATCH_COUNT_WIN);
        Pair(facts, "Lost", TextLook.Strong).Shows(GLOBAL_PLAYER_RANKMATCH_COUNT_LOSE);
        hall.StreakWin = Pair(facts, "In a row", TextLook.Strong);

        var party = Ui.Line(panel);
        // The window holds the whole line, and the faces, the spacer and the two buttons are all
        // inside it. Hiding PartyInfo would hide the buttons too.
        hall.PartyInfo = party.GameObject;
        // The number of faces comes from the rule constant and not from a number of its own, so it
        // follows the size of a team.
        hall.PartyUnitSlots = [.. Enumerable.Range(0, VersusRuleParam.THREE_ON_THREE).Select(_ => UnitParts.Face(party, 118).GameObject)];
        Ui.Space(party);
        var forming = Ui.Stack(party, 8).Size(width: 130);
        Ui.Button(forming, "Party", icon: Sign.Party).Click(Edit);
        Ui.Button(forming, "Places", icon: Sign.Target).Click(Place);
        Ui.Space(panel);
        var left = Ui.Line(panel);
        Pair(left, "Matches left today", TextLook.Number).Shows(GLOBAL_PLAYER_RANKMATCH_BP);
        Ui.Space(left);
        // A click only raises Auto; Graph leads that to the window's toggle pin.
        hall.AutoSetting = Ui.Toggle(Ui.Line(left).Size(width: 220), "The crew fights alone").Click(Auto);
        VersusHall.Pace(Ui.Button(left, "Fast", icon: Sign.Speed), FlowNode_MP_VersusBattleSpeed.SetVersusBattleSpeedType.RankMatch);
        Ui.Button(Ui.Line(panel), "Find an opponent", ButtonKind.Yolk, ButtonSize.Main, Sign.Sword).Grow().Click(Find);
    }

    /// <summary>
    /// The upper part is the ground in play now, with texts that the window holds. The list below
    /// is for the day's grounds; RankMatchMapList sits on the list's own object and has the row as
    /// ListItem_Normal.
    /// </summary>
    private static void Grounds(RankMatchWindow hall, Image panel)
    {
        var now = Stands.Scenery(panel, 130);
        hall.GoMapInfo = now.GameObject;
        Ui.Value(now, QUEST_NAME, TextLook.Title);
        hall.TextMapInfoSchedule = Ui.Text(now, "", TextLook.Strong);
        hall.RemainTime = Ui.Text(now, "", TextLook.Secondary);
        var today = Ui.Line(panel);
        Ui.Text(today, "Today’s grounds", TextLook.Heading).Grow();
        Ui.Text(today, "Next change", TextLook.Secondary).Wrap = false;
        (hall.NextOpenDate, hall.NextOpenTime) = (Ui.Word(today, "", TextLook.Number), Ui.Word(today, "", TextLook.Number));
        var view = Ui.List(panel, gap: 8);
        var maps = view.GameObject.Add<RankMatchMapList>();
        var row = maps.ListItem_Normal = Ui.Row<RankMatchMapInfo>(view, 64);
        Ui.Value(Ui.Stack(row), QUEST_NAME, TextLook.Name);
        row.TimeText = Ui.Text(row, "", TextLook.Number);
    }

    private static void Graph(GameObject root, RankMatchWindow hall)
    {
        // leave does not lead out of the hall. It is also a link of the starting chain below, so
        // whoever enters it has the multiplayer state reset and then status, schedule and season
        // fetched again.
        var (pins, home, leave) = (hall.Pins(), hall.Home(), root.Node<FlowNode_MP_Reset>());
        var (failed, closed) = (root.Message("sys.ROOM_FAILED"), root.Message("sys.RANKED_CLOSED"));
        // A failed attempt starts the hall anew, whereas a closed season leads home.
        failed.Link("Done", leave);
        closed.Link("Done", home);

        // The standing comes anew whenever the player is back in the hall.
        var (status, judge, start) = (root.Node<FlowNode_MP_API_RankMatchStatus>(), root.Node<FlowNode_MP_JudgeRankMatchSchedule>(), root.Node<FlowNode_MP_API_RankMatchStart>());
        // On arrival the order is room type, reset, versus type, status, schedule, season. The
        // window is refreshed after the last of them succeeds, so it does not show a standing that
        // is still being fetched.
        root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_MP_SelectRoomType>(), "RankMatch").Link(leave).Link(root.Node<FlowNode_MP_VersusType>(), "Set RankMatch").Link("Finish", status)
            .Link("Success", judge).Link("Open", start).Link("Success", pins, RankMatchWindow.PINID_REFRESH_MAP);
        start.Link("Success", pins, RankMatchWindow.PINID_REFRESH_PARTY);
        // Mission progress is asked for after the hall is already refreshed. Its refusals are
        // ignored, so they don't disturb the player; its success refreshes the party part a second
        // time.
        start.Link("Success", root.Node<FlowNode_MP_API_RankMatchMissionProgress>().Ignores("OutOfDate", "NoMatchVersion", "MultiMaintenance"))
            .Link("Success", pins, RankMatchWindow.PINID_REFRESH_PARTY);
        // When the present ground is over, status is asked again, and the chain above brings the
        // new map.
        pins.Link(RankMatchWindow.PINOUT_GROUND_OVER, status);
        // In these two states no match can be sought: the message ends in the way home.
        judge.Link(["Aggregating", "Rewarding"], closed);
        status.Link(["Failure", "No Match Version", "Maintenance"], root.Message("sys.ROOM_CLOSED"));
        start.Link(["Failure", "No Match Version", "Maintenance"], root.Message("sys.ROOM_CLOSED"));

        // Back from forming or placing, the hall refreshes its party part.
        Placement.FormsAndPlaces(root, PartyWindow2.EditPartyTypes.RankMatch, Edit, Place, pins, RankMatchWindow.PINID_REFRESH_PARTY);
        root.Event(Auto).Link(pins, RankMatchWindow.PININ_TOGGLE_AUTO);

        var (enough, check, open) = (root.Node<FlowNode_MP_IsEnoughRankMatchBP>(), root.Node<FlowNode_CheckRankMatchUnitSlot>(), root.Node<FlowNode_MP_VersusIsOpenRankMatch>());
        // Three tests stand before a search, in this order: matches left, party filled and placed,
        // ranked matches open. One that fails ends in its message, and no lobby is entered.
        root.Event(Find).Link(enough).Link("Yes", check).Link("Unit Slot OK", open);
        enough.Link("No", root.Message("sys.RANKED_ENOUGH"));
        check.Link("Unit Slot NG", root.Message("sys.RANKED_PARTY_SHORT"));
        check.Link("Unit Place NG", root.Message("sys.RANKED_PARTY_PLACES"));
        // The times known to the hall may be out of date by now, so status is asked again after
        // the message.
        open.Link("No", root.Message("sys.RANKED_BETWEEN")).Link("Done", status);

        var meeting = root.Popup(Match);
        meeting.Link("Destroyed", leave);
        // Joining and creating use two nodes of one type because the same failure leads to
        // different ends. When seek fails in the lobby, a room is made; when create does, the
        // attempt is over. With a single node, a room that fails would be made again and again.
        var (seek, create, make) = (root.Node<FlowNode_MP_JoinRankMatch>(), root.Node<FlowNode_MP_JoinRankMatch>(), root.Node<FlowNode_MP_API_RankMatchMakeRoom>());
        // The mark set to True before the lobby is taken back on each pass through leave, the
        // first arrival included.
        leave.Link(root.Node<FlowNode_SetRankMatchAttackble>(), "False");
        Lobby(open.Link("Yes", root.Node<FlowNode_SetRankMatchAttackble>(), "True"), "End").Link("Success", seek, FlowNode_MP_JoinRankMatch.PIN_IN_JOIN_RANK_MATCH);
        seek.Link([PIN_OUT_FAILURE_IN_LOBBY, PIN_OUT_FAILURE_FULL_MEMBER], make);
        // The lobby is entered once more after the room is made, through a second node: this one
        // goes on to create, the first one to seek.
        Lobby(make, "Success").Link("Success", create, FlowNode_MP_JoinRankMatch.PIN_IN_CREATE_RANK_MATCH);
        make.Link(["Failure", "Failed Make Room", "Out of Date", "No Match Version", "Maintenance"], failed);
        // Out of Period has a message of its own and so is not in the list above; both ways end at
        // leave.
        make.Link("Out of Period", root.Message("sys.RANKED_BETWEEN")).Link("Done", leave);
        create.Link(PIN_OUT_FAILURE_IN_LOBBY, failed);
        // These outputs mean the same for both nodes: success opens the meeting, the others are
        // failures. Those that differ are linked above.
        foreach (var node in new[] { seek, create })
        {
            node.Link(PIN_OUT_SUCCESS, meeting, "Create");
            node.Link([PIN_OUT_FAILURE, PIN_OUT_ILLEGAL_QUEST, PIN_OUT_FAILURE_BATTLE_VERSION], failed);
        }

        // Each call adds a new lobby node, so that its success can lead elsewhere than that of the
        // other. Failure is linked here for both; the caller has to link Success.
        FlowNode Lobby(FlowNode after, PinRef output)
        {
            var lobby = after.Link(output, root.Node<FlowNode_MP_EnterLobby>(static n => n.IsAutoJoin = n.IsWaitRefreshRoom = true));
            lobby.Link("Failure", failed);
            return lobby;
        }
    }

    /// <summary>When nobody comes for a while, a wind-up crew does.</summary>
    [Tree("UI/Ranked/Match")]
    private static GameObject Match()
    {
        // VersusHall.Meeting builds the common part. The arguments name the point to come back to
        // and the pin that loads a match against a player; StepsIn below gets the pin for the
        // wind-up crew.
        var (window, news, battle) = VersusHall.Meeting<RankMatchMatchingInfo>("RankedMatch", RestorePoints.RankMatch, FlowNode_StartQuest.PIN_IN_LOAD_RANK_MATCH);
        VersusHall.StepsIn(window.AtStart(), "Output", news, battle, FlowNode_StartQuest.PIN_IN_LOAD_RANK_MATCH_NPC);

        // Nobody can wait for an easier opponent: who it is shows when the match begins.
        var card = news.GameObject.GetAll<FlowNode_MP_VersusBindPhotonPlayer>().First(static node => !node.IsSelf).Target!;
        // card is the target of the first binding node that is not the player's own, thus the
        // opponent's. First throws if Meeting has made no such node.
        var secret = card.Add<VersusUnknownEnemy>();
        var veil = Ui.Panel(card, Plate.Card, 0).Named("Unknown").Cover();
        veil.Color = Skin.Ink;
        Ground.SetDark(veil, true);
        Ui.Text(veil, "?", TextLook.KeyNumber, Align.MiddleCenter).Cover();
        (secret.EnemyImage, secret.UnknownObj) = (card.InChildren<UnitIcon>()!.Icon, veil.GameObject);
        // The veil is set at the start, and either a room that starts or a wind-up crew lifts it.
        // Both outputs are needed, as each kind of match comes by its own.
        window.AtStart().Link(secret.Pins(), VersusUnknownEnemy.PIN_IN_UNKNOWN);
        news.Link(["Room Start", "Npc Matching"], secret.Pins(), VersusUnknownEnemy.PIN_IN_RESET);
        return window.GameObject;
    }

    /// <summary>
    /// The list of season missions. The window gets one row as a pattern, and the row holds the
    /// parts that change with its state: the count, the word for a mission reached, the rewards and
    /// the button.
    /// </summary>
    [Tree("UI/Ranked/Missions")]
    private static GameObject Missions()
    {
        var window = Stands.Window<RankMatchMissionWindow>("RankedMissions", "Missions of the season", WindowSize.Medium);
        var list = Ui.List(window, gap: 8);
        Ui.Empty(list, "All done. New ones come with the next season.");
        var row = window.ListItem = Ui.Row<RankMatchMissionItem>(list, 92);
        var words = Ui.Stack(row);
        Ui.Value(words, RANKMATCH_MISSION_NAME, TextLook.Name);
        var count = Ui.Line(words, 5);
        Ui.Value(count, RANKMATCH_MISSION_PROGRESS, TextLook.Number).Wrap = false;
        Ui.Text(count, "/", TextLook.Secondary).Wrap = false;
        Ui.Value(count, RANKMATCH_MISSION_NEED, TextLook.Number).Wrap = false;
        (row.Count, row.Completed) = (count.GameObject, Ui.Text(words, "Reached!", TextLook.Strong).GameObject);
        row.RewardList = Reward(Ui.Line(row, 8));
        row.GetRewardButton = Ui.Button(row, "Collect", ButtonKind.Yolk).Click(row.MissionComplate);
        // Collecting opens the window of things received, and the list is refreshed once that is
        // gone, so a collected mission does not keep its old state.
        window.Pins().Link("Receive", window.Popup(Things.Window), "Create").Link("Destroyed", window.Pins(), "Refresh");
        return window.GameObject;
    }

    /// <summary>
    /// Two pages with one type of row: RankMatchClassList has the first, RankMatchRankingAward the
    /// second. In both, the line at the end of the row is for the rewards.
    /// </summary>
    [Tree("UI/Ranked/Rewards")]
    private static GameObject Rewards()
    {
        var window = Stands.Window<RectTransform>("RankedRewards", "At the season’s end", WindowSize.Medium);
        var pages = Ui.Pages(window, "For the class", "For the place");
        var (classes, ranks) = (Ui.List(pages[0], gap: 8), Ui.List(pages[1], gap: 8));
        var rank = classes.GameObject.Add<RankMatchClassList>().ListItem = Ui.Row<RankMatchClassListItem>(classes, 84);
        Ui.Value(rank, RANKMATCH_CLASS_NAME, TextLook.Name).Size(width: 130);
        Ui.Tag(Ui.Line(rank).Size(width: 90), "You", TagLook.Yolk).Shows(RANKMATCH_PLAYER_ISCLASS);
        Ui.Space(rank);
        rank.RewardList = Reward(Ui.Line(rank, 8));
        var band = ranks.GameObject.Add<RankMatchRankingAward>().ListItem = Ui.Row<RankMatchClassListItem>(ranks, 84);
        var range = Ui.Line(band, 5).Size(width: 200);
        Ui.Text(range, "Place", TextLook.Secondary).Wrap = false;
        Ui.Value(range, RANKMATCH_RANKING_RANKREWARD_IMAGESET_BEGIN, TextLook.Name).Wrap = false;
        // The dash and the last place share a line, and the parameter is set on that line, so they
        // come and go together. A band such as 4–10 needs both, a single place neither.
        var end = Ui.Line(range, 5).Shows(RANKMATCH_RANKING_RANKREWARD_IMAGESET_SPERATE);
        Ui.Text(end, "–", TextLook.Name).Wrap = false;
        Ui.Value(end, RANKMATCH_RANKING_RANKREWARD_IMAGESET_END, TextLook.Name).Wrap = false;
        Ui.Space(band);
        band.RewardList = Reward(Ui.Line(band, 8));
        return window.GameObject;
    }

    /// <summary>
    /// The player's own row stands above the list; the row inside the list is the pattern for the
    /// others. Fill lays out both alike and takes the parameter types as arguments, since the
    /// player's values and those of the listed players come from different ones.
    /// </summary>
    [Tree("UI/Ranked/Ranking")]
    private static GameObject Ranking()
    {
        var window = Stands.Window<RankMatchRankingTab>("RankedRanking", "Ranking of the matches", WindowSize.Medium);
        var own = Ui.Row<Image>(window, 76);
        own.Sprite = Skin.Of(Plate.Row_Chosen);
        // Fill returns the face, which the window keeps as PlayerUnit; for the list's row below,
        // the result isn't needed.
        window.PlayerUnit = Fill(own, GLOBAL_PLAYER_RANKMATCH_RANK, GLOBAL_PLAYER_NAME, GLOBAL_PLAYER_LEVEL, GLOBAL_PLAYER_RANKMATCH_CLASSNAME, GLOBAL_PLAYER_RANKMATCH_SCORE_CURRENT);
        var row = Ui.Row<RectTransform>(Ui.List(window, gap: 8), 76);
        window.ListItem = row.GameObject;
        Fill(row, RANKMATCH_RANKING_RANK_IMAGESET, RANKMATCH_RANKING_NAME, RANKMATCH_RANKING_LEVEL, RANKMATCH_RANKING_CLASS, RANKMATCH_RANKING_SCORE);
        return window.GameObject;

        static GameObject Fill(Component row, ParameterTypes rank, ParameterTypes name, ParameterTypes level, ParameterTypes type, ParameterTypes score)
        {
            Ui.Text(Ui.Panel(row, Plate.Inset, 0).Size(64, 52), "–", TextLook.Name, Align.MiddleCenter).Cover().Shows(rank);
            var face = UnitParts.Face(row, 58);
            var who = Ui.Stack(row, 0);
            Ui.Value(who, name, TextLook.Name);
            Pair(who, "Level", TextLook.Secondary).Shows(level);
            Ui.Value(row, type, TextLook.Strong).Size(width: 100);
            Ui.Value(row, score, TextLook.Title, Align.MiddleRight).Size(width: 100);
            return face.GameObject;
        }
    }

    [Tree("UI/Ranked/History")]
    private static GameObject History()
    {
        var window = Stands.Window<RankMatchHistory>("RankedHistory", "Your matches", WindowSize.Medium);
        var last = Ui.Line(window, 6);
        Ui.Text(last, "The last one", TextLook.Secondary).Wrap = false;
        // The dash stays as long as the window writes no date.
        window.LastBattleDate = Ui.Word(last, "–", TextLook.Strong);
        var list = Ui.List(window, gap: 8);
        Ui.Empty(list, "You have not fought a ranked match yet.");
        var row = Ui.Row<ListItemEvents>(list, 80).Named("Bout");
        window.ListItem = Chosen(row);
        // The profile opens on the friend select event and is not linked to the row itself.
        window.Node<FlowNode_OnFriendSelect>().Link(window.Popup(Friends.Profiles.Speaker), "Create");
        Ui.Value(row, RANKMATCH_HISTORY_RESULT, TextLook.Name).Size(width: 84);
        Ui.Value(row, RANKMATCH_HISTORY_VALUE, TextLook.Title).Size(width: 74);
        UnitParts.Face(row, 60);
        var who = Ui.Stack(row, 0);
        Ui.Value(who, RANKMATCH_HISTORY_NAME, TextLook.Heading).Wrap = false;
        Pair(who, "Level", TextLook.Secondary).Shows(RANKMATCH_HISTORY_LEVEL);
        Ui.Value(row, RANKMATCH_HISTORY_CLASS, TextLook.Strong).Size(width: 100);
        Ui.Value(row, RANKMATCH_HISTORY_SCORE, TextLook.Number, Align.MiddleRight).Size(width: 70);
        return window.GameObject;
    }

    /// <summary>
    /// Opened by TellsOfTheSeason, which lets the home go on when this popup is destroyed.
    /// </summary>
    [Tree("UI/Ranked/Season")]
    private static GameObject SeasonResult()
    {
        var window = Stands.Window<RankMatchSeasonRewardList>("RankedSeason", "Ranked matches", WindowSize.Medium);
        Ui.Text(window, "The season is over", TextLook.Heading, Align.MiddleCenter);
        Ui.Value(window, RANKMATCH_RESULT_PERIOD, TextLook.Secondary, Align.MiddleCenter);
        Ui.Value(window, RANKMATCH_RESULT_CLASS_NAME, TextLook.KeyNumber, Align.MiddleCenter);
        var place = Ui.Line(window, 24, Align.MiddleCenter);
        Pair(place, "Place", TextLook.Title).Shows(RANKMATCH_RESULT_RANK_NUM);
        Pair(place, "Points", TextLook.Title).Shows(RANKMATCH_RESULT_SCORE);
        // There is no list here: the one line of rewards is itself the ListItem, and so it stays
        // visible.
        var rewards = window.ListItem = Ui.Line(window, 10, Align.MiddleCenter).GameObject.Add<RankMatchClassListItem>();
        rewards.RewardList = Reward(rewards);
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(220).Click("RANKEDSEASON_CLOSED");
        return window.GameObject;
    }

    /// <summary>
    /// The screen after a ranked match, with outcome, class, place, points and the way to the next
    /// class. RankMatchResult gets the parts and does the counting; the links near the end give the
    /// order.
    /// </summary>
    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (result, panel, won, lost) = Stands.Result<RankMatchResult>("RankedResult", "The season");
        (result.ResultWin, result.ResultLose) = (won, lost);
        // Stands.Result supplies the parts for won and lost; the one for a draw is made here and
        // hidden at first.
        result.ResultDraw = Ui.Text(panel, "Neither gave way.", TextLook.Heading).Hidden().GameObject;
        result.ClassLabel = Ui.Text(panel, "", TextLook.KeyNumber);
        (result.RankLabel, result.UpRankLabel) = Counted("Place");
        // The arrow goes into the line of the change label, found through its parent, so Counted
        // must have run before.
        var mark = result.RankUpDownImg = Ui.Icon<ImageArray>(result.UpRankLabel.Transform.Parent!, Sign.Up, 22).Named("RankChange").Hidden();
        // The order counts: index 0 is the rise, index 1 the fall.
        mark.Images = [Skin.Of(Sign.Up), Skin.Of(Sign.Down)];
        (result.ScoreLabel, result.UpScoreLabel) = Counted("Points");
        result.NextSlider = Ui.Gauge(panel, GaugeKind.Experience);
        result.NextLabel = Stands.Fact(panel, "To the next class");

        Stands.Leave(result, "Back to the hall");
        (result.UpEffect, result.UpImage) = NewClass("rankup", "sys.RANKED_RISE");
        (result.DownEffect, result.DownImage) = NewClass("rankdown", "sys.RANKED_FALL");

        // First the standing as it is now, then the counting, then a word about the class.
        var (pins, start) = (result.Pins(), result.Node<FlowNode_MP_API_RankMatchStart>().Ignores("Failure", "No Match Version", "Maintenance"));
        // Counting starts when the fresh standing has arrived. Failures are ignored, so without it
        // this link does not start the counting.
        result.AtStart().Link(start).Link("Success", pins, RankMatchResult.PIN_IN_START);
        // The press lies on the panel's parent, so the player can skip without hitting the panel
        // itself.
        Ui.Press(panel.Parent!).Leads(pins, RankMatchResult.PIN_IN_SKIP);
        // An output of the window feeds its own input: the class is checked after the counting has
        // been shown, so the word about it doesn't come too early.
        pins.Link(RankMatchResult.PIN_OUT_SHOWN, pins, RankMatchResult.PIN_IN_CHECK);
        // The jingle belongs to the rise; no sound is linked here for a fall.
        pins.Link(RankMatchResult.PIN_OUT_RISEN, result.Node<FlowNode_PlayJingle>(static n => n.cueID = "JIN_0001"));
        return result.GameObject;

        (GameObject Effect, GameObject Image) NewClass(string change, string words)
        {
            // Made after the rest of the screen, the veil lies above it until its button disables
            // it.
            var veil = Ui.Image(result, Skin.Shade).Named(change).Cover();
            var card = Ui.Panel(veil, Plate.Window, 26, 16).Named("Card").Place(Align.MiddleCenter, 0, 0, 460, 580);
            var leader = Stands.Figure(Ui.Line(card, align: Align.MiddleCenter), 260);
            Ui.Value(card, GLOBAL_PLAYER_RANKMATCH_CLASSNAME, TextLook.KeyNumber, Align.MiddleCenter);
            Ui.Text(card, words, TextLook.Heading, Align.MiddleCenter);
            Ui.Button(Ui.Line(card, align: Align.MiddleCenter), "sys.CMD_OK", ButtonKind.Yolk).Leads(result.Node<FlowNode_ToggleGameObject>(n => n.Target = veil.GameObject), "Disable");
            // change names both the veil and the flag that starts its motion: once "rankup" is
            // true, the card grows from 0.8 to full size over 0.4. The path must match the name
            // "Card" given above; the veil itself is not scaled.
            veil.Plays(new MotionGraph().State("before").State("change", new MotionClip().Zoom(0.8f, 1, 0.4f, path: "Card")).Go("change", change, true));
            return (veil.Hidden().GameObject, leader.GameObject);
        }

        (Label Now, Label Change) Counted(string caption)
        {
            // Both words stand in one line after the caption: the value, then its change. The
            // caller relies on this when it reaches the line through the label's parent.
            var line = Ui.Line(panel);
            Ui.Text(line, caption, TextLook.Secondary).Grow();
            return (Ui.Word(line, "", TextLook.Title), Ui.Word(line, "", TextLook.Number));
        }
    }
}
