namespace VIDA;

public static partial class SortUtility
{
    /// <summary>Sorts a list and leaves equal elements in their order.</summary>
    public static void StableSort<T>(List<T> list, Comparison<T> comparison)
    {
        T[] sorted = [.. list.Order(Comparer<T>.Create(comparison))];
        for (int i = 0; i < sorted.Length; i++) list[i] = sorted[i];
    }
}
