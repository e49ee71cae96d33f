/*
 * Stores the player's answer on data collection and applies it to the analytics SDK. The flow node
 * only writes the preference. The options component reads that preference, paints its buttons and
 * toggles from it, and starts or stops the SDK when the value differs from the one it last
 * applied, so in this code the SDK follows a change only once SetButtons runs.
 */
namespace VIDA;

/// <summary>Keeps whether the player lets others count what they do.</summary>
[NodeType("System/SetThirdPartyDataCollectionPref", DefaultNodeColor)]
[Pin(PIN_IN_OPT_IN, "Opt-In", PinTypes.Input)]
[Pin(PIN_IN_OPT_OUT, "Opt-Out", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output)]
public class FlowNode_SetThirdPartyDataCollectionPref : FlowNode
{
    public const int PIN_IN_OPT_IN = 100, PIN_IN_OPT_OUT = 101, PIN_OUT_DONE = 1;

    public override void OnActivate(int pinID)
    {
        // Pin 100 stores true and pin 101 stores false; another pin leaves the choice alone but
        // still marks the popup as seen.
        if (pinID is PIN_IN_OPT_IN or PIN_IN_OPT_OUT) GameUtility.Config_ToggleAllowAFDataCollection.Value = pinID == PIN_IN_OPT_IN;
        GameUtility.Config_SeenTitleAFTrackingPopup.Value = true;
        Enabled = false;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

/// <summary>Shows that choice in the options. A change counts at once.</summary>
public class UlmyDataCollectionOption : Component
{
    public Button? optInButton;
    public Button? optOutButton;
    public ImageArray? optInToggle;
    public ImageArray? optOutToggle;
    /// <summary>
    /// The value applied last. It starts as false, so a first call with consent restarts the SDK,
    /// while one without consent returns before StopSDK.
    /// </summary>
    private bool prevTrackingValue;

    public void SetButtons()
    {
        bool allowed = GameUtility.Config_ToggleAllowAFDataCollection;
        if (optInButton) optInButton!.Interactable = !allowed;
        if (optOutButton) optOutButton!.Interactable = allowed;
        if (optInToggle) optInToggle!.ImageIndex = allowed ? 0 : 1;
        if (optOutToggle) optOutToggle!.ImageIndex = allowed ? 1 : 0;
        if (allowed == prevTrackingValue) return;
        prevTrackingValue = allowed;
        if (allowed) AnalyticsManager.RestartSDK();
        else AnalyticsManager.StopSDK();
    }

    protected override void Start() => SetButtons();
}
