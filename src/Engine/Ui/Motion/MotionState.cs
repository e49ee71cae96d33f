namespace Engine;

/// <summary>Where an animator stands.</summary>
public readonly struct MotionState
{
    private readonly GraphState? state;

    internal MotionState(GraphState? state, int id, float time) => (this.state, Id, Time) = (state, id, time);

    /// <summary>Number of the state in its graph, −1 without one.</summary>
    public int Id { get; }

    /// <summary>0 at the beginning, 1 at the end. Grows on in loops; a held pose and a state without a clip stand at 1.</summary>
    public float Time { get; }

    /// <summary>Of the clip, in seconds.</summary>
    public float Length => state?.Length ?? 0;
    public bool Loops => state?.Loop ?? false;

    public bool Is(string name) => state is not null && state.Is(name);
}
