/*
 * Sends the guild war's requests and hands each answer to the object that keeps or shows it. The
 * nodes share one pattern: Request builds the call from what is selected at that moment, and Take
 * unpacks the reply into GvGManager, a window or the player. FlowNode_GvGRequest lends them the
 * manager, the common update of places and waiting times, and the reaction to refusals. The league
 * node takes its league and ranks through setters that have to run before the request is built,
 * and the reward node may leave the server unasked.
 */
using static VIDA.Network;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>Whatever the war refuses, the player reads why and then sees how things stand now.</summary>
public abstract class FlowNode_GvGRequest<TAnswer> : FlowNode_MemberRequest<TAnswer> where TAnswer : class, new()
{
    /// <summary>
    /// War below takes the manager for granted, so it may be used only where this holds. A node
    /// that overrides this, as the reward node does, has to reach the manager through a null test
    /// instead.
    /// </summary>
    protected override bool IsRoomOpen => GvGManager.Instance is not null;
    protected static GvGManager War => GvGManager.Instance!;

    /// <summary>The window that a request about a place's guards belongs to.</summary>
    protected GvGNodeWindow Window => GameObject.Get<GvGNodeWindow>()!;

    /// <summary>How the places stand, and when the player and the screen may ask again.</summary>
    protected static void TakeNodes(JSON_GvGNodeData[]? nodes, int refreshWait, int autoRefreshWait)
    {
        War.SetupNodeDataList(nodes);
        War.SetupRefreshWait(refreshWait);
        War.SetupAutoRefreshWait(autoRefreshWait);
    }

    /// <summary>
    /// The three codes that end the stay are matched first and lead back; the range after them
    /// reloads the room. The range compares the enum's numbers with both ends included, so a code
    /// newly numbered between them will reload without any change here.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        GvG_OutOfPeriod or GvG_NotGvGEntry or GVG_InPreparePeriod => Tell(GvGManager.BACK),
        >= GvG_NotUsedUnit and <= GvG_BattleHalfTime => Tell(GvGManager.RELOAD),
        _ => base.On(code),
    };
}

[NodeType("GvG/Req/GvG", DefaultNodeColor)]
[PackedAnswer<ReqGvG.Response>]
public partial class FlowNode_ReqGvG : FlowNode_GvGRequest<ReqGvG.Response>
{
    protected override void Take(ReqGvG.Response body)
    {
        if (!IsRoomOpen) return; // the player has left while it asked anew
        War.SetupPeriod();
        War.SetupMyGuild(body.my_guild);
        War.SetupOtherGuildList(body.guilds);
        War.SetupMatchingOrder(body.matching_order);
        // Holds as soon as one of the three is there, and then all three are set, nulls included.
        // An answer with only a daily result therefore clears the season and league results, while
        // an answer with none of them leaves all three alone.
        if (body is not { result_daily: null, result: null, my_league: null }) // told once; the next answer comes while the player still reads
        {
            War.SetupResultDaily(body.result_daily);
            War.SetupResultSeason(body.result);
            War.SetupLeagueResult(body.my_league);
        }
        TakeNodes(body.nodes, body.refresh_wait_sec, body.auto_refresh_wait_sec);
        War.SetupUsedUnitList(body.used_units);
        War.SetupUsedItems(body.used_artifacts, body.used_cards, body.used_runes);
        War.SetupDeclareCoolTime(body.declare_num, body.declare_cool_time);
    }

    protected override WebAPI Request(long gid) => new ReqGvG(gid, ResponseCallback);
}

[NodeType("GvG/Req/GvGRankingGroup", DefaultNodeColor)]
[PackedAnswer<ReqGvGRankingGroup.Response>]
public partial class FlowNode_ReqGvGRankingGroup : FlowNode_GvGRequest<ReqGvGRankingGroup.Response>
{
    /// <summary>
    /// An answer that comes when the manager is gone is dropped.
    /// </summary>
    protected override void Take(ReqGvGRankingGroup.Response body) => GvGManager.Instance?.SetRankingData(body.ranking);

    protected override WebAPI Request(long gid) => new ReqGvGRankingGroup(gid, ResponseCallback);
}

[NodeType("GvG/Req/GvGBeatRanking", DefaultNodeColor)]
[PackedAnswer<ReqGvGBeatRanking.Response>]
public partial class FlowNode_ReqGvGBeatRanking : FlowNode_GvGRequest<ReqGvGBeatRanking.Response>
{
    protected override void Take(ReqGvGBeatRanking.Response body) => GvGRankingWindow.Instance?.SetRankingData(body.ranking_beat, body.totalPage);

    /// <summary>
    /// The page is read from the window as the call is built, so the window has to turn its page
    /// before this node runs. Without a window, page 1 is asked for.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGvGBeatRanking(gid, GvGRankingWindow.Instance?.RankingPage ?? 1, ResponseCallback);
}

[NodeType("GvG/Req/GvGDefenseRanking", DefaultNodeColor)]
[PackedAnswer<ReqGvGDefenseRanking.Response>]
public partial class FlowNode_ReqGvGDefenseRanking : FlowNode_GvGRequest<ReqGvGDefenseRanking.Response>
{
    protected override void Take(ReqGvGDefenseRanking.Response body) => GvGRankingWindow.Instance?.SetRankingData(body.ranking_defense_num, body.totalPage);

    protected override WebAPI Request(long gid) => new ReqGvGDefenseRanking(gid, GvGRankingWindow.Instance?.RankingPage ?? 1, ResponseCallback);
}

[NodeType("GvG/Req/GvGLeague", DefaultNodeColor)]
[PackedAnswer<ReqGvGLeague.Response>]
public partial class FlowNode_ReqGvGLeague : FlowNode_GvGRequest<ReqGvGLeague.Response>
{
    // While an answer is under way, the screen may already wish for another league.
    private string mLeagueID = "", mAskedLeagueID = "";
    private int mStartRank, mLimit;

    /// <summary>
    /// Judged by the league that was asked for, not by the one now wished for; otherwise a late
    /// answer would be filed under the wrong league.
    /// </summary>
    private bool IsAllLeagueRequest => mAskedLeagueID.Length == 0;

    /// <summary>
    /// An empty league id stands for all leagues together.
    /// </summary>
    public void SetRequestAllLeague(int startRank, int limit) => SetRequesTargetLeague("", startRank, limit);

    /// <param name="startRank">0 for the page around the own guild.</param>
    public void SetRequestMyLeague(int startRank, int limit) => SetRequesTargetLeague(GvGLeagueParam.GetGvGLeagueId(Player.GuildLeagueRate), startRank, limit);

    /// <summary>
    /// Only notes the wish. It takes effect when the next request is built, and a request already
    /// under way keeps its own league.
    /// </summary>
    public void SetRequesTargetLeague(string leagueId, int startRank, int limit) => (mLeagueID, mStartRank, mLimit) = (leagueId, startRank, limit);

    protected override void Take(ReqGvGLeague.Response body)
    {
        if (GvGLeagueManager.Instance is not { } standings) return;
        if (IsAllLeagueRequest) standings.SetupAllLeagueData(body.guilds, body.total_count);
        else standings.SetupLeagueData(mAskedLeagueID, body.guilds, body.total_count);
    }

    /// <summary>
    /// Copies the wished league into mAskedLeagueID in the same step that sends it, so that Take
    /// files the answer correctly. The guild id goes out only with start rank 0: a start of 0 sends
    /// the own guild and target rank 0, a start of 21 sends guild 0 and target rank 21.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGvGLeague(mAskedLeagueID = mLeagueID, mStartRank == 0 ? gid : 0, mStartRank, mLimit, ResponseCallback);
}

[NodeType("GvG/Req/GvGNodeDeclare", DefaultNodeColor)]
[PackedAnswer<ReqGvGNodeDeclare.Response>]
public partial class FlowNode_ReqGvGNodeDeclare : FlowNode_GvGRequest<ReqGvGNodeDeclare.Response>
{
    /// <summary>
    /// The answer brings the places anew along with the declarations and their cool time, so the
    /// map needs no separate request after a declaration.
    /// </summary>
    protected override void Take(ReqGvGNodeDeclare.Response body)
    {
        TakeNodes(body.nodes, body.refresh_wait_sec, body.auto_refresh_wait_sec);
        War.SetupDeclareCoolTime(body.declare_num, body.declare_cool_time);
    }

    /// <summary>
    /// The place is the manager's current selection, which has to be made before this node runs.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGvGNodeDeclare(War.SelectNodeId, gid, ResponseCallback);
}

[NodeType("GvG/Req/GvGNodeDetail", DefaultNodeColor)]
[PackedAnswer<ReqGvGNodeDetail.Response>]
public partial class FlowNode_ReqGvGNodeDetail : FlowNode_GvGRequest<ReqGvGNodeDetail.Response>
{
    /// <summary>
    /// Needs an open GvGNodeWindow both here and in Request, which reads the page from it.
    /// </summary>
    protected override void Take(ReqGvGNodeDetail.Response body) => Window.SetupDefenseParties(body.defenses, body.totalPage, body.total_beat_num);

    protected override WebAPI Request(long gid) => new ReqGvGNodeDetail(War.SelectNodeId, gid, Window.CurrentPage, ResponseCallback);
}

[NodeType("GvG/Req/GvGNodeDefenseEntry", DefaultNodeColor)]
[PackedAnswer<ReqGvGNodeDefenseEntry.Response>]
public partial class FlowNode_ReqGvGNodeDefenseEntry : FlowNode_GvGRequest<ReqGvGNodeDefenseEntry.Response>
{
    /// <summary>The party goes without what is in use elsewhere.</summary>
    public bool isForce;

    /// <summary>
    /// Units and items are renewed from the answer because a guard ties them up; the message then
    /// covers what the server reports as unavailable.
    /// </summary>
    protected override void Take(ReqGvGNodeDefenseEntry.Response body)
    {
        War.SetupUsedUnitList(body.used_units);
        War.SetupUsedItems(body.used_artifacts, body.used_cards, body.used_runes);
        War.CreateUsedMessage(body.unavailable_items);
    }

    protected override WebAPI Request(long gid) => new ReqGvGNodeDefenseEntry(War.SelectNodeId, gid, War.EditParty, isForce, ResponseCallback);
}

[NodeType("GvG/Req/GvGNodeOffenseEntry", DefaultNodeColor)]
[PackedAnswer<ReqGvGNodeOffenseEntry.Response>]
public partial class FlowNode_ReqGvGNodeOffenseEntry : FlowNode_GvGRequest<ReqGvGNodeOffenseEntry.Response>
{
    /// <summary>The party goes without what is in use elsewhere.</summary>
    public bool isForce;

    /// <summary>
    /// Unlike a guard's entry, this answer renews no lists of used units or items; the answer to
    /// ReqGvGBattle does that for an attack.
    /// </summary>
    protected override void Take(ReqGvGNodeOffenseEntry.Response body) => War.CreateUsedMessage(body.unavailable_items);

    protected override WebAPI Request(long gid) => new ReqGvGNodeOffenseEntry(War.SelectNodeId, gid, War.EditParty, isForce, ResponseCallback);
}

[NodeType("GvG/Req/GvGBattle", DefaultNodeColor)]
[PackedAnswer<ReqGvGBattle.Response>]
public partial class FlowNode_ReqGvGBattle : FlowNode_GvGRequest<ReqGvGBattle.Response>
{
    protected override void Take(ReqGvGBattle.Response body)
    {
        War.SetupUsedUnitList(body.used_units);
        War.SetupUsedItems(body.used_artifacts, body.used_cards, body.used_runes);
        Player.SetGvGMaxActionNum(body.maxActionNum);
        // The battle screen has to be there already, since its party is filled in from this
        // answer.
        var top = GameObject.Get<GvGBattleTop>()!;
        top.SetupSelfParty(new() { units = body.offense, win_num = body.win_num, beat_num = body.win_num, name = Player.Name }, body.seed, body.cool_time);
        // The two counts come from different answers. This one supplies the first and passes -1
        // for the second; the answer to ReqGvGBattleEnemy supplies the second and passes -1 for
        // the first.
        top.SetupSelfBeatCount(body.beat_num, -1);
    }

    protected override WebAPI Request(long gid) => new ReqGvGBattle(War.SelectNodeId, gid, ResponseCallback);
}

[NodeType("GvG/Req/GvGBattleEnemy", DefaultNodeColor)]
[PackedAnswer<ReqGvGBattleEnemy.Response>]
public partial class FlowNode_ReqGvGBattleEnemy : FlowNode_GvGRequest<ReqGvGBattleEnemy.Response>
{
    protected override void Take(ReqGvGBattleEnemy.Response body)
    {
        // The cast throws for a plain node window, so this node works only where the window found
        // is the battle screen.
        var top = (GvGBattleTop)Window;
        top.SetupDefenseParties(body.defenses, body.totalPage, body.total_beat_defense_num);
        top.SetupRefresh(body.totalCount, body.refresh_wait_sec, body.auto_refresh_wait_sec);
        top.SetupSelfBeatCount(-1, body.total_beat_offense_num);
    }

    protected override WebAPI Request(long gid) => new ReqGvGBattleEnemy(War.SelectNodeId, gid, Window.CurrentPage, ResponseCallback);
}

[NodeType("GvG/Req/GvGHalfTime", DefaultNodeColor)]
[PackedAnswer<ReqGvGHalfTime.Response>]
public partial class FlowNode_ReqGvGHalfTime : FlowNode_GvGRequest<ReqGvGHalfTime.Response>
{
    protected override void Take(ReqGvGHalfTime.Response body) => War.SetupHalfTime(body.half_times);

    protected override WebAPI Request(long gid) => new ReqGvGHalfTime(gid, ResponseCallback);
}

[NodeType("GvG/Req/GvGBattleCapture", DefaultNodeColor)]
[PackedAnswer<ReqGvGBattleCapture.Response>]
public partial class FlowNode_ReqGvGBattleCapture : FlowNode_GvGRequest<ReqGvGBattleCapture.Response>
{
    protected override void Take(ReqGvGBattleCapture.Response body)
    {
        // A capture changes who holds what, so the places are taken from this answer before the
        // player is told.
        TakeNodes(body.nodes, body.refresh_wait_sec, body.auto_refresh_wait_sec);
        War.SetupUsedUnitList(body.used_units);
        NotifyList.Push(LocalizedText.Get("sys.GVG_CAPTURED")); // a window would keep the room dark after a battle
    }

    protected override WebAPI Request(long gid) => new ReqGvGBattleCapture(War.SelectNodeId, gid, ResponseCallback);
}

/// <summary>Has the server post what the guild's places and ranks have earned the player.</summary>
[NodeType("GvG/Req/GvGReward", DefaultNodeColor)]
[Pin(PIN_OUT_NOTACCEPT, "Not Accept", PinTypes.Output, 102)]
[PackedAnswer<ReqGvGReward.Response>]
public partial class FlowNode_ReqGvGReward : FlowNode_GvGRequest<ReqGvGReward.Response>
{
    /// <summary>
    /// Left by when nothing is asked, and also when the answer holds no pay to show.
    /// </summary>
    public const int PIN_OUT_NOTACCEPT = 102;

    /// <summary>Ask only if the town's news spoke of pay.</summary>
    public bool IsHomeGvGReward = true;

    public enum GvGRewardStatus { NoneReward, HomeGift, NotReward, RewardTimeOut }

    /// <summary>The town asks, too.</summary>
    protected override bool IsRoomOpen => true;

    protected override WebAPI? Ask()
    {
        // Forgets the last sum before anything else. GvGResultReward reads it, and would otherwise
        // report old pay after a skipped request.
        GvGManager.Instance?.ResultReward = null;
        // Asks only for a player in a guild, and then only if news of pay is waiting or
        // IsHomeGvGReward is off. With the default of true and no news, the request is skipped and
        // the flow leaves by pin 102.
        return Player.PlayerGuild is { IsJoined: true } && (Player.HasGvGReward || !IsHomeGvGReward) ? base.Ask() : Skip(PIN_OUT_NOTACCEPT);
    }

    protected override void Take(ReqGvGReward.Response answer)
    {
        // Cleared whatever the status says, so that the same news does not set off another
        // request.
        Player.HasGvGReward = false;
        // Only HomeGift, which is 1, yields a sum, merged from the rewards of all ids told. With
        // any other status the sum stays null and the flow leaves by Not Accept.
        var sum = answer.status == (int)GvGRewardStatus.HomeGift ? GuildWidgets.Sum((answer.reward_ids ?? []).SelectMany(static id => GvGScreen.RewardsOf(GvGRewardParam.GetReward(id)))) : null;
        GvGManager.Instance?.ResultReward = sum;
        if (sum is null) Outcome = PIN_OUT_NOTACCEPT;
        else GlobalVars.LastReward.Set(sum);
    }

    protected override WebAPI Request(long gid) => new ReqGvGReward(ResponseCallback);
}
