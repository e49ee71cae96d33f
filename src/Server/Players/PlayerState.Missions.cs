namespace Server.Players;

internal sealed partial class PlayerState
{
    public Section<JSON_TrophyProgress> Challenges { get; } = new("bingoprogs", static t => t.iname);

    /// <summary>Yesterday's daily missions, whose rewards wait for one day.</summary>
    public Section<JSON_TrophyProgress> LateTrophies { get; } = new("_late_trophies", static t => t.iname);

    /// <summary>The stars of the day and of the week, by the name of their track.</summary>
    public Section<ReqTrophyStarMission.StarMission.Info> Stars { get; } = new("_stars", static track => track.iname);

    public Section<Title> Titles { get; } = new("_titles", static title => title.Name);

    public sealed record Title(string Name);
}
