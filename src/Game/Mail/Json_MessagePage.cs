namespace VIDA;

public partial class Json_MessagePage
{
    public Json_Message[] messages;
}
