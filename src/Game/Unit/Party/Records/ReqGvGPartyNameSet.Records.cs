namespace VIDA;

public partial class ReqGvGPartyNameSet
{
    public partial class Response
    {
    }
}
