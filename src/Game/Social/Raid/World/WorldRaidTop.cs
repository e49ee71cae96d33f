/*
 * Runs the raid's main screen: it lists the bosses, keeps one chosen, and refreshes on a timer.
 * Update counts the seconds and fires the refresh pin; the new state comes back through
 * PIN_IN_BOSSES to ShowBosses, which rebuilds the icons, chooses a boss and starts the count
 * again. CheckBossAnim then looks for a fall or a coming to tell, and passes it to
 * WorldRaidBossDirection through WorldRaidManager.News. The state itself lives in
 * WorldRaidManager, which must be there while this screen runs.
 */
namespace VIDA;

/// <summary>The bosses of the world raid, and the latest blows that others have struck. It looks for news by itself from time to time.</summary>
[Pin(PIN_IN_BOSSES, "The bosses have come", PinTypes.Input, 1)]
[Pin(PIN_INPUT_CHECK_PRODUCTION, "Look for something to tell", PinTypes.Input, 3)]
[Pin(PIN_INPUT_CHECK_START, "Look for news again", PinTypes.Input, 4)]
[Pin(PIN_INPUT_CHECK_STOP, "Look for no news", PinTypes.Input, 5)]
[Pin(PIN_OUTPUT_BOSS_DIRECTION, "A boss has fallen or come out", PinTypes.Output, 102)]
[Pin(PIN_OUTPUT_BOSS_INFO_OPEN, "A boss was chosen", PinTypes.Output, 104)]
[Pin(PIN_OUTPUT_AUTO_REFRESH_START, "Refresh", PinTypes.Output, 106)]
public class WorldRaidTop : Screen
{
    public const int PIN_IN_BOSSES = 1, PIN_INPUT_CHECK_PRODUCTION = 3, PIN_INPUT_CHECK_START = 4, PIN_INPUT_CHECK_STOP = 5;
    public const int PIN_OUTPUT_BOSS_DIRECTION = 102, PIN_OUTPUT_BOSS_INFO_OPEN = 104, PIN_OUTPUT_AUTO_REFRESH_START = 106;

    public WorldRaidBossIcon? Template;
    public Label? RemainTime, OpeningText, Challengers;
    public Button? ChallengeButton, RefreshButton;
    public GameObject? EventEndObj;
    public WorldRaidLogList? Logs;

    /// <summary>
    /// In the order of State.bosses, because Choose pairs the two by position.
    /// </summary>
    private List<WorldRaidBossIcon> mIcons = [];
    private float mSinceRefresh;
    /// <summary>
    /// Two flags, because the count also rests while a refresh is under way. Only mIsStopped makes
    /// ShowBosses leave an arriving state undrawn.
    /// </summary>
    private bool mIsUpdateFlag, mIsStopped;

    private static WorldRaidManager Raid => WorldRaidManager.Instance!;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_BOSSES: ShowBosses(); break;
            case PIN_INPUT_CHECK_PRODUCTION: CheckBossAnim(); break;
            case PIN_INPUT_CHECK_START: (mIsUpdateFlag, mIsStopped) = (true, false); break;
            case PIN_INPUT_CHECK_STOP: (mIsUpdateFlag, mIsStopped) = (false, true); break;
        }
    }

    protected override void Update()
    {
        if (!mIsUpdateFlag) return;
        mSinceRefresh += Clock.UnscaledDelta;
        // The button wakes after its own wait, apart from the automatic one. With waits of 5 and
        // 30 seconds, the player may refresh from 5 on, and the screen does so at 30.
        RefreshButton.OrNull()?.Interactable = mSinceRefresh >= Raid.State.refresh_wait_sec;
        // A wait of 0 or less turns the automatic refresh off.
        if (Raid.State.auto_refresh_wait_sec <= 0 || mSinceRefresh < Raid.State.auto_refresh_wait_sec) return;
        // Lowered so that the pin fires once and not in each frame; ShowBosses raises it again
        // when the answer is in.
        mIsUpdateFlag = false;
        Raid.IsLookingByItself = true;
        Fire(PIN_OUTPUT_AUTO_REFRESH_START);
    }

    private void ShowBosses()
    {
        var state = Raid.State;
        if (mIsStopped)
        {
            (mSinceRefresh, Raid.IsLookingByItself) = (state.auto_refresh_wait_sec, false); // looks once more as soon as it may
            return;
        }
        (mSinceRefresh, mIsUpdateFlag) = (0, true);
        mIcons = Template.Repeat(state.bosses, (icon, boss) =>
        {
            icon.Setup(boss);
            icon.Get<ListItemEvents>()!.OnSelect = _ => Pick(boss);
        });
        // The subtraction binds before the ??, so without a raid the whole difference is null and
        // becomes zero.
        var left = WorldRaidManager.GetCurrentWorldRaidParam()?.ChallengeEndAt - TimeManager.ServerTime ?? TimeSpan.Zero;
        bool isOpen = WorldRaidManager.IsWithinChallenge();
        GameUtility.SetText(RemainTime, isOpen ? ContestParts.TimeLeft("sys.WORLDRAID_LEFT_", left) : "");
        GameUtility.SetText(OpeningText, isOpen ? GuildWidgets.Dated("sys.WORLDRAID_OPENING_TIME", WorldRaidManager.GetCurrentWorldRaidParam()!.ChallengeEndAt) : "");
        GameUtility.SetGameObjectActive(EventEndObj, !isOpen);
        GameUtility.SetGameObjectActive(ChallengeButton, isOpen);
        Challengers.SetNumber(state.total_challenge);
        Logs.OrNull()?.SetUpLogData(state.logs);
        var open = Array.FindAll(state.bosses, Raid.CanChallenge);
        var known = Raid.IsLookingByItself ? state.bosses : open; // nobody is led away from what they look at
        // First the boss already chosen, then the first that can be fought, then the last in the
        // list, as when the raid's time is over. A chosen boss that has fallen is kept on an
        // automatic refresh but gives way otherwise. An empty list chooses nothing.
        if ((Array.Find(known, static boss => boss.boss_iname == WorldRaidBossManager.BossIname) ?? open.FirstOrDefault() ?? state.bosses.LastOrDefault()) is { } first) Choose(first);
        CheckBossAnim();
    }

    /// <summary>Tells, one at a time and once, of bosses that have fallen since the player fought them, and of the last one's coming.</summary>
    private void CheckBossAnim()
    {
        // Outside the challenge time nothing is told and nothing is marked as told.
        if (WorldRaidNoticeData.Load(WorldRaidManager.GetCurrentWorldRaidParam()) is not { } told || !WorldRaidManager.IsWithinChallenge()) return;
        // The place in State.bosses is also the place of the boss's mark, so both lists must keep
        // one order. A place beyond the marks counts as needing no notice.
        int fallen = Array.FindIndex(Raid.State.bosses, boss => boss is { current_hp: <= 0, challenged: not 0 } && told.IsNeedNotice_BeatBoss(Array.IndexOf(Raid.State.bosses, boss)));
        var last = Array.Find(Raid.State.bosses, static boss => boss.current_hp > 0 && WorldRaidManager.GetBossInfo(boss.boss_iname) is { IsLastBoss: true });
        // A fall goes first. If bosses 0 and 1 have fallen and the last is out, three calls tell
        // 0, then 1, then the last one.
        bool comesOut = fallen < 0 && last is not null && told.IsNeedNotice_LastBoss && Raid.IsChallengeLastBoss();
        if (fallen >= 0) told.SetBoss(true, fallen);
        if (comesOut) told.lastboss = 1;
        // The first call marks home even when there is nothing to tell. The marks are saved before
        // the pin fires, so the same news isn't told again.
        if (told.IsNeedNotice_Home || fallen >= 0 || comesOut)
        {
            told.home = 1;
            WorldRaidNoticeData.Save(told);
        }
        if (fallen < 0 && !comesOut) return;
        // Set before the pin fires, since WorldRaidBossDirection reads it when it starts.
        WorldRaidManager.News = fallen >= 0 ? Raid.State.bosses[fallen] : last;
        Fire(PIN_OUTPUT_BOSS_DIRECTION);
    }

    /// <summary>The player's own choice, for whose answer everything waits.</summary>
    public void Pick(JSON_WorldRaidBossData boss)
    {
        // Reached from a tap on an icon and from the arrows of WorldRaidBossStageInfo.
        Raid.IsLookingByItself = false;
        Choose(boss);
    }

    private void Choose(JSON_WorldRaidBossData boss)
    {
        // Set before the pin fires: WorldRaidBossStageInfo holds the arriving boss against this
        // name and asks again if they differ.
        WorldRaidBossManager.BossIname = boss.boss_iname;
        GlobalVars.SelectedQuestID = WorldRaidBossParam.GetParam(boss.boss_iname)?.QuestId;
        foreach (var (icon, listed) in mIcons.Zip(Raid.State.bosses)) GameUtility.SetGameObjectActive(icon.Chosen, listed == boss);
        Fire(PIN_OUTPUT_BOSS_INFO_OPEN);
    }
}

/// <summary>The boss that has fallen, or the last one, which has come out.</summary>
public class WorldRaidBossDirection : Widget
{
    public WorldRaidBossIcon? Boss;
    public Label? News;

    protected override void Start()
    {
        // Without news the texts and the icon stay as they were laid out.
        if (WorldRaidManager.News is not { } boss) return;
        Boss.OrNull()?.Setup(boss);
        // The health alone decides the words: 0 or less means fallen, and anything above means
        // that the last boss has come out.
        GameUtility.SetText(News, LocalizedText.Get(boss.current_hp <= 0 ? "sys.WORLDRAID_FALLEN" : "sys.WORLDRAID_COMES_OUT", WorldRaidBossParam.GetParam(boss.boss_iname)?.Name ?? ""));
    }
}
