namespace VIDA;

public partial class ReqMultiSupportSet
{
    [Wire]
    public partial class Response
    {
    }
}
