namespace VIDA;

public partial class ReqGvGNodeDeclare
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGNodeData[] nodes;
        public int declare_num;
        public int refresh_wait_sec;
        public int auto_refresh_wait_sec;
        public int declare_cool_time;
    }
}
