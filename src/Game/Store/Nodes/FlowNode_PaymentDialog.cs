/*
 * Shows a yes/no, detail or explanation dialog about the chosen product, depending on the input
 * pin that fires. OnActivate picks a title and text by the product's shop type, runs them through
 * Text, and hands them to the inherited Ask or Tell along with the output pins to leave by.
 */
namespace VIDA;

[NodeType("Payment/Dialog", DefaultNodeColor)]
[Pin(PIN_IN_YESNO_DIALOG, "OpenYesNo", PinTypes.Input, PIN_IN_YESNO_DIALOG)]
[Pin(PIN_OUT_YES, "Yes", PinTypes.Output, PIN_OUT_YES), Pin(PIN_OUT_NO, "No", PinTypes.Output, PIN_OUT_NO)]
[Pin(PIN_IN_DETAIL_DIALOG, "OpenDetail", PinTypes.Input, PIN_IN_DETAIL_DIALOG), Pin(PIN_OUT_DETAIL_CLOSE, "CloseDetail", PinTypes.Output, PIN_OUT_DETAIL_CLOSE)]
[Pin(PIN_IN_EXPR_DIALOG, "OpenExpr", PinTypes.Input, PIN_IN_EXPR_DIALOG), Pin(PIN_OUT_EXPR_CLOSE, "CloseExpr", PinTypes.Output, PIN_OUT_EXPR_CLOSE)]
public class FlowNode_PaymentDialog : ProductDialogNode
{
    public const int PIN_IN_YESNO_DIALOG = 1, PIN_OUT_YES = 2, PIN_OUT_NO = 3, PIN_IN_DETAIL_DIALOG = 10, PIN_OUT_DETAIL_CLOSE = 11;
    public const int PIN_IN_EXPR_DIALOG = 20, PIN_OUT_EXPR_CLOSE = 21;

    public string CoinShopTitle = "", CoinShopText = "", ExpansionShopTitle = "", ExpansionShopText = "", DravoShopTitle = "", DravoShopText = "";
    /// <summary>
    /// Affects the text only: the title and the product's own explanation never go through
    /// ReplaceTag.
    /// </summary>
    public bool richTag;

    public override void OnActivate(int pinID)
    {
        // With no product chosen both strings are empty; a product of a shop type other than DRAVO
        // and EXPANSION gets the coin pair.
        var (title, text) = Chosen?.GetProductShopType() switch
        {
            null => ("", ""),
            BuyCoinManager.BuyCoinShopType.DRAVO => (DravoShopTitle, DravoShopText),
            BuyCoinManager.BuyCoinShopType.EXPANSION => (ExpansionShopTitle, ExpansionShopText),
            _ => (CoinShopTitle, CoinShopText),
        };
        (title, text) = (Text(title), richTag ? LocalizedText.ReplaceTag(Text(text)) : Text(text));
        // The explanation is shown as it stands in Expr, under the shop's title. When it is null
        // or empty no dialog opens and the node leaves by PIN_OUT_EXPR_CLOSE at once, so the flow
        // behind it still continues.
        if (pinID == PIN_IN_YESNO_DIALOG) Ask(title, text, PIN_OUT_YES, PIN_OUT_NO);
        else if (pinID == PIN_IN_DETAIL_DIALOG) Tell(title, text, PIN_OUT_DETAIL_CLOSE);
        else if (pinID == PIN_IN_EXPR_DIALOG && Chosen?.Expr is { Length: > 0 } explanation) Tell(title, explanation, PIN_OUT_EXPR_CLOSE);
        else if (pinID == PIN_IN_EXPR_DIALOG) ActivateOutputLinks(PIN_OUT_EXPR_CLOSE);
    }
}
