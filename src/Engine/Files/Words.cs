using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Marks a stored text, or a list of them, that players read. It is written in English; whoever loads it gets it in the player's language.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class WordsAttribute : Attribute
{
    /// <summary>Whether players write it, too. What they wrote stays as it is, also where the game has a translation for the same words.</summary>
    public bool OrTyped { get; set; }
}

/// <summary>The player's language for words that stand in files as English. A translation is found by its English.</summary>
public static class Words
{
    private static readonly ConcurrentDictionary<Type, Marked[]> Fields = new();
    private static volatile IReadOnlyDictionary<string, string>? translations, forms, sayings;

    /// <summary>Chooses what everything loaded from now on says; nothing for English. Files are read on many threads, so a book that is in use never changes.</summary>
    /// <param name="others">The paths of pictures with words in them, and where those in this language lie.</param>
    /// <param name="people">The part of the book that players of the game's own say, where others may have typed something.</param>
    public static void Speak(IReadOnlyDictionary<string, string>? book, IReadOnlyDictionary<string, string>? others = null, IReadOnlyDictionary<string, string>? people = null)
    {
        if (ReferenceEquals(translations, book) && ReferenceEquals(forms, others)) return;
        (translations, forms, sayings) = (book, others, people);
        AssetTable.Reread(); // screens that somebody still holds speak the old one
    }

    /// <summary>The same in the player's language, or the English while nobody has translated it.</summary>
    public static string Of(string english) => Find(translations, english);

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
        if (translations is not null) Change(record, Of, static text => Find(sayings, text));
    }

    /// <summary>Shows each marked text of a record, and of all that it holds, to somebody who may change it.</summary>
    /// <param name="orTyped">The same for texts that players write, too.</param>
    public static void Change(object record, Func<string, string> change, Func<string, string>? orTyped = null)
    {
        foreach (var (field, isTyped) in Fields.GetOrAdd(record.GetType(), FieldsOf))
        {
            object? value = field.GetValue(record);
            if (value is string text) field.SetValue(record, isTyped && orTyped is not null ? orTyped(text) : change(text));
            else if (value is IEnumerable items) foreach (object item in items.Cast<object?>().OfType<object>()) Change(item, change, orTyped);
            else if (value is not null) Change(value, change, orTyped);
        }
    }

    private static string Find(IReadOnlyDictionary<string, string>? book, string english) => book is not null && book.TryGetValue(english, out string? said) ? said : english;

    // Only what has words somewhere inside: most tables have none.
    private static Marked[] FieldsOf(Type type) =>
        [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(static field => HasWords(field, [])).Select(static field => new Marked(field, field.GetCustomAttribute<WordsAttribute>()?.OrTyped == true))];

    private static bool HasWords(FieldInfo field, HashSet<Type> seen)
    {
        var type = field.FieldType;
        if (type == typeof(string)) return field.IsDefined(typeof(WordsAttribute));
        type = TypeModel.ElementOf(type) ?? type;
        return type.IsClass && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true && seen.Add(type) &&
            type.GetFields(BindingFlags.Instance | BindingFlags.Public).Any(inner => HasWords(inner, seen));
    }

    private readonly record struct Marked(FieldInfo Field, bool IsTyped);
}
