/*
 * Writes and reads sequences of strings whose contents are dropped on the wire, so that only null,
 * or the number of elements, survives. Write puts an empty map in the place of each string, and
 * Read steps over as many blanks as the array header announces. A sequence that went through both
 * has its old length, but holds only nulls.
 */
using MessagePack;

namespace VIDA.Formatters;

/// <summary>Sequences of texts of which only the length travels: every element is an empty map.</summary>
internal static class BlankItems
{
    /// <summary>
    /// Null is written as nil and stays distinct from an empty collection, which becomes an array
    /// header of 0. For example, two strings "a" and "b" give an array header of 2 and two empty
    /// maps, the bytes 92 80 80.
    /// </summary>
    public static void Write(ref MessagePackWriter writer, IReadOnlyCollection<string>? items)
    {
        if (items is null)
        {
            writer.WriteNil();
            return;
        }
        writer.WriteArrayHeader(items.Count);
        for (int i = 0; i < items.Count; i++) writer.WriteMapHeader(0);
    }

    /// <summary>
    /// T must be string[] or a type that List&lt;string&gt; can be cast to, such as
    /// IReadOnlyList&lt;string&gt;; another type compiles but fails at the cast. The nil check has
    /// to come first, because ReadArrayHeader does not accept nil.
    /// </summary>
    public static T? Read<T>(ref MessagePackReader reader) where T : class
    {
        if (reader.TryReadNil()) return null;
        string?[] items = new string?[reader.ReadArrayHeader()];
        // Nothing is stored in the array, so its elements keep their initial null; the loop only
        // moves the reader past them, so that whatever follows is read from the right place.
        for (int i = 0; i < items.Length; i++) WireReader.SkipBlank(ref reader);
        // The detour through object is needed because the compiler knows no conversion from an
        // array or list to an open T.
        return typeof(T) == typeof(string[]) ? (T)(object)items : (T)(object)new List<string?>(items);
    }
}
