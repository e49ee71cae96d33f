namespace VIDA;

/// <summary>The standings of the leagues, as far as the window that shows them has received them.</summary>
public class GvGLeagueManager : GuildScreen<GvGLeagueManager>
{
    private readonly Dictionary<string, GvGLeagueDataList> LeagueData = [];

    /// <summary>All guilds in one ranking, whatever their league.</summary>
    public GvGLeagueDataList AllLeagueData { get; } = new();

    public GvGLeagueDataList GetLeagueData(string leagueId) => leagueId == "" ? AllLeagueData : LeagueData.TryGetValue(leagueId, out var list) ? list : LeagueData[leagueId] = new();

    public void SetupLeagueData(string leagueId, JSON_GvGLeagueViewGuild[]? page, int total) => GetLeagueData(leagueId).Add(page, total);

    public void SetupAllLeagueData(JSON_GvGLeagueViewGuild[]? page, int total) => AllLeagueData.Add(page, total);

    /// <summary>What has come of one ranking, by rank.</summary>
    public class GvGLeagueDataList
    {
        public List<GvGLeagueViewGuild> Guilds { get; private set; } = [];
        public int TotalLeagueCount { get; private set; }

        /// <summary>Some of it has come, though perhaps nobody is in it.</summary>
        public bool IsKnown { get; private set; }

        /// <summary>The first rank that is missing between others; 0 when there is none.</summary>
        public int Gap => Guilds.Zip(Guilds.Skip(1)).FirstOrDefault(static pair => pair.Second.Rank > pair.First.Rank + 1).First is { } last ? last.Rank + 1 : 0;

        public bool IsNeedHigherRank => Guilds is [{ Rank: > 1 }, ..];
        public bool IsNeedLowerRank => Guilds is [.., { } last] && last.Rank < TotalLeagueCount;

        /// <summary>Who has come before is listed with the newer values.</summary>
        public void Add(JSON_GvGLeagueViewGuild[]? page, int total)
        {
            (TotalLeagueCount, IsKnown) = (total, true);
            Guilds = [.. (page ?? []).Select(GvGLeagueViewGuild.From).Concat(Guilds).DistinctBy(static guild => guild.id).OrderBy(static guild => guild.Rank)];
        }
    }
}
