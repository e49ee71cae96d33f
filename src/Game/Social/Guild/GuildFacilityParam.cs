namespace VIDA;

public partial class GuildFacilityParam
{
}
