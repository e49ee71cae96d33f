/*
 * Runs the SDK's start in two halves around the search for a server. Initialize prepares logging,
 * the root object and the queue in _PreInit, then starts a task that waits for the device, asks
 * servers for their environments and selects one; _PostInit then sets up session, log sending and
 * purchases for it. Reset repeats both halves with the stored Configuration and skips the search.
 * Initialized and hasError tell callers how it went.
 */
using System.Collections;
using Engine;
using Vrn.Auth;
using Vrn.Core;
using Vrn.Network;

namespace Vrn;

/// <summary>Starts the parts of the SDK in their order and holds what they share.</summary>
public static class SDK
{
    public static bool Initialized { get; set; }
    public static bool hasError { get; set; }
    public static Configuration Configuration { get; set; }

    /// <summary>Finds the server environment and sets up everything for it.</summary>
    /// <param name="envName">The environment to take; without it the server decides.</param>
    public static GameTask Initialize<TEnv>(Configuration.Builder<TEnv> builder, string? envName = null)
        where TEnv : struct, Configuration.IEnvironment
    {
        // Assumed failed until SelectedEnvironment clears it, so a start that stops early counts
        // as an error.
        hasError = true;
        Initialized = false; // a second start has to find its server first, too
        _PreInit(builder.webQueueObserver);
        Auth.Device.Initialize();
        Tracewell.Logger.SetPlatform(Auth.Device.Platform);
        // The root must be fetched after _PreInit, which destroys the former one along with its
        // tasks.
        return RootObject.Instance.StartTask(Initializer.Initialize(builder, envName));
    }

    /// <summary>Ends all that runs and sets up anew for the same environment.</summary>
    public static void Reset()
    {
        Initialized = false;
        // Both resets come before _PreInit, which hands the same observer to the queue again.
        Configuration.accountManager?.Reset();
        Configuration.webQueueObserver?.Reset();
        _PreInit(Configuration.webQueueObserver);
        _PostInit(Configuration);
    }

    private static void _PreInit(IWebQueueObserver? observer)
    {
        Logger.Init();
        EngineErrorLogSender.Initialize();
        RootObject.Initialize();
        WebQueue.Init(observer);
    }

    private static void _PostInit(Configuration configuration)
    {
        Configuration = configuration;
        Session.Init(configuration.EnvName ?? "", Vrn.Device.AccountManager.Create(configuration.accountManager));
        var node = NativeRootObject.Instance.GameObject;
        // Without an environment the log addresses are left as they were.
        if (configuration.Env is { } env)
        {
            Tracewell.Logger.SetLogCollectionServerUrl(env.LogCollectionUrl);
            Tracewell.Logger.SetLogParallelServerUrl(Tracewell.Logger.Destination.ActionLog, env.LogCollectionActionLogUrl);
            Tracewell.Logger.SetLogParallelServerUrl(Tracewell.Logger.Destination.Corebeacon, env.LogCollectionCorebeaconLogUrl);
        }
        // Read on each call, so the id follows the session of that moment, and is null while there
        // is none.
        Tracewell.Logger.SetDeviceIdGetter(static () => Session.DefaultSession?.DeviceID);
        Tracewell.Logger.Init(configuration.AppName, Hostprobe.Path.applicationDataPath + "/_logs", node);
        Hostprobe.App.Hardkey.Init(node);
        Purchase.PurchaseHandler.Initialize();
        Initialized = true;
    }

    public static class Initializer
    {
        public static IEnumerator Initialize<TEnv>(Configuration.Builder<TEnv> builder, string? envName)
            where TEnv : struct, Configuration.IEnvironment
        {
            while (!Auth.Device.initialized) yield return null;
            if (Auth.Device.hasError)
            {
                // The start is over but has failed: hasError is still true, so Initialized alone
                // doesn't mean success.
                Initialized = true;
                yield break;
            }
            // Follows servers until one names itself. If A answers with an environment on server
            // B, B is asked next, and its answer replaces A's environments. Without an address the
            // loop is skipped and the builder's own environments are used.
            while (builder.envUrl is { } url)
            {
                var load = new EnvLoader<TEnv>(url).SerialSend().OnResponse(answer =>
                {
                    builder.envCollection = answer.Envs;
                    // The route for the builder's version goes before "default"; either one
                    // replaces the envName passed in, which stays only if neither is found.
                    if (answer.VerRoute.GetValueOrDefault(builder.version ?? "") is { } own) envName = own;
                    else if (answer.VerRoute.GetValueOrDefault("default") is { } other) envName = other;
                });
                // A failed request comes back here once the queue's observer had it sent again.
                while (!load.isDone || load.Result != WebTaskResult.Success) yield return null;

                string? server = builder.envCollection is { Count: > 0 } found ? found.GetAt(0).Value.ServerUrl : null;
                // Host and port are compared, not the path. An answer without a server address
                // ends the search, too.
                if (string.IsNullOrEmpty(server) || new Uri(url).Authority == new Uri(server).Authority) break;
                builder.envUrl = new Uri(server).GetLeftPart(UriPartial.Authority) + "/chkver2";
            }
            BuildConfigration(builder, envName);
        }

        public static void BuildConfigration<TEnv>(Configuration.Builder<TEnv> builder, string? envName)
            where TEnv : struct, Configuration.IEnvironment
        {
            var environments = builder.envCollection ?? [];
            // Without a name the first environment added is taken; an empty collection or an
            // unknown name throws.
            string name = envName ?? environments.GetAt(0).Key;
            SelectedEnvironment(builder, name, environments[name]);
        }

        public static void SelectedEnvironment<TEnv>(Configuration.Builder<TEnv> builder, string name, TEnv env)
            where TEnv : struct, Configuration.IEnvironment
        {
            // Cleared before _PostInit, which sets Initialized last, so whoever waits for
            // Initialized then finds hasError already settled.
            hasError = false;
            _PostInit(new Configuration
            {
                AppName = builder.name ?? "",
                EnvName = name,
                Env = env,
                accountManager = builder.accountManager,
                webQueueObserver = builder.webQueueObserver,
            });
        }
    }
}
