namespace VIDA;

public partial class ReqMonthlyRecover
{
    [Wire]
    public partial class Response
    {
        public Json_Notify_Monthly notify;
    }
}
