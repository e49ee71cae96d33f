namespace VIDA;

/// <summary>A boss and what is left of it, for the values that show it.</summary>
public sealed record MapEventBossData(UnitParam unit, int maxHP, int currentHP);

/// <summary>The chosen boss: what is left of it, what a try costs and what beating it brings.</summary>
public abstract class MapEventBossInfo : Component, IWebHelp
{
    public Label? Event, Tickets;
    public GameObject? RewardTemplate;

    /// <summary>As the server last told it.</summary>
    public static MapEventBossState.Response State { get; set; } = new();

    public bool GetHelpURL(out string url, out string title)
    {
        var shown = MapEvents.Of(GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID));
        (url, title) = (shown?.BossHintUrl ?? "", shown?.Name ?? "");
        return url != "";
    }

    protected override void Start()
    {
        var hub = GameManager.Instance;
        if (hub.FindQuest(GlobalVars.SelectedQuestID) is not { } quest || MapEvents.ModeOf(quest) is not { BossUnitParam: { } unit } mode) return;
        SetRound(quest, State.round);
        DataSource.Bind(GameObject, quest);
        DataSource.Bind(GameObject, mode);
        DataSource.Bind(GameObject, new MapEventBossData(unit, mode.BossHp, State.hp));
        GameParameter.UpdateAll(GameObject);
        GameUtility.SetText(Event, MapEvents.Of(quest)!.Name);
        if (mode.BossChallengeItemParam is { } item)
            GameUtility.SetText(Tickets, LocalizedText.Get("sys.EVENT_BOSS_COST", mode.BossChallengeItemNum, item.name, hub.Player.GetItemAmount(item.iname)));
        RewardTemplate.Repeat(mode.BossRewards(State.round));
    }

    /// <summary>Notes the round of a boss that comes back stronger, for the battle to read.</summary>
    protected abstract void SetRound(QuestParam quest, int round);
}

public class AdvanceBossInfo : MapEventBossInfo
{
    /// <summary>The round that is being fought. It outlives the window, since the battle asks for it.</summary>
    public static LapBossBattleInfo? LapBossBattleData { get; private set; }

    public static void SetBossBattleInfo(QuestParam quest, int round) =>
        LapBossBattleData = MapEvents.ModeOf(quest) is AdvanceEventModeInfoParam { LapBossParam: { } boss } ? new(boss, Math.Max(1, round)) : null;

    protected override void SetRound(QuestParam quest, int round) => SetBossBattleInfo(quest, round);

    public sealed record LapBossBattleInfo(AdvanceLapBossParam LapBossParam, int Round);
}

public class GenesisBossInfo : MapEventBossInfo
{
    /// <summary>The round that is being fought. It outlives the window, since the battle asks for it.</summary>
    public static LapBossBattleInfo? LapBossBattleData { get; private set; }

    public static void SetBossBattleInfo(QuestParam quest, int round) =>
        LapBossBattleData = MapEvents.ModeOf(quest) is GenesisChapterModeInfoParam { LapBossParam: { } boss } ? new(boss, Math.Max(1, round)) : null;

    protected override void SetRound(QuestParam quest, int round) => SetBossBattleInfo(quest, round);

    public sealed record LapBossBattleInfo(GenesisLapBossParam LapBossParam, int Round);
}
