/*
 * Queues engine errors and posts them one by one as a tree of facts. Send fills the queue and
 * starts this object itself as a task on RootObject; each MoveNext then reports one error and asks
 * for a pause. Report gathers the facts, lets Callback change them and casts the request. Build
 * reads the message and the stack trace, where AddException and Frames call each other to follow
 * rethrown exceptions.
 */
using System.Collections;
using System.Globalization;
using System.Text.RegularExpressions;
using Engine;
using Vrn.Auth;
using Vrn.Core;
using Vrn.Device;

namespace Vrn.Network;

using Facts = Dictionary<string, object?>;

/// <summary>Reports errors to the server: the first at once, others five seconds apart, a few at most.</summary>
public sealed partial class EngineErrorLogSender : IEnumerator
{
    private const int BUFFER_SIZE = 5;
    private const float TRANS_INTERVAL = 5;
    private const string Rethrow = "Rethrow as";

    private static EngineErrorLogSender? _instance;

    private readonly Queue<ErrorData> buffer = new();
    private object? current;
    private bool isRunning;

    private readonly record struct ErrorData(string message, string stacktrace, LogKind logType);

    public static EngineErrorLogSender Instance => _instance ??= new EngineErrorLogSender();

    /// <summary>May change what is sent: headers, user, tags and further facts.</summary>
    public Action<CustomHeaders, Facts, Facts, Facts>? Callback { get; set; }

    object? IEnumerator.Current => current;

    /// <summary>
    /// The next use of Instance makes a sender with an empty queue and no Callback, so the hook
    /// must be set again. A task already running on the old sender is not stopped here.
    /// </summary>
    public static void Initialize() => _instance = null;

    public void Send(string message, string stack, LogKind type)
    {
        // Without an address nothing is queued, and with five errors waiting a sixth is dropped.
        if (string.IsNullOrEmpty(SDK.Configuration.Env?.ClientErrorApi) || buffer.Count >= BUFFER_SIZE) return;
        buffer.Enqueue(new ErrorData(message, stack, type));
        if (isRunning) return;
        // Set before StartTask, so that an error sent while the task starts only joins the queue
        // and does not start the same enumerator twice.
        isRunning = true;
        RootObject.Instance.StartTask(this);
    }

    /// <summary>
    /// With two errors queued, the first step posts one and waits, the second posts the other and
    /// waits, and the third finds nothing and ends the task. The wait after the last error keeps
    /// isRunning true, so an error that comes in that time is also held back until the pause is
    /// over.
    /// </summary>
    bool IEnumerator.MoveNext()
    {
        current = null;
        if (buffer.Count > 0)
        {
            current = WaitFor.Seconds(TRANS_INTERVAL);
            Report(buffer.Peek());
            buffer.Dequeue();
        }
        return isRunning = current is not null || buffer.Count > 0;
    }

    /// <summary>
    /// There is nothing to rewind: once MoveNext has returned false, Send can start the same object
    /// again.
    /// </summary>
    void IEnumerator.Reset()
    {
    }

    private void Report(ErrorData error)
    {
        // Build puts these very dictionaries into the request, not copies, so what Callback
        // changes in them later is still sent. User is called twice to keep user and tags
        // independent of each other.
        Facts user = User(), tags = User(), extra = Extra();
        var request = new Request(Build(error, user, tags, extra));
        try
        {
            Callback?.Invoke(request.CustomHeaders, user, tags, extra);
        }
        catch (Exception)
        {
            // The report is worth more than what the hook adds; logging here would report again.
        }
        request.Cast();
    }

    internal static Facts Build(string message, string stack, LogKind type, Facts user, Facts tags, Facts extra) =>
        Build(new ErrorData(message, stack, type), user, tags, extra);

    /// <summary>
    /// For the message "A: x" with the stack "f1", "Rethrow as B: y", "f2", thrown becomes B with
    /// f2, then A with f1, and the message sent is "B: y". Other kinds of log keep their message
    /// and get a stacktrace; they have an exception only if a rethrow line occurs.
    /// </summary>
    private static Facts Build(ErrorData error, Facts user, Facts tags, Facts extra)
    {
        string message = error.message;
        object? stacktrace = null, exception = null;
        var thrown = new List<Facts>();
        bool isException = error.logType == LogKind.Exception;
        string[] lines = error.stacktrace.Split('\n');
        try
        {
            if (isException)
            {
                AddException(thrown, message, lines);
                message = $"{thrown[0]["type"]}: {thrown[0]["value"]}";
            }
            else stacktrace = new Facts { ["frames"] = Frames(lines, thrown) };
            if (thrown.Count > 0) exception = new Facts { ["values"] = thrown };
        }
        catch (FormatException)
        {
            (message, stacktrace, exception) = ($"{error.message}\n\n{error.stacktrace}", null, null);
        }
        return new Facts
        {
            ["message"] = message,
            ["stacktrace"] = stacktrace,
            ["exception"] = exception,
            ["user"] = user,
            ["tags"] = tags,
            ["extra"] = extra,
        };
    }

    // An exception that this one led to stands in the list before it.
    private static void AddException(List<Facts> thrown, string text, IEnumerable<string> lines)
    {
        int colon = text.IndexOf(':');
        // Gives up the whole structure, however deep the nesting: Build catches this and sends
        // message and stack as one plain text.
        if (colon < 0) throw new FormatException();
        // Must come before the Add below, as it adds the rethrown exceptions to the same list, and
        // Build takes its message from the first entry.
        var frames = Frames(lines, thrown);
        thrown.Add(new Facts
        {
            ["type"] = text[..colon].Trim(),
            ["value"] = text[(colon + 1)..].Trim(),
            ["stacktrace"] = new Facts { ["frames"] = frames },
        });
    }

    private static List<Facts> Frames(IEnumerable<string> lines, List<Facts> thrown)
    {
        var frames = new List<Facts>();
        var rest = lines.Select(static line => line.Trim()).Where(static line => line.Length > 0).ToList();
        for (int i = 0; i < rest.Count; i++)
        {
            if (rest[i].StartsWith(Rethrow, StringComparison.Ordinal))
            {
                // Skips the prefix and the blank after it. Min covers a trimmed line that ends
                // with the prefix, where the range would start past the end; the empty text then
                // has no colon and leads to the FormatException. All later lines belong to the
                // rethrown exception, so this loop ends.
                AddException(thrown, rest[i][Math.Min(rest[i].Length, Rethrow.Length + 1)..], rest.Skip(i + 1));
                break;
            }
            // "Foo.Bar () (at Assets/Foo.cs:12)" gives "Foo.Bar ()", "Assets/Foo.cs" and "12" as
            // text. A line of another shape is kept whole as the function.
            var parts = StackLine().Match(rest[i]);
            frames.Add(new Facts
            {
                ["function"] = parts.Success ? parts.Groups["func"].Value : rest[i],
                ["lineno"] = parts.Success ? parts.Groups["lineno"].Value : null,
                ["abs_path"] = parts.Success ? parts.Groups["path"].Value : null,
            });
        }
        return frames;
    }

    private static Facts User()
    {
        var user = new Facts { ["osname"] = DeviceInfo.OSNAME };
        if (Session.DefaultSession is not { } session) return user;
        return new Facts { ["device_id"] = session.DeviceID, ["osname"] = DeviceInfo.OSNAME, ["platform"] = Auth.Device.Platform };
    }

    /// <summary>
    /// Measured when the report is made, which for an error that waited in the queue is later than
    /// the error itself.
    /// </summary>
    private static Facts Extra() => new()
    {
        ["available_memory"] = Hostprobe.Sys.GetAvailableMemoryBytes(),
        ["available_storage"] = Hostprobe.Sys.GetAvailableStorageBytes(),
        ["language"] = Hostprobe.Sys.GetLanguageLocale(),
        ["os_info"] = DeviceInfo.OperatingSystem,
        ["cpu_info"] = DeviceInfo.ProcessorType,
        ["device_model"] = DeviceInfo.DeviceModel,
        ["device_vendor"] = DeviceInfo.DeviceVendor,
    };

    [GeneratedRegex(@"(?<func>.*)\s+\(at\s+(?<path>.*):(?<lineno>\d+)\)", RegexOptions.IgnoreCase)]
    private static partial Regex StackLine();

    private sealed class Request(Facts data) : Request<Request, Response>
    {
        public override string GetPath() => SDK.Configuration.Env?.ClientErrorApi ?? "";
        public override string GetMethod() => "POST";
        public override Facts GetParameters() => data;
    }

    private sealed class Response(byte[] payload) : Response<Response>
    {
        public int Length { get; } = payload.Length;
    }
}
