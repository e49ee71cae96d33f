namespace Engine;

/// <summary>States with their clips, and rules that lead from one to the next. The first state is where it begins.</summary>
public sealed class MotionGraph : DataAsset
{
    [Stored] private List<GraphState> states = [];
    [Stored] private List<GraphRule> rules = [];

    internal List<GraphState> States => states;
    internal List<GraphRule> Rules => rules;

    /// <summary>
    /// Adds a state. A clip that doesn't loop holds its last pose. Further names, with '|' between them, are as good as the first.
    /// </summary>
    public MotionGraph State(string name, MotionClip? clip = null, bool loop = false) =>
        Add(new GraphState { Names = name.Split('|'), Motion = clip, Loop = loop });

    public MotionGraph State(string name, AnimationClip clip, bool loop = false) =>
        Add(new GraphState { Names = name.Split('|'), Clip = clip, Loop = loop });

    /// <summary>Goes on to another state when the clip of the present one has ended.</summary>
    public MotionGraph Then(string from, string to) => Add(new GraphRule { From = Find(from), To = Find(to) });

    /// <summary>Goes to a state when a parameter has a value; of several rules the first that fits counts.</summary>
    public MotionGraph Go(string to, string when, bool value, string? from = null) => Go(to, when, value ? 1 : 0, from);

    public MotionGraph Go(string to, string when, float value, string? from = null) =>
        Add(new GraphRule { From = from is null ? -1 : Find(from), To = Find(to), Parameter = when, Value = value });

    /// <summary>Goes to a state when a trigger was set, which uses it up.</summary>
    public MotionGraph Go(string to, string trigger, string? from = null) =>
        Add(new GraphRule { From = from is null ? -1 : Find(from), To = Find(to), Parameter = trigger, Value = 1, Trigger = true });

    internal int IndexOf(string name) => States.FindIndex(s => s.Is(name));

    private int Find(string name)
    {
        int index = IndexOf(name);
        return index >= 0 ? index : throw new ArgumentException($"The graph has no state {name} yet.");
    }

    private MotionGraph Add(GraphState state)
    {
        States.Add(state);
        return this;
    }

    private MotionGraph Add(GraphRule rule)
    {
        Rules.Add(rule);
        return this;
    }
}

[Serializable]
internal sealed class GraphState
{
    public string[] Names = [];
    public MotionClip? Motion;
    public AnimationClip? Clip;
    public bool Loop;
    public List<StateHook> Hooks = [];

    public AnimationClip? Playing => Clip.OrNull() ?? Motion.OrNull()?.Clip;
    public float Length => Playing?.Length ?? 0;

    public bool Is(string name) => Array.IndexOf(Names, name) >= 0;
}

[Serializable]
internal sealed class GraphRule
{
    /// <summary>−1 for any state.</summary>
    public int From;
    public int To;

    /// <summary>Empty: when the clip has ended.</summary>
    public string Parameter = "";
    public float Value;
    public bool Trigger;
}
