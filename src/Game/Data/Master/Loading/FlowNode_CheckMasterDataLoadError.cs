/*
 * Looks at the error message kept in GameManager and picks the way on. Without one it leaves
 * through Success at once; otherwise it shows the message and leaves through Failed only when the
 * callback runs.
 */
namespace VIDA;

/// <summary>Tells the player what went wrong in the last load, if anything did.</summary>
[NodeType("System/Master/CheckMasterDataLoadError")]
[Pin(PIN_IN_CHECK, "Check", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 2)]
public class FlowNode_CheckMasterDataLoadError : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILED = 2;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHECK) return;
        if (string.IsNullOrEmpty(GameManager.Instance.MasterDataLoadErrorMessage))
        {
            Success();
            return;
        }
        EmbedSystemMessage.Create(GameManager.Instance.MasterDataLoadErrorMessage, _ =>
        {
            // Emptied before going on, so that the next check does not show the same error again.
            GameManager.Instance.MasterDataLoadErrorMessage = "";
            Failure();
        });
    }

    public void Success() => Finish(PIN_OUT_SUCCESS);

    public void Failure() => Finish(PIN_OUT_FAILED);

    private void Finish(int pin)
    {
        // Switched off first, so that whatever the link starts finds this node already done.
        Enabled = false;
        ActivateOutputLinks(pin);
    }
}
