/*
 * Sends the choices held by GachaWindow for the current summon. GachaPickupSelectWindow.OnDecide
 * hands its choices to that window before it fires its pin, so it has to come first. Nothing is
 * taken from the answer here; On maps four refusals to outputs.
 */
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
public class FlowNode_ReqGachaSetPickup : RequestNode<object>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 10, PIN_OUT_NOGACHA = 11, PIN_OUT_NOT_PICKUP_SELECT = 12;
    public const int PIN_OUT_INCORRECT_PICKUPS = 13, PIN_OUT_CANNOT_CHANGE_PICKUPS = 14;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    /// <summary>
    /// Gives null, and so no request, when the window is missing or the number of choices is wrong.
    /// </summary>
    protected override WebAPI? Ask()
    {
        if (GachaWindow.Instance is not { } screen) return null;
        var picks = screen.RequestPickupSelectDatas;
        // The count must match exactly: 2 choices where 3 are asked for give null. A missing
        // parameter gives null as well, because a number never equals null.
        if (picks.Count != screen.GetCurrentGachaPickupSelectParam()?.select_pickup_num) return null;
        return new ReqGachaSetPickup(new()
        {
            gachaid = screen.GetCurrentGachaId(),
            pickups = [.. picks.Select(static pick => new ReqGachaSetPickup.PickupData { itype = pick.Itype, iname = pick.Iname })],
        });
    }

    /// <summary>
    /// Codes without an output of their own go to Refuse.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.NoGacha => Leave(PIN_OUT_NOGACHA),
        EErrCode.NotPickupSelect => Leave(PIN_OUT_NOT_PICKUP_SELECT),
        EErrCode.IncorrectPickups => Leave(PIN_OUT_INCORRECT_PICKUPS),
        EErrCode.CanNotChangePickupItems => Leave(PIN_OUT_CANNOT_CHANGE_PICKUPS),
        _ => Refuse,
    };
}
