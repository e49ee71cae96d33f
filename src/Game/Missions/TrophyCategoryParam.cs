namespace VIDA;

/// <summary>A group of missions with a common time.</summary>
public partial class TrophyCategoryParam
{
    public string localizedNameID;
    public string iname;
    public string name;
    public int hash_code;
    public TrophyCategorys category;
    public bool is_not_pull;
    public int days; // 1: daily
    public int beginner;
    public TimeParser begin_at = new();
    public TimeParser end_at = new();
    public string linked_quest;
    public string banner;

    public bool IsNotPull => is_not_pull;
    public bool IsBeginner => beginner == 1;
    public bool IsDaily => days == 1;
    public bool IsLinekedQuest => !string.IsNullOrEmpty(linked_quest);

    public bool Deserialize(string language, JSON_TrophyCategoryParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_TrophyCategoryParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        name = json.name;
        hash_code = json.iname.GetHashCode();
        is_not_pull = json.is_not_pull == 1;
        days = json.day_reset;
        beginner = json.bgnr;
        begin_at.Set(json.begin_at, DateTime.MinValue);
        end_at.Set(json.end_at, DateTime.MaxValue);
        category = json.category == 0 ? TrophyCategorys.Other : (TrophyCategorys)json.category;
        linked_quest = json.linked_quest;
        banner = json.banner;
        return true;
    }

    public void init() => localizedNameID = typeof(TrophyCategoryParam).GenerateLocalizedID(iname, "NAME");

    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, localizedNameID);
    }

    /// <summary>Both ends count. With grace, rewards can still be fetched for two weeks.</summary>
    public bool IsAvailablePeriod(DateTime now, bool is_grace)
    {
        var end = EndFor(end_at.DateTimes);
        if (is_grace) end = AddTimeSpan(end, GetGraceRewardSpan());
        return begin_at.DateTimes <= now && now <= end;
    }

    /// <summary>Missions about a quest are open while it is, and a little longer.</summary>
    public bool IsOpenLinekedQuest(DateTime now, bool is_grace)
    {
        if (!IsLinekedQuest) return true;
        if (GameManager.Instance.FindQuest(linked_quest) is not { } quest || (quest.IsBeginner && !GameManager.Instance.Player.IsBeginner())) return false;
        if (!quest.IsJigen) return !quest.hidden;
        return TimeManager.FromUnixTime(quest.start) <= now && now < AddTimeSpan(TimeManager.FromUnixTime(quest.end), is_grace ? GetGraceRewardSpan() : GetQuestGrace());
    }

    /// <summary>When the linked quest ends, if there is one.</summary>
    public DateTime GetQuestTime(DateTime base_time, bool is_quest_grace) => GameManager.Instance.FindQuest(linked_quest) is { } quest
        ? AddTimeSpan(TimeManager.FromUnixTime(quest.end), is_quest_grace ? GetQuestGrace() : TimeSpan.Zero)
        : base_time;

    public TimeSpan GetQuestGrace() => TimeSpan.FromDays(IsDaily ? 0 : 1);

    public TimeSpan GetGraceRewardSpan() => MissionTimes.Grace;

    public DateTime AddTimeSpan(DateTime time, TimeSpan span) => MissionTimes.Add(time, span);

    /// <summary>When it ends for this player.</summary>
    public DateTime PlayersEnd => IsBeginner ? EndFor(end_at.DateTimes) : GetQuestTime(end_at.DateTimes, true);

    /// <summary>How long it is until then, in the largest unit. Null if that is past, or the group has no end.</summary>
    public string? RemainingText(DateTime end)
    {
        var left = end - TimeManager.ServerTime;
        if (string.IsNullOrEmpty(end_at.StrTime) || left < TimeSpan.Zero) return null;
        return left.TotalDays >= 1 ? LocalizedText.Get("sys.TROPHY_REMAINING_DAY", left.Days)
            : left.TotalHours >= 1 ? LocalizedText.Get("sys.TROPHY_REMAINING_HOUR", left.Hours)
            : LocalizedText.Get("sys.TROPHY_REMAINING_MINUTE", left.Minutes);
    }

    /// <summary>Beginners' missions end with the player's first days.</summary>
    internal DateTime EndFor(DateTime end)
    {
        if (!IsBeginner) return end;
        var beginnerEnd = GameManager.Instance.Player.GetBeginnerEndTime();
        return beginnerEnd < end ? beginnerEnd : end;
    }
}
