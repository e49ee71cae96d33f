namespace VIDA;

/// <summary>A card with a stamp for each kind of boss that the player has helped others to beat. A full one pays.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input, 1)]
public class RaidStampRallyWindow : GuildScreen<RaidStampRallyWindow>
{
    public const int PIN_INPUT_INIT = 1;

    public RaidStamp mRaidIconTemplate;
    public GameObject mRaidRewardIconTemplate;
    public Button mRewardButton;
    public Label mRoundText;

    private ReqRaidBeatList.Response mRaidBeatListData = new();

    public void SetParam(ReqRaidBeatList.Response beaten) => mRaidBeatListData = beaten;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_INPUT_INIT || RaidManager.Instance is not { } raid || Master.GetRaidPeriod(raid.RaidPeriodId) is not { } period) return;
        List<RaidBossParam> bosses = [.. Master.GetRaidBossAll(period.Id).DistinctBy(static boss => boss.StampIndex)];
        int[] stamps = mRaidBeatListData.beat_stamp_index ?? [];
        mRaidIconTemplate.Repeat(bosses, (stamp, boss) =>
        {
            DataSource.Bind(stamp.GameObject, Master.GetUnitParam(boss.UnitIName));
            stamp.Dead.SetActive(stamps.Contains(boss.StampIndex));
        });
        string? reached = Master.GetRaidCompleteReward(period.CompleteRewardId)?.Rewards.Where(step => step.Round <= mRaidBeatListData.round).MaxBy(static step => step.Round)?.RewardId;
        var rewards = Master.GetRaidRewardList(reached ?? "");
        mRaidRewardIconTemplate.ShowRewards(rewards.Select(static reward => (reward.Type, reward.IName, reward.Num)));
        mRewardButton.Interactable = rewards.Count > 0 && bosses.TrueForAll(boss => stamps.Contains(boss.StampIndex));
        GameUtility.SetText(mRoundText, LocalizedText.Get("sys.RAID_STAMP_ROUND", mRaidBeatListData.round));
    }
}

/// <summary>A boss on the card, with the stamp over it once it is beaten.</summary>
public class RaidStamp : Component
{
    public GameObject Dead;
}
