/*
 * Declares the answer to this request, a single isAuto number.
 */
namespace VIDA;

public partial class ReqSellItemAutoCheck
{
    [Wire]
    public partial class Response
    {
        public int isAuto;
    }
}
