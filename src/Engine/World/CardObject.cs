using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Something that lives on the graphics card. Whoever loses the last reference queues it here, because a finalizer runs on
/// another thread and may not touch the card; the main thread frees what has gathered.
/// </summary>
public abstract class CardObject
{
    private static readonly ConcurrentQueue<CardObject> Lost = new();

    private (CardUse Use, long Bytes)? taken;

    ~CardObject() => Lost.Enqueue(this);

    /// <summary>Frees the card's memory. Main thread only; called once.</summary>
    protected abstract void Free();

    /// <summary>Frees what nobody uses any more.</summary>
    public static void FreeLost()
    {
        while (Lost.TryDequeue(out var next)) next.Release();
    }

    /// <summary>Frees this one now.</summary>
    public void Release()
    {
        GC.SuppressFinalize(this);
        Free();
        Takes(default, 0);
    }

    /// <summary>Says how much of the card's memory it holds from now on.</summary>
    protected internal void Takes(CardUse use, long bytes)
    {
        if (taken is { } before) CardFacts.Add(before.Use, -1, -before.Bytes);
        taken = bytes > 0 ? (use, bytes) : null;
        if (bytes > 0) CardFacts.Add(use, 1, bytes);
    }
}
