/*
 * Reads the view type and the visibility of the unit's image from UnitEnhanceV3, and activates the
 * one output that matches both without changing the screen.
 */
namespace VIDA;

/// <summary>Goes on by how the enhancement screen shows its unit.</summary>
[NodeType("UnitInventory/SwitchUnitViewType")]
[Pin(PIN_IN_SWITCH, "switch(UnitEnhanceV3.eUnitViewType)", PinTypes.Input)]
[Pin(PIN_OUT_CASE_3D, "case 3Dモード:", PinTypes.Output)]
[Pin(PIN_OUT_CASE_3D_HIDE_UNIT, "case 3Dモード(ユニット非表示):", PinTypes.Output)]
[Pin(PIN_OUT_CASE_2D, "case 2Dモード:", PinTypes.Output)]
[Pin(PIN_OUT_CASE_2D_HIDE_UNIT, "case 2Dモード(ユニット非表示):", PinTypes.Output)]
public class FlowNode_SwitchUnitViewType : FlowNode
{
    public const int PIN_IN_SWITCH = 0, PIN_OUT_CASE_3D = 100, PIN_OUT_CASE_3D_HIDE_UNIT = 101, PIN_OUT_CASE_2D = 102, PIN_OUT_CASE_2D_HIDE_UNIT = 103;

    public override void OnActivate(int pinID)
    {
        // With no enhancement screen there is nothing to read, and the graph stops here without an
        // output.
        if (pinID != PIN_IN_SWITCH || UnitEnhanceV3.Instance.OrNull() is not { } screen) return;
        // A view type other than these two, such as None, matches no case and fires no output
        // either.
        switch (screen.GetUnitViewType())
        {
            case UnitEnhanceV3.eUnitViewType.Mode_3D: ActivateOutputLinks(screen.GetIsUnitImageActive() ? PIN_OUT_CASE_3D : PIN_OUT_CASE_3D_HIDE_UNIT); break;
            case UnitEnhanceV3.eUnitViewType.Mode_2D: ActivateOutputLinks(screen.GetIsUnitImageActive() ? PIN_OUT_CASE_2D : PIN_OUT_CASE_2D_HIDE_UNIT); break;
        }
    }
}
