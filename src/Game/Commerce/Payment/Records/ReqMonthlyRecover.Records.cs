/*
 * Holds the monthly notice that answers a recovery request.
 */
namespace VIDA;

public partial class ReqMonthlyRecover
{
    public partial class Response
    {
        public Json_Notify_Monthly notify;
    }
}
