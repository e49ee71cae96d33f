/*
 * Holds what the raid's windows and requests share while the room is open: the season, the lap,
 * the current boss, the player's attempts, mail and rankings. Requests store the server's answers
 * through the Setup methods; SetupCurrentData has to come first, because the season's data is
 * looked up by PeriodId. PIN_INIT then draws the room from that state and fires PIN_READY, or
 * PIN_ERROR when the season is unknown. Choices such as ViewBossId, BattleType and RankingType are
 * set by the windows and nodes and read when the next request is built.
 */
namespace VIDA;

/// <summary>The raid as the player sees it. It lives as long as the raid's room.</summary>
[Pin(PIN_INIT, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_CHALLENGE, "Start Challenge", PinTypes.Input, 11)]
[Pin(PIN_READY, "Finish Initialize", PinTypes.Output, 101)]
[Pin(PIN_BEATEN, "Beat Effect Start", PinTypes.Output, 102)]
[Pin(PIN_FIGHT, "GuildRaid Stage Info", PinTypes.Output, 202)]
[Pin(PIN_VIEW, "GuildRaid Stage Info View", PinTypes.Output, 203)]
[Pin(PIN_ERROR, "Error", PinTypes.Output, 901)]
public partial class GuildRaidManager : GuildScreen<GuildRaidManager>, IWebHelp
{
    public const int PIN_INIT = 1, PIN_CHALLENGE = 11, PIN_READY = 101, PIN_BEATEN = 102, PIN_FIGHT = 202, PIN_VIEW = 203, PIN_ERROR = 901;
    public const int START_ROUND = 1;

    /// <summary>The page that explains the raid.</summary>
    public string HelpPage = "";

    public GuildRaidArea CurrentArea;
    public Label mPeriodText;
    public Button mRefreshButton;

    /// <summary>What spent stamina has earned. Strokes divide the gauge by attempts.</summary>
    public Slider mBpSlider;
    public GameObject mApDisplay, mBpSliderLine;

    /// <summary>Say that each full gauge earns an attempt: as often as the player likes, or that today's are all earned.</summary>
    public GameObject mApLoopBpRemain, mApLoopBpEternal, mApLoopEnd;

    /// <summary>
    /// When the wait for the next refresh began, in the server's time.
    /// </summary>
    private DateTime RefreshWaitStarted;

    public enum GuildRaidBpHealType { Normal, Nothing, Eternal }

    public enum GuildRaidRankingType { Current, Previous }

    public int PeriodId { get; private set; }
    public bool IsFinishGuildRaid { get; private set; }
    public int CurrentRound { get; private set; }
    public int CurrentAreaNo { get; private set; }
    public int CurrentBossId { get; private set; }
    public int CurrentBp { get; private set; }
    public int MaxBp { get; private set; }
    /// <summary>
    /// Attempts already used, worked out from those earned and given less those left.
    /// </summary>
    public int ChallengedBp { get; private set; }
    /// <summary>
    /// Attempts earned with stamina so far, at most the season's Bp.
    /// </summary>
    public int HealBp { get; private set; }
    public int CurrentAp { get; private set; }
    public int RefreshWaitSec { get; private set; }
    public int PortRankingRank { get; private set; }
    public bool IsBeatEffect { get; private set; }
    public bool IsReceiveMail { get; private set; }

    /// <summary>The boss that was asked about last.</summary>
    public GuildRaidBossInfo? CurrentBossInfo { get; private set; }
    public List<GuildRaidChallengingPlayer> CurrentBossChallengingPlayerList { get; private set; } = [];

    /// <summary>A party that beat a boss with turns to spare goes on to the next, as it is.</summary>
    public List<UnitData?>? ForcedDeck { get; private set; }
    public List<string> UsedUnitInameList { get; private set; } = [];
    public List<GuildRaidMailListItem> MailCurrentPageItemList { get; private set; } = [];

    public List<int> MailReceivingIdList { get; set; } = [];
    public GuildRaidBattleType BattleType { get; set; }
    public int TrialRound { get; set; }
    public int ViewBossId { get; set; }
    public GuildRaidRankingType RankingType { get; set; }
    public int RankingPortBossId { get; set; }
    public int RankingDamageRoundBossId { get; set; }
    public int RankingDamageRoundRound { get; set; }

    /// <summary>
    /// The page lists live as long as the manager and are filled in place, so windows may hold on
    /// to them.
    /// </summary>
    public GuildRaidPages<GuildRaidRanking> CurrentRanking { get; } = new();
    public GuildRaidPages<GuildRaidRanking> PreviousRanking { get; } = new();
    public GuildRaidPages<GuildRaidRankingMember> CurrentRankingPort { get; } = new();
    public GuildRaidPages<GuildRaidRankingMember> PreviousRankingPort { get; } = new();
    public GuildRaidPages<GuildRaidRankingMember> RankingPortBoss { get; } = new();
    public GuildRaidPages<GuildRaidRankingDamage> RankingDamageSummary { get; } = new();
    public GuildRaidPages<GuildRaidRankingDamage> RankingDamageRound { get; } = new();

    /// <summary>Those of the season that the player looks at.</summary>
    public GuildRaidPages<GuildRaidRanking> Ranking => RankingType == GuildRaidRankingType.Previous ? PreviousRanking : CurrentRanking;
    public GuildRaidPages<GuildRaidRankingMember> RankingPort => RankingType == GuildRaidRankingType.Previous ? PreviousRankingPort : CurrentRankingPort;

    /// <summary>
    /// Looked up on each read and null while PeriodId names no known season; what builds on it has
    /// to allow for that.
    /// </summary>
    public GuildRaidPeriodParam? Period => Hub.GetGuildRaidPeriodParam(PeriodId);
    public int AreaBossCount => Hub.GetGuildRaidBossCountByPeriod(PeriodId);
    /// <summary>
    /// What fills the gauge once. A slider spans the whole season maximum, while a loop starts over
    /// after each HealAp.
    /// </summary>
    public int MaxAp => Period is not { } period ? 0 : period.BpType == GuildRaidApDrawType.Slider ? period.GetMaxAp() : period.HealAp;
    /// <summary>
    /// With no known season the comparison is with null and gives false.
    /// </summary>
    public bool IsPeriodEndAt => TimeManager.ServerTime >= Period?.EndAt;
    public bool IsForcedDeck => ForcedDeck is not null;
    /// <summary>
    /// The wait has to be exceeded, not just reached. A start at DateTime.MinValue makes the time
    /// passed so long that the button is free at once.
    /// </summary>
    public bool IsRefreshConfirm => (TimeManager.ServerTime - RefreshWaitStarted).TotalSeconds > RefreshWaitSec;
    /// <summary>
    /// Asks about the season that is on now, not the one in PeriodId.
    /// </summary>
    public static bool IsCloseSchedule => Hub.GetGuildRaidPeriodScheduleType() is GuildRaidScheduleType.Close or GuildRaidScheduleType.CloseSchedule;

    /// <summary>
    /// The order matters: a loop with neither Bp nor HealAp also fits the second case, but must
    /// count as Nothing. An unknown season falls through to Normal.
    /// </summary>
    public GuildRaidBpHealType BpHealType => Period switch
    {
        { Bp: 0, HealAp: 0 } => GuildRaidBpHealType.Nothing,
        { Bp: 0, BpType: GuildRaidApDrawType.Loop } => GuildRaidBpHealType.Eternal,
        _ => GuildRaidBpHealType.Normal,
    };

    /// <summary>Energy that was spent on quests has earned the player further attempts.</summary>
    public static void TellEarned(int attempts)
    {
        // The number decides whether there is a message, but isn't shown: 0 picks the text that
        // has no count in it.
        if (attempts > 0) SetNotifyPush(0);
    }

    public static void SetNotifyPush(int count) =>
        NotifyList.Push(count == 0 ? LocalizedText.Get("sys.GUILDRAID_BPHEAL_MESSAGE") : LocalizedText.Get("sys.GUILDRAID_BPHEAL_SET_MESSAGE", count));

    /// <summary>The key of the text that says why a unit can't join the next battle, or null.</summary>
    public static string? Refusal(UnitData unit) => Instance is not { } raid ? null
        : raid.Period is not { } period || unit.Lv < period.UnitLevelMin ? "sys.PARTYEDITOR_ULV"
        : raid is { BattleType: GuildRaidBattleType.Main, IsForcedDeck: false } && raid.UsedUnitInameList.Contains(unit.UnitID!) ? "sys.GUILDRAID_PARTY_ERROR_USED_UNIT" : null;

    public bool IsBossTrial(GuildRaidBossInfo? boss) => !IsFinishGuildRaid && !IsCloseSchedule && boss is { CurrentHP: > 0 };

    /// <summary>
    /// A forced deck may go on without any attempt left, as it continues a battle already paid for.
    /// </summary>
    public bool IsBossChallenge(GuildRaidBossInfo? boss) => IsBossTrial(boss) && (CurrentBp > 0 || IsForcedDeck);

    /// <summary>Bosses are counted on through the laps, as if there had been one before the first.</summary>
    public int GetBossNo(GuildRaidBossParam boss) => boss.AreaNo + AreaBossCount * CurrentRound;

    /// <summary>The server can be asked again at once, or only after its wait.</summary>
    public void SetRefreshButton() => RefreshWaitStarted = DateTime.MinValue;

    /// <summary>
    /// Starts the wait again from now and keeps its length.
    /// </summary>
    public void ReSetRefreshWaitSec() => RefreshWaitStarted = TimeManager.ServerTime;

    /// <summary>
    /// False means that no page is set; the title is left empty either way.
    /// </summary>
    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = (HelpPage, "");
        return url.Length > 0;
    }

    public override void Activated(int pinID)
    {
        // Rests on the requests having stored their answers before this pin is fired.
        if (pinID == PIN_INIT) Refresh();
        else if (pinID == PIN_CHALLENGE && Hub.GetGuildRaidBossParam(CurrentBossId) is { } boss) ShowDetail(boss);
    }

    public void ShowDetail(GuildRaidBossParam boss)
    {
        (ViewBossId, RankingDamageRoundBossId, RankingDamageRoundRound) = (boss.Id, boss.Id, CurrentRound);
        // Fired after the choice above is stored, because the requests for the boss's details and
        // damage ranking read it. The current boss can be fought, others can just be viewed.
        Fire(boss.Id == CurrentBossId ? PIN_FIGHT : PIN_VIEW);
    }

    /// <summary>
    /// Gives null, and so no request, without a guild or before a boss has been asked about. A mock
    /// battle uses the round chosen for the trial, a real one the guild's lap.
    /// </summary>
    public WebAPI? StartRequest(Network.ResponseCallback response) => Player.PlayerGuild is not { } place || CurrentBossInfo is null ? null : new ReqGuildRaidBtlReq(
        place.Gid, BattleType == GuildRaidBattleType.Mock ? TrialRound : CurrentRound, CurrentBossInfo.BossId, BattleType, Player.GetAllUnitsTotalStrength(), response);

    /// <summary>Goes before what counts by the season or the lap.</summary>
    public void SetupCurrentData(JSON_GuildRaidCurrent json) => (PeriodId, CurrentRound, IsFinishGuildRaid) = (json.period_id, json.round, json.is_finish != 0);

    public void SetupBattlePoint(JSON_GuildRaidBattlePoint json)
    {
        (CurrentBp, CurrentAp, MaxBp) = (json.pt + json.defbp, json.ap, json.max);
        // Without a season the lines below have no rates to count with, so HealBp and ChallengedBp
        // keep their values.
        if (Period is not { } period) return;
        // A slider stops at its maximum; a loop keeps the full sum, from which the laps are
        // counted.
        if (period.BpType == GuildRaidApDrawType.Slider) CurrentAp = Math.Min(CurrentAp, MaxAp);
        // Zero HealAp would divide by zero. On a loop with HealAp 100 and Bp 3, 250 stamina earns
        // 2 attempts and 450 earns 3, not 4.
        HealBp = period.HealAp == 0 ? 0 : Math.Min(CurrentAp / period.HealAp, period.Bp);
        // With 2 earned, 1 given by default and 2 left, 1 has been used. More left than that sum
        // gives 0, not a negative count.
        ChallengedBp = Math.Max(HealBp + period.DefaultBp - CurrentBp, 0);
    }

    /// <param name="isCurrent">It is the one that the guild fights, and not just one that the player looks at.</param>
    public void SetupBossInfo(JSON_GuildRaidBossInfo json, bool isCurrent)
    {
        (CurrentBossInfo = new()).Deserialize(json);
        // A boss that is just viewed leaves the guild's position alone. The area comes from the
        // boss table, not from the answer.
        if (isCurrent) (CurrentBossId, CurrentAreaNo) = (json.boss_id, Hub.GetGuildRaidBossIndex(PeriodId, json.boss_id));
    }

    /// <summary>
    /// Players that From can't read come back as null and are dropped by OfType.
    /// </summary>
    public void SetupChallengingPlayers(JSON_GuildRaidChallengingPlayer[]? members) =>
        CurrentBossChallengingPlayerList = [.. (members ?? []).Select(GuildRaidChallengingPlayer.From).OfType<GuildRaidChallengingPlayer>()];

    /// <summary>
    /// The length and the start are set together, so the button is locked from the moment of the
    /// answer.
    /// </summary>
    public void SetupRefreshWaitSec(int seconds) => (RefreshWaitSec, RefreshWaitStarted) = (seconds, TimeManager.ServerTime);

    public void SetupIsReceiveMail(int count) => IsReceiveMail = count > 0;

    public void SetupSelectedUnits(string[]? inames) => UsedUnitInameList = [.. inames ?? []];

    /// <summary>
    /// An empty deck is stored as null, because IsForcedDeck just tests for null and would
    /// otherwise let the player fight without attempts.
    /// </summary>
    public void SetupForcedDeck(JSON_GuildRaidDeck? json) => ForcedDeck = GuildRaidReportData.UnitsOf(json) is { Count: > 0 } deck ? deck : null;

    public void SetupRankingRank(int rank) => PortRankingRank = rank;

    /// <summary>A boss that has fallen since the player last looked is told of.</summary>
    public void SetupPrevData(JSON_GuildRaidPrev? seen) => IsBeatEffect = seen is { round: > 0 } && (seen.round, seen.boss_id) != (CurrentRound, CurrentBossId);

    public void SetupMail(JSON_GuildRaidMail json)
    {
        MailCurrentPageItemList = [.. (json.list ?? []).Select(GuildRaidMailListItem.From)];
        // Replaces the flag that came from the raid's count of mail, so the mark goes out once the
        // list is empty.
        IsReceiveMail = MailCurrentPageItemList.Count > 0;
        UpdateWidgets();
    }

    /// <summary>Adds up what was taken, for the window that shows it.</summary>
    public void SetupMailReceived(JSON_GuildRaidMailListItem[] taken) =>
        GlobalVars.LastReward.Set(GuildWidgets.Sum(taken.SelectMany(static mail => GuildRaidScreen.RewardsOf(Hub.GetGuildRaidRewardParam(mail.reward_id)))));

    /// <summary>
    /// Polled here because the wait runs out with time and nothing announces it.
    /// </summary>
    protected override void Update() => mRefreshButton.Interactable = IsRefreshConfirm;

    private void Refresh()
    {
        // Stops before anything is drawn, as the period text and the gauge need the season.
        if (Period is not { } period)
        {
            Fire(PIN_ERROR);
            return;
        }
        // After the battles end, the date shown is that until which rewards can be had.
        mPeriodText.Text = IsPeriodEndAt ? Written.Dated("sys.GUILDRAID_REWARD_DATETIME", period.RewardEndAt) : Written.Dated("sys.GUILDRAID_PERIOD_DATETIME", period.EndAt);
        ShowEnergy(period);
        (ViewBossId, RankingDamageRoundBossId, RankingDamageRoundRound) = (CurrentBossId, CurrentBossId, CurrentRound);
        CurrentArea.Initialize();
        // The player has now arrived where the restore point led, so it is put back to home and
        // doesn't lead here again.
        if (HomeWindow.GetRestorePoint() == RestorePoints.GuildRaid) HomeWindow.SetRestorePoint(RestorePoints.Home);
        UpdateWidgets();
        // Comes after the area is set up, on which the fall is shown. PIN_BEATEN waits for the
        // callback of ShowFall, while PIN_READY is fired below without waiting for it.
        if (IsBeatEffect) CurrentArea.ShowFall(() => Fire(PIN_BEATEN));
        // Cleared so that a later refresh doesn't play the same fall again, until SetupPrevData
        // sets it anew.
        IsBeatEffect = false;
        Fire(PIN_READY);
    }

    private void ShowEnergy(GuildRaidPeriodParam period)
    {
        bool isLoop = period.BpType == GuildRaidApDrawType.Loop;
        mApDisplay.SetActive(BpHealType != GuildRaidBpHealType.Nothing);
        // A loop shows what is left over from full laps: 250 of 100 stands at one half. The test
        // for zero guards the division and covers an unknown maximum.
        mBpSlider.Value = MaxAp == 0 ? 0 : (float)(isLoop ? CurrentAp % MaxAp : CurrentAp) / MaxAp;
        mApLoopBpEternal.SetActive(BpHealType == GuildRaidBpHealType.Eternal);
        // Belongs to loops with a daily limit, once the earned attempts have reached it.
        mApLoopEnd.SetActive(isLoop && BpHealType == GuildRaidBpHealType.Normal && HealBp >= period.Bp);
        // Has to follow the line above, whose result it reads: of the two notes at most one shows.
        mApLoopBpRemain.SetActive(BpHealType == GuildRaidBpHealType.Normal && !mApLoopEnd.Active);
        // Bp attempts need one stroke fewer: with 4, strokes stand at 0.25, 0.5 and 0.75. A loop
        // passes an empty range and has none, and Math.Max keeps a Bp of 0 from giving a negative
        // count.
        mBpSliderLine.Repeat(Enumerable.Range(1, isLoop ? 0 : Math.Max(period.Bp - 1, 0)), (line, i) =>
        {
            var rect = (RectTransform)line.Transform;
            (rect.AnchorMin, rect.AnchorMax) = (new((float)i / period.Bp, 0), new((float)i / period.Bp, 1));
        });
    }
}
