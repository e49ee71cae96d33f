using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Vrn.Network.Encoding;

namespace Content.Tables;

/// <summary>Writes the master data as the game loads it: as MessagePack, as JSON, and its texts beside it.</summary>
internal static class Packing
{
    public static readonly Lazy<World> Shared = new(World.Make);

    [File("Data/MasterParamSerialized.bytes")]
    private static byte[] Packed() => Usual(Shared.Value.Master, Horizon.Limit);

    [File("Data/Later/MasterParamSerialized.bytes")]
    private static byte[] PackedLater() => Pack(Shared.Value.Master);

    [File("Data/MasterParam.json")]
    private static string Readable() => Json(Shared.Value.Master);

    [File("Data/QuestParamSerialized.bytes")]
    private static byte[] PackedQuests() => Usual(Shared.Value.Quests, Horizon.Limit);

    [File("Data/Later/QuestParamSerialized.bytes")]
    private static byte[] PackedLaterQuests() => Pack(Shared.Value.Quests);

    [File("Data/QuestParam.json")]
    private static string ReadableQuests() => Json(Shared.Value.Quests);

    [File("Data/QuestDropParam.json")]
    private static string ReadableDrops() => Json(Shared.Value.Drops);

    [File("Data/BundleMilestones.json")]
    private static string GrowingRoom() => Json(World.GrowingRoom());

    [File("Data/SeasonRanks.json")]
    private static string SeasonRanks() => Json(Shared.Value.SeasonRanks);

    [File("Data/SeasonTasks.json")]
    private static string SeasonTasks() => JsonSerializer.Serialize(Tree(Shared.Value.SeasonTasks), Options);

    [File("Loc/english/seasonpass.txt")]
    private static string SeasonTexts() => Table(Shared.Value.SeasonTasks.ToDictionary(static task => task.iname, static task => task.name));

    [File("Loc/english/LocalizedMasterParam.txt")]
    private static string Texts() => Table(Shared.Value.Texts);

    [File("Loc/english/LocalizedQuestParam.txt")]
    private static string QuestTexts() => Table(Shared.Value.QuestTexts);

    private static byte[] Pack<T>(T tables) => SerializerCompressorHelper.Encode(tables, true, CompressMode.None)!;

    private static byte[] Usual<T>(T tables, Action<T, int> limit)
    {
        var copy = SerializerCompressorHelper.Decode<T>(Pack(tables), true, CompressMode.None);
        limit(copy, Horizon.LastUsualYear);
        return Pack(copy);
    }

    private static string Table(IReadOnlyDictionary<string, string> texts) =>
        TextFile.Of(texts.Select(static text => (text.Key, text.Value)));

    /// <summary>Leaves out what a reader fills in anyway. Each entry of a table has its own line, so that changes can be compared.</summary>
    public static string Json(object tables)
    {
        var text = new StringBuilder("{");
        foreach (var table in tables.GetType().GetFields())
        {
            if (table.GetValue(tables) is not Array { Length: > 0 } entries) continue;
            text.Append(text.Length > 1 ? ",\n" : "\n").Append($"\"{table.Name}\":[\n");
            text.AppendJoin(",\n", entries.Cast<object>().Select(static entry => JsonSerializer.Serialize(Tree(entry), Options)));
            text.Append("\n]");
        }
        return text.Append("\n}\n").ToString();
    }

    private static readonly JsonSerializerOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static object? Tree(object? value) => value switch
    {
        null or string => value,
        IEnumerable list => list.Cast<object?>().Select(Tree).ToArray(),
        _ when value.GetType().IsPrimitive => value,
        _ => value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Select(field => (field.Name, Value: field.GetValue(value)))
            .Where(static field => !IsBlank(field.Value))
            .ToDictionary(static field => field.Name, static field => Tree(field.Value)),
    };

    private static bool IsBlank(object? value) => value is null or "" or 0 or 0L or 0f or (short)0 or (byte)0 or false;
}
