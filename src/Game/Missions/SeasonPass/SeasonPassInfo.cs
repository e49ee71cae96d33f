namespace VIDA;

/// <summary>The season pass as the town shows it.</summary>
public partial class SeasonPassInfo
{
    public int rank;
    public bool active;
    public bool showBadge;
    public int remainingDays;
    public TownIconStatus status;

    public static SeasonPassInfo From(FlowNode_ReqSeasonPassHome.Json_SeasonPassHomeInfo json) => new()
    {
        active = json.active != 0, status = (TownIconStatus)json.status, remainingDays = json.remaining_days, rank = json.rank,
        showBadge = json.unclaimed_milestones + json.unclaimed_rewards > 0,
    };

    public enum TownIconStatus
    {
        ACTIVE = -1,
        INACTIVE = 0,
        DISABLED = 1,
        COMING_SOON = 2,
    }
}
