/*
 * Sends the discount request from static choices of GachaWindow and a flow variable, so those must
 * be set before the node is activated. Ask builds the request, Take feeds the answer into the
 * game's data, and On turns three known refusals into outputs of their own.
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
public class FlowNode_ReqGachaDiscount : RequestNode<ReqGachaDiscount.Response>
{
    public const int PIN_IN_REQUEST = 0, PIN_OT_SUCCESS = 10, PIN_OT_CANNOT_DISCOUNT = 11, PIN_OT_ALREADY_DISCOUNT = 12, PIN_OT_ENOUGH_COST_ITEM = 13;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OT_SUCCESS);

    /// <summary>
    /// The ticket comes from the variable that GachaDiscountWindow.Select writes. With a null or
    /// empty summon ID no request is built.
    /// </summary>
    protected override WebAPI? Ask() => GachaWindow.SelectDiscountGachaID is { Length: > 0 } summon
        ? new ReqGachaDiscount(summon, GachaWindow.SelectDiscountGroupID, FlowNode_Variable.Get(GachaWindow.TicketVariable)) : null;

    protected override void Take(ReqGachaDiscount.Response body)
    {
        Hub.Deserialize(body.items);
        Hub.Deserialize(new Json_GachaList { gachas = body.gachas }, diff: true);
    }

    /// <summary>
    /// A code that isn't listed falls through to Refuse and gets no output pin here.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.CanNotApplyDiscount => Leave(PIN_OT_CANNOT_DISCOUNT),
        EErrCode.AlreadyApplyDiscount => Leave(PIN_OT_ALREADY_DISCOUNT),
        EErrCode.EnoughCostItem => Leave(PIN_OT_ENOUGH_COST_ITEM),
        _ => Refuse,
    };
}
