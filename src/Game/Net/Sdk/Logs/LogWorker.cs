using Engine;

namespace Tracewell;

/// <summary>Writes and posts records on a thread of its own, one logger every five seconds, and writes all when the game is put aside.</summary>
internal sealed class LogWorker : Component
{
    private static readonly TimeSpan Pace = TimeSpan.FromSeconds(5);

    private readonly ManualResetEventSlim destoried = new();
    private LogBackend backend = null!;

    public static void Launch(LogBackend backend, GameObject? node)
    {
        if (!node.Exists())
        {
            node = new GameObject("Tracewell.Worker");
            Objects.Keep(node);
        }
        node.Add<LogWorker>().backend = backend;
    }

    protected override void Start() => new Thread(Work) { IsBackground = true, Name = "Tracewell" }.Start();

    protected override void OnAppPause(bool paused)
    {
        if (!paused) return;
        foreach (var logger in backend.Loggers()) logger.Flush();
    }

    protected override void OnDestroy() => destoried.Set();

    private void Work()
    {
        for (uint turn = 0; !destoried.IsSet; turn++)
        {
            var loggers = backend.Loggers();
            Serve(loggers[turn % loggers.Length]);
            destoried.Wait(Pace);
        }
    }

    /// <summary>Whatever goes wrong costs records at most: an exception that left the thread would end the game.</summary>
    internal static void Serve(LogBackend.KeyLogger logger)
    {
        try
        {
            logger.Flush();
            logger.Send();
        }
        catch (Exception e)
        {
            EngineLog.Warning($"The records of {logger.Key} stay here: {e.Message}");
        }
    }
}
