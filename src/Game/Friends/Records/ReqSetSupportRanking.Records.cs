namespace VIDA;

public partial class ReqSetSupportRanking
{
    [Wire]
    public partial class Response
    {
        public string date;
        public JSON_SupportRankingUser user_ranking;
        public JSON_SupportRankingUnit unit_ranking;
    }
}
