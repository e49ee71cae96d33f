namespace VIDA;

// Stands in for parts that are still being written. Real ones take over by themselves; then a line here goes.
internal static class PendingForMissions
{
    extension(GameManager hub)
    {
        public bool ExistsOpenVersusTower(string? towerID) => false;

        /// <summary>Nobody keeps offers yet, and the server makes none.</summary>
        public void Deserialize(Json_HotDealInfo[]? deals, bool is_refresh)
        {
            if (deals is { Length: > 0 }) throw new NotImplementedException();
        }
    }
}
