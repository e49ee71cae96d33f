/*
 * Counts which units, in which job, the player and the others in call.Company take along, and
 * answers with the most used. Ranking does so for a kind of battle through CrewOf, InQuest for the
 * winners of one quest through Coop.CrewOf. Both hand their units to MostUsed, which groups, sorts
 * and cuts the list. Nothing is stored: each request counts the parties as they stand.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Which units players take along, by kind of battle.</summary>
internal static class UnitUse
{
    private const int Shown = 20;

    private static readonly Dictionary<string, PlayerPartyTypes> Kinds = new()
    {
        ["quest"] = PlayerPartyTypes.Normal, ["arena"] = PlayerPartyTypes.Arena, ["tower_match"] = PlayerPartyTypes.Tower,
    };

    /// <summary>
    /// Null and repeated names are dropped first. A name that Kinds lacks still gets its entry,
    /// ready but with an empty ranking, so one unknown name does not fail the others.
    /// </summary>
    [Answers("btl/usedunit/multiple")]
    public static object Ranking(Call call) => Array.ConvertAll([.. (call.Read<Query>().inames ?? []).OfType<string>().Distinct()], iname => new RankingData
    {
        iname = iname, isReady = 1,
        ranking = Kinds.TryGetValue(iname, out var party) ? MostUsed(call.Company.Append(call.Player).SelectMany(player => CrewOf(player, party))) : [],
    });

    /// <summary>Whom those take along who have won a quest for several players. Neighbours win what they are grown enough for.</summary>
    [Answers("btl/usedunit")]
    public static object InQuest(Call call)
    {
        var quest = Call.Need(Tables.World.Find<JSON_QuestParam>(call.Text("iname")), EErrCode.IllegalParam);
        // The && binds tighter than the ||: anybody who has cleared the quest counts, and the
        // level is a second way in for neighbours only. Each winner then adds no more units than
        // the quest's unum.
        var winners = call.Company.Append(call.Player).Where(player => player.Quests.Find(quest.iname) is { t: (int)QuestStates.Cleared } || Neighbours.Has(player) && player.Data.Now.lv >= quest.lv);
        return new ReqMultiRank.Json_MultiRank
        {
            isReady = 1,
            ranking = Array.ConvertAll(MostUsed(winners.SelectMany(player => Coop.CrewOf(player).Take(quest.unum))), static used => new ReqMultiRank.Json_MultiRankParam { unit_iname = used.unit_iname, job_iname = used.job_iname }),
        };
    }

    // Wounds last in a tower, so neighbours spare their leaders there.
    private static IEnumerable<Json_Unit> CrewOf(PlayerState player, PlayerPartyTypes party) =>
        Rivals.PartyOf(player, party).Skip(party == PlayerPartyTypes.Tower && Neighbours.Has(player) ? 1 : 0);

    /// <summary>
    /// Unit and current job form the key together, so one unit used in two jobs fills two rows.
    /// Equal counts are ordered by iname, compared ordinally, which keeps their order independent
    /// of the server's culture.
    /// </summary>
    private static RankingUnitData[] MostUsed(IEnumerable<Json_Unit> units) =>
    [
        .. units.GroupBy(static unit => (unit.iname, Job: JobOf(unit))).OrderByDescending(static used => used.Count()).ThenBy(static used => used.Key.iname, StringComparer.Ordinal).Take(Shown)
            .Select(static used => new RankingUnitData { unit_iname = used.Key.iname, job_iname = used.Key.Job, num = used.Count() }),
    ];

    /// <summary>
    /// A selection that matches no job falls back to the first job, and a unit without jobs gives
    /// an empty string, so grouping never meets a null job.
    /// </summary>
    public static string JobOf(Json_Unit unit) => (Array.Find(unit.jobs ?? [], job => job.iid == unit.select?.job) ?? unit.jobs?.FirstOrDefault())?.iname ?? "";

    private sealed record Query(string[]? inames);
}
