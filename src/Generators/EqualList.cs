using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;

namespace Generators;

/// <summary>A list that is equal to another with equal items, so that the compiler can tell what didn't change.</summary>
internal sealed class EqualList<T>(IEnumerable<T> items) : IReadOnlyList<T>, IEquatable<EqualList<T>> where T : IEquatable<T>
{
    private readonly T[] items = [.. items];

    public int Count => items.Length;
    public T this[int index] => items[index];

    public bool Equals(EqualList<T>? other) => other is not null && items.SequenceEqual(other.items);
    public override bool Equals(object? other) => Equals(other as EqualList<T>);
    public override int GetHashCode() => items.Aggregate(items.Length, (hash, item) => unchecked(hash * 31 + item.GetHashCode()));

    public IEnumerator<T> GetEnumerator() => ((IEnumerable<T>)items).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();
}
