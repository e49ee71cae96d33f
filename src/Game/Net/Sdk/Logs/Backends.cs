/*
 * Turns a record into the text that is posted, in one form for each collecting service, and keeps
 * the addresses. KeyLogger.Flush calls Write when it fills a record's file, and KeyLogger.Send
 * asks UrlOf before it posts the oldest one. One service gets the facts as fields of the record,
 * the other as JSON text inside a single field.
 */
using System.Collections.Concurrent;
using System.Globalization;
using VIDA;

namespace Tracewell;

/// <summary>Flat records for one address.</summary>
internal sealed class LogCollectionBackend : LogBackend
{
    private string? url;

    protected override Logger.Destination DefaultDestination => Logger.Destination.None;
    protected override string Folder => "collection/";

    /// <summary>
    /// The last call wins. Null is stored as empty, on which LogSender.Emit drops the waiting
    /// files; until the first call url is null and they are kept.
    /// </summary>
    public override void SetServerUrl(Logger.Destination destination, string? address) => url = address ?? "";
    public override string? UrlOf(Logger.Destination destination) => url;

    protected internal override string Write(string key, Log log) => Json(new[]
    {
        new OrderedDictionary<string, object?>
        {
            ["id"] = log.ID.ToString(),
            ["tag"] = $"{key}.{log.Tag}",
            ["timestamp"] = (log.Date - DateTime.UnixEpoch).TotalSeconds,
            ["log_level"] = log.LogLevel.ToString(),
            ["device_id"] = log.DeviceID,
            ["os"] = OS,
            ["platform"] = Platform,
            ["log_version"] = LOG_VERSION,
            ["user_info"] = log.UserInfo,
        },
    });
}

/// <summary>Records wrapped in a text, with an address for each destination.</summary>
internal sealed class ClientLogsBackend : LogBackend
{
    /// <summary>
    /// The worker thread reads this while the game may still be adding addresses.
    /// </summary>
    private readonly ConcurrentDictionary<Logger.Destination, string> urls = new();

    /// <summary>
    /// Init makes the "application" logger with this, so its files lie in the folder
    /// application.Corebeacon.
    /// </summary>
    protected override Logger.Destination DefaultDestination => Logger.Destination.Corebeacon;
    protected override string Folder => "";

    /// <summary>The first address of a destination stays.</summary>
    public override void SetServerUrl(Logger.Destination destination, string? address) => urls.TryAdd(destination, address ?? "");

    public override string UrlOf(Logger.Destination destination) => urls.GetValueOrDefault(destination, "");

    protected internal override string Write(string key, Log log)
    {
        // Serialized here and once more as a string below, so the receiver has to parse body a
        // second time.
        string body = Json(new OrderedDictionary<string, object?>
        {
            ["id"] = log.ID.ToString(),
            ["tag"] = $"{key}.{log.Tag}",
            ["log_level"] = log.LogLevel.ToString(),
            ["device_id"] = log.DeviceID,
            ["os"] = OS,
            ["platform"] = Platform,
            ["log_version"] = LOG_VERSION,
            ["user_info"] = log.UserInfo,
        });
        return Json(new[]
        {
            new OrderedDictionary<string, object?>
            {
                ["tag"] = $"{key}.{log.Tag}",
                ["created"] = log.Date.ToLocalTime().ToString(GameUtility.dateTimeCultureSetting.DateTimeFormat.FullDateTimePattern, CultureInfo.CurrentCulture),
                ["body"] = body,
                ["game_id"] = "tessaril",
            },
        });
    }
}
