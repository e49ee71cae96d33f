namespace VIDA;

/// <summary>A mail with its gifts.</summary>
public partial class MailData
{
    public long mid;
    public string msg = "";
    public GiftData[] gifts = [];
    public long read; // when it was read; 1 for a message that was
    public long post_at;
    public int period; // 1: it has a deadline
    public int type; // 2: the text is a key of the table "mail"
    public bool isMessage;
    public string title = "";
    public int platform_type;
    public bool allow_delete = true;
    public long expired_at;
    public bool claimed;

    public bool Deserialize(Json_Mail json) => throw new NotImplementedException();
}
