/*
 * Carries the player's rank and points, the latter as text.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelRankData
{
    public int rank;
    public string rank_point;
}
