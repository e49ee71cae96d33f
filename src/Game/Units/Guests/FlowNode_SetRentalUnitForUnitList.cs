/*
 * Puts the lent unit into GlobalVars for the unit list and leaves by PIN_OUT_TO_UNIT. Without a
 * lent unit, or on a pin other than PIN_IN_SET, both globals keep their values and the error pin
 * fires instead.
 */
namespace VIDA;

/// <summary>Has the crew's room open with the guest.</summary>
[NodeType("UnitRental/SetRentalUnitForUnitList", DefaultNodeColor)]
[Pin(PIN_IN_SET, "Set", PinTypes.Input, PIN_IN_SET)]
[Pin(PIN_OUT_TO_UNIT, "Finish", PinTypes.Output, PIN_OUT_TO_UNIT)]
[Pin(PIN_OUT_ERROR, "Error", PinTypes.Output, PIN_OUT_ERROR)]
public class FlowNode_SetRentalUnitForUnitList : FlowNode
{
    public const int PIN_IN_SET = 1, PIN_OUT_TO_UNIT = 10, PIN_OUT_ERROR = 20;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_SET || UnitRentalParam.LentUnit is not { } unit)
        {
            ActivateOutputLinks(PIN_OUT_ERROR);
            return;
        }
        (GlobalVars.IsUnitRentalUnit, GlobalVars.UnitDataForUnitList) = (true, unit);
        ActivateOutputLinks(PIN_OUT_TO_UNIT);
    }
}
