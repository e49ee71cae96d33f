namespace VIDA;

public partial class GenesisBossInfo
{
    /// <summary>The lap that is being fought. It outlives the screen, since the battle asks for it.</summary>
    public static LapBossBattleInfo? LapBossBattleData { get; set; }

    public sealed record LapBossBattleInfo(GenesisLapBossParam? LapBossParam, int Round);
}
