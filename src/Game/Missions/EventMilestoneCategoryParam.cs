namespace VIDA;

/// <summary>The milestones of one event, and the missions that pay for reaching many of them.</summary>
public partial class EventMilestoneCategoryParam
{
    public string iname;
    private string[] mOverallRewards;
    private string[] mDailyRewards;

    public string[] OverallRewards => mOverallRewards;
    public string[] DailyRewards => mDailyRewards;

    public bool Deserialize(JSON_EventMilestoneCategoryParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        mOverallRewards = json.overall_reward_id;
        mDailyRewards = json.daily_overall_reward_id;
        return true;
    }
}
