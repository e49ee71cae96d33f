namespace VIDA;

public partial class ReqGvGBeatRanking
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGScoreRanking[] ranking_beat;
        public int totalPage;
    }
}
