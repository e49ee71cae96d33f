namespace VIDA;

public partial class GuildFacilityLvParam
{
}
