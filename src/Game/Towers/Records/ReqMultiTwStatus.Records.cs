namespace VIDA;

public partial class ReqMultiTwStatus
{
    public class FloorParam
    {
        public int floor;
        public int clear_count;
    }

    public class Response
    {
        public FloorParam[] floors;
        public string appid;
        public int max_clear_floor;
        public string btl_ver;
    }
}
