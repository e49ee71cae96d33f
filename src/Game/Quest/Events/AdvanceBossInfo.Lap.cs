namespace VIDA;

public partial class AdvanceBossInfo
{
    /// <summary>The lap that is being fought. It outlives the screen, since the battle asks for it.</summary>
    public static LapBossBattleInfo? LapBossBattleData { get; set; }

    public sealed record LapBossBattleInfo(AdvanceLapBossParam? LapBossParam, int Round);
}
