/*
 * Shape of an answer whose supports are null until filled.
 */
namespace VIDA;

public partial class ReqMultiSupportList
{
    public partial class Response
    {
        public JSON_MultiSupport[] supports;
    }
}
