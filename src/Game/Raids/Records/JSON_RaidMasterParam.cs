namespace VIDA;

public abstract partial class JSON_RaidMasterParam
{
}
