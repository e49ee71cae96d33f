namespace Server.Players;

internal sealed partial class PlayerState
{
    public Section<Json_Message> Letters { get; } = new("_letters", static letter => letter.id);

    public Single<VisitNotes> Visits { get; } = new("_visits");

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
