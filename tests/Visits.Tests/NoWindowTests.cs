/*
 * Starts the game with Mesa told to report OpenGL 2.1, and expects an error naming OpenGL 3.3 and
 * exit code 1.
 */
using System.Diagnostics;

namespace Visits.Tests;

public class NoWindowTests
{
    [Fact]
    public void Whoever_has_no_OpenGL_reads_so_instead_of_a_crash()
    {
        using var game = Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Tessaril.dll"), "show", "x"])
        {
            RedirectStandardError = true, Environment = { ["MESA_GL_VERSION_OVERRIDE"] = "2.1", ["DBUS_SESSION_BUS_ADDRESS"] = "" },
        })!;
        using var limit = new CancellationTokenSource(TimeSpan.FromMinutes(2));
        // Killing a game that hangs closes its error stream, which lets ReadToEnd return.
        using var end = limit.Token.Register(game.Kill);
        Assert.Contains("OpenGL 3.3", game.StandardError.ReadToEnd(), StringComparison.Ordinal);
        game.WaitForExit();
        Assert.Equal(1, game.ExitCode);
    }
}
