namespace VIDA;

public partial class TrophyObjective
{
}
