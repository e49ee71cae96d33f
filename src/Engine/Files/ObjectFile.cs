/*
 * Turns the bytes of one MessagePack document into game objects, components and data assets, in
 * two passes. Opening reads the version, the type table and the list of outside references, and
 * notes the offset where the objects begin. Building goes on from there: it makes the objects
 * empty and numbers them from 1 in file order, then finds the outside ones, and fills the fields
 * last, so a reference may point forwards or in a circle. A component or asset whose class is gone
 * keeps its number as a null, or later numbers would shift. Build runs once per instance, as it
 * adds to the shared lists.
 */
using MessagePack;

namespace Engine;

/// <summary>
/// A scene, template or data asset as it lies in its file. First <see cref="Open"/> says what else it needs, then
/// <see cref="Build"/> fetches that and makes the objects. They stand in no scene yet, so any thread may do it.
/// </summary>
internal sealed class ObjectFile
{
    public const int Version = 1;

    private readonly byte[] bytes;
    private readonly long shape;
    private readonly (string Name, string[] Fields)[] types;
    /// <summary>
    /// Runs parallel to the type table; null means not looked up yet, or not found.
    /// </summary>
    private readonly Type?[] classes;
    private readonly Dictionary<int, StoredField?[]> fields = [];
    private readonly EngineObject?[] outside;
    /// <summary>
    /// The object with number n lies at n - 1. Game objects and their components share one count,
    /// and the assets follow, just as ObjectFileWriter numbers them.
    /// </summary>
    private readonly List<EngineObject?> inside = [];
    /// <summary>
    /// Components and assets in the order of their value lists in the file. Null objects stay in it
    /// to keep that order.
    /// </summary>
    private readonly List<(EngineObject? Object, int Type)> holders = [];

    private ObjectFile(byte[] bytes)
    {
        this.bytes = bytes;
        var from = new MessagePackReader(bytes);
        from.ReadArrayHeader();
        // Guarded doesn't catch an InvalidDataException, so this message reaches the caller
        // unchanged.
        if (from.ReadInt32() != Version) throw new InvalidDataException("The file was made by another version of the game.");
        types = new (string, string[])[from.ReadArrayHeader()];
        for (int i = 0; i < types.Length; i++)
        {
            // The type's name is the first entry of the array: a header of 4 means a name and
            // three fields.
            string[] names = new string[from.ReadArrayHeader() - 1];
            string type = from.ReadString()!;
            for (int f = 0; f < names.Length; f++) names[f] = from.ReadString()!;
            types[i] = (type, names);
        }
        classes = new Type?[types.Length];
        Outside = new (string, Type?)[from.ReadArrayHeader()];
        for (int i = 0; i < Outside.Length; i++)
        {
            from.ReadArrayHeader();
            Outside[i] = (from.ReadString()!, TypeNames.Find(from.ReadString()!));
        }
        outside = new EngineObject?[Outside.Length];
        shape = from.Consumed;
    }

    /// <summary>Everything in other files that this one refers to.</summary>
    public (string Path, Type? Type)[] Outside { get; }

    public List<GameObject> Roots { get; } = [];
    public List<DataAsset> Assets { get; } = [];

    public static ObjectFile Open(byte[] bytes) => Guarded(() => new ObjectFile(bytes));

    /// <summary>Looks up the classes of its objects ahead, on any thread, since the first of each takes long.</summary>
    public void Prepare()
    {
        foreach (var (name, _) in types)
            if (TypeNames.Find(name) is { } type) TypeModel.Of(type).Prepare();
    }

    /// <summary>
    /// Compares names with the type table, so it can answer before Build. A subclass counts as
    /// another type.
    /// </summary>
    public bool Uses(Type type)
    {
        string name = TypeNames.Of(type);
        return Array.Exists(types, one => one.Name == name);
    }

    private void LoadOutside()
    {
        for (int i = 0; i < outside.Length; i++)
        {
            var (path, type) = Outside[i];
            outside[i] = type is null ? null : AssetTable.Find(path, type);
            if (outside[i] is null) EngineLog.Warning($"{path} ({type?.Name ?? "an unknown class"}) is referred to, but can't be found.");
        }
    }

    /// <summary>Makes the objects, as templates in no scene.</summary>
    /// <param name="shaped">
    /// Called when the objects stand, with all fields still empty: files that refer to each other find them from then on.
    /// </param>
    public void Build(Action? shaped = null) => Guarded(() =>
    {
        var from = new MessagePackReader(bytes.AsMemory((int)shape));
        for (int left = from.ReadArrayHeader(); left > 0; left--) ReadObject(ref from);
        for (int left = from.ReadArrayHeader(); left > 0; left--) ReadAsset(ref from);
        shaped?.Invoke();
        // Has to come before the values, since At hands out these entries while fields are read.
        LoadOutside();
        from.ReadArrayHeader();
        foreach (var (holder, type) in holders)
        {
            int count = from.ReadArrayHeader();
            if (holder is null)
            {
                // The values of a missing class are still in the file. Skipping them brings the
                // reader to the next holder's list.
                for (; count > 0; count--) from.Skip();
                continue;
            }
            var stored = FieldsOf(type, holder.GetType());
            for (int i = 0; i < count; i++) ReadField(ref from, holder, stored[i]);
            TypeModel.Of(holder.GetType()).FillDefaults(holder);
        }
        return this;
    });

    /// <summary>The object that a written number stands for.</summary>
    public EngineObject? At(int number, Type field)
    {
        // 3 gives inside[2], -1 gives outside[0] and -2 gives outside[1]. A number beyond the
        // lists throws, which Guarded reports as damage while Build runs.
        var found = number switch { 0 => null, > 0 => inside[number - 1], _ => outside[-number - 1] };
        if (found is Component c && field == typeof(GameObject)) return c.Owner;
        // An object that doesn't fit the field's type becomes null here instead of failing when
        // the field is set.
        return field.IsInstanceOfType(found) ? found : null;
    }

    /// <summary>The fields of a written type, by the names they had; null where the class no longer has one.</summary>
    public StoredField?[] FieldsOf(int number, Type type)
    {
        // Remembered by number alone, so a lost field is warned about once per file, not once per
        // object.
        if (fields.TryGetValue(number, out var known)) return known;
        var model = TypeModel.Of(type);
        var (name, names) = types[number];
        known = new StoredField?[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            known[i] = model.Fields.FirstOrDefault(field => field.Name == names[i]);
            if (known[i] is null) EngineLog.Warning($"{name} no longer has the field {names[i]} that a file fills.");
        }
        return fields[number] = known;
    }

    public void ReadField(ref MessagePackReader from, object holder, StoredField? field)
    {
        // Even an unwanted value must be read past, or the next field would start in the wrong
        // place. The "is var" below only names the value that was read.
        if (field is null) from.Skip();
        else field.Set(holder, Form.Of(field.Type).Read(ref from, this) is var value && field.IsWords ? Words.Translated(value) : value);
    }

    private void ReadObject(ref MessagePackReader from)
    {
        // Name, active, layer, tag and parent come first: a header of 7 means two components.
        int components = from.ReadArrayHeader() - 5;
        string name = from.ReadString()!;
        bool active = from.ReadBoolean();
        int layer = from.ReadInt32();
        string tag = from.ReadString()!;
        int above = from.ReadInt32();
        // A parent has to lie before its children in the file, since its object must be there
        // already.
        var parent = above == 0 ? null : (GameObject)inside[above - 1]!;
        var made = new List<Component>(components);
        // The object takes its number before its components, but can only be made after them, as
        // its constructor wants the list. With two components the first object is 1, they are 2
        // and 3, and the next object is 4.
        int place = inside.Count;
        inside.Add(null);
        for (; components > 0; components--)
        {
            int type = from.ReadInt32();
            var component = ClassOf(type) is { } known ? TypeModel.Of(known).New<Component>() : null;
            if (component is not null) made.Add(component);
            inside.Add(component);
            holders.Add((component, type));
        }
        var o = new GameObject(name, made, active, parent) { Layer = layer, Tag = tag };
        inside[place] = o;
        if (parent is null) Roots.Add(o);
    }

    private void ReadAsset(ref MessagePackReader from)
    {
        from.ReadArrayHeader();
        string name = from.ReadString()!;
        int type = from.ReadInt32();
        var asset = ClassOf(type) is { } known ? TypeModel.Of(known).New<DataAsset>() : null;
        if (asset is not null)
        {
            asset.Name = name;
            Assets.Add(asset);
        }
        inside.Add(asset);
        holders.Add((asset, type));
    }

    /// <summary>
    /// Only a class that was found is remembered; a missing one is looked up and warned about again
    /// at its next use.
    /// </summary>
    private Type? ClassOf(int number)
    {
        if (classes[number] is { } known) return known;
        var found = TypeNames.Find(types[number].Name);
        if (found is null) EngineLog.Warning($"There is no class {types[number].Name}, which a file uses.");
        return classes[number] = found;
    }

    /// <summary>
    /// Gives one kind of exception for what broken bytes set off in the reader, the arrays and the
    /// lists, with the first one kept inside. Exceptions of other kinds pass through.
    /// </summary>
    private static T Guarded<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception e) when (e is MessagePackSerializationException or EndOfStreamException or IndexOutOfRangeException
                                      or ArgumentException or InvalidCastException)
        {
            throw new InvalidDataException($"The file is damaged: {e.Message}", e);
        }
    }
}
