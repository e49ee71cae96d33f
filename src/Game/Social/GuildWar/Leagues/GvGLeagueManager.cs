namespace VIDA;

/// <summary>The standings of the leagues, as far as the window that shows them has received them.</summary>
public class GvGLeagueManager : GuildScreen<GvGLeagueManager>
{
    private readonly Dictionary<string, GvGLeagueDataList> LeagueData = [];

    /// <summary>All guilds in one ranking, whatever their league.</summary>
    public GvGLeagueDataList AllLeagueData { get; } = new();

    public GvGLeagueDataList GetLeagueData(string leagueId) => LeagueData.TryGetValue(leagueId, out var list) ? list : LeagueData[leagueId] = new();

    /// <summary>A page of a league, or of all when it names none.</summary>
    public void SetupLeagueData(string leagueId, JSON_GvGLeagueViewGuild[] page, int total) =>
        (leagueId.Length == 0 ? AllLeagueData : GetLeagueData(leagueId)).Add(page, total);

    /// <summary>What has come of one ranking, by rank.</summary>
    public class GvGLeagueDataList
    {
        public List<JSON_GvGLeagueViewGuild> Guilds { get; private set; } = [];
        public int TotalLeagueCount { get; private set; }

        /// <summary>The first rank that is missing between others; 0 when there is none.</summary>
        public int Gap => Guilds.Zip(Guilds.Skip(1)).FirstOrDefault(static pair => pair.Second.league.rank > pair.First.league.rank + 1).First is { } last ? last.league.rank + 1 : 0;

        public bool NeedsHigher => Guilds is [{ league.rank: > 1 }, ..];
        public bool NeedsLower => Guilds is [.., { } last] && last.league.rank < TotalLeagueCount;

        /// <summary>Who has come before is listed with the newer values.</summary>
        public void Add(JSON_GvGLeagueViewGuild[] page, int total)
        {
            TotalLeagueCount = total;
            Guilds = [.. page.Concat(Guilds).DistinctBy(static guild => guild.id).OrderBy(static guild => guild.league.rank)];
        }
    }
}
