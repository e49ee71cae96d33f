namespace VIDA;

/// <summary>Whether help can be called for a boss.</summary>
public enum RaidSOSStatus
{
    Invalid = 0,
    Valid = 1,
    Done = 2,
}

/// <summary>What a set of rewards was won for.</summary>
public enum RaidRewardKind
{
    Beat = 0,
    DamageRatio = 1,
    DamageAmount = 2,
    AreaClear = 3,
    Complete = 4,
}

/// <summary>How a boss stands.</summary>
public class RaidBossInfo
{
    private bool mIsTimeOver;

    public int No { get; private set; }
    public int BossId { get; private set; }
    public int Round { get; private set; }
    public int MaxHP { get; private set; }
    public int HP { get; private set; }
    public long StartTime { get; private set; }
    public bool IsReward { get; private set; }
    public RaidBossParam? RaidBossParam { get; private set; }

    /// <summary>When the boss leaves. Odd seconds of its time don't count.</summary>
    public DateTime End => TimeManager.FromUnixTime(StartTime) + new TimeSpan((int)(RaidBossParam?.TimeLimitSpan.TotalHours ?? 0), RaidBossParam?.TimeLimitSpan.Minutes ?? 0, 0);

    /// <summary>Once its time is over it stays so, whatever the clock says later.</summary>
    public bool IsTimeOver => mIsTimeOver |= End < TimeManager.ServerTime;

    public bool Deserialize(JSON_RaidBossInfo json)
    {
        No = json.no;
        BossId = json.boss_id;
        Round = json.round;
        HP = json.current_hp;
        StartTime = json.start_time;
        (IsReward, mIsTimeOver) = (json.is_reward == 1, json.is_timeover == 1);
        RaidBossParam = GameManager.Instance.MasterParam.GetRaidBoss(BossId);
        if (RaidBossParam is null) return false;
        MaxHP = RaidBossParam.CalcMaxHP(Round);
        return true;
    }
}

/// <summary>A boss with the player who found it and those who help.</summary>
public class RaidBossData
{
    public string OwnerUID { get; private set; } = "";
    public string OwnerName { get; private set; } = "";
    public int AreaId { get; private set; }
    public RaidBossInfo? RaidBossInfo { get; private set; }
    public RaidSOSStatus SOSStatus { get; private set; }

    /// <summary>Who struck last stands first.</summary>
    public List<RaidSOSMember> SOSMember { get; private set; } = [];

    /// <summary>None for an answer that tells of no boss.</summary>
    public static RaidBossData? From(JSON_RaidBossData? json)
    {
        if (json?.boss_info is null) return null;
        var data = new RaidBossData();
        data.Deserialize(json);
        return data;
    }

    public bool Deserialize(JSON_RaidBossData json)
    {
        (OwnerUID, OwnerName, AreaId) = (json.uid, json.name, json.area_id);
        if (json.boss_info is null || !(RaidBossInfo = new()).Deserialize(json.boss_info)) return false;
        SOSStatus = (RaidSOSStatus)json.sos_status;
        SOSMember = [.. (json.sos_member ?? []).Select(static member => new RaidSOSMember(member)).OrderByDescending(static member => member.LastBattleTime)];
        return true;
    }

    public void SOSDone() => SOSStatus = RaidSOSStatus.Done;
}

/// <summary>The player's attempts. One comes back every so many minutes.</summary>
public class RaidBP(int minutes)
{
    public int Current { get; private set; } = 5;
    public int Max { get; private set; } = 5;

    /// <summary>When the next one comes.</summary>
    public DateTime At { get; private set; }

    public bool Deserialize(Json_RaidBP json)
    {
        (Current, Max, At) = (json.pt, json.max, TimeManager.FromUnixTime(json.at).AddMinutes(minutes));
        return true;
    }

    public void AddPoint() => Current++;

    public void AddMinutes() => At = At.AddMinutes(minutes);
}

/// <summary>Rewards that the player has won and not yet seen.</summary>
public sealed record RaidRewardData(RaidRewardKind Kind, Json_Gift[] Rewards);

/// <summary>Somebody who came to help with a boss.</summary>
public class RaidSOSMember(JSON_RaidSOSMember json)
{
    public string FUID { get; } = json.fuid;
    public string Name { get; } = json.name;
    public int Lv { get; } = json.lv;
    public UnitData? Unit { get; } = FriendData.UnitOf(json.unit);
    public RaidRescueMemberType MemberType { get; } = (RaidRescueMemberType)json.member_type;
    public long LastBattleTime { get; } = json.last_battle_time;
}

/// <summary>Somebody who calls for help, and the boss that is too much for them.</summary>
public class RaidRescueMember(JSON_RaidRescueMember json)
{
    public string UID { get; } = json.uid;
    public string Name { get; } = json.name;
    public int Lv { get; } = json.lv;
    public RaidRescueMemberType MemberType { get; } = (RaidRescueMemberType)json.member_type;
    public UnitData? Unit { get; } = FriendData.UnitOf(json.unit);
    public string SelectedAward { get; } = json.selected_award;
    public DateTime LastLogin { get; } = TimeManager.FromUnixTime(json.lastlogin);
    public int AreaId { get; } = json.area_id;
    public int BossId { get; } = json.boss_id;
    public int Round { get; } = json.round;
    public int CurrentHp { get; } = json.current_hp;
    public long StartTime { get; } = json.start_time;
    public RaidBossParam? Boss => GameManager.Instance.MasterParam.GetRaidBoss(BossId);
}
