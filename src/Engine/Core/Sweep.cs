namespace Engine;

/// <summary>Frees what nothing refers to any more, beside the running game.</summary>
/// <param name="packs">Packs the rest closely, too. That holds all threads, and the next frames must get their memory from the system again.</param>
public sealed class Sweep(bool packs) : AsyncOperation
{
    private const int Longest = 500; // milliseconds

    private readonly Task collection = Task.Run(() =>
    {
        if (packs) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        else CollectBeside();
        GC.WaitForPendingFinalizers();
        AssetTable.Forget();
        SystemMemory.GiveBack();
    });

    public override bool IsDone => collection.IsCompleted;

    /// <summary>Frees at once what was made lately and is gone already. Called in a frame that does little, it keeps the next, busy one from having to.</summary>
    public static void Young() => GC.Collect(1);

    private static void CollectBeside()
    {
        long last = Latest();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        SpinWait.SpinUntil(() => Latest() != last, Longest);
    }

    private static long Latest() => GC.GetGCMemoryInfo(GCKind.Background).Index;
}
