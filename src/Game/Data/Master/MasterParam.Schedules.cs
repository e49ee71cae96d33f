namespace VIDA;

// What is open now. Master dates and the server's time are both wall-clock times of the game's zone, so they compare as they are.
public partial class MasterParam
{
    public RaidPeriodParam? GetActiveRaidPeriod(int begin_offset_hour = 0, int end_offset_hour = 0)
    {
        var now = TimeManager.ServerTime;
        return mRaidPeriodParam?.Find(period => MissionTimes.Add(period.BeginAt, TimeSpan.FromHours(begin_offset_hour)) <= now &&
            now <= MissionTimes.Add(period.EndAt, TimeSpan.FromHours(end_offset_hour)));
    }

    public RaidPeriodParam? GetActiveRaidRewardPeriod()
    {
        var now = TimeManager.ServerTime;
        return mRaidPeriodParam?.Find(period => period.RewardBeginAt <= now && now <= period.RewardEndAt);
    }

    /// <summary>The daily slots that hold today; of several, the last of the table.</summary>
    public RaidPeriodTimeParam? GetActiveRaidPeriodTimeDay() => RaidDays(TimeManager.ServerTime).LastOrDefault();

    /// <summary>The slot that is open now. Slots begin today: one that opened yesterday ends at midnight.</summary>
    public RaidPeriodTimeScheduleParam? GetActiveRaidPeriodTime()
    {
        var now = TimeManager.ServerTime;
        return RaidDays(now).SelectMany(day => day.Schedule).LastOrDefault(slot =>
        {
            var start = StartOf(slot, now);
            return start <= now && now <= start + RaidManager.GetTimeSpan(slot.Open);
        });
    }

    /// <summary>The slot that is open now, else the next one of today or the first one of tomorrow.</summary>
    public RaidPeriodTimeScheduleParam? GetRaidScheduleTime(out bool nowCheck)
    {
        nowCheck = false;
        if (GetActiveRaidPeriod() == null) return null;
        if (GetActiveRaidPeriodTime() is { } open)
        {
            nowCheck = true;
            return open;
        }
        if (GetActiveRaidPeriodTimeDay() is not { } day) return null;
        var now = TimeManager.ServerTime;
        return day.Schedule.Find(slot => now < StartOf(slot, now) && StartOf(slot, now) < day.EndAt) ??
            (now.Date.AddDays(1) < day.EndAt ? day.Schedule.FirstOrDefault() : null);
    }

    public RaidManager.RaidScheduleType GetRaidScheduleStatus()
    {
        if (GetActiveRaidPeriod() == null) return RaidManager.RaidScheduleType.Close;
        if (GetActiveRaidPeriodTimeDay() == null) return RaidManager.RaidScheduleType.Open;
        return GetActiveRaidPeriodTime() == null ? RaidManager.RaidScheduleType.CloseSchedule : RaidManager.RaidScheduleType.OpenSchedule;
    }

    public RaidPeriodParam? GetRaidPeriod(int period_id) => mRaidPeriodParam?.Find(period => period.Id == period_id);

    public RaidAreaParam? GetRaidArea(int area_id) => mRaidAreaParam?.Find(area => area.Id == area_id);

    public RaidAreaParam? GetRaidAreaByOrder(int period_id, int order) =>
        mRaidAreaParam?.Find(area => area.PeriodId == period_id && area.Order == order);

    public int GetRaidAreaCount(int period_id) => mRaidAreaParam?.Count(area => area.PeriodId == period_id) ?? 0;

    public RaidBossParam? GetRaidBoss(int boss_id) => mRaidBossParam?.Find(boss => boss.Id == boss_id);

    public List<RaidBossParam> GetRaidBossAll(int period_id) => mRaidBossParam?.FindAll(boss => boss.PeriodId == period_id) ?? [];

    /// <summary>Rounds beyond the table pay like its last one.</summary>
    public string GetRaidBeatReward(int beat_reward_id, int round)
    {
        var rewards = mRaidBeatRewardParam?.Find(param => param.Id == beat_reward_id)?.Rewards ?? [];
        return (rewards.Find(reward => reward.Round == round) ?? rewards.MaxBy(reward => reward.Round))?.RewardId ?? "";
    }

    public List<RaidReward> GetRaidRewardList(string reward_id) => mRaidRewardParam?.Find(param => param.Id == reward_id)?.Rewards ?? [];

    public RaidCompleteRewardParam? GetRaidCompleteReward(int id) => mRaidCompleteRewardParam?.Find(param => param.Id == id);

    /// <summary>The server can replace the events of master data.</summary>
    public GenesisParam? GetGenesisParam()
    {
        if (GameManager.Instance.Player.mGenesisCMS is { UseCMS: true } cms) return cms.GenesisParams?.FirstOrDefault(param => param.IsValid);
        if (mGenesisParam == null)
        {
            DebugUtility.Log("<color=yellow>MasterParam/GetGenesisParam no data!</color>");
            return null;
        }
        var found = mGenesisParam.Find(param => param.IsValid);
        if (found == null) DebugUtility.Log("<color=yellow>MasterParam/GetGenesisParam valid data not found!</color>");
        return found;
    }

    /// <summary>
    /// Notices with a priority come alone, until each has been shown as often as it wants. A notice that has had its turns loses
    /// its priority for the rest of the run.
    /// </summary>
    public LoginInfoParam[]? GetActiveLoginInfos()
    {
        if (mLoginInfoParam == null) return null;
        var player = GameManager.Instance.Player;
        var now = TimeManager.ServerTime;
        int level = player.CalcLevel();
        bool beginner = player.IsBeginner();
        var shown = Array.FindAll(mLoginInfoParam, info => info.IsDisplayable(now, level, beginner) &&
            !(info.scene == LoginInfoParam.SelectScene.Gacha && player.SpentKilnTabs.Contains(info.sval)));
        foreach (var info in shown)
            if (info.priority >= 1 && PlayerPrefsUtility.HasKey(info.CountKey) && PlayerPrefsUtility.GetInt(info.CountKey) >= info.draw_count)
                info.priority = 0;
        return Array.Exists(shown, info => info.priority > 0) ? Array.FindAll(shown, info => info.priority != 0) : shown;
    }

    public LoginInfoParam[] GetAllLoginInfos() => mLoginInfoParam ?? [];

    public List<GuildTrainingCampaign>? GetEnableGuildTraingCampaign()
    {
        if (mGuildTrainingCampaign is not { Count: > 0 }) return null;
        var now = TimeManager.ServerTime;
        return mGuildTrainingCampaign.FindAll(campaign => campaign.BeginAt <= now && now <= campaign.EndAt);
    }

    public UnitUnlockTimeParam[]? GetUnitUnlockTimeParams() => mUnitUnlockTimeParam?.Values.ToArray();

    public UnitUnlockTimeParam? GetUnitUnlockTimeParam(string? key) => Find(mUnitUnlockTimeParam, key);

    public bool IsUnlockableUnit(string? unit_iname, DateTime time) =>
        GetUnitUnlockTimeParam(unit_iname) is not { } window || (window.begin_at <= time && time <= window.end_at);

    public EventMilestoneCategoryParam? GetEventMilestoneCategory(string iname) =>
        mEventMilestoneCategories?.FirstOrDefault(category => category.iname == iname);

    public EventMilestoneParam[]? GetEventMilestonesOfCategory(string event_category_id) => mEventMilestones?
        .Where(milestone => milestone.EventCategoryId == event_category_id).OrderBy(milestone => milestone.DayId).ToArray();

    /// <summary>While the raid screen is open, only its event counts.</summary>
    private IEnumerable<RaidPeriodTimeParam> RaidDays(DateTime now) => (mRaidPeriodTimeParam ?? []).Where(day =>
        (RaidManager.Instance is not { RaidPeriodId: > 0 } raid || raid.RaidPeriodId == day.PeriodId) && day.BeginAt <= now && now <= day.EndAt);

    private static DateTime StartOf(RaidPeriodTimeScheduleParam slot, DateTime now) => now.Date + RaidManager.GetTimeSpan(slot.Begin);
}
