namespace VIDA;

/// <summary>How far the player got in a mission. A daily mission has a state for each day.</summary>
public partial class TrophyState
{
    public string iname;
    public int[] Count = []; // by objective
    public int StartYMD;
    public DateTime RewardedAt;
    public TrophyParam? Param;
    public bool IsEnded; // the reward was fetched
    public bool IsDirty; // the server doesn't know it yet
    public bool IsSending;

    /// <summary>The menu in each room asks this of all open missions in every frame, so it leaves no garbage.</summary>
    public bool IsCompleted
    {
        get
        {
            if (Param == null || Count.Length < Param.Objectives.Length) return false;
            foreach (var objective in Param.Objectives)
            {
                if (Count[objective.index] < objective.RequiredCount) return false;
            }
            return true;
        }
    }

    public bool IsClaimable => IsCompleted && !IsEnded;

    /// <summary>Takes over what the server knows.</summary>
    public void Setup(TrophyParam trophyParam, JSON_TrophyProgress json)
    {
        iname = trophyParam.iname;
        Param = trophyParam;
        int counts = Math.Min(json.pts?.Length ?? 0, Count.Length);
        for (int i = 0; i < counts; i++) Count[i] = json.pts![i];
        if (json.rewarded_at != 0) RewardedAt = MissionTimes.FromYMD(json.rewarded_at);
        IsEnded = json.rewarded_at != 0;
        StartYMD = json.ymd;
    }
}
