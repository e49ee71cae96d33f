/*
 * Wraps a Dictionary and adds AddSafe, which MasterRows and QuestRows use to fill tables whose
 * rows may repeat a key.
 */
using System.Diagnostics.CodeAnalysis;

namespace VIDA;

/// <summary>A table by key in which the first record of a key wins.</summary>
public class ParamDictionary<TKey, TValue>(int capacity) where TKey : notnull
{
    private readonly Dictionary<TKey, TValue> m_Dictionary = new(capacity);

    public ParamDictionary() : this(0)
    {
    }

    public int Count => m_Dictionary.Count;
    public Dictionary<TKey, TValue>.KeyCollection Keys => m_Dictionary.Keys;
    public Dictionary<TKey, TValue>.ValueCollection Values => m_Dictionary.Values;

    public TValue this[TKey key]
    {
        // Throws KeyNotFoundException for an unknown key; use TryGetValue where a miss is normal.
        get => m_Dictionary[key];
        // Replaces an existing record, so here the last one wins.
        set => m_Dictionary[key] = value;
    }

    /// <summary>
    /// A repeated key is dropped without a sign: of the keys a, b, a, the third record is lost.
    /// </summary>
    public void AddSafe(TKey key, TValue value) => m_Dictionary.TryAdd(key, value);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => m_Dictionary.TryGetValue(key, out value);

    public bool ContainsKey(TKey key) => m_Dictionary.ContainsKey(key);

    public bool ContainsValue(TValue value) => m_Dictionary.ContainsValue(value);

    public void Clear() => m_Dictionary.Clear();
}
