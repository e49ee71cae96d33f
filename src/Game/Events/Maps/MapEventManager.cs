namespace VIDA;

/// <summary>Where the player is among the events with maps of one kind. That outlasts their room, so a battle leads back to the same place.</summary>
public abstract class MapEventManager
{
    public IMapEvent? CurrentEventParam { get; set; }

    /// <summary>The chapter whose events are side by side; none for those that are in no chapter of several.</summary>
    public ChapterParam? CurrentChapterParam { get; set; }

    /// <summary>That of the stages on the map, and that of the boss that was called.</summary>
    public QuestDifficulties StageDifficulty { get; set; }
    public QuestDifficulties BossDifficulty { get; set; }
    public int SelectedStarRewardIndex { get; set; }

    /// <summary>The player comes back from a battle there: the map shows what it has opened.</summary>
    public bool RestorePointIsStage { get; set; }

    /// <summary>A mission led to the chosen quest, which the map opens; or a banner to the event, whose page opens.</summary>
    public bool JumpFromMission { get; set; }

    public static MapEventManager Of(bool genesis) => genesis ? GenesisChapterManager.Instance : AdvanceEventManager.Instance;

    /// <summary>Those of the rewards for stars of the difficulty on the map that are earned and not yet collected.</summary>
    public IEnumerable<int> DueStarRewards
    {
        get
        {
            if (CurrentEventParam is not { } shown) return [];
            int stars = shown.GetNowStarNum(shown.GetQuestList(StageDifficulty));
            return from reward in shown.Mode(StageDifficulty).StarRewards().Index()
                   where stars >= reward.Item.Need && !IsGetStarMissionReward(reward.Index)
                   select reward.Index;
        }
    }

    /// <summary>The server says that the event is over, or that its key has run out.</summary>
    public abstract bool IsOver(Network.EErrCode code);

    /// <summary>Whether the player has had a reward for stars of the difficulty that the map shows.</summary>
    public abstract bool IsGetStarMissionReward(int star_idx);
}

public sealed class AdvanceEventManager : MapEventManager
{
    public static readonly AdvanceEventManager Instance = new();

    public override bool IsGetStarMissionReward(int star_idx) => AdvanceManager.IsGetStarMissionReward(CurrentEventParam?.AreaId, StageDifficulty, star_idx);
    public override bool IsOver(Network.EErrCode code) => code is Network.EErrCode.Advance_NotOpen or Network.EErrCode.Advance_KeyClose;
}

public sealed class GenesisChapterManager : MapEventManager
{
    public static readonly GenesisChapterManager Instance = new();

    public override bool IsGetStarMissionReward(int star_idx) => GenesisManager.IsGetStarMissionReward(CurrentEventParam?.AreaId, StageDifficulty, star_idx);
    public override bool IsOver(Network.EErrCode code) => code == Network.EErrCode.Genesis_OutOfPeriod;
}
