/*
 * Sets or reads the simple-animation flag of the result window for a flow graph. The two setting
 * inputs both leave through PIN_OT_SET_SIMPLE_ANIM, while the asking input changes nothing and
 * branches on window.IsSimple. The window holds the flag and the node keeps no copy.
 */
namespace VIDA;

/// <summary>Says or asks whether the results turn over by themselves, in place of the show.</summary>
[NodeType("System/Gacha/SimpleAnimFlag", DefaultNodeColor)]
[Pin(PIN_IN_SET_SIMPLE_ANIM_ON, "簡易演出フラグをON", PinTypes.Input, PIN_IN_SET_SIMPLE_ANIM_ON)]
[Pin(PIN_IN_SET_SIMPLE_ANIM_OFF, "簡易演出フラグをOFF", PinTypes.Input, PIN_IN_SET_SIMPLE_ANIM_OFF)]
[Pin(PIN_OT_SET_SIMPLE_ANIM, "簡易演出フラグ更新終了", PinTypes.Output, PIN_OT_SET_SIMPLE_ANIM)]
[Pin(PIN_IN_IS_SIMPLE_ANIM, "簡易演出フラグ状態確認", PinTypes.Input, PIN_IN_IS_SIMPLE_ANIM)]
[Pin(PIN_OT_IS_SIMPLE_ANIM_ON, "簡易演出フラグがON", PinTypes.Output, PIN_OT_IS_SIMPLE_ANIM_ON)]
[Pin(PIN_OT_IS_SIMPLE_ANIM_OFF, "簡易演出フラグがOFF", PinTypes.Output, PIN_OT_IS_SIMPLE_ANIM_OFF)]
public class FlowNode_GachaSimpleAnimFlag : FlowNode
{
    public const int PIN_IN_SET_SIMPLE_ANIM_ON = 0, PIN_IN_SET_SIMPLE_ANIM_OFF = 1, PIN_OT_SET_SIMPLE_ANIM = 2;
    public const int PIN_IN_IS_SIMPLE_ANIM = 10, PIN_OT_IS_SIMPLE_ANIM_ON = 11, PIN_OT_IS_SIMPLE_ANIM_OFF = 12;

    public GachaResultThumbnailWindow? m_Window;

    public override void OnActivate(int pinID)
    {
        // Without a window only the error is logged and no output fires, so the flow ends at this
        // node.
        if (m_Window.OrNull() is not { } window)
        {
            DebugUtility.LogError("必要なオブジェクトが指定されていません.");
        }
        else if (pinID == PIN_IN_IS_SIMPLE_ANIM)
        {
            ActivateOutputLinks(window.IsSimple ? PIN_OT_IS_SIMPLE_ANIM_ON : PIN_OT_IS_SIMPLE_ANIM_OFF);
        }
        else
        {
            // The pin itself is the value: 0 gives true, and 1 gives false.
            window.SetSimpleAnimFlag(pinID == PIN_IN_SET_SIMPLE_ANIM_ON);
            ActivateOutputLinks(PIN_OT_SET_SIMPLE_ANIM);
        }
    }
}
