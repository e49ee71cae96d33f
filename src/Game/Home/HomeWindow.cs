namespace VIDA;

/// <summary>
/// Runs the menu scene, which stays while the player goes from room to room. It loads and swaps the rooms, and says on each
/// arrival at home what there is to say before the player may go on.
/// </summary>
[Pin(PIN_OUT_FADE_IN, "FadeIn Start", PinTypes.Output, 10)]
[Pin(PIN_OUT_FADE_OUT, "FadeOut Start", PinTypes.Output, 11)]
[Pin(PIN_IN_FADED_OUT, "FadeOut End", PinTypes.Input, 12)]
[Pin(PIN_OUT_HOME_ENTER, "Home Enter", PinTypes.Output, 15)]
[Pin(PIN_OUT_HOME_LEAVE, "Home Leave", PinTypes.Output, 16)]
[Pin(PIN_OUT_POPUPS_DONE, "Home Popup Completed", PinTypes.Output, 17)]
[Pin(PIN_IN_RESTORE, "Restore", PinTypes.Input, 30)]
[Pin(PIN_IN_RELOAD, "Reload", PinTypes.Input, 40)]
[Pin(PIN_HOME, "To Home", PinTypes.Input, PIN_HOME)]
[Pin(PIN_SCENE, "To Scene[0]", PinTypes.Input, PIN_SCENE)]
[Pin(PIN_SCENE + 1, "To Scene[1]", PinTypes.Input, PIN_SCENE + 1)]
[Pin(PIN_SCENE + 2, "To Scene[2]", PinTypes.Input, PIN_SCENE + 2)]
[Pin(PIN_SCENE + 3, "To Scene[3]", PinTypes.Input, PIN_SCENE + 3)]
[Pin(PIN_SCENE + 4, "To Scene[4]", PinTypes.Input, PIN_SCENE + 4)]
[Pin(PIN_SCENE + 5, "To Scene[5]", PinTypes.Input, PIN_SCENE + 5)]
[Pin(PIN_SCENE + 6, "To Scene[6]", PinTypes.Input, PIN_SCENE + 6)]
[Pin(PIN_SCENE + 7, "To Scene[7]", PinTypes.Input, PIN_SCENE + 7)]
[Pin(PIN_SCENE + 8, "To Scene[8]", PinTypes.Input, PIN_SCENE + 8)]
[Pin(PIN_SCENE + 9, "To Scene[9]", PinTypes.Input, PIN_SCENE + 9)]
[Pin(PIN_SCENE + 10, "To Scene[10]", PinTypes.Input, PIN_SCENE + 10)]
[Pin(PIN_SCENE + 11, "To Scene[11]", PinTypes.Input, PIN_SCENE + 11)]
[Pin(PIN_SCENE + 12, "To Scene[12]", PinTypes.Input, PIN_SCENE + 12)]
[Pin(PIN_SCENE + 13, "To Scene[13]", PinTypes.Input, PIN_SCENE + 13)]
[Pin(PIN_SCENE + 14, "To Scene[14]", PinTypes.Input, PIN_SCENE + 14)]
[Pin(PIN_SCENE + 15, "To Scene[15]", PinTypes.Input, PIN_SCENE + 15)]
[Pin(PIN_SCENE + 16, "To Scene[16]", PinTypes.Input, PIN_SCENE + 16)]
[Pin(PIN_SCENE + 17, "To Scene[17]", PinTypes.Input, PIN_SCENE + 17)]
[Pin(PIN_SCENE + 18, "To Scene[18]", PinTypes.Input, PIN_SCENE + 18)]
[Pin(PIN_SCENE + 19, "To Scene[19]", PinTypes.Input, PIN_SCENE + 19)]
[Pin(PIN_SCENE + 20, "To Scene[20]", PinTypes.Input, PIN_SCENE + 20)]
[Pin(PIN_SCENE + 21, "To Scene[21]", PinTypes.Input, PIN_SCENE + 21)]
[Pin(PIN_SCENE + 22, "To Scene[22]", PinTypes.Input, PIN_SCENE + 22)]
[Pin(PIN_SCENE + 23, "To Scene[23]", PinTypes.Input, PIN_SCENE + 23)]
[Pin(PIN_SCENE + 24, "To Scene[24]", PinTypes.Input, PIN_SCENE + 24)]
[Pin(PIN_SCENE + 25, "To Scene[25]", PinTypes.Input, PIN_SCENE + 25)]
[Pin(PIN_SCENE + 26, "To Scene[26]", PinTypes.Input, PIN_SCENE + 26)]
[Pin(PIN_SCENE + 27, "To Scene[27]", PinTypes.Input, PIN_SCENE + 27)]
[Pin(PIN_SCENE + 28, "To Scene[28]", PinTypes.Input, PIN_SCENE + 28)]
[Pin(PIN_SCENE + 29, "To Scene[29]", PinTypes.Input, PIN_SCENE + 29)]
[Pin(PIN_SCENE + 30, "To Scene[30]", PinTypes.Input, PIN_SCENE + 30)]
[Pin(PIN_SCENE + 31, "To Scene[31]", PinTypes.Input, PIN_SCENE + 31)]
[Pin(PIN_SCENE + 32, "To Scene[32]", PinTypes.Input, PIN_SCENE + 32)]
[Pin(PIN_SCENE + 33, "To Scene[33]", PinTypes.Input, PIN_SCENE + 33)]
[Pin(PIN_SCENE + 34, "To Scene[34]", PinTypes.Input, PIN_SCENE + 34)]
[Pin(PIN_SCENE + 35, "To Scene[35]", PinTypes.Input, PIN_SCENE + 35)]
[Pin(PIN_SCENE + 36, "To Scene[36]", PinTypes.Input, PIN_SCENE + 36)]
[Pin(PIN_SCENE + 37, "To Scene[37]", PinTypes.Input, PIN_SCENE + 37)]
[Pin(PIN_SCENE + 38, "To Scene[38]", PinTypes.Input, PIN_SCENE + 38)]
[Pin(PIN_SCENE + 39, "To Scene[39]", PinTypes.Input, PIN_SCENE + 39)]
[Pin(PIN_SCENE + 40, "To Scene[40]", PinTypes.Input, PIN_SCENE + 40)]
[Pin(PIN_SCENE + 41, "To Scene[41]", PinTypes.Input, PIN_SCENE + 41)]
[Pin(PIN_SCENE + 42, "To Scene[42]", PinTypes.Input, PIN_SCENE + 42)]
[Pin(PIN_SCENE + 43, "To Scene[43]", PinTypes.Input, PIN_SCENE + 43)]
[Pin(PIN_SCENE + 44, "To Scene[44]", PinTypes.Input, PIN_SCENE + 44)]
[Pin(PIN_SCENE + 45, "To Scene[45]", PinTypes.Input, PIN_SCENE + 45)]
[Pin(PIN_SCENE + 46, "To Scene[46]", PinTypes.Input, PIN_SCENE + 46)]
[Pin(PIN_OUT_RANK_MATCH_REWARD, "Req Rank Match Reward", PinTypes.Output, 1000)]
[Pin(PIN_IN_RANK_MATCH_REWARDED, "Rank Match Rewarded", PinTypes.Input, 1001)]
[Pin(PIN_OUT_BEGINNER_NOTIFY, "Beginner Notify", PinTypes.Output, 2000)]
[Pin(PIN_IN_BEGINNER_NOTIFIED, "Beginner Notified", PinTypes.Input, 2001)]
[Pin(PIN_OUT_REDRAW_NOTIFY, "Gacha Redraw Notify", PinTypes.Output, 3000)]
[Pin(PIN_IN_REDRAW_NOTIFIED, "Gacha Redraw Notified", PinTypes.Input, 3001)]
[Pin(PIN_OUT_GO_TO_REDRAW, "Go to Gacha Redraw", PinTypes.Output, 3002)]
[Pin(PIN_OUT_RAID_REWARD, "Req Raid Reward", PinTypes.Output, 4000)]
[Pin(PIN_IN_RAID_REWARDED, "Raid Rewarded", PinTypes.Input, 4001)]
[Pin(PIN_OUT_RENTAL_CHECK, "Req Unit Rental Check", PinTypes.Output, 5000)]
[Pin(PIN_IN_RENTAL_CHECKED, "Unit Rental Checked", PinTypes.Input, 5001)]
[Pin(PIN_OUT_GUILD_RAID_REWARD, "Req GuildRaid Reward", PinTypes.Output, 6000)]
[Pin(PIN_IN_GUILD_RAID_REWARDED, "GuildRaid Rewarded", PinTypes.Input, 6001)]
[Pin(PIN_OUT_GUILD_TROPHY, "Req GuildTrophy", PinTypes.Output, 7000)]
[Pin(PIN_IN_GUILD_TROPHY_DONE, "GuildTrophy", PinTypes.Input, 7001)]
[Pin(PIN_OUT_WORLD_RAID_REWARD, "Req WorldRaid Reward", PinTypes.Output, 8000)]
[Pin(PIN_OUT_COMBAT_POWER, "Req CombatPowerQuestOpen", PinTypes.Output, 9000)]
[Pin(PIN_IN_COMBAT_POWER_DONE, "CombatPowerQuestOpen", PinTypes.Input, 9001)]
[Pin(PIN_OUT_SHOW_TUTORIAL, "Show Tutorial", PinTypes.Output, 9001)]
[Pin(PIN_IN_NEXT_TUTORIAL, "Next Tutorial", PinTypes.Input, 9002)]
[Pin(PIN_OUT_AT_REST, "Begin Default in Home", PinTypes.Output, 9003)]
[Pin(PIN_OUT_PROMO_CODE, "Show GPP Popup", PinTypes.Output, 9004)]
[Pin(PIN_OUT_HOT_DEAL, "Req HotDealStart", PinTypes.Output, 10000)]
[Pin(PIN_IN_HOT_DEAL_DONE, "HotDealFinished", PinTypes.Input, 10001)]
public partial class HomeWindow : Screen
{
    public const int PIN_IN_FADED_OUT = 12, PIN_IN_RESTORE = 30, PIN_IN_RELOAD = 40, PIN_IN_RANK_MATCH_REWARDED = 1001;
    public const int PIN_IN_BEGINNER_NOTIFIED = 2001, PIN_IN_REDRAW_NOTIFIED = 3001, PIN_IN_RAID_REWARDED = 4001;
    public const int PIN_IN_RENTAL_CHECKED = 5001, PIN_IN_GUILD_RAID_REWARDED = 6001, PIN_IN_GUILD_TROPHY_DONE = 7001;
    public const int PIN_IN_COMBAT_POWER_DONE = 9001, PIN_IN_NEXT_TUTORIAL = 9002, PIN_IN_HOT_DEAL_DONE = 10001;
    public const int PIN_OUT_FADE_IN = 10, PIN_OUT_FADE_OUT = 11, PIN_OUT_HOME_ENTER = 15, PIN_OUT_HOME_LEAVE = 16;
    public const int PIN_OUT_POPUPS_DONE = 17, PIN_OUT_RANK_MATCH_REWARD = 1000, PIN_OUT_BEGINNER_NOTIFY = 2000;
    public const int PIN_OUT_REDRAW_NOTIFY = 3000, PIN_OUT_GO_TO_REDRAW = 3002, PIN_OUT_RAID_REWARD = 4000, PIN_OUT_RENTAL_CHECK = 5000;
    public const int PIN_OUT_GUILD_RAID_REWARD = 6000, PIN_OUT_GUILD_TROPHY = 7000, PIN_OUT_WORLD_RAID_REWARD = 8000;
    public const int PIN_OUT_COMBAT_POWER = 9000, PIN_OUT_SHOW_TUTORIAL = 9001, PIN_OUT_AT_REST = 9003, PIN_OUT_PROMO_CODE = 9004;
    public const int PIN_OUT_HOT_DEAL = 10000;
    private const int PIN_HOME = 99;
    private const int PIN_SCENE = 100;
    private const int SceneSlots = 47;

    public static HomeWindow? mInstance;

    /// <summary>The rooms, by the number of their pin from 100 on.</summary>
    public string[] SceneNames = [];

    /// <summary>The rooms whose tasks lead to others. Whoever follows one comes back to it before going home.</summary>
    public string[] SendingRooms = [];

    /// <summary>Rooms that load again even when the player is there already.</summary>
    public string[] IgnoreSameSceneCheck = [];

    /// <summary>The event that clears the room away.</summary>
    public string UnloadTrigger = "UNLOAD_MENU";
    public string LoginBonusPath = "";
    public string LoginInfoPath = "";
    public RestoreScene[]? RestoreScenes;

    /// <summary>Scenes that can't be reached while the server has a feature switched off.</summary>
    public ClosingScene[] ClosingScenes = [];

    /// <summary>Scenes that stay locked until the player has a feature, by whatever way they come.</summary>
    public LockedScene[] LockedScenes = [];
    public bool DebugLoginBonus;

    [NonSerialized] public bool mDesirdSceneSet;
    [NonSerialized] public bool mDesiredSceneIsHome;
    private StateMachine<HomeWindow>? mStateMachine;
    private bool mFadingOut;
    private string mDesiredSceneName = "";
    private string mLastSceneName = "";
    private bool mIgnorePopups;
    private string mPendingGlobalEventName = "";
    private GameObject? mCurrentSceneParentObject;
    private NetworkIndicator? mNetworkIndicator;

    public enum WorldRaidLastBossStatus
    {
        None = 0,
        Alive = 1,
        Dead = 2,
    }

    public static HomeWindow? Current => mInstance.OrNull();

    /// <summary>From an accepted wish to go to another room until it is there or refused.</summary>
    public bool IsSceneChanging => mDesirdSceneSet;
    public bool DesiredSceneIsHome => mDesiredSceneIsHome;

    /// <summary>The player comes back to this room from another, to which it has sent them, or it opens anew.</summary>
    public bool IsBack { get; private set; }

    /// <summary>Nothing is under way: the player may be shown something, or led somewhere.</summary>
    public bool IsReadyInTown => mStateMachine?.IsInState<State_Default>() == true && !mDesirdSceneSet;

    public WorldRaidLastBossStatus LastBossStatus { get; private set; }

    /// <summary>As the server told it. A party may have come back since.</summary>
    public eAdventureStatus AdventureStatus
    {
        get => field == eAdventureStatus.During && AdventureManager.StatusOfAll() == eAdventureStatus.Done ? eAdventureStatus.Done : field;
        private set;
    }

    public void SetWorldRaidLastBossStatus(WorldRaidLastBossStatus status) => LastBossStatus = status;

    public void SetAdventureStatus(eAdventureStatus status) => AdventureStatus = status;

    /// <summary>Shows the news again, if the player is not busy with anything else.</summary>
    public void ChangeNewsState()
    {
        if (!IsReadyInTown || IsWindowOpen) return;
        GameUtility.setLoginInfoRead("");
        mStateMachine!.GotoState<State_News>();
        LoginNewsInfo.UpdateBeforePubInfo();
    }

    public void SetVisible(bool visible)
    {
        if (this.Get<Canvas>() is { } canvas) canvas.Enabled = visible;
    }

    /// <summary>Has a global event raised as soon as the player is idle in town.</summary>
    public void SetPendingGlobalEvent(string name)
    {
        mPendingGlobalEventName = name;
        DebugUtility.Log("We have set the new pending globalevent " + name);
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_FADED_OUT: mFadingOut = false; break;
            case PIN_IN_RESTORE: Restore(); break;
            case PIN_IN_RELOAD: Reload(); break;
            case PIN_IN_RANK_MATCH_REWARDED: mRankmatchRewarded = true; break;
            case PIN_IN_BEGINNER_NOTIFIED: mBeginnerNotified = true; break;
            case PIN_IN_REDRAW_NOTIFIED: mGachaRedrawNotified = true; break;
            case PIN_IN_RAID_REWARDED: mRaidRewarded = true; break;
            case PIN_IN_RENTAL_CHECKED: mRentalUnitChecked = true; break;
            case PIN_IN_GUILD_RAID_REWARDED: mGuildRaidRewarded = true; break;
            case PIN_IN_GUILD_TROPHY_DONE: mGuildTrophy = true; break;
            case PIN_IN_COMBAT_POWER_DONE: mIsEndCombatPowerQuestOpen = true; break;
            case PIN_IN_NEXT_TUTORIAL: mStateMachine?.GotoState<State_Tutorial>(); break;
            case PIN_IN_HOT_DEAL_DONE: mIsEndHotDealOpen = true; break;
            case >= PIN_HOME and < PIN_SCENE + SceneSlots: ChangeScene(pinID); break;
        }
    }

    protected override void Start()
    {
        if (!mInstance) mInstance = this;
        AnalyticsManager.AddPlacementFlow(SetPendingGlobalEvent);
        mStateMachine = new(this);
        mStateMachine.GotoState<State_Default>();
        mNetworkIndicator = Objects.Find("NetworkIndicator").OrNull()?.Get<NetworkIndicator>();
    }

    protected override void Update()
    {
        if (mDesirdSceneSet || CanvasStack.TopShown is not null) mCoveredAt = Clock.UnscaledNow;
        mStateMachine?.Update();
        CarryOutClick();
    }

    protected override void OnDestroy()
    {
        if (mInstance == this) mInstance = null;
        AnalyticsManager.RemovePlacementFlow(SetPendingGlobalEvent);
    }

    /// <summary>A room that goes with a feature of the server.</summary>
    [Serializable]
    public struct ClosingScene
    {
        public string Name;
        public BlockedFeatures Feature;
    }

    /// <summary>A room that opens with a feature of the player's.</summary>
    [Serializable]
    public struct LockedScene
    {
        public string Name;
        public UnlockTargets Needs;
    }

    /// <summary>Which room a player comes back to.</summary>
    [Serializable]
    public struct RestoreScene
    {
        public RestorePoints Type;
        public int Index;
    }
}
