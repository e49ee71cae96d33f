using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Window;

/// <summary>The system gives no window: there is no display, or it can't draw.</summary>
public sealed class NoWindowException() : Exception("No window could be opened, since there is no display with OpenGL 3.3. " + Remedy)
{
    private static string Remedy => OperatingSystem.IsLinux()
        ? "The package libgl1, or a newer driver for the graphics card, may help."
        : "A newer driver for the graphics card may help.";

    /// <summary>Tells it also to whoever clicked on the game, and sees no console.</summary>
    public void Tell(string program)
    {
        Console.Error.WriteLine(Message);
        if (OperatingSystem.IsWindows()) _ = Display.ShowMessage(0, Message, program, 0);
        if (OperatingSystem.IsLinux()) DesktopNotice.Show(program, Message).Wait(TimeSpan.FromSeconds(3));
    }
}

/// <summary>Ends the program with a word where the system can't draw in a window: the library would go on without one, and crash.</summary>
internal static unsafe class WindowOpening
{
    // What the library says then: no OpenGL, too old a one, or none that suits the screen.
    private static readonly int[] fatal = [0x10006, 0x10007, 0x10009];

    private static string program = "";

    public static void Open(int width, int height, string title)
    {
        program = title;
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        if (!Raylib.IsWindowReady()) throw new NoWindowException();
    }

    internal static bool IsFatal(string line) => fatal.Any(code => line.StartsWith(string.Create(CultureInfo.InvariantCulture, $"GLFW: Error: {code} "), StringComparison.Ordinal));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* values)
    {
        string line = Logging.GetLogMessage((nint)format, (nint)values);
        Console.Error.WriteLine(line);
        if (!IsFatal(line)) return;
        new NoWindowException().Tell(program); // not thrown, since it couldn't pass through the library
        Environment.Exit(1);
    }
}
