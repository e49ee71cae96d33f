/*
 * Writes field values as MessagePack and reads them back, with one cached object per type that
 * knows both directions. Of picks it by type; lists then use the form of their element, while
 * records ask Of for each field when writing and leave each one to ObjectFile.ReadField when
 * reading. Apart from a record's type number, the forms write no type beside a value, so Read must
 * take exactly what Write put there, in the same order. Engine objects appear as numbers that the
 * file resolves.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using MessagePack;

namespace Engine;

/// <summary>How the stored values of one type are written in object files.</summary>
internal abstract class Form
{
    private static readonly ConcurrentDictionary<Type, Form> Known = new();

    /// <summary>
    /// Two threads may both run Make for a new type; one result is kept, which is enough since
    /// forms hold no changing state. Make may call Of again, because GetOrAdd runs it outside its
    /// locks.
    /// </summary>
    public static Form Of(Type type) => Known.GetOrAdd(type, Make);

    public abstract void Write(ref MessagePackWriter to, object? value, ObjectFileWriter file);
    public abstract object? Read(ref MessagePackReader from, ObjectFile file);

    private static Form Make(Type type)
    {
        // Enums go first because GetTypeCode answers with the code of the underlying number. Byte
        // arrays go before lists, which would otherwise write them one number at a time.
        if (type.IsEnum) return new EnumForm(type);
        if (type == typeof(string)) return new TextForm();
        if (type == typeof(byte[])) return new BytesForm();
        if (typeof(EngineObject).IsAssignableFrom(type)) return new ReferenceForm(type);
        if (TypeModel.ElementOf(type) is { } element) return new ListForm(type, element);
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => new ValueForm<bool>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadBoolean()),
            TypeCode.Char => new ValueForm<char>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadChar()),
            TypeCode.SByte => new ValueForm<sbyte>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadSByte()),
            TypeCode.Byte => new ValueForm<byte>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadByte()),
            TypeCode.Int16 => new ValueForm<short>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadInt16()),
            TypeCode.UInt16 => new ValueForm<ushort>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadUInt16()),
            TypeCode.Int32 => new ValueForm<int>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadInt32()),
            TypeCode.UInt32 => new ValueForm<uint>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadUInt32()),
            TypeCode.Int64 => new ValueForm<long>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadInt64()),
            TypeCode.UInt64 => new ValueForm<ulong>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadUInt64()),
            TypeCode.Single => new ValueForm<float>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadSingle()),
            TypeCode.Double => new ValueForm<double>(static (ref to, v) => to.Write(v), static (ref from) => from.ReadDouble()),
            _ => MakeStruct(type),
        };
    }

    private static Form MakeStruct(Type type)
    {
        if (type == typeof(Vector2)) return Floats<Vector2>();
        if (type == typeof(Vector3)) return Floats<Vector3>();
        if (type == typeof(Vector4)) return Floats<Vector4>();
        if (type == typeof(Quaternion)) return Floats<Quaternion>();
        if (type == typeof(Color)) return Floats<Color>();
        if (type == typeof(Rect)) return Floats<Rect>();
        if (type == typeof(Color32))
        {
            // Packed with red highest: 1, 2, 3, 4 becomes 0x01020304, or 16909060, and the shifts
            // take it apart again. The pattern matches any number and serves to give it a name.
            return new ValueForm<Color32>(
                static (ref to, c) => to.Write((uint)(c.R << 24 | c.G << 16 | c.B << 8 | c.A)),
                static (ref from) => from.ReadUInt32() is var n ? new((byte)(n >> 24), (byte)(n >> 16), (byte)(n >> 8), (byte)n) : default);
        }
        return new RecordForm(type);
    }

    // A value that is nothing but floats.
    private static ValueForm<T> Floats<T>() where T : unmanaged => new(
        static (ref to, value) =>
        {
            // The span looks at the value's own memory, so a Vector3 is written as a header of 3
            // and three floats in memory order.
            var numbers = MemoryMarshal.Cast<T, float>(new Span<T>(ref value));
            to.WriteArrayHeader(numbers.Length);
            foreach (float number in numbers) to.Write(number);
        },
        static (ref from) =>
        {
            T value = default;
            var numbers = MemoryMarshal.Cast<T, float>(new Span<T>(ref value));
            // Reading on with another length would leave the reader in the wrong place for the
            // values that follow.
            if (from.ReadArrayHeader() != numbers.Length) throw new InvalidDataException($"A {typeof(T).Name} has another size.");
            foreach (ref float number in numbers) number = from.ReadSingle();
            return value;
        });

    /// <summary>
    /// Func can't take a ref parameter, and a copy of the writer would advance without the
    /// caller's.
    /// </summary>
    private delegate void WriteValue<T>(ref MessagePackWriter to, T value);

    private delegate T ReadValue<T>(ref MessagePackReader from);

    private sealed class ValueForm<T>(WriteValue<T> write, ReadValue<T> read) : Form where T : struct
    {
        public override void Write(ref MessagePackWriter to, object? value, ObjectFileWriter file) => write(ref to, (T)value!);
        public override object Read(ref MessagePackReader from, ObjectFile file) => read(ref from);
    }

    private sealed class EnumForm(Type type) : Form
    {
        /// <summary>
        /// Stored as a number, so members may be renamed, but renumbering them changes what
        /// existing files mean.
        /// </summary>
        public override void Write(ref MessagePackWriter to, object? value, ObjectFileWriter file) =>
            to.Write(((IConvertible)value!).ToInt64(null));

        public override object Read(ref MessagePackReader from, ObjectFile file) => Enum.ToObject(type, from.ReadInt64());
    }

    private sealed class TextForm : Form
    {
        public override void Write(ref MessagePackWriter to, object? value, ObjectFileWriter file) => to.Write((string?)value ?? "");
        public override object Read(ref MessagePackReader from, ObjectFile file) => from.ReadString() ?? "";
    }

    private sealed class BytesForm : Form
    {
        public override void Write(ref MessagePackWriter to, object? value, ObjectFileWriter file) => to.Write((byte[]?)value ?? []);

        /// <summary>
        /// The bytes still lie in the reader's buffer, hence the copy. Nil gives an empty array.
        /// </summary>
        public override object Read(ref MessagePackReader from, ObjectFile file) =>
            from.ReadBytes() is { } bytes ? System.Buffers.BuffersExtensions.ToArray(bytes) : Array.Empty<byte>();
    }

    private sealed class ReferenceForm(Type type) : Form
    {
        /// <summary>
        /// The object's content isn't written here, just its number, so a circle of references
        /// doesn't recurse through the forms.
        /// </summary>
        public override void Write(ref MessagePackWriter to, object? value, ObjectFileWriter file) =>
            to.Write(file.NumberOf((EngineObject?)value, type));

        public override object? Read(ref MessagePackReader from, ObjectFile file) => file.At(from.ReadInt32(), type);
    }

    private sealed class ListForm(Type type, Type element) : Form
    {
        private readonly Form form = Of(element);

        public override void Write(ref MessagePackWriter to, object? value, ObjectFileWriter file)
        {
            var list = (IList?)value;
            // A null list is written like an empty one and comes back empty.
            to.WriteArrayHeader(list?.Count ?? 0);
            if (list is null) return;
            foreach (var item in list) form.Write(ref to, item, file);
        }

        public override object Read(ref MessagePackReader from, ObjectFile file)
        {
            int count = from.ReadArrayHeader();
            if (type.IsArray)
            {
                var array = Array.CreateInstance(element, count);
                for (int i = 0; i < count; i++) array.SetValue(form.Read(ref from, file), i);
                return array;
            }
            var list = (IList)Activator.CreateInstance(type)!;
            for (int i = 0; i < count; i++) list.Add(form.Read(ref from, file));
            return list;
        }
    }

    /// <summary>A class or struct inside its owner: its fields in the order that the file's list of types gives.</summary>
    private sealed class RecordForm(Type type) : Form
    {
        private readonly TypeModel model = TypeModel.Of(type);

        public override void Write(ref MessagePackWriter to, object? value, ObjectFileWriter file)
        {
            // Nil keeps an absent record apart from an empty one until the owner's FillDefaults
            // deals with it after reading.
            if (value is null)
            {
                to.WriteNil();
                return;
            }
            // One more than the fields, for the type number: three fields give an array of 4, and
            // Read takes the 1 off again.
            to.WriteArrayHeader(model.Fields.Count + 1);
            to.Write(file.NumberOfRecord(type));
            // Forms are asked for here and not in the constructor, since a record with a list of
            // its own type would otherwise make forms without end.
            foreach (var field in model.Fields) Of(field.Type).Write(ref to, field.Get(value), file);
        }

        public override object? Read(ref MessagePackReader from, ObjectFile file)
        {
            if (from.TryReadNil()) return null;
            int count = from.ReadArrayHeader() - 1;
            var fields = file.FieldsOf(from.ReadInt32(), type);
            // The constructor of a class runs, so its initial values stand until a field is read
            // over them; a struct starts zeroed. The struct stays boxed, so that successive
            // ReadField calls fill the same copy.
            object record = type.IsValueType ? RuntimeHelpers.GetUninitializedObject(type) : model.New<object>();
            for (int i = 0; i < count; i++) file.ReadField(ref from, record, fields[i]);
            // For a struct that is a field, the owner's FillDefaults does this, as it descends
            // into record fields and stores the changed struct back.
            if (!type.IsValueType) model.FillDefaults(record);
            return record;
        }
    }
}
