namespace Engine;

/// <summary>Kinds of log lines, with the numbers that listeners know.</summary>
public enum LogKind
{
    Error = 0,
    Assertion = 1,
    Warning = 2,
    Message = 3,
    Exception = 4,
}

/// <summary>Takes messages from any thread and hands them to listeners on the main thread.</summary>
public static class EngineLog
{
    /// <summary>Called with text, stack and kind.</summary>
    public static event Action<string, string, LogKind>? Received;

    /// <summary>Where lines are written as well; null for nowhere.</summary>
    public static TextWriter? Output { get; set; } = Console.Error;

    public static void Info(string text) => Write(text, "", LogKind.Message);
    public static void Warning(string text) => Write(text, "", LogKind.Warning);
    public static void Error(string text) => Write(text, Environment.StackTrace, LogKind.Error);

    public static void Exception(Exception e, EngineObject? where = null) =>
        Write(where is null ? $"{e.GetType().Name}: {e.Message}" : $"{where}: {e.GetType().Name}: {e.Message}",
            e.ToString(), LogKind.Exception);

    public static void Write(string text, string stack, LogKind kind)
    {
        if (Output is { } output)
        {
            lock (output)
            {
                output.WriteLine($"[{kind}] {text}");
                if (kind == LogKind.Exception) output.WriteLine(stack);
            }
        }
        if (Received is null) return;
        if (GameLoop.IsMainThread) Received(text, stack, kind);
        else GameLoop.Post(() => Received?.Invoke(text, stack, kind));
    }
}
