/*
 * Gives the ranking reply its payload: the entries and an update time.
 */
namespace VIDA;

public partial class ReqGvGRankingGroup
{
    public partial class Response
    {
        public JSON_GvGRankingData[] ranking;
        public long update_at;
    }
}
