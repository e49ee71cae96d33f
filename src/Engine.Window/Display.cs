using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>Asks the system for a display first: opening a window without one would end the program on the spot.</summary>
internal static partial class Display
{
    public const uint Anybody = uint.MaxValue;

    // Stays open: a display server without desktop starts anew when its only visitor leaves, and refuses windows meanwhile.
    private static readonly Lazy<nint> Connection = new(Open);

    public static bool IsThere() => !OperatingSystem.IsLinux() || Connection.Value != 0;

    private static nint Open()
    {
        try
        {
            return XOpenDisplay(0);
        }
        catch (DllNotFoundException)
        {
            return 0;
        }
    }

    /// <param name="process">Its number, or <see cref="Anybody"/>.</param>
    [LibraryImport("user32.dll", EntryPoint = "AllowSetForegroundWindow")]
    public static partial int PassForeground(uint process);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    public static partial int ShowMessage(nint owner, string text, string title, uint kind);

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);
}
