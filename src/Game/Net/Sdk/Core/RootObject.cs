/*
 * Provides two kept objects, each created on first use of its Instance and registered by its own
 * Awake. RootObject carries the SDK's running tasks and is thrown away at each start or reset;
 * NativeRootObject isn't touched by that and stays.
 */
using System.Collections;
using Engine;

namespace Vrn.Core;

/// <summary>Hosts the SDK's tasks. Removing it ends them all.</summary>
public sealed class RootObject : Component
{
    private static RootObject? _instance;

    public static RootObject Instance
    {
        get
        {
            if (_instance.Exists()) return _instance;
            var host = new GameObject("VRNC.RootObject");
            Objects.Keep(host);
            return host.Add<RootObject>();
        }
    }

    public static void Initialize()
    {
        // Removed at once rather than later, so that the next use of Instance builds a new host
        // and old tasks don't run on beside it.
        if (_instance.Exists()) Objects.DestroyNow(_instance.GameObject);
        _instance = null;
    }

    /// <summary>
    /// The wait belongs to this object: if the root is removed before the time is up, the action
    /// never runs.
    /// </summary>
    public void DelayInvoke(Action action, float seconds) => StartTask(Later(action, seconds));
    public void DelayInvoke<A>(Action<A> action, A a, float seconds) => DelayInvoke(() => action(a), seconds);
    public void DelayInvoke<A, B>(Action<A, B> action, A a, B b, float seconds) => DelayInvoke(() => action(a, b), seconds);
    public void DelayInvoke<A, B, C>(Action<A, B, C> action, A a, B b, C c, float seconds) => DelayInvoke(() => action(a, b, c), seconds);

    protected override void Awake()
    {
        // A second root reports an error and removes its own host; the first stays in charge.
        if (_instance.Exists())
        {
            EngineLog.Error("Already instantiated.");
            Objects.Destroy(GameObject);
            return;
        }
        _instance = this;
        // Shares the host, so it ends with the root and starts anew with the next one.
        GameObject.Add<Auth.Orvauth.Orvauth.Session.AccessTokenChecker>();
    }

    private static IEnumerator Later(Action action, float seconds)
    {
        yield return WaitFor.Seconds(seconds);
        action();
    }
}

/// <summary>The object that native plug-ins send their messages to.</summary>
public sealed class NativeRootObject : Component
{
    private static NativeRootObject? _instance;

    public static NativeRootObject Instance
    {
        get
        {
            if (_instance.Exists()) return _instance;
            var host = new GameObject("VRNC.NativeRootObject");
            Objects.Keep(host);
            return host.Add<NativeRootObject>();
        }
    }

    protected override void Awake() => _instance = this;
}
