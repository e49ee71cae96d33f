/*
 * Sends game events to a replaceable attribution service and asks the player for consent to it.
 * Startup creates one host object and remembers the debug flag; the login then initializes the
 * service through that host and hands over the user ID. Events become a name with text facts,
 * whichever Track method they come from. The player's stored option decides whether the service
 * runs, and it is read again on restart and stop. The popup only turns buttons and links into
 * output pins, and leaves storing the answer to the graph.
 */
using System.Globalization;

namespace VIDA;

/// <summary>A service that tells which advertisement brought a player. A desktop has none, so nothing leaves it.</summary>
public class Attribution
{
    /// <summary>
    /// The default instance has empty methods, so callers need no null check; a platform with a
    /// real service assigns its own subclass.
    /// </summary>
    public static Attribution Service { get; set; } = new();

    /// <param name="listener">Hears which advertisement it was.</param>
    public virtual void Initialize(string developerKey, bool debug, AppsFlyerObjectScript? listener) { }

    /// <summary>It sends only while it runs.</summary>
    public virtual void SetRunning(bool running) { }

    public virtual void SetCustomerUserId(string? id) { }
    public virtual void SetCurrencyCode(string code) { }
    public virtual void SendEvent(string name, Dictionary<string, string?> facts) { }
}

/// <summary>Feeds that service with steps, levels, purchases and summons, and runs it only while the player allows it.</summary>
public class AnalyticsReporterAppsFlyer : AnalyticsReporterBase
{
    private const string Prefix = "[Analytics][AppsFlyer] ";

    /// <summary>
    /// Static, so all instances of this reporter share one host object.
    /// </summary>
    private static AppsFlyerObjectScript? host;

    /// <summary>
    /// Set at startup and read again at login and for each report, so StartupSetup has to come
    /// first.
    /// </summary>
    private bool _isAnalyticsDebugMode;

    private static string APPSFLYER_DASHBOARD_DEV_KEY => Environment.GetEnvironmentVariable("TESSARIL_ATTRIBUTION_KEY") ?? "";
    private static string APPSFLYER_ANDROID_APP_ID => Hostprobe.App.GetBundleIdentifier();

    public override void StartupSetup(string inGCMID, bool inIsAnalyticsDebugMode, bool inIsAnalyticsReportToDev)
    {
        _isAnalyticsDebugMode = inIsAnalyticsDebugMode;
        DebugUtility.LogWarning(Prefix + "Initial set up for the startup " + Mode(inIsAnalyticsDebugMode, inIsAnalyticsReportToDev));
        SetupAppsFlyer();
    }

    public override void PostLoginSetup(string? inUserID, bool inIsPayingPlayer)
    {
        // Initializes the service before the next line gives it the user ID.
        SetupAppsFlyerAndroid(APPSFLYER_ANDROID_APP_ID);
        Attribution.Service.SetCustomerUserId(inUserID);
    }

    /// <summary>
    /// Does the same as StopSDK: the option as it stands at the call decides, so it must be changed
    /// before either is called.
    /// </summary>
    public override void RestartSDK() => SetTracking();

    public override void StopSDK() => SetTracking();

    public override void TrackEvent(string inEventName, Dictionary<string, object> inTrackInfo) =>
        AppsFlyerReport(inEventName, [.. inTrackInfo.Select(static fact => (fact.Key, (object?)fact.Value))]);

    public override void TrackLevelUpEvent(int inCurrentLevel) => AppsFlyerReport("level_achieved", ("level_achieved", inCurrentLevel));

    public override void TrackPurchaseEvent(string inProductID, string inCurrencyCode, double inPrice)
    {
        Attribution.Service.SetCurrencyCode("USD");
        AppsFlyerReport("purchase", ("product_id", inProductID), ("af_currency", inCurrencyCode), ("af_revenue", inPrice));
    }

    public override void TrackSummonData(string? inSummonMainType, string inSummonSubType, string? inCurrencyUsed, int inCurrencyAmount, string? inGateID,
        int inStepID, string inStepRewardID, int inStepRewardAmount) =>
        AppsFlyerReport("summon", ("main_type", inSummonMainType), ("sub_type", inSummonSubType), ("currency_used", inCurrencyUsed),
            ("currency_amount", inCurrencyAmount), ("gate_id", inGateID), ("step_id", inStepID), ("step_reward_id", inStepRewardID),
            ("step_reward_amount", inStepRewardAmount));

    private static void SetupAppsFlyer()
    {
        // A repeated startup keeps the host that is already there.
        if (host) return;
        DebugUtility.LogWarning(Prefix + "Creating Object");
        host = new GameObject("AppsFlyerObject").Add<AppsFlyerObjectScript>();
        Objects.Keep(host.GameObject);
    }

    private void SetupAppsFlyerAndroid(string inAndroidAppID)
    {
        // Read once and passed down; a later change of the option reaches the service only through
        // SetTracking.
        bool allowed = GameUtility.Config_ToggleAllowAFDataCollection.Value;
        DebugUtility.LogWarning($"{Prefix}Setup at [{Clock.Now}], opted in: {allowed}");
        // Asking for conversion data makes the host itself the listener that the service reports
        // back to. Without a host, made at startup, there is only an error in the log and no
        // initialization.
        if (host.OrNull() is { } found) found.StartSetup(APPSFLYER_DASHBOARD_DEV_KEY, inAndroidAppID, _isAnalyticsDebugMode, conversionData: true, allowed);
        else DebugUtility.LogError(Prefix + "Setup object is null");
    }

    /// <summary>
    /// Does nothing while there is no host, as before startup.
    /// </summary>
    private static void SetTracking() => host.OrNull()?.SetTracking(GameUtility.Config_ToggleAllowAFDataCollection.Value);

    private void AppsFlyerReport(string name, params (string Key, object? Value)[] facts)
    {
        // The debug mode adds a log entry; the event is sent in either mode.
        if (_isAnalyticsDebugMode) DebugUtility.LogWarning($"{Prefix}Reporting\n{name}\n{string.Join(", ", facts)}");
        // The invariant culture keeps a price of 4.99 as "4.99" where the system writes decimal
        // commas. A null value becomes an empty string, and a key given twice makes ToDictionary
        // throw.
        Attribution.Service.SendEvent(name, facts.ToDictionary(static fact => fact.Key, static fact => Convert.ToString(fact.Value, CultureInfo.InvariantCulture)));
    }
}

/// <summary>Asks whether others may count what the player does. The graph keeps the answer, and opens the pages that its two links name.</summary>
[Pin(PIN_AGREE, "Agree", PinTypes.Input)]
[Pin(PIN_DISAGREE, "Disagree", PinTypes.Input)]
[Pin(PIN_AGREE_TRUE, "Agree True", PinTypes.Output)]
[Pin(PIN_AGREE_FALSE, "Agree False", PinTypes.Output)]
[Pin(PIN_TERMS, "Terms", PinTypes.Output)]
[Pin(PIN_PRIVACY_POLICY, "Privacy Policy", PinTypes.Output)]
public class UlmyAFCompliancePopup : Screen
{
    public const int PIN_AGREE = 0, PIN_DISAGREE = 1, PIN_AGREE_TRUE = 30, PIN_AGREE_FALSE = 40, PIN_TERMS = 101, PIN_PRIVACY_POLICY = 102;
    public const string TERMS = "terms", PRIVACY_POLICY = "privacy";

    /// <summary>It begins with the key of its text.</summary>
    public Label? m_termsText;
    public Color m_linkColor;

    /// <summary>
    /// Leaves out the alpha part. A colour of 1, 0.5, 0 gives #FF7F00, since 0.5 * 255 = 127.5 is
    /// cut to 127, which is 7F.
    /// </summary>
    public static string ColorToHex(Color c) => $"#{Byte(c.R):X2}{Byte(c.G):X2}{Byte(c.B):X2}";

    public override void Activated(int pinID)
    {
        if (pinID is PIN_AGREE or PIN_DISAGREE) Fire(pinID == PIN_AGREE ? PIN_AGREE_TRUE : PIN_AGREE_FALSE);
    }

    public void OnClickLinkedText(string value)
    {
        // The value must equal one of the two link names that Awake puts into the text; other
        // links are ignored.
        if (value is TERMS or PRIVACY_POLICY) Fire(value == TERMS ? PIN_TERMS : PIN_PRIVACY_POLICY);
    }

    protected override void Awake()
    {
        if (m_termsText.OrNull() is not { } terms) return;
        // The label's text serves as the key and is then overwritten by the result, so a second
        // run would look up the finished text instead of the key.
        terms.Text = LocalizedText.Get(terms.Text, TERMS, PRIVACY_POLICY, ColorToHex(m_linkColor));
        terms.GameObject.RequireComponent<LinkedText>().Followed.Add(OnClickLinkedText);
    }

    /// <summary>
    /// Clamping first keeps each part within two hex digits, even for a colour brighter than 1.
    /// </summary>
    private static int Byte(float part) => (int)(Math.Clamp(part, 0, 1) * 255);
}
