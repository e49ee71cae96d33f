namespace Engine;

/// <summary>
/// Plays a motion graph on the objects below it. Values that the next state's clip doesn't touch stay as they are. An object
/// that is switched off forgets state and parameters.
/// </summary>
public sealed class Animator : Component
{
    private const int MostSteps = 8; // rules may lead through several states at once, but not round in circles

    private static readonly List<Animator> Active = [];

    public MotionGraph? Graph;
    public float Speed = 1;

    /// <summary>Goes on while game time stands still.</summary>
    public bool Unscaled;

    private readonly Dictionary<string, float> values = [];
    private readonly HashSet<string> reported = [];
    private GraphState? state;
    private int index = -1;
    private double seconds; // a loop may run for days
    private bool listed, held;

    public int LayerCount => Graph.Exists() ? 1 : 0;

    public int ClipCount => Graph.OrNull()?.States.Count(static s => s.Playing is not null) ?? 0;

    public MotionState State(int layer = 0) => layer == 0 ? new(state, index, Time) : new(null, -1, 0);

    public bool GetBool(string name) => Get(name) != 0;
    public int GetInt(string name) => (int)Get(name);
    public void SetBool(string name, bool value) => Set(name, value ? 1 : 0);
    public void SetInt(string name, int value) => Set(name, value);
    public void SetFloat(string name, float value) => Set(name, value);
    public void SetTrigger(string name) => Set(name, 1);
    public void ResetTrigger(string name) => Set(name, 0);

    /// <summary>Enters a state at once, at a part of its clip.</summary>
    public void Play(string name, int layer = 0, float time = 0)
    {
        if (Graph.OrNull() is not { } graph) return;
        int next = graph.IndexOf(name);
        if (next < 0) Report(name);
        else Play(next, layer, time);
    }

    public void Play(int id, int layer = 0, float time = 0)
    {
        if (layer == 0 && Graph.OrNull() is { } graph && id >= 0 && id < graph.States.Count) Enter(id, time);
    }

    /// <summary>Moves on by hand; 0 only lets parameters take effect.</summary>
    public void Advance(float delta)
    {
        if (!Running || Graph.OrNull() is not { } graph) return;
        if (state is null) Begin();
        Progress(delta);
        for (int i = 0; i < MostSteps && NextState(graph) is { } next; i++) Enter(next, 0);
    }

    /// <summary>Forgets parameters and begins again.</summary>
    public void Restart()
    {
        Forget();
        Begin();
    }

    protected internal override void OnEnable()
    {
        if (!listed) Active.Add(this);
        listed = true;
        if (state is null) Begin(); // with the parameters that others set while they woke
    }

    protected internal override void OnDisable()
    {
        if (!GameObject.Runs) Forget(); // if only the component was switched off, it stands still
    }

    internal static void StepAll()
    {
        int count = Active.Count;
        for (int i = 0; i < count; i++)
        {
            var a = Active[i];
            if (a.Running) Lifecycle.Guard(a, static c => ((Animator)c).Step());
        }
        Active.RemoveAll(static a => !(a.listed = a.Running));
    }

    internal static void ForgetAll() => Active.Clear();

    private float Time =>
        state is null ? 0 : state.Length <= 0 ? 1 : (float)(state.Loop ? seconds / state.Length : Math.Min(seconds / state.Length, 1));

    private void Step() => Advance((Unscaled ? Clock.UnscaledDelta : Clock.Delta) * Speed);

    private void Begin()
    {
        if (Graph.OrNull() is { States.Count: > 0 }) Enter(0, 0);
    }

    private void Forget()
    {
        values.Clear();
        state = null;
        index = -1;
    }

    private float Get(string name) => values.GetValueOrDefault(name);

    private void Set(string name, float value)
    {
        if (Graph.OrNull() is not { } graph) return;
        if (!graph.Rules.Exists(r => r.Parameter == name)) Report(name);
        else values[name] = value;
    }

    private void Report(string name)
    {
        if (reported.Add(name)) EngineLog.Warning($"The motion of {GameObject.Name} knows no {name}.");
    }

    private int? NextState(MotionGraph graph)
    {
        foreach (var rule in graph.Rules)
        {
            if (rule.From >= 0 && rule.From != index) continue;
            if (rule.Parameter.Length == 0)
            {
                if (Time >= 1) return rule.To;
                continue;
            }
            if (Get(rule.Parameter) != rule.Value) continue;
            if (rule.Trigger) values.Remove(rule.Parameter);
            else if (rule.To == index) continue;
            return rule.To;
        }
        return null;
    }

    private void Enter(int next, float time)
    {
        if (state is { } old)
            foreach (var hook in old.Hooks) hook.OnLeft(this, State());
        index = next;
        state = Graph!.States[next];
        seconds = time * state.Length;
        held = false;
        Pose();
        foreach (var hook in state.Hooks) hook.OnEntered(this, State());
        CallPassed(-1, seconds);
    }

    private void Progress(float delta)
    {
        if (state is null) return;
        double before = seconds;
        if (state.Length > 0 && !held)
        {
            seconds += delta;
            Pose();
            CallPassed(before, seconds);
        }
        foreach (var hook in state.Hooks) hook.OnUpdated(this, State());
    }

    // A pose that is held is written once, and then belongs to whoever changes it.
    private void Pose()
    {
        if (state?.Playing is not { } clip) return;
        held = clip.Length <= 0 || (!state.Loop && seconds >= clip.Length);
        clip.Sample(GameObject, held ? clip.Length : (float)(seconds % clip.Length));
    }

    private void CallPassed(double from, double to)
    {
        if (state?.Playing is not { Calls.Length: > 0 } clip) return;
        foreach (var call in clip.Calls)
        {
            double at = call.Time;
            if (state.Loop && from > 0) at += Math.Floor(from / clip.Length) * clip.Length;
            if (at <= from && state.Loop) at += clip.Length;
            if (at > from && at <= to) GameObject.Call(call.Method, call.Argument.Length > 0 ? call.Argument : null);
        }
    }
}
