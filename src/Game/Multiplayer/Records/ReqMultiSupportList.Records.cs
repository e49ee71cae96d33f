namespace VIDA;

public partial class ReqMultiSupportList
{
    [Wire]
    public partial class Response
    {
        public JSON_MultiSupport[] supports;
    }
}
