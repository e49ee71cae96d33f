using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings results of workers and awaited calls back to the main thread, at the beginning of a frame.</summary>
internal sealed class LoopContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> posted = new();

    public override void Post(SendOrPostCallback work, object? state) => posted.Enqueue((work, state));

    public override void Send(SendOrPostCallback work, object? state)
    {
        if (GameLoop.IsMainThread)
        {
            work(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        posted.Enqueue((s =>
        {
            try
            {
                work(s);
            }
            finally
            {
                done.Set();
            }
        }, state));
        done.Wait();
    }

    /// <summary>Runs what was posted before this call; what it posts in turn waits a frame.</summary>
    public void RunPosted()
    {
        for (int left = posted.Count; left > 0 && posted.TryDequeue(out var next); left--)
        {
            try
            {
                next.Work(next.State);
            }
            catch (Exception e)
            {
                EngineLog.Exception(e);
            }
        }
    }
}
