[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace VIDA.Tests;

/// <summary>Gives each test an empty world, empty settings and a log of what went wrong.</summary>
public abstract class GameTest : IDisposable
{
    private readonly string folder = Path.Combine(Path.GetTempPath(), "tessaril-tests", Environment.ProcessId.ToString());

    protected GameTest()
    {
        Paths.Persistent = Path.Combine(folder, "save");
        Paths.Cache = Path.Combine(folder, "cache");
        GameLoop.Reset();
        Application.IsPlaying = true;
        Clock.Stepped = true; // frames wait for files
        TimeManager.Device = Calendar;
        EngineLog.Output = null;
        EngineLog.Received += Note;
        Prefs.DeleteAll();
        CriticalSection.ForceReset();
        LocalizedText.UnloadAll();
    }

    protected Calendar Calendar { get; } = new();

    /// <summary>Lines of the log by kind, as "Error: text".</summary>
    protected List<string> Log { get; } = [];

    protected IEnumerable<string> Errors => Log.Where(l => l.StartsWith("Error") || l.StartsWith("Exception"));

    public virtual void Dispose()
    {
        EngineLog.Received -= Note;
        GameLoop.Reset();
        Assert.True(SpinWait.SpinUntil(Clear, TimeSpan.FromSeconds(20)));
        GC.SuppressFinalize(this);
    }

    protected static void Frame(int count = 1)
    {
        for (int i = 0; i < count; i++) GameLoop.Step(0.1);
    }

    private bool Clear()
    {
        try
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
            return true;
        }
        catch (IOException)
        {
            return false; // a thread of the world that has ended was just writing something down
        }
    }

    private void Note(string text, string stack, LogKind kind)
    {
        lock (Log) Log.Add($"{kind}: {text}");
    }
}
