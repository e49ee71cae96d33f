/*
 * RaidReward casts item_type straight to these numbers, so they must keep their values.
 */
namespace VIDA;

public enum RaidRewardType
{
    Item = 0,
    Gold = 1,
    Coin = 2,
    Award = 3,
    Unit = 4,
    ConceptCard = 5,
    Artifact = 6,
    GuildEmblem = 7,
}
