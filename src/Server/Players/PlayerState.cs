namespace Server.Players;

/// <summary>
/// Everything that one player has. Each property is a section: it is loaded, saved and sent by its name, so that a feature
/// adds its own with one line in a part of this class.
/// </summary>
internal sealed partial class PlayerState(long id) : Holdings(id)
{
    public Single<Json_PlayerData> Data { get; } = new("player")
    {
        Marks = static data => string.IsNullOrEmpty(data.name) ? [] : [new(BoardOfName(data.name), 0)],
        Moments =
        [
            nameof(Json_PlayerData.newgame_at), nameof(Json_Stamina.at), nameof(Json_GuerrillaShopPeriod.time_start), nameof(Json_GuerrillaShopPeriod.time_end),
            nameof(JSON_AdventureData.end_time),
        ],
    };

    public Section<Json_Unit> Units { get; } = new("units", static u => u.iid);
    public Section<Json_Item> Items { get; } = new("items", static i => i.iname);
    public Section<Json_Artifact> Artifacts { get; } = new("artifacts", static a => a.iid);
    public Section<JSON_ConceptCard> Cards { get; } = new("concept_cards", static c => c.iid);
    public Section<Json_Party> Parties { get; } = new("parties", static p => p.ptype);
    public Section<Json_Mail> Mails { get; } = new("mails", static m => m.mid) { Moments = [nameof(Json_Mail.read), nameof(Json_Mail.post_at)] };
    public Section<JSON_TrophyProgress> Trophies { get; } = new("trophyprogs", static t => t.iname);

    /// <summary>What the server notes for itself.</summary>
    public Single<Notes> Own { get; } = new("_notes") { Marks = static notes => [new(Notes.SeenLast, notes.LastDay)] };

    public Single<PaidNotes> Paid { get; } = new("_paid");

    /// <summary>Where players stand whose name begins so.</summary>
    public static string BoardOfName(string beginning) => "name/" + beginning.ToUpperInvariant();

    /// <summary>Whether the player has a unit for good; a guest doesn't count.</summary>
    public bool Owns(string unit) => Units.All.Any(own => own.iname == unit && own.rental == 0);

    /// <summary>An id that no other thing of this player has.</summary>
    public long NextId() => ++Own.Change().LastId;

    public sealed class PaidNotes
    {
        /// <summary>Days and seasons whose places were paid, the latest last.</summary>
        public string[] Places = [];
    }

    public sealed class Notes
    {
        /// <summary>The board of those who were here last.</summary>
        public const string SeenLast = "seen";

        public long LastId = 1000;

        /// <summary>The day of the last sign-in, counted from 1970.</summary>
        public long LastDay;

        /// <summary>How many days up to that one had a sign-in, without a gap.</summary>
        public int DaysInARow;

        /// <summary>The day whose tries are counted.</summary>
        public long CountedDay;

        /// <summary>The battle in which the party last stood up again.</summary>
        public long Continued;

        /// <summary>The gems that going on has cost in the present battle of a room.</summary>
        public int PaidInRoom;

        /// <summary>The gold that its hired helpers got.</summary>
        public int PaidToHelpers;

        /// <summary>Which parts of the tutorial were seen.</summary>
        public long Tutorial;

        /// <summary>The tips that were read, and the campaigns whose serial was redeemed.</summary>
        public List<string> Tips = [];
        public List<int> Serials = [];
    }
}
