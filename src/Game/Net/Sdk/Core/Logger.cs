/*
 * Listens to the engine's log and hands errors, assertions and exceptions to the report sender,
 * then every message to Callback.
 */
using Engine;
using Vrn.Network;

namespace Vrn.Core;

/// <summary>Passes the engine's errors on to the report sender.</summary>
public static class Logger
{
    private static bool initialized;

    public static event Action<string, string, LogKind>? Callback;

    public static void Init()
    {
        // SDK.Reset calls Init again; without this guard each message would be handled twice.
        if (initialized) return;
        initialized = true;
        EngineLog.Received += static (message, stack, kind) =>
        {
            HandleLog(message, stack, kind);
            Callback?.Invoke(message, stack, kind);
        };
    }

    public static void HandleLog(string message, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Assertion or LogKind.Exception) EngineErrorLogSender.Instance.Send(message, stack, kind);
    }
}
