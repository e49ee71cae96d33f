namespace VIDA;

/// <summary>A guild of the group with its place and points.</summary>
public class GvGRankingGuildData : ViewGuildData
{
    public int Rank { get; private set; }
    public int Point { get; private set; }

    public static GvGRankingGuildData From(JSON_GvGRankingData json) => MasterRows.One(json, static (GvGRankingGuildData guild, JSON_GvGRankingData row) => guild.Deserialize(row));

    public void Deserialize(JSON_GvGRankingData json)
    {
        base.Deserialize(json);
        (Rank, Point) = (json.rank, json.point);
    }
}

/// <summary>A member of a guild of the group, with the parties that they have beaten.</summary>
/// <param name="Unit">Who stands for the member.</param>
public record GvGScoreRankingData(int Rank, int Score, string Name, int Level, UnitData? Unit, GuildMemberData.eRole Role, ViewGuildData? Guild)
{
    public static GvGScoreRankingData From(JSON_GvGScoreRanking json)
    {
        var unit = UnitData.CreateUnitDataForDisplay(json.unit);
        unit?.SetJobSkinAll(json.skin, isSelf: false);
        return new(json.rank, json.score, json.name, json.level, unit, (GuildMemberData.eRole)json.role, GvGManager.Instance?.FindViewGuild(json.gid));
    }
}

/// <summary>A guild's points when half of the day's battles were over.</summary>
public record GvGHalfTime(int Point, int Gid, string Name)
{
    public static GvGHalfTime From(JSON_GvGHalfTime json) => new(json.point, json.gid, json.name);
}

/// <summary>How a day or a season has ended for the own guild.</summary>
public record GvGResultData(int Rank, int Point, List<int> CaptureNodes)
{
    public static GvGResultData? From(JSON_GvGResult? json) => json is null ? null : new(json.rank, json.point, [.. json.capture_nodes ?? []]);
}
