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

    /// <summary>What comes with every answer, whoever asked.</summary>
    [Wire]
    public partial class JSON_Envelope : JSON_BaseResponse
    {
        /// <summary>How many parcels wait in the letterbox, without a date and with one. Missing where no player asked.</summary>
        public int[]? mail;
    }
}
