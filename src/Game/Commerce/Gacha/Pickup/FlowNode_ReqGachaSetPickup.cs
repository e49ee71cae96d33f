/*
 * Sends the picks that GachaWindow holds for the current summon, if their number is exactly what
 * the summon asks for. The answer carries nothing that is used, so OnSuccess only sorts errors
 * into pins or a retry and then finishes.
 */
using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>Tells the server whom the player has chosen. The choice comes back with the next list of summons.</summary>
[NodeType("System/Gacha/Pickup/Set", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, PIN_IN_REQUEST)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, PIN_OUT_SUCCESS)]
[Pin(PIN_OUT_NOGACHA, "NoGacha", PinTypes.Output, PIN_OUT_NOGACHA)]
[Pin(PIN_OUT_NOT_PICKUP_SELECT, "NotPickupSelect", PinTypes.Output, PIN_OUT_NOT_PICKUP_SELECT)]
[Pin(PIN_OUT_INCORRECT_PICKUPS, "IncorrectPickups", PinTypes.Output, PIN_OUT_INCORRECT_PICKUPS)]
[Pin(PIN_OUT_CANNOT_CHANGE_PICKUPS, "CanNotChangePickups", PinTypes.Output, PIN_OUT_CANNOT_CHANGE_PICKUPS)]
public class FlowNode_ReqGachaSetPickup : FlowNode_GachaRequest
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 10, PIN_OUT_NOGACHA = 11, PIN_OUT_NOT_PICKUP_SELECT = 12;
    public const int PIN_OUT_INCORRECT_PICKUPS = 13, PIN_OUT_CANNOT_CHANGE_PICKUPS = 14;

    public override void OnActivate(int pinID)
    {
        // Without a complete choice nothing is sent and no pin fires.
        if (pinID != PIN_IN_REQUEST || CreateRequest() is not { } param) return;
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        Send(new ReqGachaSetPickup(param, ResponseCallback, SerializeCompressMethod));
    }

    public override void OnSuccess(WWWResult www)
    {
        // Reads a packed answer as a bare base response before the error check. The selector
        // returns null and the result is dropped, as there is no body to use.
        if (!EncodingTypes.IsJsonSerializeCompressSelected(SerializeCompressMethod)) ReadBody<object, WebAPI.JSON_BaseResponse>(www, static _ => null);
        if (IsRefused(
            (EErrCode.NoGacha, PIN_OUT_NOGACHA), (EErrCode.NotPickupSelect, PIN_OUT_NOT_PICKUP_SELECT),
            (EErrCode.IncorrectPickups, PIN_OUT_INCORRECT_PICKUPS), (EErrCode.CanNotChangePickupItems, PIN_OUT_CANNOT_CHANGE_PICKUPS))) return;
        RemoveAPI();
        Finish(PIN_OUT_SUCCESS);
    }

    private static ReqGachaSetPickup.RequestParam? CreateRequest()
    {
        if (GachaWindow.Instance is not { } screen) return null;
        var picks = screen.RequestPickupSelectDatas;
        // With three to choose, two picks give null, and so do four. A summon without a pickup
        // parameter gives null too, since a count never equals null.
        if (picks.Count != screen.GetCurrentGachaPickupSelectParam()?.select_pickup_num) return null;
        return new()
        {
            gachaid = screen.GetCurrentGachaId(),
            pickups = [.. picks.Select(static pick => new ReqGachaSetPickup.PickupData { itype = pick.Itype, iname = pick.Iname })],
        };
    }
}
