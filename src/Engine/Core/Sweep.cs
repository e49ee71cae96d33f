namespace Engine;

/// <summary>
/// Frees what nothing refers to any more, beside the running game. <see cref="Resources.UnloadUnused"/> also packs the rest closely, but holds
/// all threads for that, and the next frames must get their memory from the system again.
/// </summary>
public sealed class Sweep : AsyncOperation
{
    private const int Longest = 500; // milliseconds

    private readonly Task collection = Task.Run(static () =>
    {
        long last = Latest();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        SpinWait.SpinUntil(() => Latest() != last, Longest);
        GC.WaitForPendingFinalizers();
        AssetTable.Forget();
        SystemMemory.GiveBack();
    });

    public override bool IsDone => collection.IsCompleted;

    private static long Latest() => GC.GetGCMemoryInfo(GCKind.Background).Index;
}
