namespace Server.Players;

internal sealed partial class PlayerState
{
    public Section<Json_Message> Letters { get; } = new("_letters", static letter => letter.id) { Moments = [nameof(Json_Message.expired_at)] };

    /// <summary>Letters and things whose time was over, by a clock that may have been wrong.</summary>
    public Section<LapsedThing> Lapsed { get; } = new("_lapsed", static lapsed => lapsed.Id) { Moments = [nameof(Json_Mail.post_at)] };

    public Single<VisitNotes> Visits { get; } = new("_visits");

    public sealed class LapsedThing
    {
        public long Id;

        /// <summary>The day on which it was taken away.</summary>
        public long Day;

        /// <summary>The last moment at which it was good.</summary>
        public long Until;

        /// <summary>Only older games took letters away.</summary>
        public Json_Mail? Letter;
        public Json_Item? Thing;

        /// <summary>What the player got for it.</summary>
        public int Gems;
    }

    /// <summary>On which days the player came.</summary>
    public sealed class VisitNotes
    {
        public int Days;

        /// <summary>How many days lay between the last two days of coming.</summary>
        public int Away;

        /// <summary>Months since the year 0; the days and recoveries below are of that one.</summary>
        public int Month;
        public int[] DaysOfMonth = [];
        public int Recovered;

        /// <summary>Visits in this month's festival.</summary>
        public int Festive;

        /// <summary>Today's presents were given and have not been shown.</summary>
        public bool Untold;
    }
}
