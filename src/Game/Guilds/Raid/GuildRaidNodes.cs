/*
 * Holds the flow nodes that carry the guild raid's requests to the server and its answers back. A
 * member request checks that the player has a guild and that the screen it serves is open, then
 * Request builds the call, Take stores the answer and On chooses what follows an error. Most raid
 * nodes store into GuildRaidManager, which must exist from asking until the answer is taken. Paged
 * requests share Overwrite between Request and Take, so that the page asked for and the way it is
 * stored agree. The reward check works without a guild, and the setting nodes at the end change
 * the manager's choices without asking the server.
 */
using static VIDA.Network;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>A request for a list that comes in pages.</summary>
public interface IPagedRequest
{
    /// <summary>Has it ask for the first page each time.</summary>
    void StartOver();
}

/// <summary>A request that only members can make. Whoever has been put out meanwhile is sent home.</summary>
[Pin(PIN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_DONE, "Success", PinTypes.Output, 101)]
public abstract class FlowNode_MemberRequest<TAnswer> : FlowNode_GuildRequest<TAnswer> where TAnswer : class, new()
{
    /// <summary>
    /// The guild is read at the moment of asking, so Request can rely on a valid gid. If a
    /// condition fails, the node reports failure itself and returns null, so nothing is sent.
    /// </summary>
    protected override WebAPI? Ask()
    {
        if (IsRoomOpen && Player.PlayerGuild is { } place) return Request(place.Gid);
        OnFailed();
        return null;
    }

    /// <summary>Whether there still is the screen that the answer is for.</summary>
    protected virtual bool IsRoomOpen => true;

    protected abstract WebAPI? Request(long gid);

    /// <summary>
    /// These codes mean that the guild, the season or the boss is gone, so the screen has nothing
    /// left to show and the player is led to HOME. Other codes go to Refuse. Nodes that override
    /// this should pass on to it what they don't handle.
    /// </summary>
    protected override Action On(EErrCode code) => code is Guild_NotJoined or GuildRaid_OutOfPeriod or GuildRaid_CanNotChallengeByThereIsNoBoss or GvG_OutOfPeriod ? Tell(GuildManager.HOME) : Refuse;
}

public abstract class FlowNode_GuildRaidRequest<TAnswer> : FlowNode_MemberRequest<TAnswer>, IPagedRequest where TAnswer : class, new()
{
    /// <summary>For lists that come in pages: begin again with the first.</summary>
    public bool Overwrite;

    /// <summary>
    /// Stays set, as Take and Request just read it; from then on each request begins with the first
    /// page.
    /// </summary>
    public void StartOver() => Overwrite = true;

    /// <summary>
    /// Makes Ask fail when the raid's room is closed, before Request touches Raid.
    /// </summary>
    protected override bool IsRoomOpen => GuildRaidManager.Instance is not null;
    /// <summary>
    /// Not null as far as Request is concerned, because Ask has tested IsRoomOpen just before.
    /// Don't use it where that test hasn't been made.
    /// </summary>
    protected static GuildRaidManager Raid => GuildRaidManager.Instance!;
    protected static bool IsHistory => Raid.RankingType == GuildRaidManager.GuildRaidRankingType.Previous;
}

[NodeType("GuildRaid/Req/GuildRaid", DefaultNodeColor)]
[PackedAnswer<ReqGuildRaid.Response>]
public partial class FlowNode_ReqGuildRaid : FlowNode_GuildRaidRequest<ReqGuildRaid.Response>
{
    protected override void Take(ReqGuildRaid.Response body)
    {
        // Facilities are matched by name and updated in place; one that the guild's data doesn't
        // hold is passed over.
        foreach (var json in body.facilities ?? []) Player.Guild?.Facilities?.FirstOrDefault(built => built.Iname == json.facility_iname)?.Deserialize(json);
        // Has to come before the battle points and the boss, which look up the season through
        // PeriodId. Placed later, they would be worked out with the season from before.
        Raid.SetupCurrentData(body.current);
        Raid.SetupBattlePoint(body.bp);
        // The guild's own boss, so this also sets the current boss and area that SetupPrevData
        // compares with below.
        Raid.SetupBossInfo(body.boss_info, isCurrent: true);
        Raid.SetupRefreshWaitSec(body.refresh_wait_sec);
        Raid.SetupIsReceiveMail(body.receive_mail_count);
        Raid.SetupSelectedUnits(body.selected_units);
        Raid.SetupForcedDeck(body.forced_deck);
        Raid.SetupRankingRank(body.ranking);
        // Needs the new round and boss from above: if the player last saw round 2 with boss 5 and
        // the guild is now at boss 6, a fall is shown. Called earlier, it would compare with the
        // old position.
        Raid.SetupPrevData(body.prev);
        // The log window may not be there, in which case its entries are dropped.
        GuildRaidBattleLogWindow.Instance?.SetupBattleLog(body.battle_log);
    }

    protected override WebAPI Request(long gid) => new ReqGuildRaid(gid, ResponseCallback);
}

[NodeType("GuildRaid/Req/GuildRaidInfo", DefaultNodeColor)]
[PackedAnswer<ReqGuildRaidInfo.Response>]
public partial class FlowNode_ReqGuildRaidInfo : FlowNode_GuildRaidRequest<ReqGuildRaidInfo.Response>
{
    protected override void Take(ReqGuildRaidInfo.Response body)
    {
        // Fills CurrentBossInfo for the window but leaves CurrentBossId, so looking at another
        // boss doesn't move the guild's place.
        Raid.SetupBossInfo(body.boss_info, isCurrent: false);
        Raid.SetupChallengingPlayers(body.players_challenging);
    }

    /// <summary>
    /// ViewBossId has to be set first, as ShowDetail and the manager's refresh do.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGuildRaidInfo(gid, Raid.ViewBossId, Raid.CurrentRound, ResponseCallback);
}

[NodeType("GuildRaid/Req/GuildRaidRanking", DefaultNodeColor)]
[PackedAnswer<ReqGuildRaidRanking.Response>]
public partial class FlowNode_ReqGuildRaidRanking : FlowNode_GuildRaidRequest<ReqGuildRaidRanking.Response>
{
    /// <summary>
    /// Raid.Ranking follows RankingType, both here and in Request, so the season chosen must not
    /// change between asking and the answer. The player's own guild comes in a row apart from the
    /// page.
    /// </summary>
    protected override void Take(ReqGuildRaidRanking.Response body) => Raid.Ranking.Take(body.ranking, GuildRaidRanking.From, body.totalPage, Overwrite, GuildRaidRanking.From(body.my_info));

    /// <summary>
    /// Next works out the page from the same list that Take fills, and IsHistory tells the server
    /// which season that list is for.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGuildRaidRanking(gid, Raid.Ranking.Next(Overwrite), IsHistory, ResponseCallback);
}

[NodeType("GuildRaid/Req/GuildRaidRankingPort", DefaultNodeColor)]
[PackedAnswer<ReqGuildRaidRankingPort.Response>]
public partial class FlowNode_ReqGuildRaidRankingPort : FlowNode_GuildRaidRequest<ReqGuildRaidRankingPort.Response>
{
    /// <summary>
    /// Works as the ranking of guilds does, but with the members' rows and their own pair of lists
    /// for the two seasons.
    /// </summary>
    protected override void Take(ReqGuildRaidRankingPort.Response body) =>
        Raid.RankingPort.Take(body.ranking_port, GuildRaidRankingMember.From, body.totalPage, Overwrite, GuildRaidRankingMember.From(body.my_info));

    protected override WebAPI Request(long gid) => new ReqGuildRaidRankingPort(gid, Raid.RankingPort.Next(Overwrite), IsHistory, ResponseCallback);
}

[NodeType("GuildRaid/Req/GuildRaidRankingPortBoss", DefaultNodeColor)]
[PackedAnswer<ReqGuildRaidRankingPortBoss.Response>]
public partial class FlowNode_ReqGuildRaidRankingPortBoss : FlowNode_GuildRaidRequest<ReqGuildRaidRankingPortBoss.Response>
{
    /// <summary>
    /// This list has no row of the player's own, so none is handed on.
    /// </summary>
    protected override void Take(ReqGuildRaidRankingPortBoss.Response body) => Raid.RankingPortBoss.Take(body.ranking_port_boss, GuildRaidRankingMember.From, body.totalPage, Overwrite);

    /// <summary>
    /// RankingPortBossId must be chosen beforehand. The list is one for all bosses, so after a
    /// change of boss StartOver is needed to begin at the first page.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGuildRaidRankingPortBoss(gid, Raid.RankingPortBoss.Next(Overwrite), Raid.RankingPortBossId, ResponseCallback);
}

[NodeType("GuildRaid/Req/GuildRaidRankingDamageSummary", DefaultNodeColor)]
[PackedAnswer<ReqGuildRaidRankingDamageSummary.Response>]
public partial class FlowNode_ReqGuildRaidRankingDamageSummary : FlowNode_GuildRaidRequest<ReqGuildRaidRankingDamageSummary.Response>
{
    protected override void Take(ReqGuildRaidRankingDamageSummary.Response body) => Raid.RankingDamageSummary.Take(body.ranking_damage, GuildRaidRankingDamage.From, body.totalPage, Overwrite);

    /// <summary>
    /// Covers no particular boss or round, so nothing has to be chosen before asking.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGuildRaidRankingDamageSummary(gid, Raid.RankingDamageSummary.Next(Overwrite), ResponseCallback);
}

[NodeType("GuildRaid/Req/GuildRaidRankingDamageRound", DefaultNodeColor)]
[PackedAnswer<ReqGuildRaidRankingDamageRound.Response>]
public partial class FlowNode_ReqGuildRaidRankingDamageRound : FlowNode_GuildRaidRequest<ReqGuildRaidRankingDamageRound.Response>
{
    protected override void Take(ReqGuildRaidRankingDamageRound.Response body) => Raid.RankingDamageRound.Take(body.ranking_damage, GuildRaidRankingDamage.From, body.totalPage, Overwrite);

    /// <summary>
    /// Boss and round are those that ShowDetail stored, unless a window has chosen others since.
    /// They share one list, so a new choice needs StartOver as well.
    /// </summary>
    protected override WebAPI Request(long gid) =>
        new ReqGuildRaidRankingDamageRound(gid, Raid.RankingDamageRoundBossId, Raid.RankingDamageRoundRound, Raid.RankingDamageRound.Next(Overwrite), ResponseCallback);
}

[NodeType("GuildRaid/Req/GuildRaidReportSelf", DefaultNodeColor)]
[PackedAnswer<ReqGuildRaidReportSelf.Response>]
public partial class FlowNode_ReqGuildRaidReportSelf : FlowNode_GuildRaidRequest<ReqGuildRaidReportSelf.Response>
{
    /// <summary>
    /// The list of reports must exist both when asking and when the answer comes; IsRoomOpen looks
    /// at the raid's room alone.
    /// </summary>
    private static GuildRaidMyReportList List => GuildRaidMyReportList.Instance!;

    protected override void Take(ReqGuildRaidReportSelf.Response body) => List.SetupReport(body.reports, body.totalPage);

    /// <summary>
    /// Continues from the pages the list already holds, for its own boss and type of battle.
    /// Overwrite isn't read here, so starting over is up to the list.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGuildRaidReportSelf(gid, List.BossId, List.BattleType, List.CurrentReportData.Next(overwrite: false), ResponseCallback);
}

/// <summary>Fetches the report that <see cref="GuildRaidReportInfo.WantedReportId"/> names.</summary>
[NodeType("GuildRaid/Req/GuildRaidReportDetail", DefaultNodeColor)]
[PackedAnswer<JSON_GuildRaidReport>]
public partial class FlowNode_ReqGuildRaidReportDetail : FlowNode_MemberRequest<JSON_GuildRaidReport>
{
    /// <summary>
    /// Goes into the report as it is built, so it must be set before the answer arrives.
    /// </summary>
    public bool CanPost;

    /// <summary>
    /// Left in a static field, where the window can pick it up without a link to this node.
    /// </summary>
    protected override void Take(JSON_GuildRaidReport body) => GuildRaidReportInfo.StaticReportData = GuildRaidReportData.From(body, CanPost);

    protected override WebAPI Request(long gid) => new ReqGuildRaidReportDetail(gid, GuildRaidReportInfo.WantedReportId, ResponseCallback);

    /// <summary>
    /// A battle that isn't there is told of without sending the player home; the remaining codes
    /// are handled as for other members' requests.
    /// </summary>
    protected override Action On(EErrCode code) => code == GuildRaid_NotChallenge ? Tell() : base.On(code);
}

/// <summary>Shows the guild the report of the window that the node belongs to.</summary>
[NodeType("GuildRaid/Req/GuildRaidReportSelfShare", DefaultNodeColor)]
public class FlowNode_ReqGuildRaidReportSelfShare : FlowNode_MemberRequest<object>
{
    /// <summary>
    /// The node has to sit on the same object as the report's window, and the report must be loaded
    /// by then, as its id is read from there.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGuildRaidReportSelfShare(gid, GameObject.Get<GuildRaidReportInfo>()!.ReportData.ReportId, ResponseCallback);

    protected override Action On(EErrCode code) => code == GuildRaid_NotChallenge ? Tell() : base.On(code);
}

[NodeType("GuildRaid/Req/GuildRaidBtlLog", DefaultNodeColor)]
[PackedAnswer<ReqGuildRaidBtlLog.Response>]
public partial class FlowNode_ReqGuildRaidBtlLog : FlowNode_MemberRequest<ReqGuildRaidBtlLog.Response>
{
    /// <summary>
    /// This request doesn't test for the raid's room, so the log window must be open from asking
    /// until the answer is taken.
    /// </summary>
    private static GuildRaidBattleLogWindow Window => GuildRaidBattleLogWindow.Instance!;

    protected override void Take(ReqGuildRaidBtlLog.Response body) => Window.SetupBattleLog(body.battle_logs);

    /// <summary>
    /// Asks for the page after the one the window shows; the window keeps count.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGuildRaidBtlLog(gid, Window.CurrentPage + 1, ResponseCallback);
}

[NodeType("GuildRaid/Req/GuildRaidMail", DefaultNodeColor)]
[PackedAnswer<ReqGuildRaidMail.Response>]
public partial class FlowNode_ReqGuildRaidMail : FlowNode_GuildRaidRequest<ReqGuildRaidMail.Response>
{
    protected override void Take(ReqGuildRaidMail.Response body) => Raid.SetupMail(body.mails);

    /// <summary>
    /// Asks for the first page each time: mail that has been taken leaves the list, and SetupMail
    /// replaces what was shown.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGuildRaidMail(gid, 1, ResponseCallback);
}

[NodeType("GuildRaid/Req/GuildRaidMailRead", DefaultNodeColor)]
[Pin(PIN_OUT_ALREADY_MAIL_RECEIVED, "Already Mail Received", PinTypes.Output, 331)]
[Pin(PIN_OUT_MAIL_NOT_RECEIVED, "Mail Not Received", PinTypes.Output, 332)]
[Pin(PIN_OUT_MAIL_ID_DUPULICATE, "Mail ID Dupulicate", PinTypes.Output, 401)]
[PackedAnswer<ReqGuildRaidMailRead.Response>]
public partial class FlowNode_ReqGuildRaidMailRead : FlowNode_GuildRaidRequest<ReqGuildRaidMailRead.Response>
{
    public const int PIN_OUT_ALREADY_MAIL_RECEIVED = 331, PIN_OUT_MAIL_NOT_RECEIVED = 332, PIN_OUT_MAIL_ID_DUPULICATE = 401;

    protected override void Take(ReqGuildRaidMailRead.Response body)
    {
        // The answer brings the mail that is left, which replaces the list, and apart from it the
        // mail just taken, which is summed up for the window of rewards.
        Raid.SetupMail(body.mails);
        Raid.SetupMailReceived(body.processed);
        // Trophies and bingo come just when they have changed and go into the same store; null
        // means there is nothing to overwrite.
        if (body.trophyprogs is not null) Player.TrophyData.OverwriteTrophyProgress(body.trophyprogs);
        if (body.bingoprogs is not null) Player.TrophyData.OverwriteTrophyProgress(body.bingoprogs);
        // Brings the player's goods up to date with what the server has already handed out. Units
        // and artifacts follow separately, each if the answer has them.
        TakeGoods(body.player, body.items, body.cards);
        if (body.units is not null) Hub.Deserialize(body.units);
        if (body.artifacts is not null) Hub.Deserialize(body.artifacts, true);
    }

    /// <summary>
    /// MailReceivingIdList has to be filled with the chosen mail first.
    /// </summary>
    protected override WebAPI Request(long gid) => new ReqGuildRaidMailRead(gid, Raid.MailReceivingIdList, 1, ResponseCallback);

    /// <summary>
    /// Each of the mail's own errors leaves by a pin of its own, so the flow can react to it; the
    /// rest, such as having left the guild, go to the common handling.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        GuildRaid_AlreadyMailReceived => Tell(PIN_OUT_ALREADY_MAIL_RECEIVED),
        GuildRaid_MailNotReceived => Tell(PIN_OUT_MAIL_NOT_RECEIVED),
        MailIDDupulicate => Tell(PIN_OUT_MAIL_ID_DUPULICATE),
        _ => base.On(code),
    };
}

/// <summary>
/// Asks, once, whether the guild's place in the last season brings something. Those who have no guild may have fought for one, and ask at
/// most every hour.
/// </summary>
[NodeType("GuildRaid/ReqGuildRaidReward", DefaultNodeColor)]
[Pin(PIN_IN_REQ, "Req", PinTypes.Input, 0)]
[Pin(PIN_OUT_OK, "Ok", PinTypes.Output, 10)]
[Pin(PIN_OUT_CANCEL, "Cancel", PinTypes.Output, 20)]
[PackedAnswer<ReqGuildRaidRankingReward.Response>]
public partial class FlowNode_ReqGuildRaidReward : FlowNode_GuildRequest<ReqGuildRaidRankingReward.Response>
{
    public const int PIN_IN_REQ = 0, PIN_OUT_OK = 10, PIN_OUT_CANCEL = 20;
    private const string LastAsked = PlayerPrefsUtility.GUILDRAID_RANKING_RECEIVE_DATE;

    /// <summary>
    /// Set by the first activation, whether or not a request was due, so this node doesn't ask a
    /// second time.
    /// </summary>
    private bool isChecked;

    /// <summary>
    /// The server's status is compared with these by number, so their order must stay: GetReward is
    /// 1.
    /// </summary>
    public enum GuildRaidRewardRankingStatus { RankingOutSide, GetReward, RewardNoneReceive, RewardTimeOut, RewardReceiveed }

    /// <summary>
    /// Replaces the usual pins by this node's own; success leaves by PIN_OUT_OK unless Take sets
    /// Outcome.
    /// </summary>
    protected override (int Input, int Output) Way => (PIN_IN_REQ, PIN_OUT_OK);

    protected override WebAPI? Ask()
    {
        // Ranking rewards must be open. A member may then ask at once, while others need more than
        // an hour since the last answer: asked at 10:00, they are due just after 11:00.
        bool isDue = !isChecked && Hub.GetActiveGuildRaidRankingPeriod() is not null &&
            (Player.IsGuildAssign || TimeManager.FromUnixTime(PlayerPrefsUtility.GetLong(LastAsked)).AddHours(1) < TimeManager.ServerTime);
        isChecked = true;
        // When nothing is due, the flow goes on by the cancel pin without a request.
        return isDue ? new ReqGuildRaidRankingReward(ResponseCallback) : Skip(PIN_OUT_CANCEL);
    }

    protected override void Take(ReqGuildRaidRankingReward.Response body)
    {
        // Noted for an answer without a reward too, so that the hour's wait holds then as well.
        PlayerPrefsUtility.SetLong(LastAsked, TimeManager.FromDateTime(TimeManager.ServerTime));
        // The status must be GetReward and a reward id must be present. A null on the way to that
        // id fails the pattern instead of throwing, and the flow goes on by the cancel pin.
        if (body is { status: (int)GuildRaidRewardRankingStatus.GetReward, my_guild_info.ranking.reward_id.Length: > 0 }) Player.mGuildRaidSeasonResult.Deserialize(body);
        else Outcome = PIN_OUT_CANCEL;
    }

    /// <summary>
    /// Rewards that aren't ready, have run out or were already received are no failure here: the
    /// flow goes on as if there were nothing to get.
    /// </summary>
    protected override Action On(EErrCode code) =>
        code is Raid_NotRewardReady or Raid_RankRewardOutOfPeriod or Raid_RankRewardAlreadyReceived ? Tell(PIN_OUT_CANCEL) : Refuse;
}

/// <summary>Chooses something in the raid's room, if that is open.</summary>
[Pin(PIN_SET, "Set", PinTypes.Output, 101)]
[Pin(PIN_ERROR, "Error", PinTypes.Output, 900)]
public abstract class Flownode_GuildRaidSetting : FlowNode
{
    public const int PIN_SET = 101, PIN_ERROR = 900;

    /// <summary>
    /// Set runs before the output is fired, so what follows already sees the new choice. Without a
    /// room nothing is set and PIN_ERROR is fired.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        var raid = GuildRaidManager.Instance;
        if (raid is not null) Set(raid, pinID);
        ActivateOutputLinks(raid is null ? PIN_ERROR : PIN_SET);
    }

    /// <summary>
    /// Gets a raid that isn't null; implementations ignore pins they don't know.
    /// </summary>
    protected abstract void Set(GuildRaidManager raid, int pinID);
}

/// <summary>
/// The input pins are the enum's own numbers, which lets Set cast the pin straight to a type of
/// battle. Changing the enum's values changes the pins that flows are wired to.
/// </summary>
[NodeType("GuildRaid/MockWarSetting", DefaultNodeColor)]
[Pin((int)GuildRaidBattleType.Main, "Set Main War", PinTypes.Input, 1)]
[Pin((int)GuildRaidBattleType.Mock, "Set Mock War", PinTypes.Input, 2)]
public class Flownode_GuildRaidMockWarSetting : Flownode_GuildRaidSetting
{
    protected override void Set(GuildRaidManager raid, int pinID)
    {
        if (pinID is (int)GuildRaidBattleType.Main or (int)GuildRaidBattleType.Mock) raid.BattleType = (GuildRaidBattleType)pinID;
    }
}

/// <summary>
/// Chooses which of the two seasons Ranking and RankingPort refer to, so it has to run before their
/// requests.
/// </summary>
[NodeType("GuildRaid/RankingHistory", DefaultNodeColor)]
[Pin(1, "Set Current", PinTypes.Input, 1)]
[Pin(2, "Set History", PinTypes.Input, 2)]
public class Flownode_GuildRaidRankingHistory : Flownode_GuildRaidSetting
{
    protected override void Set(GuildRaidManager raid, int pinID)
    {
        // The pins start at 1 and the enum at 0: pin 1 gives Current and pin 2 gives Previous. The
        // order of the enum must stay as it is for this to hold.
        if (pinID is 1 or 2) raid.RankingType = (GuildRaidManager.GuildRaidRankingType)(pinID - 1);
    }
}
