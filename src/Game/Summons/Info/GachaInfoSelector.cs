/*
 * Turns button pins into the address of the page to show next. The setup pin must come first,
 * since it stores the base address and decides which buttons appear; each select pin then joins a
 * suffix to that base, leaves the result in GachaPages and fires the output.
 */
namespace VIDA;

/// <summary>Offers those pages about the open tab's summon that there are, each behind a button.</summary>
[NodeType("UI/Gacha/GachaInfoSelector", DefaultNodeColor)]
[Pin(PIN_IN_SETUP_URL, "Setup", PinTypes.Input, PIN_IN_SETUP_URL)]
[Pin(PIN_IN_SELECT_DETAIL, "Select Detail", PinTypes.Input, PIN_IN_SELECT_DETAIL)]
[Pin(PIN_IN_SELECT_RATE, "Select Rate", PinTypes.Input, PIN_IN_SELECT_RATE)]
[Pin(PIN_IN_SELECT_PICKUP, "Select Pickup", PinTypes.Input, PIN_IN_SELECT_PICKUP)]
[Pin(PIN_OT_SELECTED, "Selected", PinTypes.Output, PIN_OT_SELECTED)]
public class GachaInfoSelector : FlowNodePersistent
{
    public const int PIN_IN_SETUP_URL = 100, PIN_IN_SELECT_DETAIL = 110, PIN_IN_SELECT_RATE = 120, PIN_IN_SELECT_PICKUP = 130, PIN_OT_SELECTED = 200;

    /// <summary>Takes the place of the summon's own address.</summary>
    public string url = "";
    public string url_prefix = GachaPages.Chances, url_pickup_prefix = GachaPages.Featured;
    public GameObject? RateButton;
    public Button? PickupButton;

    private string m_BaseURL = "";

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_SETUP_URL) Setup();
        // An empty suffix is a real choice, the story page, while null marks a pin that selects
        // nothing. The setup pin therefore ends at the check below and does not fire the output.
        string? suffix = pinID switch { PIN_IN_SELECT_DETAIL => "", PIN_IN_SELECT_RATE => url_prefix, PIN_IN_SELECT_PICKUP => url_pickup_prefix, _ => null };
        if (suffix is null) return;
        GachaPages.Choose(m_BaseURL, suffix);
        ActivateOutputLinks(PIN_OT_SELECTED);
    }

    protected override void Awake()
    {
        base.Awake();
        GameUtility.SetGameObjectActive(RateButton, false);
        GameUtility.SetGameObjectActive(PickupButton, false);
    }

    private void Setup()
    {
        m_BaseURL = url != "" ? url : GachaPages.Base;
        // With no summon open the pattern fails on null, and the button is hidden.
        GameUtility.SetGameObjectActive(RateButton, GachaPages.Shown is { is_rate_view: true });
        GameUtility.SetGameObjectActive(PickupButton, GachaPages.Shown is { IsPickupView: true });
    }
}
