/*
 * Flow nodes that fetch, join, found and leave a guild. OnActivate gathers what the request needs,
 * often from an open screen, and hands it to Send; OnSuccess reads the body and gives Take the
 * step that stores it; OnRefusal chooses an action for the error codes a node knows and returns
 * null for the others. Answers that change the player's own membership go through ApplyMembership,
 * so the guild and the player's place in it are stored in the same order everywhere here.
 */
using static VIDA.Network;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>The members of the answers about a guild. Each has some of them.</summary>
public class Json_GuildAnswer
{
    public JSON_Guild? guild;
    public JSON_PlayerGuild? player_guild;
    public JSON_GuildMember[]? applied_member;
    public Json_Currencies? currencies;

    /// <summary>Takes over the guild and the player's place in it.</summary>
    public void ApplyMembership()
    {
        // UpdateJoinGuild comes last, when both parts have been handed over. A null guild or place
        // is passed on, not skipped.
        GameManager.Instance.Deserialize(guild);
        GameManager.Instance.Deserialize(player_guild);
        GameManager.Instance.Player.UpdateJoinGuild();
    }
}

/// <summary>Fetches the player's guild, and what waits there.</summary>
[NodeType("Guild/ReqGuild", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド情報取得", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド情報取得完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuild : FlowNode_GuildRequest
{
    public const int LOWEST_LEVEL = 20;

    public override void OnActivate(int pinID)
    {
        // At level 19 the node finishes at once without asking the server, so the flow goes on
        // with the stored data unchanged; at level 20 it sends.
        if (Player.Lv < LOWEST_LEVEL) Finish(PIN_DONE);
        else Send(new ReqGuild(ResponseCallback));
    }

    /// <summary>
    /// An empty answer takes the place of a null body, so the step still runs, with null parts and
    /// zeros.
    /// </summary>
    public override void OnSuccess(WWWResult www) => Take(ReadBody<Json_ResGuild>(www) ?? new(), static answer =>
    {
        answer.ApplyMembership();
        // Without a guild in the answer the old rate stays.
        if (answer.guild is not null) Player.GuildLeagueRate = answer.guild.gvg_rate;
        GvGManager.GvGGroupId = answer.gvg_group_id;
        // The membership, the rate and the group id are stored by now, so they are kept even when
        // there is no GuildManager to take the rest.
        if (GuildManager.Instance is not { } manager) return;
        manager.SetEntryRequest(answer.applied_member);
        manager.SetGuildRaidPeriod(answer.appears_guildraid_period_id);
        manager.SetGuildAttendStatus(answer.attend_status);
        // The server sends flags as numbers; any value but 0 counts as true.
        manager.SetupDelegationType(answer.is_guild_master_delegated != 0);
        manager.SetupTrainingStatus(answer.training_status != 0);
    });

    public class Json_ResGuild : Json_GuildAnswer
    {
        public int appears_guildraid_period_id, gvg_group_id, attend_status, is_guild_master_delegated, training_status;
    }
}

/// <summary>Fetches any guild.</summary>
[NodeType("Guild/ReqGuildInfo", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド情報取得", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド情報取得完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuildInfo : FlowNode_GuildRequest
{
    /// <summary>
    /// Set by SetParam before each activation; 0 or less stands for no guild.
    /// </summary>
    private long mGuildId;

    /// <summary>
    /// The guild last fetched. It is null until an answer brings one, and is cleared again when the
    /// next request goes out.
    /// </summary>
    public GuildData? GuildData { get; private set; }

    public void SetParam(long gid) => mGuildId = gid;

    public void ResetParam() => (mGuildId, GuildData) = (0, null);

    public override void OnActivate(int pinID)
    {
        // Without an id no request is sent and no output pin is raised here.
        if (mGuildId <= 0) return;
        Send(new ReqGuildInfo(mGuildId, ResponseCallback));
        // The request already carries the id in its body, so it can be cleared. This also drops
        // the guild fetched before, so that it isn't taken for the new one while the answer is
        // under way.
        ResetParam();
    }

    public override void OnSuccess(WWWResult www) =>
        Take(ReadBody<Json_ResGuildInfo>(www), answer => GuildData = answer.guild_recommend is { } guild ? GuildData.From(guild) : null);

    /// <summary>
    /// An unknown guild leads to OnBack; null leaves other codes without an action of this node's
    /// own.
    /// </summary>
    protected override Action? OnRefusal(EErrCode code) => code is Guild_NotFound ? OnBack : null;

    public class Json_ResGuildInfo
    {
        public JSON_Guild? guild_recommend;
    }
}

/// <summary>Joins whichever guild takes the player at once.</summary>
[NodeType("Guild/ReqGuildAutoJoin", DefaultNodeColor)]
[Pin(PIN_REQUEST, "自動ギルド加入", PinTypes.Input, 1)]
[Pin(PIN_DONE, "自動ギルド加入完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuildAutoJoin : FlowNode_GuildRequest
{
    public override void OnActivate(int pinID) => Send(new ReqGuildAutoJoin(ResponseCallback));

    public override void OnSuccess(WWWResult www) => Take(ReadBody<Json_GuildAnswer>(www), static answer => answer.ApplyMembership());

    protected override Action? OnRefusal(EErrCode code) => code is Guild_AutoJoinTargetMissing or Guild_EntryCoolTime or Guild_JoinedAlready ? OnBack : null;
}

/// <summary>Another name for joining whichever guild there is.</summary>
[NodeType("Guild/ReqGuildSearch", DefaultNodeColor)]
public class FlowNode_ReqGuildSearch : FlowNode_ReqGuildAutoJoin;

/// <summary>
/// Founds a guild from the draft in the creation menu, then stores the new membership and the
/// player's currencies.
/// </summary>
[NodeType("Guild/ReqGuildCreate", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド設立", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド設立完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuildCreate : FlowNode_GuildRequest
{
    /// <summary>
    /// The draft is read at the moment of activation. With no menu open, Send gets null in place of
    /// a request.
    /// </summary>
    public override void OnActivate(int pinID) => Send(GuildCreateMenu.Instance is { } menu ? new ReqGuildCreate(menu.TempGuildData, ResponseCallback) : null);

    public override void OnSuccess(WWWResult www) => Take(ReadBody<Json_GuildAnswer>(www), static answer =>
    {
        answer.ApplyMembership();
        // The answer is expected to carry the currencies: the ! merely quiets the compiler and
        // tests nothing.
        Player.Deserialize(answer.currencies!);
    });

    protected override Action? OnRefusal(EErrCode code) => code is Guild_JoinedAlready or Guild_InputNgWord or Guild_PayerCoinShort or Guild_EntryCoolTime ? OnBack : null;
}

/// <summary>
/// Applies to the guild shown in GuildConfirm. The answer decides between a pending application and
/// immediate membership.
/// </summary>
[NodeType("Guild/ReqGuildRequestEntry", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド加入申請", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド加入申請完了", PinTypes.Output, 101)]
[Pin(PIN_JOINED, "ギルド加入申請_自動承認", PinTypes.Output, 102)]
public class FlowNode_ReqGuildRequestEntry : FlowNode_GuildRequest
{
    public const int PIN_JOINED = 102;

    public override void OnActivate(int pinID) => Send(GuildConfirm.Instance?.TargetGuild is { } guild ? new ReqGuildRequestEntry(guild.UniqueID, ResponseCallback) : null);

    public override void OnSuccess(WWWResult www)
    {
        var answer = ReadBody<Json_GuildAnswer>(www) ?? new();
        // Both parts together mean that the player is already in, so they are stored and the flow
        // leaves by PIN_JOINED. If either is missing, nothing is stored and Take uses its default
        // pin.
        if (answer is { guild: not null, player_guild: not null }) Take(answer, static answer => answer.ApplyMembership(), PIN_JOINED);
        else Take(answer, static _ => { });
    }

    protected override Action? OnRefusal(EErrCode code) =>
        code is Guild_JoinedAlready or Guild_NotFound or Guild_MemberMax or Guild_ShortPlayerLv or Guild_ApplySendLevelShort or Guild_EntryCoolTime ? OnBack : null;
}

/// <summary>Leaves the guild. The last member dissolves it, and a master hands it to whoever came first.</summary>
[NodeType("Guild/ReqGuildLeave", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド脱退", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド脱退完了", PinTypes.Output, 101)]
[Pin(PIN_FAILED, "ギルド脱退失敗", PinTypes.Output, 102)]
public class FlowNode_ReqGuildLeave : FlowNode_GuildRequest
{
    public const int PIN_FAILED = 102;

    public override void OnActivate(int pinID)
    {
        // Both the guild and the player's place in it are needed below; if either is null, nothing
        // is sent.
        if (Player is not { Guild: { } guild, PlayerGuild: { } place }) return;
        // The order of the tests matters, as a lone master has nobody to hand the guild to. One
        // member: dissolve. An ordinary member of five: leave without an heir. A master of five:
        // the earliest JoinedAt among the other four becomes heir. If no other member is listed,
        // MinBy gives null and nothing is sent.
        if (guild.MemberCount == 1) Send(new ReqGuildDissolve(ResponseCallback));
        else if (!place.IsGuildMaster) Send(new ReqGuildLeave(null, ResponseCallback));
        else if (guild.Members?.Where(static member => !member.IsSelf).MinBy(static member => member.JoinedAt) is { } heir) Send(new ReqGuildLeave(heir.Uid, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody<Json_GuildAnswer>(www), static answer =>
    {
        // The three values below describe the guild just left. FlowNode_ReqGuild writes the rate
        // only when the answer has a guild, so it wouldn't clear it later.
        answer.ApplyMembership();
        (Player.HasGuildReward, Player.IsGuildGvGJoin, Player.GuildLeagueRate) = (false, false, 0);
    });

    /// <summary>
    /// Refusals over a running raid or war use Telling's default, while a failed leave or a missing
    /// membership goes to PIN_FAILED, so the flow can tell them apart.
    /// </summary>
    protected override Action? OnRefusal(EErrCode code) => code switch
    {
        Guild_RaidDissolutionFaild or Guild_NotDissoluteGVGInPeriod or Guild_RaidLeaveFaild or Guild_NotLeaveGVGInPeriod => Telling(),
        Guild_LeaveFailed or Guild_NotJoined => Telling(PIN_FAILED),
        _ => null,
    };
}
