/*
 * Carries one number, where anything but zero means something was found.
 */
namespace VIDA;

public partial class ReqSellItemAutoCheck
{
    public partial class Response
    {
        public int isAuto;
    }
}
