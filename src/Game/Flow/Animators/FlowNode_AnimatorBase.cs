namespace VIDA;

/// <summary>A node that drives the animator of an object, its own unless one is set.</summary>
public abstract class FlowNode_AnimatorBase : FlowNode
{
    public GameObject? Target;

    protected Animator? FindAnimator() => (Target.OrNull() ?? GameObject).Get<Animator>();

    /// <summary>Whether there is a state to wait for that has not come yet.</summary>
    protected static bool IsWaiting(Animator animator, string stateName) => animator.ClipCount > 0 && !animator.State().Is(stateName);
}
