/*
 * Brings the SDK up in the background and publishes the outcome in BootStates. OnBoot sets AWAKE,
 * then VrnInit creates a kept object whose Loader runs InitializeApplication and afterwards
 * removes itself. Callers watch BootStates for SUCCESS or FAILED.
 */
using System.Collections;
using Engine;

namespace Vrn.App;

public enum BootState
{
    AWAKE = 0,
    SUCCESS = 1,
    FAILED = 2,
}

/// <summary>Starts the SDK for this game, once in a run.</summary>
public static class BootLoader
{
    private const string ApplicationName = "tessaril";

    private static readonly AccountManager mAccountManager = new();
    private static Loader? currentLoader;

    public static BootState BootStates { get; set; }

    public static AccountManager GetAccountManager() => mAccountManager;

    /// <summary>Call it before the first scene is loaded.</summary>
    public static void OnBoot() => BootStates = BootState.AWAKE;

    public static void VrnInit()
    {
        // Once a run has ended in SUCCESS or FAILED, further calls do nothing until OnBoot sets
        // AWAKE again.
        if (BootStates != BootState.AWAKE) return;
        // A call while a loader is still at work replaces that loader, so two initialisations
        // don't run side by side.
        if (currentLoader.Exists()) Objects.Destroy(currentLoader.GameObject);
        var host = new GameObject("Vrn.SDK.Bootloader");
        Objects.Keep(host);
        currentLoader = host.Add<Loader>();
    }

    /// <summary>
    /// Sets up the SDK again with its stored configuration; BootStates stays as it was.
    /// </summary>
    public static void Reboot()
    {
        SDK.Reset();
        VrncBridge.Reset();
    }

    public static IEnumerator InitializeApplication()
    {
        Network.EngineErrorLogSender.Instance.Callback = WebQueueListener.EngineErrorLogCallback;
        var builder = new Configuration.Builder<Environment>()
            .SetApplicationName(ApplicationName)
            .SetAccountManager(GetAccountManager())
            .SetWebQueueObserver(new WebQueueListener())
            .SetApplicationVersion("default");
        yield return SDK.Initialize(Environment.SetEnvironment(builder));
        if (SDK.hasError)
        {
            BootStates = BootState.FAILED;
            yield break;
        }
        var environment = VIDA.Network.GetEnvironment;
        VIDA.Network.SetServerTime(environment.ServerTime);
        // An unsupported version is only flagged here; the boot still counts as SUCCESS.
        if (environment.Stat == VIDA.Network.EErrCode.NoVersion) VIDA.Network.IsNoVersion = true;
        BootStates = BootState.SUCCESS;
    }

    private sealed class Loader : Component
    {
        protected override void Start() => StartTask(Run());

        private IEnumerator Run()
        {
            yield return InitializeApplication();
            Objects.Destroy(GameObject);
            currentLoader = null;
        }
    }
}
