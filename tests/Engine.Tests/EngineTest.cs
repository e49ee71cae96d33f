/*
 * Provides the common ground for tests that need the engine: a reset loop, a log listener that
 * gathers errors, and a component that records its hooks. Parallel runs are switched off for the
 * assembly because the loop, the log and `Probe.Seen` are static and shared.
 */
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Engine.Tests;

/// <summary>Gives each test an empty world and a log of what its probes saw.</summary>
public abstract class EngineTest : IDisposable
{
    protected EngineTest()
    {
        GameLoop.Reset();
        Application.IsPlaying = true;
        EngineLog.Output = null;
        EngineLog.Received += Note;
        Probe.Seen.Clear();
    }

    protected List<string> Errors { get; } = [];

    protected static List<string> Seen => Probe.Seen;

    public virtual void Dispose()
    {
        // The event is static, so without this the finished test would stay subscribed and go on
        // collecting messages from later ones.
        EngineLog.Received -= Note;
        GameLoop.Reset();
        GC.SuppressFinalize(this);
    }

    protected static void Frame(int count = 1)
    {
        // Each frame advances the loop by 0.1, so `Frame(5)` passes 0.5. Expectations about speed
        // and double clicks depend on this step.
        for (int i = 0; i < count; i++) GameLoop.Step(0.1);
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception) Errors.Add(text);
    }
}

/// <summary>Writes down which of its hooks ran, and can be told to do something in one of them.</summary>
public class Probe : Component
{
    public static readonly List<string> Seen = [];

    [NonSerialized] public Action<string>? Act;

    protected internal override void Awake() => Log("Awake");
    protected internal override void OnEnable() => Log("OnEnable");
    protected internal override void OnDisable() => Log("OnDisable");
    protected internal override void Start() => Log("Start");
    protected internal override void Update() => Log("Update");
    protected internal override void LateUpdate() => Log("LateUpdate");
    protected internal override void OnDestroy() => Log("OnDestroy");
    protected internal override void OnAppQuit() => Log("OnAppQuit");

    private void Log(string hook)
    {
        // Recorded before `Act` runs, so the entry is there even if the action throws.
        Seen.Add($"{GameObject.Name}.{hook}");
        Act?.Invoke(hook);
    }
}
