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

    private static TowerResuponse Climb => Hub.TowerResuponse;

    public void Refresh()
    {
        GameUtility.SetText(ArrivedNum, Climb.IsFirstClear ? LocalizedText.Get("sys.TOWER_ARRIVED", Climb.arrived_num) : LocalizedText.Get("sys.TOWER_ARRIVED_AGAIN"));
        CountUp(0);
        Player.OnTowerScore(isNow: true);
    }

    private void CountUp(int index)
    {
        if (index == CountupText.Length)
        {
            ShowTotal();
            return;
        }
        int score = Climb.NowScore[index];
        CountupText[index].Play(score, () =>
        {
            GameUtility.SetText(ScoreObj[index], Hub.ConvertTowerScoreToRank(Hub.FindTower(Climb.TowerID), score, (TOWER_SCORE_TYPE)index));
            GameUtility.SetGameObjectActive(NewRecord[index], score < Climb.OldBestScore[index]);
            CountUp(index + 1);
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
