namespace VIDA;

public partial class GuildTrainingEnergyLimit
{
}
