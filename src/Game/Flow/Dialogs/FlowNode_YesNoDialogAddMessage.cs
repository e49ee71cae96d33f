namespace VIDA;

/// <summary>A question whose text the graph puts together before it asks.</summary>
[NodeType("UI/YesNoDialogAddMessage", DefaultNodeColor)]
public class FlowNode_YesNoDialogAddMessage : FlowNode_YesNoDialog
{
    /// <summary>The pin that adds the first text.</summary>
    public const int STARTADDPIN = 1000;

    /// <summary>Ends each part with a line break.</summary>
    public bool m_txtAddLine = true;

    /// <summary>Key of the text between the parts.</summary>
    public string m_TxtSeparator = "";
    public int m_Num;
    public Pin[] m_Pins = [];

    /// <summary>Keys of the texts that can be added.</summary>
    public string[] addText = [];
    private string m_AddText = "";

    protected override string AddedText => m_AddText;

    public override string[] GetInfoLines() => string.IsNullOrEmpty(Text) ? base.GetInfoLines() : ["Text is " + Text];

    public override Pin[] GetDynamicPins() => m_Pins;

    public override void OnActivate(int pinID)
    {
        int index = pinID - STARTADDPIN;
        if (index < 0) base.OnActivate(pinID);
        else if (index < addText.Length) Add(addText[index]);
    }

    protected override void OnClickOK(GameObject? go)
    {
        m_AddText = "";
        base.OnClickOK(go);
    }

    protected override void OnClickCancel(GameObject? go)
    {
        m_AddText = "";
        base.OnClickCancel(go);
    }

    private void Add(string key)
    {
        string text = LocalizedText.Get(key);
        if (m_AddText.Contains(text, StringComparison.Ordinal)) return;
        if (m_AddText.Length > 0) m_AddText += LocalizedText.Get(m_TxtSeparator);
        m_AddText += text;
        if (m_txtAddLine) m_AddText += "\n";
    }
}
