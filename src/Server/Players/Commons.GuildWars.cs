namespace Server.Players;

internal sealed partial class Commons
{
    public Section<GuildWar> GuildWars { get; } = new("_guild_wars", static war => war.Id);
}

/// <summary>A group of guilds on one map for one season.</summary>
internal sealed class GuildWar
{
    public long Id;
    public int Period;

    /// <summary>The moment up to which the days have been played out.</summary>
    public long At;
    public bool IsOver;
    public List<Side> Sides = [];
    public List<Place> Places = [];

    /// <summary>For each player, the parties beaten in attack and on guard.</summary>
    public Dictionary<long, int> Attacks = [], Defences = [];

    public sealed class Side
    {
        public long Guild, DeclaredAt;
        public int Points, Declared;
    }

    /// <summary>A holder or attacker of 0 is nobody.</summary>
    public sealed class Place
    {
        public int Id;
        public long Holder, Attacker, Since;
        public List<Party> Guards = [];
    }

    /// <summary>Units as they were when they were sent out. Those who fall are struck off.</summary>
    public sealed class Party
    {
        public int Id, Wins;

        /// <summary>0 for the wardens of a place that no guild holds.</summary>
        public long Player;
        public JSON_GvGPartyUnit[] Units = [];
    }
}

internal sealed partial class PlayerState
{
    public Single<WarNotes> AtWar { get; } = new("_guild_war");

    public sealed class WarNotes
    {
        /// <summary>The day on which the units were used and the party was formed.</summary>
        public long Day;
        public List<long> Used = [];
        public GuildWar.Party? Party;
        public int Seed;
        public long RestsUntil;

        /// <summary>What the player hasn't heard of or been paid yet.</summary>
        public JSON_GvGResult? Daily, Season;
        public JSON_GvGLeagueResult? League;
        public List<string> Rewards = [];
    }
}
