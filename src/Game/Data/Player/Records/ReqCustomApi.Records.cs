namespace VIDA;

public partial class ReqCustomApi
{
    public partial class Response
    {
        public string[] res_values;
    }
}
