/*
 * Counts, over the parties of everybody, how often each unit is taken along in a given job, and
 * lists the most used first.
 */
using Server.Calls;

namespace Server.Features;

/// <summary>Which units players take along, by kind of battle.</summary>
internal static class UnitUse
{
    private const int Shown = 20;

    /// <summary>
    /// The names a request may ask for. Any other gets an empty ranking.
    /// </summary>
    private static readonly Dictionary<string, PlayerPartyTypes> Kinds = new()
    {
        ["quest"] = PlayerPartyTypes.Normal, ["arena"] = PlayerPartyTypes.Arena, ["tower_match"] = PlayerPartyTypes.Tower,
    };

    /// <summary>
    /// A unit counts separately for each job. Equal counts are ordered by iname, which keeps ties
    /// between units steady.
    /// </summary>
    [Answers("btl/usedunit/multiple")]
    public static object Ranking(Call call) => Array.ConvertAll(call.Read<Query>().inames ?? [], iname => new RankingData
    {
        iname = iname, isReady = 1,
        ranking = !Kinds.TryGetValue(iname, out var party) ? [] :
        [
            .. call.Everybody.SelectMany(player => Rivals.PartyOf(player, party)).GroupBy(static unit => (unit.iname, Job: JobOf(unit)))
                .OrderByDescending(static used => used.Count()).ThenBy(static used => used.Key.iname, StringComparer.Ordinal).Take(Shown)
                .Select(static used => new RankingUnitData { unit_iname = used.Key.iname, job_iname = used.Key.Job, num = used.Count() }),
        ],
    });

    /// <summary>
    /// Falls back to the first job if the selected one isn't found, and to an empty name without
    /// jobs.
    /// </summary>
    private static string JobOf(Json_Unit unit) => (Array.Find(unit.jobs ?? [], job => job.iid == unit.select?.job) ?? unit.jobs?.FirstOrDefault())?.iname ?? "";

    private sealed record Query(string[]? inames);
}
