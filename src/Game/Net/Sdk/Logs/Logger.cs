/*
 * Passes each message to two KeyLoggers, one for each collecting service, which queue it for their
 * backend's worker. Loggers may be created before Init, but what is posted before it is dropped.
 */
using Engine;

namespace Tracewell;

/// <summary>
/// The names are written into the records, so renaming one changes what the services receive.
/// KeyLogger.Post drops Debug.
/// </summary>
public enum LogLevel
{
    Debug = 0,
    Info = 1,
    Warning = 2,
    Error = 3,
    Critical = 4,
}

/// <summary>What a record says about the player, in the order in which it was added.</summary>
public sealed class UserInfo : OrderedDictionary<string, string?>;

/// <summary>Records what happens in the game. Each record goes to both collecting services.</summary>
public sealed class Logger
{
    /// <summary>
    /// A name other than None becomes the suffix of the logger's folder; after renaming it, files
    /// still waiting in the old folder are no longer found.
    /// </summary>
    public enum Destination
    {
        None = 0,
        ActionLog = 1,
        Corebeacon = 2,
    }

    private readonly LogBackend.KeyLogger m_LogCollection, m_ClientLogs;

    private Logger(LogBackend.KeyLogger logCollection, LogBackend.KeyLogger clientLogs) =>
        (m_LogCollection, m_ClientLogs) = (logCollection, clientLogs);

    internal static LogBackend LogCollection { get; } = new LogCollectionBackend();
    internal static LogBackend ClientLogs { get; } = new ClientLogsBackend();

    /// <summary>
    /// The same key and destination give the same KeyLoggers and so a shared queue. Loggers that
    /// differ only in destination still share the one for LogCollection.
    /// </summary>
    public static Logger CreateLogger(string key, Destination destination) =>
        new(LogCollection.CreateLogger(key), ClientLogs.CreateLogger(key, destination));

    /// <summary>Sets both services up, once.</summary>
    public static void Init(string applicationName, string outputFolder, GameObject? node)
    {
        LogCollection.Init(applicationName, outputFolder, node);
        ClientLogs.Init(applicationName, outputFolder, node);
    }

    public static void SetLogCollectionServerUrl(string? url) => LogCollection.SetServerUrl(Destination.None, url);
    public static void SetLogParallelServerUrl(Destination destination, string? url) => ClientLogs.SetServerUrl(destination, url);
    public static void SetPlatform(string platform) => LogCollection.Platform = ClientLogs.Platform = platform;
    public static void SetDeviceIdGetter(Func<string?> getter) => LogCollection.DeviceIdGetter = ClientLogs.DeviceIdGetter = getter;

    public void Post(string tag, LogLevel level, string message)
    {
        // Each call makes its own ID, so the two copies of a message can't be matched by it.
        m_LogCollection.Post(tag, level, "message", message);
        m_ClientLogs.Post(tag, level, "message", message);
    }
}
