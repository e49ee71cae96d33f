namespace Engine;

/// <summary>Frees what nothing refers to any more, beside the running game.</summary>
/// <param name="packs">Packs the rest closely, too. That holds all threads, and the next frames must get their memory from the system again.</param>
public sealed class Sweep(bool packs) : AsyncOperation
{
    private const int Longest = 500; // milliseconds
    private const long Much = 3 << 20; // bytes made since the last time
    private static readonly TimeSpan Little = TimeSpan.FromMilliseconds(3);

    private static long made;

    private readonly Task collection = Task.Run(() =>
    {
        if (packs) Mixer.Silently(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true));
        else CollectBeside();
        GC.WaitForPendingFinalizers();
        AssetTable.Forget();
        SystemMemory.GiveBack();
    });

    public override bool IsDone => collection.IsCompleted;

    /// <summary>Frees at once what was made lately and is gone already. Called in a frame that does little, it keeps the next, busy one from having to.</summary>
    public static void Young()
    {
        made = GC.GetTotalAllocatedBytes();
        GC.Collect(1);
    }

    /// <summary>Does so after a frame that did little, once there is enough to free. Else it would happen in the midst of a busy one, which makes most.</summary>
    internal static void InPassing(TimeSpan frame)
    {
        if (frame < Little && GC.GetTotalAllocatedBytes() - made > Much) Young();
    }

    private static void CollectBeside()
    {
        long last = Latest();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        SpinWait.SpinUntil(() => Latest() != last, Longest);
    }

    private static long Latest() => GC.GetGCMemoryInfo(GCKind.Background).Index;
}
