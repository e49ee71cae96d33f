namespace VIDA;

// Stands in for parts that are still being written. Real ones take over by themselves; then a line here goes.
internal static class PendingForMissions
{
    extension(GameManager hub)
    {
        public bool ExistsOpenVersusTower(string? towerID) => false;
    }
}
