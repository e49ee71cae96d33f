namespace VIDA;

/// <summary>A boss and what is left of it, for the values that show it.</summary>
public sealed record MapEventBossData(UnitParam unit, int maxHP, int currentHP);

/// <summary>The boss that was called: what is left of it, what a try costs and what beating it brings.</summary>
public abstract class MapEventBossInfo(MapEventManager place) : Component, IWebHelp
{
    public Label? mChapterTitle, mUseTicketNum;
    public GameObject? mRewardIcon;

    /// <summary>As the server last told it.</summary>
    public static MapEventBossState.Response State { get; set; } = new();

    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = (place.CurrentEventParam?.BossHintUrl ?? "", place.CurrentEventParam?.Name ?? "");
        return url != "";
    }

    protected override void Start()
    {
        if (place.CurrentEventParam is not { } shown || shown.GetBossQuest(place.BossDifficulty) is not { } quest || shown.Mode(place.BossDifficulty) is not { BossUnitParam: { } unit } mode) return;
        GlobalVars.SelectedQuestID = quest.iname;
        GlobalVars.LastQuestState.Set(quest.state);
        SetRound(quest, State.round);
        DataSource.Bind(GameObject, quest);
        DataSource.Bind(GameObject, mode);
        DataSource.Bind(GameObject, new MapEventBossData(unit, mode.BossHp, State.hp));
        GameParameter.UpdateAll(GameObject);
        GameUtility.SetText(mChapterTitle, shown.Name);
        GameUtility.SetText(mUseTicketNum, MapEvents.CostOf(mode));
        mRewardIcon.Repeat(mode.BossRewards(State.round));
    }

    /// <summary>Notes the round of a boss that comes back stronger, for the battle to read.</summary>
    protected abstract void SetRound(QuestParam quest, int round);
}

public class AdvanceBossInfo() : MapEventBossInfo(AdvanceEventManager.Instance)
{
    /// <summary>The round that is being fought. It outlives the window, since the battle asks for it.</summary>
    public static LapBossBattleInfo? LapBossBattleData { get; private set; }

    public static void SetBossBattleInfo(QuestParam quest, int round) =>
        LapBossBattleData = MapEvents.ModeOf(quest) is AdvanceEventModeInfoParam { LapBossParam: { } boss } ? new(boss, Math.Max(1, round)) : null;

    protected override void SetRound(QuestParam quest, int round) => SetBossBattleInfo(quest, round);

    public sealed record LapBossBattleInfo(AdvanceLapBossParam LapBossParam, int Round);
}

public class GenesisBossInfo() : MapEventBossInfo(GenesisChapterManager.Instance)
{
    /// <summary>The round that is being fought. It outlives the window, since the battle asks for it.</summary>
    public static LapBossBattleInfo? LapBossBattleData { get; private set; }

    public static void SetBossBattleInfo(QuestParam quest, int round) =>
        LapBossBattleData = MapEvents.ModeOf(quest) is GenesisChapterModeInfoParam { LapBossParam: { } boss } ? new(boss, Math.Max(1, round)) : null;

    protected override void SetRound(QuestParam quest, int round) => SetBossBattleInfo(quest, round);

    public sealed record LapBossBattleInfo(GenesisLapBossParam LapBossParam, int Round);
}
