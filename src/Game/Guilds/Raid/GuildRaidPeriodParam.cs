using static VIDA.GuildRaidManager;

namespace VIDA;

/// <summary>A daily opening: a time of day and a length.</summary>
public sealed record GuildRaidPeriodTime(string Begin, string Open)
{
    /// <summary>What still runs after midnight doesn't count.</summary>
    public bool Holds(DateTime time) => QuestRows.HoursAndMinutes(Begin) is { } begin && begin <= time.TimeOfDay && time.TimeOfDay < begin + GuildRaidPeriodParam.GetTimeSpan(Open);
}

/// <summary>A season of the guild raid.</summary>
public class GuildRaidPeriodParam : GuildRaidMasterParam<JSON_GuildRaidPeriodParam>
{
    public const int DAY_HOUR = 24;

    public int Id { get; set; }

    /// <summary>The most battle points that stamina can bring back.</summary>
    public int Bp { get; set; }

    /// <summary>From this round on, bosses grow no stronger.</summary>
    public int RoundBuffMax { get; set; }
    public int RoundMax { get; set; }

    /// <summary>The stamina for one battle point.</summary>
    public int HealAp { get; set; }
    public int DefaultBp { get; set; }
    public int UnitLevelMin { get; set; }
    public DateTime BeginAt { get; set; }
    public DateTime MainBeginAt { get; set; }
    public DateTime EndAt { get; set; }
    public DateTime RewardEndAt { get; set; }
    public DateTime RewardRankingBeginAt { get; set; }
    public DateTime RewardRankingEndAt { get; set; }
    public string RewardRankingId { get; set; }
    public List<GuildRaidPeriodTime> Schedule { get; set; } = [];
    public GuildRaidApDrawType BpType { get; set; }

    /// <summary>Hours, minutes and seconds, as far as they are given. Whole days beyond the first are lost.</summary>
    public static TimeSpan GetTimeSpan(string text)
    {
        int[] parts = [.. text.Split(':').Select(QuestRows.Number), 0, 0];
        var span = new TimeSpan(parts[0], parts[1], parts[2]);
        return new TimeSpan(span.Hours + (span.Days > 0 ? DAY_HOUR : 0), span.Minutes, span.Seconds);
    }

    public override bool Deserialize(JSON_GuildRaidPeriodParam? json)
    {
        if (json == null) return false;
        Id = json.id;
        Bp = json.bp;
        RoundMax = json.round_max;
        RoundBuffMax = json.round_buff_max;
        HealAp = json.heal_ap;
        UnitLevelMin = json.unit_lv_min;
        DefaultBp = json.default_bp;
        BpType = (GuildRaidApDrawType)json.bp_type;
        RewardRankingId = json.reward_ranking_id;
        (BeginAt, MainBeginAt) = (MasterDate.Parse(json.begin_at), MasterDate.Parse(json.main_begin_at));
        (EndAt, RewardEndAt) = (MasterDate.Parse(json.end_at), MasterDate.Parse(json.reward_end_at));
        (RewardRankingBeginAt, RewardRankingEndAt) = (MasterDate.Parse(json.reward_ranking_begin_at), MasterDate.Parse(json.reward_ranking_end_at));
        Schedule = [.. (json.schedule ?? []).Select(static row => new GuildRaidPeriodTime(row.begin_time, row.open_time))];
        return true;
    }

    public GuildRaidScheduleType ConfirmScheduleType()
    {
        var now = TimeManager.ServerTime;
        if (now < BeginAt || now > EndAt) return GuildRaidScheduleType.Close;
        if (Schedule.Count == 0) return GuildRaidScheduleType.Open;
        return Schedule.Exists(opening => opening.Holds(now)) ? GuildRaidScheduleType.OpenSchedule : GuildRaidScheduleType.CloseSchedule;
    }

    public bool IsRewardRankingTimeBetween() => RewardRankingBeginAt <= TimeManager.ServerTime && TimeManager.ServerTime < RewardRankingEndAt;

    public int GetMaxAp() => HealAp * Bp;
}

/// <summary>The days of a season on which nobody fights.</summary>
public class GuildRaidCoolDaysParam : GuildRaidMasterParam<JSON_GuildRaidCoolDaysParam>
{
    public int PeriodId { get; set; }
    public List<DateTime> Schedule { get; set; } = [];

    public override bool Deserialize(JSON_GuildRaidCoolDaysParam? json)
    {
        if (json?.schedule is not { Length: > 0 }) return false;
        (PeriodId, Schedule) = (json.period_id, [.. json.schedule.Select(static text => MasterDate.Read(text)).OfType<DateTime>()]);
        return true;
    }

    /// <summary>Whether today is one of them.</summary>
    public bool GetCoolDays() => Schedule.Exists(static day => day.Date == TimeManager.ServerTime.Date);
}
