namespace VIDA;

/// <summary>At the top: turns, fallen units, retreats and healings run up one after another and are graded; then comes the grade for all, and the player's places.</summary>
public class TowerClear : Widget
{
    private const int RANKIN_SCORE = 10;

    public Label? ArrivedNum, RankInfo;
    public DamageCounter[] CountupText = [];

    /// <summary>Each count's grade, and the mark for one that was never better.</summary>
    public Label[] ScoreObj = [];
    public GameObject[] NewRecord = [];
    public Label? TotalScoreImg;

    private int CountupIndex;

    private static TowerResuponse Climb => Hub.TowerResuponse;

    public void Refresh()
    {
        GameUtility.SetText(ArrivedNum, Climb.IsFirstClear ? LocalizedText.Get("sys.TOWER_ARRIVED", Climb.arrived_num) : LocalizedText.Get("sys.TOWER_ARRIVED_AGAIN"));
        CountUp();
        Player.OnTowerScore(isNow: true);
    }

    /// <summary>Who doesn't want to wait sees the present count whole, and the next one begins.</summary>
    public void OnClickNext() => CountupText.ElementAtOrDefault(CountupIndex)?.Skip();

    private void CountUp()
    {
        int score = Climb.NowScore[CountupIndex];
        CountupText[CountupIndex].Play(score, () =>
        {
            GameUtility.SetText(ScoreObj[CountupIndex], Hub.ConvertTowerScoreToRank(Hub.FindTower(Climb.TowerID), score, (TOWER_SCORE_TYPE)CountupIndex));
            GameUtility.SetGameObjectActive(NewRecord[CountupIndex], score < Climb.OldBestScore[CountupIndex]);
            if (++CountupIndex < CountupText.Length) CountUp();
            else ShowTotal();
        });
    }

    private void ShowTotal()
    {
        GameUtility.SetText(TotalScoreImg, TowerPlayerInfo.GradeOf(Hub.CalcTowerRank()));
        List<string> places = [];
        if (Climb.speedRank is > 0 and <= RANKIN_SCORE) places.Add(LocalizedText.Get("sys.TOWER_PLACE_TURNS", Climb.speedRank));
        if (Climb.techRank is > 0 and <= RANKIN_SCORE) places.Add(LocalizedText.Get("sys.TOWER_PLACE_FALLEN", Climb.techRank));
        GameUtility.SetText(RankInfo, string.Join('\n', places));
    }
}
