namespace Engine;

/// <summary>Keeps what was used lately: when one half is full, the older half is forgotten.</summary>
internal sealed class RecentCache<TKey, TValue>(int size) where TKey : notnull
{
    private Dictionary<TKey, TValue> young = [], old = [];

    public bool TryGet(TKey key, out TValue value)
    {
        if (young.TryGetValue(key, out value!)) return true;
        if (!old.Remove(key, out value!)) return false;
        Add(key, value);
        return true;
    }

    public void Add(TKey key, TValue value)
    {
        if (young.Count >= size / 2)
        {
            (young, old) = (old, young);
            young.Clear();
        }
        young[key] = value;
    }

    public void Clear()
    {
        young.Clear();
        old.Clear();
    }
}
