/*
 * Draws the tower ranking: a screen of climbers, the row for one climber, and a panel of the
 * player's own counts. The "Refresh" pin and a change of the Speed toggle both end in Refresh,
 * which picks one of two lists from Hub.TowerResuponse, repeats the row template over it and then
 * has the panel redraw itself. All three read that shared response and keep no copy, so it has to
 * be filled before the pin fires. The row also serves the brief lists of TowerScore.
 */
namespace VIDA;

/// <summary>The best climbs, by turns or by fallen units.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_OUTPUT_GUILD, "Show a guild", PinTypes.Output, 10)]
public class TowerRankInfo : GuildScreen
{
    public const int PIN_OUTPUT_GUILD = 10;

    /// <summary>So many of the best are shown in short lists.</summary>
    public const int SHOW_VIP_RANK = 3;

    public TowerRankItem? Template;
    public GameObject? NotDataObj;
    public Toggle? Speed, Tech;
    public TowerPlayerInfo? Own;

    /// <summary>
    /// Without a Speed toggle the comparison is null != false, which is true, so the ranking by
    /// turns is the default.
    /// </summary>
    private bool IsSpeed => Speed.OrNull()?.IsOn != false;

    public override void Activated(int pinID) => Refresh();

    /// <summary>
    /// A row with no line bound, or a climber without a guild, passes 0 as the guild's id.
    /// </summary>
    public void OnGuild(GameObject row) => ShowGuild(BoundAt<TowerResuponse.TowerRankParam>(row)?.ViewGuild?.id ?? 0, PIN_OUTPUT_GUILD);

    /// <summary>
    /// Only Speed is listened to, so a tap on Tech redraws the list only if it also changes Speed.
    /// </summary>
    protected override void Start() => Speed.OrNull()?.Changed.Add(_ => Refresh());

    private void Refresh()
    {
        var lines = IsSpeed ? Hub.TowerResuponse.SpdRank : Hub.TowerResuponse.TecRank;
        // The score type must go with the list chosen above, as each row grades its score by it.
        Template.Repeat(lines, (row, line) => row.Setup(line, IsSpeed ? TOWER_SCORE_TYPE.TURN : TOWER_SCORE_TYPE.DIED));
        GameUtility.SetGameObjectActive(NotDataObj, lines.Length == 0);
        Own.OrNull()?.RefreshData();
    }
}

/// <summary>A line of a ranking. The first three have medals.</summary>
public class TowerRankItem : Widget
{
    public ImageArray? Medal;
    public Label? m_UserName, m_UserLv, m_Rank, m_Score, m_Grade;

    /// <param name="isBrief">Without grade and guild.</param>
    public void Setup(TowerResuponse.TowerRankParam line, TOWER_SCORE_TYPE type, bool isBrief = false)
    {
        DataSource.Bind(GameObject, line.unit);
        // Rank 1 takes image 0, and ranks beyond the images share the last one: with four images,
        // rank 9 takes image 3. Clamp throws if its upper bound is below 1, so Medal needs at
        // least one image.
        if (Medal) Medal!.ImageIndex = Math.Clamp(line.rank, 1, Medal.Images.Length) - 1;
        // The number is blank only below the count of images: with four, ranks 1 to 3 show a medal
        // alone and rank 4 is the first one written. Without Medal the comparison with null is
        // false, so the number is written.
        GameUtility.SetText(m_Rank, line.rank < Medal.OrNull()?.Images.Length ? "" : $"{line.rank}");
        GameUtility.SetText(m_UserName, line.name);
        GameUtility.SetText(m_UserLv, !isBrief && line.ViewGuild is { id: > 0 } guild ? LocalizedText.Get("sys.TOWER_CLIMBER_OF", line.lv, guild.name) : LocalizedText.Get("sys.TOWER_CLIMBER", line.lv));
        GameUtility.SetText(m_Grade, isBrief ? "" : Hub.ConvertTowerScoreToRank(Hub.FindTower(Hub.TowerResuponse.TowerID), line.score, type));
        GameUtility.SetText(m_Score, line.score);
    }
}

/// <summary>The player's counts: turns, fallen units, retreats and healings, which are graded, then battles, defeats and fresh foes.</summary>
public class TowerPlayerInfo : Widget
{
    internal const string NoScore = "–";

    public Label[] Now = [], Best = [];
    public Label? SpdRank, TecRank, TotalScore;

    /// <summary>Who leads the party.</summary>
    public GameObject? Leader;

    private static TowerResuponse Climb => Hub.TowerResuponse;

    public void RefreshData()
    {
        UpdateNowScore();
        UpdateBestScore();
        UpdateTotalScore();
        Leader.Show(Hub.Player.FindPartyOfType(PlayerPartyTypes.Tower).ToUnits().FirstOrDefault());
    }

    internal static string GradeOf(TOWER_RANK rank) => rank.ToString().Replace("_PLUS", "+").Replace("_MINUS", "-");

    private void UpdateNowScore()
    {
        // Zip pairs by position and stops at the shorter side. The labels must therefore stand in
        // this order, and a NowScore of another length would shift the three counts after it.
        foreach (var (label, count) in Now.Zip([.. Climb.NowScore, Climb.challenge_num, Climb.lose_num, Climb.reset_num])) GameUtility.SetText(label, count);
    }

    private void UpdateBestScore()
    {
        int[] best = [.. Climb.BestScore, Climb.challenge_score, Climb.lose_score, Climb.reset_score];
        // Only indexes below TOWER_SCORE_TYPE.NUM are valid score types and get a grade. Unlike
        // the Zip for the current counts, this indexes best by label, so Best may not hold more
        // labels than there are counts.
        foreach (var (i, label) in Best.Index())
            Write(label, i < (int)TOWER_SCORE_TYPE.NUM ? $"{best[i]} {Hub.ConvertTowerScoreToRank(Hub.FindTower(Climb.TowerID), best[i], (TOWER_SCORE_TYPE)i)}" : $"{best[i]}");
    }

    private void UpdateTotalScore()
    {
        Write(SpdRank, $"{Climb.speedRank}");
        Write(TecRank, $"{Climb.techRank}");
        Write(TotalScore, GradeOf(Hub.CalcTowerRank(isNow: !Climb.IsNotClear)));
    }

    /// <summary>Who has never reached the end has no best climb.</summary>
    private static void Write(Label? label, string text) => GameUtility.SetText(label, Climb.speedRank != 0 && Climb.techRank != 0 ? text : NoScore);
}
