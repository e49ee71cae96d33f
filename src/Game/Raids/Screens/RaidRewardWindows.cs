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

/// <summary>At home after a season: what their places have brought the player, or the guild.</summary>
public class RaidRewardList : GuildScreen
{
    public RaidRewardSelect mRewardType;

    /// <summary>For bosses beaten and others helped, or for the guild and each of its members.</summary>
    public RaidRewardListItem mListItem, mListItemAdd;

    /// <summary>Tells what an emblem is good for.</summary>
    public GameObject? GuildCaution;

    public enum RaidRewardSelect
    {
        Player = 0,
        Guild = 1,
    }

    protected override void Start()
    {
        var won = Player.mRaidRankRewardResult;
        var (first, second) = mRewardType == RaidRewardSelect.Player ? (won.Reward, won.RescueReward) : (won.GuildReward, won.GuildMemberReward);
        mListItem.CreateList(first);
        mListItemAdd.CreateList(second);
        GameUtility.SetGameObjectActive(GuildCaution, Master.GetRaidRewardList(first ?? "").Exists(static reward => reward.Type == RaidRewardType.GuildEmblem));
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
