/*
 * Handles the guild's daily attendance, the leader's bonus, mission progress and mission rewards.
 * Each node sends its request in OnActivate, and OnSuccess hands the body to Take, which applies
 * it and leaves by a pin, or on an error runs the action from OnRefusal. A null from OnRefusal
 * leads to the retry question. Attendance and role bonus keep their last answer in a static field,
 * handed out by GetResponse until Clear is called. Mission rewards start from the choice in
 * GlobalVars and empty the list of chosen missions once the claim is applied.
 */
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
public partial class FlowNode_ReqGuildAttend : FlowNode_GuildRequest
{
    public const int PIN_RECEIVED = 102, PIN_CANNOT = 110, PIN_JOIN_DAY = 200, PIN_OUT_OF_PERIOD = 201;

    /// <summary>
    /// Static, so windows can read it without holding the node. It is shared by all instances, and
    /// destroying any of them clears it.
    /// </summary>
    private static ReqGuildAttend.Response? mKeepResponse;

    public static ReqGuildAttend.Response? GetResponse() => mKeepResponse;

    public static void Clear() => mKeepResponse = null;

    public override void OnActivate(int pinID)
    {
        // Tested before the pin and the membership, so any input leaves by PIN_CANNOT while
        // attendance is barred. Without a GuildManager the pattern fails and the request may go
        // ahead.
        if (GuildManager.Instance is { AttendStatus: GuildManager.GuildAttendStatus.CAN_NOT_ATTENDED }) ActivateOutputLinks(PIN_CANNOT);
        else if (pinID == PIN_REQUEST && Player.IsGuildAssign) Send(new ReqGuildAttend(new() { gid = Player.PlayerGuild!.Gid }, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        // Read ahead of Take because the rewards also choose the pin: at least one leaves by 101,
        // while a null or empty list means already received and leaves by 102.
        var body = ReadBody<ReqGuildAttend.Response>(www);
        Take(body, static answer =>
        {
            TakeGoods(answer.player, answer.items, answer.cards, answer.runes, answer.rune_storage_used);
            Player.GuildTrophyData.OverwriteGuildTrophyProgress(answer.guild_trophies, true);
            // Skipped when there is no GuildManager.
            GuildManager.Instance?.AttendStatus = GuildManager.GuildAttendStatus.ATTENDED;
            // Stored last: an exception in an earlier step skips it and Take calls OnFailed, so
            // readers get only an answer that was applied in full.
            mKeepResponse = answer;
        }, body?.rewards is { Length: > 0 } ? PIN_DONE : PIN_RECEIVED);
    }

    /// <summary>
    /// The joining day and a closed period leave without a word; a player who is in no guild is
    /// told so and sent to the town.
    /// </summary>
    protected override Action? OnRefusal(EErrCode code) => code switch
    {
        Guild_NotAttendJoinDay => Quietly(PIN_JOIN_DAY),
        Guild_OutOfAttendPeriod => Quietly(PIN_OUT_OF_PERIOD),
        Guild_NotJoined => Telling(HOME),
        _ => null,
    };

    protected override void OnDestroy()
    {
        // A static field would otherwise outlive the node and show an old answer to the next
        // window.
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
public partial class FlowNode_ReqGuildRoleBonus : FlowNode_GuildRequest
{
    public const int PIN_WRONG_ROLE = 200, PIN_OUT_OF_PERIOD = 201;

    /// <summary>
    /// Stays after the node is destroyed, until Clear is called or a new answer replaces it.
    /// </summary>
    private static ReqGuildRoleBonus.Response? mKeepResponse;

    public static ReqGuildRoleBonus.Response? GetResponse() => mKeepResponse;

    public static void Clear() => mKeepResponse = null;

    public override void OnActivate(int pinID)
    {
        // The membership check also guards PlayerGuild, which is read without a null check.
        // Without a guild no pin fires.
        if (pinID == PIN_REQUEST && Player.IsGuildAssign) Send(new ReqGuildRoleBonus(new() { gid = Player.PlayerGuild!.Gid }, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody<ReqGuildRoleBonus.Response>(www), static answer =>
    {
        // Comes before HasGuildReward is switched off, so a failure while taking the goods leaves
        // the reward marked as waiting.
        TakeGoods(answer.player, answer.items, answer.cards, answer.runes, answer.rune_storage_used);
        (mKeepResponse, Player.HasGuildReward) = (answer, false);
    });

    protected override Action? OnRefusal(EErrCode code) => code switch
    {
        Guild_MasterOnly => Quietly(PIN_WRONG_ROLE),
        Guild_OutOfMasterRewarPeriod => Quietly(PIN_OUT_OF_PERIOD),
        Guild_NotJoined => Telling(HOME),
        _ => null,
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
public partial class FlowNode_ReqGuildTrophy : FlowNode_GuildRequest
{
    public const int PIN_REQUEST_SPAN = 2, PIN_CANCEL = 1000, PIN_NOT_JOINED = 1001;
    private const int PERIOD_TIME = 1; // hours

    /// <summary>
    /// Starts at the earliest possible date, so the first PIN_REQUEST_SPAN fetches. Shared by all
    /// instances of the node.
    /// </summary>
    private static DateTime mFetchedAt;

    /// <summary>
    /// Lets the next PIN_REQUEST_SPAN fetch even within the hour.
    /// </summary>
    public static void ResetTimer() => mFetchedAt = DateTime.MinValue;

    public override void OnActivate(int pinID)
    {
        // Without a guild every input cancels. PIN_REQUEST ignores the age; after a fetch at
        // 10:00, PIN_REQUEST_SPAN still cancels at exactly 11:00 and fetches one second later.
        if (!Player.IsGuildAssign || pinID == PIN_REQUEST_SPAN && mFetchedAt.AddHours(PERIOD_TIME) >= TimeManager.ServerTime) ActivateOutputLinks(PIN_CANCEL);
        else Send(new ReqGuildTrophy(ResponseCallback));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody<ReqGuildTrophy.Response>(www), static answer =>
    {
        Player.GuildTrophyData.OverwriteGuildTrophyProgress(answer.guild_trophies, false);
        // Stamped only after the progress was applied, so a failed fetch does not hold back the
        // next one.
        mFetchedAt = TimeManager.ServerTime;
    });

    protected override Action? OnRefusal(EErrCode code) => code is Guild_NotJoined ? Telling(PIN_NOT_JOINED) : null;
}

/// <summary>Claims the guild's missions that a screen left in <see cref="GlobalVars"/>.</summary>
[NodeType("GuildTrophy/Req/ReqGuildTrophyReward", DefaultNodeColor)]
[Pin(PIN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_DONE, "Success", PinTypes.Output, 101)]
[Pin(150, "ポート未所属", PinTypes.Output, 150)]
[Pin(151, "未達成のミッション", PinTypes.Output, 151)]
[Pin(152, "前日より前の報酬は受け取れない", PinTypes.Output, 152)]
[Pin(153, "受け取り済", PinTypes.Output, 153)]
[PackedAnswer<ReqGuildTrophyReward.Response>]
public partial class FlowNode_ReqGuildTrophyReward : FlowNode_GuildRequest
{
    /// <summary>
    /// The missions that were sent, kept so that the answer is booked against the same ones even if
    /// GlobalVars changes.
    /// </summary>
    private TrophyParam[] mTrophyParam = [];

    public override void OnActivate(int pinID)
    {
        // Send checks this too, but only after mTrophyParam would have been replaced, and the
        // pending answer would then be booked against the wrong missions.
        if (Enabled) return;
        // The list of chosen missions wins over the single one. Names without a mission yield
        // null, which OfType drops.
        mTrophyParam = [.. (GlobalVars.SelectedTrophies ?? [GlobalVars.SelectedTrophy.Get() ?? ""]).Select(Hub.MasterParam.GetGuildTrophy).OfType<TrophyParam>()];
        // Read once from the server's clock, so all missions in the request carry the same day.
        int today = TimeManager.ServerTime.ToYMD();
        Send(new ReqGuildTrophyReward(
            new() { guild_trophies = Array.ConvertAll(mTrophyParam, mission => new ReqGuildTrophyReward.RequestTrophy { iname = mission.iname, ymd = today }) }, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody<ReqGuildTrophyReward.Response>(www), answer =>
    {
        // Taken before the rewards go in, so that the gain can be measured: level 10 before and 12
        // after calls OnPlayerLevelChange(2).
        var (level, units) = (Player.Lv, Player.Units?.Count);
        // Must also stay ahead of TakeRewards, or the old and new experience would come out the
        // same.
        GlobalVars.PlayerExpOld.Set(Player.Exp);
        Hub.TakeRewards(answer.player, answer.items, answer.units);
        if (answer.artifacts is not null) Hub.Deserialize(answer.artifacts, differenceUpdate: true);
        FlowNode_ReqUpdateTrophy.Deserialize(answer.cards);
        foreach (var mission in mTrophyParam)
        {
            // The answer does not list the missions, so the claims are counted from those that
            // were sent.
            FlowNode_MissionClaim.CountRewards(mission);
            GameCenterManager.SendAchievementProgress(mission.iname);
        }
        if (Player.Lv > level) Player.OnPlayerLevelChange(Player.Lv - level);
        GlobalVars.PlayerLevelChanged.Set(Player.Lv > level);
        GlobalVars.PlayerExpNew.Set(Player.Exp);
        // Comparing with null gives false, so OnUnitGet is not called if Units was missing before
        // or after.
        if (Player.Units?.Count > units) Player.OnUnitGet();
        // Comes before UpdateHasRewards, so that the check runs with these missions already ended.
        Player.GuildTrophyData.MarkTrophiesEnded(mTrophyParam);
        Player.GuildTrophyData.UpdateHasRewards();
        // Emptied last, so a claim that failed earlier keeps its choice for another try. The next
        // claim falls back to SelectedTrophy unless a new list is set.
        GlobalVars.SelectedTrophies = null;
    });

    /// <summary>
    /// Each of these shows the server's message first, and its pin fires once the player has read
    /// it.
    /// </summary>
    protected override Action? OnRefusal(EErrCode code) => code switch
    {
        Guild_NotJoined => Telling(150),
        Guild_NotAchieveTrophy => Telling(151),
        Guild_PastTrophy => Telling(152),
        Guild_ReceivedTrophyReward => Telling(153),
        _ => null,
    };
}
