namespace Server.Players;

/// <summary>What belongs to no single player: guilds, chat, rooms, bosses that everybody fights. Features add sections in parts of this class.</summary>
internal sealed partial class Commons() : Holdings(Owner)
{
    /// <summary>Stands in the file where a player's id would. No player has it.</summary>
    public const long Owner = 0;

    public Single<Notes> Own { get; } = new("_notes");

    /// <summary>An id that no other common thing has.</summary>
    public long NextId() => ++Own.Change().LastId;

    public sealed class Notes
    {
        public long LastId;
        public bool HasNeighbours;

        /// <summary>How many seconds the clock that all moments here are of is ahead of universal time.</summary>
        public long Lead;
    }
}
