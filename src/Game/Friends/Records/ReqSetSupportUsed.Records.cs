namespace VIDA;

public partial class ReqSetSupportUsed
{
    [Wire]
    public partial class Response
    {
        public JSON_SupportHistory[] units;
    }
}
