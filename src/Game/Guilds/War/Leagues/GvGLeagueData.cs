namespace VIDA;

/// <summary>Where a guild stands in its league.</summary>
public record GvGLeagueData(string Id, int Rate, int Rank)
{
    public static GvGLeagueData? From(JSON_GvGLeagueData? json) => json is null ? null : new(json.id, json.rate, json.rank);
}

/// <summary>A guild with its place in its league.</summary>
public class GvGLeagueViewGuild : ViewGuildData, IRankingContent
{
    public GvGLeagueData? league;

    public int Rank => league?.Rank ?? 0;

    public static GvGLeagueViewGuild From(JSON_GvGLeagueViewGuild json) => MasterRows.One(json, static (GvGLeagueViewGuild guild, JSON_GvGLeagueViewGuild row) => guild.Deserialize(row));

    public void Deserialize(JSON_GvGLeagueViewGuild json)
    {
        base.Deserialize(json);
        league = GvGLeagueData.From(json.league);
    }
}

/// <summary>Where a season has found the own guild, and where it has left it.</summary>
public record GvGLeagueResult(GvGLeagueData From, GvGLeagueData To)
{
    public static GvGLeagueResult? Of(JSON_GvGLeagueResult? json) =>
        GvGLeagueData.From(json?.from) is { } from && GvGLeagueData.From(json!.to) is { } to ? new(from, to) : null;
}
