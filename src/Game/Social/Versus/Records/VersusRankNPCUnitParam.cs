namespace VIDA;

public partial class VersusRankNPCUnitParam : VersusDraftUnitParam
{
}
