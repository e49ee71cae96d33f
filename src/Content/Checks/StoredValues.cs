using System.Collections;

namespace Content.Checks;

/// <summary>Finds all values of one kind in the stored fields of an object, those of its records and lists included.</summary>
internal static class StoredValues
{
    public static IEnumerable<T> Of<T>(object holder) =>
        TypeModel.Of(holder.GetType()).Fields.SelectMany(field => In<T>(field.Get(holder)));

    private static IEnumerable<T> In<T>(object? value)
    {
        if (value is T found) yield return found;
        var inner = value switch
        {
            null or string or EngineObject => [],
            IList list => list.Cast<object?>().SelectMany(In<T>),
            _ when TypeModel.IsRecord(value.GetType()) => Of<T>(value),
            _ => [],
        };
        foreach (var item in inner) yield return item;
    }
}
