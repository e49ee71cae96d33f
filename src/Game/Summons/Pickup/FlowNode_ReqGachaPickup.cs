/*
 * Asks the server for the choices of the current summon and stores them in GachaWindow, unless
 * that already has them. OnActivate settles the cases that need no request, Ask and Take share
 * select_gachaid, and On gives three refusals their own outputs.
 */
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
public partial class FlowNode_ReqGachaPickup : RequestNode<ReqGachaPickup.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 10, PIN_OUT_NOT_SET_GACHAID = 20, PIN_OUT_NOGACHA = 21;
    public const int PIN_OUT_NOT_PICKUP_SELECT = 22, PIN_OUT_NOT_PICKUP_ITEMS = 23;

    /// <summary>
    /// Fixed at activation, so the answer is filed under the summon that was asked about, even if
    /// another is on the screen by then.
    /// </summary>
    private string select_gachaid = "";

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    public override void OnActivate(int pinID)
    {
        // Activations while the node is Enabled are dropped, so that select_gachaid isn't replaced
        // in the meantime.
        if (pinID != PIN_IN_REQUEST || Enabled) return;
        // A missing window and a missing ID both become an empty string, which leads to
        // PIN_OUT_NOT_SET_GACHAID. Past that check the window is known to exist.
        select_gachaid = GachaWindow.Instance?.GetCurrentGachaId() ?? "";
        if (select_gachaid.Length == 0) Finish(PIN_OUT_NOT_SET_GACHAID);
        else if (GachaWindow.Instance!.IsAlreadyPickupSelectList(select_gachaid)) Finish(PIN_OUT_SUCCESS);
        else base.OnActivate(pinID);
    }

    protected override WebAPI Ask() => new ReqGachaPickup(select_gachaid);

    protected override void Take(ReqGachaPickup.Response body) =>
        GachaWindow.Instance?.SetupGachaSelectList(select_gachaid, body.pickups, body.pickup_select_num);

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.NoGacha => Leave(PIN_OUT_NOGACHA),
        EErrCode.NotPickupSelect => Leave(PIN_OUT_NOT_PICKUP_SELECT),
        EErrCode.NotPickupItems => Leave(PIN_OUT_NOT_PICKUP_ITEMS),
        _ => Refuse,
    };
}
