namespace VIDA;

/// <summary>The season pass as the town shows it.</summary>
public partial class SeasonPassInfo
{
    public int rank;
    public bool active;
    public bool showBadge;
    public int remainingDays;
    public TownIconStatus status;

    public enum TownIconStatus
    {
        ACTIVE = -1,
        INACTIVE = 0,
        DISABLED = 1,
        COMING_SOON = 2,
    }
}
