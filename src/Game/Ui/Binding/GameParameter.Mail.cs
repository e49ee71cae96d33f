/*
 * Turns a bound MailData into text: its message, its gifts, when it was read, how old it is and
 * when it ends. Most entries go through the local function Mail, which maps a mail to one string,
 * while the limit entry is written out because it may leave the text alone. WordsOf joins what
 * PartsOf yields for a gift, and nulls mark the parts to leave out.
 */
using System.Globalization;
using static VIDA.ParameterTypes;

namespace VIDA;

// Mails and their gifts.
public partial class GameParameter
{
    /// <summary>
    /// For mails of type KeyedMail, msg is the end of a text key; other mails carry the text
    /// itself. DaysOfMail is how long a mail with gifts lasts after posting.
    /// </summary>
    private const int KeyedMail = 2, DaysOfMail = 14;

    private static void AddMail(ValueTable t)
    {
        Mail(MAIL_MESSAGE, static mail => mail.type == KeyedMail ? LocalizedText.Get("mail." + mail.msg) : mail.msg);
        // Gifts that yield no words are dropped before joining, so no stray commas appear.
        Mail(MAIL_GIFT_STRING, static mail => mail.isMessage ? mail.title : string.Join(", ", mail.gifts.Select(WordsOf).Where(words => words.Length > 0)));
        Mail(MAIL_GIFT_GETAT, static mail => Written.Moment(GameUtility.UnixtimeToLocalTime(mail.read)));
        Mail(MAIL_GIFT_RECEIVE, static mail => AgeOf(GameUtility.UnixtimeToLocalTime(mail.post_at)));
        t.Add(MAIL_GIFT_LIMIT, static p => p.Bound<MailData>(), static (p, mail) =>
        {
            // A message without an end returns before writing, so the widget's text stays as it
            // was.
            if (mail is { isMessage: true, expired_at: 0 }) return;
            // A message carries its own end; a gift mail posted on 1 March ends on 15 March at the
            // same time of day.
            var end = mail.isMessage ? GameUtility.UnixtimeToLocalTime(mail.expired_at) : GameUtility.UnixtimeToLocalTime(mail.post_at).AddDays(DaysOfMail);
            p.SetTextValue(Written.End(end));
        });

        void Mail(ParameterTypes type, Func<MailData, string> text) => t.Add(type, static p => p.Bound<MailData>(), (p, mail) => p.SetTextValue(text(mail)));
    }

    private static string AgeOf(DateTime posted)
    {
        // Only the largest unit is shown: 90 minutes reads as 1 hour, and 25 hours gives the date.
        // A mail dated ahead of the server's time falls through to the last line, where Max keeps
        // the seconds at 0.
        var age = TimeManager.ServerTime - posted;
        if (age.Days >= 1) return Written.Date(posted);
        if (age.Hours >= 1) return LocalizedText.Get("sys.MAIL_AGE_HOURS", age.Hours);
        return age.Minutes >= 1 ? LocalizedText.Get("sys.MAIL_AGE_MINUTES", age.Minutes) : LocalizedText.Get("sys.MAIL_AGE_SECONDS", Math.Max(age.Seconds, 0));
    }

    private static string WordsOf(GiftData gift) => string.Join(' ', PartsOf(gift).OfType<string>());

    private static IEnumerable<string?> PartsOf(GiftData gift)
    {
        var master = GameManager.Instance.MasterParam;
        yield return Counted(LocalizedText.Get("sys.COIN"), gift.coin);
        if (gift.gold >= 1) yield return LocalizedText.Get("sys.CONVERT_TO_GOLD", gift.gold);
        yield return Counted(LocalizedText.Get("sys.ARENA_COIN"), gift.arenacoin);
        yield return Counted(LocalizedText.Get("sys.MULTI_COIN"), gift.multicoin);
        yield return Counted(LocalizedText.Get("sys.PIECE_POINT"), gift.kakeracoin);
        // The card has its own name and number, so it must come before the exit below, which looks
        // only at the gift's.
        if (gift.conceptCard is { iname.Length: > 0 } card && gift.CheckGiftTypeIncluded(GiftTypes.ConceptCard))
            yield return Counted(master.GetConceptCardParam(card.iname)?.name, card.num);

        // What follows names its thing by gift.iname. The checks are separate ifs, so a gift with
        // several type flags yields several parts.
        if (string.IsNullOrEmpty(gift.iname) || gift.num < 1) yield break;
        if (gift.CheckGiftTypeIncluded(GiftTypes.Artifact)) yield return Counted(master.GetArtifactParam(gift.iname)?.name, gift.num);
        if (gift.CheckGiftTypeIncluded(GiftTypes.Item | GiftTypes.SelectSummonTickets)) yield return Counted(master.GetItemParam(gift.iname)?.name, gift.num);
        if (gift.CheckGiftTypeIncluded(GiftTypes.Unit)) yield return master.FindUnitParam(gift.iname)?.name;
        if (gift.CheckGiftTypeIncluded(GiftTypes.Award) && master.GetAwardParam(gift.iname) is { } award)
            yield return LocalizedText.Get("sys.MAILBOX_ITEM_AWARD") + award.name;

        // A count of 3 gives the name followed by "× 3"; an unknown name or a count below 1 gives
        // null, which WordsOf drops.
        static string? Counted(string? name, int count) => name is null || count < 1 ? null : $"{name} × {count}";
    }
}
