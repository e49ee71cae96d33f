namespace VIDA;

public partial class GuildTrainingUnit
{
}
