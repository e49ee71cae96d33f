namespace VIDA;

public partial class Json_Mails
{
    public Json_Mail[] list;
    public Json_MailOption option;

    /// <summary>How many cards the player has now.</summary>
    public int concept_count;
}

public class Json_MailPage
{
    public Json_Mails mails;
}

public class Json_MailCheck
{
    /// <summary>1 while gifts are waiting.</summary>
    public int mail_reward;
}
