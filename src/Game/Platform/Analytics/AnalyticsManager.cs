/*
 * Passes news of the player on to a fixed list of reporters, one after another and in list order,
 * before control returns to the caller. Set-up has two stages, startup and post-login, and a
 * shared static state lets each of them through at most once. Offer placements take the same
 * route, with callbacks handed down for the moments when something is shown or dismissed. The flow
 * node at the end lets a graph report a tagged step and then continue.
 */
namespace VIDA;

/// <summary>The one place that hears what the player does, in the game's terms. Each reporter decides what its service gets of it.</summary>
public static partial class AnalyticsManager
{
    private const bool IS_ANALYTICS_DEBUG_MODE = false, IS_ANALYTICS_REPORT_TO_DEV_OR_SHUTOFF = false;

    private static AnalyticsSetupState _analyticsSetupState;
    private static string? _lastKnownUserID;

    /// <summary>
    /// Reach compares these numbers, so a new stage needs a value that fits its place in the
    /// sequence.
    /// </summary>
    public enum AnalyticsSetupState
    {
        NONE = 0,
        STARTUP = 1,
        POSTLOGIN = 2,
    }

    public static List<AnalyticsReporterBase> analyticsReporters { get; } = [new AnalyticsReporterTapjoy(), new AnalyticsReporterAppsFlyer()];

    public static string? LastKnownSessionIDOfShownOfferwall { get; set; }

    /// <summary>
    /// Read from the environment at each use; an unset variable gives an empty string, not null.
    /// </summary>
    private static string GCM_SENDER_ID => Environment.GetEnvironmentVariable("TESSARIL_PUSH_SENDER") ?? "";

    public static void StartupSetup()
    {
        // Reach moves the state as well as testing it, so it runs before anything is told, and a
        // second call ends here.
        if (!Reach(AnalyticsSetupState.STARTUP)) return;
        DebugUtility.LogWarning("[Analytics] Startup setup");
        // To have no service for push messages is the rule on a desktop, and no error.
        if (GameUtility.FirebaseInitialized) Tell(static reporter => reporter.OnFirebaseInitialize());
        Tell(static reporter => reporter.StartupSetup(GCM_SENDER_ID, IS_ANALYTICS_DEBUG_MODE, IS_ANALYTICS_REPORT_TO_DEV_OR_SHUTOFF));
    }

    public static void PostLoginSetup(string? inUserID, bool inIsPayingPlayer)
    {
        // A jump from NONE to POSTLOGIN is accepted, as 0 is below 2. A later StartupSetup is then
        // refused, as 2 is not below 1.
        if (!Reach(AnalyticsSetupState.POSTLOGIN)) return;
        // An empty ID keeps the last known one, but the reporters still get the ID as it was
        // passed.
        if (!string.IsNullOrEmpty(inUserID)) _lastKnownUserID = inUserID;
        Tell(reporter => reporter.PostLoginSetup(inUserID, inIsPayingPlayer));
    }

    public static void RestartSDK() => Tell(static reporter => reporter.RestartSDK());

    public static void StopSDK() => Tell(static reporter => reporter.StopSDK());

    public static void OnApplicationFocus(bool inIsFocus) => Tell(reporter => reporter.OnApplicationFocus(inIsFocus));

    public static void AddPlacementFlow(Action<string> handler) => Tell(reporter => reporter.AddPlacementFlow(handler));

    public static void RemovePlacementFlow(Action<string> handler) => Tell(reporter => reporter.RemovePlacementFlow(handler));

    public static void AttemptToShowPlacement(string inMileStoneName, string? inNetworkSessionID, Action? shown, Action? dismissed)
    {
        DebugUtility.LogWarning($"[Analytics][AnalyticsManager] Milestone: {inMileStoneName} activated");
        // Stored before the reporters are told, so a callback that runs at once already finds this
        // session.
        LastKnownSessionIDOfShownOfferwall = inNetworkSessionID;
        Tell(reporter => reporter.AttemptToShowPlacement(inMileStoneName, shown, dismissed));
    }

    /// <summary>
    /// Stops at the first reporter that says yes.
    /// </summary>
    public static bool HasOfferwallToShow() => analyticsReporters.Exists(static reporter => reporter.HasOfferwallToShow());

    private static void Tell(Action<AnalyticsReporterBase> news) => analyticsReporters.ForEach(news);

    /// <summary>The set-up only ever goes forward.</summary>
    private static bool Reach(AnalyticsSetupState state)
    {
        // Equal counts as too late: STARTUP asked for while in STARTUP is refused, and the state
        // stays as it was.
        if (_analyticsSetupState >= state)
        {
            DebugUtility.LogWarning("[Analytics] Invalid setup attempt when state is: " + _analyticsSetupState);
            return false;
        }
        _analyticsSetupState = state;
        return true;
    }
}

/// <summary>Reports that a named step has happened.</summary>
[NodeType("Analytics/AnalyticsTracker", DefaultNodeColor)]
[Pin(10, "Input", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_AnalyticsTracker : FlowNode
{
    public string _trackingTag = "";

    public override void OnActivate(int pinID)
    {
        DebugUtility.LogWarning(
            $"[Analytics] FlownodeAnalyticsTracker\nObjectName:   {GameObject.Name}\nSceneName:    {SceneManager.ActiveScene}\nTrackingName: {_trackingTag}");
        AnalyticsManager.TrackAnalyticsEvent(_trackingTag);
        ActivateOutputLinks(1);
    }
}
