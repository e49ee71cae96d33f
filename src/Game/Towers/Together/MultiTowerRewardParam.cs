namespace VIDA;

public class MultiTowerRewardItem
{
    public int round_st;
    public int round_ed;
    public RewardType type;
    public string itemname;
    public int num;

    public enum RewardType : byte { None, Item, Coin, Artifact, Award, Unit, Gold }

    /// <summary>As lists of gifts show it.</summary>
    public GiftRecieveItemData? AsGift => GiftRecieveItemData.Of(
        type switch { RewardType.Gold => RaidRewardType.Gold, RewardType.Coin => RaidRewardType.Coin, _ => RaidRewardType.Item }, itemname, num);

    public void Deserialize(JSON_MultiTowerRewardItem? json)
    {
        if (json == null) throw new InvalidJSONException();
        round_st = json.round_st;
        round_ed = json.round_ed;
        type = (RewardType)json.type;
        itemname = json.itemname;
        num = json.num;
    }
}

/// <summary>What a floor of the common tower gives, by how often it was cleared.</summary>
public class MultiTowerRewardParam
{
    public string iname;
    public MultiTowerRewardItem[]? mReward;

    public void Deserialize(JSON_MultiTowerRewardParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        iname = json.iname;
        MasterRows.ToArray(ref mReward, json.rewards, static (item, row) => item.Deserialize(row));
    }

    /// <summary>Rounds beyond the table get what its last one does.</summary>
    public List<MultiTowerRewardItem> GetReward(int round)
    {
        if (mReward is not { Length: > 0 }) return [];
        round = Math.Min(round, mReward.Max(static item => item.round_ed));
        return [.. mReward.Where(item => item.round_st <= round && round <= item.round_ed)];
    }
}

/// <summary>How far the player is in the common tower.</summary>
public class MultiTowerRoundParam
{
    /// <summary>The highest floor cleared.</summary>
    public int Now;

    /// <summary>How often each floor was cleared, from the first.</summary>
    public List<int> Round = [];
}
