namespace VIDA;

/// <summary>An offer's own part of the dialog.</summary>
[Pin(0, "Start", PinTypes.Input, 0), Pin(10, "FirstView", PinTypes.Output, 10), Pin(11, "NotFirstView", PinTypes.Output, 11)]
[Pin(20, "Generate", PinTypes.Output, 20), Pin(21, "NotGenerate", PinTypes.Output, 21)]
public class HotDeal_EffectDialog : ShopPanel
{
    public Label? m_Message;

    private bool m_IsPlayFirstViewEffect, m_IsPlayGenerateEffect;

    public void SetUp(string message, bool isFirstView, bool isGenerated)
    {
        (m_IsPlayFirstViewEffect, m_IsPlayGenerateEffect) = (isFirstView, isGenerated);
        GameUtility.SetText(m_Message, message);
    }

    public override void Activated(int pinID)
    {
        if (pinID != 0) return;
        ActivateOutputLinks(m_IsPlayFirstViewEffect ? 10 : 11);
        ActivateOutputLinks(m_IsPlayGenerateEffect ? 20 : 21);
    }
}
