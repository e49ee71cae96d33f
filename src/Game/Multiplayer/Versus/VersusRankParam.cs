/*
 * Reads the seasons of ranked matches and the classes within them. A season is accepted only if
 * its dates can be read, while a class row only has to be there. Classes refer to their season by
 * ScheduleId, and nothing here checks that such a season exists.
 */
namespace VIDA;

/// <summary>A season of ranked matches.</summary>
public class VersusRankParam
{
    public int Id { get; private set; }
    public VS_MODE VSMode { get; private set; }
    public string Name { get; private set; }

    /// <summary>The most battle points that a player can hold.</summary>
    public int Limit { get; private set; }
    public DateTime BeginAt { get; private set; }
    public DateTime EndAt { get; private set; }
    public IReadOnlyList<DateTime> DisableDateList { get; private set; } = [];
    public string HelpURL { get; private set; }

    public bool Deserialize(string language, JSON_VersusRankParam? json)
    {
        if (!Deserialize(json)) return false;
        // The text is looked up by Id, so the row has to be read first; it then replaces the row's
        // own name.
        Name = MasterText.Get(language, MasterText.Id(typeof(VersusRankParam), Id.ToString(), "NAME"));
        return true;
    }

    public bool Deserialize(JSON_VersusRankParam? json)
    {
        // The dates are read into locals before any property is set, so a refused row leaves the
        // season unchanged.
        if (json == null || !QuestRows.TryDate(json.begin_at, out var begin) || !QuestRows.TryDate(json.end_at, out var end)) return false;
        // A missing list is read as an empty one, but a null from Dates refuses the whole season.
        if (QuestRows.Dates(json.disabledate ?? []) is not { } closed) return false;
        Id = json.id;
        VSMode = (VS_MODE)json.btl_mode;
        Name = json.name;
        Limit = json.limit;
        HelpURL = json.hurl;
        (BeginAt, EndAt, DisableDateList) = (begin, end, closed);
        return true;
    }
}

/// <summary>A class of one season, and the points at which it is left.</summary>
public class VersusRankClassParam
{
    public int ScheduleId { get; private set; }
    public RankMatchClass Class { get; private set; }
    public int UpPoint { get; private set; }
    public int DownPoint { get; private set; }
    public int DownLosingStreak { get; private set; }
    public string RewardId { get; private set; }
    public int WinPointBase { get; private set; }
    public int LosePointBase { get; private set; }

    public bool Deserialize(JSON_VersusRankClassParam? json)
    {
        if (json == null) return false;
        ScheduleId = json.schedule_id;
        // A plain cast: a number that has no member in RankMatchClass is kept and not reported.
        Class = (RankMatchClass)json.type;
        UpPoint = json.up_pt;
        DownPoint = json.down_pt;
        DownLosingStreak = json.down_losing_streak;
        RewardId = json.reward_id;
        WinPointBase = json.win_pt_base;
        LosePointBase = json.lose_pt_base;
        return true;
    }
}
