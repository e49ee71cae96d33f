/*
 * Shows a tower's rankings and the player's own counts, taken from Hub.TowerResuponse.
 * TowerRankInfo picks one of two lists by its toggle and has a TowerRankItem fill each row, then
 * refreshes the player's panel. Nothing is fetched here, so the rankings must have been read
 * before the screen's pin is activated. TowerPlayerInfo also serves by itself, wherever its
 * RefreshData is called.
 */
namespace VIDA;

/// <summary>The best climbs, by turns or by fallen units.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0)]
public class TowerRankInfo : Screen
{
    /// <summary>So many of the best are shown in short lists.</summary>
    public const int SHOW_VIP_RANK = 3;

    public TowerRankItem? Template;
    public GameObject? NotDataObj;
    public Toggle? Speed, Tech;
    public TowerPlayerInfo? Own;

    public override void Activated(int pinID) => Refresh();

    /// <summary>
    /// Only listens for the toggle. The first list comes with the pin.
    /// </summary>
    protected override void Start() => Speed.OrNull()?.Changed.Add(_ => Refresh());

    private void Refresh()
    {
        // Without a toggle, the list by turns is shown.
        bool speed = Speed.OrNull()?.IsOn != false;
        var lines = speed ? Hub.TowerResuponse.SpdRank : Hub.TowerResuponse.TecRank;
        Template.Repeat(lines, (row, line) => row.Setup(line, speed ? TOWER_SCORE_TYPE.TURN : TOWER_SCORE_TYPE.DIED));
        GameUtility.SetGameObjectActive(NotDataObj, lines.Length == 0);
        Own.OrNull()?.RefreshData();
    }
}

/// <summary>A line of a ranking. The first three have medals.</summary>
public class TowerRankItem : Widget
{
    public ImageArray? Medal;
    public Label? m_UserName, m_UserLv, m_Rank, m_Score, m_Grade;

    public void Setup(TowerResuponse.TowerRankParam line, TOWER_SCORE_TYPE type, bool isGraded = true)
    {
        DataSource.Bind(GameObject, line.unit);
        // Ranks past the last image share it, and a rank below 1 gets the first: with four images,
        // rank 7 gives index 3.
        if (Medal) Medal!.ImageIndex = Math.Clamp(line.rank, 1, Medal.Images.Length) - 1;
        // The number is left out where the medal tells the rank. With four images, ranks 1 to 3
        // stay blank and rank 4 is written; without medals every rank is written.
        GameUtility.SetText(m_Rank, line.rank < Medal.OrNull()?.Images.Length ? "" : $"{line.rank}");
        GameUtility.SetText(m_UserName, line.name);
        GameUtility.SetText(m_UserLv, string.IsNullOrEmpty(line.guild) ? LocalizedText.Get("sys.TOWER_CLIMBER", line.lv) : LocalizedText.Get("sys.TOWER_CLIMBER_OF", line.lv, line.guild));
        GameUtility.SetText(m_Grade, isGraded ? Hub.ConvertTowerScoreToRank(Hub.FindTower(Hub.TowerResuponse.TowerID), line.score, type) : "");
        m_Score.SetNumber(line.score);
    }
}

/// <summary>The player's counts: turns, fallen units, retreats and healings, which are graded, then battles, defeats and fresh foes.</summary>
public class TowerPlayerInfo : Widget
{
    internal const string NoScore = "–";

    public Label[] Now = [], Best = [];
    public Label? SpdRank, TecRank, TotalScore;

    public void RefreshData()
    {
        var climb = Hub.TowerResuponse;
        // Both ranks must be set. If either is 0, everything that goes through Write shows a dash,
        // while the present counts still appear.
        bool ranked = climb.speedRank != 0 && climb.techRank != 0;
        // The order of the labels decides what each one shows. Zip stops at the shorter side.
        foreach (var (label, count) in Now.Zip([.. climb.NowScore, climb.challenge_num, climb.lose_num, climb.reset_num])) label.SetNumber(count);
        int[] best = [.. climb.BestScore, climb.challenge_score, climb.lose_score, climb.reset_score];
        // Labels below NUM get a grade behind the count, the rest the bare count. Best may hold no
        // more labels than there are values, or the index runs out of range.
        foreach (var (i, label) in Best.Index())
            Write(label, i < (int)TOWER_SCORE_TYPE.NUM ? $"{best[i]} {Hub.ConvertTowerScoreToRank(Hub.FindTower(climb.TowerID), best[i], (TOWER_SCORE_TYPE)i)}" : $"{best[i]}");
        Write(SpdRank, $"{climb.speedRank}");
        Write(TecRank, $"{climb.techRank}");
        Write(TotalScore, GradeOf(Hub.CalcTowerRank(isNow: climb.clear != 0)));

        void Write(Label? label, string text) => GameUtility.SetText(label, ranked ? text : NoScore);
    }

    /// <summary>
    /// Turns the enum's name into what is shown, such as A_PLUS into A+.
    /// </summary>
    internal static string GradeOf(TOWER_RANK rank) => rank.ToString().Replace("_PLUS", "+").Replace("_MINUS", "-");
}
