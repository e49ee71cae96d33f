namespace VIDA;

/// <summary>Hands what the player does to services that count it. None is registered.</summary>
public static partial class AnalyticsManager
{
    public static void TrackAnalyticsEvent(string name)
    {
    }

    public static void RestartSDK()
    {
    }

    public static void StopSDK()
    {
    }
}
