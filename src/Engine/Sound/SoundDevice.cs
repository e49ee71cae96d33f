namespace Engine;

/// <summary>The sounds of the program: loaded tables, and the mixer behind the sources.</summary>
public static class SoundDevice
{
    /// <summary>Text that a playing sound carries at some moment; comes on the main thread.</summary>
    public static event Action<string>? CueEvent;

    /// <summary>Reads the general settings; calling it again does nothing.</summary>
    public static void Start(string settings)
    {
    }

    /// <summary>Loads a table and the file of its long sounds; null when the table is absent or broken.</summary>
    public static CueFile? Register(string name, string data, string? wave) => null;

    /// <summary>Forgets a table. What sounds ends.</summary>
    public static void Remove(string name)
    {
    }

    public static CueFile? Find(string name) => null;

    internal static void Send(string text) => CueEvent?.Invoke(text);
}
