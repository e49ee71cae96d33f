/*
 * Describes what the server sends for limited and event shops: the offers, the answers to opening,
 * updating and buying, and the coins held. Each offer class hands its own cost to shared code
 * through GetCost. Only JSON_CoinNum acts on its data, when Apply is called.
 */
namespace VIDA;

// Limited shops and event shops are on lists of the server's. Their offers can name the item that pays for them.

public class JSON_LimitedShopItemListSet : Json_ShopOffer
{
    public LimitedCost? cost;
    public int discount;

    /// <summary>
    /// Callers see the base cost type; to read iname they have to cast the result to LimitedCost.
    /// </summary>
    public override Json_ShopItemCost? GetCost() => cost;

    public class LimitedCost : Json_ShopItemCost
    {
        public string? iname;
    }
}

public class Json_LimitedShopResponse
{
    public JSON_LimitedShopItemListSet[]? shopitems;
    public int relcnt;
    public int concept_count;
}

/// <summary>
/// Inherits the offers and counts of a plain opening and adds the money and items that go with an
/// update.
/// </summary>
public class Json_LimitedShopUpdateResponse : Json_LimitedShopResponse
{
    public Json_Currencies? currencies;
    public Json_Item[]? items;
}

public class Json_LimitedShopBuyResponse : Json_ShopPurchase
{
    public JSON_LimitedShopItemListSet[]? shopitems;
    public Json_MailInfo? mail_info;
}

/// <summary>
/// Unlike a limited offer, this one declares no discount of its own.
/// </summary>
public class JSON_EventShopItemListSet : Json_ShopOffer
{
    public Cost? cost;

    public override Json_ShopItemCost? GetCost() => cost;

    public class Cost : Json_ShopItemCost
    {
        public string? iname;
    }
}

public class Json_EventShopResponse
{
    public JSON_EventShopItemListSet[]? shopitems;
    public int relcnt;
    public int concept_count;
}

public class Json_EventShopUpdateResponse : Json_EventShopResponse
{
    public Json_Currencies? currencies;
    public Json_Item[]? items;
}

public class Json_EventShopBuyResponse : Json_ShopPurchase
{
    public JSON_EventShopItemListSet[]? shopitems;
    public Json_MailInfo? mail_info;
}

/// <summary>The event coins that the player holds, and until when the summons' coin is good.</summary>
public class JSON_CoinNum
{
    public Json_Item[]? item;
    public JSON_NewCoin? newcoin;

    /// <summary>
    /// Either half may be missing: no items, or an empty list, leaves the player's items alone, and
    /// no newcoin keeps the earlier period.
    /// </summary>
    public void Apply()
    {
        if (item is { Length: > 0 }) GameManager.Instance.Player.Deserialize(item);
        if (newcoin != null) GlobalVars.NewSummonCoinInfo = new GlobalVars.SummonCoinInfo { Period = newcoin.period };
    }

    public class JSON_NewCoin
    {
        public long period;
    }
}
