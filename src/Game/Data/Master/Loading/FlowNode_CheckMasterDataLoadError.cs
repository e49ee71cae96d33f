namespace VIDA;

/// <summary>Tells the player what went wrong in the last load, if anything did.</summary>
[NodeType("System/Master/CheckMasterDataLoadError")]
[Pin(0, "Check", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failed", PinTypes.Output, 2)]
public class FlowNode_CheckMasterDataLoadError : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (string.IsNullOrEmpty(GameManager.Instance.MasterDataLoadErrorMessage))
        {
            Success();
            return;
        }
        EmbedSystemMessage.Create(GameManager.Instance.MasterDataLoadErrorMessage, _ =>
        {
            GameManager.Instance.MasterDataLoadErrorMessage = "";
            Failure();
        });
    }

    public void Success() => Finish(1);

    public void Failure() => Finish(2);

    private void Finish(int pin)
    {
        Enabled = false;
        ActivateOutputLinks(pin);
    }
}
