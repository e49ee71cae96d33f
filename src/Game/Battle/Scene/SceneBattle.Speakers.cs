namespace VIDA;

/// <summary>Nobody speaks for two yet. The scene's own members take over by themselves.</summary>
internal static class PendingSpeakers
{
    extension(SceneBattle battle)
    {
        public Unit? CollaboMainUnit => null;
        public Unit? CollaboSubUnit => null;
    }
}
