namespace VIDA;

/// <summary>Where the player is among the events with maps of one kind. That outlasts their room, so a battle leads back to the same place.</summary>
public sealed class MapEventManager
{
    private static readonly MapEventManager Advance = new(), Genesis = new();

    public IMapEvent? CurrentEventParam { get; set; }

    /// <summary>The chapter whose events are side by side; none for those that are in no chapter of several.</summary>
    public ChapterParam? CurrentChapterParam { get; set; }
    public QuestDifficulties StageDifficulty { get; set; }
    public int SelectedStarRewardIndex { get; set; }

    /// <summary>The player comes back from a battle there: the map shows what it has opened.</summary>
    public bool RestorePointIsStage { get; set; }

    /// <summary>A mission or a banner led to the chosen quest: the map opens it.</summary>
    public bool JumpFromMission { get; set; }

    public static MapEventManager Of(bool genesis) => genesis ? Genesis : Advance;
}
