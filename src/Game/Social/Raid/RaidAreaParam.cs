namespace VIDA;

public partial class RaidAreaParam
{
}
