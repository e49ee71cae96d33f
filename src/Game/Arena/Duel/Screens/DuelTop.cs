/*
 * Keeps the state of the duel's main screen, which other windows reach through Instance. The
 * setters store the server's answers, and map and own data must be there before PIN_IN_INIT, or
 * Init does nothing. Init shows the party and the player's standing, looks up the season and fires
 * PIN_OUT_READY. From then on Update redraws the cooldown, and IsCanBattle judges by the same
 * remaining rest, the battle points and the season.
 */
namespace VIDA;

/// <summary>The duel's room. It keeps what the server told, for all its windows and for the battle.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, 1)]
[Pin(PIN_IN_REFRESH_PARTY, "パーティ更新", PinTypes.Input, 20)]
[Pin(PIN_IN_SHOW, "メイン画面を表示", PinTypes.Input, 50)]
[Pin(PIN_IN_HIDE, "メイン画面を非表示", PinTypes.Input, 60)]
[Pin(PIN_OUT_READY, "初期化完了", PinTypes.Output, 100)]
[Pin(PIN_OUT_GO_HOME, "ホームに戻すべきエラー", PinTypes.Output, 101)]
[Pin(NewDay, "日付変更", PinTypes.Output, NewDay)]
public partial class DuelTop : DayScreen, IWebHelp
{
    public const int PIN_IN_INIT = 1, PIN_IN_REFRESH_PARTY = 20, PIN_IN_SHOW = 50, PIN_IN_HIDE = 60;
    public const int PIN_OUT_READY = 100, PIN_OUT_GO_HOME = 101;

    /// <summary>Midnight has passed: there are other opponents, and perhaps a reward.</summary>
    public const int NewDay = 110;

    private static DuelTop? mInstance;

    public CanvasGroup? MainWindowCanvas;
    public GameObject? RankObjRootIn, RankObjRootOut, ChainWinRoot, CooldownTimer, BpHolder, GoShopButton;
    public Label? RankText, PointText, ChainWinText, ChainWinBonusText, LastBattleAtText, CoolTimeCount;

    public static DuelTop? Instance => mInstance.OrNull();

    /// <summary>Of the next battle, which asks when this screen is gone.</summary>
    public static int SEED { get; private set; }
    public static int MAX_ACTION_NUM { get; private set; }

    public DuelSelfData? DuelSelf { get; private set; }
    public DuelMapData? MapData { get; private set; }
    public List<DuelPlayerData> DuelEnemies { get; private set; } = [];
    /// <summary>
    /// Chosen from outside. SetEnemies doesn't reset it, so it can name somebody who is no longer
    /// in DuelEnemies; DuelReady checks for that before a battle.
    /// </summary>
    public DuelPlayerData? SelectedEnemyPlayer { get; set; }
    public DuelSeasonParam? SelectDuelSeasonParam { get; private set; }
    public List<string> ToDayDuelEnemies { get; private set; } = [];
    public string? DuelShopNamePrefix { get; private set; }

    internal static FixParam Rules => Hub.MasterParam.FixParam;

    /// <summary>
    /// Callers must have checked DuelSelf for null. After a battle at 12:00:00 with a DuelCoolTime
    /// of 300, the rest at 12:03:20 is 1:40; later it turns negative, which callers treat as over.
    /// DateTime.MinValue stands for no battle and gives zero.
    /// </summary>
    private TimeSpan RestLeft => DuelSelf!.LastBattleAt == DateTime.MinValue ? TimeSpan.Zero : DuelSelf.LastBattleAt.AddSeconds(Rules.DuelCoolTime) - TimeManager.ServerTime;

    public static void SetDuelParam(int seed, int max_action_num) => (SEED, MAX_ACTION_NUM) = (seed, max_action_num);

    /// <summary>Shows one of two parts, by whether a rank is among those that the season's ranking lists.</summary>
    internal static void ShowIfListed(int rank, GameObject? listed, GameObject? unlisted)
    {
        // A rank equal to the limit is still listed, and the two conditions exclude each other, so
        // one part is on while the other is off.
        GameUtility.SetGameObjectActive(listed, rank <= Rules.DuelSeasonRankingViewMax);
        GameUtility.SetGameObjectActive(unlisted, rank > Rules.DuelSeasonRankingViewMax);
    }

    internal static List<DuelPlayerData> Read(JSON_DuelPlayerData[]? rows) =>
        QuestRows.Kept(rows, static (DuelPlayerData player, JSON_DuelPlayerData row) => player.Deserialize(row));

    /// <summary>
    /// Fills a new object, so nothing of the earlier standing lingers.
    /// </summary>
    public void SetSelfData(JSON_DuelRankData? rank, int bp, int chain_win, long last_btl_at) => (DuelSelf = new()).Deserialize(rank, bp, chain_win, last_btl_at);

    public void SetMap(JSON_DuelMapData? json)
    {
        // An answer without a map keeps the one already there.
        if (json is not null) (MapData = new()).Deserialize(json);
    }

    public void SetEnemies(JSON_DuelPlayerData[]? json) => DuelEnemies = Read(json);

    public void SetShopNamePrefix(string? prefix) => DuelShopNamePrefix = prefix;

    /// <summary>
    /// Null becomes an empty list, so Contains can be asked without a check.
    /// </summary>
    public void SetToDayDuelEnemie(string[]? fuids) => ToDayDuelEnemies = [.. fuids ?? []];

    public void SetActive_GoShopButton(bool active) => GameUtility.SetGameObjectActive(GoShopButton, active);

    public bool GetHelpURL(out string url, out string title) => ContestParts.HelpOfQuest(out url, out title);

    /// <summary>
    /// Hiding only sets the canvas's Alpha to 0; the object stays, and so does its data.
    /// </summary>
    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_INIT) Init();
        else if (pinID == PIN_IN_REFRESH_PARTY) RefreshParty();
        else if (pinID is PIN_IN_SHOW or PIN_IN_HIDE) MainWindowCanvas.OrNull()?.Alpha = pinID == PIN_IN_SHOW ? 1 : 0;
    }

    /// <summary>Tells the player why not.</summary>
    public bool IsCanBattle()
    {
        // Missing own data counts as having no points. This test must come first, because RestLeft
        // reads DuelSelf unchecked.
        if (DuelSelf is not { Bp: > 0 }) return ContestParts.Refuse("sys.DUEL_ERROR_DAYLIMIT");
        if (RestLeft > TimeSpan.Zero) return ContestParts.Refuse("sys.DUEL_ERROR_WAIT_COOLTIME");
        // Needs a season that is known and running. Before Init the season is null, and the
        // comparison with false then fails.
        if (SelectDuelSeasonParam?.IsSeasonOutPeriod() == false) return true;
        // The pin fires only from the message's callback, while the method returns false without
        // waiting for it.
        UIUtility.SystemMessage(LocalizedText.Get("sys.DUEL_OUTOFDATE"), _ => Fire(PIN_OUT_GO_HOME));
        return false;
    }

    protected override void Awake() => mInstance = this;

    protected override void OnDestroy()
    {
        // Another DuelTop may have registered itself in Awake before this one goes; clearing
        // without the test would drop that newer one.
        if (ReferenceEquals(mInstance, this)) mInstance = null;
    }

    protected override void Update()
    {
        if (DuelSelf is null) return;
        var left = RestLeft;
        // With no points left the timer stays hidden, since waiting would not allow another
        // battle.
        bool resting = DuelSelf.Bp > 0 && left > TimeSpan.Zero;
        GameUtility.SetGameObjectActive(CooldownTimer, resting);
        ContestParts.Dim(BpHolder, resting);
        // A rest of 100 seconds is given to the text as 1 and 40.
        if (resting) GameUtility.SetText(CoolTimeCount, LocalizedText.Get("sys.DUEL_COOLTIME_FORMAT", left.Minutes, left.Seconds));
    }

    private void Init()
    {
        // Returns without firing PIN_OUT_READY.
        if (MapData is null || DuelSelf is null) return;
        GlobalVars.SelectedQuestID = MapData.QuestIname;
        GlobalVars.OverWritePartyType.Set(eOverWritePartyType.Arena);
        ContestParts.ShowMarks(BpHolder, DuelSelf.Bp, Rules.DuelMax);
        // The places must exist before RefreshParty, which fills only those it finds.
        CreatePartyUnitImages(PartyUnitImageTemplate, mCreatedPartyUnitImages);
        RefreshParty();
        RefreshSelfInfo(DuelSelf);
        // IsCanBattle later judges by this stored season and doesn't look it up again.
        SelectDuelSeasonParam = Hub.GetCurrentDuelSeason();
        Fire(PIN_OUT_READY);
    }

    /// <summary>
    /// Only the marks are drawn as full; DuelSelf keeps its Bp until SetSelfData brings new data.
    /// </summary>
    protected override void BeginDay()
    {
        ContestParts.ShowMarks(BpHolder, Rules.DuelMax, Rules.DuelMax);
        Fire(NewDay);
    }

    private void RefreshSelfInfo(DuelSelfData self)
    {
        ShowIfListed(self.Rank, RankObjRootIn, RankObjRootOut);
        GameUtility.SetText(RankText, self.RankText);
        // A rank below 1 gets the default text in place of points.
        GameUtility.SetText(PointText, self.Rank < 1 ? LocalizedText.Get("sys.DUEL_TOP_SCORE_DEFAULT") : DuelPoints.Shown(self.Point));
        // A time at or before the Unix epoch is taken as no battle, which covers DateTime.MinValue
        // too.
        GameUtility.SetText(LastBattleAtText, self.LastBattleAt > GameUtility.UnixtimeToLocalTime(0)
            ? Written.Moment(self.LastBattleAt)
            : LocalizedText.Get("sys.DUEL_TOP_LAST_BATTLE_AT_DEFAULT"));
        // Null when this chain has no entry; the chain part is then hidden, and its bonus text is
        // given 0.
        var bonus = DuelChainWinPointParam.GetParam(self.ChainWin);
        GameUtility.SetGameObjectActive(ChainWinRoot, bonus != null);
        // A negative chain is shown as 0.
        GameUtility.SetText(ChainWinText, Math.Max(self.ChainWin, 0));
        GameUtility.SetText(ChainWinBonusText, LocalizedText.Get("sys.DUEL_CHAIN_WIN_TEXT_FORMAT", bonus?.PointBonus ?? 0));
    }
}
