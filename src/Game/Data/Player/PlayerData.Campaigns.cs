/*
 * Holds what the player has reached in star missions, the season pass, repeated quests and promo
 * code notices, all in memory. The trophy and repeat quest holders are created once with the
 * player, while the season data, the CMS object and TrophyStarMissionInfo stay null until they are
 * set, so the queries here treat null as "nothing there". Answers about star missions flow through
 * TrophyStarMission.Update into its daily and weekly halves, and IsCanGetRewardTrophyStarMission
 * then asks each half for a treasure that is ready. Promo codes wait in a list beside a flag for
 * the open popup, and the two are cleared by separate calls.
 */
namespace VIDA;

// Missions and events as far as they are the player's own state.
public partial class PlayerData
{
    private readonly TrophyData mTrophyData = new();
    private readonly GuildTrophyData mGuildTrophyData = new();
    private readonly StoryExChallengeCountData mStoryExChallengeCountData = new();
    private readonly AutoRepeatQuestData mAutoRepeatQuestProgress = new();
    private readonly AutoRepeatQuestBoxData mAutoRepeatQuestBox = new();
    private readonly AutoRepeatQuestToggleCheckData mAutoRepeatQuestToggleCheck = new();
    private readonly List<string> mAutoRepeatQuestApItemPriority = [];
    private readonly List<string> UnnotifiedGooglePointList = [];
    private bool isGooglePointPopupShowing;
    private SeasonPassData? mSeasonPassData;
    private SeasonPassInfo? mSeasonPassInfo;
    internal GenesisCMS? mGenesisCMS;

    public TrophyData TrophyData => mTrophyData;
    public GuildTrophyData GuildTrophyData => mGuildTrophyData;
    public StoryExChallengeCountData StoryExChallengeCount => mStoryExChallengeCountData;
    public TrophyStarMission? TrophyStarMissionInfo { get; set; }
    public AutoRepeatQuestData AutoRepeatQuestProgress => mAutoRepeatQuestProgress;

    /// <summary>A battle is being timed that will be repeated without the player.</summary>
    public bool IsAutoRepeatQuestMeasuring => mAutoRepeatQuestProgress.IsMeasuring;
    public AutoRepeatQuestBoxData AutoRepeatQuestBox => mAutoRepeatQuestBox;
    public AutoRepeatQuestToggleCheckData AutoRepeatQuestToggleCheck => mAutoRepeatQuestToggleCheck;
    public List<string> AutoRepeatQuestApItemPriority => mAutoRepeatQuestApItemPriority;
    public SeasonPassData? SeasonPassData => mSeasonPassData;
    public SeasonPassInfo? SeasonPassInfo => mSeasonPassInfo;
    public GenesisCMS? GenesisCMS => mGenesisCMS;

    public GuildTrophyData GetGuildTrophyData() => mGuildTrophyData;

    public void SetSeasonPassData(SeasonPassData data) => mSeasonPassData = data;

    public void SetSeasonPassInfo(SeasonPassInfo info) => mSeasonPassInfo = info;

    public void SetGenesisCMS(GenesisCMS cms) => mGenesisCMS = cms;

    /// <summary>
    /// The pattern is also false while no info has been set, so callers need no null check of their
    /// own.
    /// </summary>
    public bool IsSeasonActive() => mSeasonPassInfo is { active: true };

    /// <summary>
    /// Update skips a half that the answer leaves out, so without dropping the whole object here an
    /// old day or week could live on after a new login.
    /// </summary>
    public void LoginReset() => TrophyStarMissionInfo = null;

    /// <summary>Whether a treasure of the day or the week is earned and not yet fetched.</summary>
    public bool IsCanGetRewardTrophyStarMission() =>
        TrophyStarMissionInfo is { } info && (info.Daily?.CanGetReward() == true || info.Weekly?.CanGetReward() == true);

    public void SetAutoRepeatQuestBox(int count) => mAutoRepeatQuestBox.Setup(count);

    public void SetAutoRepeatQuestBoxExpansion(int count) => mAutoRepeatQuestBox.SetupExpansion(count);

    /// <summary>
    /// mAddCount is used as an index into the size table, and the limit is reached at its last
    /// entry. With 5 entries, 3 gives 4 &gt;= 5 and there is still room, while 4 gives 5 &gt;= 5
    /// and the limit is reached. Without a table the limit counts as reached.
    /// </summary>
    public bool IsAutoRepeatQuestBoxSizeLimit() =>
        Master.AutoRepeatQuestBoxParams is not { } sizes || mAutoRepeatQuestBox.mAddCount + 1 >= sizes.Length;

    /// <summary>
    /// Null or an empty array keeps the earlier order. Otherwise the list is replaced in the given
    /// order, and names that are unknown or not of type ApHeal are dropped, so it may end up empty.
    /// </summary>
    public void SetAutoRepeatQuestApItemPriority(string[]? inames)
    {
        if (inames is not { Length: > 0 }) return;
        mAutoRepeatQuestApItemPriority.Clear();
        mAutoRepeatQuestApItemPriority.AddRange(inames.Where(iname => Master.GetItemParam(iname) is { type: EItemType.ApHeal }));
    }

    public void SetAutoRepeatQuestToggle(bool isFullBox, bool isDrip, bool isPush) =>
        mAutoRepeatQuestToggleCheck.Setup(isFullBox, isDrip, isPush);

    /// <summary>
    /// The rest count is asked for StoryExtra quests only; other types skip that test. The state
    /// must be IDLE, so a second repeat can't begin while one is under way.
    /// </summary>
    public bool IsUseAutoRepeatQuest(QuestParam? quest) => quest != null && quest.CheckEnableChallange() &&
        CheckUnlock(UnlockTargets.AutoRepeatQuest) &&
        !(quest.type == QuestTypes.StoryExtra && mStoryExChallengeCountData.IsRestChallengeCount_Zero()) &&
        mAutoRepeatQuestProgress.State == AutoRepeatQuestData.eState.IDLE && quest.IsAvailable();

    public void QueuePromoCodeNotification(string bundleId) => UnnotifiedGooglePointList.Add(bundleId);

    /// <summary>
    /// The flag keeps a second popup from opening over the first. Closing the popup without
    /// ClearUnnotifiedPromoCodes makes this true again, because the codes are still queued.
    /// </summary>
    public bool GetNeedPromoCodeNotification() => UnnotifiedGooglePointList.Count > 0 && !isGooglePointPopupShowing;

    public bool IsGPPFinished() => UnnotifiedGooglePointList.Count == 0;

    /// <summary>
    /// This is the live list, not a copy: ClearUnnotifiedPromoCodes empties it in the caller's
    /// hands too, and changing it while looping over it throws.
    /// </summary>
    public List<string> GetUnNotifiedPromoCodes() => UnnotifiedGooglePointList;

    public void SetGooglePointPopup(bool showing) => isGooglePointPopupShowing = showing;

    public void ClearUnnotifiedPromoCodes() => UnnotifiedGooglePointList.Clear();

    /// <summary>Stars of the day and the week.</summary>
    public partial class TrophyStarMission
    {
        public StarMission? Daily;
        public StarMission? Weekly;

        /// <summary>
        /// A half missing from the answer keeps its earlier state; a half seen for the first time
        /// is created here.
        /// </summary>
        public void Update(ReqTrophyStarMission.StarMission json)
        {
            if (json.daily != null) (Daily ??= new StarMission()).Update(json.daily);
            if (json.weekly != null) (Weekly ??= new StarMission()).Update(json.weekly);
        }

        public partial class StarMission
        {
            public TrophyStarMissionParam? TsmParam;
            public int YyMmDd;
            public int StarNum;
            public int[]? Rewards; // not 0: fetched

            public void Update(ReqTrophyStarMission.StarMission.Info? json)
            {
                if (json == null) return;
                // A name without a param keeps the earlier one, while the date and the stars below
                // are overwritten all the same.
                TsmParam = TrophyStarMissionParam.GetParam(json.iname) ?? TsmParam;
                YyMmDd = json.ymd;
                StarNum = json.star_num;
                SetRewards(json.rewards);
            }

            public void SetRewards(int[]? rewards)
            {
                // Null means "no news" and keeps what is known. The array is copied so that later
                // changes to the answer don't reach this state.
                if (rewards != null) Rewards = [.. rewards];
            }

            /// <summary>
            /// A missing array or an index past its end counts as not fetched. With Rewards [5, 0],
            /// index 0 is received, and 1 and 7 are not.
            /// </summary>
            public bool IsReceived(int index) => Rewards?.ElementAtOrDefault(index) is not (null or 0);

            internal bool CanGetReward() => FirstReady >= 0;

            /// <summary>The first treasure that can be opened, or -1.</summary>
            internal int FirstReady => Enumerable.Range(0, TsmParam?.StarSetList.Count ?? 0).Where(IsReady).DefaultIfEmpty(-1).First();

            /// <summary>
            /// With 10 stars, sets asking for 5, 10 and 15, and Rewards [1, 0, 0], index 0 is
            /// already fetched, 1 is ready and 2 is short of stars, so FirstReady gives 1.
            /// </summary>
            internal bool IsReady(int index) => TsmParam?.StarSetList.ElementAtOrDefault(index) is { } set && StarNum >= set.RequireStar && !IsReceived(index);
        }
    }
}
