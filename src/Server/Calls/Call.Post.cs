namespace Server.Calls;

/// <summary>Sending things by mail.</summary>
internal sealed partial class Call
{
    private const int KeyedText = 2;

    /// <param name="text">A key of the text table "mail".</param>
    /// <param name="dated">It goes back unless it is collected in time.</param>
    public void Post(string text, bool dated, params Json_Gift[] gifts)
    {
        foreach (var gift in gifts) Features.Cards.Wrap(this, gift);
        Player.Mails.Add(new Json_Mail { mid = Player.NextId(), msg = text, type = KeyedText, gifts = gifts, post_at = Now, period = dated ? 1 : 0 });
        CountMail();
    }

    /// <summary>Notes in the player's record what waits in the letterbox.</summary>
    public void CountMail()
    {
        Json_Mail[] waiting = [.. Player.Mails.All.Where(static mail => mail.read == 0)];
        var data = Player.Data.Change();
        data.mail_count = waiting.Length;
        // Clients take 0 for "there is some".
        data.mail_f_unread = Array.Exists(waiting, static mail => mail.period == 0) ? 0 : 1;
        data.mail_unread = Array.Exists(waiting, static mail => mail.period == 1) ? 0 : 1;
    }
}
