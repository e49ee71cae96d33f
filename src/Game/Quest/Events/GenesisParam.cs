namespace VIDA;

public partial class GenesisParam
{
}
