namespace VIDA;

public partial class ReqGvGNodeDetail
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGParty[] defenses;
        public int totalPage;
        public int total_beat_num;
    }
}
