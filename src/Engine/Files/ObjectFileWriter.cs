/*
 * Numbers the objects, turns their fields into bytes, and only then writes the document, because
 * the type table and the outside list near its start aren't complete until the last value is made.
 * Finish lets ValuesOf make the fields of each component and asset, and on the way NumberOf,
 * Enclose and EntryOf may add outside paths, assets and types. A field of an engine type is left
 * out for the whole type when none of its objects differs from a new one. The order of the parts
 * and the numbers must match what ObjectFile reads.
 */
using System.Buffers;
using MessagePack;

namespace Engine;

/// <summary>
/// Writes trees of objects, or data assets, as one document: the types with their field names, the load paths of all that
/// lies outside, the shape, and then the values that differ from a new object's. The same objects give the same bytes.
/// </summary>
internal sealed class ObjectFileWriter
{
    /// <summary>
    /// Compares by identity, so two objects that count as equal still get numbers of their own.
    /// </summary>
    private readonly Dictionary<EngineObject, int> inside = new(ReferenceEqualityComparer.Instance);
    private readonly List<GameObject> objects = [];
    private readonly List<DataAsset> assets = [];
    private readonly Dictionary<(string Path, string Type), int> outside = [];
    /// <summary>
    /// An entry's number is its position in the written table, so entries may be added but not
    /// removed. The same goes for the outside paths.
    /// </summary>
    private readonly Dictionary<Type, TypeEntry> types = [];
    private readonly Action<string> problem;
    /// <summary>
    /// Names the object and field being written, for the message in NumberOf.
    /// </summary>
    private string where = "";

    private ObjectFileWriter(Action<string> problem) => this.problem = problem;

    /// <summary>Writes the trees below some top objects.</summary>
    public static byte[] Write(IReadOnlyList<GameObject> roots, Action<string> problem)
    {
        var writer = new ObjectFileWriter(problem);
        foreach (var root in roots) Hierarchy.Gather(root, writer.objects);
        // Numbers are given out before any value is made, so a field can refer to an object
        // further on. A first object with two components takes 1, 2 and 3, and the next object 4.
        foreach (var o in writer.objects)
        {
            writer.inside[o] = writer.inside.Count + 1;
            foreach (var c in o.Components) writer.inside[c] = writer.inside.Count + 1;
        }
        return writer.Finish();
    }

    /// <summary>Writes a data asset with those that only it uses.</summary>
    public static byte[] Write(DataAsset asset, Action<string> problem)
    {
        var writer = new ObjectFileWriter(problem);
        writer.Enclose(asset);
        return writer.Finish();
    }

    /// <summary>What stands for a reference: 0 for nothing, a positive number inside the file, a negative one outside.</summary>
    public int NumberOf(EngineObject? target, Type field)
    {
        if (target is null || target.Gone) return 0;
        // Looked up before the path: an object written here is referred to by number even when it
        // has a path too.
        if (inside.TryGetValue(target, out int number)) return number;
        if (StandIns.PathOf(target) is { } path)
        {
            var key = (path, TypeNames.Of(target.GetType()));
            // The first path gets -1, the second -2; a path asked for with another type is an
            // entry of its own.
            if (!outside.TryGetValue(key, out number)) outside[key] = number = -outside.Count - 1;
            return number;
        }
        // An asset without a path can't be found from outside, so it is taken into this file.
        if (target is DataAsset asset) return Enclose(asset);
        problem($"{where} refers to {target}, a {field.Name} that is neither in this file nor named by a path.");
        return 0;
    }

    public int NumberOfRecord(Type type) => EntryOf(type).Number;

    /// <summary>
    /// The asset has its number before its values are made, so two assets that refer to each other
    /// find numbers instead of enclosing one another without end.
    /// </summary>
    private int Enclose(DataAsset asset)
    {
        assets.Add(asset);
        return inside[asset] = inside.Count + 1;
    }

    private byte[] Finish()
    {
        // Made in the order in which ObjectFile fills its holders: components object by object,
        // then assets.
        var values = new List<(TypeEntry Type, byte[][] Fields)>();
        foreach (var o in objects)
        {
            foreach (var c in o.Components) values.Add(ValuesOf(c, PathTo(o)));
        }
        for (int i = 0; i < assets.Count; i++) values.Add(ValuesOf(assets[i], assets[i].Name)); // values may bring more assets

        var file = new ArrayBufferWriter<byte>();
        var to = new MessagePackWriter(file);
        to.WriteArrayHeader(6);
        to.Write(ObjectFile.Version);
        WriteTypes(ref to);
        WriteOutside(ref to);
        WriteShape(ref to);
        to.WriteArrayHeader(assets.Count);
        foreach (var asset in assets)
        {
            to.WriteArrayHeader(2);
            to.Write(asset.Name);
            // ValuesOf has entered the type already. One that first turned up here would be
            // missing from the table written above.
            to.Write(EntryOf(asset.GetType()).Number);
        }
        to.WriteArrayHeader(values.Count);
        foreach (var (type, fields) in values)
        {
            // Waits until all values are made, since a later object can still mark a field as
            // used. The reader matches values to names by position, so objects of one type write
            // the same fields, even those that are default in one of them.
            to.WriteArrayHeader(type.Used.Count(static used => used));
            for (int i = 0; i < fields.Length; i++)
                if (type.Used[i]) to.WriteRaw(fields[i]);
        }
        to.Flush();
        return file.WrittenSpan.ToArray();
    }

    private void WriteTypes(ref MessagePackWriter to)
    {
        to.WriteArrayHeader(types.Count);
        foreach (var type in types.Values)
        {
            to.WriteArrayHeader(type.Used.Count(static used => used) + 1);
            to.Write(TypeNames.Of(type.Type));
            for (int i = 0; i < type.Used.Length; i++)
                if (type.Used[i]) to.Write(type.Model.Fields[i].Name);
        }
    }

    private void WriteOutside(ref MessagePackWriter to)
    {
        to.WriteArrayHeader(outside.Count);
        foreach (var (path, type) in outside.Keys)
        {
            to.WriteArrayHeader(2);
            to.Write(path);
            to.Write(type);
        }
    }

    private void WriteShape(ref MessagePackWriter to)
    {
        to.WriteArrayHeader(objects.Count);
        foreach (var o in objects)
        {
            to.WriteArrayHeader(5 + o.Components.Count);
            to.Write(o.Name);
            to.Write(o.Active);
            to.Write(o.Layer);
            to.Write(o.Tag);
            // A top object may have a parent that isn't being written; it then gets 0 and becomes
            // a root when read.
            to.Write(o.Transform.Parent is { } parent && inside.TryGetValue(parent.Owner, out int above) ? above : 0);
            foreach (var c in o.Components) to.Write(EntryOf(c.GetType()).Number);
        }
    }

    private (TypeEntry Type, byte[][] Fields) ValuesOf(EngineObject holder, string name)
    {
        var type = EntryOf(holder.GetType());
        // The new object's fields go through the same steps as the real ones, so equal values give
        // equal bytes. Made once per type.
        type.Defaults ??= Fields(type.Model, type.Model.New<EngineObject>());
        where = $"{name} ({holder.GetType().Name})";
        byte[][] fields = Fields(type.Model, holder);
        // Marks add up over the objects of a type: if one changes only the second of three fields
        // and another only the third, both write the second and third.
        for (int i = 0; i < fields.Length; i++) type.Used[i] |= !fields[i].AsSpan().SequenceEqual(type.Defaults[i]);
        return (type, fields);
    }

    private byte[][] Fields(TypeModel model, EngineObject holder)
    {
        model.FillDefaults(holder);
        // Kept so that each field's name is added to the holder's and not to that of the field
        // before.
        string place = where;
        byte[][] fields = new byte[model.Fields.Count][];
        for (int i = 0; i < fields.Length; i++)
        {
            var field = model.Fields[i];
            where = $"{place}.{field.Name}";
            // A buffer per field lets it be compared, left out or copied on its own.
            var buffer = new ArrayBufferWriter<byte>(64);
            var to = new MessagePackWriter(buffer);
            Form.Of(field.Type).Write(ref to, field.Get(holder), this);
            // The bytes reach the buffer only with the flush.
            to.Flush();
            fields[i] = buffer.WrittenSpan.ToArray();
        }
        where = place;
        return fields;
    }

    private TypeEntry EntryOf(Type type)
    {
        if (types.TryGetValue(type, out var entry)) return entry;
        entry = new TypeEntry(type, types.Count);
        if (!typeof(EngineObject).IsAssignableFrom(type)) Array.Fill(entry.Used, true); // records hold all their fields
        return types[type] = entry;
    }

    /// <summary>
    /// Climbs to the top object and joins the names on the way back, as in Level/House/Door.
    /// </summary>
    private static string PathTo(GameObject o) =>
        o.Transform.Parent is { } parent ? $"{PathTo(parent.Owner)}/{o.Name}" : o.Name;

    private sealed class TypeEntry(Type type, int number)
    {
        public readonly Type Type = type;
        public readonly int Number = number;
        public readonly TypeModel Model = TypeModel.Of(type);
        /// <summary>
        /// Runs parallel to Model.Fields, as do the arrays that Fields returns.
        /// </summary>
        public readonly bool[] Used = new bool[TypeModel.Of(type).Fields.Count];
        public byte[][]? Defaults;
    }
}
