using static VIDA.Network;

namespace VIDA;

/// <summary>Asks the server whether this player may buy the chosen product or bundle now.</summary>
[NodeType("Payment/CheckChargeLimit", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(200, "Error", PinTypes.Output, 200)]
[Pin(201, "NonAge", PinTypes.Output, 201), Pin(202, "NeedCheck", PinTypes.Output, 202), Pin(203, "NeedBirthday", PinTypes.Output, 203)]
[Pin(204, "LimitOver", PinTypes.Output, 204), Pin(205, "VipRemains", PinTypes.Output, 205), Pin(206, "PremiumRemains", PinTypes.Output, 206)]
[Pin(207, "PremiumInvaid", PinTypes.Output, 207), Pin(208, "ExpansionTermRemains", PinTypes.Output, 208)]
[Pin(209, "CanNotBuyUnlockLv", PinTypes.Output, 209)]
public class FlowNode_PaymentCheckChargeLimit : RequestNode<object>
{
    public const int OfAge = 20;

    protected override (int Input, int Output) Way => (0, 100);

    protected override WebAPI? Ask()
    {
        var (payment, id) = (PaymentManager.Instance, GlobalVars.SelectedProductID);
        var sold = payment.GetProduct(id)?.store ?? payment.GetBundle(id)?.store;
        return sold == null ? Skip(200) : new ReqChargeCheck(sold.ID, sold.Price, true, ResponseCallback);
    }

    protected override void Read(WWWResult www)
    {
        (Outcome, string status) = ReadBody<JSON_ChargeCheckResponse>(www) switch
        {
            null => (200, "Deserialize Error"),
            { reject_ids.Length: > 0 } => (204, "LimitOver"),
            { age: < OfAge } => (201, "NonAge"),
            _ => PaymentManager.Instance.IsAgree() ? (100, "Success") : (202, "NeedCheck"),
        };
        FlowNode_SendLogMessage.PurchaseFlow(Outcome is 200 or 204 ? GlobalVars.SelectedProductID : null, "charge/check", status);
    }

    protected override Action On(EErrCode code)
    {
        FlowNode_SendLogMessage.PurchaseFlow(null, "charge/check", "Network.IsError:" + code);
        return Leave(code switch
        {
            EErrCode.ChargeAge000 => 203,
            EErrCode.ChargeVipRemains => 205,
            EErrCode.ChargePremiumRemains => 206,
            EErrCode.ChargePremiumInvalid => 207,
            EErrCode.ExpansionTermRemains => 208,
            EErrCode.CanNotBuyUnlockLv => 209,
            _ => 200,
        });
    }
}
