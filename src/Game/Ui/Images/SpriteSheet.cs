namespace VIDA;

/// <summary>Sprites by name.</summary>
public partial class SpriteSheet : DataAsset
{
    public Item[] Items = [];

    /// <summary>The items changed since the last look-up.</summary>
    [NonSerialized] public bool Dirty = true;

    [NonSerialized] private Dictionary<string, Sprite> byName = [];

    [Serializable]
    public struct Item
    {
        public string n;
        public Sprite s;
    }

    /// <summary>The first one of that name.</summary>
    public Sprite? GetSprite(string name)
    {
        if (Dirty) RecalcHashCodes();
        return byName.GetValueOrDefault(name);
    }

    /// <summary>For whoever changed the items of a sheet in use.</summary>
    public void RecalcHashCodes()
    {
        byName = [];
        foreach (var item in Items) byName.TryAdd(item.n, item.s);
        Dirty = false;
    }
}
