using static VIDA.Network;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>Calls in for the day. The windows that follow read its answer.</summary>
[NodeType("Guild/Req/Attend", DefaultNodeColor)]
[Pin(PIN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_DONE, "報酬受け取り成功", PinTypes.Output, 101)]
[Pin(PIN_RECEIVED, "報酬受け取り済み", PinTypes.Output, 102)]
[Pin(PIN_CANNOT, "出席不可", PinTypes.Output, 110)]
[Pin(PIN_JOIN_DAY, "加入日は出席不可", PinTypes.Output, 200)]
[Pin(PIN_OUT_OF_PERIOD, "出席期間外", PinTypes.Output, 201)]
[PackedAnswer<ReqGuildAttend.Response>]
public partial class FlowNode_ReqGuildAttend : FlowNode_GuildRequest<ReqGuildAttend.Response>
{
    public const int PIN_RECEIVED = 102, PIN_CANNOT = 110, PIN_JOIN_DAY = 200, PIN_OUT_OF_PERIOD = 201;

    private static ReqGuildAttend.Response? mKeepResponse;

    public static ReqGuildAttend.Response? GetResponse() => mKeepResponse;

    public static void Clear() => mKeepResponse = null;

    protected override WebAPI? Ask() =>
        GuildManager.Instance is { AttendStatus: GuildManager.GuildAttendStatus.CAN_NOT_ATTENDED } ? Skip(PIN_CANNOT)
        : Player.IsGuildAssign ? new ReqGuildAttend(new() { gid = Player.PlayerGuild!.Gid }, ResponseCallback)
        : null;

    protected override void Take(ReqGuildAttend.Response answer)
    {
        TakeGoods(answer.player, answer.items, answer.cards, answer.runes, answer.rune_storage_used);
        Player.GuildTrophyData.OverwriteGuildTrophyProgress(answer.guild_trophies, true);
        GuildManager.Instance?.AttendStatus = GuildManager.GuildAttendStatus.ATTENDED;
        mKeepResponse = answer;
        if (answer.rewards is not { Length: > 0 }) Outcome = PIN_RECEIVED;
    }

    protected override Action On(EErrCode code) => code switch
    {
        Guild_NotAttendJoinDay => Leave(PIN_JOIN_DAY),
        Guild_OutOfAttendPeriod => Leave(PIN_OUT_OF_PERIOD),
        Guild_NotJoined => Tell(GuildManager.HOME),
        _ => Refuse,
    };

    protected override void OnDestroy()
    {
        Clear();
        base.OnDestroy();
    }
}

/// <summary>Collects the day's thanks for leading the guild.</summary>
[NodeType("Guild/Req/RoleBonus", DefaultNodeColor)]
[Pin(PIN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_DONE, "Success", PinTypes.Output, 101)]
[Pin(PIN_WRONG_ROLE, "受け取れるRoleじゃない", PinTypes.Output, 200)]
[Pin(PIN_OUT_OF_PERIOD, "報酬期間外", PinTypes.Output, 201)]
[PackedAnswer<ReqGuildRoleBonus.Response>]
public partial class FlowNode_ReqGuildRoleBonus : FlowNode_GuildRequest<ReqGuildRoleBonus.Response>
{
    public const int PIN_WRONG_ROLE = 200, PIN_OUT_OF_PERIOD = 201;

    private static ReqGuildRoleBonus.Response? mKeepResponse;

    public static ReqGuildRoleBonus.Response? GetResponse() => mKeepResponse;

    public static void Clear() => mKeepResponse = null;

    protected override WebAPI? Ask() => Player.IsGuildAssign ? new ReqGuildRoleBonus(new() { gid = Player.PlayerGuild!.Gid }, ResponseCallback) : null;

    protected override void Take(ReqGuildRoleBonus.Response answer)
    {
        TakeGoods(answer.player, answer.items, answer.cards, answer.runes, answer.rune_storage_used);
        (mKeepResponse, Player.HasGuildReward) = (answer, false);
    }

    protected override Action On(EErrCode code) => code switch
    {
        Guild_MasterOnly => Leave(PIN_WRONG_ROLE),
        Guild_OutOfMasterRewarPeriod => Leave(PIN_OUT_OF_PERIOD),
        Guild_NotJoined => Tell(GuildManager.HOME),
        _ => Refuse,
    };
}

/// <summary>Fetches how far the guild's missions are: at once, or only if that was an hour ago.</summary>
[NodeType("GuildTrophy/Req/ReqGuildTrophy", DefaultNodeColor)]
[Pin(PIN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_REQUEST_SPAN, "RequestSpan", PinTypes.Input, 2)]
[Pin(PIN_DONE, "Success", PinTypes.Output, 101)]
[Pin(PIN_CANCEL, "Cancel", PinTypes.Output, 1000)]
[Pin(PIN_NOT_JOINED, "ポート未所属", PinTypes.Output, 1001)]
[PackedAnswer<ReqGuildTrophy.Response>]
public partial class FlowNode_ReqGuildTrophy : FlowNode_GuildRequest<ReqGuildTrophy.Response>
{
    public const int PIN_REQUEST_SPAN = 2, PIN_CANCEL = 1000, PIN_NOT_JOINED = 1001;
    private const int PERIOD_TIME = 1; // hours

    private static DateTime mFetchedAt;

    private static bool IsAfterCertainPeriodTime => mFetchedAt.AddHours(PERIOD_TIME) < TimeManager.ServerTime;

    public static void ResetTimer() => mFetchedAt = DateTime.MinValue;

    public override void OnActivate(int pinID)
    {
        if (!Player.IsGuildAssign || pinID == PIN_REQUEST_SPAN && !IsAfterCertainPeriodTime) ActivateOutputLinks(PIN_CANCEL);
        else Send(() => new ReqGuildTrophy(ResponseCallback), PIN_DONE);
    }

    protected override void Take(ReqGuildTrophy.Response answer)
    {
        Player.GuildTrophyData.ClearTrophies(); // all of them come, and what is known may be of an older day or of another guild
        Player.GuildTrophyData.OverwriteGuildTrophyProgress(answer.guild_trophies, false);
        mFetchedAt = TimeManager.ServerTime;
    }

    protected override Action On(EErrCode code) => code is Guild_NotJoined ? Tell(PIN_NOT_JOINED) : Refuse;
}

/// <summary>Claims the guild's missions that a screen left in <see cref="GlobalVars"/>.</summary>
[NodeType("GuildTrophy/Req/ReqGuildTrophyReward", DefaultNodeColor)]
[Pin(PIN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_DONE, "Success", PinTypes.Output, 101)]
[Pin(PIN_NOT_JOINED, "ポート未所属", PinTypes.Output, 150)]
[Pin(PIN_NOT_ACHIEVED, "未達成のミッション", PinTypes.Output, 151)]
[Pin(PIN_TOO_OLD, "前日より前の報酬は受け取れない", PinTypes.Output, 152)]
[Pin(PIN_ALREADY_TAKEN, "受け取り済", PinTypes.Output, 153)]
[PackedAnswer<ReqGuildTrophyReward.Response>]
public partial class FlowNode_ReqGuildTrophyReward : FlowNode_GuildRequest<ReqGuildTrophyReward.Response>
{
    public const int PIN_NOT_JOINED = 150, PIN_NOT_ACHIEVED = 151, PIN_TOO_OLD = 152, PIN_ALREADY_TAKEN = 153;

    private TrophyParam[] mTrophyParam = [];

    protected override WebAPI Ask()
    {
        mTrophyParam = [.. (GlobalVars.SelectedTrophies ?? [GlobalVars.SelectedTrophy.Get() ?? ""]).Select(Hub.MasterParam.GetGuildTrophy).OfType<TrophyParam>()];
        int today = TimeManager.ServerTime.ToYMD();
        return new ReqGuildTrophyReward(
            new() { guild_trophies = Array.ConvertAll(mTrophyParam, mission => new ReqGuildTrophyReward.RequestTrophy { iname = mission.iname, ymd = today }) }, ResponseCallback);
    }

    protected override void Take(ReqGuildTrophyReward.Response answer)
    {
        var (level, units) = (Player.Lv, Player.Units?.Count);
        GlobalVars.PlayerExpOld.Set(Player.Exp);
        MissionClaims.Take(answer.player, answer.items, answer.units);
        if (answer.artifacts is not null) Hub.Deserialize(answer.artifacts, differenceUpdate: true);
        FlowNode_ReqUpdateTrophy.Deserialize(answer.cards);
        foreach (var mission in mTrophyParam)
        {
            MissionClaims.CountRewards(mission);
            GameCenterManager.SendAchievementProgress(mission.iname);
        }
        if (Player.Lv > level) Player.OnPlayerLevelChange(Player.Lv - level);
        GlobalVars.PlayerLevelChanged.Set(Player.Lv > level);
        GlobalVars.PlayerExpNew.Set(Player.Exp);
        if (Player.Units?.Count > units) Player.OnUnitGet();
        Player.GuildTrophyData.MarkTrophiesEnded(mTrophyParam);
        Player.GuildTrophyData.UpdateHasRewards();
        GlobalVars.SelectedTrophies = null;
    }

    protected override Action On(EErrCode code) => code switch
    {
        Guild_NotJoined => Tell(PIN_NOT_JOINED),
        Guild_NotAchieveTrophy => Tell(PIN_NOT_ACHIEVED),
        Guild_PastTrophy => Tell(PIN_TOO_OLD),
        Guild_ReceivedTrophyReward => Tell(PIN_ALREADY_TAKEN),
        _ => Refuse,
    };
}
