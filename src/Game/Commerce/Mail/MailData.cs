namespace VIDA;

/// <summary>A mail with its gifts.</summary>
public partial class MailData
{
    public bool Deserialize(Json_Mail json) => throw new NotImplementedException();
}
