namespace VIDA;

/// <summary>The leagues with their bounds. Each tells what is to be had in it.</summary>
[Pin(PIN_OUTPUT_REWARD_INFO, "リーグの報酬情報表示", PinTypes.Output, 100)]
public class GvGLeagueInfo : GvGScreen
{
    public const int PIN_OUTPUT_REWARD_INFO = 100;

    public GvGLeagueInfoContent mLeagueInfoTemplate;

    public void OnClickGvGLeagueReward(GameObject row)
    {
        GuildManager.SelectLeagueParam = row.Get<GvGLeagueInfoContent>()!.GvGLeagueParam;
        Fire(PIN_OUTPUT_REWARD_INFO);
    }

    protected override void Start() =>
        mLeagueInfoTemplate.GameObject.Repeat(GvGLeagueParam.GetGvGLeagueParamAll(), static (row, league) => row.Get<GvGLeagueInfoContent>()!.Setup(league));
}

public class GvGLeagueInfoContent : Component
{
    public Image mRankIcon, mRankBG;
    public Label mRankName, mRateText;
    public GameObject mSelfLeague;

    public GvGLeagueParam GvGLeagueParam { get; private set; }

    public void Setup(GvGLeagueParam league)
    {
        GvGLeagueParam = league;
        mRankName.Text = league.Name;
        mRateText.Text = league.MaxRate == 0 ? $"{league.MinRate}+" : GuildWidgets.Places(league.MinRate, league.MaxRate);
        mSelfLeague.SetActive(GvGLeagueParam.GetGvGLeagueParam(GameManager.Instance.Player.GuildLeagueRate) == league);
        (mRankIcon.Sprite, mRankBG.Sprite) = (GvGLeagueParam.Picture(league.LeagueIconSpriteKey), GvGLeagueParam.Picture(league.LeagueBGSpriteKey));
    }
}

/// <summary>What the chosen league pays: each night for the places that a guild holds, and at the end for its rank.</summary>
public class GvGLeagueRewardList : GvGScreen
{
    public Label mLeagueName;
    public GameObject mRewardAreaTemplate, mRewardLeagueTemplate;

    protected override void Start()
    {
        if (GuildManager.SelectLeagueParam is not { } league) return;
        mLeagueName.Text = league.Name;
        mRewardAreaTemplate.Repeat(GvGNodeParam.GetGvGNodeList(GvGPeriodParam.GetGvGNearPeriod()?.Id ?? 0), (row, place) =>
            row.Get<GuildRewardTier>()!.Setup(place.Name, RewardsOf(place.GetRewardNode(league.Id))));
        mRewardLeagueTemplate.Repeat(GvGRewardRankingParam.GetRewardRanking(league.Reward)?.RewardDetail, static (row, place) =>
            row.Get<GuildRewardTier>()!.Setup(place.Ranking, RewardsOf(GvGRewardParam.GetReward(place.RewardId))));
    }
}
