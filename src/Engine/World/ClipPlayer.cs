using System.Collections;

namespace Engine;

/// <summary>Plays clips on its object and mixes them. It moves by itself only what <see cref="Play"/> started.</summary>
public sealed class ClipPlayer : Component, IEnumerable<ClipState>
{
    private static readonly List<ClipPlayer> Active = [];

    /// <summary>The clip that <see cref="Play"/> takes without a name.</summary>
    public AnimationClip? Clip;

    /// <summary>Start afresh whenever the object is activated.</summary>
    public bool PlayAutomatically = true;

    [Stored] private List<ClipState> states = [];

    private ClipMixer? mixer;
    private bool fresh;

    public bool IsPlaying => states.Exists(static s => s.Playing);

    public int ClipCount => States.Count;

    public ClipState? this[string name] => States.Find(s => s.Name == name);

    private List<ClipState> States
    {
        get
        {
            if (Clip && !states.Exists(s => ReferenceEquals(s.Clip, Clip))) states.Insert(0, new(Clip!.Name, Clip));
            return states;
        }
    }

    /// <summary>Takes a clip in under a name; a clip that had the name goes.</summary>
    public void Add(AnimationClip clip, string name)
    {
        Remove(name);
        states.Add(new(name, clip));
    }

    public void Remove(string name) => states.RemoveAll(s => s.Name == name);

    /// <summary>Plays one clip from its beginning and stops all others. Without a name it takes <see cref="Clip"/>.</summary>
    public void Play(string? name = null)
    {
        var state = name is null ? States.Find(s => ReferenceEquals(s.Clip, Clip)) : this[name];
        if (state is null)
        {
            if (name is not null) EngineLog.Error($"{this} has no clip {name}.");
            return;
        }
        Stop();
        (state.Time, state.Weight) = (0, 1);
        state.Enabled = state.Playing = fresh = true;
    }

    /// <summary>Ends everything where it stands.</summary>
    public void Stop()
    {
        foreach (var state in states) state.Enabled = state.Playing = false;
    }

    /// <summary>Puts everything where the enabled states have it, with their times as they stand.</summary>
    public void Sample()
    {
        ClipState? only = null;
        int count = 0;
        foreach (var state in states)
        {
            if (!state.Enabled || state.Weight <= 0 || !state.Clip) continue;
            only = state;
            count++;
        }
        if (count == 0) return;
        if (count == 1)
        {
            only!.Clip!.Sample(Owner, only.Place);
            return;
        }
        mixer ??= new();
        foreach (var state in states)
            if (state.Enabled && state.Weight > 0 && state.Clip) mixer.Add(Transform, state.Clip!, state.Place, state.Weight);
        mixer.Apply();
    }

    public IEnumerator<ClipState> GetEnumerator() => States.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected internal override void OnEnable()
    {
        Active.Add(this);
        if (PlayAutomatically && Clip) Play();
    }

    protected internal override void OnDisable() => Active.Remove(this);

    /// <summary>Moves on what plays, by one frame.</summary>
    internal static void AdvanceAll()
    {
        for (int i = Active.Count - 1; i >= 0; i--)
        {
            // What clips call may end other players.
            if (i < Active.Count && Active[i].IsPlaying) Lifecycle.Guard(Active[i], Active[i], static player => player.Advance());
        }
    }

    private void Advance()
    {
        // The first picture shows the very beginning.
        float step = fresh ? 0 : Clock.Delta;
        List<ClipCall>? due = null;
        foreach (var state in states)
        {
            if (!state.Playing) continue;
            float before = fresh ? -1 : state.Time;
            state.Time += step * state.Speed;
            Collect(state, before, ref due);
            if (!state.Loops) state.Time = MathF.Min(state.Time, state.Length);
            else if (state.Length > 0 && state.Time > state.Length) state.Time %= state.Length;
        }
        fresh = false;
        Sample();
        foreach (var state in states)
            if (state.Playing && !state.Loops && state.Time >= state.Length) state.Enabled = state.Playing = false;
        foreach (var call in due ?? []) Owner.Call(call.Method, call.Argument);
    }

    private static void Collect(ClipState state, float before, ref List<ClipCall>? due)
    {
        var calls = state.Clip.OrNull()?.Calls ?? [];
        foreach (var call in calls)
            if (call.Time > before && call.Time <= state.Time) (due ??= []).Add(call);
        if (!state.Loops || state.Time <= state.Length) return;
        foreach (var call in calls)
            if (call.Time <= state.Time - state.Length) (due ??= []).Add(call);
    }
}
