namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<Collected> Collection { get; } = new("_collection");

    public sealed class Collected
    {
        /// <summary>Artifacts and cards that the player had once.</summary>
        public List<string> Gone = [];

        /// <summary>The pieces on the player's own list in the jukebox, in their order.</summary>
        public List<string> PlayList = [];

        /// <summary>The looks back whose present was sent.</summary>
        public List<string> Reviews = [];
        public bool HasRated;

        /// <summary>From when on the player's street has another present.</summary>
        public long NextAreaGift;

        /// <summary>How often each quest's scenes were watched again.</summary>
        public Dictionary<string, int> Watched = [];
    }
}
