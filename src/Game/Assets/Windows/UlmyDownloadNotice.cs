/*
 * Lets the flow go on only when the player has ticked the agreement. Awake asks GameManager
 * whether the terms are already accepted: if so it ticks the toggle, otherwise it prepares the
 * links and listens to label and toggle. Each outcome leaves through an output pin, and a later
 * Check input is answered from the toggle alone.
 */
namespace VIDA;

/// <summary>Asks the player to accept the terms before the first download.</summary>
[NodeType("UI/DownloadNotice", DefaultNodeColor)]
[Pin(PIN_INPUT, "Check", PinTypes.Input, 0)]
[Pin(PIN_PASS, "Pass", PinTypes.Output, 10)]
[Pin(PIN_FAIL, "Fail", PinTypes.Output, 20)]
[Pin(PIN_AGREE_TRUE, "Agree True", PinTypes.Output, 30)]
[Pin(PIN_AGREE_FALSE, "Agree False", PinTypes.Output, 40)]
[Pin(PIN_TERMS, "Terms", PinTypes.Output, 101)]
[Pin(PIN_PRIVACY_POLICY, "Privacy Policy", PinTypes.Output, 102)]
public class UlmyDownloadNotice : FlowNode
{
    public const int PIN_INPUT = 0, PIN_PASS = 10, PIN_FAIL = 20, PIN_AGREE_TRUE = 30, PIN_AGREE_FALSE = 40, PIN_TERMS = 101, PIN_PRIVACY_POLICY = 102;
    private const string TERMS = "terms", PRIVACY_POLICY = "privacy";

    public Toggle? m_agreeToggle;
    public LinkLabel? m_termsText;
    public Color m_linkColor;
    public string m_termsVer = "";

    public static string ColorToHex(Color color)
    {
        // Alpha is left out, and fractions are cut off: red 1, green 0.5 and blue 0 give #FF7F00,
        // as 127.5 becomes 127.
        return $"#{Part(color.R):X2}{Part(color.G):X2}{Part(color.B):X2}";

        static int Part(float value) => (int)(Math.Clamp(value, 0, 1) * 255);
    }

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT) return;
        // A missing toggle counts as not agreed.
        if (m_agreeToggle.OrNull()?.IsOn != true)
        {
            ActivateOutputLinks(PIN_FAIL);
            return;
        }
        ActivateOutputLinks(PIN_PASS);
        BackgroundDownloader.Instance.IsEnabled = false;
    }

    public void OnClickLinkedText(string name)
    {
        if (name == TERMS) ActivateOutputLinks(PIN_TERMS);
        else if (name == PRIVACY_POLICY) ActivateOutputLinks(PIN_PRIVACY_POLICY);
    }

    public void OnToggleValueChanged(bool isOn)
    {
        // Taking the tick away activates nothing; the next Check simply fails.
        if (isOn) ActivateOutputLinks(PIN_AGREE_TRUE);
    }

    protected override void Awake()
    {
        base.Awake();
        // The version has to be set before the agreement is asked about.
        GameManager.Instance.SetTermsVersion(m_termsVer);
        if (GameManager.Instance.IsAgreeTermsOfUse())
        {
            // Nothing listens to the toggle yet, so OnToggleValueChanged doesn't run and Agree
            // True is activated just once, below.
            if (m_agreeToggle) m_agreeToggle!.IsOn = true;
            ActivateOutputLinks(PIN_AGREE_TRUE);
            return;
        }
        ActivateOutputLinks(PIN_AGREE_FALSE);
        if (m_termsText)
        {
            // The label's own text is the key, so it must be read before it is replaced. The two
            // names passed in are those that OnClickLinkedText compares with.
            m_termsText!.Text = LocalizedText.Get(m_termsText.Text, TERMS, PRIVACY_POLICY, ColorToHex(m_linkColor));
            m_termsText.LinkClicked.Add(OnClickLinkedText);
        }
        if (m_agreeToggle) m_agreeToggle!.Changed.Add(OnToggleValueChanged);
    }

    protected override void OnDestroy()
    {
        if (m_termsText) m_termsText!.LinkClicked.Remove(OnClickLinkedText);
        base.OnDestroy();
    }
}
