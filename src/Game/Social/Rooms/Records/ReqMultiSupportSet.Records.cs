namespace VIDA;

public partial class ReqMultiSupportSet
{
    public partial class Response
    {
    }
}
