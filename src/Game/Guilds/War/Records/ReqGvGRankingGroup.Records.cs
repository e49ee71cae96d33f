namespace VIDA;

public partial class ReqGvGRankingGroup
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGRankingData[] ranking;
        public long update_at;
    }
}
