/*
 * Holds the player's own duel standing, which DuelTop replaces whole in SetSelfData.
 */
namespace VIDA;

[Wire]
public partial class DuelSelfData
{
    public int Rank { get; private set; }
    public string PointStr { get; private set; }
    public int Bp { get; private set; }
    public int ChainWin { get; private set; }
    public DateTime LastBattleAt { get; private set; }
    public float Point { get; private set; }
}
