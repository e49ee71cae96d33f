/*
 * Calls ResetTime on the colour animations of the target, then lets the graph go on.
 */
namespace VIDA;

/// <summary>Begins the colour animation of an object, or all below it, anew.</summary>
[NodeType("ColorAnimation/Reset", DefaultNodeColor)]
[Pin(PIN_IN_INPUT, "Input", PinTypes.Input)]
[Pin(PIN_IN_OUTPUT, "Output", PinTypes.Output)]
public class FlowNode_ResetColorAnimation : FlowNode
{
    public const int PIN_IN_INPUT = 0;
    public const int PIN_IN_OUTPUT = 10;

    public GameObject? m_Target;
    public float m_Time;
    public bool m_IsSearchChildren;

    public override void OnActivate(int pinID)
    {
        // Without a target nothing is reset, but the output below still fires.
        if (pinID == PIN_IN_INPUT && m_Target.OrNull() is { } target)
        {
            // Either the whole tree below the target is searched or only the target's own
            // components.
            foreach (var animation in m_IsSearchChildren ? target.AllInChildren<ColorAnimation>() : target.GetAll<ColorAnimation>())
                animation.ResetTime();
        }
        ActivateOutputLinks(PIN_IN_OUTPUT);
    }
}
