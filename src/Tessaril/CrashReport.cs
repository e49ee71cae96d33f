/*
 * Collects log entries from its construction until it is disposed, and turns them into a report
 * when an exception goes unhandled or a caller asks for one. Note fills the queue, and Write sets
 * its entries below the reason and the facts about program, system and scene.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Tessaril;

/// <summary>Keeps the last lines of the log, and writes them down with the facts that a developer asks for when the program dies.</summary>
internal sealed class CrashReport : IDisposable
{
    private const int Kept = 200;

    /// <summary>
    /// Read once at construction, so a later change of Paths.Persistent doesn't move the report.
    /// </summary>
    private readonly string home = Paths.Persistent;
    private readonly Queue<string> lines = new();

    public CrashReport()
    {
        EngineLog.Received += Note;
        AppDomain.CurrentDomain.UnhandledException += OnUnhandled;
    }

    public void Dispose()
    {
        // Both events outlive this object and would otherwise go on calling it and keep it in
        // memory.
        EngineLog.Received -= Note;
        AppDomain.CurrentDomain.UnhandledException -= OnUnhandled;
    }

    /// <summary>Writes the report where the player's files are, or in the system's folder for passing files, and says where.</summary>
    public void Write(object reason)
    {
        string text = $"""
            Tessaril {Application.Version}, {DateTime.UtcNow.ToString("u", CultureInfo.InvariantCulture)}
            {RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}, {RuntimeInformation.FrameworkDescription}
            Scene {SceneManager.ActiveScene}, frame {Clock.Frame}, scaled {Viewport.Scaling}

            {reason}

            {string.Join(Environment.NewLine, lines)}
            """;
        string name = $"crash-{DateTime.Now.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}.txt";
        // The second folder is tried only if the first can't be written. If both fail, the whole
        // text goes to the error stream.
        foreach (string folder in (string[])[home, Path.GetTempPath()])
        {
            try
            {
                Directory.CreateDirectory(folder);
                string file = Path.Combine(folder, name);
                File.WriteAllText(file, text);
                Console.Error.WriteLine($"Tessaril had to stop. What happened is written in {file}");
                return;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
            }
        }
        Console.Error.WriteLine(text);
    }

    private void OnUnhandled(object sender, UnhandledExceptionEventArgs e) => Write(e.ExceptionObject);

    private void Note(string text, string stack, LogKind kind)
    {
        // At 200 entries the oldest makes room. An exception with its stack is one entry, however
        // many lines it has.
        if (lines.Count == Kept) lines.Dequeue();
        lines.Enqueue(kind == LogKind.Exception ? $"[{kind}] {text}{Environment.NewLine}{stack}" : $"[{kind}] {text}");
    }
}
