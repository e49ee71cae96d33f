namespace VIDA;

// Quests that are ranked, and which units others use most.
public partial class GameManager
{
    private List<RankingQuestParam> mRankingQuestParam = [];
    private List<RankingQuestRewardParam> mRankingQuestRewardParam = [];
    private List<RankingQuestScheduleParam> mRankingQuestScheduleParam = [];
    private List<RankingQuestParam> mAvailableRankingQuesstParams = [];

    public List<RankingQuestParam> RankingQuestParams => mRankingQuestParam;
    public List<RankingQuestRewardParam> RankingQuestRewardParams => mRankingQuestRewardParam;
    public List<RankingQuestScheduleParam> RankingQuestScheduleParams => mRankingQuestScheduleParam;
    public List<RankingQuestParam> AvailableRankingQuesstParams => mAvailableRankingQuesstParams;
    public List<MultiRanking> MultiUnitRank { get; private set; } = [];
    public Dictionary<string, RankingData> UnitRanking { get; } = [];

    public void SetAvailableRankingQuestParams(List<RankingQuestParam> quests) => mAvailableRankingQuesstParams = quests;

    public RankingQuestParam? FindAvailableRankingQuest(string? iname) =>
        string.IsNullOrEmpty(iname) ? null : mAvailableRankingQuesstParams.Find(quest => quest.iname == iname);

    public void Deserialize(ReqMultiRank.Json_MultiRank? json)
    {
        if (json == null) return;
        MultiUnitRank = json is { isReady: 1, ranking: { } rows } ? [.. rows.Select(static row => new MultiRanking { unit = row.unit_iname, job = row.job_iname })] : [];
    }

    public void Deserialize(RankingData[]? json)
    {
        UnitRanking.Clear();
        foreach (var ranking in json ?? [])
            if (ranking != null) UnitRanking[ranking.iname] = ranking;
    }

    private void ReadRankingQuests(Json_QuestList json)
    {
        mAvailableRankingQuesstParams = [];
        mRankingQuestScheduleParam = Rows(json.rankingQuestSchedule, static (RankingQuestScheduleParam time, JSON_RankingQuestScheduleParam row) => time.Deserialize(row));
        mRankingQuestRewardParam = Rows(json.rankingQuestRewards, static (RankingQuestRewardParam reward, JSON_RankingQuestRewardParam row) => reward.Deserialize(row));
        mRankingQuestParam = Rows(json.rankingQuests, static (RankingQuestParam quest, JSON_RankingQuestParam row) =>
        {
            quest.Deserialize(row);
            quest.rewardParam = RankingQuestRewardParam.FindByID(quest.reward_id);
            quest.scheduleParam = RankingQuestScheduleParam.FindByID(quest.schedule_id);
        });
    }
}
