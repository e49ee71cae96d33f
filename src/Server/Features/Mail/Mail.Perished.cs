using Server.Calls;
using Server.Players;

namespace Server.Features;

// Things that keep for a month only, in letters that nobody has opened.
internal static partial class Mail
{
    /// <summary>They are laid into the bag, from which the sign-in takes all that has gone by, and says so.</summary>
    [When(Moment.NewDay)]
    public static void UnpackPerished(Call call)
    {
        foreach (var mail in call.Player.Mails.All.Where(mail => mail is { read: <= 0, gifts.Length: > 0 } && Array.TrueForAll(mail.gifts, gift => HasGoneBy(call, gift))).ToArray())
        {
            call.Player.Mails.Remove(mail.mid);
            foreach (var gift in mail.gifts) call.Grant(gift);
        }
        call.CountMail();
    }

    private static bool HasGoneBy(Call call, Json_Gift gift) => Tables.World.Find<JSON_ItemParam>(gift.iname) is { end_at: { Length: > 0 } end } && !Store.IsNow(call, null, end);
}
