namespace VIDA;

public partial class RaidPeriodTimeScheduleParam
{
    public string Begin { get; }
    public string Open { get; }
}
