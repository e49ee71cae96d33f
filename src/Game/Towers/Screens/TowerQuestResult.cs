using System.Collections;

namespace VIDA;

/// <summary>After a floor: its tasks, what it gave, piece by piece, and how the win heals the party; at the top, how the whole climb went.</summary>
[Pin(PIN_OUT_MISSION_FAILED, "ミッション不達成", PinTypes.Output, PIN_OUT_MISSION_FAILED)]
[Pin(PIN_OUT_MISSION_FAILED_ENEMY_RESET, "ミッション不達成（敵が復活した）", PinTypes.Output, PIN_OUT_MISSION_FAILED_ENEMY_RESET)]
public class TowerQuestResult : Screen
{
    public const int PIN_OUT_MISSION_FAILED = 200, PIN_OUT_MISSION_FAILED_ENEMY_RESET = 201;

    private const float RewardSeconds = 0.35f, HealSeconds = 1;

    public GameObject? Won, Lost;
    public TowerUnitIsDead? MemberTemplate;
    public Label? Title, SoFar;
    public TowerQuestDropItemList? Rewards;
    public TowerPlayerInfo? Score;
    public TowerMissionLine? Task;
    public TowerClear? TowerClear;

    private eTowerResultFlags m_TowerResultFlags;

    // The ticks of the tasks that this battle has done.
    private List<GameObject> mObjectiveStars = [];

    // Each member of the party, with how it left the battle.
    private (TowerUnitIsDead Bar, Unit? Fought)[] mHpBar = [];

    [Flags]
    private enum eTowerResultFlags
    {
        Win = 1,
        ShowRank = 8,
        MissionFailure = 16,
    }

    private bool IsUnlockNextFloor => Is(eTowerResultFlags.Win) && !Is(eTowerResultFlags.MissionFailure);

    /// <summary>The floor has to be won once more, against fresh foes.</summary>
    private bool IsEnemyReset => Is(eTowerResultFlags.Win) && Is(eTowerResultFlags.MissionFailure);

    protected override void Start()
    {
        var battle = SceneBattle.Instance!.Battle!;
        if (Hub.FindTowerFloor(battle.QuestID) is not { } floor || floor.GetQuestParam() is not { } quest) return;
        bool[] before = [.. Enumerable.Range(0, quest.MissionNum).Select(quest.IsMissionClear)];
        UpdateResultFlags(floor, quest, battle.GetQuestRecord()!, battle.GetQuestResult());
        GameUtility.SetGameObjectActive(Won, Is(eTowerResultFlags.Win));
        GameUtility.SetGameObjectActive(Lost, !Is(eTowerResultFlags.Win));
        GameUtility.SetText(Title, LocalizedText.Get("sys.WITH_COLON", floor.name, floor.title));
        GameUtility.SetGameObjectActive(Rewards, IsUnlockNextFloor);
        mObjectiveStars = [.. Task.ShowTasks(quest).Where((_, i) => quest.IsMissionClear(i) && !before[i]).Select(static line => line.Done!)];
        GameUtility.SetText(SoFar, LocalizedText.Get(IsEnemyReset ? "sys.TOWER_TASKS_LEFT" : "sys.TOWER_SO_FAR"));
        Score.OrNull()?.RefreshData();
        GameUtility.SetGameObjectActive(Score, !Is(eTowerResultFlags.ShowRank));
        GameUtility.SetGameObjectActive(TowerClear, Is(eTowerResultFlags.ShowRank));
        mHpBar = [.. MemberTemplate.Repeat(Hub.Player.FindPartyOfType(PlayerPartyTypes.Tower).ToUnits().OfType<UnitData>())
            .Select(bar => (bar, battle.Player.Find(unit => unit.UnitData.UniqueID == BoundTo(bar).UniqueID)))];
        if (!IsUnlockNextFloor && quest.HasMission()) Fire(IsEnemyReset ? PIN_OUT_MISSION_FAILED_ENEMY_RESET : PIN_OUT_MISSION_FAILED);
        StartTask(PlayAnimationAsync(floor));
    }

    private bool Is(eTowerResultFlags flag) => m_TowerResultFlags.HasFlag(flag);

    /// <summary>A victory keeps the tasks that were done in it.</summary>
    private void UpdateResultFlags(TowerFloorParam floor, QuestParam quest, BattleCore.Record record, BattleCore.QuestResult result)
    {
        if (result == BattleCore.QuestResult.Win)
        {
            m_TowerResultFlags |= eTowerResultFlags.Win;
            for (int i = 0; i < record.bonusCount; i++)
                if ((record.bonusFlags >> i & 1) != 0) quest.SetMissionFlag(i, true);
        }
        if (quest.HasMission() && !quest.IsMissionCompleteALL()) m_TowerResultFlags |= eTowerResultFlags.MissionFailure;
        if (Hub.TowerResuponse is { IsNotClear: false, IsRoundClear: false } && Hub.FindTower(floor.tower_id)?.is_view_ranking == true) m_TowerResultFlags |= eTowerResultFlags.ShowRank;
    }

    private static UnitData BoundTo(TowerUnitIsDead bar) => DataSource.FindDataOfClass<UnitData>(bar.GameObject, null)!;

    private IEnumerator PlayAnimationAsync(TowerFloorParam floor)
    {
        ShowHealth(0);
        yield return ShowInTurn(mObjectiveStars);
        if (IsUnlockNextFloor) yield return ShowInTurn(Rewards.OrNull()?.Refresh(floor) ?? []);
        yield return RecvHealAnimation(Is(eTowerResultFlags.Win) && floor.hp_recover_rate > 0);
        if (Is(eTowerResultFlags.ShowRank)) TowerClear.OrNull()?.Refresh();
    }

    private static IEnumerator ShowInTurn(List<GameObject> things)
    {
        foreach (var thing in things) thing.SetActive(false);
        foreach (var thing in things)
        {
            yield return WaitFor.Seconds(RewardSeconds);
            thing.SetActive(true);
            MySound.Instance.PlaySEOneShot("SE_0508");
        }
    }

    private IEnumerator RecvHealAnimation(bool heals)
    {
        if (heals) MySound.Instance.PlaySEOneShot("SE_0507");
        for (float time = 0; time < HealSeconds; time += Clock.Delta)
        {
            ShowHealth(time / HealSeconds);
            yield return null;
        }
        ShowHealth(1);
    }

    /// <param name="share">Of the way from their health after the battle to that with which they climb on.</param>
    private void ShowHealth(float share)
    {
        foreach (var (bar, fought) in mHpBar)
        {
            if (fought is null || fought.IsDeadCondition()) continue;
            int before = (int)fought.CurrentStatus.param.hp, after = Hub.TowerResuponse.GetPlayerUnitHP(BoundTo(bar));
            bar.Show((int)(before + (after - before) * share), (int)fought.MaximumStatus.param.hp);
        }
    }
}
