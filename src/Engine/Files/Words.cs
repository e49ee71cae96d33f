using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Marks a stored text, or a list of them, that players read. It is written in English; whoever loads it gets it in the player's language.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class WordsAttribute : Attribute;

/// <summary>The player's language for words that stand in files as English. A translation is found by its English.</summary>
public static class Words
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Fields = new();
    private static volatile IReadOnlyDictionary<string, string>? translations, forms;

    /// <summary>Chooses what everything loaded from now on says; nothing for English. Files are read on many threads, so a book that is in use never changes.</summary>
    /// <param name="others">The paths of pictures with words in them, and where those in this language lie.</param>
    public static void Speak(IReadOnlyDictionary<string, string>? book, IReadOnlyDictionary<string, string>? others = null)
    {
        if (ReferenceEquals(translations, book) && ReferenceEquals(forms, others)) return;
        (translations, forms) = (book, others);
        AssetTable.Reread(); // screens that somebody still holds speak the old one
    }

    /// <summary>The same in the player's language, or the English while nobody has translated it.</summary>
    public static string Of(string english) => translations is { } book && book.TryGetValue(english, out string? said) ? said : english;

    /// <summary>Where the form of an asset lies that the player can read.</summary>
    internal static string FormOf(string path) => forms is { } known && known.TryGetValue(path, out string? form) ? form : path;

    /// <summary>The same for what a marked field holds.</summary>
    internal static object? Translated(object? value)
    {
        if (translations is null) return value;
        if (value is string text) return Of(text);
        if (value is IList<string> list)
            for (int i = 0; i < list.Count; i++) list[i] = Of(list[i]);
        return value;
    }

    /// <summary>Puts a record's marked words, and those of all that it holds, into the player's language.</summary>
    public static void Translate(object record)
    {
        if (translations is not null) Change(record, Of);
    }

    /// <summary>Shows each marked text of a record, and of all that it holds, to somebody who may change it.</summary>
    public static void Change(object record, Func<string, string> change)
    {
        foreach (var field in Fields.GetOrAdd(record.GetType(), FieldsOf))
        {
            object? value = field.GetValue(record);
            if (value is string text) field.SetValue(record, change(text));
            else if (value is IEnumerable items) foreach (object item in items.Cast<object?>().OfType<object>()) Change(item, change);
            else if (value is not null) Change(value, change);
        }
    }

    // Only what has words somewhere inside: most tables have none.
    private static FieldInfo[] FieldsOf(Type type) => [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(static field => HasWords(field, []))];

    private static bool HasWords(FieldInfo field, HashSet<Type> seen)
    {
        var type = field.FieldType;
        if (type == typeof(string)) return field.IsDefined(typeof(WordsAttribute));
        type = TypeModel.ElementOf(type) ?? type;
        return type.IsClass && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true && seen.Add(type) &&
            type.GetFields(BindingFlags.Instance | BindingFlags.Public).Any(inner => HasWords(inner, seen));
    }
}
