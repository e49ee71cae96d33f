using System.Collections.Concurrent;
using System.Reflection;
using Engine;
using Server.Http;
using Vrn.Network.Encoding;

namespace Server.Players;

/// <summary>The master data, read from the same files as the client's.</summary>
internal sealed class Tables
{
    private static readonly Lazy<Tables> Shared = new(static () => new Tables());

    private readonly ConcurrentDictionary<Type, object> indexes = new();
    private readonly ConcurrentDictionary<string, object> own = new();

    private readonly FloorQuests floors;
    private readonly ConcurrentDictionary<string, JSON_MapUnit> maps = new();
    private readonly ILookup<string, SimpleDropTableParam> drops;

    private Tables()
    {
        Master = Read<JSON_MasterParam>(Horizon.FileOf(GameManager.MasterParamSerializedPath));
        Quests = Read<Json_QuestList>(Horizon.FileOf(GameManager.QuestParamSerializedPath));
        Horizon.Limit(Master);
        Horizon.Limit(Quests);
        floors = new((Quests.multitowerFloor ?? []).Join(Quests.quests ?? [], static floor => floor.tower_id, static tower => tower.iname, AsQuest));
        drops = (ReadText<JSON_QuestDropParam>("Data/QuestDropParam")?.simpleDropTable ?? []).Select(static row =>
        {
            var table = new SimpleDropTableParam();
            table.Deserialize(row);
            return table;
        }).ToLookup(static table => table.GetCommonName);
    }

    public static Tables World => Shared.Value;

    public JSON_MasterParam Master { get; }
    public Json_QuestList Quests { get; }

    /// <summary>The record of that name in the table of its kind, or null.</summary>
    public T? Find<T>(string? iname) where T : class =>
        iname is null ? null : ((Dictionary<string, T>)indexes.GetOrAdd(typeof(T), _ => Index<T>())).GetValueOrDefault(iname);

    /// <summary>Who is met on a map, in the order in which a battle sets them up.</summary>
    public JSON_MapEnemyUnit[] Foes(string set) => MapOf(set).enemy ?? [];

    /// <summary>Those of whom the server draws some for a map.</summary>
    public JSON_MapEnemyUnit[] Lots(string set) => MapOf(set).deck ?? [];

    private JSON_MapUnit MapOf(string set) => maps.GetOrAdd(set, static set => ReadText<JSON_MapUnit>(AssetPath.LocalMap(set)) ?? new());

    /// <summary>What can be found at that time: a variant of the table, if one counts then.</summary>
    public string[] DropsOf(string table, DateTime at)
    {
        var found = drops[table].FirstOrDefault(variant => variant.IsSuffix && variant.IsAvailablePeriod(at)) ?? drops[table].FirstOrDefault(static common => !common.IsSuffix);
        return [.. found?.dropList ?? [], .. found?.dropcards ?? []];
    }

    /// <summary>A table that only the server needs, such as what shops stock.</summary>
    public T[] Own<T>(string name) => (T[])own.GetOrAdd(name, static name => ReadText<T[]>("Data/Server/" + name) ?? []);

    private Dictionary<string, T> Index<T>()
    {
        var name = typeof(T).GetField("iname") ?? throw new ArgumentException($"{typeof(T).Name} has no name to be found by.");
        var index = new Dictionary<string, T>();
        foreach (object tables in new object[] { Master, Quests, floors })
        {
            foreach (var field in tables.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            {
                if (field.FieldType != typeof(T[]) || field.GetValue(tables) is not T[] records) continue;
                foreach (var record in records) index.TryAdd((string)name.GetValue(record)!, record);
            }
        }
        return index;
    }

    public static T? ReadText<T>(string path) where T : class =>
        Resources.Load<TextAsset>(path) is { } file ? RecordText.Read<T>(file.Bytes) : null;

    // The client makes the same of them.
    private static JSON_QuestParam AsQuest(JSON_MultiTowerFloorParam floor, JSON_QuestParam tower) => new()
    {
        iname = $"{floor.tower_id}_{floor.floor}", type = tower.type, area = tower.area, multi = 1, pnum = tower.pnum, unum = floor.unitnum, pt = floor.pt, lv = floor.lv,
        notcon = floor.notcon, map = floor.map,
    };

    private static T Read<T>(string path) where T : new()
    {
        bool isSound = false;
        try
        {
            var file = Resources.Load<TextAsset>(path);
            if (file is null) EngineLog.Warning($"There is no {path}; the server goes on without.");
            var read = file is null ? new T() : SerializerCompressorHelper.Decode<T>(file.Bytes, true, CompressMode.None);
            isSound = file is not null;
            return read;
        }
        finally
        {
            if (!isSound) Troubles.IsInstallationDamaged = true;
        }
    }

    /// <summary>The floors of towers for several players, each of which is played as a quest.</summary>
    private sealed class FloorQuests(IEnumerable<JSON_QuestParam> quests)
    {
        public readonly JSON_QuestParam[] All = [.. quests];
    }
}
