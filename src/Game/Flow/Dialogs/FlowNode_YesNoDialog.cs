namespace VIDA;

/// <summary>Asks the player a question and goes on by the answer.</summary>
[NodeType("UI/YesNoDialog", DefaultNodeColor)]
[Pin(1, "Yes", PinTypes.Output)]
[Pin(2, "No", PinTypes.Output)]
public class FlowNode_YesNoDialog : FlowNode_DialogBase
{
    /// <summary>Key of the title; without one the window has none.</summary>
    [Words] public string Title = "";

    /// <summary>Captions as they stand; empty ones keep those of the template.</summary>
    [Words] public string yesText = "";
    [Words] public string noText = "";
    private GameObject? winGO;

    /// <summary>Added to the text.</summary>
    protected virtual string AddedText => "";

    public override void OnActivate(int pinID)
    {
        if (pinID == 10) Open();
        else if (pinID == 11) ForceClose();
    }

    protected virtual void OnClickOK(GameObject? go) => Answer(1);

    protected virtual void OnClickCancel(GameObject? go) => Answer(2);

    private void Open()
    {
        FindParent();
        string text = Message(AddedText);
        string? yes = string.IsNullOrEmpty(yesText) ? null : yesText, no = string.IsNullOrEmpty(noText) ? null : noText;
        winGO = string.IsNullOrEmpty(Title)
            ? UIUtility.ConfirmBox(text, OnClickOK, OnClickCancel, parent, systemModal, systemModalPriority, yes, no)
            : UIUtility.ConfirmBoxTitle(LocalizedText.Get(Title), text, OnClickOK, OnClickCancel, parent, systemModal,
                systemModalPriority, yes, no);
        FreeFromGameTime(winGO);
        ActivateOutputLinks(100);
    }

    private void Answer(int pinID)
    {
        if (!winGO) return;
        winGO = null;
        ActivateOutputLinks(pinID);
    }

    private void ForceClose()
    {
        if (!winGO) return;
        var window = winGO!.Get<UIDialog>();
        winGO = null;
        window?.BeginClose();
        ActivateOutputLinks(101);
    }
}
