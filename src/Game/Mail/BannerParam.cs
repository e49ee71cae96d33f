/*
 * Reads a banner's row, checks its type, and tells whether the banner is open at a given time. The
 * overload with a language first runs the plain one and then replaces the message with the
 * localized text. The dates stay strings and are parsed at each question, so a bad date shows up
 * in IsAvailablePeriod and not while loading.
 */
namespace VIDA;

/// <summary>A picture on the home screen that leads somewhere for a while.</summary>
public partial class BannerParam
{
    public string localizedMsgID;
    public string iname;
    public BannerType type;
    public string sval; // the destination's id; what it names depends on the type
    public string banner;
    public string banr_sprite;
    public string begin_at;
    public string end_at;
    public int priority;
    public string message;
    public bool is_not_home;
    public BannerTabType tab_type;

    public bool IsHomeBanner => !is_not_home;
    public BannerTabType TabType => tab_type;

    public bool Deserialize(string language, JSON_BannerParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_BannerParam? json)
    {
        if (json == null) return false;
        // Both tests are needed: Enum.TryParse also accepts numbers, so "99" would parse, and
        // IsDefined then turns it down. On failure no field has been touched yet.
        if (!Enum.TryParse(json.type, out BannerType kind) || !Enum.IsDefined(kind))
        {
            EngineLog.Error($"The banner {json.iname} has the unknown type {json.type}.");
            return false;
        }
        iname = json.iname;
        type = kind;
        sval = json.sval;
        banner = json.banr;
        banr_sprite = json.banr_sprite;
        begin_at = json.begin_at;
        end_at = json.end_at;
        // A priority below 1 becomes the largest int, so 0 turns into 2147483647 and sorts behind
        // the numbered ones in ascending order.
        priority = json.priority < 1 ? int.MaxValue : json.priority;
        message = json.message;
        is_not_home = json.is_not_home == 1;
        tab_type = (BannerTabType)json.tab_type;
        return true;
    }

    /// <summary>
    /// Builds the text's id from iname, so iname must be filled in first.
    /// </summary>
    public void init()
    {
        localizedMsgID = typeof(BannerParam).GenerateLocalizedID(iname, "MSG");
    }

    public void localizeFields(string language)
    {
        init();
        message = MasterText.Get(language, localizedMsgID);
    }

    /// <summary>Both ends count. A date that can't be read closes the banner.</summary>
    public bool IsAvailablePeriod(DateTime now) =>
        TryRead(begin_at, DateTime.MinValue, out var begin) && TryRead(end_at, DateTime.MaxValue, out var end) &&
        begin <= now && now <= end;

    /// <summary>
    /// Empty text means that this end is open, and gives the bound passed in. Text that can't be
    /// parsed gives false, which makes IsAvailablePeriod false.
    /// </summary>
    private static bool TryRead(string? text, DateTime open, out DateTime date)
    {
        date = open;
        return string.IsNullOrEmpty(text) || MasterDate.TryParse(text, out date);
    }
}
