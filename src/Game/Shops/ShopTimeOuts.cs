namespace VIDA;

/// <summary>An offer of whose end the player has been warned.</summary>
[Serializable]
public class ShopTimeOutItemInfo(string shopId, int itemId, long end)
{
    public string ShopId = shopId;
    public int ItemId = itemId;
    public long End = end;

    public ShopTimeOutItemInfo() : this("", 0, 0)
    {
    }
}

[Serializable]
public class ShopTimeOutItemInfoArray(ShopTimeOutItemInfo[]? infos)
{
    public ShopTimeOutItemInfo[]? Infos = infos;

    public ShopTimeOutItemInfoArray() : this(null)
    {
    }
}

/// <summary>Remembers warnings on the device, so that each end of an offer is told once.</summary>
internal static class ShopTimeOuts
{
    /// <summary>Those of the offers that are news; from now on they aren't.</summary>
    public static List<ShopItem> Announce(string key, string shop, IEnumerable<ShopItem> ending)
    {
        var known = Read(key);
        List<ShopItem> news = [];
        List<ShopTimeOutItemInfo> added = [];
        foreach (var offer in ending)
        {
            var told = Array.Find(known, info => info.ShopId == shop && info.ItemId == offer.id);
            if (told?.End >= offer.end) continue;
            if (told == null) added.Add(new(shop, offer.id, offer.end));
            else told.End = offer.end;
            news.Add(offer);
        }
        if (news.Count > 0) Write(key, [.. added, .. known]);
        return news;
    }

    /// <summary>Forgets the shops that are listed no more.</summary>
    public static void Prune(string key, JSON_ShopListArray.Shops[]? shops)
    {
        if (shops is not { Length: > 0 }) Write(key, null);
        else if (PlayerPrefsUtility.HasKey(key)) Write(key, Array.FindAll(Read(key), info => Array.Exists(shops, shop => shop.gname == info.ShopId)));
    }

    private static ShopTimeOutItemInfo[] Read(string key) => PlayerPrefsUtility.GetRecord<ShopTimeOutItemInfoArray>(key)?.Infos ?? [];

    private static void Write(string key, ShopTimeOutItemInfo[]? infos) => PlayerPrefsUtility.SetString(key, RecordJson.Write(new ShopTimeOutItemInfoArray(infos)));
}
