namespace VIDA;

/// <summary>Tells of the oldest set of rewards that the player has not seen yet.</summary>
public class RaidRewardReceiveWindow : GuildScreen
{
    public Label mTitleText, mMessageText;
    public GameObject mRewardItem;

    protected override void Start()
    {
        if (RaidManager.Instance?.GetRaidRewards() is not { } won) return;
        string key = "sys.RAID_REWARD_RECEIVE_WINDOW_" + won.Kind switch
        {
            RaidRewardKind.Beat => "BEAT",
            RaidRewardKind.DamageRatio => "DAMAGE_RATIO",
            RaidRewardKind.DamageAmount => "DAMAGE_AMOUNT",
            RaidRewardKind.AreaClear => "AREA_CLEAR",
            _ => "COMPLETE",
        };
        GameUtility.SetText(mTitleText, LocalizedText.Get(key + "_TITLE"));
        GameUtility.SetText(mMessageText, LocalizedText.Get(key + "_MESSAGE"));
        mRewardItem.ShowRewards(won.Rewards.Select(static gift =>
            gift.gold > 0 ? (RaidRewardType.Gold, "", gift.gold) : gift.coin > 0 ? (RaidRewardType.Coin, "", gift.coin) : (RaidRewardType.Item, gift.iname, gift.num)));
    }
}

/// <summary>At home after a season: the places that the player and the guild took, and what each of them brings.</summary>
public class RaidRewardList : GuildScreen
{
    /// <summary>For bosses beaten, and for others helped.</summary>
    public RaidRewardListItem mListItem, mListItemAdd;

    /// <summary>What the guild gets, and what each of its members does.</summary>
    public RaidRewardListItem mGuildListItem, mGuildListItemAdd;
    public GameObject mGuild;

    /// <summary>Tells what an emblem is good for.</summary>
    public GameObject GuildCaution;

    protected override void Start()
    {
        var result = Player.mRaidRankRewardResult;
        mGuild.SetActive(result.Guild is not null);
        mListItem.CreateList(result.Reward);
        mListItemAdd.CreateList(result.RescueReward);
        mGuildListItem.CreateList(result.GuildReward);
        mGuildListItemAdd.CreateList(result.GuildMemberReward);
        GuildCaution.SetActive(Master.GetRaidRewardList(result.GuildReward ?? "").Exists(static reward => reward.Type == RaidRewardType.GuildEmblem));
        UpdateWidgets();
    }
}

/// <summary>A set of rewards; hidden when it is empty.</summary>
public class RaidRewardListItem : Component
{
    public GameObject RewardList;

    public void CreateList(string? set)
    {
        var rewards = GameManager.Instance.MasterParam.GetRaidRewardList(set ?? "");
        GameObject.SetActive(rewards.Count > 0);
        RewardList.ShowRewards(rewards.Select(static reward => (reward.Type, reward.IName, reward.Num)));
    }
}
