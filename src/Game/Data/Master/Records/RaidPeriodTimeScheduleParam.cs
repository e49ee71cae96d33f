namespace VIDA;

[Wire]
public partial class RaidPeriodTimeScheduleParam
{
    public string Begin { get; }
    public string Open { get; }
}
