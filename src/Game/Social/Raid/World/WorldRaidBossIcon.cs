/*
 * Fills one boss tile from the server's boss data and the raid's own table: name, text, health,
 * gauge, element and picture. A boss is shown as beaten, asleep or standing, and the beaten state
 * is tested first. Setup does all the work and keeps no state, so it must be called again whenever
 * the health changes.
 */
namespace VIDA;

/// <summary>A boss with the health that all players together have left it.</summary>
public class WorldRaidBossIcon : Component
{
    public RawImage? Picture;
    public Label? Title, About, Health;
    public Slider? Gauge;
    public GameObject? Chosen;
    public ImageArray? Element;

    public void Setup(JSON_WorldRaidBossData boss)
    {
        // Without a running raid that lists this boss with its unit, the tile stays as it was.
        if (WorldRaidManager.GetBossInfo(boss.boss_iname) is not { BossParam: { UnitParam: { } unit } param } info) return;
        // With no manager the comparison is null == false, so the boss counts as awake.
        bool asleep = info.IsLastBoss && WorldRaidManager.Instance.OrNull()?.IsChallengeLastBoss() == false;
        GameUtility.SetText(Title, param.Name);
        GameUtility.SetText(About, param.QuestParam?.expr ?? "");
        // The share is at least 1 while the boss stands: 5 of 1000 gives 0 in whole numbers and is
        // shown as 1.
        GameUtility.SetText(Health, boss.current_hp <= 0 ? LocalizedText.Get("sys.WORLDRAID_BEATEN") : asleep ? LocalizedText.Get("sys.WORLDRAID_ASLEEP")
            : LocalizedText.Get("sys.WORLDRAID_HEALTH", boss.current_hp, info.MaxHP, Math.Max(boss.current_hp * 100 / info.MaxHP, 1)));
        if (Element) Element!.ImageIndex = (int)unit.element;
        // The cast comes before the division; whole numbers would leave the gauge at 0 until full
        // health.
        if (Gauge) Gauge!.Value = (float)boss.current_hp / info.MaxHP;
        if (!Picture) return;
        Picture!.Texture = AssetManager.Load<Texture2D>(AssetPath.UnitSkinImage(unit, null, null));
        Picture.Color = asleep ? Color.FromRgb(0x1B2350) : Color.White with { A = boss.current_hp <= 0 ? 0.4f : 1 };
    }
}
