namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<ShardNotes> Shards { get; } = new("_shards");

    /// <summary>What the player bought at the shard stall since it last opened anew.</summary>
    public sealed class ShardNotes
    {
        public string Opening = "";
        public Dictionary<string, int> Bought = [];
    }
}
