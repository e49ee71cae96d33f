namespace VIDA;

/// <summary>Where the player stood when the last season of rank matches ended.</summary>
public partial class RankMatchSeasonResult
{
    public int mScheduleId;
    public int mScore;
    public int mRank;
    public RankMatchClass mClass;

    public void Deserialize(ReqRankMatchReward.Response res)
    {
        mScheduleId = res.schedule_id;
        mScore = res.score;
        mRank = res.rank;
        mClass = (RankMatchClass)res.type;
    }
}
