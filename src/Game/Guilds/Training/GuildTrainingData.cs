namespace VIDA;

/// <summary>A place at the training ground.</summary>
public class GuildTrainingData
{
    /// <summary>From 1.</summary>
    public int SlotNo { get; set; }

    /// <summary>0 while nobody trains here.</summary>
    public long UnitIid { get; set; }
    public DateTime EndTime { get; set; }
    public bool IsTrainingFinish => UnitIid > 0 && EndTime <= TimeManager.ServerTime;

    public bool Deserialize(Json_GuildTrainingData? json)
    {
        if (json is null) return false;
        (SlotNo, UnitIid, EndTime) = (json.no, json.unit_iid, TimeManager.FromUnixTime(json.end_time));
        return true;
    }

    public static GuildTrainingData CreateDummy(int no) => new() { SlotNo = no };
}

/// <summary>The energy that training uses, as it stood at one moment.</summary>
public class GuildTrainingEnergy
{
    public DateTime BaseTime { get; set; }
    public int EnergyNum { get; set; }
    public int EnergyLimit { get; set; }

    public bool Deserialize(Json_GuildTrainingEnergy? json)
    {
        if (json is null) return false;
        (BaseTime, EnergyNum, EnergyLimit) = (TimeManager.FromUnixTime(json.base_time), json.num, json.limit);
        return true;
    }

    /// <param name="rate">What is used in a second.</param>
    public int At(DateTime time, double rate) => Math.Max(0, EnergyNum - (int)Math.Max(0, rate * (time - BaseTime).TotalSeconds));
}

public class GuildTrainingReward
{
    public RewardIcon.eType RewardType { get; set; }
    public string Iname { get; set; }
    public int Num { get; set; }

    public bool Deserialize(Json_GuildTrainingReward? json)
    {
        if (json is null) return false;
        (RewardType, Iname, Num) = ((RewardIcon.eType)json.itype, json.iname, json.num);
        return true;
    }
}
