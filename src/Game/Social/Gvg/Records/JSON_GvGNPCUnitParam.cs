namespace VIDA;

public partial class JSON_GvGNPCUnitParam : JSON_VersusDraftUnitParam
{
}
