namespace VIDA;

/// <summary>Who did how much to one boss in one lap, and what each place brings.</summary>
[Pin(PIN_INPUT_SELECT_BOSSRANKING, "BOSSランキング画面選択", PinTypes.Input, 10)]
[Pin(PIN_INPUT_SELECT_REWARDLIST, "報酬一覧画面選択", PinTypes.Input, 11)]
[Pin(PIN_OUTPUT_REQBOSSLIST, "BOSSリスト追加読み込み", PinTypes.Output, 100)]
public class GuildRaidBossDmgRankingBoss : GuildRaidPagedScreen
{
    public const int PIN_INPUT_SELECT_BOSSRANKING = 10, PIN_INPUT_SELECT_REWARDLIST = 11, PIN_OUTPUT_REQBOSSLIST = 100;

    public GameObject mRankingTemplate, mRewardTemplate, mRankingView, mRewardView;
    public Label mTitle;

    private SelectType mSelectType;

    private enum SelectType { Ranking, Reward }

    protected override int? NextPagePin => mSelectType == SelectType.Ranking && Raid.RankingDamageRound.HasMore ? PIN_OUTPUT_REQBOSSLIST : null;

    public override void Activated(int pinID)
    {
        var wanted = pinID == PIN_INPUT_SELECT_REWARDLIST ? SelectType.Reward : SelectType.Ranking;
        if (wanted != mSelectType) Scroll.ToTop();
        mSelectType = wanted;
        base.Activated(pinID);
    }

    protected override int Refresh()
    {
        var (boss, lap) = (Hub.GetGuildRaidBossParam(Raid.RankingDamageRoundBossId)!, Raid.RankingDamageRoundRound);
        mTitle.Text = LocalizedText.Get("sys.GUILDRAID_DMG_RANKING_TITLE", lap, boss.Name);
        mRankingTemplate.Repeat(Raid.RankingDamageRound.List.Select(static entry => entry.Member), BindMember);
        var places = Hub.GetGuildRaidRewardDmgRanking(boss.DamageRankingRewardId)?.Ranking ?? [];
        mRewardTemplate.Repeat(places, (row, band) => row.Get<GuildRewardTier>()!.Setup(
            GuildWidgets.Places(band.RankStart, band.RankEnd), RewardsOf(Hub.GetGuildRaidRewardRound(band.RewardRoundId, lap))));
        mRankingView.SetActive(mSelectType == SelectType.Ranking);
        mRewardView.SetActive(mSelectType == SelectType.Reward);
        return mSelectType == SelectType.Ranking ? Raid.RankingDamageRound.List.Count : places.Count;
    }
}
