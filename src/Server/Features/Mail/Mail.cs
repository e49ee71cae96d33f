using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Json_MailRead = VIDA.FlowNode_ReadMail2.Json_MailRead;

namespace Server.Features;

/// <summary>The letterbox: mails with gifts, and letters.</summary>
internal static partial class Mail
{
    private const int PageSize = 10, KeptAfterReading = 50;
    private const long Fortnight = 14 * 86400;

    /// <summary>In place of the time at which it was opened: the player has looked at it, and may choose whenever he likes.</summary>
    private const int Seen = -1;

    private static readonly Lazy<Dictionary<string, Json_ItemSelectItem[]>> Choices =
        new(static () => Tables.ReadText<Dictionary<string, Json_ItemSelectItem[]>>("Data/Choices") ?? []);

    [When(Moment.NewGame)]
    public static void Welcome(Call call)
    {
        foreach (var letter in Tables.ReadText<Json_MessagePage>("Data/Letters")?.messages ?? []) call.Player.Letters.Add(letter);
        call.Post("WELCOME", dated: false, new() { iname = "IT_BREAD", num = 3 }, new() { gold = 2000 });
        call.Post("PANTRY", dated: false, new Json_Gift { iname = "IT_SI_PANTRY", num = 1 });
    }

    [When(Moment.Seasoned)]
    public static void PileUp(Call call)
    {
        foreach (var item in Tables.World.Master.Item.Take(PageSize)) call.Post("FOUND", dated: false, new Json_Gift { iname = item.iname, num = 2 });
        call.Post("FOUND", dated: true, new Json_Gift { coin = 50 });
        call.Post("FOUND", dated: true, new Json_Gift { iname = Tables.World.Master.Artifact[0].iname, num = 1 });
    }

    [When(Moment.Midnight)]
    public static void ClearOut(Call call)
    {
        var mails = call.Player.Mails;
        // Nobody loses anything by staying away: on its last day, a parcel has a new date from the morning on.
        long midnight = TimeManager.FromDateTime(call.Date.Date.AddDays(1));
        foreach (var mail in mails.All.Where(mail => mail is { read: <= 0, period: 1 } && mail.post_at + Fortnight < midnight).ToArray()) mails.Change(mail.mid)!.post_at = call.Now;
        var old = mails.All.Where(static mail => mail.read > 0).OrderByDescending(static mail => mail.read).Skip(KeptAfterReading);
        foreach (var mail in old.ToArray()) mails.Remove(mail.mid);
    }

    /// <summary>How many parcels call a player, without a date and with one; and how many of all these hold something that units learn from.</summary>
    public static int[] Waiting(PlayerState player)
    {
        Json_Mail[] parcels = [.. player.Mails.All.Where(static mail => mail.read == 0)];
        return [parcels.Count(static mail => mail.period == 0), parcels.Count(static mail => mail.period == 1), parcels.Count(Teaches)];
    }

    [Answers("mail")]
    public static object Page(Call call) =>
        new Json_MailPage { mails = Page(call, (int)call.Number("page"), (int)call.Number("isPeriod"), call.Number("isRead") == 1) };

    [Answers("mail/check")]
    public static object Check(Call call) =>
        new Json_MailCheck { mail_reward = call.Player.Mails.All.Any(static mail => mail.read == 0) ? 1 : 0 };

    [Answers("mail/select")]
    public static object Offer(Call call) => Listed(call, Call.Need(Choices.Value.GetValueOrDefault(call.Text("iname")), EErrCode.NoMail));

    [Answers("mail/read")]
    public static object Read(Call call)
    {
        var wish = call.Read<ReadRequest>();
        Json_Mail[] mails = [.. wish.mailids.Select(id => Collect(call, id, wish.selected))];
        call.CountMail();
        return new Json_MailRead { processed = mails, mails = Page(call, wish.page, wish.period, read: false) };
    }

    [Answers("message")]
    public static object Letters(Call call) => new Json_MessagePage { messages = [.. call.Player.Letters.All] };

    [Answers("message/read")]
    public static void ReadLetter(Call call) => Letter(call).read = 1;

    [Answers("message/claim")]
    public static object Claim(Call call)
    {
        var letter = Letter(call);
        Call.Check(letter.claimed == 0, EErrCode.MailReadable);
        (letter.read, letter.claimed) = (1, 1);
        foreach (var gift in letter.gifts ?? []) call.Grant(gift);
        return new Json_MailRead { message = letter };
    }

    [Answers("message/delete")]
    public static void Delete(Call call)
    {
        var letter = Letter(call);
        Call.Check(letter.allow_delete == 1 && (letter.claimed == 1 || letter.gifts is null or []), EErrCode.MailReadable);
        call.Player.Letters.Remove(letter.id);
    }

    private static Json_Message Letter(Call call) => Call.Need(call.Player.Letters.Change(call.Number("msg_id")), EErrCode.NoMail);

    private static bool Teaches(Json_Mail mail) =>
        Array.Exists(mail.gifts, static gift => gift.iname is { } thing && Tables.World.Find<JSON_ItemParam>(thing)?.type == (int)EItemType.ExpUpUnit);

    private static bool WantsChoice(Json_Gift gift) => gift.iname is { } thing && Choices.Value.ContainsKey(thing);

    private static Json_Mail Collect(Call call, long id, string selected)
    {
        var mail = Call.Need(call.Player.Mails.Change(id), EErrCode.NoMail);
        Call.Check(mail.read <= 0, EErrCode.MailReadable);
        mail.read = (int)call.Now;
        foreach (var gift in mail.gifts)
        {
            // The mail remembers what its ticket became.
            if (gift.iname is not null && Choices.Value.TryGetValue(gift.iname, out var offers))
            {
                var chosen = Yield(call, Call.Need(Array.Find(offers, offer => offer.iname == selected), EErrCode.MailReadable));
                (gift.iname, gift.num) = (chosen.Iname, chosen.Num * gift.num);
            }
            Cards.Wrap(call, gift);
            if (gift.concept_card is { } card) Call.Check(Cards.HasRoomFor(call, card.iname, card.num), EErrCode.Gift_ConceptCardBoxLimit);
            if (gift.iname is { } thing && Tables.World.Find<JSON_ArtifactParam>(thing) is not null) Call.Check(Artifacts.HasRoomFor(call, gift.num), EErrCode.ArtifactBoxLimit);
            call.Grant(gift);
        }
        return mail;
    }

    private static Json_Mails Page(Call call, int page, int period, bool read)
    {
        if (page == FlowNode_ReqAllMail.Everything)
            return new() { list = [.. call.Player.Mails.All.OrderBy(static mail => mail.mid)], concept_count = call.Player.Cards.Count };
        Json_Mail[] all = [.. call.Player.Mails.All.Where(mail => read ? mail.read > 0 : mail.read <= 0 && mail.period == period)
            .OrderByDescending(static mail => Math.Max(mail.read, 0)).ThenBy(static mail => mail.mid)];
        int pages = (all.Length + PageSize - 1) / PageSize;
        page = Math.Clamp(page, 1, Math.Max(pages, 1));
        Json_Mail[] shown = [.. all.Skip((page - 1) * PageSize).Take(PageSize)];
        foreach (var mail in shown.Where(static mail => mail.read == 0 && Array.Exists(mail.gifts, WantsChoice))) call.Player.Mails.Change(mail.mid)!.read = Seen;
        return new Json_Mails
        {
            list = shown,
            option = new() { totalCount = all.Length, totalPage = pages, currentPage = page, hasNext = page < pages ? 1 : 0, hasPrev = page > 1 ? 1 : 0 },
            concept_count = call.Player.Cards.Count,
        };
    }

    private sealed class ReadRequest
    {
        public required long[] mailids { get; init; }
        public int page { get; init; }
        public int period { get; init; }
        public string selected { get; init; } = "";
    }
}
