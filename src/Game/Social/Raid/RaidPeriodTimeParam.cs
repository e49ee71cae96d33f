namespace VIDA;

public partial class RaidPeriodTimeParam
{
}
