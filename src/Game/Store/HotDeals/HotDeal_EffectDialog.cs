/*
 * Shows an offer's speech and tells the flow which effects to play. HotDeal_Dialog hands over the
 * message and two flags through SetUp, and they wait here until the start pin asks for them. If
 * start comes before SetUp, both flags are still false.
 */
namespace VIDA;

/// <summary>An offer's own part of the dialog.</summary>
[Pin(PIN_IN_START, "Start", PinTypes.Input, 0), Pin(PIN_OUT_FIRST_VIEW, "FirstView", PinTypes.Output, 10), Pin(PIN_OUT_NOT_FIRST_VIEW, "NotFirstView", PinTypes.Output, 11)]
[Pin(PIN_OUT_GENERATED, "Generate", PinTypes.Output, 20), Pin(PIN_OUT_NOT_GENERATED, "NotGenerate", PinTypes.Output, 21)]
public class HotDeal_EffectDialog : ShopPanel
{
    public const int PIN_IN_START = 0;
    public const int PIN_OUT_FIRST_VIEW = 10, PIN_OUT_NOT_FIRST_VIEW = 11, PIN_OUT_GENERATED = 20, PIN_OUT_NOT_GENERATED = 21;

    public Label? m_Message;

    private bool m_IsPlayFirstViewEffect, m_IsPlayGenerateEffect;

    public void SetUp(string message, bool isFirstView, bool isGenerated)
    {
        (m_IsPlayFirstViewEffect, m_IsPlayGenerateEffect) = (isFirstView, isGenerated);
        GameUtility.SetText(m_Message, message);
    }

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        // Start is answered twice, on two separate questions: a new offer on first view gives 10
        // and then 20, a known one on first view 10 and 21, and a page reached by leafing 11 and
        // 21.
        ActivateOutputLinks(m_IsPlayFirstViewEffect ? PIN_OUT_FIRST_VIEW : PIN_OUT_NOT_FIRST_VIEW);
        ActivateOutputLinks(m_IsPlayGenerateEffect ? PIN_OUT_GENERATED : PIN_OUT_NOT_GENERATED);
    }
}
