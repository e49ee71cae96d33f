namespace VIDA;

public partial class TrophyParam
{
}
