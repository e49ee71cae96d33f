/*
 * Holds the strings that a custom request's answer brings.
 */
namespace VIDA;

public partial class ReqCustomApi
{
    [Wire]
    public partial class Response
    {
        public string[] res_values;
    }
}
