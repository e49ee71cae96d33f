namespace VIDA;

[Wire("IsSecret", "IsHidden", "Id", "DraftUnitId", "Weight")]
public partial class VersusRankNPCUnitParam : VersusDraftUnitParam
{
}
