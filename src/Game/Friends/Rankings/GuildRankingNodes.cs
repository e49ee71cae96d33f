using static VIDA.Network;

namespace VIDA;

public partial class ReqGuildRanking(int gid) : WebAPI("guild/ranking", ("gid", gid));

public partial class ReqGuildRankingMembers(int gid) : WebAPI("guild/ranking/members", ("gid", gid));

/// <summary>Asks for a ranking on behalf of a guild, and hands it to the screen that shows it.</summary>
[Pin(1, "Request", PinTypes.Input, 0)]
[Pin(101, "Success", PinTypes.Output, 1)]
public abstract class FlowNode_GuildPowerRanking<TAnswer> : FlowNode_GuildRequest<TAnswer> where TAnswer : class, new()
{
    protected int m_TargetGid;

    public void SetRequestParam(long guild) => m_TargetGid = (int)guild;

    protected override Action On(EErrCode code) => code == EErrCode.Guild_NotJoined ? Tell(GuildManager.HOME) : Refuse;
}

[NodeType("CombatPower/Req/GuildRanking", DefaultNodeColor)]
[PackedAnswer<ReqGuildRanking.Response>]
public partial class FlowNode_ReqGuildRanking : FlowNode_GuildPowerRanking<ReqGuildRanking.Response>
{
    protected override WebAPI Ask() => new ReqGuildRanking(m_TargetGid);

    protected override void Take(ReqGuildRanking.Response body) => CombatPowerRanking.Instance.OrNull()?.SetupGuildRankingData(body);
}

[NodeType("CombatPower/Req/GuildRankingMembers", DefaultNodeColor)]
[PackedAnswer<ReqGuildRankingMembers.Response>]
public partial class FlowNode_ReqGuildRankingMembers : FlowNode_GuildPowerRanking<ReqGuildRankingMembers.Response>
{
    protected override WebAPI Ask() => new ReqGuildRankingMembers(m_TargetGid);

    protected override void Take(ReqGuildRankingMembers.Response body) => CombatPowerRanking.Instance.OrNull()?.SetupGuildMembersRankingData(body);
}
