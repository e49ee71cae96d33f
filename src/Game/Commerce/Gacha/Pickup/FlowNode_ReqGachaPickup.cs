/*
 * Asks the server for the choices of the current summon and gives them to GachaWindow, which also
 * tells whether it has that list already. OnActivate settles the cases that need no request, and
 * OnSuccess turns three known refusals into pins.
 */
using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>Fetches whom the player may choose for the summon on the screen, once while that stays open.</summary>
[NodeType("System/Gacha/Pickup", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, PIN_IN_REQUEST)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, PIN_OUT_SUCCESS)]
[Pin(PIN_OUT_NOT_SET_GACHAID, "NotSetGachaId", PinTypes.Output, PIN_OUT_NOT_SET_GACHAID)]
[Pin(PIN_OUT_NOGACHA, "NoGacha", PinTypes.Output, PIN_OUT_NOGACHA)]
[Pin(PIN_OUT_NOT_PICKUP_SELECT, "NotPickupSelect", PinTypes.Output, PIN_OUT_NOT_PICKUP_SELECT)]
[Pin(PIN_OUT_NOT_PICKUP_ITEMS, "NotPickupItems", PinTypes.Output, PIN_OUT_NOT_PICKUP_ITEMS)]
[PackedAnswer<ReqGachaPickup.Response>]
public partial class FlowNode_ReqGachaPickup : FlowNode_GachaRequest
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 10, PIN_OUT_NOT_SET_GACHAID = 20, PIN_OUT_NOGACHA = 21;
    public const int PIN_OUT_NOT_PICKUP_SELECT = 22, PIN_OUT_NOT_PICKUP_ITEMS = 23;

    /// <summary>
    /// Kept from request to answer, so that the list is filed under the summon it was asked for,
    /// even if the screen has moved on.
    /// </summary>
    private string select_gachaid = "";

    public override void OnActivate(int pinID)
    {
        // Also keeps a running request's select_gachaid from being overwritten.
        if (pinID != PIN_IN_REQUEST || Enabled) return;
        select_gachaid = GachaWindow.Instance?.GetCurrentGachaId() ?? "";
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        // Past this test the window must exist, since without one the id is empty. The next line
        // relies on that.
        if (select_gachaid.Length == 0) Finish(PIN_OUT_NOT_SET_GACHAID);
        else if (GachaWindow.Instance!.IsAlreadyPickupSelectList(select_gachaid)) Finish(PIN_OUT_SUCCESS);
        else Send(new ReqGachaPickup(new() { gachaid = select_gachaid }, ResponseCallback, SerializeCompressMethod));
    }

    public override void OnSuccess(WWWResult www)
    {
        var body = ReadBody<ReqGachaPickup.Response>(www);
        if (IsRefused(
            (EErrCode.NoGacha, PIN_OUT_NOGACHA), (EErrCode.NotPickupSelect, PIN_OUT_NOT_PICKUP_SELECT),
            (EErrCode.NotPickupItems, PIN_OUT_NOT_PICKUP_ITEMS))) return;
        // A window that is gone by now is passed over and counts as success. OnFailed follows only
        // a missing body or an exception in the setup.
        if (body is null || !Applies(() => GachaWindow.Instance?.SetupGachaSelectList(select_gachaid, body.pickups, body.pickup_select_num)))
        {
            OnFailed();
            return;
        }
        RemoveAPI();
        Finish(PIN_OUT_SUCCESS);
    }
}
