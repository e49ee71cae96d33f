/*
 * Sends the discount, group and summon that GachaWindow and a flow variable hold, then applies the
 * items and summons of the answer to the game. Three refusals have pins of their own; other errors
 * go to a retry through IsRefused.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Spends the chosen discount on the summon that the screen shows.</summary>
[NodeType("System/Gacha/Discount", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, PIN_IN_REQUEST)]
[Pin(PIN_OT_SUCCESS, "Success", PinTypes.Output, PIN_OT_SUCCESS)]
[Pin(PIN_OT_CANNOT_DISCOUNT, "CanNotDiscount", PinTypes.Output, PIN_OT_CANNOT_DISCOUNT)]
[Pin(PIN_OT_ALREADY_DISCOUNT, "AlreadyDiscount", PinTypes.Output, PIN_OT_ALREADY_DISCOUNT)]
[Pin(PIN_OT_ENOUGH_COST_ITEM, "アイテム召喚の時", PinTypes.Output, PIN_OT_ENOUGH_COST_ITEM)]
public class FlowNode_ReqGachaDiscount : FlowNode_GachaRequest
{
    public const int PIN_IN_REQUEST = 0, PIN_OT_SUCCESS = 10, PIN_OT_CANNOT_DISCOUNT = 11, PIN_OT_ALREADY_DISCOUNT = 12, PIN_OT_ENOUGH_COST_ITEM = 13;

    public override void OnActivate(int pinID)
    {
        // Send sets Enabled, so another request is ignored while that still holds. Without a
        // chosen summon nothing is sent.
        if (pinID != PIN_IN_REQUEST || Enabled || GachaWindow.SelectDiscountGachaID.Length == 0) return;
        var param = new ReqGachaDiscount.RequestParam
        {
            gachaid = GachaWindow.SelectDiscountGachaID,
            groupid = GachaWindow.SelectDiscountGroupID,
            discount_iname = FlowNode_Variable.Get(GachaWindow.TicketVariable),
        };
        Send(new ReqGachaDiscount(param, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsRefused(
            (EErrCode.CanNotApplyDiscount, PIN_OT_CANNOT_DISCOUNT), (EErrCode.AlreadyApplyDiscount, PIN_OT_ALREADY_DISCOUNT),
            (EErrCode.EnoughCostItem, PIN_OT_ENOUGH_COST_ITEM))) return;
        // A missing body and an exception in Take end alike in OnFailed. RemoveAPI and the success
        // pin come only after the answer has been applied.
        if (ReadBody<ReqGachaDiscount.Response>(www) is not { } body || !Applies(() => Take(body)))
        {
            OnFailed();
            return;
        }
        RemoveAPI();
        Finish(PIN_OT_SUCCESS);
    }

    private static void Take(ReqGachaDiscount.Response body)
    {
        Hub.Deserialize(body.items);
        // The summons are wrapped in a list of their own, as Deserialize takes them in that form,
        // and are marked as a diff.
        Hub.Deserialize(new Json_GachaList { gachas = body.gachas }, diff: true);
    }
}
