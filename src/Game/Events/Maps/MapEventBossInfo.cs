namespace VIDA;

/// <summary>A boss and what is left of it, for the values that show it.</summary>
public sealed record MapEventBossData(UnitParam unit, int maxHP, int currentHP);

/// <summary>The boss that was called: what is left of it, what a try costs and what beating it brings.</summary>
public abstract class MapEventBossInfo(MapEventManager manager) : Component, IWebHelp
{
    public Label? mChapterTitle, mUseTicketNum;
    public GameObject? mRewardIcon;

    private static int BossHP, Round;

    /// <summary>Notes how the boss is, as the server has just told.</summary>
    public static void SetBossInfo(int hp, int round) => (BossHP, Round) = (hp, round);

    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = (manager.CurrentEventParam?.BossHintUrl ?? "", manager.CurrentEventParam?.Name ?? "");
        return url != "";
    }

    protected override void Start()
    {
        if (manager.CurrentEventParam is not { } shown || shown.GetBossQuest(manager.BossDifficulty) is not { } quest || shown.Mode(manager.BossDifficulty) is not { BossUnitParam: { } unit } mode)
            return;
        GlobalVars.SelectedQuestID = quest.iname;
        GlobalVars.LastQuestState.Set(quest.state);
        SetRound(quest, Round);
        DataSource.Bind(GameObject, quest);
        DataSource.Bind(GameObject, mode);
        DataSource.Bind(GameObject, new MapEventBossData(unit, mode.BossHp, BossHP));
        GameParameter.UpdateAll(GameObject);
        GameUtility.SetText(mChapterTitle, $"{shown.Name} · {GuildTrophyObjective.GetQuestDifficultName(quest.difficulty)}");
        GameUtility.SetText(mUseTicketNum, MapEvents.CostOf(mode));
        mRewardIcon.Repeat(mode.BossRewards(Round));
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
