using System.Collections.Concurrent;

namespace Engine;

/// <summary>The sounds of the program: loaded tables, and news of what plays.</summary>
public static class SoundDevice
{
    private static readonly Dictionary<string, CueFile> Files = [];

    /// <summary>Files that are read before they are needed, by their full paths.</summary>
    private static readonly ConcurrentDictionary<string, Task<byte[]>> Ahead = [];

    /// <summary>Text that a playing sound carries at some moment; comes on the main thread.</summary>
    public static event Action<string>? CueEvent;

    /// <summary>Reads a file beside the frames, for a <see cref="Register"/> to come: a long one takes most of a frame.</summary>
    public static void ReadAhead(string file) => Ahead.GetOrAdd(Place(file), static path => Task.Run(() => Read(path)));

    public static bool IsReading(string file) => !Clock.Stepped && Ahead.TryGetValue(Place(file), out var reading) && !reading.IsCompleted;

    /// <summary>Lets go of a file that isn't needed after all.</summary>
    public static void Forget(string file) => Ahead.TryRemove(Place(file), out _);

    /// <summary>
    /// Loads a table and the file of its long sounds, by full paths or names in <see cref="Paths.Streaming"/>. Null when the
    /// table is absent or broken.
    /// </summary>
    public static CueFile? Register(string name, string data, string? wave)
    {
        try
        {
            byte[] waves = wave is null ? [] : Take(wave), table = Take(data);
            return table.Length > 0 ? Files[name] = CueFile.Read(name, table, waves) : null;
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The sounds {name} can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>Forgets a table. What sounds goes on to its end.</summary>
    public static void Remove(string name) => Files.Remove(name);

    public static CueFile? Find(string name) => Files.GetValueOrDefault(name);

    /// <summary>Moves sounds on where nobody hears them, and sends the texts that they came to.</summary>
    internal static void Advance()
    {
        Mixer.Advance(Clock.UnscaledDelta);
        CueSource.ReportAll(static text =>
        {
            try { CueEvent?.Invoke(text); } catch (Exception e) { EngineLog.Exception(e); }
        });
    }

    private static byte[] Take(string file) =>
        Ahead.TryRemove(Place(file), out var reading) ? reading.GetAwaiter().GetResult() : Read(Place(file));

    private static byte[] Read(string path) => File.Exists(path) ? File.ReadAllBytes(path) : [];

    // A full path stays as it is.
    private static string Place(string path) => Path.Combine(Paths.Streaming, path);
}
