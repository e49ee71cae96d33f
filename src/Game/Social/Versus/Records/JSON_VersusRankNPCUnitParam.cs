namespace VIDA;

public partial class JSON_VersusRankNPCUnitParam : JSON_VersusDraftUnitParam
{
}
