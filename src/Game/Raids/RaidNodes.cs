/*
 * Flow graph nodes that send the raid requests and turn the outcome into an output pin. In a
 * request node Ask builds the request, Take hands the answer to RaidManager, the player's data or
 * an open window, Done chooses the way out, and On maps an error code to an action.
 * FlowNode_ReqRaidBase gives its nodes their pins, the chosen boss as Target and the ways back
 * when time is up; FlowNode_ReqRaidReward and FlowNode_ReqRaidActive stand on RequestNode directly
 * and bring their own. What one node stores in RaidManager is what later ones ask with.
 */
using static VIDA.Network;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>Asks for something of the player's own raid. When the season or the day's hours are over, the player reads so and is led back.</summary>
[Pin(PIN_INPUT_BEGIN_API, "Begin", PinTypes.Input, 1)]
[Pin(PIN_OUTPUT_END_API, "End", PinTypes.Output, 101)]
public abstract class FlowNode_ReqRaidBase<T> : RequestNode<T> where T : class, new()
{
    public const int PIN_INPUT_BEGIN_API = 1, PIN_OUTPUT_END_API = 101;
    public const string BACK_HOME = "RAIDBACK_HOME", BACK_RESTORE = "RAIDBACK_RESTORE";

    /// <summary>
    /// The exclamation mark only quiets the compiler: a RaidManager has to exist before a node
    /// reads its members.
    /// </summary>
    protected static RaidManager Raid => RaidManager.Instance!;
    protected override (int Input, int Output) Way => (PIN_INPUT_BEGIN_API, PIN_OUTPUT_END_API);

    /// <summary>Area, boss, round and owner of what the player is looking at. The player's own needs no owner.</summary>
    protected static (int Area, int Boss, int Round, string Uid) Target => Raid switch
    {
        { SelectedRaidOwnerType: RaidOwnerType.Self_Cleared, SelectedClearedRaidBossInfo: { } beaten } => (Raid.CurrentRaidAreaId, beaten.BossId, Raid.CurrentRound, ""),
        { SelectedRaidOwnerType: RaidOwnerType.Rescue_Temp, SelectedRaidRescueMember: { } member } => (member.AreaId, member.BossId, member.Round, member.UID),
        { SelectedRaidOwnerType: RaidOwnerType.Rescue, RescueRaidBossData: { RaidBossInfo: { } info } boss } => (boss.AreaId, info.BossId, info.Round, boss.OwnerUID),
        { SelectedRaidOwnerType: RaidOwnerType.Self, CurrentRaidBossData.RaidBossInfo: { } info } => (Raid.CurrentRaidAreaId, info.BossId, info.Round, ""),
        _ => (0, 0, 0, ""),
    };

    /// <summary>
    /// The two named codes are tested before the range, so they keep their own way whatever their
    /// numbers are. The range compares the enum's numbers, so a new code numbered between its two
    /// ends is led back as well.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        Raid_OutOfPeriod => Tell(BackHome),
        Raid_OutOfOenTime => Tell(BackRestore),
        >= Raid_NotRaidbossCurrent and <= Raid_RankRewardAlreadyReceived => Tell(BackRestore), // somebody or some time has changed it meanwhile
        _ => Refuse,
    };

    private static void BackHome() => GlobalEvent.Invoke(BACK_HOME, null);

    private static void BackRestore() => GlobalEvent.Invoke(BACK_RESTORE, null);
}

/// <summary>
/// The answer goes to RaidManager, the same object from which Target and the other requests read
/// area, boss and round.
/// </summary>
[NodeType("Raid/Req/Index")]
public class FlowNode_ReqRaid : FlowNode_ReqRaidBase<ReqRaid.Response>
{
    protected override WebAPI Ask() => new ReqRaid();

    protected override void Take(ReqRaid.Response body) => Raid.Setup(body);
}

/// <summary>Looks at the chosen boss. If it has gone meanwhile, the player hears why.</summary>
[NodeType("Raid/Req/Info")]
[Pin(PIN_OUTPUT_TIME_OVER, "TimeOut", PinTypes.Output, 201)]
[Pin(PIN_OUTPUT_ALREADY_BEAT, "Already Beat", PinTypes.Output, 202)]
[Pin(PIN_OUTPUT_RESCUE_DAMAGE_ZERO, "Rescue Damage Zero", PinTypes.Output, 203)]
public class FlowNode_ReqRaidInfo : FlowNode_ReqRaidBase<ReqRaidInfo.Response>
{
    public const int PIN_OUTPUT_TIME_OVER = 201, PIN_OUTPUT_ALREADY_BEAT = 202, PIN_OUTPUT_RESCUE_DAMAGE_ZERO = 203;

    /// <summary>
    /// Middle part of the text keys for what has happened to the boss, or empty if there is nothing
    /// to tell. Take sets it and Done reads it.
    /// </summary>
    private string mNews = "";

    protected override WebAPI Ask()
    {
        var (area, boss, round, uid) = Target;
        return new ReqRaidInfo(area, boss, round, uid);
    }

    protected override void Take(ReqRaidInfo.Response body)
    {
        // Setup comes first and runs whatever the flags say, so that Done can look up the boss for
        // its message.
        Raid.Setup(body);
        (mNews, Outcome) = body.raidboss.boss_info switch
        {
            { is_timeover: not 0 } => ("TIME_OVER", PIN_OUTPUT_TIME_OVER),
            { is_rescue_damage_zero: not 0 } => ("RESCUE_DAMAGE_ZERO", PIN_OUTPUT_RESCUE_DAMAGE_ZERO),
            { is_beat_resucue: not 0 } => ("BEAT_RESCUE", PIN_OUTPUT_END_API),
            _ => ("", PIN_OUTPUT_END_API),
        };
    }

    /// <summary>
    /// Without news the node finishes at once. Otherwise the message comes first and the pin chosen
    /// in Take fires from its callback.
    /// </summary>
    protected override void Done(int pin)
    {
        if (mNews.Length == 0)
        {
            Finish(pin);
            return;
        }
        var boss = Raid.GetSelectedRaidBoss();
        string name = boss?.RaidBossInfo?.RaidBossParam?.Name ?? "";
        // The time-over texts take two values, the area's Order and the boss's name, while the
        // others take the name alone. For an area with Order 3 the values are 3 and the name; an
        // area that isn't found counts as 1.
        object[] values = mNews == "TIME_OVER" ? [Master.GetRaidArea(boss?.AreaId ?? 0)?.Order ?? 1, name] : [name];
        Say(pin, mNews, values);
    }

    /// <summary>
    /// Tested before the base class is asked, so a boss already beaten leaves by its own pin after
    /// a message instead of leading the player back.
    /// </summary>
    protected override Action On(EErrCode code) => code != Raid_AlreadyBeat ? base.On(code) : () =>
    {
        Forget();
        Say(PIN_OUTPUT_ALREADY_BEAT, "ERR_BEAT_RESCUE");
    };

    /// <summary>
    /// Builds both text keys from the news: "TIME_OVER" gives sys.RAID_BATTLE_TIME_OVER_TITLE and
    /// sys.RAID_BATTLE_TIME_OVER_MSG. A new kind of news therefore needs both texts, and both get
    /// the same values.
    /// </summary>
    private void Say(int pin, string news, params object[] values)
    {
        Enabled = false;
        UIUtility.SystemMessage(LocalizedText.Get($"sys.RAID_BATTLE_{news}_TITLE", values), LocalizedText.Get($"sys.RAID_BATTLE_{news}_MSG", values), _ => ActivateOutputLinks(pin));
    }
}

/// <summary>
/// Sends no choice of its own; which boss came of it is known only from the answer, which Setup
/// takes over.
/// </summary>
[NodeType("Raid/Req/Select")]
public class FlowNode_ReqRaidSelect : FlowNode_ReqRaidBase<ReqRaidSelect.Response>
{
    protected override WebAPI Ask() => new ReqRaidSelect();

    protected override void Take(ReqRaidSelect.Response body) => Raid.Setup(body);
}

/// <summary>
/// T is object and Take isn't overridden, so this node itself writes nothing to RaidManager.
/// </summary>
[NodeType("Raid/Req/NextArea")]
public class FlowNode_ReqRaidNextArea : FlowNode_ReqRaidBase<object>
{
    protected override WebAPI Ask() => new ReqRaidNextArea();
}

/// <summary>
/// Like the step to the next area, it reads nothing from the answer here.
/// </summary>
[NodeType("Raid/Req/Round")]
public class FlowNode_ReqRaidRound : FlowNode_ReqRaidBase<object>
{
    protected override WebAPI Ask() => new ReqRaidRound();
}

[NodeType("Raid/Req/ResestBp")]
public class FlowNode_ReqRaidResetBp : FlowNode_ReqRaidBase<ReqRaidResetBp.Response>
{
    protected override WebAPI Ask() => new ReqRaidResetBp();

    protected override void Take(ReqRaidResetBp.Response body)
    {
        // The same body serves twice: for the merge into the general answer data, and for the
        // raid's own state.
        Answer.Merge(body);
        Raid.Setup(body);
    }
}

/// <summary>
/// Target decides whose boss the rewards are for: the owner's id is empty for the player's own and
/// filled for a rescue.
/// </summary>
[NodeType("Raid/Req/Reward/Beat")]
public class FlowNode_ReqRaidRewardBeat : FlowNode_ReqRaidBase<ReqRaidRewardBeat.Response>
{
    protected override WebAPI Ask()
    {
        var (area, boss, round, uid) = Target;
        return new ReqRaidRewardBeat(area, boss, round, uid);
    }

    protected override void Take(ReqRaidRewardBeat.Response body)
    {
        Answer.Merge(body);
        // One answer brings three rewards, and each is kept under its own kind. Swapping the kinds
        // would compile but show them under the wrong heading.
        Raid.Keep(RaidRewardKind.Beat, body.raid_beat_reward);
        Raid.Keep(RaidRewardKind.DamageRatio, body.raid_damage_ratio_reward);
        Raid.Keep(RaidRewardKind.DamageAmount, body.raid_damage_amount_reward);
    }
}

[NodeType("Raid/Req/Reward/AreaClear")]
public class FlowNode_ReqRaidRewardAreaClear : FlowNode_ReqRaidBase<ReqRaidRewardAreaClear.Response>
{
    /// <summary>
    /// Takes area and round from the player's own progress, not from Target, which follows the
    /// selected boss and may point to somebody else's raid.
    /// </summary>
    protected override WebAPI Ask() => new ReqRaidRewardAreaClear(Raid.CurrentRaidAreaId, Raid.CurrentRound);

    protected override void Take(ReqRaidRewardAreaClear.Response body)
    {
        Answer.Merge(body);
        Raid.Keep(RaidRewardKind.AreaClear, body.reward);
    }
}

[NodeType("Raid/Req/Reward/RescueComplete")]
public class FlowNode_ReqRaidRewardRescueComplete : FlowNode_ReqRaidBase<ReqRaidRewardRescueComplete.Response>
{
    protected override WebAPI Ask() => new ReqRaidRewardRescueComplete();

    protected override void Take(ReqRaidRewardRescueComplete.Response body)
    {
        Answer.Merge(body);
        // Kept under Complete, the kind that stands for this reward; no area or boss goes with the
        // request.
        Raid.Keep(RaidRewardKind.Complete, body.reward);
    }
}

[NodeType("Raid/Req/Rescue/Index")]
[Pin(PIN_OUTPUT_RESCUE_PLAYER_LEVEL_SHORT, "Rescue Player Level Short", PinTypes.Output, 204)]
public class FlowNode_ReqRaidRescue : FlowNode_ReqRaidBase<ReqRaidRescue.Response>
{
    public const int PIN_OUTPUT_RESCUE_PLAYER_LEVEL_SHORT = 204;

    protected override WebAPI Ask() => new ReqRaidRescue();

    protected override void Take(ReqRaidRescue.Response body) => Raid.Setup(body);

    /// <summary>
    /// A level too low for rescuing has its own pin, so the graph can go on from there; other codes
    /// keep the base class's ways.
    /// </summary>
    protected override Action On(EErrCode code) => code == Raid_CanNotRescuePlLvShort ? Tell(PIN_OUTPUT_RESCUE_PLAYER_LEVEL_SHORT) : base.On(code);
}

/// <summary>Calls for help with the player's own boss, as far as the options say.</summary>
[NodeType("Raid/Req/Rescue/Send")]
public class FlowNode_ReqRaidRescueSend : FlowNode_ReqRaidBase<object>
{
    protected override WebAPI Ask()
    {
        // Target follows the selected owner type, so the player's own boss must be selected here.
        // The owner is dropped because the request takes none.
        var (area, boss, round, _) = Target;
        return new ReqRaidRescueSend(area, boss, round, Raid.RescueReqOptionGuild, Raid.RescueReqOptionFriend);
    }

    /// <summary>
    /// Marks the player's own boss as called for only when the answer has come, not when the
    /// request is built.
    /// </summary>
    protected override void Take(object body) => Raid.CurrentRaidBossData?.SOSDone();
}

[NodeType("Raid/Req/Rescue/Cancel")]
public class FlowNode_ReqRaidRescueCancel : FlowNode_ReqRaidBase<object>
{
    protected override WebAPI Ask()
    {
        var (area, boss, round, uid) = Target;
        // Here the owner comes first, unlike in the other requests that are built from Target.
        return new ReqRaidRescueCancel(uid, area, boss, round);
    }
}

[NodeType("Raid/Req/Rescue/BeatList")]
public class FlowNode_ReqRaidRescueBeatList : FlowNode_ReqRaidBase<ReqRaidBeatList.Response>
{
    protected override WebAPI Ask() => new ReqRaidBeatList();

    /// <summary>
    /// The window must already be there; without one the answer is passed over and the node still
    /// has its result.
    /// </summary>
    protected override void Take(ReqRaidBeatList.Response body) => RaidStampRallyWindow.Instance?.SetParam(body);
}

[NodeType("Raid/Req/RankingBeat")]
public class FlowNode_ReqRaidRankingBeat : FlowNode_ReqRaidBase<ReqRaidRankingBeat.Response>
{
    protected override WebAPI Ask() => new ReqRaidRankingBeat();

    /// <summary>
    /// Only an existing window gets the ranking; RaidManager doesn't keep it.
    /// </summary>
    protected override void Take(ReqRaidRankingBeat.Response body) => RaidBeatRankingWindow.Instance?.Setup(body);
}

[NodeType("Raid/Req/RankingGuild")]
public class FlowNode_ReqRaidRankingGuild : FlowNode_ReqRaidBase<ReqRaidRankingGuild.Response>
{
    protected override WebAPI Ask() => new ReqRaidRankingGuild();

    protected override void Take(ReqRaidRankingGuild.Response body) => RaidGuildRankingWindow.Instance?.Setup(body);
}

/// <summary>Who is in no guild has nothing to ask, and goes on.</summary>
[NodeType("Raid/Req/GuildStats")]
public class FlowNode_ReqRaidGuildStats : FlowNode_ReqRaidBase<ReqRaidGuildStats.Response>
{
    /// <summary>
    /// Without a guild no request goes out, and the graph goes on by the same End pin as after an
    /// answer, so it can't tell the two apart.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (Player.IsGuildAssign) base.OnActivate(pinID);
        else ActivateOutputLinks(PIN_OUTPUT_END_API);
    }

    protected override WebAPI Ask() => new ReqRaidGuildStats(Raid.RaidPeriodId);

    protected override void Take(ReqRaidGuildStats.Response body) => RaidGuildStatsWindow.Instance?.Setup(body);
}

/// <summary>Asks, once and at most every hour, whether the last season's places bring something: to the player first, then to the guild.</summary>
[NodeType("Multi/ReqRaidReward")]
[Pin(PIN_IN_REQ, "Req", PinTypes.Input, 0)]
[Pin(PIN_IN_NEXT, "Guild Set", PinTypes.Input, 1)]
[Pin(PIN_OUT_PLAYER, "Player", PinTypes.Output, 10)]
[Pin(PIN_OUT_GUILD, "Guild", PinTypes.Output, 20)]
[Pin(PIN_OUT_CANCEL, "Cancel", PinTypes.Output, 30)]
public class FlowNode_ReqRaidReward : RequestNode<ReqRaidRankingReward.Response>
{
    public const int PIN_IN_REQ = 0, PIN_IN_NEXT = 1, PIN_OUT_PLAYER = 10, PIN_OUT_GUILD = 20, PIN_OUT_CANCEL = 30;

    /// <summary>
    /// Set on the first Req, even if that one is then found too early, so a later Req on the same
    /// node does nothing.
    /// </summary>
    private bool isChecked;

    /// <summary>
    /// The order is part of the protocol: Done compares the answer's number with GetReward, which
    /// is 1. New values belong at the end.
    /// </summary>
    public enum RaidRewardRankingStatus { RankingOutSide, GetReward, RewardNoneReceive, RewardTimeOut, RewardReceiveed }

    protected override (int Input, int Output) Way => (PIN_IN_REQ, PIN_OUT_CANCEL);

    /// <summary>
    /// The last stop of the chain: the guild's reward if there is one, otherwise out.
    /// </summary>
    private static int ForTheGuild => Player.mRaidRankRewardResult.HasGuildReward ? PIN_OUT_GUILD : PIN_OUT_CANCEL;

    public override void OnActivate(int pinID)
    {
        // Comes back from showing the player's own reward; the next line then returns, because
        // this pin isn't Req.
        if (pinID == PIN_IN_NEXT) ActivateOutputLinks(ForTheGuild);
        if (pinID != PIN_IN_REQ || isChecked) return;
        isChecked = true;
        long asked = PlayerPrefsUtility.GetLong(PlayerPrefsUtility.RAID_RANKING_RECEIVE_DATE);
        // Asked at 10:00, the node stays quiet up to and including 11:00 and asks again after
        // that. A stored time later than the server's doesn't count, or a clock once ahead would
        // block the question until then.
        bool isEarly = TimeManager.FromUnixTime(asked).AddHours(1) >= TimeManager.ServerTime && asked <= TimeManager.FromDateTime(TimeManager.ServerTime);
        if (isEarly || Hub.MasterParam.GetActiveRaidRewardPeriod() is null) ActivateOutputLinks(PIN_OUT_CANCEL);
        else base.OnActivate(pinID);
    }

    protected override WebAPI Ask() => new ReqRaidRankingReward();

    protected override void Take(ReqRaidRankingReward.Response body)
    {
        // The hour runs from the taking of an answer, in server time, the clock OnActivate
        // compares with.
        PlayerPrefsUtility.SetLong(PlayerPrefsUtility.RAID_RANKING_RECEIVE_DATE, TimeManager.FromDateTime(TimeManager.ServerTime));
        Player.mRaidRankRewardResult.Deserialize(body);
    }

    protected override void Done(int pin)
    {
        var result = Player.mRaidRankRewardResult;
        // With rewards for both, the node leaves by Player and goes to Guild only when "Guild Set"
        // comes in; with a guild reward alone it goes to Guild directly. Any status but GetReward
        // leaves by the pin passed in.
        Finish(result.Status != (int)RaidRewardRankingStatus.GetReward ? pin : result.HasOwnReward ? PIN_OUT_PLAYER : ForTheGuild);
    }

    /// <summary>
    /// These codes only mean that there is nothing to fetch, so the graph goes on by Cancel.
    /// </summary>
    protected override Action On(EErrCode code) =>
        code is Raid_NotRewardReady or Raid_RankRewardOutOfPeriod or Raid_RankRewardAlreadyReceived ? Leave(PIN_OUT_CANCEL) : Refuse;
}

/// <summary>Tells whether a season is on, in which what a guild's members do counts together. Nobody waits for the answer.</summary>
[NodeType("Raid/ReqRaidActive")]
[Pin(PIN_INPUT_CHECK_RAID, "Is Raid Active", PinTypes.Input, 1)]
[Pin(PIN_OUTPUT_RAID_ACTIVE, "Raid Active", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_RAID_INACTIVE, "Raid Inactive", PinTypes.Output, 102)]
public class FlowNode_ReqRaidActive : RequestNode<ReqRaidActive.Response>
{
    public const int PIN_INPUT_CHECK_RAID = 1, PIN_OUTPUT_RAID_ACTIVE = 101, PIN_OUTPUT_RAID_INACTIVE = 102;

    protected override (int Input, int Output) Way => (PIN_INPUT_CHECK_RAID, PIN_OUTPUT_RAID_ACTIVE);

    protected override WebAPI Ask() => new ReqRaidActive { IsQuiet = true };

    /// <summary>
    /// Zero means active here; any other status counts as inactive.
    /// </summary>
    protected override void Take(ReqRaidActive.Response body) => Outcome = body.status == 0 ? PIN_OUTPUT_RAID_ACTIVE : PIN_OUTPUT_RAID_INACTIVE;

    /// <summary>
    /// Leave only returns the action, and the second pair of brackets runs it. An empty answer
    /// counts as active.
    /// </summary>
    protected override void OnEmpty() => Leave(PIN_OUTPUT_RAID_ACTIVE)();
}

/// <summary>Tells whether some of those who came to help are no friends yet.</summary>
[NodeType("Raid/CheckRescueCount")]
[Pin(1, "Check", PinTypes.Input, 1)]
[Pin(HAS_RESCUE_MEMBER, "Has Rescue Member", PinTypes.Output, 101)]
[Pin(NOTHING, "Nothing", PinTypes.Output, 102)]
[Pin(ERROR, "Error", PinTypes.Output, 900)]
public class Flownode_RaidCheckRescueCount : FlowNode
{
    public const int HAS_RESCUE_MEMBER = 101, NOTHING = 102, ERROR = 900;

    /// <summary>
    /// A helper counts if it isn't the player, isn't marked as a friend in the raid's data and
    /// isn't in the player's friend list either. One such helper is enough; an empty list gives
    /// Nothing, and a missing RaidManager gives Error.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        var player = GameManager.Instance.Player;
        ActivateOutputLinks(RaidManager.Instance is not { } raid ? ERROR
            : raid.GetSOSMembers().Exists(member => member.FUID != player.FUID && member.MemberType != RaidRescueMemberType.Friend && !player.CheckFriend(member.FUID)) ? HAS_RESCUE_MEMBER : NOTHING);
    }
}
