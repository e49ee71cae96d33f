/*
 * Holds how the player stands towards others: friends and followers, mail, guild, arena, versus
 * and ranked matches. Server answers fill these fields through the Deserialize overloads and the
 * setters here, and the properties show them to the rest of the game. Friend counts are stored
 * apart from the lists, so whoever changes a list must change its count as well. Ranked missions
 * go through StatesOf, which pairs the schedule's missions with the player's states and creates
 * those missing.
 */
using Jx;

namespace VIDA;

// Friends, mail, guild, and where the player stands against others.
public partial class PlayerData
{
    // What the last season of each contest brought, until it was announced.
    public readonly RankMatchSeasonResult mRankMatchSeasonResult = new();
    public readonly RaidRankRewardResult mRaidRankRewardResult = new();
    public readonly GuildRaidSeasonResult mGuildRaidSeasonResult = new();

    /// <summary>
    /// The Deserialize overloads clear and refill the friend lists in place, so a reference held
    /// elsewhere sees the new content, and a loop over one must not run meanwhile.
    /// </summary>
    public List<FriendData> Friends = [];
    public List<FriendData> FriendsFollower = [];
    public List<FriendData> FriendsFollow = [];
    public List<MultiFuid> MultiFuids = [];
    public List<SupportData> Supports = [];
    public FriendPresentWishList FriendPresentWishList = new();
    public FriendPresentReceiveList FriendPresentReceiveList = new();
    public List<MailData> Mails = [];
    public List<MailData> CurrentMails = [];
    /// <summary>
    /// Null until mail or messages first arrive; each such answer then brings a new page instead of
    /// changing the old one.
    /// </summary>
    public MailPageData? MailPage;

    /// <summary>
    /// Kept beside the lists because it can also be set alone. Deserialize brings both counts in
    /// line with the lists it fills.
    /// </summary>
    private int mFriendNum;
    private int mFollowerNum;
    private List<string> mFollowerUID = [];
    private bool mUnreadMailPeriod;
    private bool mUnreadMail;
    private int mUnreadMailCount;
    /// <summary>
    /// Null means not yet read from the prefs.
    /// </summary>
    private string[]? mSpentKilnTabs;
    private bool mMultiInvitaionFlag;
    private string mMultiInvitaionComment;
    private PlayerGuildData? mPlayerGuild;
    private GuildData? mGuild;
    private int mGvGMaxActionNum;

    private int mArenaRank;
    private int mBestArenaRank;
    private DateTime mArenaLastAt = TimeManager.FromUnixTime(0);
    private int mArenaSeed;
    private int mArenaMaxActionNum;
    /// <summary>
    /// Unix time 0 stands for no running period; ReadArenaPeriod returns to it when the end it gets
    /// is already past.
    /// </summary>
    private DateTime mArenaEndAt = TimeManager.FromUnixTime(0);

    private int mVersusPoint;
    /// <summary>
    /// Places 0 to 2 are free, tower and friend, in the order of VersusTypes. The setters refuse
    /// other numbers.
    /// </summary>
    private readonly int[] mVersusWinCount = new int[4];
    private readonly int[] mVersusTotalCount = new int[4];
    private int mVersusTwFloor;
    private int mVersusTwKey;
    private int mVersusTwWinCnt;
    private bool mVersusSeasonGift;

    private int mRankMatchRank;
    private int mRankMatchScore;
    private RankMatchClass mRankMatchClass;
    private int mRankMatchBattlePoint;
    private int mRankMatchStreakWin;
    /// <summary>
    /// The standing before the latest SetRankMatchInfo, for comparing with the current one.
    /// </summary>
    private int mRankMatchOldRank;
    private int mRankMatchOldScore;
    private RankMatchClass mRankMatchOldClass;
    private int mRankMatchRange;
    private List<RankMatchMissionState> mRankMatchMissionState = [];

    /// <summary>
    /// Comes from the master row of the player's level; without such a row it is 0, and
    /// IsRequestFriend then refuses.
    /// </summary>
    public int FriendCap => Master.GetPlayerParam(mLv)?.fcap ?? 0;
    public int FriendNum { get => mFriendNum; set => mFriendNum = value; }
    public int FollowerNum { get => mFollowerNum; set => mFollowerNum = value; }
    public List<string> FollowerUID => mFollowerUID;
    public int FirstFriendCount { get; set; }
    public bool UnreadMailPeriod { get => mUnreadMailPeriod; set => mUnreadMailPeriod = value; }
    public bool UnreadMail => mUnreadMail;
    public bool UnreadMessage { get; set; }

    /// <summary>A parcel in the letterbox holds something that units learn from.</summary>
    public bool MailTeaches { get; private set; }
    public int UnreadMailCount { get => mUnreadMailCount; set => mUnreadMailCount = value; }
    public bool ValidGpsGift { get; set; }

    /// <summary>The kiln's tabs that hold nothing more for this player, as of the last arrival at home. Kept, since a new start shows its poster before that.</summary>
    public string[] SpentKilnTabs
    {
        // Read on first use and then served from memory. The names are joined with '|', so a tab's
        // name must not contain that sign.
        get => mSpentKilnTabs ??= PlayerPrefsUtility.GetString(PlayerPrefsUtility.SPENT_KILN_TABS, "").Split('|', StringSplitOptions.RemoveEmptyEntries);
        set
        {
            // Asking the property, not the field, loads the stored tabs first, so an unchanged
            // list costs no write. Order counts: the same tabs in another order are saved again.
            if (SpentKilnTabs.SequenceEqual(value)) return;
            // The assignment inside the call updates the copy in memory together with the prefs.
            PlayerPrefsUtility.SetString(PlayerPrefsUtility.SPENT_KILN_TABS, string.Join('|', mSpentKilnTabs = value), IsSave: true);
        }
    }
    public bool ValidFriendPresent { get; set; }
    public bool MultiInvitaionFlag => mMultiInvitaionFlag;
    public string MultiInvitaionComment => mMultiInvitaionComment;

    public PlayerGuildData? PlayerGuild => mPlayerGuild;
    public GuildData? Guild => mGuild;
    /// <summary>
    /// False both without guild data and with data that says the player hasn't joined.
    /// </summary>
    public bool IsGuildAssign => mPlayerGuild is { IsJoined: true };
    public int GuildLeagueRate { get; set; }
    public bool IsGuildGvGJoin { get; set; }
    public bool HomeGuildBadge { get; set; }

    /// <summary>What the server last told of the doors at home.</summary>
    public JSON_HomeApiResponse.Player AtHome { get; set; } = new();
    public bool HasArenaReward { get; set; }
    public bool HasDuelReward { get; set; }
    public bool HasGvGReward { get; set; }
    public bool HasGuildReward { get; set; }

    /// <summary>The player hasn't called in there today, or those in training need care, or there is no guild yet.</summary>
    public bool IsGuildWaiting => AtHome.guild_waits != 0;
    public int GvGMaxActionNum => mGvGMaxActionNum;

    public int ArenaRank => mArenaRank;
    public int ArenaRankBest => mBestArenaRank;
    public DateTime ArenaLastAt => mArenaLastAt;
    public int ArenaSeed => mArenaSeed;
    public int ArenaMaxActionNum => mArenaMaxActionNum;
    public DateTime ArenaEndAt => mArenaEndAt;
    public int ArenaResetCount => mArenaResetCount;

    public int VERSUS_POINT => mVersusPoint;
    public int VersusFreeWinCnt => mVersusWinCount[0];
    public int VersusTowerWinCnt => mVersusWinCount[1];
    public int VersusFriendWinCnt => mVersusWinCount[2];
    public int VersusFreeCnt => mVersusTotalCount[0];
    public int VersusTowerCnt => mVersusTotalCount[1];
    public int VersusFriendCnt => mVersusTotalCount[2];
    public int VersusTowerFloor => mVersusTwFloor;
    public int VersusTowerKey => mVersusTwKey;
    public int VersusTowerWinBonus => mVersusTwWinCnt;
    public bool VersusSeazonGiftReceipt { get => mVersusSeasonGift; set => mVersusSeasonGift = value; }

    public int RankMatchRank => mRankMatchRank;
    public int RankMatchScore => mRankMatchScore;
    public RankMatchClass RankMatchClass => mRankMatchClass;
    public int RankMatchBattlePoint => mRankMatchBattlePoint;
    public int RankMatchStreakWin => mRankMatchStreakWin;
    public int RankMatchOldRank => mRankMatchOldRank;
    public int RankMatchOldScore => mRankMatchOldScore;
    public RankMatchClass RankMatchOldClass => mRankMatchOldClass;
    public int RankMatchRange => mRankMatchRange;
    public BtlResultTypes RankMatchResult { get; set; }
    public int RankMatchWinCount { get; set; }
    public int RankMatchLoseCount { get; set; }
    public int RankMatchTotalCount => RankMatchWinCount + RankMatchLoseCount;
    public List<RankMatchMissionState> RankMatchMissionState { get => mRankMatchMissionState; set => mRankMatchMissionState = value; }

    /// <summary>
    /// The cap itself is already too many: with a cap of 30, 29 friends pass and 30 don't.
    /// </summary>
    public bool IsRequestFriend() => mFriendNum < FriendCap;

    /// <summary>
    /// Being in the list isn't enough, the entry must also call itself a friend.
    /// </summary>
    public bool CheckFriend(string? fuid) =>
        !string.IsNullOrEmpty(fuid) && Friends.Find(friend => friend.FUID == fuid) is { } known && known.IsFriend();

    public void RemoveFriendFollower(string? fuid)
    {
        if (string.IsNullOrEmpty(fuid)) return;
        int index = FriendsFollower.FindIndex(friend => friend.FUID == fuid);
        // An unknown id leaves the count alone, so list and count go down together or not at all.
        if (index < 0) return;
        FriendsFollower.RemoveAt(index);
        mFollowerNum--;
    }

    public void RemoveFriendFollowerAll()
    {
        FriendsFollower.Clear();
        mFollowerNum = 0;
    }

    public void SetWishList(string iname, int priority) => FriendPresentWishList.Set(iname, priority);

    /// <summary>
    /// Kept in the device's prefs under the caller's key, not among the player's own data.
    /// </summary>
    public void SetVersusPlacement(string key, int idx) => PlayerPrefsUtility.SetInt(key, idx);

    public int GetVersusPlacement(string key, int unplaced = 0) => PlayerPrefsUtility.GetInt(key, unplaced);

    public void SetVersusWinCount(int type, int wincnt)
    {
        // Numbers outside the range are dropped silently. Deserialize relies on this, as it passes
        // -1 for a type name it doesn't know.
        if (type is >= 0 and <= 2) mVersusWinCount[type] = wincnt;
    }

    public void SetVersusTotalCount(int type, int cnt)
    {
        if (type is >= 0 and <= 2) mVersusTotalCount[type] = cnt;
    }

    /// <summary>
    /// Adds to the stored total, where SetVersusTotalCount replaces it.
    /// </summary>
    public void AddVersusTotalCount(int type, int addcnt)
    {
        if (type is >= 0 and <= 2) mVersusTotalCount[type] += addcnt;
    }

    public void SetVersusRankpoint(int point) => mVersusPoint = point;

    public void SetTowerMatchInfo(int floor, int key, int wincnt, bool gift)
    {
        mVersusTwFloor = floor;
        mVersusTwKey = key;
        mVersusTwWinCnt = wincnt;
        mVersusSeasonGift = gift;
    }

    /// <summary>
    /// The current standing moves to the old fields before the new one is written, so that must
    /// stay the first step. From rank 12, a call with 9 leaves old 12 and new 9; repeating that
    /// call makes both 9, and the change can no longer be seen.
    /// </summary>
    public void SetRankMatchInfo(
        int rank, int score, RankMatchClass type, int battle_point, int streak_win, int wincnt, int losecnt, int range)
    {
        (mRankMatchOldClass, mRankMatchOldRank, mRankMatchOldScore) = (mRankMatchClass, mRankMatchRank, mRankMatchScore);
        mRankMatchRank = rank;
        mRankMatchScore = score;
        mRankMatchClass = type;
        mRankMatchBattlePoint = battle_point;
        mRankMatchStreakWin = streak_win;
        RankMatchWinCount = wincnt;
        RankMatchLoseCount = losecnt;
        mRankMatchRange = range;
    }

    public void SetHaveAward(string[]? awards)
    {
        // Null or an empty array leaves the known awards as they were. Otherwise the list is
        // replaced, with blank names left out.
        if (awards is { Length: > 0 }) mHaveAward = [.. awards.Where(award => !string.IsNullOrEmpty(award))];
    }

    public bool IsHaveAward(string award) => mHaveAward.Contains(award);

    /// <summary>One more for every mission of ranked matches of this kind.</summary>
    public void IncrementRankMatchMission(RankMatchMissionType type)
    {
        foreach (var state in StatesOf(type)) state.Increment();
    }

    public void SetMaxProgRankMatchMission(RankMatchMissionType type, int prog)
    {
        // Progress can rise here but not fall: at 5, a report of 3 leaves 5 and one of 8 gives 8.
        foreach (var state in StatesOf(type)) state.SetProgress(Math.Max(state.Progress, prog));
    }

    /// <summary>
    /// A mission without a state is passed over, since states are created in StatesOf and not here.
    /// </summary>
    public void RewardedRankMatchMission(string iname) => mRankMatchMissionState.Find(state => state.IName == iname)?.Rewarded();

    /// <summary>
    /// Gives a bare JSON property, such as "missionprogs":[{"iname":"A","prog":3}], which the
    /// caller must put inside an object. It lists the known states, whether they changed or not;
    /// with none, the array is empty.
    /// </summary>
    public string GetMissionProgressString() => "\"missionprogs\":[" + string.Join(",", mRankMatchMissionState.Select(
        state => $"{{\"iname\":\"{JsonEscape.Escape(state.IName)}\",\"prog\":{state.Progress}}}")) + "]";

    /// <summary>
    /// Runs lazily: without a loop over the result, no state is looked up or created.
    /// </summary>
    private IEnumerable<RankMatchMissionState> StatesOf(RankMatchMissionType type)
    {
        foreach (var mission in Hub.GetVersusRankMissionList(Hub.RankMatchScheduleId))
        {
            if (mission.Type != type) continue;
            var state = mRankMatchMissionState.Find(known => known.IName == mission.IName);
            if (state == null)
            {
                // A mission met for the first time gets a state made from 0, which is kept in the
                // player's list, so the next call finds it. The loop runs over the schedule's
                // missions, so adding here doesn't disturb it.
                state = new RankMatchMissionState();
                state.Deserialize(mission.IName, 0, null);
                mRankMatchMissionState.Add(state);
            }
            yield return state;
        }
    }
}
