namespace VIDA;

public partial class GuildTrainingEnergyItem
{
}
