using System.Globalization;
using System.Text;
using Jx;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>One request to the game server. A class derived from it fills <see cref="name"/>, <see cref="body"/> and what is special.</summary>
public abstract partial class WebAPI
{
    public enum RequestType
    {
        REQ_VRN = 0,

        /// <summary>The answer comes in pieces and goes to <see cref="dlHandler"/>.</summary>
        REQ_STREAM = 1,
    }

    private static readonly StringBuilder mSB = new(512);

    /// <summary>Path on the server, without a leading slash.</summary>
    public string name;

    /// <summary>The whole request text; see <see cref="GetRequestString(string)"/>.</summary>
    public string? body;

    public Network.ResponseCallback? callback;

    /// <summary>Stays the same while the request is tried again, so that the server counts it once.</summary>
    public string OrvaneTransactionId = Guid.NewGuid().ToString();

    /// <summary>Asked on the side. Nothing that goes wrong with it opens a window: the callback finds the error and lets the request go.</summary>
    public bool IsPoll { get; set; }

    /// <summary>The game sends it by itself, so the player's buttons go on working: a tap must not be lost to something that nobody sees.</summary>
    public bool IsQuiet { get => field || IsPoll; set; }

    public RequestType reqtype;
    public StreamHandler? dlHandler;
    private ESerializeCompressMethod mSerializeCompressMethod;

    public ESerializeCompressMethod serializeCompressMethod
    {
        get => GlobalVars.SelectedSerializeCompressMethodWasNodeSet
            ? GlobalVars.SelectedSerializeCompressMethod
            : mSerializeCompressMethod;
        set => mSerializeCompressMethod = value;
    }

    protected WebAPI()
    {
    }

    /// <summary>Asks a path. Parameters are records, lists, texts or numbers under their names; one that is null is left out.</summary>
    protected WebAPI(string path, params ReadOnlySpan<(string Name, object? Value)> parameters) : this(path, null, parameters)
    {
    }

    protected WebAPI(string path, Network.ResponseCallback? response, params ReadOnlySpan<(string Name, object? Value)> parameters) =>
        (name, body, callback) = (path, GetRequestString(Members(parameters)), response);

    /// <summary>Says also how the answer shall be packed.</summary>
    protected WebAPI(string path, Network.ResponseCallback? response, ESerializeCompressMethod method, params ReadOnlySpan<(string Name, object? Value)> parameters)
        : this(path, response, parameters) => serializeCompressMethod = method;

    /// <summary>Sends a record whole.</summary>
    protected WebAPI(string path, Network.ResponseCallback? response, ESerializeCompressMethod method, object record)
    {
        name = path;
        body = $"{{\"ticket\":{Network.TicketID},\"param\":{RecordJson.Write(record)}}}";
        callback = response;
        serializeCompressMethod = method;
    }

    /// <summary>Asks for an answer in MessagePack.</summary>
    public WebAPI Packed()
    {
        serializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        return this;
    }

    /// <summary>The shared builder, emptied. Finish with it before anyone else asks for it.</summary>
    public static StringBuilder GetStringBuilder() => mSB.Clear();

    public static string EscapeString(string s) => s.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("\n", "\\n");

    /// <summary>Wraps members, written as JSON and separated by commas, in a request with the current ticket.</summary>
    public static string GetRequestString(string? body) =>
        string.IsNullOrEmpty(body)
            ? string.Create(CultureInfo.InvariantCulture, $"{{\"ticket\":{Network.TicketID}}}")
            : string.Create(CultureInfo.InvariantCulture, $"{{\"ticket\":{Network.TicketID},\"param\":{{{body}}}}}");

    /// <summary>For members that are written already, such as what the missions have to tell. There may be none.</summary>
    protected static (string Name, object? Value) Ready(string? members) => ("", IfAny(members));

    /// <summary>An empty text, or a number that isn't above zero, is left out.</summary>
    protected static string? IfAny(string? text) => string.IsNullOrEmpty(text) ? null : text;
    protected static long? IfAny(long number) => number > 0 ? number : null;

    protected static string Members(params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        var members = new List<string>();
        foreach (var (key, value) in parameters)
            if (value is not null) members.Add(key == "" ? (string)value : $"\"{key}\":{RecordJson.Write(value is bool flag ? flag ? 1 : 0 : value)}");
        return string.Join(',', members);
    }

    public static string GetRequestString<T>(T param) =>
        RecordJson.Write(new RequestParamWithTicketId<T> { ticket = Network.TicketID, param = param });

    /// <summary>One member. Texts must need no escaping, or be escaped already.</summary>
    public static string KeyValueToString(string key, string value) => $"\"{key}\":\"{value}\"";
    public static string KeyValueToString(string key, bool value) => Bare(key, value ? 1 : 0);
    public static string KeyValueToString(string key, byte value) => Bare(key, value);
    public static string KeyValueToString(string key, short value) => Bare(key, value);
    public static string KeyValueToString(string key, int value) => Bare(key, value);
    public static string KeyValueToString(string key, long value) => Bare(key, value);
    public static string KeyValueToString(string key, ushort value) => Bare(key, value);
    public static string KeyValueToString(string key, uint value) => Bare(key, value);
    public static string KeyValueToString(string key, ulong value) => Bare(key, value);

    public static string ConvBtlResultTypesToStatus(BtlResultTypes result) => result switch
    {
        BtlResultTypes.Win => "win",
        BtlResultTypes.Lose => "lose",
        BtlResultTypes.Cancel => "cancel",
        _ => "retire",
    };

    /// <summary>Whether the machine fought for the player.</summary>
    protected static string AutoStatus(BattleCore.Record? record) => record is null ? "none" : record.mIsUseAutoPlayMode ? "on" : "off";

    /// <summary>How a battle with a boss ended. One that is left undecided counts by its damage.</summary>
    protected static string StatusOf(BtlResultTypes result) => result == BtlResultTypes.Draw ? "" : ConvBtlResultTypesToStatus(result);

    /// <summary>What the party used up in the battle.</summary>
    protected static object Inputs(IEnumerable<KeyValuePair<string, int>>? used) => (used ?? []).Select(static item => new { use = item.Key, n = item.Value });

    /// <summary>The member "btlendparam" of a battle that goes on after it was paid for; null without a record.</summary>
    public static string? GetBtlEndParamString(BattleCore.Record? record, bool multi)
    {
        if (record is null) return null;
        string result = record.result switch
        {
            BattleCore.QuestResult.Pending when multi => "retire",
            BattleCore.QuestResult.Win => "win",
            _ => "lose",
        };
        var missions = Enumerable.Range(0, record.bonusCount).Select(i => record.bonusFlags >> i & 1);
        string token = multi ? $",\"token\":\"{JsonEscape.Escape(GlobalVars.SelectedMultiPlayRoomName)}\"" : "";
        return $"\"btlendparam\":{{\"time\":0,\"result\":\"{result}\",\"beats\":{List(record.drops)}," +
            $"\"steals\":{{\"items\":{List(record.item_steals)},\"golds\":{List(record.gold_steals)}}},\"missions\":{List(missions)}{token}}}";

        static string List(IEnumerable<int>? values) => $"[{string.Join(',', values ?? [])}]";
    }

    private static string Bare<T>(string key, T value) where T : IFormattable =>
        $"\"{key}\":{value.ToString(null, CultureInfo.InvariantCulture)}";

    public class JSON_BodyResponse<T> : JSON_BaseResponse
    {
        public T body;
    }

    public class JSON_BodyResponse;

    public class RequestParamWithTicketId<T>
    {
        public int ticket;
        public T param;
    }
}
