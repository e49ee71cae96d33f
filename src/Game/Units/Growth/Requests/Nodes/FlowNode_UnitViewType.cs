/*
 * Passes each input on to UnitEnhanceV3, with view changes going through SetViewMode, which notes
 * the mode that was left so that input 4 can return to it. A view change can fire three outputs in
 * this order: the changed one, the set one and the general Output. Hiding or showing the image
 * fires only the last.
 */
namespace VIDA;

/// <summary>
/// Shows the unit of the enhancement screen as a figure or as a flat picture, or hides it. The names of inputs 2 and 3 say the opposite of what
/// they do; graphs go by the numbers.
/// </summary>
[NodeType("UnitInventory/UnitViewType")]
[Pin(PIN_IN_SET_3D_VIEW_MODE, "3Dモードへ変更", PinTypes.Input)]
[Pin(PIN_IN_SET_2D_VIEW_MODE, "2Dモードへ変更", PinTypes.Input)]
[Pin(PIN_IN_SET_HIDE_UNIT_IMAGE_MODE, "ユニット画像表示", PinTypes.Input)]
[Pin(PIN_IN_SET_SHOW_UNIT_IMAGE_MODE, "ユニット画像非表示", PinTypes.Input)]
[Pin(PIN_IN_SET_PREV_VIEW_MODE, "前回のモードへ戻す", PinTypes.Input)]
[Pin(PIN_OUT_CHANGED_3D_VIEW_MODE, "3Dモードへ変化した", PinTypes.Output)]
[Pin(PIN_OUT_CHANGED_2D_VIEW_MODE, "2Dモードへ変化した", PinTypes.Output)]
[Pin(PIN_OUT_SET_3D_VIEW_MODE, "3Dモードへ変更（変化なしでも反応）", PinTypes.Output)]
[Pin(PIN_OUT_SET_2D_VIEW_MODE, "2Dモードへ変更（変化なしでも反応）", PinTypes.Output)]
[Pin(PIN_OUT_OUTPUT, "Output", PinTypes.Output)]
public class FlowNode_UnitViewType : FlowNode
{
    public const int PIN_IN_SET_3D_VIEW_MODE = 0, PIN_IN_SET_2D_VIEW_MODE = 1, PIN_IN_SET_HIDE_UNIT_IMAGE_MODE = 2, PIN_IN_SET_SHOW_UNIT_IMAGE_MODE = 3;
    public const int PIN_IN_SET_PREV_VIEW_MODE = 4, PIN_OUT_CHANGED_3D_VIEW_MODE = 100, PIN_OUT_CHANGED_2D_VIEW_MODE = 101;
    public const int PIN_OUT_SET_3D_VIEW_MODE = 102, PIN_OUT_SET_2D_VIEW_MODE = 103, PIN_OUT_OUTPUT = 104;

    private UnitEnhanceV3.eUnitViewType m_PrevViewMode;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_SET_3D_VIEW_MODE: SetViewMode(UnitEnhanceV3.eUnitViewType.Mode_3D); break;
            case PIN_IN_SET_2D_VIEW_MODE: SetViewMode(UnitEnhanceV3.eUnitViewType.Mode_2D); break;
            case PIN_IN_SET_HIDE_UNIT_IMAGE_MODE or PIN_IN_SET_SHOW_UNIT_IMAGE_MODE:
                UnitEnhanceV3.Instance.OrNull()?.SetIsUnitImageActive(pinID == PIN_IN_SET_SHOW_UNIT_IMAGE_MODE);
                break;
            // The argument is read before SetViewMode overwrites the field, so repeated use swaps
            // two modes: in 2D with 3D stored, the first call shows 3D and stores 2D, and the
            // second goes back to 2D.
            case PIN_IN_SET_PREV_VIEW_MODE: SetViewMode(m_PrevViewMode); break;
        }
        // Fires for any pin number, even when there is no screen to change.
        ActivateOutputLinks(PIN_OUT_OUTPUT);
    }

    private void SetViewMode(UnitEnhanceV3.eUnitViewType mode)
    {
        bool isChanged = false;
        if (UnitEnhanceV3.Instance.OrNull() is { } screen)
        {
            m_PrevViewMode = screen.GetUnitViewType();
            screen.SetUnitViewType(mode);
            // Compared with the mode read before the switch; without a screen nothing counts as
            // changed, yet the set output below still fires.
            isChanged = mode != m_PrevViewMode;
        }
        // None has no outputs of its own, so only the general Output follows.
        if (mode == UnitEnhanceV3.eUnitViewType.None) return;
        bool isFlat = mode == UnitEnhanceV3.eUnitViewType.Mode_2D;
        if (isChanged) ActivateOutputLinks(isFlat ? PIN_OUT_CHANGED_2D_VIEW_MODE : PIN_OUT_CHANGED_3D_VIEW_MODE);
        ActivateOutputLinks(isFlat ? PIN_OUT_SET_2D_VIEW_MODE : PIN_OUT_SET_3D_VIEW_MODE);
    }
}
