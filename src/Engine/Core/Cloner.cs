using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>Copies single stored values.</summary>
internal static class Cloner
{
    /// <summary>Looking for one takes longer than many copies, and each struct needs them again.</summary>
    private static readonly ConcurrentDictionary<Type, MethodInfo> Methods = [];

    /// <summary>The copy of a value as an expression; plain values are their own copies.</summary>
    public static Expression Of(Expression value) => IsItsOwn(value.Type) ? value : Expression.Call(MethodFor(value.Type), value);

    /// <summary>Copies one empty value, so that later ones needn't wait for the way to be found.</summary>
    public static void Prepare(Type type)
    {
        if (!IsItsOwn(type)) Boxed.Of(type).Clone(type.IsValueType ? Activator.CreateInstance(type) : null);
    }

    private static bool IsItsOwn(Type type) => type.IsPrimitive || type.IsEnum || TypeModel.IsPlain(type);

    private static MethodInfo MethodFor(Type type) => Methods.GetOrAdd(type, Choose);

    private static MethodInfo Choose(Type type)
    {
        if (type == typeof(string)) return Method(nameof(Text));
        if (typeof(EngineObject).IsAssignableFrom(type)) return Method(nameof(Reference), type);
        if (TypeModel.ElementOf(type) is { } element) return Method(type.IsArray ? nameof(Array) : nameof(List), element);
        return Method(type.IsValueType ? nameof(Struct) : nameof(Record), type);
    }

    private static MethodInfo Method(string name, params Type[] types)
    {
        var method = typeof(Cloner).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)!;
        return types.Length == 0 ? method : method.MakeGenericMethod(types);
    }

    private static string Text(string? text) => text ?? "";

    private static T? Reference<T>(T? o) where T : EngineObject => o is null || o.Gone ? null : o.Twin as T ?? o;

    private static T[] Array<T>(T[]? from)
    {
        if (from is null || from.Length == 0) return [];
        var to = new T[from.Length];
        var clone = Element<T>.Clone;
        if (clone is null) from.CopyTo(to, 0);
        else
            for (int i = 0; i < from.Length; i++) to[i] = clone(from[i]);
        return to;
    }

    private static List<T> List<T>(List<T>? from)
    {
        if (from is null) return [];
        var clone = Element<T>.Clone;
        if (clone is null) return [.. from];
        var to = new List<T>(from.Count);
        foreach (var item in from) to.Add(clone(item));
        return to;
    }

    private static T? Record<T>(T? from) where T : class
    {
        if (from is null && HoldsItself(typeof(T))) return null; // an empty one would hold another without end
        var model = TypeModel.Of(typeof(T));
        var to = model.New<T>();
        model.CopyFields(from ?? to, to);
        return to;
    }

    private static T Struct<T>(T from) where T : struct
    {
        object to = default(T);
        object source = from;
        foreach (var field in TypeModel.Of(typeof(T)).Fields) field.Set(to, Boxed.Of(field.Type).Clone(field.Get(source)));
        return (T)to;
    }

    /// <summary>Whether a record holds one of its own kind, directly or through others.</summary>
    public static bool HoldsItself(Type type) => HoldsItself(type, type, []);

    private static bool HoldsItself(Type type, Type sought, HashSet<Type> seen)
    {
        foreach (var field in TypeModel.Of(type).Fields)
        {
            if (field.Type.IsValueType || !TypeModel.IsRecord(field.Type)) continue;
            if (field.Type == sought || seen.Add(field.Type) && HoldsItself(field.Type, sought, seen)) return true;
        }
        return false;
    }

    /// <summary>Copies values whose type is only known as the program runs. Calling a method by reflection would compile one more for each type.</summary>
    private abstract class Boxed
    {
        private static readonly ConcurrentDictionary<Type, Boxed> Known = [];

        public static Boxed Of(Type type) =>
            Known.GetOrAdd(type, static type => (Boxed)Activator.CreateInstance(typeof(Boxed<>).MakeGenericType(type))!);

        public abstract object? Clone(object? value);
    }

    private sealed class Boxed<T> : Boxed
    {
        public override object? Clone(object? value) => Element<T>.Clone is { } clone ? clone((T)value!) : value;
    }

    /// <summary>The copy of a list's elements; null where the elements are their own copies.</summary>
    private static class Element<T>
    {
        public static readonly Func<T, T>? Clone = Build();

        private static Func<T, T>? Build() => IsItsOwn(typeof(T)) ? null : MethodFor(typeof(T)).CreateDelegate<Func<T, T>>();
    }
}
