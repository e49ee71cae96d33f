/*
 * Puts the chosen product before the server ahead of a purchase and turns the verdict into an
 * output pin. Ask finds the product and sends its store ID and price; Read judges an answer that
 * arrived, and On translates an error code. Both write the result to the purchase log.
 * SelectedProductID must be set before the node starts.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Asks the server whether this player may buy the chosen product or bundle now.</summary>
[NodeType("Payment/CheckChargeLimit", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 0), Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 100), Pin(PIN_OUT_ERROR, "Error", PinTypes.Output, 200)]
[Pin(PIN_OUT_UNDER_AGE, "NonAge", PinTypes.Output, 201), Pin(PIN_OUT_NEED_CHECK, "NeedCheck", PinTypes.Output, 202), Pin(PIN_OUT_NEED_BIRTHDAY, "NeedBirthday", PinTypes.Output, 203)]
[Pin(PIN_OUT_LIMIT_OVER, "LimitOver", PinTypes.Output, 204), Pin(PIN_OUT_VIP_REMAINS, "VipRemains", PinTypes.Output, 205)]
[Pin(PIN_OUT_PREMIUM_REMAINS, "PremiumRemains", PinTypes.Output, 206)]
[Pin(PIN_OUT_PREMIUM_INVALID, "PremiumInvaid", PinTypes.Output, 207), Pin(PIN_OUT_EXPANSION_REMAINS, "ExpansionTermRemains", PinTypes.Output, 208)]
[Pin(PIN_OUT_LEVEL_LOCKED, "CanNotBuyUnlockLv", PinTypes.Output, 209)]
public class FlowNode_PaymentCheckChargeLimit : RequestNode<object>
{
    public const int PIN_IN_START = 0;
    public const int PIN_OUT_SUCCESS = 100, PIN_OUT_ERROR = 200, PIN_OUT_UNDER_AGE = 201, PIN_OUT_NEED_CHECK = 202;
    public const int PIN_OUT_NEED_BIRTHDAY = 203, PIN_OUT_LIMIT_OVER = 204, PIN_OUT_VIP_REMAINS = 205, PIN_OUT_PREMIUM_REMAINS = 206;
    public const int PIN_OUT_PREMIUM_INVALID = 207, PIN_OUT_EXPANSION_REMAINS = 208, PIN_OUT_LEVEL_LOCKED = 209;
    /// <summary>
    /// The lowest age that passes: 19 leaves by the pin for under age, 20 goes on to the question
    /// of agreement.
    /// </summary>
    public const int OfAge = 20;

    protected override (int Input, int Output) Way => (PIN_IN_START, PIN_OUT_SUCCESS);

    protected override WebAPI? Ask()
    {
        var (payment, id) = (PaymentManager.Instance, GlobalVars.SelectedProductID);
        // The ID may belong to a product or a bundle, and the product is tried first. If neither
        // yields a store entry, the node leaves by the error pin without asking the server.
        var sold = payment.GetProduct(id)?.store ?? payment.GetBundle(id)?.store;
        return sold == null ? Skip(PIN_OUT_ERROR) : new ReqChargeCheck(sold.ID, sold.Price, true, ResponseCallback);
    }

    /// <summary>
    /// The first case that fits decides, so their order matters: a rejected ID on an answer with
    /// age 17 gives LimitOver, not NonAge. Agreement is looked at last, only for a player who is of
    /// age and has nothing rejected.
    /// </summary>
    protected override void Read(WWWResult www)
    {
        (Outcome, string status) = ReadBody<JSON_ChargeCheckResponse>(www) switch
        {
            null => (PIN_OUT_ERROR, "Deserialize Error"),
            { reject_ids.Length: > 0 } => (PIN_OUT_LIMIT_OVER, "LimitOver"),
            { age: < OfAge } => (PIN_OUT_UNDER_AGE, "NonAge"),
            _ => PaymentManager.Instance.IsAgree() ? (PIN_OUT_SUCCESS, "Success") : (PIN_OUT_NEED_CHECK, "NeedCheck"),
        };
        // The product is named in the log only for an error or a limit; the other results are
        // logged without it.
        FlowNode_SendLogMessage.PurchaseFlow(Outcome is PIN_OUT_ERROR or PIN_OUT_LIMIT_OVER ? GlobalVars.SelectedProductID : null, "charge/check", status);
    }

    /// <summary>
    /// Handles refusals that come as error codes. Those with a pin of their own let the flow tell
    /// the player the reason, and the rest share the error pin. A limit, an age too low or a
    /// missing agreement is decided in Read instead.
    /// </summary>
    protected override Action On(EErrCode code)
    {
        FlowNode_SendLogMessage.PurchaseFlow(null, "charge/check", "Network.IsError:" + code);
        return Leave(code switch
        {
            EErrCode.ChargeAge000 => PIN_OUT_NEED_BIRTHDAY,
            EErrCode.ChargeVipRemains => PIN_OUT_VIP_REMAINS,
            EErrCode.ChargePremiumRemains => PIN_OUT_PREMIUM_REMAINS,
            EErrCode.ChargePremiumInvalid => PIN_OUT_PREMIUM_INVALID,
            EErrCode.ExpansionTermRemains => PIN_OUT_EXPANSION_REMAINS,
            EErrCode.CanNotBuyUnlockLv => PIN_OUT_LEVEL_LOCKED,
            _ => PIN_OUT_ERROR,
        });
    }
}
