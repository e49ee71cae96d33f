namespace VIDA;

/// <summary>The chosen boss of the world raid: how it is, what its fall brings, and who can still fight it.</summary>
[Pin(PIN_INPUT_REFRESH, "The chosen boss has come", PinTypes.Input, 1)]
[Pin(PIN_INPUT_LEFT_BUTTON, "The boss before", PinTypes.Input, 11)]
[Pin(PIN_INPUT_RIGHT_BUTTON, "The next boss", PinTypes.Input, 12)]
[Pin(PIN_OUTPUT_REQUEST, "Another boss is wanted", PinTypes.Output, 101)]
public class WorldRaidBossStageInfo : Screen, IWebHelp
{
    public const int PIN_INPUT_REFRESH = 1, PIN_INPUT_LEFT_BUTTON = 11, PIN_INPUT_RIGHT_BUTTON = 12, PIN_OUTPUT_REQUEST = 101;

    public WorldRaidTop? Top;
    public WorldRaidBossIcon? Boss;
    public Label? Fresh;
    public Button? mChallengeButton;
    public GameObject? mRaidRewardIcon_Templete;

    /// <summary>Both lead to the other bosses that are out, and rest while there is one alone.</summary>
    public Button? mLeftButton, mRightButton;

    /// <summary>A dot for each of these bosses.</summary>
    public ImageArray? mTemplateDotIcon;

    private static WorldRaidManager Raid => WorldRaidManager.Instance!;

    /// <summary>The bosses that are fought at the same time as the chosen one: the last one stands alone.</summary>
    private static JSON_WorldRaidBossChallengedData[] Abreast =>
        Array.FindAll(Raid.State.bosses, static boss => WorldRaidManager.GetBossInfo(boss.boss_iname)?.IsLastBoss == WorldRaidBossManager.IsLastBoss());

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_REFRESH when WorldRaidBossManager.Instance.OrNull()?.Boss is { } boss:
                if (boss.boss_iname == WorldRaidBossManager.BossIname) Refresh(boss);
                else Fire(PIN_OUTPUT_REQUEST); // another was chosen while this one was on its way
                break;
            case PIN_INPUT_LEFT_BUTTON: Turn(-1); break;
            case PIN_INPUT_RIGHT_BUTTON: Turn(1); break;
        }
    }

    public bool GetHelpURL(out string url, out string title)
    {
        var boss = WorldRaidBossManager.GetCurrentWorldRaidBossParam();
        (url, title) = (boss?.DetailUrl ?? "", boss?.DetailTitle ?? "");
        return url != "" && title != "";
    }

    private void Turn(int by)
    {
        var bosses = Abreast;
        int at = Array.FindIndex(bosses, static boss => boss.boss_iname == WorldRaidBossManager.BossIname);
        if (bosses.Length > 1) Top!.Pick(bosses[(at + by + bosses.Length) % bosses.Length]);
    }

    private void Refresh(JSON_WorldRaidBossDetailData boss)
    {
        Raid.IsLookingByItself = false;
        Boss!.Setup(boss);
        var bosses = Abreast;
        foreach (var arrow in new[] { mLeftButton, mRightButton }) GameUtility.SetGameObjectActive(arrow, bosses.Length > 1);
        mTemplateDotIcon.Repeat(bosses, (dot, other) => dot.ImageIndex = other.boss_iname == boss.boss_iname ? 1 : 0);
        int fresh = (Player.Units ?? []).Count(static unit => !WorldRaidBossManager.HasFought(unit));
        Fresh.SetNumber(fresh);
        mRaidRewardIcon_Templete.Repeat(WorldRaidManager.GiftsOf(WorldRaidManager.GetBossInfo(boss.boss_iname)?.BeatRewardParam));
        GameUtility.SetButtonIntaractable(mChallengeButton, fresh > 0 && Raid.CanChallenge(boss));
    }
}
