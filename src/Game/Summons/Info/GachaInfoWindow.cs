/*
 * Switches one web window between the pages about a summon. The setup pin reads the base address,
 * shows the tabs that apply and settles InitTab; SetTab then leaves the address for the web window
 * to pick up. Later tab pins go through SetTab too, and also make the web window load again.
 * SetTab relies on the base address from Setup, so setup has to come first.
 */
namespace VIDA;

/// <summary>The pages about the open tab's summon as tabs of one window. It opens on whom the summon features, if there is anybody.</summary>
[NodeType("UI/Gacha/GachaInfoWindow", DefaultNodeColor)]
[Pin(PIN_IN_SETUP_URL, "Setup", PinTypes.Input, PIN_IN_SETUP_URL)]
[Pin(PIN_IN_TAB_WEBVIEW, "TabSelect Detail", PinTypes.Input, PIN_IN_TAB_WEBVIEW)]
[Pin(PIN_IN_TAB_RATEVIEW, "TabSelect Rate", PinTypes.Input, PIN_IN_TAB_RATEVIEW)]
[Pin(PIN_IN_TAB_PICKUPVIEW, "TabSelect Pickup", PinTypes.Input, PIN_IN_TAB_PICKUPVIEW)]
public class GachaInfoWindow : FlowNodePersistent
{
    public const int PIN_IN_SETUP_URL = 10, PIN_IN_TAB_WEBVIEW = 100, PIN_IN_TAB_RATEVIEW = 110, PIN_IN_TAB_PICKUPVIEW = 120;

    public string url_prefix = GachaPages.Chances, url_pickup_prefix = GachaPages.Featured;
    public SharedWebWindow? m_Target;
    public Toggle? DetailTab, RateTab, PickupTab;

    /// <summary>With NONE the window chooses.</summary>
    public Tab InitTab;

    private Tab m_Tab;
    private string m_BaseURL = "";

    public enum Tab : byte
    {
        NONE = 0,
        DETAIL = 1,
        RATE = 2,
        PICKUP = 3,
    }

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_SETUP_URL)
        {
            Setup();
            // Has to follow Setup, which fills in both the base address and, where it was NONE,
            // InitTab.
            SetTab(InitTab);
        }
        else if (pinID is PIN_IN_TAB_WEBVIEW or PIN_IN_TAB_RATEVIEW or PIN_IN_TAB_PICKUPVIEW)
        {
            // The last arm can only be the pickup pin, because the condition above lets no other
            // through.
            SetTab(pinID switch { PIN_IN_TAB_WEBVIEW => Tab.DETAIL, PIN_IN_TAB_RATEVIEW => Tab.RATE, _ => Tab.PICKUP });
            m_Target.OrNull()?.UpdateWebView(reopen: true);
        }
    }

    /// <returns>Whether another tab than before is open.</returns>
    public bool SetTab(Tab tab)
    {
        // A page that has been shown has used its address up, so the same tab needs it again.
        if (tab != Tab.NONE) GachaPages.Choose(m_BaseURL, tab switch { Tab.RATE => url_prefix, Tab.PICKUP => url_pickup_prefix, _ => "" });
        if (tab == Tab.DETAIL) FlowNode_Variable.Set(SharedWebWindow.SummonNewsVariable, bool.TrueString);
        bool changed = tab != m_Tab;
        m_Tab = tab;
        return changed;
    }

    protected override void Awake()
    {
        base.Awake();
        GameUtility.SetGameObjectActive(RateTab, false);
        GameUtility.SetGameObjectActive(PickupTab, false);
    }

    /// <summary>
    /// Closes nothing itself but raises a button event for the flow graph to answer.
    /// </summary>
    private void OnClose(GameObject? page) => ButtonEvent.Invoke("GACHAINFO_BTN_CLOSE", this);

    private void Setup()
    {
        m_Target.OrNull()?.SetClose(OnClose, m_Target!.Target.OrNull()?.Btn_Close);
        m_BaseURL = GachaPages.Base;
        // Without an open summon InitTab may stay NONE, and SetTab then chooses no page.
        if (GachaPages.Shown is not { } gacha) return;
        GameUtility.SetGameObjectActive(RateTab, gacha.is_rate_view);
        GameUtility.SetGameObjectActive(PickupTab, gacha.IsPickupView);
        // Written back into the field because OnActivate passes InitTab to SetTab next. A tab set
        // beforehand is kept.
        if (InitTab == Tab.NONE) InitTab = gacha.IsPickupView ? Tab.PICKUP : Tab.DETAIL;
        (InitTab switch { Tab.RATE => RateTab, Tab.PICKUP => PickupTab, _ => DetailTab }).OrNull()?.IsOn = true;
    }
}
