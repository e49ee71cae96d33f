namespace Server.Players;

internal sealed partial class PlayerState
{
    public Section<CrewClimb> CrewClimbs { get; } = new("_crew_climbs", static climb => climb.Tower);

    /// <summary>How far the player has come in a tower for several crews.</summary>
    public sealed class CrewClimb
    {
        public string Tower = "";

        /// <summary>The month of the climb, counted from the year 0.</summary>
        public int Month;

        /// <summary>The highest floor that is won or skipped, this month and ever.</summary>
        public int Floor, Best;

        /// <summary>How often each floor was won this month.</summary>
        public int[] Wins = [];
    }
}
