namespace VIDA;

/// <summary>Tells of the oldest set of rewards that the player has not seen yet, or of all that wait, kind by kind.</summary>
public class RaidRewardReceiveWindow : GuildScreen
{
    public bool mRewardAllDraw;
    public Label mTitleText, mMessageText;

    /// <summary>For a single set.</summary>
    public GameObject mRewardItem;

    /// <summary>For all of them.</summary>
    public RaidRewardListItem mBeatReward, mRatioReward, mAmountReward;

    protected override void Start()
    {
        if (mRewardAllDraw) ShowAll();
        else if (RaidManager.Instance?.GetRaidRewards() is { } won) Show(won);
    }

    private void Show(RaidRewardData won)
    {
        mRewardItem.ShowRewards(won.Rewards);
        Title("RECEIVE_WINDOW_" + won.Kind switch
        {
            RaidRewardKind.Beat => "BEAT",
            RaidRewardKind.DamageRatio => "DAMAGE_RATIO",
            RaidRewardKind.DamageAmount => "DAMAGE_AMOUNT",
            RaidRewardKind.AreaClear => "AREA_CLEAR",
            _ => "COMPLETE",
        });
    }

    private void ShowAll()
    {
        foreach (var section in new[] { mBeatReward, mRatioReward, mAmountReward }) section.GameObject.SetActive(false);
        while (RaidManager.Instance?.GetRaidRewards() is { } won)
            (won.Kind switch { RaidRewardKind.DamageRatio => mRatioReward, RaidRewardKind.DamageAmount => mAmountReward, _ => mBeatReward }).CreateList(won.Rewards);
        Title("ALLRECEIVE_WINDOW");
    }

    private void Title(string key)
    {
        GameUtility.SetText(mTitleText, LocalizedText.Get($"sys.RAID_REWARD_{key}_TITLE"));
        GameUtility.SetText(mMessageText, LocalizedText.Get($"sys.RAID_REWARD_{key}_MESSAGE"));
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

/// <summary>All rewards of one kind; hidden when there are none.</summary>
public class RaidRewardListItem : Component
{
    public GameObject RewardList;

    /// <summary>Answers whether there is anything to show.</summary>
    public bool CreateList(params string?[] sets)
    {
        var rewards = sets.SelectMany(static set => GameManager.Instance.MasterParam.GetRaidRewardList(set ?? "")).ToList();
        GameObject.SetActive(rewards.Count > 0);
        RewardList.ShowRewards(rewards.Select(static reward => (reward.Type, reward.IName, reward.Num)));
        return rewards.Count > 0;
    }

    /// <summary>The same for what the player has just been given.</summary>
    public void CreateList(Json_Gift[] gifts)
    {
        GameObject.SetActive(gifts.Length > 0);
        RewardList.ShowRewards(gifts);
    }
}
