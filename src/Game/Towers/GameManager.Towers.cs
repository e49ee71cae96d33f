/*
 * Keeps the tower tables, the climb as the server last told it, and the scoring that joins the
 * two. ReadTowers replaces the floor, tower and reward tables whole, and the finders search them
 * by name or by tower. The climb's round decides which reward table FindTowerReward reads. Its
 * counts go through ScoreRow into CalcTowerScore, whose result CalcTowerRank measures against the
 * master data's limits.
 */
namespace VIDA;

// Towers for one player: their tables, the state of the climb and its score.
public partial class GameManager
{
    private List<QuestParam> mTowerBaseQuests = [];
    private List<TowerParam> mTowers = [];
    private List<TowerFloorParam> mTowerFloors = [];
    private Dictionary<string, TowerFloorParam> mTowerFloorsDict = [];
    private List<TowerRewardParam> mTowerRewards = [];
    private List<TowerRoundRewardParam> mTowerRoundRewards = [];
    private TowerResuponse mTowerResuponse = new();

    /// <summary>
    /// Builds a new array on each read, so loops do better to hold on to one.
    /// </summary>
    public TowerParam[] Towers => [.. mTowers];
    public TowerResuponse TowerResuponse => mTowerResuponse;
    public List<TowerResuponse.PlayerUnit>? TowerResuponsePlayerUnit => mTowerResuponse.pdeck;
    public List<TowerResuponse.EnemyUnit>? TowerEnemyUnit => mTowerResuponse.edeck;

    public void Deserialize(JSON_ReqTowerResuponse? json)
    {
        // A new object lets nothing of the former climb linger. Whoever kept the old
        // TowerResuponse still sees the old climb.
        mTowerResuponse = new TowerResuponse();
        mTowerResuponse.Deserialize(json);
    }

    /// <summary>Takes which towers the player may enter.</summary>
    public void Deserialize(JSON_ReqTowerResuponse.Json_TowerProg[]? json)
    {
        // Towers that the answer does not name keep their state, and unknown names are skipped.
        foreach (var progress in json ?? []) FindTower(progress.iname)?.is_unlock = progress.is_open == 1;
    }

    public QuestParam? FindBaseQuest(QuestTypes type, string? iname) => type == QuestTypes.Tower ? Last(mTowerBaseQuests, iname, static quest => quest.iname) : null;

    public TowerParam? FindTower(string? iname) => Last(mTowers, iname, static tower => tower.iname);

    public TowerFloorParam? FindTowerFloor(string? iname) => string.IsNullOrEmpty(iname) ? null : mTowerFloorsDict.GetValueOrDefault(iname);

    /// <summary>
    /// Keeps the table's order, on which FindLastTowerFloor depends: it takes the last row, without
    /// looking at a floor number.
    /// </summary>
    public List<TowerFloorParam> FindTowerFloors(string? towerID) => mTowerFloors.FindAll(floor => floor.tower_id == towerID);

    /// <summary>
    /// Floors form a chain through cond_quest. If A has none, B names A and C names B, then A is
    /// the first, B follows A, and nothing follows C.
    /// </summary>
    public TowerFloorParam? FindFirstTowerFloor(string? towerID) => FindTowerFloors(towerID).Find(static floor => string.IsNullOrEmpty(floor.cond_quest));

    public TowerFloorParam? FindLastTowerFloor(string? towerID) => FindTowerFloors(towerID).LastOrDefault();

    /// <summary>
    /// An empty id is turned away first, as it could otherwise match a first floor, whose
    /// cond_quest is empty.
    /// </summary>
    public TowerFloorParam? FindNextTowerFloor(string? towerID, string? currentFloorID) =>
        string.IsNullOrEmpty(currentFloorID) ? null : FindTowerFloors(towerID).Find(floor => floor.cond_quest == currentFloorID);

    /// <summary>Later climbs have a table of their own.</summary>
    public TowerRewardParam? FindTowerReward(string? iname) => mTowerResuponse.round != 0
        ? Last(mTowerRoundRewards, iname, static reward => reward.iname)
        : Last(mTowerRewards, iname, static reward => reward.iname);

    public List<QuestParam> GetAllTowerQuestParam() =>
        [.. mTowers.SelectMany(tower => FindTowerFloors(tower.iname)).Select(static floor => floor.GetQuestParam()).OfType<QuestParam>()];

    /// <summary>The mean of the points for turns, fallen units, retreats and healings.</summary>
    /// <param name="isNow">This climb, or else the best one.</param>
    public int CalcTowerScore(bool isNow = true)
    {
        var climb = mTowerResuponse;
        int[] counts = isNow ? climb.NowScore : climb.BestScore;
        var tower = FindTower(climb.TowerID);
        // The place in the array is cast to the score type, so the order of the counts must match
        // that enum. Scores of 90, 80, 100 and 75 add up to 345 and give 86, the fraction being
        // dropped. A kind without a row adds 0 but still counts in the divisor.
        return counts.Select((count, kind) => ScoreRow(tower, count, (TOWER_SCORE_TYPE)kind)?.Score ?? 0).Sum() / counts.Length;
    }

    public TOWER_RANK CalcTowerRank(bool isNow = true)
    {
        // The first limit not below the score wins, so limits must ascend and a lower score ranks
        // better: with 10, 20 and 30, a score of 15 gives index 1. A score above them all, or no
        // limits, gives E_MINUS.
        int score = CalcTowerScore(isNow), rank = Array.FindIndex(mMasterParam.TowerRank ?? [], limit => limit >= score);
        return rank < 0 ? TOWER_RANK.E_MINUS : (TOWER_RANK)rank;
    }

    public string ConvertTowerScoreToRank(TowerParam? tower, int count, TOWER_SCORE_TYPE type) => ScoreRow(tower, count, type)?.Rank ?? "";

    /// <summary>The first row that allows so many, or else the last.</summary>
    private TowerScoreParam? ScoreRow(TowerParam? tower, int count, TOWER_SCORE_TYPE type)
    {
        // Null means that there is no table to judge by; callers turn it into a score of 0 or an
        // empty rank.
        if (tower?.score_iname is not { } table || mMasterParam.FindTowerScoreParam(table) is not { Length: > 0 } rows) return null;
        // Rows must go from strict to lenient. With rows for 5, 10 and 20 turns, 7 turns get the
        // second, and 25 fit none and get the last.
        return Array.Find(rows, row => type switch
        {
            TOWER_SCORE_TYPE.TURN => row.TurnCnt >= count,
            TOWER_SCORE_TYPE.DIED => row.DiedCnt >= count,
            TOWER_SCORE_TYPE.RETIRE => row.RetireCnt >= count,
            TOWER_SCORE_TYPE.RECOVER => row.RecoverCnt >= count,
            _ => false,
        }) ?? rows[^1];
    }

    private void ReadTowers(string? language, Json_QuestList json)
    {
        mTowerRewards = Rows(json.towerRewards, static (TowerRewardParam reward, JSON_TowerRewardParam row) => reward.Deserialize(row));
        mTowerRoundRewards = Rows(json.towerRoundRewards, static (TowerRoundRewardParam reward, JSON_TowerRoundRewardParam row) => reward.Deserialize(row));
        mTowerFloors = Rows(json.towerFloors, (TowerFloorParam floor, JSON_TowerFloorParam row) => floor.Deserialize(language, row));
        // ToDictionary throws on a repeated key, so two floors must not share an iname.
        mTowerFloorsDict = mTowerFloors.ToDictionary(static floor => floor.iname);
        mTowers = Rows(json.towers, (TowerParam tower, JSON_TowerParam row) => tower.Deserialize(language, row));
        ReadMultiTowers(language, json);
    }
}
