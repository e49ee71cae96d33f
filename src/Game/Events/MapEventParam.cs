namespace VIDA;

/// <summary>What the two kinds of map event share: a chapter with story quests and a boss at each difficulty.</summary>
public abstract class MapEventParam<TMode>(QuestTypes story, QuestTypes boss) : IMapEvent where TMode : MapEventModeParam
{
    public string Iname { get; protected set; }
    public int Priority { get; protected set; }
    public string AreaId { get; protected set; }
    public string Name { get; protected set; }
    public string BoxIname { get; protected set; }
    public string BossHintUrl { get; protected set; }
    public abstract string DetailUrl { get; }

    /// <summary>By difficulty.</summary>
    protected List<TMode> Modes { get; set; } = [];

    public static List<QuestParam> GetQuestTypeList(QuestTypes quest_type, string? chapter_id, QuestDifficulties difficulty, bool is_no_check_unlock = false) =>
        QuestRows.Hub?.GetQuestTypeList(quest_type, chapter_id, difficulty, is_no_check_unlock) ?? [];

    MapEventModeParam? IMapEvent.Mode(QuestDifficulties difficulty) => GetModeInfo(difficulty);

    public TMode? GetModeInfo(QuestDifficulties difficulty) => Modes.ElementAtOrDefault((int)difficulty);

    public List<QuestParam> GetQuestList(QuestDifficulties difficulty, bool is_no_check_unlock = false) =>
        GetQuestTypeList(story, AreaId, difficulty, is_no_check_unlock);

    public QuestParam? GetBossQuest(QuestDifficulties difficulty, bool is_no_check_unlock = false) =>
        GetQuestTypeList(boss, AreaId, difficulty, is_no_check_unlock).FirstOrDefault();

    public int GetMaxStarNum(QuestParam? quest) => quest?.MissionNum ?? 0;

    public int GetMaxStarNum(List<QuestParam>? quests) => quests?.Sum(quest => GetMaxStarNum(quest)) ?? 0;

    public int GetNowStarNum(QuestParam? quest) => quest?.GetClearMissionNum() ?? 0;

    public int GetNowStarNum(List<QuestParam>? quests) => quests?.Sum(quest => GetNowStarNum(quest)) ?? 0;

    public bool IsBossCondQuests(QuestDifficulties difficulty) => GetBossQuest(difficulty)?.cond_quests is { Length: > 0 };

    /// <summary>The boss comes out after the quests that it names; if it names none, after one of the story.</summary>
    public bool IsBossLiberation(QuestDifficulties difficulty)
    {
        if (GetBossQuest(difficulty) is not { } quest) return false;
        if (quest.cond_quests is { Length: > 0 }) return quest.IsQuestCondition();
        return LiberationQuest(difficulty)?.state == QuestStates.Cleared;
    }

    /// <summary>The story quest that brings out a boss that names none.</summary>
    public QuestParam? LiberationQuest(QuestDifficulties difficulty) => GetModeInfo(difficulty) is { } mode && GetQuestList(difficulty) is { Count: > 0 } quests
        ? quests.ElementAtOrDefault(mode.LiberationQuestNo - 1) ?? quests[^1]
        : null;

    protected void Localize(string? language)
    {
        if (language != null) Name = QuestRows.Text(language, GetType(), Iname);
    }
}

/// <summary>One difficulty of a map event.</summary>
public abstract class MapEventModeParam
{
    /// <summary>The story quest that brings out the boss, from 1.</summary>
    public int LiberationQuestNo { get; protected set; }
    public int BossHp { get; protected set; }
    public int BossChallengeItemNum { get; protected set; }
    public int ModeUiIndex { get; protected set; }
    public UnitParam? BossUnitParam => QuestRows.Linked(ref field, BossUnitId, static (hub, id) => hub.FindUnitParam(id));
    public ItemParam? BossChallengeItemParam => QuestRows.Linked(ref field, ChallengeItemId, static (hub, id) => hub.GetItemParam(id));

    /// <summary>The boss returns round after round.</summary>
    public bool IsLapBoss => !string.IsNullOrEmpty(LapBossId);

    protected string? BossUnitId { get; set; }
    protected string? ChallengeItemId { get; set; }
    protected string? LapBossId { get; set; }
}

/// <summary>A boss that returns stronger each round, with other rewards from some rounds on.</summary>
public abstract class MapEventLapBossParam<TReward> where TReward : class
{
    private LapInfo[] mLapInfo = [];

    public string Iname { get; protected set; }
    public int RoundBuffMax { get; protected set; }
    public string BossBuffId { get; protected set; }
    public string OtherBuffId { get; protected set; }
    public BuffEffectParam? BossBuffParam => QuestRows.Linked(ref field, BossBuffId, static (hub, id) => hub.MasterParam.GetBuffEffectParam(id));
    public BuffEffectParam? OtherBuffParam => QuestRows.Linked(ref field, OtherBuffId, static (hub, id) => hub.MasterParam.GetBuffEffectParam(id));
    public List<LapInfo> LapInfoList => [.. mLapInfo];

    public TReward? GetRoundReward(int round) => (Array.FindLast(mLapInfo, lap => lap.Round <= round) ?? mLapInfo.FirstOrDefault())?.Reward;

    protected void ReadLaps(IEnumerable<(int Round, string RewardId)> laps, Func<GameManager, string, TReward?> find) =>
        mLapInfo = [.. laps.Select(lap => new LapInfo(lap.Round, lap.RewardId, find))];

    public class LapInfo(int round, string rewardId, Func<GameManager, string, TReward?> find)
    {
        public int Round => round;
        public string RewardId => rewardId;
        public TReward? Reward => QuestRows.Linked(ref field, rewardId, find);
    }
}
