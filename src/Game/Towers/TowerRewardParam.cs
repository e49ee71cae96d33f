namespace VIDA;

public class TowerRewardItem
{
    public string iname;
    public int num;
    public RewardType type;
    public bool visible;

    /// <summary>Set by the screens for an artifact of which the player has no other.</summary>
    public bool is_new;

    public enum RewardType : byte { Item, Gold, Coin, ArenaCoin, MultiCoin, KakeraCoin, Artifact }

    /// <summary>Lists pass over it. Gold is shown with the quest instead.</summary>
    public bool IsDisableReward => !visible || type == RewardType.Gold;

    public GiftRecieveItemData? AsGift => type switch
    {
        RewardType.Gold => GiftRecieveItemData.Of(RaidRewardType.Gold, null, num),
        RewardType.Coin => GiftRecieveItemData.Of(RaidRewardType.Coin, null, num),
        RewardType.ArenaCoin => new("", GiftTypes.ArenaCoin, 0, num),
        RewardType.MultiCoin => new("", GiftTypes.MultiCoin, 0, num),
        RewardType.KakeraCoin => new("", GiftTypes.KakeraCoin, 0, num),
        _ => GiftRecieveItemData.Of(RaidRewardType.Item, iname, num),
    };

    public void Deserialize(JSON_TowerRewardItem? json)
    {
        if (json == null) throw new InvalidJSONException();
        iname = json.iname;
        num = json.num;
        type = (RewardType)json.type;
        visible = json.visible == 1;
    }
}

/// <summary>What a floor gives on the first climb.</summary>
public class TowerRewardParam
{
    public string iname;
    protected List<TowerRewardItem>? mTowerRewardItems;

    public void Deserialize(JSON_TowerRewardParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        Read(json.iname, json.rewards);
    }

    public virtual List<TowerRewardItem>? GetTowerRewardItem() => mTowerRewardItems;

    protected void Read(string id, JSON_TowerRewardItem[]? rewards)
    {
        iname = id;
        if (rewards != null) mTowerRewardItems = [.. MasterRows.Each(rewards, static (TowerRewardItem item, JSON_TowerRewardItem row) => item.Deserialize(row))];
    }
}

/// <summary>What a floor gives on later climbs.</summary>
public class TowerRoundRewardParam : TowerRewardParam
{
    private List<byte> mRoundList = [];

    public void Deserialize(JSON_TowerRoundRewardParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        Read(json.iname, json.rewards);
        mRoundList = [.. (json.rewards ?? []).Select(static reward => reward.round_num)];
    }

    public override List<TowerRewardItem> GetTowerRewardItem() => GetTowerRewardItem(GameManager.Instance.TowerResuponse.round);

    /// <summary>Entries count from their round on, until those of a later round take over.</summary>
    public List<TowerRewardItem> GetTowerRewardItem(int round)
    {
        int reached = mRoundList.Where(from => from <= round).Select(static from => (int)from).DefaultIfEmpty(-1).Max();
        return [.. (mTowerRewardItems ?? []).Where((_, index) => mRoundList[index] == reached)];
    }
}
