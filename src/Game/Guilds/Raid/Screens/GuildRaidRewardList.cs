namespace VIDA;

/// <summary>What the guild's place in the last season brings.</summary>
public class GuildRaidRewardList : GuildRaidScreen
{
    public GameObject mListItem;

    protected override void Start()
    {
        if (Player.mGuildRaidSeasonResult.Ranking is not { } place) return;
        mListItem.ShowRewards(RewardsOf(Hub.GetGuildRaidRewardParam(Hub.GetGuildRaidRewardRankingParam(place.reward_id, place.rank))));
        UpdateWidgets();
    }
}
