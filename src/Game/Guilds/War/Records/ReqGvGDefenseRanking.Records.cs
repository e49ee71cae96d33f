namespace VIDA;

public partial class ReqGvGDefenseRanking
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGScoreRanking[] ranking_defense_num;
        public int totalPage;
    }
}
