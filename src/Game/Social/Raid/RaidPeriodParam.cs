namespace VIDA;

public partial class RaidPeriodParam
{
}
