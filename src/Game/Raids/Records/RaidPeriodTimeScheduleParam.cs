/*
 * Holds one schedule entry as strings that only the class itself can set.
 */
namespace VIDA;

[Wire]
public partial class RaidPeriodTimeScheduleParam
{
    public string Begin { get; private set; }
    public string Open { get; private set; }
}
