namespace VIDA;

/// <summary>The season pass as the town shows it.</summary>
public partial class SeasonPassInfo
{
    public int rank;
    public bool active;
    public bool showBadge;
    public int remainingDays;
}
