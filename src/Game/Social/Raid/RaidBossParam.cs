namespace VIDA;

public partial class RaidBossParam
{
}
