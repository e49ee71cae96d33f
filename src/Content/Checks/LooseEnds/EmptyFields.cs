/*
 * Walks the decoded data records by reflection and reports public fields that client code reads
 * though no record holds more in them than a default or nothing. Find gathers the fields read
 * outside ".g.cs" files, then hands each document to Records.Add, which descends through lists and
 * nested records and notes fields as met or filled. Empty is the difference of the two sets, so it
 * has meaning only once all documents are added.
 */
using System.Collections;
using System.Reflection;
using Vrn.Network.Encoding;

namespace Content.Checks.LooseEnds;

/// <summary>Fields of maps' and tables' records that the client reads, and that no record of the world fills.</summary>
internal static class EmptyFields
{
    private const string Master = "Data/MasterParamSerialized.bytes";

    public static IEnumerable<LooseEnd> Find(GameParts parts)
    {
        // What packs a record for the way reads all of it.
        var read = parts.Program.Where(static method => !method.Source.EndsWith(".g.cs", StringComparison.Ordinal)).SelectMany(static method => method.Reads).ToHashSet();
        var records = new Records();
        foreach (object document in DocumentsOf(parts.Content)) records.Add(document);
        return
            from field in records.Empty
            let type = parts.Code.Find(field.DeclaringType!)
            where type is not null && read.Contains($"{type.Name}::{field.Name}")
            select new LooseEnd(type, $"no record fills {type.Short}.{field.Name}");
    }

    private static IEnumerable<object> DocumentsOf(BakedContent content)
    {
        if (!content.Files.Contains(Master)) return []; // a world without data
        var packed = new GameManager.MasterDataInBinary().Load(true, true);
        var maps = content.Files.Where(static file => file.StartsWith("LocalMaps/", StringComparison.OrdinalIgnoreCase) && file.EndsWith("_set.json", StringComparison.OrdinalIgnoreCase))
            .Select(static file => RecordJson.Read<JSON_MapUnit>(AssetManager.LoadTextData(Path.ChangeExtension(file, null))!));
        return [Decode<JSON_MasterParam>(packed.MasterBytes!), Decode<Json_QuestList>(packed.QuestBytes!), .. maps];
    }

    private static T Decode<T>(byte[] bytes) => SerializerCompressorHelper.Decode<T>(bytes, true, CompressMode.None);

    /// <summary>All records that were met, and what was in them.</summary>
    private sealed class Records
    {
        private readonly Dictionary<Type, object> blanks = [];
        private readonly HashSet<FieldInfo> met = [], filled = [];

        public IEnumerable<FieldInfo> Empty => met.Except(filled);

        public void Add(object? value)
        {
            // Texts must leave here: a string is itself a sequence and would be walked letter by
            // letter below.
            if (value is null or string || value.GetType() is { IsPrimitive: true } or { IsEnum: true }) return;
            if (value is IEnumerable list)
            {
                foreach (object? one in list) Add(one);
                return;
            }
            var type = value.GetType();
            // The blank shows what the constructor sets. A field that starts at 1 and is 1 in all
            // records stays empty, while a single 0 in it counts as filled.
            if (!blanks.TryGetValue(type, out object? blank)) blanks[type] = blank = Activator.CreateInstance(type)!;
            foreach (var declared in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            {
                var field = declared.DeclaringType!.GetField(declared.Name)!; // the same for all who inherit it
                met.Add(field);
                object? own = field.GetValue(value);
                if (!Same(own, field.GetValue(blank))) filled.Add(field);
                Add(own);
            }
        }

        /// <summary>
        /// Null, empty texts and empty lists are unfilled whatever the blank holds. Other lists are
        /// compared item by item: [0, 0] is unfilled beside a blank [0, 0], but filled beside null.
        /// Any other object is filled by being there.
        /// </summary>
        private static bool Same(object? value, object? other) => value switch
        {
            null or "" => true,
            string or ValueType => value.Equals(other),
            IList list => list.Count == 0 || other is IList usual && list.Cast<object?>().SequenceEqual(usual.Cast<object?>()),
            _ => false,
        };
    }
}
