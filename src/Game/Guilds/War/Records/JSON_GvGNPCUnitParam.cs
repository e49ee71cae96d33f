namespace VIDA;

[Wire]
public partial class JSON_GvGNPCUnitParam : JSON_VersusDraftUnitParam
{
}
