namespace VIDA;

/// <summary>Tells of a boss that the player fought and that has fallen since, or of the last one, which has come out.</summary>
public class WorldRaidBossDirection : Widget
{
    public WorldRaidBossIcon? Boss;
    public Label? News;
    public bool IsLastBossAppears;

    /// <summary>The first of those that the player hasn't been told of. Once the last boss has fallen, the others are old news.</summary>
    public static WorldRaidBossChallengedData? FindBeaten(WorldRaidNoticeData told) =>
        (WorldRaidManager.IsLastBossDefeat() ? WorldRaidManager.GetLastBossData() : WorldRaidManager.GetAllBossesData())
        .Find(boss => boss is { IsBeaten: true, Challenged: true } && told.IsNeedNotice_BeatBoss(boss.BossIname));

    protected override void Start()
    {
        if (WorldRaidNoticeData.Load(WorldRaidManager.GetCurrentWorldRaidParam()) is not { } told) return;
        if ((IsLastBossAppears ? WorldRaidManager.GetLastBossData().FirstOrDefault() : FindBeaten(told)) is not { } boss) return;
        Boss.OrNull()?.SetUp(boss);
        GameUtility.SetText(News, LocalizedText.Get(IsLastBossAppears ? "sys.WORLDRAID_COMES_OUT" : "sys.WORLDRAID_FALLEN", boss.BossInfo?.BossParam?.Name ?? ""));
        if (IsLastBossAppears) return;
        told.SetBoss(true, boss.BossIname);
        WorldRaidNoticeData.Save(told);
    }
}
