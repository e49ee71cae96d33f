namespace Engine;

/// <summary>The sounds of the program: loaded tables, and news of what plays.</summary>
public static class SoundDevice
{
    private static readonly Dictionary<string, CueFile> Files = [];

    /// <summary>The last file that was read before it is needed.</summary>
    private static Tuple<string, byte[]>? ahead;

    /// <summary>Text that a playing sound carries at some moment; comes on the main thread.</summary>
    public static event Action<string>? CueEvent;

    /// <summary>Reads a file on the calling thread, for a <see cref="Register"/> in a frame to come: a long table takes most of one.</summary>
    public static void ReadAhead(string data)
    {
        try
        {
            ahead = Tuple.Create(Place(data), File.ReadAllBytes(Place(data)));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Whoever needs it tells.
        }
    }

    /// <summary>
    /// Loads a table and the file of its long sounds, by full paths or names in <see cref="Paths.Streaming"/>. Null when the
    /// table is absent or broken.
    /// </summary>
    public static CueFile? Register(string name, string data, string? wave)
    {
        try
        {
            byte[] waves = wave is null || !File.Exists(Place(wave)) ? [] : File.ReadAllBytes(Place(wave));
            return File.Exists(Place(data)) ? Files[name] = CueFile.Read(name, Take(Place(data)), waves) : null;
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

    private static byte[] Take(string path)
    {
        if (ahead is not { } read || read.Item1 != path) return File.ReadAllBytes(path);
        ahead = null;
        return read.Item2;
    }

    // A full path stays as it is.
    private static string Place(string path) => Path.Combine(Paths.Streaming, path);
}
