namespace VIDA;

public partial class Json_MailInfo
{
    public int mail_unread;
    public int mail_f_unread;
}
