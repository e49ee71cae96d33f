using System.Collections;

namespace Content.Checks;

/// <summary>All texts in the stored fields of an object, those of its records and lists included.</summary>
internal static class StoredTexts
{
    public static IEnumerable<string> Of(object holder) =>
        TypeModel.Of(holder.GetType()).Fields.SelectMany(field => In(field.Get(holder)));

    private static IEnumerable<string> In(object? value) => value switch
    {
        string text => [text],
        null or EngineObject => [],
        IList list => list.Cast<object?>().SelectMany(In),
        _ when TypeModel.IsRecord(value.GetType()) => Of(value),
        _ => [],
    };
}
