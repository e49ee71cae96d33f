// Stands in for parts that are still being written. Real ones take over by themselves; then a line here goes.
namespace VIDA
{
    internal static class PendingForStart
    {
        extension(GameManager hub)
        {
            public string? BattleVersion { get => null; set { } }
        }

        extension(PhotonManager room)
        {
            public void Disconnect() { }
        }
    }
}
