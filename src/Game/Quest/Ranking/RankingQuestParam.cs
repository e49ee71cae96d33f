namespace VIDA;

/// <summary>A quest whose results are ranked for a time.</summary>
public partial class RankingQuestParam
{
    public int schedule_id;
    public RankingQuestType type;
    public string iname;

    public static RankingQuestParam? FindRankingQuestParam(string quest_id, int schedule_id, RankingQuestType type) => throw new NotImplementedException();
}
