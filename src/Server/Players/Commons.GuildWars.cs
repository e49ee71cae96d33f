namespace Server.Players;

internal sealed partial class Commons
{
    public Section<GuildWar> GuildWars { get; } = new("_guild_wars", static war => war.Id) { Moments = [nameof(GuildWar.Place.Since), nameof(GuildWar.Place.DeclaredAt)] };
}

/// <summary>A group of guilds on one map for one season.</summary>
internal sealed class GuildWar
{
    public long Id;
    public int Period;

    /// <summary>The moment up to which the days have been played out.</summary>
    public long At;

    /// <summary>The last hour that brought points.</summary>
    public long ScoredAt;
    public bool IsOver;
    public List<Side> Sides = [];
    public List<Place> Places = [];

    /// <summary>For each player, the parties beaten in attack and on guard.</summary>
    public Dictionary<long, int> Attacks = [], Defences = [];

    public sealed class Side
    {
        public long Guild, DeclaredAt;
        public int Points, Declared;

        /// <summary>As they stood at the last half time.</summary>
        public int HalfTime;
    }

    /// <summary>A holder or attacker of 0 is nobody.</summary>
    public sealed class Place
    {
        public int Id;
        public long Holder, Attacker, Since;

        /// <summary>When the attacker announced itself. Its first battle has to wait a while from then on.</summary>
        public long DeclaredAt;

        /// <summary>Today's beaten guards, and the parties that the guards have beaten.</summary>
        public int Beaten, Repelled;
        public List<Party> Guards = [];
    }

    /// <summary>Artifacts, cards and runes.</summary>
    public sealed class Gear
    {
        public List<long> Artifacts = [], Cards = [], Runes = [];

        /// <summary>The same and what some units wear.</summary>
        public Gear With(IEnumerable<Json_Unit> units)
        {
            var all = units.ToList();
            return new Gear
            {
                Artifacts = [.. Artifacts.Union(all.SelectMany(static unit => Array.Find(unit.jobs ?? [], job => job.iid == unit.select?.job)?.select?.artifacts ?? []).Where(static id => id != 0))],
                Cards = [.. Cards.Union(all.SelectMany(static unit => unit.concept_cards ?? []).Where(static card => card is { iid: not 0 }).Select(static card => card.iid))],
                Runes = [.. Runes.Union(all.SelectMany(static unit => unit.runes ?? []).Where(static rune => rune is { iid: not 0 }).Select(static rune => rune.iid))],
            };
        }
    }

    /// <summary>Units as they were when they were sent out. Those who fall are struck off.</summary>
    public sealed class Party
    {
        public int Id, Wins;

        /// <summary>0 for the wardens of a place that no guild holds.</summary>
        public long Player;

        /// <summary>Its units stand in the tables, whose number is all that clients need to know.</summary>
        public bool IsNpc;
        public JSON_GvGPartyUnit[] Units = [];
    }
}

internal sealed partial class PlayerState
{
    public Single<WarNotes> AtWar { get; } = new("_guild_war") { Moments = [nameof(WarNotes.RestsUntil)] };

    public sealed class WarNotes
    {
        /// <summary>The day on which the units were used and the party was formed.</summary>
        public long Day;
        public List<long> Used = [];
        public GuildWar.Gear Gear = new();
        public GuildWar.Party? Party;
        public int Seed;
        public long RestsUntil;

        /// <summary>What the player hasn't heard of or been paid yet.</summary>
        public JSON_GvGResult? Daily, Season;
        public JSON_GvGLeagueResult? League;
        public List<string> Rewards = [];

        /// <summary>Of the prepared teams that have one, by their numbers.</summary>
        public Dictionary<int, string> TeamNames = [];
    }
}
