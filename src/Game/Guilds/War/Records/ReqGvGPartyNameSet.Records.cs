namespace VIDA;

public partial class ReqGvGPartyNameSet
{
    [Wire]
    public partial class Response
    {
    }
}
