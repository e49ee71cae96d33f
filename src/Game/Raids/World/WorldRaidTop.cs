namespace VIDA;

/// <summary>The bosses of the world raid, and the latest blows that others have struck. It looks for news by itself from time to time.</summary>
[Pin(PIN_INPUT_SETUP, "表示更新", PinTypes.Input, 1)]
[Pin(PIN_INPUT_CHECK_PRODUCTION, "演出判定", PinTypes.Input, 2)]
[Pin(PIN_INPUT_CHECK_START, "自動更新確認開始", PinTypes.Input, 4)]
[Pin(PIN_INPUT_CHECK_STOP, "自動更新確認停止", PinTypes.Input, 5)]
[Pin(PIN_OUTPUT_SETUP_FINISH, "表示更新完了", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_BOSS_DIRECTION, "ボス撃破演出", PinTypes.Output, 102)]
[Pin(PIN_OUTPUT_LAST_BOSS_APPEARS, "ラスボス出現演出", PinTypes.Output, 103)]
[Pin(PIN_OUTPUT_BOSS_INFO_OPEN, "ボス詳細表示", PinTypes.Output, 104)]
[Pin(PIN_OUTPUT_AUTO_REFRESH_START, "自動更新開始", PinTypes.Output, 106)]
[Pin(PIN_OUTPUT_ERROR, "表示処理エラー時", PinTypes.Output, 1000)]
public class WorldRaidTop : DayScreen
{
    public const int PIN_INPUT_SETUP = 1, PIN_INPUT_CHECK_PRODUCTION = 2, PIN_INPUT_CHECK_START = 4, PIN_INPUT_CHECK_STOP = 5;
    public const int PIN_OUTPUT_SETUP_FINISH = 101, PIN_OUTPUT_BOSS_DIRECTION = 102, PIN_OUTPUT_LAST_BOSS_APPEARS = 103;
    public const int PIN_OUTPUT_BOSS_INFO_OPEN = 104, PIN_OUTPUT_AUTO_REFRESH_START = 106;

    /// <summary>No raid runs any more.</summary>
    public const int PIN_OUTPUT_ERROR = 1000;

    public WorldRaidBossIcon? TemplateWorldRaidBossIcon;
    public Label? RemainText, OpeningText, ChallengeNum;
    public Button? ChallengeButton, RefreshButton;
    public GameObject? EventEndObj;
    public WorldRaidLogList? Logs;

    private float mAutoRefreshTime;
    private bool mIsUpdateFlag, mIsStopped, mHasChosen;

    private static WorldRaidManager Raid => WorldRaidManager.Instance!;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_SETUP: SetUp(); break;
            case PIN_INPUT_CHECK_PRODUCTION: CheckBossAnim(); break;
            case PIN_INPUT_CHECK_START: AutoRefreshCheckStart(); break;
            case PIN_INPUT_CHECK_STOP: AutoRefreshCheckStop(); break;
        }
    }

    /// <summary>The player has chosen a boss, for whose answer everything waits.</summary>
    public void OpenBossInfo()
    {
        Raid.IsLookingByItself = false;
        Fire(PIN_OUTPUT_BOSS_INFO_OPEN);
    }

    protected override void Update()
    {
        SetRemainTime();
        if (!mIsUpdateFlag) return;
        mAutoRefreshTime += Clock.UnscaledDelta;
        RefreshButton.OrNull()?.Interactable = mAutoRefreshTime >= Raid.GetRefreshWaitSec();
        if (Raid.GetAutoRefreshWaitSec() <= 0 || mAutoRefreshTime < Raid.GetAutoRefreshWaitSec()) return;
        mIsUpdateFlag = false;
        Raid.IsLookingByItself = true;
        Fire(PIN_OUTPUT_AUTO_REFRESH_START);
    }

    /// <summary>At midnight all units are fresh again.</summary>
    protected override void BeginDay() => mAutoRefreshTime = Raid.GetAutoRefreshWaitSec();

    private void AutoRefreshCheckStart() => (mIsUpdateFlag, mIsStopped) = (true, false);

    private void AutoRefreshCheckStop() => (mIsUpdateFlag, mIsStopped) = (false, true);

    private void SetUp()
    {
        if (WorldRaidManager.GetCurrentWorldRaidParam() is null)
        {
            mIsUpdateFlag = false;
            Fire(PIN_OUTPUT_ERROR);
            return;
        }
        if (mIsStopped)
        {
            (mAutoRefreshTime, Raid.IsLookingByItself) = (Raid.GetAutoRefreshWaitSec(), false); // looks once more as soon as it may
            return;
        }
        (mAutoRefreshTime, mIsUpdateFlag) = (0, true);
        TemplateWorldRaidBossIcon.Repeat(WorldRaidManager.GetAllBossesData(), static (icon, boss) => icon.SetUp(boss));
        SetRemainTime();
        GameUtility.SetText(ChallengeNum, WorldRaidManager.GetTotalChallengeUserCount());
        Logs.OrNull()?.SetUpLogData();
        ComeBack();
        if (!mHasChosen) ChooseBoss();
        mHasChosen = true;
        Fire(PIN_OUTPUT_BOSS_INFO_OPEN);
        Fire(PIN_OUTPUT_SETUP_FINISH);
    }

    /// <summary>The raid may end while the player looks at it.</summary>
    private void SetRemainTime()
    {
        bool isOpen = WorldRaidManager.IsWithinChallenge();
        GameUtility.SetText(RemainText, WorldRaidManager.GetRemainTimeText());
        GameUtility.SetText(OpeningText, isOpen ? Written.Dated("sys.WORLDRAID_OPENING_TIME", WorldRaidManager.GetCurrentWorldRaidParam()!.ChallengeEndAt) : "");
        GameUtility.SetGameObjectActive(EventEndObj, !isOpen);
        GameUtility.SetGameObjectActive(ChallengeButton, isOpen);
    }

    /// <summary>Whoever comes from a battle finds the boss that they fought.</summary>
    private static void ComeBack()
    {
        if (HomeWindow.GetRestorePoint() != RestorePoints.WorldRaid) return;
        HomeWindow.SetRestorePoint(RestorePoints.Home);
        int fought = WorldRaidManager.GetCurrentWorldRaidParam()?.BossInfoList.FindIndex(static boss => boss.BossId == GlobalVars.CurrentRaidBossIname.Get()) ?? -1;
        if (fought >= 0) WorldRaidBossManager.SetBossIndex(fought);
    }

    /// <summary>A boss that can't be fought any more gives way to the next, but only when the player comes in: nobody is led away from what they look at.</summary>
    private static void ChooseBoss()
    {
        var bosses = WorldRaidManager.GetAllBossesData();
        if (bosses.ElementAtOrDefault(WorldRaidBossManager.GetBossIndex()) is { } chosen && WorldRaidManager.CanChallenge(chosen)) return;
        int open = bosses.FindIndex(WorldRaidManager.CanChallenge);
        WorldRaidBossManager.SetBossIndex(open >= 0 ? open : bosses.Count - 1);
    }

    /// <summary>Tells, one at a time and once, of bosses that have fallen since the player fought them, and of the last one's coming.</summary>
    private void CheckBossAnim()
    {
        if (WorldRaidNoticeData.Load(WorldRaidManager.GetCurrentWorldRaidParam()) is not { } told || !WorldRaidManager.IsWithinChallenge()) return;
        told.SetHome(true);
        bool hasFallen = WorldRaidBossDirection.FindBeaten(told) is not null, comesOut = !hasFallen && told.IsNeedNotice_LastBoss && WorldRaidManager.IsChallengeLastBoss();
        if (comesOut) told.SetLastBoss(true);
        WorldRaidNoticeData.Save(told);
        if (hasFallen) Fire(PIN_OUTPUT_BOSS_DIRECTION);
        else if (comesOut && !WorldRaidManager.IsLastBossDefeat()) Fire(PIN_OUTPUT_LAST_BOSS_APPEARS);
    }
}
