namespace VIDA;

/// <summary>Keeps whether the player lets others count what they do.</summary>
[NodeType("System/SetThirdPartyDataCollectionPref", DefaultNodeColor)]
[Pin(100, "Opt-In", PinTypes.Input)]
[Pin(101, "Opt-Out", PinTypes.Input)]
[Pin(1, "Out", PinTypes.Output)]
public class FlowNode_SetThirdPartyDataCollectionPref : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID is 100 or 101) GameUtility.Config_ToggleAllowAFDataCollection.Value = pinID == 100;
        GameUtility.Config_SeenTitleAFTrackingPopup.Value = true;
        Enabled = false;
        ActivateOutputLinks(1);
    }
}

/// <summary>Shows that choice in the options. A change counts at once.</summary>
public class UlmyDataCollectionOption : Component
{
    public Button? optInButton;
    public Button? optOutButton;
    public ImageArray? optInToggle;
    public ImageArray? optOutToggle;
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
