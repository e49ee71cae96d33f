using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>Keeps screen and machine awake while nobody touches them, as in battles that play themselves.</summary>
internal sealed partial class Vigil : IDisposable
{
    private const uint Lasting = 0x80000000, Machine = 1, Screen = 2;

    private bool keeps;
    private Process? keeper;

    public void Keep(bool on)
    {
        if (on == keeps) return;
        keeps = on;
        if (OperatingSystem.IsWindows())
        {
            _ = SetThreadExecutionState(on ? Lasting | Machine | Screen : Lasting);
            return;
        }
        keeper?.Kill(entireProcessTree: true);
        keeper?.Dispose();
        keeper = on ? Start() : null;
    }

    public void Dispose() => Keep(false);

    // Elsewhere a small program of the system does it for as long as it runs, and both end with the game.
    private static Process? Start()
    {
        string game = Environment.ProcessId.ToString(CultureInfo.InvariantCulture);
        string[] command = OperatingSystem.IsMacOS()
            ? ["caffeinate", "-di", "-w", game]
            : ["systemd-inhibit", "--what=idle", "--who=Tessaril", "--why=A battle is under way", "tail", "--pid=" + game, "-f", "/dev/null"];
        try
        {
            return Process.Start(new ProcessStartInfo(command[0], command[1..]) { RedirectStandardError = true });
        }
        catch (Win32Exception)
        {
            return null; // there is none; then the machine sleeps when it likes
        }
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);
}
