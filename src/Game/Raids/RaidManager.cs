/*
 * Keeps the player's raid state and drives the raid screen by pins. Server answers come in through
 * the Setup overloads; the one for ReqRaid must run before Init, which looks up the area, fills
 * the widgets and may go on to a reward or a restored boss. Update refills attempts, redraws the
 * times and notices when the hours or the season change. SelectedRaidOwnerType decides which of
 * three bosses is meant, both when one is read and when fresh details are stored, so it must be
 * set before either.
 */
namespace VIDA;

/// <summary>The player's own raid as the server last told it: the area, the bosses and the attempts. It exists only while the raid's room is open.</summary>
[Pin(PIN_INPUT_INIT, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_INPUT_CHALLENGE, "Start Challenge", PinTypes.Input, 11)]
[Pin(PIN_INPUT_SELECTED, "Selected Raid", PinTypes.Input, 12)]
[Pin(PIN_INPUT_SELECTED_LIST, "Selected List", PinTypes.Input, 13)]
[Pin(PIN_INPUT_SELECTED_RESCUE, "Selected Rescue", PinTypes.Input, 14)]
[Pin(PIN_INPUT_BUY, "Ask for attempts", PinTypes.Input, 15)]
[Pin(PIN_OUTPUT_SELECT_RAID, "Select Raid", PinTypes.Output, 301)]
[Pin(PIN_OUTPUT_TO_DETAIL, "Raid Stage Info", PinTypes.Output, 302)]
[Pin(PIN_OUTPUT_AREA_CLEAR_REWARD, "Area Clear Reward", PinTypes.Output, 303)]
[Pin(PIN_OUTPUT_BUY, "Buy attempts", PinTypes.Output, 304)]
[Pin(PIN_OUTPUT_ERROR, "Error", PinTypes.Output, 901)]
public partial class RaidManager : GuildScreen<RaidManager>
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_CHALLENGE = 11, PIN_INPUT_SELECTED = 12, PIN_INPUT_SELECTED_LIST = 13, PIN_INPUT_SELECTED_RESCUE = 14, PIN_INPUT_BUY = 15;
    public const int PIN_OUTPUT_SELECT_RAID = 301, PIN_OUTPUT_TO_DETAIL = 302, PIN_OUTPUT_AREA_CLEAR_REWARD = 303, PIN_OUTPUT_BUY = 304, PIN_OUTPUT_ERROR = 901;

    /// <summary>How the way to the raid looks while the bosses are up and while they are not.</summary>
    public const string ButtonImages = "Raid/RaidButton_Images";

    public RaidArea mCurrentRaidArea;
    public Label mPeriodText, mPeriodTimeText, mRoundText, mBPCoolDownText;
    public GameObject mBPList, mChallengeBadge, mRescueBadge, mCompleteBadge;
    public GameObject mRescueListButton, mRescueDetailButton;

    /// <summary>Shows before a boss has come out.</summary>
    public GameObject mNobodyOut;

    /// <summary>Say whether the bosses are up. They hide by themselves, but don't come back.</summary>
    public GameObject[] mHoursTags = [];

    /// <summary>Of these, one shows at a time.</summary>
    public GameObject mChallengeButton, mNextAreaButton, mResetButton, mScheduleCloseButton;

    /// <summary>
    /// Keep adds at the end and GetRaidRewards removes from the front, so a set can be fetched only
    /// once.
    /// </summary>
    private readonly Queue<RaidRewardData> mRaidRewards = [];
    private RaidBP? mRaidBP;
    /// <summary>
    /// mIsAsleep is the state that ShowWayOn last drew, not the present one; Update compares the
    /// two to notice a change.
    /// </summary>
    private bool mIsAreaReward, mIsRaidCompleteReward, mIsAsleep;
    /// <summary>
    /// An index of -1 means that no call for help is chosen. mSeasonAskedFor remembers the season
    /// already asked for, so that Update doesn't ask again.
    /// </summary>
    private int mSelectedRaidRescueIndex = -1, mRescueListRefreshWaitSeconds, mSeasonAskedFor;
    private DateTime mRescueListRefreshWaitStarted;

    public enum RaidScheduleType
    {
        Open = 0,
        Close = 1,
        OpenSchedule = 2, // within a daily slot
        CloseSchedule = 3, // between daily slots
    }

    /// <summary>Whose boss was fought last.</summary>
    public static RaidOwnerType SelectedLastRaidOwnerType { get; set; }

    /// <summary>What its owner is to the player.</summary>
    public static RaidRescueMemberType SelectedLastRaidRescueMemberType { get; set; }

    /// <summary>Whom a call for help reaches; with neither, everybody.</summary>
    public bool RescueReqOptionGuild { get; set; }
    public bool RescueReqOptionFriend { get; set; }

    public int RaidPeriodId { get; private set; }
    public int CurrentRound { get; private set; }
    public int CurrentRaidAreaId { get; private set; }
    /// <summary>
    /// Reads as 0 until the first Setup has made the counter.
    /// </summary>
    public int RaidBp => mRaidBP?.Current ?? 0;
    public RaidBossData? CurrentRaidBossData { get; private set; }
    public RaidBossData? RescueRaidBossData { get; private set; }
    public List<RaidBossInfo> BeatedRaidBossList { get; private set; } = [];
    public List<RaidRescueMember> RaidRescueMemberList { get; private set; } = [];

    /// <summary>Nothing has happened since the calls for help were fetched, so they can be shown again.</summary>
    public bool KnowsRescueList { get; private set; }
    public RaidOwnerType SelectedRaidOwnerType { get; private set; }
    public RaidBossInfo? SelectedClearedRaidBossInfo { get; private set; }
    public RaidBossData? SelectedClearedRaidBossData { get; private set; }
    /// <summary>
    /// Looked up afresh on each read, so the index counts into the list as it is now; -1 or an
    /// index past the end gives null.
    /// </summary>
    public RaidRescueMember? SelectedRaidRescueMember => RaidRescueMemberList.ElementAtOrDefault(mSelectedRaidRescueIndex);
    /// <summary>
    /// The wait must be exceeded: with 30 seconds, exactly 30 after the fetch is too early and 31
    /// is enough. Before the first fetch the start is the earliest possible date, so this is true.
    /// </summary>
    public bool RescueListIsRefreshable => (TimeManager.ServerTime - mRescueListRefreshWaitStarted).TotalSeconds > mRescueListRefreshWaitSeconds;
    public bool HasRaidRewards => mRaidRewards.Count > 0;

    /// <summary>
    /// Covers both a raid that is closed altogether and the gap between two daily slots.
    /// </summary>
    public static bool IsCloseSchedule => Master.GetRaidScheduleStatus() is RaidScheduleType.Close or RaidScheduleType.CloseSchedule;

    private RaidAreaParam? Area => Master.GetRaidArea(CurrentRaidAreaId);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT: Init(); break;
            case PIN_INPUT_CHALLENGE: StartChallenge(); break;
            case PIN_INPUT_SELECTED: mCurrentRaidArea.FinishSelectingRandomRaid(); break;
            // Rescue_Temp marks a boss that is only looked at; Init and the Setup for ReqRaid turn
            // the selection back to Self.
            case PIN_INPUT_SELECTED_LIST: Show(RaidOwnerType.Rescue_Temp); break;
            case PIN_INPUT_SELECTED_RESCUE: Show(RaidOwnerType.Rescue); break;
            case PIN_INPUT_BUY: AskForTries(); break;
        }
    }

    /// <summary>The boss that the player is looking at.</summary>
    public RaidBossData? GetSelectedRaidBoss() => SelectedRaidOwnerType switch
    {
        RaidOwnerType.Self => CurrentRaidBossData,
        RaidOwnerType.Self_Cleared => SelectedClearedRaidBossData,
        _ => RescueRaidBossData,
    };

    /// <summary>Those who came to help against it.</summary>
    public List<RaidSOSMember> GetSOSMembers() => GetSelectedRaidBoss()?.SOSMember ?? [];

    /// <summary>The oldest set of rewards that the player has not seen yet.</summary>
    public RaidRewardData? GetRaidRewards() => mRaidRewards.TryDequeue(out var rewards) ? rewards : null;

    /// <summary>Offers as many attempts as there can be, for gems.</summary>
    public void OfferTries(Action buy)
    {
        if (Master.GetRaidPeriod(RaidPeriodId) is not { } period) return;
        // The price is for a full set: with BpByCoin 20 and MaxBp 5 it comes to 100.
        int cost = period.BpByCoin * period.MaxBp;
        // Too few coins end the offer with a message. Otherwise the box gets a function for its
        // text, so attempts and coins are read when it is called, and it gives null once there are
        // attempts again.
        if (Player.Coin < cost) UIUtility.SystemMessage(LocalizedText.Get("sys.RAID_GEMS_SHORT", cost), null);
        else UIUtility.ConfirmBox(() => RaidBp > 0 ? null : LocalizedText.Get("sys.RAIDBOSS_BP_BUY", cost, Player.PaidCoin, Player.FreeCoin + Player.ComCoin), buy);
    }

    public void SetRescueIndex(int index) => mSelectedRaidRescueIndex = index;

    /// <summary>Opens a beaten boss once more.</summary>
    public void ShowDetail(RaidBossInfo beaten)
    {
        // While the wheel is still picking, no other boss can be opened.
        if (mCurrentRaidArea.IsSelecting) return;
        // Stored before Show, so that it is in place for whatever the pin sets off.
        SelectedClearedRaidBossInfo = beaten;
        Show(RaidOwnerType.Self_Cleared);
    }

    /// <summary>On to the boss that is out, or first to the wheel that picks one.</summary>
    public void StartChallenge()
    {
        if (mCurrentRaidArea.IsSelecting) return;
        if (CurrentRaidBossData is not null)
        {
            Show(RaidOwnerType.Self);
            return;
        }
        // No boss is known yet at this point; it arrives later through the Setup for
        // ReqRaidSelect.
        mCurrentRaidArea.StartSelectRaid();
        Fire(PIN_OUTPUT_SELECT_RAID);
    }

    /// <summary>
    /// Replaces the whole state: attempts, both bosses and the beaten list. The calls for help
    /// count as unknown afterwards and have to be fetched again.
    /// </summary>
    public void Setup(ReqRaid.Response json)
    {
        (RaidPeriodId, CurrentRound, CurrentRaidAreaId) = (json.period_id, json.round, json.area_id);
        if (SelectedRaidOwnerType == RaidOwnerType.Rescue_Temp) SelectedRaidOwnerType = RaidOwnerType.Self;
        (mIsAreaReward, mIsRaidCompleteReward) = (json.is_area_reward == 1, json.is_raid_complete_reward == 1);
        // The refill interval is passed in whole minutes, so "1:30:45" gives 90. Without a period
        // it is 0.
        mRaidBP = new((int)GetTimeSpan(Master.GetRaidPeriod(RaidPeriodId)?.AddBpTime).TotalMinutes);
        if (json.bp is not null) mRaidBP.Deserialize(json.bp);
        (CurrentRaidBossData, RescueRaidBossData, KnowsRescueList) = (RaidBossData.From(json.raidboss_current), RaidBossData.From(json.rescue_current), false);
        BeatedRaidBossList = [];
        // A missing list counts as empty, and a row that Deserialize refuses is left out.
        foreach (var json1 in json.raidboss_knock_down ?? [])
            if (new RaidBossInfo() is var beaten && beaten.Deserialize(json1)) BeatedRaidBossList.Add(beaten);
    }

    public void Setup(ReqRaidSelect.Response json)
    {
        // If the answer yields no boss, the one already known stays.
        CurrentRaidBossData = RaidBossData.From(json.raidboss_current) ?? CurrentRaidBossData;
        GameUtility.SetGameObjectActive(mNobodyOut, CurrentRaidBossData is null);
    }

    public void Setup(ReqRaidInfo.Response json)
    {
        if (RaidBossData.From(json.raidboss) is not { } boss) return;
        // The selection alone decides where the boss is stored, so it must not change between the
        // request and this call.
        if (SelectedRaidOwnerType == RaidOwnerType.Self) CurrentRaidBossData = boss;
        else if (SelectedRaidOwnerType == RaidOwnerType.Self_Cleared) SelectedClearedRaidBossData = boss;
        else RescueRaidBossData = boss;
    }

    /// <summary>
    /// Replaces the list and restarts the wait by the server's clock, from which
    /// RescueListIsRefreshable counts.
    /// </summary>
    public void Setup(ReqRaidRescue.Response json)
    {
        RaidRescueMemberList = [.. (json.sos ?? []).Select(static member => new RaidRescueMember(member))]; // none if nobody calls any more
        (mRescueListRefreshWaitSeconds, mRescueListRefreshWaitStarted, KnowsRescueList) = (json.refresh_wait_sec, TimeManager.ServerTime, true);
    }

    public void Setup(ReqRaidResetBp.Response json)
    {
        // Updates the counter only if a full Setup has already made it.
        if (json.bp is not null) mRaidBP?.Deserialize(json.bp);
        UpdateWidgets();
    }

    /// <summary>Keeps rewards for the window that tells of them. What holds nothing isn't told.</summary>
    public void Keep(RaidRewardKind kind, Json_Gift[]? rewards)
    {
        if (rewards is { Length: > 0 }) mRaidRewards.Enqueue(new(kind, rewards));
    }

    protected override void Update()
    {
        if (mRaidBP is not { } tries) return;
        // Adds at most one point per call. At 4 of 5 the added point fills the set, so no further
        // time is set; at 3 of 5 AddMinutes starts the next wait.
        if (tries.Current < tries.Max && tries.At <= TimeManager.ServerTime)
        {
            tries.AddPoint();
            if (tries.Current < tries.Max) tries.AddMinutes();
        }
        ContestParts.ShowMarks(mBPList, tries.Current, tries.Max);
        var wait = tries.At - TimeManager.ServerTime;
        // TotalMinutes doesn't wrap at the hour, so a wait of 65 minutes and 5 seconds reads 65
        // and 5. A full set or a wait that is over clears the text.
        GameUtility.SetText(mBPCoolDownText, tries.Current < tries.Max && wait > TimeSpan.Zero ? LocalizedText.Get("sys.RAID_NEXT_TRY", (int)wait.TotalMinutes, wait.Seconds) : "");
        GeActiveRaidPeriodTimeString(out string title, out string hours);
        // Trim keeps a lone space from showing when both parts are empty.
        GameUtility.SetText(mPeriodTimeText, $"{title} {hours}".Trim());
        FollowSeason();
        // Goes on only when the hours have flipped; ShowWayOn then takes over the new state, so
        // one flip redraws once.
        if (mIsAsleep == IsCloseSchedule || Area is not { } area) return;
        ShowWayOn(area); // the bosses have gone to sleep or got up while the player was here
        UpdateWidgets();
    }

    /// <summary>The next season may begin while the player is here.</summary>
    private void FollowSeason()
    {
        // Nothing to do if no season runs, if it is the one on show, or if it has been asked for
        // already.
        if (Master.GetActiveRaidPeriod()?.Id is not { } season || season == RaidPeriodId || season == mSeasonAskedFor) return;
        // Noted before the event goes out, so that further updates stay quiet while the answer is
        // on its way.
        mSeasonAskedFor = season;
        GlobalEvent.Invoke(FlowNode_ReqRaid.BACK_RESTORE, null);
    }

    private void Show(RaidOwnerType type)
    {
        // Set before the pin fires, so that GetSelectedRaidBoss gives the right boss to whatever
        // the pin reaches.
        SelectedRaidOwnerType = type;
        Fire(PIN_OUTPUT_TO_DETAIL);
    }

    private void Init()
    {
        if (SelectedRaidOwnerType == RaidOwnerType.Rescue_Temp) (SelectedRaidOwnerType, RescueRaidBossData) = (RaidOwnerType.Self, null); // it was only looked at
        // Both are needed below, so it stops with the error pin before any widget is touched.
        if (Area is not { } area || Master.GetRaidPeriod(RaidPeriodId) is not { } period)
        {
            DebugUtility.LogError($"There is no area {CurrentRaidAreaId}.");
            Fire(PIN_OUTPUT_ERROR);
            return;
        }
        GameUtility.SetText(mPeriodText, Written.Dated("sys.RAID_PERIOD_FINISH_DATETIME", period.EndAt));
        GameUtility.SetText(mRoundText, CurrentRound);
        mRescueListButton.SetActive(RescueRaidBossData is null);
        mRescueDetailButton.SetActive(RescueRaidBossData is not null);
        // Must be set before ShowWayOn, which reads this badge to decide whether the challenge
        // button stays.
        mChallengeBadge.SetActive(HasNews(CurrentRaidBossData));
        mRescueBadge.SetActive(HasNews(RescueRaidBossData));
        mCompleteBadge.SetActive(mIsRaidCompleteReward);
        // Runs before ShowWayOn, which asks the area whether it is cleared.
        mCurrentRaidArea.Initialize();
        ShowWayOn(area);
        UpdateWidgets();
        if (mIsAreaReward)
        {
            // Cleared before firing, so that another Init doesn't announce the same reward. The
            // reward goes first; a restore point is left untouched for a later Init.
            mIsAreaReward = false;
            Fire(PIN_OUTPUT_AREA_CLEAR_REWARD);
        }
        else if (HomeWindow.GetRestorePoint() == RestorePoints.Raid)
        {
            // Used up here even if the boss turns out to be gone, so the return happens only once.
            HomeWindow.SetRestorePoint(RestorePoints.Home);
            // Any owner other than Self comes back as Rescue. If that boss is null, the player
            // stays on the raid screen.
            var type = GlobalVars.RestoreOwnerType.Get() == RaidOwnerType.Self ? RaidOwnerType.Self : RaidOwnerType.Rescue;
            if ((type == RaidOwnerType.Self ? CurrentRaidBossData : RescueRaidBossData) is not null) Show(type);
        }

        // A waiting reward or an expired time counts as news; without a boss there is none.
        static bool HasNews(RaidBossData? boss) => boss?.RaidBossInfo is { } info && (info.IsReward || info.IsTimeOver);
    }

    private void ShowWayOn(RaidAreaParam area)
    {
        // Orders count from 1, so with 3 areas the third is the last and the second isn't.
        bool isCleared = mCurrentRaidArea.IsAreaCleared, isLast = area.Order >= Master.GetRaidAreaCount(RaidPeriodId);
        mIsAsleep = IsCloseSchedule;
        // Switched on anew at each redraw, so that tags hidden earlier get another chance to show.
        foreach (var tag in mHoursTags) tag.SetActive(true);
        // News of the player's own boss outweighs the closed hours, so the challenge button stays
        // within reach for it.
        bool sleeps = !isCleared && mIsAsleep && !mChallengeBadge.Active;
        // A cleared area chooses between next and reset, an uncleared one between closed and
        // challenge. Area 2 of 3, once cleared, shows only the next-area button.
        mNextAreaButton.SetActive(isCleared && !isLast);
        mResetButton.SetActive(isCleared && isLast);
        mScheduleCloseButton.SetActive(sleeps);
        mChallengeButton.SetActive(!isCleared && !sleeps);
        // Depends on the challenge button as set just before, so the order of these lines matters.
        mNobodyOut.SetActive(mChallengeButton.Active && CurrentRaidBossData is null);
    }

    private void AskForTries()
    {
        // New attempts are offered only at 0; with even one left the player gets a message
        // instead. The buy pin fires only from the callback handed to OfferTries.
        if (RaidBp > 0) Tell("sys.RAID_TRIES_LEFT");
        else OfferTries(() => Fire(PIN_OUTPUT_BUY));
    }
}
