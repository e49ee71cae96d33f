namespace Engine;

/// <summary>
/// Wakes, switches, updates and removes components. Every hook is called guarded: an exception goes to the log, the rest of
/// that hook is skipped, everything else goes on.
/// </summary>
internal static class Lifecycle
{
    private static readonly UpdateList EarlyUpdates = new(), Updates = new(), LateUpdates = new(late: true);
    private static readonly Stack<List<Component>> SpareWaves = new();
    private static List<Component> starting = [], starts = [];

    /// <summary>An object was switched or moved; everything below it follows at once.</summary>
    public static void ActivityChanged(GameObject top)
    {
        SpreadActivity(top);
        bool runs = top.ActiveInHierarchy && top.Live;
        if (runs == top.Runs) return;
        if (runs) WakeTrees([top]);
        else StopTree(top);
    }

    /// <summary>Wakes one component that was attached to an active object.</summary>
    public static void Wake(Component c)
    {
        c.WakePending = true;
        CallAwake(c);
        c.WakePending = false;
        Settle(c);
    }

    /// <summary>Brings a component in line with "enabled and active", calling its hook if that changed.</summary>
    public static void Settle(Component c)
    {
        if (c.WakePending) return;
        bool should = c.Woken && c.Enabled && c.Owner.Runs && !c.IsLeaving && !c.Gone;
        if (should == c.Running) return;
        c.Running = should;
        c.OnSwitched();
        if (should)
        {
            Register(c);
            try { c.OnEnable(); } catch (Exception e) { EngineLog.Exception(e, c); }
        }
        else
        {
            Unregister(c);
            try { c.OnDisable(); } catch (Exception e) { EngineLog.Exception(e, c); }
        }
    }

    /// <summary>
    /// Runs the starts that are due and then all updates. What is enabled meanwhile waits for its first update until the
    /// next frame.
    /// </summary>
    public static void Update()
    {
        int early = EarlyUpdates.Count, most = Updates.Count;
        RunStarts();
        EarlyUpdates.Run(early);
        Updates.Run(most);
    }

    public static void LateUpdate()
    {
        StartAll();
        LateUpdates.Run(LateUpdates.Count);
        StartAll();
    }

    /// <summary>Calls a hook of every component of active objects, enabled or not.</summary>
    public static void Broadcast(HookKinds kind, Action<Component> hook)
    {
        foreach (var root in Hierarchy.Roots())
        {
            foreach (var c in root.ActiveInHierarchy ? root.AllInChildren<Component>() : [])
                if ((c.Hooks & kind) != 0 && !c.Gone && c.Owner.ActiveInHierarchy) Guard(c, hook);
        }
    }

    /// <summary>Tells every woken component that the program ends, wherever it is.</summary>
    public static void BroadcastQuit()
    {
        foreach (var root in Hierarchy.Roots())
        {
            foreach (var c in root.AllInChildren<Component>(inactive: true))
                if ((c.Hooks & HookKinds.AppQuit) != 0 && c.Woken && !c.Gone) Guard(c, static x => x.OnAppQuit());
        }
    }

    public static void Guard(Component c, Action<Component> hook) => Guard(c, c, hook);

    /// <summary>Calls something on a component's behalf.</summary>
    public static void Guard<T>(Component c, T on, Action<T> call)
    {
        try
        {
            call(on);
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, c);
        }
    }

    public static void Unregister(Component c)
    {
        (IsEarly(c) ? EarlyUpdates : Updates).Remove(c);
        LateUpdates.Remove(c);
    }

    public static void Reset()
    {
        EarlyUpdates.Clear();
        Updates.Clear();
        LateUpdates.Clear();
        starts.Clear();
    }

    private static void SpreadActivity(GameObject o)
    {
        bool now = o.Active && (o.Transform.Parent is not { } parent || parent.Owner.ActiveInHierarchy);
        if (now == o.ActiveInHierarchy) return;
        o.ActiveInHierarchy = now;
        foreach (var child in o.Transform.Children) SpreadActivity(child.Owner);
    }

    /// <summary>
    /// Wakes everything active in some trees. All awakes run before the first enabling: one that switches itself off must not
    /// lose work that another gave it while being enabled.
    /// </summary>
    public static void WakeTrees(ReadOnlySpan<GameObject> tops)
    {
        var wave = SpareWaves.TryPop(out var spare) ? spare : [];
        foreach (var top in tops) GatherSleeping(top, wave);
        foreach (var c in wave)
            if (!c.Woken && c.Owner.Runs && !c.Gone) CallAwake(c);
        foreach (var c in wave)
        {
            c.WakePending = false;
            Settle(c);
        }
        wave.Clear();
        SpareWaves.Push(wave);
    }

    private static void GatherSleeping(GameObject o, List<Component> wave)
    {
        if (!o.ActiveInHierarchy || o.Runs || o.Gone) return;
        o.Runs = true;
        foreach (var c in o.Components)
        {
            c.WakePending = true;
            wave.Add(c);
        }
        foreach (var child in o.Transform.Children) GatherSleeping(child.Owner, wave);
    }

    private static void StopTree(GameObject top)
    {
        var wave = SpareWaves.TryPop(out var spare) ? spare : [];
        GatherRunning(top, wave);
        foreach (var c in wave) Settle(c);
        foreach (var c in wave)
            if (!c.Owner.Runs) TaskRunner.StopAll(c);
        wave.Clear();
        SpareWaves.Push(wave);
    }

    private static void GatherRunning(GameObject o, List<Component> wave)
    {
        if (!o.Runs) return;
        o.Runs = false;
        wave.AddRange(o.Components);
        foreach (var child in o.Transform.Children) GatherRunning(child.Owner, wave);
    }

    private static void CallAwake(Component c)
    {
        c.Woken = true;
        try { c.Awake(); } catch (Exception e) { EngineLog.Exception(e, c); }
    }

    private static void Register(Component c)
    {
        if ((c.Hooks & HookKinds.Update) != 0) (IsEarly(c) ? EarlyUpdates : Updates).Add(c);
        if ((c.Hooks & HookKinds.LateUpdate) != 0) LateUpdates.Add(c);
        if ((c.Hooks & HookKinds.Start) != 0 && !c.Started && !c.StartPending)
        {
            c.StartPending = true;
            starts.Add(c);
        }
    }

    private static bool IsEarly(Component c) => (c.Hooks & HookKinds.Early) != 0;

    private static void StartAll()
    {
        for (int round = 0; starts.Count > 0 && round < 100; round++) RunStarts();
    }

    private static void RunStarts()
    {
        (starting, starts) = (starts, starting);
        foreach (var c in starting)
        {
            c.StartPending = false;
            if (c.Started || !c.Running || c.Marked || c.Owner.Marked) continue;
            c.Started = true;
            try { c.Start(); } catch (Exception e) { EngineLog.Exception(e, c); }
        }
        starting.Clear();
    }
}
