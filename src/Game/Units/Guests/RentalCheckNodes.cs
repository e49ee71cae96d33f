namespace VIDA;

/// <summary>Base of the nodes that answer a question about lent units.</summary>
[Pin(111, "Yes", PinTypes.Output, 111)]
[Pin(112, "No", PinTypes.Output, 112)]
public abstract class FlowNode_RentalQuestion : FlowNode
{
    protected abstract bool Answer { get; }

    public override void OnActivate(int pinID)
    {
        if (pinID == 1) ActivateOutputLinks(Answer ? 111 : 112);
    }
}

/// <summary>Whether the player has just kept a lent unit for good.</summary>
[NodeType("UnitRental/CheckUnitRentalAcqUnit", DefaultNodeColor)]
[Pin(1, "IsExist", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalAcqUnit : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.GetUnitData != null;
}

/// <summary>Whether a campaign runs now.</summary>
[NodeType("UnitRental/CheckUnitRentalDateExist", DefaultNodeColor)]
[Pin(1, "IsExist", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalDateExist : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.GetActiveUnitRentalParam() != null;
}

/// <summary>Whether the player could borrow the campaign's unit.</summary>
[NodeType("UnitRental/CheckUnitRentalEnter", DefaultNodeColor)]
[Pin(1, "IsExist", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalEnter : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.GetActiveUnitRentalParam() is { } rental
        && UnitRentalParam.LentUnit == null
        && GameManager.Instance.Player.FindUnitDataByUnitID(rental.UnitId) == null;
}

[NodeType("UnitRental/CheckUnitRentalHave", DefaultNodeColor)]
[Pin(1, "Have", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalHave : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.LentUnit != null;
}

/// <summary>Whether the lent unit must leave, since its campaign is over.</summary>
[NodeType("UnitRental/CheckUnitRentalLeave", DefaultNodeColor)]
[Pin(1, "IsExist", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalLeave : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.LentUnit != null && UnitRentalParam.OfLentUnit?.IsWithinPeriod() != true;
}

/// <summary>Whether a quest of the lent unit waits to be played.</summary>
[NodeType("UnitRental/CheckUnitRentalQuestActive", DefaultNodeColor)]
[Pin(1, "IsActive", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalQuestActive : FlowNode_RentalQuestion
{
    protected override bool Answer => UnitRentalParam.LentUnit is { } unit
        && UnitRentalParam.OfLentUnit?.UnitQuestInfo.Exists(info => info.Quest is { } quest && info.Point <= unit.RentalFavoritePoint
            && quest.IsAvailable() && quest.state != QuestStates.Cleared) == true;
}

/// <summary>Whether equipment came back from a unit that left.</summary>
[NodeType("UnitRental/CheckUnitRentalReturnItem", DefaultNodeColor)]
[Pin(1, "IsExist", PinTypes.Input, 1)]
public class FlowNode_CheckUnitRentalReturnItem : FlowNode_RentalQuestion
{
    protected override bool Answer => GlobalVars.ReturnItems is { Count: > 0 };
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
        if (UnitRentalParam.LentUnit is not { } unit || UnitRentalParam.OfLentUnit is not { } rental
            || (IsCheckExpire && !rental.IsWithinPeriod()))
        {
            ActivateOutputLinks(113);
            return;
        }
        ActivateOutputLinks(unit.RentalFavoritePoint >= rental.PtMax ? 111 : 112);
    }
}
