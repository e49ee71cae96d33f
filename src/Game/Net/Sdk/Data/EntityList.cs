/*
 * Shows a sorted list that its owner goes on changing, so Count and look-ups follow each change at
 * once. Indexer, TryGetValue, CopyTo and enumeration all hand out entities through Copy. Look-ups
 * by item compare only pk, so a copy is found as well as the stored entity.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Vrn.Network.Data;

/// <summary>Entities by key, for reading. Everything handed out is a copy; changes to the list do nothing.</summary>
public sealed class EntityList<T>(SortedList<string, T> entityList) : IList<T> where T : class, IEntity
{
    public int Count => entityList.Count;
    public bool IsReadOnly => true;

    public T this[int index]
    {
        get => Copy(entityList.GetValueAtIndex(index));
        set => throw new NotSupportedException();
    }

    public bool ContainsKey(string key) => entityList.ContainsKey(key);
    public bool Contains(T item) => ContainsKey(item.pk);
    public int IndexOf(T item) => entityList.IndexOfKey(item.pk);

    public bool TryGetValue(string key, [NotNullWhen(true)] out T? value)
    {
        value = entityList.TryGetValue(key, out var found) ? Copy(found) : null;
        return value is not null;
    }

    public void CopyTo(T[] array, int index)
    {
        ArgumentNullException.ThrowIfNull(array);
        ArgumentOutOfRangeException.ThrowIfNegative(index);
        // Room is checked before the first write: length 5 from index 3 leaves 2 places, so 3
        // entities throw and the array stays as it was.
        if (array.Length - index < Count) throw new ArithmeticException();
        foreach (var entity in this) array[index++] = entity;
    }

    public void Add(T item)
    {
    }

    public void Insert(int index, T item)
    {
    }

    public void RemoveAt(int index)
    {
    }

    public void Clear()
    {
    }

    public bool Remove(T item) => false;

    public IEnumerator<T> GetEnumerator() => entityList.Values.Select(Copy).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// ResolveRefs runs on the clone, not on the stored entity.
    /// </summary>
    private static T Copy(T entity)
    {
        var copy = (T)entity.Clone();
        copy.ResolveRefs();
        return copy;
    }
}
