/*
 * Turns the answer to a yes/no window into an output pin. Open keeps the window in winGO; its
 * buttons lead through OnClickOK or OnClickCancel to Answer, and the graph can end it through
 * ForceClose. A subclass that overrides a click handler must call the base, or the answer never
 * leaves the node.
 */
namespace VIDA;

/// <summary>Asks the player a question and goes on by the answer.</summary>
[NodeType("UI/YesNoDialog", DefaultNodeColor)]
[Pin(PIN_OUT_YES, "Yes", PinTypes.Output)]
[Pin(PIN_OUT_NO, "No", PinTypes.Output)]
public class FlowNode_YesNoDialog : FlowNode_DialogBase
{
    public const int PIN_OUT_YES = 1, PIN_OUT_NO = 2;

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
        if (pinID == PIN_IN_OPEN) Open();
        else if (pinID == PIN_IN_FORCE_CLOSE) ForceClose();
    }

    protected virtual void OnClickOK(GameObject? go) => Answer(PIN_OUT_YES);

    protected virtual void OnClickCancel(GameObject? go) => Answer(PIN_OUT_NO);

    private void Open()
    {
        FindParent();
        // The addition joins the text before tags are replaced, so with richTag its tags are
        // filled in too.
        string text = Message(AddedText);
        string? yes = string.IsNullOrEmpty(yesText) ? null : yesText, no = string.IsNullOrEmpty(noText) ? null : noText;
        winGO = string.IsNullOrEmpty(Title)
            ? UIUtility.ConfirmBox(text, OnClickOK, OnClickCancel, parent, systemModal, systemModalPriority, yes, no)
            : UIUtility.ConfirmBoxTitle(LocalizedText.Get(Title), text, OnClickOK, OnClickCancel, parent, systemModal,
                systemModalPriority, yes, no);
        FreeFromGameTime(winGO);
        ActivateOutputLinks(PIN_OUT_OPENED);
    }

    private void Answer(int pinID)
    {
        // Drops a second click, or one after a forced close, so a window is answered once.
        if (!winGO) return;
        winGO = null;
        ActivateOutputLinks(pinID);
    }

    private void ForceClose()
    {
        if (!winGO) return;
        var window = winGO!.Get<UIDialog>();
        // Cleared before closing begins, so a click raised by the closing itself couldn't add a
        // Yes or No to ForceClosed.
        winGO = null;
        window?.BeginClose();
        ActivateOutputLinks(PIN_OUT_FORCE_CLOSED);
    }
}
