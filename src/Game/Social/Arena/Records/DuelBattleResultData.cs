/*
 * Holds the outcome of one duel, which DuelResultWindow fills through Deserialize and then reads
 * for its labels and icons.
 */
namespace VIDA;

[Wire]
public partial class DuelBattleResultData
{
    public int BeforeRank { get; }
    /// <summary>
    /// Smaller is better: a value below BeforeRank is a rise.
    /// </summary>
    public int AfterRank { get; }
    public string PointStr { get; }
    public int ChainWin { get; }
    public int AddPlayerExp { get; }
    public int AddGold { get; }
    public bool IsWin { get; }
    /// <summary>
    /// May hold null entries, which the result window skips.
    /// </summary>
    public JSON_DuelRewardData[] WinLoseRewards { get; }
    public JSON_DuelRewardData[] ChainWinRewards { get; }
    public int Point_Base { get; }
    public int Point_BonusUnit { get; }
    public int Point_ChainWin { get; }
    public int Point_RestAct { get; }
    public int Point_EnemyRank { get; }
    public float Point { get; }
    public int mPoint_Base;
    public int mPoint_BonusUnit;
    public int mPoint_ChainWin;
    public int mPoint_RestAct;
    public int mPoint_EnemyRank;
}
