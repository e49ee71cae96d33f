/*
 * Runs the arena screen from the list of rivals to the start of a battle. Input pins redraw rivals
 * or parties or confirm a start; output pins tell the flow what was decided. OnEnemySelect stores
 * the chosen rival in GlobalVars and opens the pre-battle window, and ConfirmStart ends that step
 * with an OK or a cancel pin. Update keeps the cooldown and the map's remaining time current.
 * Changes to the rivals or to the player's party both lead to MarkReach, whose sign depends on the
 * two together.
 */
namespace VIDA;

/// <summary>The arena: the player's two parties, who may be challenged, and whether that is allowed now.</summary>
[Pin(PINID_REFRESH_ENEMYLIST, "Refresh Enemy", PinTypes.Input, 100)]
[Pin(PINID_PLAYER_SELECTED, "Player Selected", PinTypes.Output, 101)]
[Pin(PINID_REFRESH_PARTY, "Refresh Party", PinTypes.Input, 110)]
[Pin(PINID_REFRESH_PARTY_TOOLTIP, "Refresh Party ToolTip", PinTypes.Input, 120)]
[Pin(PINID_OPEN_IAPWINDOW, "Open IAP Window", PinTypes.Output, 150)]
[Pin(PINID_RESET_COOLDOWN, "Reset Cooldown", PinTypes.Output, 151)]
[Pin(PINID_RESET_TICKETS, "Reset Tickets", PinTypes.Output, 152)]
[Pin(PINID_BATTLE_START_CONFIRM, "Battle Start Confirm", PinTypes.Input, 200)]
[Pin(PINID_BATTLE_START_OK, "Battle Start (OK)", PinTypes.Output, 201)]
[Pin(PINID_BATTLE_START_CANCEL, "Battle Start (Cancel)", PinTypes.Output, 202)]
public partial class ArenaWindow : DayScreen, IWebHelp
{
    public const int PINID_REFRESH_ENEMYLIST = 100, PINID_PLAYER_SELECTED = 101, PINID_REFRESH_PARTY = 110, PINID_REFRESH_PARTY_TOOLTIP = 120;
    public const int PINID_OPEN_IAPWINDOW = 150, PINID_RESET_COOLDOWN = 151, PINID_RESET_TICKETS = 152;
    public const int PINID_BATTLE_START_CONFIRM = 200, PINID_BATTLE_START_OK = 201, PINID_BATTLE_START_CANCEL = 202;

    /// <summary>What a row's sign is called that says who can be beaten.</summary>
    public const string ReachSign = "Reach";

    /// <summary>
    /// The latest window to wake up; Instance also turns a destroyed one into null.
    /// </summary>
    private static ArenaWindow? mInstance;

    public GameObject? EnemyListWindow, PlayerStatusWindow, BattlePreWindow, VsEnemyPartyInfo;
    public VIDA_ListBase? EnemyPlayerList;
    public ListItemEvents? EnemyPlayerItem;

    /// <summary>Templates of windows.</summary>
    public GameObject? EnemyPlayerDetail, HistoryObject;
    public bool RefreshEnemyListOnStart, RefreshPartyOnStart;
    public Button? MatchingButton, MatchingCloseButton, BattleBackButton, CooldownResetButton;
    public GameObject? CooldownTimer, BpHolder;

    /// <summary>Shows once the day's challenges are used up.</summary>
    public GameObject? OutOfChallenges;
    public Label? LastBattleAtText, TextMapInfoEndAt;
    public GameObject? GoMapInfo, GoMapInfoEndAt;

    private readonly Gradual mRivals;
    /// <summary>
    /// True only while a running end time is on show; otherwise Update leaves the map's time alone.
    /// </summary>
    private bool mIsUpdateMapInfoEndAt;
    /// <summary>
    /// Counts down despite its name: it is set to 1 and loses Clock.FixedDelta at each Update until
    /// the text is due again.
    /// </summary>
    private float mPassedTimeMapInfoEndAt;

    public ArenaWindow() => mRivals = new(this);

    public static ArenaWindow? Instance => mInstance.OrNull();

    /// <summary>
    /// Unix time 0 marks a moment that is not known, so times are compared with this before use.
    /// </summary>
    private static DateTime Never => GameUtility.UnixtimeToLocalTime(0);

    /// <summary>How long the present map stays. False when nobody knows, or when its time is over.</summary>
    public static bool GetMapInfoViewData(out bool is_display, out string text, out bool is_need_refresh)
    {
        // An end one hour ahead gives a text to display; one that has passed asks for a refresh
        // instead. An unknown end sets both flags to false.
        var left = Player.ArenaEndAt - TimeManager.ServerTime;
        is_need_refresh = Player.ArenaEndAt > Never && left < TimeSpan.Zero;
        is_display = Player.ArenaEndAt > Never && !is_need_refresh;
        text = is_display ? ContestParts.TimeLeft("sys.ARENA_TIMELIMIT_", left) : "";
        return is_display;
    }

    /// <summary>
    /// The tooltip pin refreshes the parties only while no PartyWindow2 exists; the plain party pin
    /// does so regardless.
    /// </summary>
    public override void Activated(int pinID)
    {
        if (pinID == PINID_REFRESH_ENEMYLIST) RefreshEnemyList();
        else if (pinID == PINID_REFRESH_PARTY || (pinID == PINID_REFRESH_PARTY_TOOLTIP && PartyWindow2.Instance is null)) RefreshParty();
        else if (pinID == PINID_BATTLE_START_CONFIRM) ConfirmStart();
    }

    public bool GetHelpURL(out string url, out string title) => ContestParts.HelpOfQuest(out url, out title);

    /// <summary>
    /// OfType leaves out the empty places, so positions in this list need not match those in the
    /// party.
    /// </summary>
    public List<UnitData> GetBattleEntryPlayerUnits() => [.. ContestParts.Party.ToUnits().OfType<UnitData>()];

    /// <summary>
    /// The player's units come first, then the rival's. With no rival selected the list holds the
    /// player's units alone.
    /// </summary>
    public List<UnitData> GetBattleEntryUnits() => [.. GetBattleEntryPlayerUnits(), .. (GlobalVars.SelectedArenaPlayer.Get()?.Unit ?? []).OfType<UnitData>()];

    /// <summary>
    /// The price exists only while the cooldown runs, so waiting it out removes the reason to pay.
    /// </summary>
    public void OnResetCooldown() => Pay(static () => Player.GetNextChallengeArenaCoolDownSec() > 0 ? Hub.MasterParam.FixParam.ArenaResetCooldownCost : null, PINID_RESET_COOLDOWN, "sys.ARENA_CONFIRM_RESET_COOLDOWN");

    /// <summary>
    /// Tickets have a price only once no challenge is left.
    /// </summary>
    public void OnResetChallengeTickets() => Pay(static () => Player.ChallengeArenaNum < 1 ? Player.GetChallengeArenaCost() : null, PINID_RESET_TICKETS, "sys.ARENA_CONFIRM_RESET_TICKETS");

    public void OnHistoryDisp()
    {
        if (HistoryObject) UIUtility.Instantiate(HistoryObject!);
    }

    public void OnHellpButtonClick() => GameUtility.SetGameObjectActive(BattlePreWindow, false);

    /// <summary>
    /// Hides the window and reports the cancellation, so the flow does not go on waiting for a
    /// start.
    /// </summary>
    public void OnBattleBackButtonClick()
    {
        GameUtility.SetGameObjectActive(BattlePreWindow, false);
        Fire(PINID_BATTLE_START_CANCEL);
    }

    protected override void Awake() => mInstance = this;

    protected override void OnDestroy()
    {
        // A newer window may have taken the place before this one is destroyed, and its entry must
        // survive.
        if (ReferenceEquals(mInstance, this)) mInstance = null;
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(EnemyPlayerItem, false);
        GameUtility.SetGameObjectActive(BattlePreWindow, false);
        if (RefreshEnemyListOnStart) RefreshEnemyList();
        if (RefreshPartyOnStart) RefreshParty();
        // Comes after RefreshParty, so that a leader bound there is found when the first page is
        // chosen.
        StartDecks();
        ChangeDrawInformation(true);
        RefreshBattleCount();
        CooldownResetButton.OrNull()?.Clicked.Add(OnCooldownButtonClick);
        MatchingButton.OrNull()?.Clicked.Add(OnMatchingButtonClick);
        MatchingCloseButton.OrNull()?.Clicked.Add(OnMatchingCloseButtonClick);
        BattleBackButton.OrNull()?.Clicked.Add(OnBattleBackButtonClick);
    }

    protected override void Update()
    {
        // Runs first, so that the checks below see this frame's cooldown.
        Player.UpdateChallengeArenaTimer();
        // With no challenges left the timer stays hidden, since the end of the cooldown would not
        // allow a battle either.
        bool resting = Player.GetNextChallengeArenaCoolDownSec() >= 1 && Player.ChallengeArenaNum > 0;
        GameUtility.SetGameObjectActive(CooldownTimer, resting);
        ContestParts.Dim(BpHolder, resting);
        // Written only while the label is empty, which lets the time of the last battle arrive
        // after Start.
        if (LastBattleAtText && LastBattleAtText!.Text == "" && Player.ArenaLastAt > Never)
            LastBattleAtText.Text = Written.Moment(Player.ArenaLastAt);
        if (mIsUpdateMapInfoEndAt && (mPassedTimeMapInfoEndAt -= Clock.FixedDelta) <= 0) RefreshMapInfoEndAt();
    }

    private void OnMatchingButtonClick() => ChangeDrawInformation(false);

    private void OnMatchingCloseButtonClick() => ChangeDrawInformation(true);

    private void OpenCoinShop() => Fire(PINID_OPEN_IAPWINDOW);

    /// <summary>
    /// Also serves OnEnemySelect as the answer to a challenge that comes too early.
    /// </summary>
    private static void OnCooldownButtonClick()
    {
        if (Player.ChallengeArenaCoolDownSec > 0) ContestParts.Refuse("sys.ARENA_WAIT_COOLDOWN");
    }

    private static void OnEnemyDetailSelect(GameObject row) => ArenaPlayerInfo.Open(Instance?.EnemyPlayerDetail, DataSource.FindDataOfClass<ArenaPlayer>(row, null));

    /// <param name="price">Null as long as there is nothing to pay for.</param>
    private void Pay(Func<int?> price, int pin, string question)
    {
        // A null price counts as 0 here. The box receives a function, not a finished text, so it
        // can ask for the price again and gets null once there is nothing left to pay for. With 30
        // coins and a price of 50, the player is asked about buying coins instead.
        if (Player.Coin >= (price() ?? 0)) UIUtility.ConfirmBox(() => price() is { } gems ? LocalizedText.Get(question, gems) : null, () => Fire(pin));
        else UIUtility.ConfirmBox(LocalizedText.Get("sys.OUT_OF_COIN_CONFIRM_BUY_COIN"), _ => OpenCoinShop(), null);
    }

    /// <summary>
    /// True shows the player's status and false the rivals; the two are never switched on together
    /// here.
    /// </summary>
    private void ChangeDrawInformation(bool status)
    {
        GameUtility.SetGameObjectActive(PlayerStatusWindow, status);
        GameUtility.SetGameObjectActive(EnemyListWindow, !status);
    }

    private void RefreshBattleCount() => ShowChallenges(Player.ChallengeArenaNum);

    /// <summary>
    /// Draws the new day's full number of marks from the maximum, without changing the player's own
    /// count.
    /// </summary>
    protected override void BeginDay() => ShowChallenges(Player.ChallengeArenaMax);

    private void ShowChallenges(int left)
    {
        ContestParts.ShowMarks(BpHolder, left, Player.ChallengeArenaMax);
        GameUtility.SetGameObjectActive(OutOfChallenges, left < 1);
    }

    private void RefreshEnemyList()
    {
        // Without a list or a template nothing below runs, not even the refresh of map and
        // challenges.
        if (!EnemyPlayerList || !EnemyPlayerItem) return;
        EnemyPlayerList!.ClearItems();
        // MarkReach is handed over as the step after the rows, because it looks for the sign on
        // rows that exist.
        mRivals.Make(Hub.ArenaPlayers, AddRival, then: MarkReach);
        // Each leader's picture is prepared before the download starts, and it starts only if
        // something is still outstanding. A rival's Unit needs at least one place, though that
        // place may be empty.
        foreach (var leader in Hub.ArenaPlayers.Select(static rival => rival.Unit[0]).OfType<UnitData>())
            AssetManager.PrepareAssets(AssetPath.UnitSkinImage(leader.UnitParam, leader.GetSelectedSkin(), leader.CurrentJobId));
        if (!AssetDownloader.isDone) AssetDownloader.StartDownload(false);
        GoMapInfo.Show(Hub.FindQuest(GlobalVars.SelectedQuestID));
        RefreshMapInfoEndAt();
        RefreshBattleCount();
    }

    private void AddRival(ArenaPlayer rival)
    {
        // The rival is bound to the row; selecting, opening details and MarkReach all find it
        // there again.
        var row = EnemyPlayerItem!.AddCopy(rival, EnemyPlayerList!.Transform);
        (row.OnSelect, row.OnOpenDetail) = (OnEnemySelect, OnEnemyDetailSelect);
        EnemyPlayerList.AddItem(row);
    }

    /// <summary>Shows the sign on whoever stands highest among those whose party is no stronger than the player's.</summary>
    private void MarkReach()
    {
        // With a power of 1000 and rivals at rank 5 with 1200, rank 8 with 900 and rank 20 with
        // 700, rank 8 gets the sign. If all are stronger, best is null and every sign goes off.
        long power = PartyUtility.CalcTotalCombatPower(UnitsOf(PlayerPartyTypes.Arena));
        var best = Hub.ArenaPlayers.Where(rival => rival.CombatPower <= power).MinBy(static rival => rival.ArenaRank);
        foreach (var row in EnemyPlayerList.OrNull()?.Items ?? [])
            GameUtility.SetGameObjectActive(row.Transform.Find(ReachSign), best is not null && DataSource.FindDataOfClass<ArenaPlayer>(row.GameObject, null) == best);
    }

    private void RefreshMapInfoEndAt()
    {
        // Once the time is over this turns false and Update stops calling, so the event below is
        // not raised again every second.
        mIsUpdateMapInfoEndAt = GetMapInfoViewData(out bool shown, out string text, out bool over);
        mPassedTimeMapInfoEndAt = 1;
        GameUtility.SetGameObjectActive(GoMapInfoEndAt, shown);
        if (shown) GameUtility.SetText(TextMapInfoEndAt, text);
        else if (over) FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, "REFRESH_ARENA_INFO");
    }

    private void OnEnemySelect(GameObject row)
    {
        // Taps are ignored while a download is running, and on rows without a rival.
        if (DataSource.FindDataOfClass<ArenaPlayer>(row, null) is not { } rival || !AssetDownloader.isDone) return;
        // The daily limit is checked before the cooldown, so a player with no challenges left is
        // not told to wait for the timer.
        if (Player.ChallengeArenaNum < 1) ContestParts.Refuse("sys.ARENA_DAYLIMIT");
        else if (Player.GetNextChallengeArenaCoolDownSec() > 0) OnCooldownButtonClick();
        else
        {
            // Stored before the pin fires, so that whatever the pin starts can already read the
            // rival.
            GlobalVars.SelectedArenaPlayer.Set(rival);
            VsEnemyPartyInfo.Show(rival);
            Fire(PINID_PLAYER_SELECTED);
            GameUtility.SetGameObjectActive(BattlePreWindow, true);
        }
    }

    /// <summary>
    /// A party with the same unit twice is refused and cancels the start. The battle goes ahead at
    /// once if no download size has to be shown or the quest is unknown. Otherwise the player's
    /// answer to the download question picks the pin, and the question covers the units of both
    /// sides.
    /// </summary>
    private void ConfirmStart()
    {
        if (ContestParts.RefusesTwins([.. GetBattleEntryPlayerUnits()])) Fire(PINID_BATTLE_START_CANCEL);
        else if (!AssetDownloader.IsEnableShowSizeBeforeDownloading(usePlayerPrefs: true) || Hub.FindQuest(GlobalVars.SelectedQuestID) is not { } quest) Fire(PINID_BATTLE_START_OK);
        else AssetDownloader.StartConfirmDownloadQuestContentYesNo(GetBattleEntryUnits(), null, quest, _ => Fire(PINID_BATTLE_START_OK), _ => Fire(PINID_BATTLE_START_CANCEL));
    }
}
