namespace VIDA;

/// <summary>A message of the mailbox, in every language.</summary>
public partial class Json_Message
{
    public long id;
    public Message msg_en;
    public Message msg_fr;
    public Message msg_de;
    public Message msg_es;
    public int platform_type;
    public int allow_delete = 1;
    public long expired_at;
    public Json_Gift[] gifts;
    public int read;
    public int claimed;

    public partial class Message
    {
        [Words] public string title;
        [Words] public string message;
    }
}
