using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>Asks the system for a display first: opening a window without one would end the program on the spot.</summary>
internal static partial class Display
{
    public static bool IsThere()
    {
        if (!OperatingSystem.IsLinux()) return true;
        try
        {
            nint display = XOpenDisplay(0);
            if (display != 0) _ = XCloseDisplay(display);
            return display != 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
