/*
 * Asks the player to link an account when the chosen product belongs to the DRAVO shop and
 * IsDravoAuthSync is false. In the other cases no dialog opens and the flow leaves by
 * PIN_OUT_NOTING.
 */
namespace VIDA;

/// <summary>Products of the members' shop need a linked account.</summary>
[NodeType("Payment/DravoDialog", DefaultNodeColor)]
[Pin(PIN_IN_OPEN_DIALOG, "OpenYesNo", PinTypes.Input, PIN_IN_OPEN_DIALOG), Pin(PIN_OUT_CANCEL, "Cancel", PinTypes.Output, PIN_OUT_CANCEL)]
[Pin(PIN_OUT_OPEN_DRAVO, "Dravo連携を開く", PinTypes.Output, PIN_OUT_OPEN_DRAVO), Pin(PIN_OUT_NOTING, "処理なし", PinTypes.Output, PIN_OUT_NOTING)]
public class FlowNode_PaymentDravoDialog : ProductDialogNode
{
    public const int PIN_IN_OPEN_DIALOG = 1, PIN_OUT_CANCEL = 2, PIN_OUT_OPEN_DRAVO = 3, PIN_OUT_NOTING = 10;

    /// <summary>
    /// These are text keys, not wording: they go through Text only when the dialog is opened.
    /// </summary>
    public string mSysTitle = "sys.TITLE_DRAVO_PURCHASE", mSysText = "sys.REGIST_DRAVO_COOPERATION";
    public string mSysAuthButton = "sys.BUTTON_DRAVO_SYNC", mSysCancelButton = "sys.CMD_CANCEL";

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_OPEN_DIALOG) return;
        // With no chosen product the left side is null, which differs from DRAVO, so that case
        // leaves here too.
        if (Chosen?.GetProductShopType() != BuyCoinManager.BuyCoinShopType.DRAVO || GameManager.Instance.IsDravoAuthSync) ActivateOutputLinks(PIN_OUT_NOTING);
        else Ask(Text(mSysTitle), Text(mSysText), PIN_OUT_OPEN_DRAVO, PIN_OUT_CANCEL, Text(mSysAuthButton), Text(mSysCancelButton));
    }
}
