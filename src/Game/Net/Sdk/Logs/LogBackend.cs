using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;
using Engine;

namespace Tracewell;

/// <summary>One record.</summary>
internal sealed record Log(Guid ID, string Tag, DateTime Date, LogLevel LogLevel, UserInfo UserInfo, string? DeviceID);

/// <summary>
/// One collecting service. A record is kept in memory until a worker thread writes it to a file of its own and posts that;
/// the file goes once the server has answered, and stays over restarts while there is no connection.
/// </summary>
internal abstract partial class LogBackend
{
    public const int LOG_VERSION = 2;
    public const string OS = "android";

    private const string DefaultKey = "application";

    private static readonly JsonSerializerOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly List<KeyLogger> loggers = [];
    private volatile bool initialized;

    public string AppName { get; private set; } = "";
    public string OutDirectory { get; private set; } = "";
    public string? Platform { get; set; }
    public Func<string?>? DeviceIdGetter { get; set; }

    protected abstract Logger.Destination DefaultDestination { get; }

    public void Init(string applicationName, string outputFolder, GameObject? node)
    {
        if (initialized) return;
        (AppName, OutDirectory) = (applicationName, outputFolder);
        initialized = true;
        CreateLogger(DefaultKey, DefaultDestination);
        LogWorker.Launch(this, node);
    }

    public abstract void SetServerUrl(Logger.Destination destination, string? url);

    /// <summary>Null until an address was given, empty if records are not wanted.</summary>
    public abstract string? UrlOf(Logger.Destination destination);

    public KeyLogger CreateLogger(string key, Logger.Destination destination = Logger.Destination.None)
    {
        lock (loggers)
        {
            if (loggers.Find(l => l.Key == key && l.Destination == destination) is { } known) return known;
            var logger = new KeyLogger(this, key, destination);
            loggers.Add(logger);
            return logger;
        }
    }

    public KeyLogger[] Loggers()
    {
        lock (loggers) return [.. loggers];
    }

    public string? DeviceID()
    {
        try
        {
            return DeviceIdGetter?.Invoke();
        }
        catch (Exception e)
        {
            EngineLog.Exception(e);
            return null;
        }
    }

    /// <summary>JSON of plain ASCII, as the services want it.</summary>
    protected static string Json(object value)
    {
        var text = new StringBuilder();
        foreach (char c in Escapes().Replace(JsonSerializer.Serialize(value, Options), static escape => escape.Value.ToLowerInvariant()))
        {
            if (c > '~') text.Append("\\u").Append(((int)c).ToString("x4", CultureInfo.InvariantCulture));
            else text.Append(c);
        }
        return text.ToString();
    }

    /// <summary>What the serializer writes as a number, such as a smiley or a control character. Two backslashes are none.</summary>
    [GeneratedRegex(@"(?<!\\)(?:\\\\)*\\u[0-9A-F]{4}")]
    private static partial Regex Escapes();

    /// <summary>The text of a file: an array with one record.</summary>
    protected internal abstract string Write(string key, Log log);

    /// <summary>The records of one key: their folder, their queue and the address they go to.</summary>
    public sealed class KeyLogger(LogBackend backend, string key, Logger.Destination destination)
    {
        /// <summary>So many records wait for the worker; more are dropped rather than slow the game down.</summary>
        private const int MostWaiting = 5;

        private readonly ConcurrentQueue<Log> waiting = new();
        private LogSender? sender;

        public string Key { get; } = key;
        public Logger.Destination Destination { get; } = destination;

        public void Post(string tag, LogLevel level, string name, string? value) => Post(tag, level, new UserInfo { [name] = value });

        public void Post(string tag, LogLevel level, UserInfo info)
        {
            if (level == LogLevel.Debug || !backend.initialized || waiting.Count >= MostWaiting) return;
            waiting.Enqueue(new Log(Guid.NewGuid(), tag, DateTime.UtcNow, level, info, backend.DeviceID()));
        }

        /// <summary>Writes what waits to files.</summary>
        public void Flush()
        {
            lock (waiting)
            {
                while (waiting.TryDequeue(out var log))
                {
                    try
                    {
                        string path = Sender.FileOf(log.ID);
                        Directory.CreateDirectory(Path.GetDirectoryName(path)!); // somebody may have cleared it meanwhile
                        using (var file = new StreamWriter(new FileStream(path, FileMode.CreateNew))) file.Write(backend.Write(Key, log));
                        Sender.Push(log.ID);
                    }
                    catch (Exception e) when (e is IOException or UnauthorizedAccessException)
                    {
                        EngineLog.Error(e.Message);
                    }
                }
            }
        }

        /// <summary>Posts the oldest file.</summary>
        public void Send() => Sender.Emit(backend.UrlOf(Destination));

        private LogSender Sender => sender ??= new LogSender($"{backend.OutDirectory}/{backend.Folder}{Key}{(Destination == 0 ? "" : "." + Destination)}");
    }

    /// <summary>Keeps the files of both services apart: each would send the other's too.</summary>
    protected abstract string Folder { get; }
}
