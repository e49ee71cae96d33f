using Jx;

namespace VIDA;

/// <summary>An entry of the mailbox: a mail with its gifts, or a message.</summary>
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

    public bool IsPeriod => period == 1;

    /// <summary>A message counts as unread while its gifts are waiting.</summary>
    public bool IsReadMail() => read > 0 && !(isMessage && gifts.Length > 0 && !claimed);

    public bool Contains(GiftTypes kinds) => Find(kinds) is not null;

    public GiftData? Find(GiftTypes kinds) => Array.Find(gifts, gift => gift.CheckGiftTypeIncluded(kinds));

    public bool Deserialize(Json_Mail json)
    {
        mid = json.mid;
        msg = TextOf(json.msg ?? "");
        read = json.read;
        post_at = json.post_at;
        period = json.period;
        type = json.type;
        gifts = GiftsOf(json.gifts);
        foreach (var (gift, sent) in gifts.Zip(json.gifts ?? [])) gift.conceptCard?.plus = sent.concept_card.plus;
        return true;
    }

    public bool Deserialize(Json_Message json)
    {
        var words = InLanguage(json.msg_en, json.msg_fr, json.msg_de, json.msg_es);
        mid = json.id;
        msg = words?.message ?? "";
        title = words?.title ?? "";
        gifts = GiftsOf(json.gifts);
        (read, platform_type, expired_at) = (json.read, json.platform_type, json.expired_at);
        (isMessage, allow_delete, claimed) = (true, json.allow_delete == 1, json.claimed == 1);
        return true;
    }

    private static GiftData[] GiftsOf(Json_Gift[]? json) => Array.ConvertAll(json ?? [], static sent =>
    {
        var gift = new GiftData();
        gift.Deserialize(sent);
        return gift;
    });

    private static string TextOf(string sent)
    {
        if (!sent.TrimStart().StartsWith('{')) return sent;
        try
        {
            return JSONParser.parseJSONObject<LocMailMsg>(sent) is { } all ? InLanguage(all.en, all.fr, all.de, all.es) ?? "" : sent;
        }
        catch (JSONParser.JSONException)
        {
            return sent; // prose that happens to begin with a brace
        }
    }

    private static T InLanguage<T>(T en, T fr, T de, T es) =>
        GameUtility.Config_Language switch { "french" => fr, "german" => de, "spanish" => es, _ => en };
}

/// <summary>A mail's text in every language.</summary>
public class LocMailMsg
{
    public string? en, fr, de, es;
}
