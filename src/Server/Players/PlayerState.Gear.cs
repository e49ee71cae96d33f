namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<ForgeNotes> Forge { get; } = new("_forge");

    public sealed class ForgeNotes
    {
        public bool WasGreeted;
    }
}
