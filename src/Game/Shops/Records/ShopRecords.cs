namespace VIDA;

/// <summary>What an offer says in every kind of shop.</summary>
public abstract class Json_ShopOffer
{
    public int id;
    public int sold;
    public Json_ShopItemDesc? item;
    public Json_ShopItemDesc[]? children;
    public int isreset;
    public long start;
    public long end;

    public abstract Json_ShopItemCost? GetCost();
}

public class Json_ShopItem : Json_ShopOffer
{
    public Json_ShopItemCost? cost;
    public int discount;

    public override Json_ShopItemCost? GetCost() => cost;
}

public class Json_ShopItemDesc
{
    public string iname;
    public int num;
    public string itype;
    public int maxnum;
    public int boughtnum;
    public int step;
    public int has_count;
    public string? buy;

    public bool IsItem => itype == "item";
    public bool IsArtifact => itype == "artifact";
    public bool IsConceptCard => itype == "concept_card";
}

public class Json_ShopItemCost
{
    public string type;
    public int value;

    /// <summary>What it costs when the present lot is gone, if that is more.</summary>
    public int next;
}

public class Json_ShopBuyConceptCard
{
    public string iname;
    public int num;
    public string? get_unit;

    public bool IsGetConceptCardUnit => !string.IsNullOrEmpty(get_unit);
}

/// <summary>What a shop says about itself. It travels as a JSON text inside a text.</summary>
public class Json_ShopMsgResponse
{
    public string? banner;
    public string? update;
    public string? costiname;
    public int hide;
}

public class Json_ShopResponse
{
    public Json_ShopItem[]? shopitems;
    public int relcnt;
    public string? msg;
    public int concept_count;
}

public class Json_ShopUpdateResponse
{
    public Json_Currencies? currencies;
    public Json_ShopItem[]? shopitems;
    public int relcnt;
    public int concept_count;
}

/// <summary>What a purchase changes for the player, in every kind of shop.</summary>
public abstract class Json_ShopPurchase
{
    public Json_Currencies? currencies;
    public Json_Item[]? items;
    public Json_ShopBuyConceptCard[]? cards;
    public Json_Unit[]? units;
    public int concept_count;
    public JSON_TrophyProgress[]? trophyprogs;
    public JSON_TrophyProgress[]? bingoprogs;
    public Json_Item[]? runes;
    public int rune_storage_used;

    /// <summary>Artifacts that came with it, so that they are there without signing in again.</summary>
    public Json_Artifact[]? artifacts;
}

public class Json_ShopBuyResponse : Json_ShopPurchase
{
    public Json_ShopItem[]? shopitems;
}

/// <summary>All that may turn up in a shop, shelf by shelf.</summary>
public class Json_ShopLineup
{
    public Json_ShopLineupItem[]? shopitems;
}

public class Json_ShopLineupItem
{
    public string gtid;
    public Json_ShopLineupItemDetail?[]? items;
}

public class Json_ShopLineupItemDetail
{
    public string iname;
    public string itype;

    public EShopItemType GetShopItemTypeWithIType() => ShopData.String2ShopItemType(itype);
}

public partial class JSON_ShopListArray
{
    public Shops[]? shops;
    public Json_LimitedShopResponse? first_shop_info;
}
