/*
 * Fades layer 0 over one second, to opaque black on Fade Out and to clear on Fade In; the base
 * class waits for the end and fires Finished.
 */
namespace VIDA;

/// <summary>Fades the screen to black or back within a second.</summary>
[NodeType("UI/Fade", DefaultNodeColor)]
[Pin(PIN_IN_FADE_OUT, "Fade Out", PinTypes.Input)]
[Pin(PIN_IN_FADE_IN, "Fade In", PinTypes.Input)]
public class FlowNode_Fade : FlowNode_FadeBase
{
    public const int PIN_IN_FADE_OUT = 100, PIN_IN_FADE_IN = 101;

    public override void OnActivate(int pinID)
    {
        // InstanceExists is read before Fade uses Instance. If there was no controller, the fade
        // is made to start from the opposite.
        if (pinID is PIN_IN_FADE_OUT or PIN_IN_FADE_IN) Fade(Color.Black with { A = pinID == PIN_IN_FADE_OUT ? 1 : 0 }, 1, !FadeController.InstanceExists);
    }
}
