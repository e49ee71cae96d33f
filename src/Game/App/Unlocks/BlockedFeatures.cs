namespace VIDA;

/// <summary>Features that the server can switch off, by these names.</summary>
public enum BlockedFeatures
{
    RANK_MATCH = 0,
    VS_FRIEND = 1,
    MULTIPLAY = 2,
    ARENA = 3,
    TOWER = 4,
    DRAFT_MATCH = 5,
    KARMA_DUNGEON = 6,
    SUMMON = 7,
    SHOP = 8,
}
