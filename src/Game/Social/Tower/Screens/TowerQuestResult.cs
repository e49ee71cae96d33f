/*
 * Shows the outcome of a tower battle and plays it out. Start reads the finished battle, writes
 * the tasks met into the quest's mission flags, decides from them whether the next floor opens,
 * and may fire a pin for tasks left undone. It then hands Play the party's bars paired with the
 * units that fought. Play runs over many frames: rewards first, then the bars moving to their
 * healed values, then the panel for a finished climb.
 */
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

    protected override void Start()
    {
        var (climb, battle) = (Hub.TowerResuponse, SceneBattle.Instance!.Battle!);
        if (Hub.FindTowerFloor(battle.QuestID) is not { } floor) return;
        bool won = battle.GetQuestResult() == BattleCore.QuestResult.Win, isTop = !climb.IsNotClear;
        GameUtility.SetGameObjectActive(Won, won);
        GameUtility.SetGameObjectActive(Lost, !won);
        GameUtility.SetText(Title, $"{floor.name}: {floor.title}");
        var (quest, record) = (floor.GetQuestParam(), battle.GetQuestRecord()!);
        // Bit i of bonusFlags stands for task i: flags 5 with a bonusCount of 3 mark tasks 0 and
        // 2. A lost battle marks none.
        for (int i = 0; won && i < record.bonusCount; i++)
            if ((record.bonusFlags >> i & 1) != 0) quest!.SetMissionFlag(i, true);
        // Read after the loop above, since it relies on the flags just set. A quest without tasks
        // opens the next floor by the win alone.
        bool isUnlockNextFloor = won && (quest?.HasMission() != true || quest.IsMissionCompleteALL());
        Task.ShowTasks(quest);
        GameUtility.SetText(SoFar, LocalizedText.Get(won && !isUnlockNextFloor ? "sys.TOWER_TASKS_LEFT" : "sys.TOWER_SO_FAR"));
        Score.OrNull()?.RefreshData();
        GameUtility.SetGameObjectActive(Score, !isTop);
        GameUtility.SetGameObjectActive(TowerClear, isTop);
        var members = MemberTemplate.Repeat(Hub.Player.FindPartyOfType(PlayerPartyTypes.Tower).ToUnits().OfType<UnitData>());
        if (!isUnlockNextFloor && quest?.HasMission() == true) Fire(won ? PIN_OUT_MISSION_FAILED_ENEMY_RESET : PIN_OUT_MISSION_FAILED);
        // Play gets a null floor when nothing was unlocked, and so shows no rewards. A member not
        // found among the battle's units is paired with null.
        StartTask(Play(isUnlockNextFloor ? floor : null, [.. members.Select(member => (member, battle.Player.Find(unit => unit.UnitData.UniqueID == BoundTo(member).UniqueID)))]));
    }

    private static UnitData BoundTo(TowerUnitIsDead member) => DataSource.FindDataOfClass<UnitData>(member.GameObject, null)!;

    private IEnumerator Play(TowerFloorParam? won, (TowerUnitIsDead Bar, Unit? Fought)[] members)
    {
        // Puts the bars at the hp the battle ended with, so that they are right while the rewards
        // appear.
        Heal(0);
        var rewards = won is null ? [] : Rewards.OrNull()?.Refresh(won) ?? [];
        foreach (var reward in rewards) reward.SetActive(false);
        foreach (var reward in rewards)
        {
            yield return WaitFor.Seconds(RewardSeconds);
            reward.SetActive(true);
            MySound.Instance.PlaySEOneShot("SE_0508");
        }
        for (float time = 0; time < HealSeconds; time += Clock.Delta)
        {
            Heal(time / HealSeconds);
            yield return null;
        }
        // The loop ends with a share below 1, so the exact end value is set here.
        Heal(1);
        if (!Hub.TowerResuponse.IsNotClear) TowerClear.OrNull()?.Refresh();

        void Heal(float share)
        {
            foreach (var (bar, fought) in members)
            {
                // Whoever did not fight or has fallen is left out of the healing.
                if (fought is null || fought.IsDeadCondition()) continue;
                int before = (int)fought.CurrentStatus.param.hp, after = Hub.TowerResuponse.GetPlayerUnitHP(BoundTo(bar));
                // From 400 to 700 hp, a share of 0.5 shows 550.
                bar.Show((int)(before + (after - before) * share), (int)fought.MaximumStatus.param.hp);
            }
        }
    }
}
