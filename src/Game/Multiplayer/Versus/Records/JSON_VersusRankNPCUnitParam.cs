namespace VIDA;

[Wire]
public partial class JSON_VersusRankNPCUnitParam : JSON_VersusDraftUnitParam
{
}
