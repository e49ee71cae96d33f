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
        GameManager.Instance.Deserialize(guild);
        GameManager.Instance.Deserialize(player_guild);
        GameManager.Instance.Player.UpdateJoinGuild();
    }
}

/// <summary>Fetches the player's guild, and what waits there.</summary>
[NodeType("Guild/ReqGuild", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド情報取得", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド情報取得完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuild : FlowNode_GuildRequest<FlowNode_ReqGuild.Json_ResGuild>
{
    public const int LOWEST_LEVEL = 20;

    /// <summary>The yard looks for news by itself, and the player goes on meanwhile.</summary>
    public bool IsUnasked;

    protected override WebAPI? Ask() => Player.Lv < LOWEST_LEVEL ? Skip(PIN_DONE) : new ReqGuild(ResponseCallback) { IsQuiet = IsUnasked };

    protected override void Take(Json_ResGuild answer)
    {
        answer.ApplyMembership();
        if (answer.guild is not null) Player.GuildLeagueRate = answer.guild.gvg_rate;
        if (answer.joined_guild is { } guild) NotifyList.Push(LocalizedText.Get("sys.GUILD_LETS_IN", guild));
        GvGManager.GvGGroupId = answer.gvg_group_id;
        if (GuildManager.Instance is not { } manager) return;
        manager.SetEntryRequest(answer.applied_member);
        manager.SetGuildRaidPeriod(answer.appears_guildraid_period_id);
        manager.SetGuildAttendStatus(answer.attend_status);
        manager.SetupDelegationType(answer.is_guild_master_delegated != 0);
        manager.SetupTrainingStatus(answer.training_status != 0);
    }

    public class Json_ResGuild : Json_GuildAnswer
    {
        public int appears_guildraid_period_id, gvg_group_id, attend_status, is_guild_master_delegated, training_status;

        /// <summary>The guild's name, if its master has let the player in and nobody has said so yet.</summary>
        [Words(OrTyped = true)] public string? joined_guild;
    }
}

/// <summary>Fetches any guild.</summary>
[NodeType("Guild/ReqGuildInfo", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド情報取得", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド情報取得完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuildInfo : FlowNode_GuildRequest<FlowNode_ReqGuildInfo.Json_ResGuildInfo>
{
    private long mGuildId;

    public GuildData? GuildData { get; private set; }

    public void SetParam(long gid) => mGuildId = gid;

    public void ResetParam() => (mGuildId, GuildData) = (0, null);

    protected override WebAPI? Ask()
    {
        long gid = mGuildId;
        ResetParam();
        return gid > 0 ? new ReqGuildInfo(gid, ResponseCallback) : null;
    }

    protected override void Take(Json_ResGuildInfo answer) => GuildData = answer.guild_recommend is { } guild ? GuildData.From(guild) : null;

    public class Json_ResGuildInfo
    {
        public JSON_Guild? guild_recommend;
    }
}

/// <summary>Joins whichever guild takes the player at once.</summary>
[NodeType("Guild/ReqGuildAutoJoin", DefaultNodeColor)]
[Pin(PIN_REQUEST, "自動ギルド加入", PinTypes.Input, 1)]
[Pin(PIN_DONE, "自動ギルド加入完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuildAutoJoin : FlowNode_GuildRequest<Json_GuildAnswer>
{
    protected override WebAPI Ask() => new ReqGuildAutoJoin(ResponseCallback);

    protected override void Take(Json_GuildAnswer answer) => answer.ApplyMembership();
}

/// <summary>Another name for joining whichever guild there is.</summary>
[NodeType("Guild/ReqGuildSearch", DefaultNodeColor)]
public class FlowNode_ReqGuildSearch : FlowNode_ReqGuildAutoJoin;

[NodeType("Guild/ReqGuildCreate", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド設立", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド設立完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuildCreate : FlowNode_GuildRequest<Json_GuildAnswer>
{
    protected override WebAPI? Ask() => GuildCreateMenu.Instance is { } menu ? new ReqGuildCreate(menu.TempGuildData, ResponseCallback) : null;

    /// <summary>Whoever has been let into a guild meanwhile needs no form.</summary>
    protected override Action On(EErrCode code) => code is Guild_JoinedAlready ? Tell(PIN_DONE) : Refuse;

    protected override void Take(Json_GuildAnswer answer)
    {
        answer.ApplyMembership();
        Player.Deserialize(answer.currencies!);
        Player.HasGuildReward = true; // a master is thanked from the first day on
    }
}

[NodeType("Guild/ReqGuildRequestEntry", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド加入申請", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド加入申請完了", PinTypes.Output, 101)]
[Pin(PIN_JOINED, "ギルド加入申請_自動承認", PinTypes.Output, 102)]
public class FlowNode_ReqGuildRequestEntry : FlowNode_GuildRequest<Json_GuildAnswer>
{
    public const int PIN_JOINED = 102;

    protected override WebAPI? Ask() => GuildConfirm.Instance?.TargetGuild is { } guild ? new ReqGuildRequestEntry(guild.UniqueID, ResponseCallback) : null;

    protected override void Take(Json_GuildAnswer answer)
    {
        if (answer.player_guild is { } place && answer.guild is null) GameManager.Instance.Deserialize(place); // it has been asked, and its master decides
        if (answer is not { guild: not null, player_guild: not null }) return;
        answer.ApplyMembership();
        Outcome = PIN_JOINED;
    }
}

/// <summary>Leaves the guild. The last member dissolves it, and a master hands it to whoever came first.</summary>
[NodeType("Guild/ReqGuildLeave", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド脱退", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド脱退完了", PinTypes.Output, 101)]
[Pin(PIN_FAILED, "ギルド脱退失敗", PinTypes.Output, 102)]
public class FlowNode_ReqGuildLeave : FlowNode_GuildRequest<Json_GuildAnswer>
{
    public const int PIN_FAILED = 102;

    protected override WebAPI? Ask()
    {
        if (Player is not { Guild: { } guild, PlayerGuild: { } place }) return null;
        if (guild.MemberCount == 1) return new ReqGuildDissolve(ResponseCallback);
        if (!place.IsGuildMaster) return new ReqGuildLeave(null, ResponseCallback);
        return guild.Members?.Where(static member => !member.IsSelf).MinBy(static member => member.JoinedAt) is { } heir ? new ReqGuildLeave(heir.Uid, ResponseCallback) : null;
    }

    protected override void Take(Json_GuildAnswer answer)
    {
        answer.ApplyMembership();
        (Player.HasGuildReward, Player.IsGuildGvGJoin, Player.GuildLeagueRate) = (false, false, 0);
        ChatWindow.Current?.ForceUpdateChatLog(ChatWindow.eChatType.Guild);
    }

    protected override Action On(EErrCode code) => code switch
    {
        Guild_RaidDissolutionFaild or Guild_NotDissoluteGVGInPeriod or Guild_RaidLeaveFaild or Guild_NotLeaveGVGInPeriod => Tell(),
        Guild_LeaveFailed or Guild_NotJoined => Tell(PIN_FAILED),
        _ => Refuse,
    };
}
