/*
 * Flow nodes that branch on the state of unit rental. Each one reacts to pin 1, reads shared state
 * from UnitRentalParam, the player or GlobalVars, and leaves at once through 111 or 112; the
 * favour check also has 113 for no unit. They send no requests and change nothing, so their answer
 * holds only for the moment they run.
 */
namespace VIDA;

/// <summary>Whether the player has just kept a lent unit for good.</summary>
[NodeType("UnitRental/CheckUnitRentalAcqUnit", DefaultNodeColor)]
[Pin(1, "IsExist", PinTypes.Input, 1)]
[Pin(111, "Yes", PinTypes.Output, 111)]
[Pin(112, "No", PinTypes.Output, 112)]
public class FlowNode_CheckUnitRentalAcqUnit : FlowNode
{
    public override void OnActivate(int pinID)
    {
        // FlowNode_ReqUnitRentalAdd fills this shared value when the server has confirmed the
        // unit.
        if (pinID == 1) ActivateOutputLinks(UnitRentalParam.GetUnitData != null ? 111 : 112);
    }
}

/// <summary>Whether a campaign runs now.</summary>
[NodeType("UnitRental/CheckUnitRentalDateExist", DefaultNodeColor)]
[Pin(1, "IsExist", PinTypes.Input, 1)]
[Pin(111, "Yes", PinTypes.Output, 111)]
[Pin(112, "No", PinTypes.Output, 112)]
public class FlowNode_CheckUnitRentalDateExist : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 1) ActivateOutputLinks(UnitRentalParam.GetActiveUnitRentalParam() != null ? 111 : 112);
    }
}

/// <summary>Whether the player could borrow the campaign's unit.</summary>
[NodeType("UnitRental/CheckUnitRentalEnter", DefaultNodeColor)]
[Pin(1, "IsExist", PinTypes.Input, 1)]
[Pin(111, "Yes", PinTypes.Output, 111)]
[Pin(112, "No", PinTypes.Output, 112)]
public class FlowNode_CheckUnitRentalEnter : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        // Three things must hold: a campaign runs, no unit is lent now, and the player does not
        // own the campaign's unit already. The "is var" part always matches and only gives the
        // player a name. A null unit list counts as not owning it.
        var free = UnitRentalParam.GetActiveUnitRentalParam() is { } rental
            && GameManager.Instance.Player is var player
            && player.GetRentalUnit() == null
            && player.Units?.Exists(unit => unit.UnitID == rental.UnitId) != true;
        ActivateOutputLinks(free ? 111 : 112);
    }
}

/// <summary>
/// Looks only at whether a unit is lent, not at whether its campaign still runs.
/// </summary>
[NodeType("UnitRental/CheckUnitRentalHave", DefaultNodeColor)]
[Pin(1, "Have", PinTypes.Input, 1)]
[Pin(111, "Yes", PinTypes.Output, 111)]
[Pin(112, "No", PinTypes.Output, 112)]
public class FlowNode_CheckUnitRentalHave : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 1) ActivateOutputLinks(UnitRentalParam.LentUnit != null ? 111 : 112);
    }
}

/// <summary>Whether the lent unit must leave, since its campaign is over.</summary>
[NodeType("UnitRental/CheckUnitRentalLeave", DefaultNodeColor)]
[Pin(1, "IsExist", PinTypes.Input, 1)]
[Pin(111, "Yes", PinTypes.Output, 111)]
[Pin(112, "No", PinTypes.Output, 112)]
public class FlowNode_CheckUnitRentalLeave : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        // Comparing with "!= true" makes a missing campaign record count as over, so the unit
        // leaves then too. Without a lent unit the answer is No.
        var leaves = UnitRentalParam.LentUnit is { } unit && UnitRentalParam.GetParam(unit.RentalIname)?.IsWithinPeriod() != true;
        ActivateOutputLinks(leaves ? 111 : 112);
    }
}

/// <summary>Whether the favour of the lent unit is full.</summary>
[NodeType("UnitRental/CheckUnitRentalMaxFavorite", DefaultNodeColor)]
[Pin(1, "Check", PinTypes.Input, 1)]
[Pin(111, "Max", PinTypes.Output, 111)]
[Pin(112, "NoMax", PinTypes.Output, 112)]
[Pin(113, "NotFoundUnit", PinTypes.Output, 113)]
public class FlowNode_CheckUnitRentalMaxFavorite : FlowNode
{
    /// <summary>A campaign that is over counts as none.</summary>
    public bool IsCheckExpire;

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        // Pin 113 covers three cases: no lent unit, no record for its campaign, and, if
        // IsCheckExpire is set, a campaign outside its period.
        if (UnitRentalParam.LentUnit is not { } unit || UnitRentalParam.GetParam(unit.RentalIname) is not { } rental
            || (IsCheckExpire && !rental.IsWithinPeriod()))
        {
            ActivateOutputLinks(113);
            return;
        }
        // Reaching the limit is enough: with PtMax 100, 100 points give Max and 99 give NoMax.
        ActivateOutputLinks(unit.RentalFavoritePoint >= rental.PtMax ? 111 : 112);
    }
}

/// <summary>Whether a quest of the lent unit waits to be played.</summary>
[NodeType("UnitRental/CheckUnitRentalQuestActive", DefaultNodeColor)]
[Pin(1, "IsActive", PinTypes.Input, 1)]
[Pin(111, "Yes", PinTypes.Output, 111)]
[Pin(112, "No", PinTypes.Output, 112)]
public class FlowNode_CheckUnitRentalQuestActive : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        // One quest is enough. It must exist, be available, not be cleared, and need no more
        // points than the unit has: at 50 points a quest with Point 50 counts and one with 51 does
        // not. The campaign's period is not checked here.
        var waits = UnitRentalParam.LentUnit is { } unit && UnitRentalParam.GetParam(unit.RentalIname) is { } rental
            && rental.UnitQuestInfo.Exists(info => info.Quest is { } quest && info.Point <= unit.RentalFavoritePoint
                && quest.IsAvailable() && quest.state != QuestStates.Cleared);
        ActivateOutputLinks(waits ? 111 : 112);
    }
}

/// <summary>Whether equipment came back from a unit that left.</summary>
[NodeType("UnitRental/CheckUnitRentalReturnItem", DefaultNodeColor)]
[Pin(1, "IsExist", PinTypes.Input, 1)]
[Pin(111, "Yes", PinTypes.Output, 111)]
[Pin(112, "No", PinTypes.Output, 112)]
public class FlowNode_CheckUnitRentalReturnItem : FlowNode
{
    public override void OnActivate(int pinID)
    {
        // A null list and an empty one both answer No.
        if (pinID == 1) ActivateOutputLinks(GlobalVars.ReturnItems is { Count: > 0 } ? 111 : 112);
    }
}
