namespace VIDA;

public enum RewardType
{
    Item = 0,
    Gold = 1,
    Coin = 2,
    Artifact = 3,
    Unit = 4,
    Award = 5,
    ConceptCard = 6,
    Nothing = 100,
}

public static class RewardTypes
{
    /// <summary>The same kind as raids, guilds and duels count them; their tables have other numbers.</summary>
    public static RaidRewardType AsRaidReward(this RewardType type) => type switch
    {
        RewardType.Gold => RaidRewardType.Gold,
        RewardType.Coin => RaidRewardType.Coin,
        RewardType.Artifact => RaidRewardType.Artifact,
        RewardType.Unit => RaidRewardType.Unit,
        RewardType.Award => RaidRewardType.Award,
        RewardType.ConceptCard => RaidRewardType.ConceptCard,
        _ => RaidRewardType.Item,
    };

    /// <summary>The bonuses of matches count as far as artifacts and units, by the same numbers.</summary>
    public static RewardType AsReward(this VERSUS_REWARD_TYPE type) => (RewardType)type;

    public static RewardType AsReward(this VERSUS_ITEM_TYPE type) => type switch
    {
        VERSUS_ITEM_TYPE.gold => RewardType.Gold,
        VERSUS_ITEM_TYPE.coin => RewardType.Coin,
        VERSUS_ITEM_TYPE.artifact => RewardType.Artifact,
        VERSUS_ITEM_TYPE.unit => RewardType.Unit,
        VERSUS_ITEM_TYPE.award => RewardType.Award,
        _ => RewardType.Item,
    };
}
