using System.Diagnostics;

namespace Engine;

/// <summary>Runs the frames. Tests call <see cref="Step"/> by hand; the window calls it in its loop.</summary>
public static class GameLoop
{
    private static readonly List<Action>[] Guests = [.. Enum.GetValues<Phase>().Select(_ => new List<Action>())];
    private static readonly LoopContext Context = new();
    private static int mainThread = Environment.CurrentManagedThreadId;
    private static long began;
    private static bool quitting;

    static GameLoop() => EngineSteps.Join();

    /// <summary>Scene changes happen at one fixed place in the frame.</summary>
    internal static event Action? SceneSwitch;

    public static bool IsMainThread => Environment.CurrentManagedThreadId == mainThread;

    /// <summary>The program has ended; no more steps.</summary>
    public static bool Ended { get; private set; }

    /// <summary>How long a frame works before it leaves to the next one what can wait.</summary>
    public static TimeSpan Enough { get; set; } = TimeSpan.FromMilliseconds(3);

    /// <summary>Whether this frame has done enough. Those of a scripted run, which has no real time, never have.</summary>
    public static bool IsLate => !Clock.Stepped && Stopwatch.GetElapsedTime(began) > Enough;

    /// <summary>Adds work at a place in every frame, behind what is there already.</summary>
    public static void On(Phase phase, Action work) => Guests[(int)phase].Add(work);

    /// <summary>Calls something on the main thread at the beginning of the next frame. Any thread may ask.</summary>
    public static void Post(Action work) => Context.Post(static state => ((Action)state!)(), work);

    /// <summary>Runs one frame.</summary>
    public static void Step(double seconds)
    {
        if (Ended) return;
        mainThread = Environment.CurrentManagedThreadId;
        began = Stopwatch.GetTimestamp();
        var outer = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(Context);
        try
        {
            Clock.Advance(seconds);
            Run(Phase.Input);
            Context.RunPosted();
            Guard(static () => SceneSwitch?.Invoke());
            Lifecycle.Update();
            TaskRunner.Step();
            Guard(SoundDevice.Advance);
            Guard(ClipPlayer.AdvanceAll);
            Guard(ParticleSystem.AdvanceAll);
            Run(Phase.Animate);
            Lifecycle.LateUpdate();
            Removal.Sweep();
            Run(Phase.Cameras);
            Guard(Canvases.FitScreen);
            Guard(Camera.RenderAll);
            Run(Phase.Layout);
            Guard(Canvases.Refresh);
            Run(Phase.Canvases);
            TaskRunner.EndOfFrame();
            Removal.Sweep();
            Sweep.InPassing(Stopwatch.GetElapsedTime(began));
            if (quitting) End();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(outer);
        }
    }

    /// <summary>Tells the game that it was put aside or taken up again. Mere loss of focus is no reason to call this.</summary>
    public static void Pause(bool paused)
    {
        if (paused) Lifecycle.Broadcast(HookKinds.AppFocus, static c => c.OnAppFocus(false));
        Lifecycle.Broadcast(HookKinds.AppPause, paused ? static c => c.OnAppPause(true) : static c => c.OnAppPause(false));
        if (!paused) Lifecycle.Broadcast(HookKinds.AppFocus, static c => c.OnAppFocus(true));
    }

    internal static void Quit() => quitting = true;

    /// <summary>Forgets all objects, tasks and guests, for the next test.</summary>
    internal static void Reset()
    {
        // Whoever says goodbye may still make something; that goes too, or it would stay without ever being updated.
        for (int round = 0; round < 3; round++)
            foreach (var root in Hierarchy.Roots()) Removal.Remove(root);
        Context.RunPosted(); // what other threads left belongs to the world that ends
        Removal.Reset();
        Lifecycle.Reset();
        TaskRunner.Reset();
        Hierarchy.Reset();
        SceneManager.Reset();
        foreach (var guests in Guests) guests.Clear();
        EngineSteps.Forget();
        EngineSteps.Join();
        quitting = Ended = false;
        mainThread = Environment.CurrentManagedThreadId;
    }

    // A phone always pauses a program before it ends it, and the game saves and sends there.
    private static void End()
    {
        Pause(true);
        Lifecycle.BroadcastQuit();
        foreach (var root in Hierarchy.Roots()) Removal.Remove(root);
        Prefs.Save();
        Ended = true;
    }

    private static void Run(Phase phase)
    {
        var guests = Guests[(int)phase];
        for (int i = 0; i < guests.Count; i++) Guard(guests[i]);
    }

    private static void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            EngineLog.Exception(e);
        }
    }
}
