namespace VIDA;

public partial class GuildTrainingCampaign
{
}
