namespace VIDA;

public partial class ReqGachaOptionSet
{
    [Wire]
    public partial class Response
    {
        public Json_GachaOption options;
    }
}
