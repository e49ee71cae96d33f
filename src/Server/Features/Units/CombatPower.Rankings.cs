using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// The strongest guilds, and the strongest in one.
internal static partial class CombatPower
{
    [Answers("guild/ranking")]
    public static object Guilds(Call call)
    {
        long own = Features.Guilds.Own(call).Id;
        var told = call.Ladder(PlayerState.PowerBoard).Scores;
        var ranking = call.Commons.Guilds.All.ToArray()
            .Select(guild => (Guild: guild, Power: guild.Members.Sum(id => told.TryGetValue(id, out long power) ? power : Of(call.As(id).Player)))).OrderByDescending(static row => row.Power).Select((row, i) =>
            {
                var line = Features.Guilds.View<JSON_CombatPowerRankingViewGuild>(call, row.Guild);
                (line.rank, line.combat_power) = (i + 1, row.Power);
                return line;
            }).ToArray();
        return new ReqGuildRanking.Response { ranking = ranking, self_rank = ranking.First(line => line.id == own) };
    }

    [Answers("guild/ranking/members")]
    public static object Members(Call call)
    {
        var own = Features.Guilds.Own(call);
        Call.Check(call.Number("gid") == own.Id, EErrCode.Guild_NotJoined);
        return new ReqGuildRankingMembers.Response
        {
            ranking = [.. Features.Guilds.MembersOf(call, own).OrderByDescending(Of).Select((member, i) =>
            {
                var line = Features.Guilds.Describe<JSON_CombatPowerRankingGuildMember>(call, member);
                (line.rank, line.combat_power) = (i + 1, Of(member));
                return line;
            })],
        };
    }

    /// <summary>The strength of a whole crew, as its player last told it.</summary>
    private static long Of(PlayerState player) => player.Powers.Find("TOTAL")?.power ?? player.Units.All.Sum(Of);

    /// <summary>Nearly what a client would reckon, for units that none has: those of neighbours are all kept alike well.</summary>
    public static long Of(Json_Unit unit) => 650 + 14 * unit.lv + unit.lv * unit.lv;
}
