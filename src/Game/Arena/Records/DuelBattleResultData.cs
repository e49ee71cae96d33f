/*
 * Holds the outcome of one duel. DuelResultWindow.Setup fills it through Deserialize, and the
 * window then reads its ranks, points and rewards.
 */
namespace VIDA;

[Wire]
public partial class DuelBattleResultData
{
    public int BeforeRank { get; private set; }
    public int AfterRank { get; private set; }
    public string PointStr { get; private set; }
    public int ChainWin { get; private set; }
    public int AddPlayerExp { get; private set; }
    public int AddGold { get; private set; }
    public bool IsWin { get; private set; }
    public JSON_DuelRewardData[] WinLoseRewards { get; private set; }
    public JSON_DuelRewardData[] ChainWinRewards { get; private set; }
    public int Point_Base => mPoint_Base;
    public int Point_BonusUnit => mPoint_BonusUnit;
    public int Point_ChainWin => mPoint_ChainWin;
    public int Point_RestAct => mPoint_RestAct;
    public int Point_EnemyRank => mPoint_EnemyRank;
    public float Point { get; private set; }
    /// <summary>
    /// This and the fields below back the Point_ properties, which the window reads for the
    /// breakdown; the fields themselves can be written from outside.
    /// </summary>
    public int mPoint_Base;
    public int mPoint_BonusUnit;
    public int mPoint_ChainWin;
    public int mPoint_RestAct;
    public int mPoint_EnemyRank;
}
