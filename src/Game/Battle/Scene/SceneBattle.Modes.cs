namespace VIDA;

// What kind of battle this is. All but the last question need a quest.
public partial class SceneBattle
{
    internal BattleKind Kind => BattleKind.Of(mCurrentQuest!.type);

    public bool IsPlayingArenaQuest => IsArenaFrom(RestorePoints.Arena);
    public bool IsPlayingDuelQuest => IsArenaFrom(RestorePoints.Duel);
    public bool IsPlayingArenaOrDuelQuest => IsPlayingArenaQuest || IsPlayingDuelQuest;
    public bool IsPlayingGvGQuest => mCurrentQuest!.type == QuestTypes.GvG;

    /// <summary>The result is worked out at once; the map only shows how it came.</summary>
    public bool IsPlayingPreCalcResultQuest => IsPlayingArenaOrDuelQuest || IsPlayingGvGQuest;

    public bool IsPlayingMultiQuest => mCurrentQuest!.IsMulti;
    public bool IsPlayingTower => mCurrentQuest!.type == QuestTypes.Tower;
    public bool IsPlayingMultiTower => mCurrentQuest!.type == QuestTypes.MultiTower;
    public bool IsPlayingPvp => mCurrentQuest!.type is QuestTypes.VersusFree or QuestTypes.VersusRank or QuestTypes.RankMatch;
    public bool IsOrdealQuest => mCurrentQuest is { type: QuestTypes.Ordeal };

    private bool IsArenaFrom(RestorePoints screen) => mCurrentQuest!.type == QuestTypes.Arena && HomeWindow.GetRestorePoint() == screen;
}
