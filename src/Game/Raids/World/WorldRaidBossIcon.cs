/*
 * Draws a boss with its name, description, health, element and picture. SetUp fills the widgets
 * and remembers the boss's place in the raid's list. SelectBoss stores that place in
 * WorldRaidBossManager, and Update shows the mark on the icon whose place is stored there.
 */
namespace VIDA;

/// <summary>A boss with the health that all players together have left it. In the room's list it can be chosen.</summary>
public class WorldRaidBossIcon : Component
{
    public RawImage? Picture;
    public Label? Title, About, HpText;
    public Slider? Gauge;
    public GameObject? Chosen;
    public ImageArray? BossElementIcon;
    private int mBossIndex = -1;

    public void SetUp(WorldRaidBossData boss)
    {
        // A boss without its raid entry, param or unit leaves the icon as it was, with mBossIndex
        // still at -1 if nothing was set up before.
        if (boss.BossInfo is not { BossParam: { UnitParam: { } unit } param } info) return;
        mBossIndex = WorldRaidManager.GetCurrentWorldRaidParam()!.BossInfoList.IndexOf(info);
        bool asleep = WorldRaidManager.Instance.OrNull() is not null && info.IsLastBoss && !WorldRaidManager.IsChallengeLastBoss(); // after a battle it is awake
        // At least 1, since the percentage and the gauge both divide by it.
        long most = Math.Max(boss.CalcMaxHP(), 1);
        GameUtility.SetText(Title, param.Name);
        GameUtility.SetText(About, param.QuestParam?.expr ?? "");
        // The percentage is a whole-number division, so 5 of 1000 gives 0 and is raised to 1; a
        // living boss never reads as 0.
        GameUtility.SetText(HpText, boss.IsBeaten ? LocalizedText.Get("sys.WORLDRAID_BEATEN") : asleep ? LocalizedText.Get("sys.WORLDRAID_ASLEEP")
            : LocalizedText.Get("sys.WORLDRAID_HEALTH", boss.CurrentHP, most, Math.Max(boss.CurrentHP * 100 / most, 1)));
        if (BossElementIcon) BossElementIcon!.ImageIndex = (int)unit.element;
        if (Gauge) Gauge!.Value = (float)boss.CurrentHP / most;
        if (!Picture) return;
        Picture!.Texture = AssetManager.Load<Texture2D>(AssetPath.UnitSkinImage(unit, null, null));
        Picture.Color = asleep ? Color.FromRgb(0x1B2350) : Color.White with { A = boss.IsBeaten ? 0.4f : 1 };
    }

    public void SelectBoss()
    {
        WorldRaidBossManager.SetBossIndex(mBossIndex);
        this.InParents<WorldRaidTop>()!.OpenBossInfo();
    }

    protected override void Update() => GameUtility.SetGameObjectActive(Chosen, mBossIndex == WorldRaidBossManager.GetBossIndex());
}
