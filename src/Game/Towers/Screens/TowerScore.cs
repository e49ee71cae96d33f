/*
 * Fills a panel for the floor in GlobalVars.SelectedQuestID with the player's seven counts and two
 * short rankings. Activated takes the title from the floor and the rest from Hub.TowerResuponse,
 * then hands it to Setup, which can also be called directly with other data. The selected quest
 * and the response must be in place before the pin fires.
 */
namespace VIDA;

/// <summary>What the chosen floor has cost the player on this climb, and who has won it best.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0)]
public class TowerScore : Screen
{
    public Label? m_ScoreTitle;

    /// <summary>Turns, fallen units, retreats, healings, battles, defeats and fresh foes.</summary>
    public Label[] Counts = [];
    public TowerRankItem? m_SpdRankTop, m_TecRankTop;
    public GameObject? m_NoRankData;

    public override void Activated(int pinID)
    {
        var climb = Hub.TowerResuponse;
        SetScoreTitleText(Hub.FindTowerFloor(GlobalVars.SelectedQuestID)?.title ?? "");
        Setup(climb.FloorScores, climb.FloorSpdRank, climb.FloorTecRank);
    }

    public void Setup(ViewParam scores, TowerResuponse.TowerRankParam[] speed, TowerResuponse.TowerRankParam[] technical)
    {
        // This order has to match the labels in Counts, and differs from the order in which
        // ViewParam declares its properties.
        int[] counts = [scores.TurnNum, scores.DiedNum, scores.RetireNum, scores.RecoveryNum, scores.ChallengeNum, scores.LoseNum, scores.FloorResetNum];
        // One unknown count turns all the labels to NoScore, so a half-filled result is not shown
        // as if it were whole.
        foreach (var (label, count) in Counts.Zip(counts)) GameUtility.SetText(label, scores.IsNoData ? TowerPlayerInfo.NoScore : Written.Number(count));
        SetRankData(m_SpdRankTop, speed, TOWER_SCORE_TYPE.TURN);
        SetRankData(m_TecRankTop, technical, TOWER_SCORE_TYPE.DIED);
        // The speed list alone decides whether the sign for no ranking appears.
        GameUtility.SetGameObjectActive(m_NoRankData, speed.Length == 0);
    }

    public void SetScoreTitleText(string floor) => GameUtility.SetText(m_ScoreTitle, LocalizedText.Get("sys.TOWER_BRAGDOWN_SCORE_FLOOR", floor));

    /// <summary>
    /// Take accepts a shorter list, so two climbers give two rows.
    /// </summary>
    private static void SetRankData(TowerRankItem? template, TowerResuponse.TowerRankParam[] lines, TOWER_SCORE_TYPE type) =>
        template.Repeat(lines.Take(TowerRankInfo.SHOW_VIP_RANK), (row, line) => row.Setup(line, type, isBrief: true));

    public sealed class ViewParam
    {
        /// <summary>
        /// A count that is not set stays at -1, which keeps it apart from a real 0, such as no
        /// fallen units.
        /// </summary>
        private const int Unknown = -1;

        public int TurnNum { get; init; } = Unknown;
        public int DiedNum { get; init; } = Unknown;
        public int RetireNum { get; init; } = Unknown;
        public int RecoveryNum { get; init; } = Unknown;
        public int FloorResetNum { get; init; } = Unknown;
        public int ChallengeNum { get; init; } = Unknown;
        public int LoseNum { get; init; } = Unknown;

        /// <summary>
        /// Six counts set and LoseNum left at -1 already make this true.
        /// </summary>
        public bool IsNoData => new[] { TurnNum, DiedNum, RetireNum, RecoveryNum, FloorResetNum, ChallengeNum, LoseNum }.Contains(Unknown);
    }
}
