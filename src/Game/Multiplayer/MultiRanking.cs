namespace VIDA;

/// <summary>A unit that is often taken into a quest of several players.</summary>
public class MultiRanking
{
    public string unit;
    public string job;
}

public partial class ReqMultiRank
{
    public class Json_MultiRank
    {
        public Json_MultiRankParam[] ranking;
        public int isReady;
    }

    public class Json_MultiRankParam
    {
        public string unit_iname;
        public string job_iname;
    }
}
