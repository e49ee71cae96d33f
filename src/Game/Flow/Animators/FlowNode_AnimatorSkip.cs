namespace VIDA;

/// <summary>Jumps to the end of the present state, once for each state.</summary>
[NodeType("Animator/Skip", DefaultNodeColor)]
[Pin(1, "Input", PinTypes.Input)]
[Pin(10, "Output", PinTypes.Output)]
public class FlowNode_AnimatorSkip : FlowNode_AnimatorBase
{
    /// <summary>Only this state is skipped; any if empty.</summary>
    public string StateName = "";
    private int m_PrevStateHash = -1;

    public override void OnActivate(int pinID)
    {
        if (FindAnimator() is { } animator)
        {
            var state = animator.State();
            if ((string.IsNullOrEmpty(StateName) || state.Is(StateName)) && state.Id != m_PrevStateHash)
            {
                animator.Play(state.Id, 0, 1);
                m_PrevStateHash = state.Id;
            }
        }
        ActivateOutputLinks(10);
    }
}
