/*
 * Extends lists with random picks, reordering in place, counting and copying; no call keeps state
 * for the next. Where chance is involved, a caller can hand in its own Random, so that a seeded
 * one gives repeatable results. Items are compared through Equals, so null items are allowed.
 */
namespace VIDA;

/// <summary>Picks, copies and counts elements of lists.</summary>
public static partial class IListExtensions
{
    /// <summary>
    /// Needs at least one element: for an empty list Next(0) returns 0, and reading index 0 throws.
    /// </summary>
    public static T GetRandElementInList<T>(this IList<T> list, Random? random = null) => list[(random ?? Random.Shared).Next(list.Count)];

    public static T? GetRandElementInListAndRemoveRandElement<T>(this IList<T> list, Random? random = null)
    {
        // For a value type default is a real value, so with ints an empty list and a drawn 0 look
        // alike.
        if (list.Count == 0) return default;
        int index = (random ?? Random.Shared).Next(list.Count);
        var element = list[index];
        list.RemoveAt(index);
        return element;
    }

    public static void Shuffle<T>(this IList<T> list, Random? random = null)
    {
        random ??= Random.Shared;
        // Fisher-Yates from the end: with n = 4, k is 0 to 3 and the pick goes to index 3, which
        // later rounds leave alone. k may equal n - 1, so an element can also stay in place.
        for (int n = list.Count; n > 1; n--)
        {
            int k = random.Next(n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }

    public static void Swap<T>(this IList<T>? list, int firstIndex, int secondIndex)
    {
        if (list is null) throw new Exception("empty list");
        // Comes before the range checks, so equal indices return quietly even when they lie
        // outside the list.
        if (firstIndex == secondIndex) return;
        if (firstIndex < 0 || firstIndex >= list.Count) throw new Exception($"first index OutOfBounds: {firstIndex}{list.ListToString()}");
        if (secondIndex < 0 || secondIndex >= list.Count) throw new Exception($"second index OutOfBounds: {secondIndex}{list.ListToString()}");
        (list[firstIndex], list[secondIndex]) = (list[secondIndex], list[firstIndex]);
    }

    public static int NumberOf<T>(this IList<T> list, Predicate<T> predicate) => list.Count(e => predicate(e));

    public static int NumberOf<T>(this IList<T> list, T item) => list.Count(e => Equals(item, e));

    public static void Clear<T>(this T[] array) => Array.Clear(array);

    public static List<T> ShallowCopy<T>(this IList<T> list) => [.. list];

    public static List<T> ShallowCopyIgnoring<T>(this IList<T> list, T item) => [.. list.Where(e => !Equals(item, e))];

    public static List<T> Clone<T>(this IList<T> list) where T : ICloneable => [.. list.Select(e => (T)e.Clone())];

    public static List<Vector3> DeepCopyWorldPositionsFromTransformList(this IList<Transform> list) => [.. list.Select(t => t.Position)];

    public static List<Vector3>? DeepCopyVector3List(this IList<Vector3> list) => CopyOrNull(list);
    public static List<string>? DeepCopyStringList(this IList<string> list) => CopyOrNull(list);
    public static List<int>? DeepCopyIntList(this IList<int> list) => CopyOrNull(list);

    public static float AddedTotal(this IList<float> list) => list.Sum();
    public static int AddedTotal(this IList<int> list) => list.Sum();

    /// <summary>
    /// An empty source gives null instead of an empty list, so callers of the three copies above
    /// must test for it.
    /// </summary>
    private static List<T>? CopyOrNull<T>(IList<T> list) => list.Count == 0 ? null : [.. list];
}
