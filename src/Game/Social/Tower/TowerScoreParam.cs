namespace VIDA;

public partial class TowerScoreParam
{
}
