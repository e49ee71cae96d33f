namespace VIDA;

/// <summary>Base of the nodes that answer a question about lent units.</summary>
[Pin(PIN_OUT_YES, "Yes", PinTypes.Output, 111)]
[Pin(PIN_OUT_NO, "No", PinTypes.Output, 112)]
public abstract class FlowNode_RentalQuestion : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_YES = 111, PIN_OUT_NO = 112;

    protected abstract bool Answer { get; }

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CHECK) ActivateOutputLinks(Answer ? PIN_OUT_YES : PIN_OUT_NO);
    }
}

/// <summary>Whether the player has just kept a lent unit for good.</summary>
[NodeType("UnitRental/CheckUnitRentalAcqUnit", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "IsExist", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalAcqUnit : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.GetUnitData != null;
}

/// <summary>Whether a campaign runs now.</summary>
[NodeType("UnitRental/CheckUnitRentalDateExist", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "IsExist", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalDateExist : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.GetActiveUnitRentalParam() != null;
}

/// <summary>Whether the player could borrow the campaign's unit.</summary>
[NodeType("UnitRental/CheckUnitRentalEnter", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "IsExist", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalEnter : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.GetActiveUnitRentalParam() is { } rental
        && UnitRentalParam.LentUnit == null
        && GameManager.Instance.Player.FindUnitDataByUnitID(rental.UnitId) == null;
}

[NodeType("UnitRental/CheckUnitRentalHave", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Have", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalHave : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.LentUnit != null;
}

/// <summary>Whether the lent unit must leave, since its campaign is over.</summary>
[NodeType("UnitRental/CheckUnitRentalLeave", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "IsExist", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalLeave : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.LentUnit != null && UnitRentalParam.OfLentUnit?.IsWithinPeriod() != true;
}

/// <summary>Whether a quest of the lent unit waits to be played.</summary>
[NodeType("UnitRental/CheckUnitRentalQuestActive", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "IsActive", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalQuestActive : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.LentUnit is { } unit
        && UnitRentalParam.OfLentUnit?.UnitQuestInfo.Exists(info => info.Quest is { } quest && info.Point <= unit.RentalFavoritePoint
            && quest.IsAvailable() && quest.state != QuestStates.Cleared) == true;
}

/// <summary>Whether equipment came back from a unit that left.</summary>
[NodeType("UnitRental/CheckUnitRentalReturnItem", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "IsExist", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalReturnItem : FlowNode_RentalQuestion
{
    protected override bool Answer => GlobalVars.ReturnItems is { Count: > 0 };
}

/// <summary>Whether the favour of the lent unit is full.</summary>
[NodeType("UnitRental/CheckUnitRentalMaxFavorite", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Check", PinTypes.Input, 1)]
[Pin(PIN_OUT_FULL, "Max", PinTypes.Output, 111)]
[Pin(PIN_OUT_NOT_FULL, "NoMax", PinTypes.Output, 112)]
[Pin(PIN_OUT_NO_UNIT, "NotFoundUnit", PinTypes.Output, 113)]
public class FlowNode_CheckUnitRentalMaxFavorite : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_FULL = 111, PIN_OUT_NOT_FULL = 112, PIN_OUT_NO_UNIT = 113;

    /// <summary>A campaign that is over counts as none.</summary>
    public bool IsCheckExpire;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHECK) return;
        if (UnitRentalParam.LentUnit is not { } unit || UnitRentalParam.OfLentUnit is not { } rental
            || (IsCheckExpire && !rental.IsWithinPeriod()))
        {
            ActivateOutputLinks(PIN_OUT_NO_UNIT);
            return;
        }
        ActivateOutputLinks(unit.RentalFavoritePoint >= rental.PtMax ? PIN_OUT_FULL : PIN_OUT_NOT_FULL);
    }
}
