namespace VIDA;

/// <summary>The best climbs, by turns or by fallen units.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0)]
public class TowerRankInfo : Screen
{
    public GameObject? Template, NotDataObj;
    public Toggle? Speed, Tech;
    public TowerPlayerInfo? Own;

    public override void Activated(int pinID) => Refresh();

    protected override void Start() => Speed.OrNull()?.Changed.Add(_ => Refresh());

    private void Refresh()
    {
        var hub = GameManager.Instance;
        bool speed = Speed.OrNull()?.IsOn != false;
        var lines = speed ? hub.TowerResuponse.SpdRank : hub.TowerResuponse.TecRank;
        Template.Repeat(lines, (row, line) =>
        {
            DataSource.Bind(row, line.unit);
            DataSource.Bind(row, line);
            string grade = hub.ConvertTowerScoreToRank(hub.FindTower(hub.TowerResuponse.TowerID), line.score, speed ? TOWER_SCORE_TYPE.TURN : TOWER_SCORE_TYPE.DIED);
            row.Get<TowerRankItem>()!.Setup(line, grade);
        });
        GameUtility.SetGameObjectActive(NotDataObj, lines.Length == 0);
        Own.OrNull()?.RefreshData();
    }
}

public class TowerRankItem : Component
{
    public Label? m_UserName, m_Rank, m_Score, m_Grade;

    public void Setup(TowerResuponse.TowerRankParam line, string grade)
    {
        GameUtility.SetText(m_UserName, line.name);
        GameUtility.SetText(m_Grade, grade);
        m_Rank.SetNumber(line.rank);
        m_Score.SetNumber(line.score);
    }
}

/// <summary>The player's counts: turns, fallen units, retreats and healings.</summary>
public class TowerPlayerInfo : Component
{
    private const string NoScore = "-";

    public Label[] Now = [], Best = [];
    public Label? SpdRank, TecRank, TotalScore;

    public void RefreshData()
    {
        var hub = GameManager.Instance;
        var climb = hub.TowerResuponse;
        bool ranked = climb.speedRank != 0 && climb.techRank != 0;
        foreach (var (label, count) in Now.Zip([climb.turn_num, climb.died_num, climb.retire_num, climb.recover_num])) label.SetNumber(count);
        foreach (var (label, count) in Best.Zip([climb.spd_score, climb.tec_score, climb.ret_score, climb.rcv_score])) Write(label, $"{count}");
        Write(SpdRank, $"{climb.speedRank}");
        Write(TecRank, $"{climb.techRank}");
        Write(TotalScore, hub.CalcTowerRank(isNow: climb.clear != 0).ToString().Replace("_PLUS", "+").Replace("_MINUS", "-"));

        void Write(Label? label, string text) => GameUtility.SetText(label, ranked ? text : NoScore);
    }
}

/// <summary>After a floor: what it gave, how the party stands, and at the top how the whole climb went.</summary>
public class TowerQuestResult : Component
{
    public GameObject? Won, Lost, MemberTemplate;
    public Label? Title, Arrival;
    public TowerQuestDropItemList? Rewards;
    public TowerPlayerInfo? Score;
    public TowerMissionLine? Task;

    protected override void Start()
    {
        var hub = GameManager.Instance;
        var (climb, battle) = (hub.TowerResuponse, SceneBattle.Instance!.Battle!);
        if (hub.FindTowerFloor(battle.QuestID) is not { } floor) return;
        bool won = battle.GetQuestResult() == BattleCore.QuestResult.Win;
        GameUtility.SetGameObjectActive(Won, won);
        GameUtility.SetGameObjectActive(Lost, !won);
        GameUtility.SetText(Title, $"{floor.name}: {floor.title}");
        var (quest, record) = (floor.GetQuestParam(), battle.GetQuestRecord()!);
        for (int i = 0; won && i < record.bonusCount; i++)
            if ((record.bonusFlags >> i & 1) != 0) quest!.SetMissionFlag(i, true);
        bool isOpen = won && (quest?.HasMission() != true || quest.IsMissionCompleteALL());
        if (isOpen) Rewards.OrNull()?.Refresh(floor);
        Task.ShowTasks(quest);
        MemberTemplate.Repeat(hub.Player.FindPartyOfType(PlayerPartyTypes.Tower).ToUnits().OfType<UnitData>());

        GameUtility.SetText(Arrival, won && !isOpen ? LocalizedText.Get("sys.TOWER_TASKS_LEFT") : climb.IsNotClear ? LocalizedText.Get("sys.TOWER_SO_FAR")
            : climb.IsFirstClear ? LocalizedText.Get("sys.TOWER_ARRIVED", climb.arrived_num) : LocalizedText.Get("sys.TOWER_ARRIVED_AGAIN"));
        Score.OrNull()?.RefreshData();
        if (climb.IsNotClear) GameUtility.SetGameObjectActive(Score.OrNull()?.TotalScore.OrNull()?.Transform.Parent, false);
        else hub.Player.OnTowerScore(isNow: true);
    }
}
