/*
 * Draws a panel of frame rate and memory figures in the upper left corner. Launch builds the
 * object that carries it, with a DebugGui beside it, only in a debug build where the environment
 * variable is set. From then on each LateUpdate lets Gather refresh the measured fields, has Lines
 * turn them into text and hands that to the DebugGui between Begin and End.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Shows frame rate and memory over the game, for developers who set TESSARIL_MEMORY; "all" adds the rarer figures.</summary>
public class AllocMem : Component
{
    private const float SIZE_MB = 1024 * 1024, Width = 310, Sample = 0.3f;
    private const string Wish = "TESSARIL_MEMORY";

    public bool m_IsShow = true, m_IsShowSubMemory, m_IsShowGC;
    public float m_FontSizeBase = 15.175f;

    private long m_UsedMemSize, m_MaxUsedMemSize, m_AllocRate, m_LastAllocMemSize;
    private int m_LastCollectNum;
    /// <summary>
    /// m_LastAllocSet starts far in the past, so that the first Gather takes a sample at once.
    /// </summary>
    private float m_LastCollectTime, m_CollectDeltaTime, m_LastCollectDeltaTime, m_LastAllocSet = -9999;

    /// <summary>Puts it over the game if somebody wants it there.</summary>
    internal static void Launch()
    {
        if (!GameUtility.IsDebugBuild || Environment.GetEnvironmentVariable(Wish) is not { } wish) return;
        var holder = new GameObject("AllocMem", typeof(DebugGui));
        Objects.Keep(holder);
        var overlay = holder.Add<AllocMem>();
        overlay.m_IsShowSubMemory = overlay.m_IsShowGC = wish == "all";
    }

    protected override void LateUpdate()
    {
        if (!m_IsShow) return;
        Gather();
        // Made into a list because the lines are needed twice, for the height of the box and for
        // the text; the iterator would otherwise run twice.
        var lines = Lines().ToList();
        var gui = this.Get<DebugGui>()!;
        gui.Begin();
        gui.Text(new Rect(5, 5, Width, (int)(m_FontSizeBase * lines.Count) + 5), string.Join('\n', lines), (int)(m_FontSizeBase * 0.8f), Color.Black with { A = 0.6f }, Color.White);
        gui.End();
    }

    private void Gather()
    {
        int collections = GC.CollectionCount(0);
        // The count for generation 0 also rises when an older generation is collected, so it
        // reveals collections of each kind. Several between two frames are noticed as one.
        if (collections != m_LastCollectNum)
        {
            (m_LastCollectNum, m_CollectDeltaTime) = (collections, Clock.Real - m_LastCollectTime);
            (m_LastCollectTime, m_LastCollectDeltaTime) = (Clock.Real, Clock.UnscaledDelta);
        }
        // With false it doesn't wait for a collection, which would disturb the very figures shown.
        m_UsedMemSize = GC.GetTotalMemory(false);
        m_MaxUsedMemSize = Math.Max(m_MaxUsedMemSize, m_UsedMemSize);
        if (Clock.Real - m_LastAllocSet <= Sample) return;
        // The growth in bytes between two samples, which lie a little over 0.3 s apart: from 40 MB
        // to 43 MB gives 3 MB. If memory has shrunk, the previous rate stays.
        if (m_UsedMemSize >= m_LastAllocMemSize) m_AllocRate = m_UsedMemSize - m_LastAllocMemSize;
        (m_LastAllocMemSize, m_LastAllocSet) = (m_UsedMemSize, Clock.Real);
    }

    private IEnumerable<string> Lines()
    {
        var heap = GC.GetGCMemoryInfo();
        // The lower limit avoids dividing by zero when no time has passed, and so caps the figure
        // at 10000.
        yield return Text($"{1 / Math.Max(Clock.UnscaledDelta, 0.0001f):0.000} FPS");
        yield return Size("Used memory", m_UsedMemSize);
        yield return Size("Most used", m_MaxUsedMemSize);
        yield return Size("Heap after collection", heap.HeapSizeBytes);
        yield return Size("Heap reserved", heap.TotalCommittedBytes);
        yield return Size("Whole program", Environment.WorkingSet);
        yield return Size("Machine", heap.TotalAvailableMemoryBytes);
        if (m_IsShowSubMemory)
        {
            yield return Size("Free in the heap", heap.FragmentedBytes);
            yield return $"{GameUtility.GetTextureNum()} textures: {GameUtility.GetUsedTextureSize()}";
            yield return $"{GameUtility.GetBufferNum()} meshes: {GameUtility.GetUsedBufferSize()}";
            yield return $"Targets: {GameUtility.GetUsedRenderSize()}";
        }
        if (!m_IsShowGC) yield break;
        yield return Size("Allocation rate", m_AllocRate);
        yield return Text($"Collection frequency: {m_CollectDeltaTime:0.00} s");
        yield return Text($"Last collect delta: {m_LastCollectDeltaTime:0.000} s ({1 / Math.Max(m_LastCollectDeltaTime, 0.0001f):0.0} fps)");
    }

    private static string Size(string name, long bytes) => Text($"{name}: {bytes / SIZE_MB:0.00} MB");

    /// <summary>
    /// Taking a FormattableString leaves the formatting to this method, so numbers have a decimal
    /// point on every machine.
    /// </summary>
    private static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
