namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<Collected> Collection { get; } = new("_collection");

    public sealed class Collected
    {
        /// <summary>Things that the gallery has shown as the player's.</summary>
        public List<string> Shown = [];

        /// <summary>The pieces on the player's own list in the jukebox, in their order.</summary>
        public List<string> PlayList = [];

        /// <summary>The looks back whose present was sent.</summary>
        public List<string> Reviews = [];
        public bool HasRated;
    }
}
