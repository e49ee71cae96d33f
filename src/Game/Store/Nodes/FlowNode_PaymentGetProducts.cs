/*
 * Pin 0 stores the shop's items in a static list and pin 1 resets it to null; both leave by pin
 * 100.
 */
using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("Payment/GetProducts", DefaultNodeColor)]
[Pin(1, "ClearList", PinTypes.Input, 1)]
public class FlowNode_PaymentGetProducts : WareListNode
{
    public static Product[]? Products { get; private set; }

    public override void OnActivate(int pinID)
    {
        var products = pinID == 0 ? PaymentManager.Instance.ShowItems() : null;
        // A null or refused list keeps the old one and fires no output.
        if (pinID != 1 && (products == null || !CanShow(PaymentManager.Instance.IsAvailable, products.Length))) return;
        Products = products;
        ActivateOutputLinks(100);
    }
}
