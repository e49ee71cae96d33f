/*
 * Keeps the state of matches between players and answers which rules, bonuses, decks and room keys
 * apply. Timed lookups go through Holding, which filters a table by the moment asked for; the
 * first row in table order wins, and a default stands in when none holds. Draft lookups go from a
 * season's id to its decks and from a deck's id to its units. GetVersusKey turns the kind of
 * match, and for free matches the player's level, into the text by which rooms are matched.
 */
namespace VIDA;

// Matches between players: what the server last said, the rules of the hour, and who meets whom.
// Times are seconds since 1970, or -1 for now.
public partial class GameManager
{
    /// <summary>
    /// Static, so the version outlives any one GameManager and is shared by them all.
    /// </summary>
    private static string? sBattleVersion;

    /// <summary>
    /// The season that the draft screens pass to GetVersusEnableTime and GetVersusDraftDecksNow.
    /// </summary>
    public long mVersusEnableId;

    private VersusRange[]? mFreeMatchRange;

    /// <summary>Levels that meet in free matches. A <paramref name="max"/> of -1 leaves the range open.</summary>
    public sealed record VersusRange(int min, int max);

    /// <summary>By which rules battles are reckoned. Players with different ones can't meet.</summary>
    public string? BattleVersion
    {
        get => sBattleVersion;
        set => sBattleVersion = value;
    }

    public int VersusCoinRemainCnt { get; set; }
    public string? VersusLastUid { get; set; }
    public int VS_StreakWinCnt_Now { get; set; }
    public int VS_StreakWinCnt_Best { get; set; }
    public int VS_StreakWinCnt_NowAllPriod { get; set; }
    public int VS_StreakWinCnt_BestAllPriod { get; set; }
    public bool IsVSFirstWinRewardRecived { get; set; }
    public long VSFreeExpiredTime { get; set; }
    public long VSFreeNextTime { get; set; }
    public VersusDraftType VSDraftType { get; set; }
    public long VSDraftId { get; set; }
    public string? VSDraftQuestId { get; set; }
    public List<VersusCpuData> VersusCpuData { get; private set; } = [];

    /// <summary>The machine's opponents come in the reverse of the order in which they are shown and numbered.</summary>
    public bool Deserialize(Json_VersusCpu? json)
    {
        // Reversed first and numbered afterwards: rows a, b, c become c as 1, b as 2 and a as 3. A
        // null json counts as no rows.
        VersusCpuData = Readable([.. Enumerable.Reverse(json?.comenemies ?? []).Index()], static (VersusCpuData one, (int Index, Json_VersusCpuData Row) entry) =>
        {
            if (!one.Deserialize(entry.Row, entry.Index + 1)) throw new InvalidJSONException();
        });
        return true;
    }

    public VersusFirstWinBonusParam? GetVSFirstWinBonus(long unixtime = -1) => Holding(mVersusFirstWinBonus, unixtime).FirstOrDefault();

    /// <summary>
    /// Three on three applies whenever no rule covers the moment, and so also before the table is
    /// read.
    /// </summary>
    public VS_MODE GetVSMode(long unixtime = -1) => Holding(mVersusRule, unixtime).FirstOrDefault()?.mode ?? VS_MODE.THREE_ON_THREE;

    /// <summary>How many of a party fight in a match. The others wait on the bench.</summary>
    public int GetVSTeamSize(PartyData party) => GetVSMode() == VS_MODE.FIVE_ON_FIVE ? party.MAX_MAINMEMBER : VersusRuleParam.THREE_ON_THREE;

    public int GetVSGetCoinRate(long unixtime = -1) => Holding(mVersusCoinCamp, unixtime).FirstOrDefault()?.coinrate ?? 1;

    public STREAK_JUDGE SearchVersusJudgeType(int id, long unixtime = -1) =>
        Holding(mVersusStreakSchedule, unixtime).FirstOrDefault(schedule => schedule.id == id)?.judge ?? STREAK_JUDGE.None;

    /// <summary>
    /// The way back from SearchVersusJudgeType: from a judge to the id of its schedule, or -1 if
    /// none runs at that time.
    /// </summary>
    public int GetVSStreakSchedule(STREAK_JUDGE judge, DateTime time) => mVersusStreakSchedule.Find(schedule => schedule.judge == judge && schedule.Holds(time))?.id ?? -1;

    /// <summary>
    /// The schedule's id picks the set of bonuses, and the win count must match exactly: with rows
    /// for 3 and 5 wins, 4 wins give null.
    /// </summary>
    public VersusStreakWinBonusParam? GetVSStreakWinBonus(int wincnt, STREAK_JUDGE judge, long unixtime = -1) =>
        GetVSStreakSchedule(judge, Instant(unixtime)) is var id and not -1 ? mVersusStreakWinBonus.Find(bonus => bonus.id == id && bonus.wincnt == wincnt) : null;

    public VersusCoinParam? GetVersusCoinParam(string? iname) => mVersusCoinParam.Find(coins => coins.iname == iname);

    public VersusEnableTimeParam? GetVersusEnableTime(long schedule_id) => mVersusEnableTime.Find(time => time.ScheduleId == schedule_id);

    public List<VersusDraftDeckParam> GetVersusDraftDecks() => mVersusDraftDecks;

    /// <summary>
    /// Null means that there are no decks or no such season; an empty list means that the season
    /// names none of the known decks. The result follows the order of the deck table, not that of
    /// the season's list.
    /// </summary>
    public List<VersusDraftDeckParam>? GetVersusDraftDecksNow(long schedule_id) => mVersusDraftDecks.Count > 0 && GetVersusEnableTime(schedule_id) is { } time
        ? mVersusDraftDecks.FindAll(deck => deck.Id == time.DraftId || time.FriendDraftIdList.Contains(deck.Id))
        : null;

    public VersusDraftDeckParam? GetVersusDraftDeck(long deck_id) => mVersusDraftDecks.Find(deck => deck.Id == deck_id);

    /// <summary>
    /// Id on a unit row is its deck's id, so all units of a deck share it.
    /// </summary>
    public List<VersusDraftUnitParam> GetVersusDraftUnits(long deck_id) => mVersusDraftUnit.FindAll(unit => unit.Id == deck_id);

    /// <summary>
    /// Built once and then kept. Bounds are inclusive and leave no gap from level 1 upwards, so
    /// each level falls into one range. The position in this list becomes part of the room key, so
    /// reordering it changes who meets whom.
    /// </summary>
    public void CreateMatchingRange() => mFreeMatchRange ??= [new(1, 20), new(21, 40), new(41, 60), new(61, 84), new(85, 120), new(121, -1)];

    /// <summary>Players with the same key are put into one room.</summary>
    public string GetVersusKey(VERSUS_TYPE type)
    {
        return type switch
        {
            VERSUS_TYPE.Free => OfLevel(mPlayer.CalcLevel()),
            VERSUS_TYPE.Tower => Listed(VersusMatchingParam.TOWER_KEY),
            VERSUS_TYPE.Friend => Listed(VersusMatchingParam.FRIEND_KEY),
            VERSUS_TYPE.RankMatch => VersusMatchingParam.RANKMATCH_KEY,
            _ => "",
        };

        // Empty if the table has no entry under this key.
        string Listed(string key) => Array.Find(mMasterParam.GetVersusMatchingParam(), matching => matching.MatchKey == key)?.MatchKeyHash ?? "";

        string OfLevel(int level)
        {
            CreateMatchingRange();
            // Level 25 falls into the second range, index 1, and hashes "key01"; level 121 and
            // above hash "key05". A level below 1 fits no range and gives an empty key.
            int index = Array.FindIndex(mFreeMatchRange!, range => range.min <= level && (range.max == -1 || level <= range.max));
            return index < 0 ? "" : VersusMatchingParam.CalcHash($"key{index:D2}");
        }
    }

    /// <summary>
    /// Adds one to the total of matches on each call, whatever the win count, so it belongs once
    /// after each match.
    /// </summary>
    public bool SetVersusWinCount(int wincnt)
    {
        mPlayer.SetVersusWinCount((int)GlobalVars.SelectedMultiPlayVersusType, wincnt);
        mPlayer.AddVersusTotalCount((int)GlobalVars.SelectedMultiPlayVersusType, 1);
        return true;
    }

    /// <summary>A match against a stranger.</summary>
    public bool IsVersusMode() => GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Versus
        && (PhotonManager.GetInstanceIfInitialized() is null || PhotonManager.IsInRoom) && GlobalVars.SelectedMultiPlayVersusType != VERSUS_TYPE.Friend;

    private static DateTime Instant(long unixtime) => unixtime == -1 ? TimeManager.ServerTime : TimeManager.FromUnixTime(unixtime);

    /// <summary>
    /// Lazy: rules are tested as the caller draws them, so FirstOrDefault stops at the first that
    /// holds. For -1 the server's time is read afresh for each rule.
    /// </summary>
    private static IEnumerable<T> Holding<T>(List<T> rules, long unixtime) where T : VersusPeriodParam => rules.Where(rule => rule.Holds(Instant(unixtime)));
}
