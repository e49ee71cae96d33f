/*
 * Describes one star mission from the master data and holds the choice that the star screens
 * share. The static Select fields say which track and treasure are meant; a screen or SelectReady
 * writes them, and Selected turns them into the player's track and an index.
 * EntryTrophyStarMission is the way in for star data from server answers, which it merges into the
 * player's TrophyStarMissionInfo.
 */
namespace VIDA;

/// <summary>A day or a week in which missions pay stars, and the stars that open each treasure.</summary>
public partial class TrophyStarMissionParam
{
    private string mIname;
    private eStarMissionType mType;
    private DateTime mBeginAt;
    private DateTime mEndAt;
    private StarSetParam[] mStarSets;

    public string Iname => mIname;
    public eStarMissionType Type => mType;
    public DateTime BeginAt => mBeginAt;
    public DateTime EndAt => mEndAt;

    public enum eStarMissionType
    {
        DAILY = 0,
        WEEKLY = 1,
    }

    public static eStarMissionType SelectStarMissionType = eStarMissionType.DAILY;
    /// <summary>
    /// -1 means that nothing is chosen; looked up with ElementAtOrDefault it gives no treasure.
    /// </summary>
    public static int SelectDailyTreasureIndex = -1;
    public static int SelectWeeklyTreasureIndex = -1;

    /// <summary>
    /// A new list on each read: adding to it leaves the mission as it is, but the sets inside are
    /// the mission's own. Deserialize has to have filled the mission first.
    /// </summary>
    public List<StarSetParam> StarSetList => [.. mStarSets];

    internal static PlayerData.TrophyStarMission? PlayersStars => GameManager.GetInstanceIfInitialized()?.Player?.TrophyStarMissionInfo;
    internal static PlayerData.TrophyStarMission.StarMission? PlayersDaily => PlayersStars?.Daily;

    /// <summary>The player's side of the chosen track, and the treasure chosen on it.</summary>
    internal static (PlayerData.TrophyStarMission.StarMission? Track, int Index) Selected => SelectStarMissionType == eStarMissionType.DAILY
        ? (PlayersDaily, SelectDailyTreasureIndex)
        : (PlayersStars?.Weekly, SelectWeeklyTreasureIndex);

    /// <summary>Chooses a treasure that can be opened; false if there is none.</summary>
    internal static bool SelectReady()
    {
        (SelectDailyTreasureIndex, SelectWeeklyTreasureIndex) = (PlayersDaily?.FirstReady ?? -1, PlayersStars?.Weekly?.FirstReady ?? -1);
        // The day goes first. With nothing ready today and the weekly treasure 2 ready, the type
        // becomes WEEKLY and Selected gives index 2; with neither, it is WEEKLY with -1, and the
        // result is false.
        SelectStarMissionType = SelectDailyTreasureIndex >= 0 ? eStarMissionType.DAILY : eStarMissionType.WEEKLY;
        return Selected.Index >= 0;
    }

    /// <summary>Takes over what an answer says about stars. The first one has to tell everything; false if it doesn't.</summary>
    public static bool EntryTrophyStarMission(ReqTrophyStarMission.StarMission? json)
    {
        // Without a player there is nowhere to put the stars, which counts as failure even if the
        // answer has none. With a player, an answer without stars is fine.
        if (GameManager.GetInstanceIfInitialized()?.Player is not { } player) return false;
        if (json == null) return true;
        // Has to be read before the next line creates the info, or no answer would count as the
        // first. Later answers may leave out the parts that didn't change.
        bool isFirst = player.TrophyStarMissionInfo == null;
        var info = player.TrophyStarMissionInfo ??= new();
        info.Update(json);
        return !isFirst || info is { Daily: { TsmParam: not null, Rewards: not null }, Weekly: { TsmParam: not null, Rewards: not null } };
    }

    public void Deserialize(JSON_TrophyStarMissionParam? json)
    {
        if (json == null) return;
        mIname = json.iname;
        mType = (eStarMissionType)json.type;
        // Only the day counts: a time of 15:00 is cut back to midnight, for the end as well.
        mBeginAt = MasterDate.Parse(json.begin_at, DateTime.MinValue).Date;
        mEndAt = MasterDate.Parse(json.end_at, DateTime.MaxValue).Date;
        mStarSets = MasterRows.Each<StarSetParam, JSON_TrophyStarMissionParam.StarSetParam>(
            json.stars, (set, row) => set.Deserialize(row));
    }

    public static void Deserialize(ref Dictionary<string, TrophyStarMissionParam>? ref_params, JSON_TrophyStarMissionParam[]? json) =>
        MasterRows.ToIndex(ref ref_params, json, row => row.iname, (param, row) => param.Deserialize(row));

    public static TrophyStarMissionParam? GetParam(string key) =>
        MasterRows.Find(master => master.TrophyStarMissionDict, key);

    public class StarSetParam
    {
        private TrophyStarMissionRewardParam? mTsmReward;

        public int RequireStar;
        public string TsmRewardId;
        public int IconIndex;

        /// <summary>
        /// Looked up on the first read and then kept, so the rewards may be loaded after the
        /// missions. A lookup that finds nothing isn't kept and is tried again on the next read.
        /// </summary>
        public TrophyStarMissionRewardParam? TsmReward =>
            mTsmReward ??= string.IsNullOrEmpty(TsmRewardId) ? null : TrophyStarMissionRewardParam.GetParam(TsmRewardId);

        public void Deserialize(JSON_TrophyStarMissionParam.StarSetParam? json)
        {
            if (json == null) return;
            RequireStar = json.require_star;
            TsmRewardId = json.reward_id;
            IconIndex = json.icon;
        }
    }
}
