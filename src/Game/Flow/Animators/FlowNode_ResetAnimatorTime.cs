namespace VIDA;

/// <summary>Plays the present state of an animator, or of all below an object, from its start.</summary>
[NodeType("Animator/ResetTime", DefaultNodeColor)]
[Pin(PIN_IN_INPUT, "Input", PinTypes.Input)]
[Pin(PIN_IN_OUTPUT, "Output", PinTypes.Output)]
public class FlowNode_ResetAnimatorTime : FlowNode
{
    public const int PIN_IN_INPUT = 0;
    public const int PIN_IN_OUTPUT = 10;

    public GameObject? Target;
    public float Time;
    public bool IsSearchChildren;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_INPUT && Target.OrNull() is { } target)
        {
            foreach (var animator in IsSearchChildren ? target.AllInChildren<Animator>() : target.GetAll<Animator>())
                animator.Play(animator.State().Id);
        }
        ActivateOutputLinks(PIN_IN_OUTPUT);
    }
}
