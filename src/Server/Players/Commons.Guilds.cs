namespace Server.Players;

internal sealed partial class Commons
{
    public Section<Guild> Guilds { get; } = new("_guilds", static guild => guild.Id) { Moments = [nameof(Guild.CreatedAt), nameof(Guild.NextKnockAt)] };
}

/// <summary>A guild. Who has which role in it stands with each member, in <see cref="PlayerState.Membership"/>.</summary>
internal sealed class Guild
{
    public long Id, Founder, CreatedAt;
    public string Name = "", Emblem = "", Board = "", Comment = "";
    public int LowerLevel, Policy;

    /// <summary>Whoever applies is in at once.</summary>
    public bool IsOpen;

    /// <summary>Rises whenever the board is written on.</summary>
    public int BoardVersion = 1;

    /// <summary>Players, in the order in which they came.</summary>
    public List<long> Members = [], Applicants = [];

    /// <summary>Emblems that were earned.</summary>
    public List<string> Awards = [];

    /// <summary>What was given to each building, in its points.</summary>
    public Dictionary<string, long> Points = [];

    public bool GoesToWar = true;
    public int Rate;

    /// <summary>The day that <see cref="Present"/> and <see cref="Deeds"/> are about.</summary>
    public long Day;
    public List<long> Present = [];
    public int PresentYesterday;

    /// <summary>How far the members have brought each of the day's missions.</summary>
    public Dictionary<string, int> Deeds = [];
    public Dictionary<string, int> DeedsYesterday = [];

    /// <summary>When a neighbour will next ask to join.</summary>
    public long NextKnockAt;
}
