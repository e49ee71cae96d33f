/*
 * Holds a player's own duel standing: rank, points, chain and last battle.
 */
namespace VIDA;

[Wire]
public partial class DuelSelfData
{
    public int Rank { get; }
    public string PointStr { get; }
    public int Bp { get; }
    public int ChainWin { get; }
    public DateTime LastBattleAt { get; }
    public float Point { get; }
}
