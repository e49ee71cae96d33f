/*
 * Pairs a page's mail rows with its option, both plain data.
 */
namespace VIDA;

public partial class Json_Mails
{
    public Json_Mail[] list;
    public Json_MailOption option;
}
