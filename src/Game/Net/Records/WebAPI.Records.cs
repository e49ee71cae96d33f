namespace VIDA;

public partial class WebAPI
{
    [Wire]
    public partial class JSON_BaseResponse
    {
        public int stat;
        public string stat_msg;
        public string stat_code;
        public long time;
        public int ticket;
    }
}
