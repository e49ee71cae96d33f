/*
 * Asks the server to lend a unit, keep it for good or let it go, and brings the answer into the
 * player's data. The base node finds the campaign through Rental and passes it to the subclass's
 * Ask, which builds the request; without a campaign it skips with the failure pin instead. Each
 * subclass applies the answer in Take and chooses in On what an error code leads to, with Refuse
 * for codes it doesn't list.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Base of the nodes that ask the server about the lent unit.</summary>
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, PIN_OUT_SUCCESS)]
public abstract class FlowNode_RentalRequest<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    protected const int PIN_OUT_SUCCESS = 101;

    protected override (int Input, int Output) Way => (1, PIN_OUT_SUCCESS);

    protected virtual UnitRentalParam? Rental => UnitRentalParam.OfLentUnit;

    protected abstract WebAPI Ask(UnitRentalParam rental);

    protected override WebAPI? Ask() => Rental is { } rental ? Ask(rental) : Skip(OnFailedPinIndex);
}

/// <summary>Borrows the unit of the running campaign.</summary>
[NodeType("UnitRental/ReqUnitRentalExec", DefaultNodeColor)]
[Pin(PIN_OUT_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output, PIN_OUT_OUT_OF_PERIOD)]
[PackedAnswer<ReqUnitRentalExec.Response>]
public partial class FlowNode_ReqUnitRentalExec : FlowNode_RentalRequest<ReqUnitRentalExec.Response>
{
    private const int PIN_OUT_OUT_OF_PERIOD = 201;

    /// <summary>
    /// Nothing is lent yet when a unit is borrowed, so the base's lookup through the lent unit
    /// would find no campaign and skip the request.
    /// </summary>
    protected override UnitRentalParam? Rental => UnitRentalParam.GetActiveUnitRentalParam();

    protected override WebAPI Ask(UnitRentalParam rental) => new ReqUnitRentalExec(rental, ResponseCallback);

    protected override void Take(ReqUnitRentalExec.Response body)
    {
        if (body.units != null) Player.Deserialize(body.units);
    }

    /// <summary>
    /// Only a campaign out of its period has a pin of its own, so the graph can react to it; a unit
    /// that is already lent takes the common failure path.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.UnitRental_OutOfPeriod => Leave(PIN_OUT_OUT_OF_PERIOD),
        EErrCode.UnitRental_AlreadyRented => OnFailed,
        _ => Refuse,
    };
}

/// <summary>Keeps the lent unit for good.</summary>
[NodeType("UnitRental/ReqUnitRentalAdd", DefaultNodeColor)]
[PackedAnswer<ReqUnitRentalAdd.Response>]
public partial class FlowNode_ReqUnitRentalAdd : FlowNode_RentalRequest<ReqUnitRentalAdd.Response>
{
    protected override WebAPI Ask(UnitRentalParam rental) => new ReqUnitRentalAdd(rental, ResponseCallback);

    protected override void Take(ReqUnitRentalAdd.Response body)
    {
        // The lookup below reads units[0], so an empty or missing list must not get past this
        // line.
        Require(body.units is [_, ..]);
        Player.Deserialize(body.units);
        // Must follow Deserialize, so that the lookup sees the player's data with the answer in
        // it. FlowNode_CheckUnitRentalAcqUnit answers yes once GetUnitData is set.
        if (Player.FindUnitDataByUnitID(body.units[0].iname) is { } kept) UnitRentalParam.GetUnitData = kept;
        Player.OnUnitGet();
    }

    protected override Action On(EErrCode code) =>
        code is EErrCode.UnitRental_AlreadyJoin or EErrCode.UnitRental_FavpointShort or EErrCode.UnitRental_NotFoundUnit ? OnFailed : Refuse;
}

/// <summary>Lets the lent unit go. Its equipment comes back.</summary>
[NodeType("UnitRental/ReqUnitRentalLeave", DefaultNodeColor)]
[PackedAnswer<ReqUnitRentalLeave.Response>]
public partial class FlowNode_ReqUnitRentalLeave : FlowNode_RentalRequest<ReqUnitRentalLeave.Response>
{
    protected override WebAPI Ask(UnitRentalParam rental) => new ReqUnitRentalLeave(rental, ResponseCallback);

    protected override void Take(ReqUnitRentalLeave.Response body)
    {
        // The three parts don't depend on each other: an answer with nothing but items updates
        // those and removes nobody.
        if (!string.IsNullOrEmpty(body.leave_unit_iname)) Player.RemoveRentalUnit(body.leave_unit_iname);
        if (body.return_items != null) UnitRentalParam.EntryLeaveReturnItems(body.return_items);
        if (body.items != null) Player.Deserialize(body.items);
    }

    /// <summary>
    /// Favour that is already full also stops a unit from leaving, and counts as a plain failure.
    /// </summary>
    protected override Action On(EErrCode code) => code is EErrCode.UnitRental_FavpointMax or EErrCode.UnitRental_NotFoundUnit ? OnFailed : Refuse;
}
