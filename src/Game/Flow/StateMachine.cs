namespace VIDA;

/// <summary>One state of an owner's machine. It asks for a transition as its last action, since the change is immediate.</summary>
public class State<T>
{
    public T self = default!;

    public virtual void Begin(T self)
    {
    }

    public virtual void Update(T self)
    {
    }

    public virtual void End(T self)
    {
    }

    public virtual void Command(T self, string cmd)
    {
    }
}

public class StateMachine<T>(T owner)
{
    private readonly T mOwner = owner;
    private State<T>? mState;

    public State<T>? State => mState;

    public Type? CurrentState => mState?.GetType();

    public string StateName => mState is null ? "NULL" : mState.GetType().Name;

    public void GotoState<S>() where S : State<T>, new()
    {
        mState?.End(mOwner);
        Begin(new S());
    }

    public void GotoState(Type stateType)
    {
        mState?.End(mOwner);
        Begin((State<T>)Activator.CreateInstance(stateType)!);
    }

    public void Update() => mState?.Update(mOwner);

    public void Command(string cmd) => mState?.Command(mOwner, cmd);

    public bool IsInState<S>() where S : State<T> => mState?.GetType() == typeof(S);

    public bool IsInKindOfState<S>() where S : State<T> => mState is S;

    private void Begin(State<T> state)
    {
        mState = state;
        state.self = mOwner;
        state.Begin(mOwner);
    }
}
