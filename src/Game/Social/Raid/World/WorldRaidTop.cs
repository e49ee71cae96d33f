using System.Globalization;

namespace VIDA;

/// <summary>The bosses of the world raid, the chosen one of them, and the latest blows that others have struck.</summary>
[Pin(PIN_IN_BOSSES, "The bosses have come", PinTypes.Input, 1)]
[Pin(PIN_IN_BOSS, "The chosen boss has come", PinTypes.Input, 2)]
[Pin(PIN_OUT_CHOSEN, "A boss was chosen", PinTypes.Output, 101)]
public class WorldRaidTop : Screen
{
    public const int PIN_IN_BOSSES = 1, PIN_IN_BOSS = 2, PIN_OUT_CHOSEN = 101;

    public WorldRaidBossIcon? Template, Stage;
    public Label? RemainTime, Challengers, Logs, Fresh;
    public Button? ChallengeButton;
    public GameObject? BeatReward;

    private List<WorldRaidBossIcon> mIcons = [];

    private static WorldRaidManager Raid => WorldRaidManager.Instance!;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_BOSSES) ShowBosses();
        else if (pinID == PIN_IN_BOSS && Raid.Boss is { } boss) ShowStage(boss);
    }

    private void ShowBosses()
    {
        var state = Raid.State;
        mIcons = Template.Repeat(state.bosses, (icon, boss) =>
        {
            icon.Setup(boss);
            icon.Get<ListItemEvents>()!.OnSelect = _ => Choose(boss);
        });
        var left = WorldRaidManager.GetCurrentWorldRaidParam()?.ChallengeEndAt - TimeManager.ServerTime ?? TimeSpan.Zero;
        GameUtility.SetText(RemainTime, ContestParts.TimeLeft("sys.WORLDRAID_LEFT_", left));
        Challengers.SetNumber(state.total_challenge);
        GameUtility.SetText(Logs, string.Join('\n', state.logs.Select(static log =>
            LocalizedText.Get("sys.WORLDRAID_BLOW", log.player_name, Written.Number(log.damage), WorldRaidBossParam.GetParam(log.boss_iname)?.Name ?? ""))));
        var open = Array.FindAll(state.bosses, Raid.CanChallenge);
        if ((Array.Find(open, static boss => boss.boss_iname == WorldRaidManager.BossIname) ?? open.FirstOrDefault() ?? state.bosses.LastOrDefault()) is { } first) Choose(first);
    }

    private void Choose(JSON_WorldRaidBossData boss)
    {
        WorldRaidManager.BossIname = boss.boss_iname;
        GlobalVars.SelectedQuestID = WorldRaidBossParam.GetParam(boss.boss_iname)?.QuestId;
        foreach (var (icon, listed) in mIcons.Zip(Raid.State.bosses)) GameUtility.SetGameObjectActive(icon.Chosen, listed == boss);
        Fire(PIN_OUT_CHOSEN);
    }

    private void ShowStage(JSON_WorldRaidBossDetailData boss)
    {
        Stage!.Setup(boss);
        int fresh = (GameManager.Instance.Player.Units ?? []).Count(static unit => !WorldRaidManager.HasFought(unit));
        Fresh.SetNumber(fresh);
        BeatReward.Repeat((WorldRaidManager.GetBossInfo(boss.boss_iname)?.BeatRewardParam?.RewardList ?? []).Select(static reward =>
            GiftRecieveItemData.Of((RaidRewardType)reward.ItemType, reward.ItemIname, reward.ItemNum)).OfType<GiftRecieveItemData>());
        GameUtility.SetButtonIntaractable(ChallengeButton, fresh > 0 && Raid.CanChallenge(boss));
    }
}

/// <summary>A boss with the health that all players together have left it.</summary>
public class WorldRaidBossIcon : Component
{
    public RawImage? Picture;
    public Label? Title, About, Health;
    public Slider? Gauge;
    public GameObject? Chosen;

    public void Setup(JSON_WorldRaidBossData boss)
    {
        if (WorldRaidManager.GetBossInfo(boss.boss_iname) is not { BossParam: { UnitParam: { } unit } param } info) return;
        bool asleep = info.IsLastBoss && WorldRaidManager.Instance.OrNull()?.IsChallengeLastBoss() == false;
        GameUtility.SetText(Title, param.Name);
        GameUtility.SetText(About, param.QuestParam?.expr ?? "");
        GameUtility.SetText(Health, boss.current_hp <= 0 ? LocalizedText.Get("sys.WORLDRAID_BEATEN") : asleep ? LocalizedText.Get("sys.WORLDRAID_ASLEEP")
            : string.Create(CultureInfo.InvariantCulture, $"{boss.current_hp:N0} / {info.MaxHP:N0}"));
        if (Gauge) Gauge!.Value = (float)boss.current_hp / info.MaxHP;
        if (!Picture) return;
        Picture!.Texture = AssetManager.Load<Texture2D>(AssetPath.UnitSkinImage(unit, null, null));
        Picture.Color = asleep ? Color.FromRgb(0x1B2350) : Color.White with { A = boss.current_hp <= 0 ? 0.4f : 1 };
    }
}
