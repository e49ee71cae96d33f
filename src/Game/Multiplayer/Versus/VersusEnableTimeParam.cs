namespace VIDA;

public enum VersusDraftType { Normal, Draft, DraftFriend, DraftFriendOnly }

/// <summary>When a kind of match can be played, and with which decks.</summary>
public class VersusEnableTimeParam
{
    public int ScheduleId { get; private set; }
    public VERSUS_TYPE VersusType { get; private set; }
    public DateTime BeginAt { get; private set; }
    public DateTime EndAt { get; private set; }
    public int DraftId { get; private set; }
    public VersusDraftType DraftType { get; private set; }
    public List<int> FriendDraftIdList { get; private set; } = [];
    public List<VersusEnableTimeScheduleParam> Schedule { get; private set; } = [];

    public bool Deserialize(JSON_VersusEnableTimeParam? json)
    {
        if (json == null || !QuestRows.TryDate(json.begin_at, out var begin) || !QuestRows.TryDate(json.end_at, out var end)) return false;
        ScheduleId = json.id;
        VersusType = (VERSUS_TYPE)json.mode;
        BeginAt = begin;
        EndAt = end;
        (DraftId, DraftType, FriendDraftIdList) = (json.draft_id, (VersusDraftType)json.draft_type, [.. json.friend_draft_ids ?? []]);
        Schedule = QuestRows.Kept(json.schedule, static (VersusEnableTimeScheduleParam opening, JSON_VersusEnableTimeScheduleParam row) => opening.Deserialize(row));
        return true;
    }
}

/// <summary>An opening within the day: from a time of day on for some hours, on one map.</summary>
public class VersusEnableTimeScheduleParam
{
    public string Begin { get; private set; }
    public string Open { get; private set; }
    public string QuestIname { get; private set; }

    /// <summary>The only days on which it counts; none for all.</summary>
    public List<DateTime>? AddDateList { get; private set; }
    public string UnitCond { get; private set; }

    public bool Deserialize(JSON_VersusEnableTimeScheduleParam? json)
    {
        if (json == null) return false;
        Begin = json.begin_time;
        Open = json.open_time;
        QuestIname = json.quest_iname;
        UnitCond = json.unitcond;
        return json.add_date == null || (AddDateList = QuestRows.Dates(json.add_date)) != null;
    }
}
