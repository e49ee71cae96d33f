namespace Server.Players;

internal sealed partial class PlayerState
{
    public Section<JSON_TrophyProgress> Challenges { get; } = new("bingoprogs", static t => t.iname);

    /// <summary>Yesterday's daily missions, whose rewards wait for one day.</summary>
    public Section<JSON_TrophyProgress> LateTrophies { get; } = new("_late_trophies", static t => t.iname);

    /// <summary>The stars of the day and of the week, by the name of their track.</summary>
    public Section<ReqTrophyStarMission.StarMission.Info> Stars { get; } = new("_stars", static track => track.iname);

    /// <summary>With which elements alone each extra quest was won.</summary>
    public Section<JSON_ExtraQuestClearElementProgress> ElementClears { get; } = new("elem_ex_quests", static quest => quest.iname);

    public Section<Title> Titles { get; } = new("_titles", static title => title.Name);

    public Section<Season> Seasons { get; } = new("_seasons", static season => season.Id);

    /// <summary>How far the tasks of the season are, each on the day or in the season that it was last counted in.</summary>
    public Section<JSON_TrophyProgress> SeasonTasks { get; } = new("_season_tasks", static task => task.iname);

    public sealed record Title(string Name);

    public sealed class Season
    {
        public string Id = "";
        public int Points;

        /// <summary>The pass was bought for this season.</summary>
        public bool HasPass;

        /// <summary>The ranks whose rewards were fetched, on either track.</summary>
        public int[] Free = [], Pass = [];
    }
}
