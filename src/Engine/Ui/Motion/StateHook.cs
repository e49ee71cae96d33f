namespace Engine;

/// <summary>Follows what happens in a state of a motion graph.</summary>
public abstract class StateHook : DataAsset
{
    public virtual void OnEntered(Animator animator, MotionState state)
    {
    }

    public virtual void OnUpdated(Animator animator, MotionState state)
    {
    }

    public virtual void OnLeft(Animator animator, MotionState state)
    {
    }
}
