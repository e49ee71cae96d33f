/*
 * Turns moments of a session into event names and hands each to TrackAnalyticsEvent.
 */
namespace VIDA;

// The course of a session, as events.
public static partial class AnalyticsManager
{
    public static void StartupSetup() => TrackAnalyticsEvent("startup");

    public static void PostLoginSetup(string? deviceId, bool hasPaid) => TrackAnalyticsEvent(hasPaid ? "login_payer" : "login");

    public static void OnApplicationFocus(bool focused) => TrackAnalyticsEvent(focused ? "focus_gained" : "focus_lost");

    /// <summary>
    /// Both levels go into the name: 4 and 5 give "level_4_to_5".
    /// </summary>
    public static void TrackPlayerLevelUp(int before, int now) => TrackAnalyticsEvent($"level_{before}_to_{now}");
}
