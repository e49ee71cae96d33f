/*
 * Gives a mailbox page three Deserialize overloads, chosen by argument type: mail rows, the
 * option, or messages.
 */
namespace VIDA;

/// <summary>One page of the mailbox.</summary>
public partial class MailPageData
{
    public void Deserialize(Json_Mail[] mails) => throw new NotImplementedException();

    public void Deserialize(Json_MailOption option) => throw new NotImplementedException();

    public void Deserialize(Json_Message[] messages) => throw new NotImplementedException();
}
