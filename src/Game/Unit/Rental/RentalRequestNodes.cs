/*
 * Requests that borrow, keep or return a rental unit. The base class finds the campaign through
 * Rental, builds the request through Ask and sends it; each node's OnSuccess sorts out errors and
 * passes the body to Apply, which finishes through the success pin or fails. The nodes change
 * shared state in the player and in UnitRentalParam, which the rental check nodes read.
 */
using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>Base of the nodes that ask the server about the lent unit.</summary>
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, PIN_OUT_SUCCESS)]
public abstract class FlowNode_RentalRequest : FlowNode_Network
{
    protected const int PIN_IN_REQUEST = 1;
    protected const int PIN_OUT_SUCCESS = 101;

    /// <summary>
    /// Read anew at each request. Null means there is nothing to ask about, and the node fails
    /// without sending.
    /// </summary>
    protected abstract UnitRentalParam? Rental { get; }

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        Enabled = true;
        // Set before Ask, so that the format is in place when the request is built and sent.
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        if (Rental is { } rental) ExecRequest(Ask(rental));
        else OnFailed();
    }

    protected abstract WebAPI Ask(UnitRentalParam rental);

    /// <summary>Takes over what the server sent; a fault in it counts as a failed request.</summary>
    protected void Apply<T>(T? body, Func<T, bool> apply) where T : class
    {
        try
        {
            // The callback returns false to reject an answer. A null body, a rejection and an
            // exception all end in OnFailed, and the request is removed only after the data was
            // taken over.
            if (body != null && apply(body))
            {
                RemoveAPI();
                Finish(PIN_OUT_SUCCESS);
                return;
            }
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
        }
        OnFailed();
    }
}

/// <summary>Borrows the unit of the running campaign.</summary>
[NodeType("UnitRental/ReqUnitRentalExec", DefaultNodeColor)]
[Pin(PIN_OUT_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output, PIN_OUT_OUT_OF_PERIOD)]
[PackedAnswer<ReqUnitRentalExec.Response>]
public partial class FlowNode_ReqUnitRentalExec : FlowNode_RentalRequest
{
    private const int PIN_OUT_OUT_OF_PERIOD = 201;

    /// <summary>
    /// No unit is lent yet at this point, so the running campaign is used; the other two nodes
    /// start from the lent unit.
    /// </summary>
    protected override UnitRentalParam? Rental => UnitRentalParam.GetActiveUnitRentalParam();

    protected override WebAPI Ask(UnitRentalParam rental) => new ReqUnitRentalExec(rental, ResponseCallback);

    public override void OnSuccess(WWWResult www)
    {
        var body = ReadBody<ReqUnitRentalExec.Response>(www);
        if (!IsError)
        {
            Apply(body, response =>
            {
                // An answer without units still counts as success and leaves the player unchanged.
                if (response.units != null) GameManager.Instance.Player.Deserialize(response.units);
                return true;
            });
            return;
        }
        switch (ErrCode)
        {
            // The one error with a pin of its own. It is cleared first, so the flow can go on from
            // there.
            case EErrCode.UnitRental_OutOfPeriod:
                RemoveAPI();
                ResetError();
                Finish(PIN_OUT_OUT_OF_PERIOD);
                break;
            // Asking again would not change this answer, so it fails, while unknown errors go to
            // OnRetry.
            case EErrCode.UnitRental_AlreadyRented:
                OnFailed();
                break;
            default:
                OnRetry();
                break;
        }
    }
}

/// <summary>Keeps the lent unit for good.</summary>
[NodeType("UnitRental/ReqUnitRentalAdd", DefaultNodeColor)]
[PackedAnswer<ReqUnitRentalAdd.Response>]
public partial class FlowNode_ReqUnitRentalAdd : FlowNode_RentalRequest
{
    protected override UnitRentalParam? Rental => UnitRentalParam.OfLentUnit;

    protected override WebAPI Ask(UnitRentalParam rental) => new ReqUnitRentalAdd(rental, ResponseCallback);

    public override void OnSuccess(WWWResult www)
    {
        var body = ReadBody<ReqUnitRentalAdd.Response>(www);
        if (IsError)
        {
            // These three depend on the state of the rental and fail at once; other errors are
            // retried.
            if (ErrCode is EErrCode.UnitRental_AlreadyJoin or EErrCode.UnitRental_FavpointShort or EErrCode.UnitRental_NotFoundUnit) OnFailed();
            else OnRetry();
            return;
        }
        Apply(body, response =>
        {
            // Unlike borrowing, keeping a unit needs at least one unit in the answer, or the
            // request counts as failed.
            if (response.units is not { Length: > 0 } units) return false;
            var player = GameManager.Instance.Player;
            player.Deserialize(units);
            // Must follow Deserialize, so that the lookup finds the unit as the player now holds
            // it. Only the first unit sent is looked up, and if it is not found the earlier value
            // stays.
            if (player.FindUnitDataByUnitID(units[0].iname) is { } kept) UnitRentalParam.GetUnitData = kept;
            player.OnUnitGet();
            return true;
        });
    }
}

/// <summary>Lets the lent unit go. Its equipment comes back.</summary>
[NodeType("UnitRental/ReqUnitRentalLeave", DefaultNodeColor)]
[PackedAnswer<ReqUnitRentalLeave.Response>]
public partial class FlowNode_ReqUnitRentalLeave : FlowNode_RentalRequest
{
    protected override UnitRentalParam? Rental => UnitRentalParam.OfLentUnit;

    protected override WebAPI Ask(UnitRentalParam rental) => new ReqUnitRentalLeave(rental, ResponseCallback);

    public override void OnSuccess(WWWResult www)
    {
        var body = ReadBody<ReqUnitRentalLeave.Response>(www);
        if (IsError)
        {
            // Full favour or a missing unit fails at once; other errors are retried.
            if (ErrCode is EErrCode.UnitRental_FavpointMax or EErrCode.UnitRental_NotFoundUnit) OnFailed();
            else OnRetry();
            return;
        }
        Apply(body, response =>
        {
            var player = GameManager.Instance.Player;
            // Each part of the answer is optional, and an empty name removes nobody. Even an
            // answer without any of them is a success, as the callback always returns true.
            if (!string.IsNullOrEmpty(response.leave_unit_iname)) player.RemoveRentalUnit(response.leave_unit_iname);
            if (response.return_items != null) UnitRentalParam.EntryLeaveReturnItems(response.return_items);
            if (response.items != null) player.Deserialize(response.items);
            return true;
        });
    }
}
