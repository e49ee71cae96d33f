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

/// <summary>At home after a season: the places that the player and the guild took, and what they bring.</summary>
public class RaidRewardList : GuildScreen
{
    public GameObject mListItem, mGuild;

    protected override void Start()
    {
        var result = Player.mRaidRankRewardResult;
        mGuild.SetActive(result.Guild is not null);
        string?[] sets = [result.Reward, result.RescueReward, result.GuildReward, result.GuildMemberReward];
        mListItem.ShowRewards(sets.Where(static set => !string.IsNullOrEmpty(set)).SelectMany(static set => Master.GetRaidRewardList(set!)).Select(static reward => (reward.Type, reward.IName, reward.Num)));
        UpdateWidgets();
    }
}
