namespace Server.Calls;

/// <summary>Sending things by mail.</summary>
internal sealed partial class Call
{
    private const int KeyedText = 2;

    /// <param name="text">A key of the text table "mail".</param>
    /// <param name="dated">It bears a date, which is renewed until it is collected.</param>
    public void Post(string text, bool dated, params Json_Gift[] gifts) =>
        Post(new Json_Mail { msg = text, type = KeyedText, gifts = gifts, period = dated ? 1 : 0 });

    public void Post(Json_Mail letter)
    {
        foreach (var gift in letter.gifts) Features.Cards.Wrap(this, gift);
        (letter.mid, letter.post_at) = (Player.NextId(), Now);
        Player.Mails.Add(letter);
        CountMail();
    }

    /// <summary>Notes in the player's record what waits in the letterbox.</summary>
    public void CountMail()
    {
        var (waiting, data) = (Features.Mail.Waiting(Player), Player.Data.Change());
        data.mail_count = waiting[0] + waiting[1];
        // Clients take 0 for "there is some".
        (data.mail_f_unread, data.mail_unread) = (waiting[0] > 0 ? 0 : 1, waiting[1] > 0 ? 0 : 1);
    }
}
