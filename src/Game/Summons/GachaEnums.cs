namespace VIDA;

public enum GachaCostType
{
    NONE = 0,
    COIN = 1,
    COIN_P = 2,
    GOLD = 3,
    TICKET = 4,
    FREE_COIN = 5,
    FREE_GOLD = 6,
    ITEM = 7,
    COIN_OR_ITEM = 8,
    ALL = 9,
}

/// <summary>The two summons that are always there, and to which the player's free summons apply.</summary>
public enum GachaCategory : byte
{
    NONE = 0,
    DEFAULT_RARE = 1,
    DEFAULT_NORMAL = 2,
}

public enum GachaTabCategory : byte
{
    NONE = 0,
    RARE = 1,
    ARTIFACT = 2,
    TICKET = 3,
    NORMAL = 4,
    SPECIAL = 5,
}

/// <summary>Whether the player chooses whom a summon features, and may choose again.</summary>
public enum GachaPickupSelectType : byte
{
    None = 0,
    Changeble = 1,
    UnChangeble = 2,
}
