/*
 * Tracks the player's climb on the versus tower: the season's state, the floor's rules and
 * rewards, friends on the way and the result of the last match. VersusTowerMatchName selects the
 * tower; while it is empty, GetCurrentVersusTowerParam gives null and GetVersusFriendScore an
 * empty array. Otherwise the floor is looked up by tower and number, with -1 meaning the player's
 * own. The reward methods instead take a position in the floor table and append to lists that the
 * caller owns.
 */
namespace VIDA;

// The ladder that is climbed by beating other players.
public partial class GameManager
{
    /// <summary>
    /// One object for the whole run: SetVersuTowerEndParam overwrites its fields, so a reference
    /// from GetVsTowerMatchEndParam shows the newest result.
    /// </summary>
    private readonly VsTowerMatchEndParam mVersusEndParam = new();
    private List<VersusFriendScore> mVersusFriendScore = [];

    public bool VersusTowerMatchBegin { get; set; }

    /// <summary>The gift of a season is waiting.</summary>
    public bool VersusTowerMatchReceipt { get; set; }
    public string? VersusTowerMatchName { get; set; }

    /// <summary>The highest floor of the season. The player may have fallen since.</summary>
    public int VersusTowerTopFloor { get; set; }

    public long VersusTowerMatchEndAt { get; set; }
    /// <summary>
    /// Builds a new array on each read, so a loop should fetch it once.
    /// </summary>
    public VersusFriendScore[] VersusFriendInfo => [.. mVersusFriendScore];

    public bool Deserialize(Json_VersusFriendScore[]? json)
    {
        // Null keeps the friends known so far; an empty array goes on to replace them.
        if (json == null) return false;
        mVersusFriendScore = Rows(json, static (VersusFriendScore friend, Json_VersusFriendScore row) =>
        {
            (friend.floor, friend.name, friend.unit) = (row.floor, row.name, new UnitData());
            friend.unit.Deserialize(row.unit);
        });
        return true;
    }

    public VersusTowerParam[] GetVersusTowerParam() => [.. mVersusTowerFloor];

    /// <param name="floor">-1 for where the player stands.</param>
    public VersusTowerParam? GetCurrentVersusTowerParam(int floor = -1) => string.IsNullOrEmpty(VersusTowerMatchName)
        ? null
        : mVersusTowerFloor.Find(param => param.VersusTowerID == VersusTowerMatchName && param.Floor == (floor == -1 ? mPlayer.VersusTowerFloor : floor));

    /// <param name="index">A place in the table, not a floor's number.</param>
    public void GetTowerMatchItems(int index, List<string> items, List<int> counts, bool won)
    {
        // A position outside the table leaves both lists as they were.
        if (mVersusTowerFloor.ElementAtOrDefault(index) is not { } floor) return;
        // A winner gets the winner's items in place of those for taking part, not on top of them.
        // If the floor names no winner's items, the winner gets the others.
        if (won && floor.WinIteminame is { Length: > 0 }) AddItems(floor.WinIteminame, floor.WinItemNum, items, counts);
        else AddItems(floor.JoinIteminame, floor.JoinItemNum, items, counts);
    }

    public void GetVersusTopFloorItems(int index, List<string> items, List<int> counts)
    {
        if (mVersusTowerFloor.ElementAtOrDefault(index) is { } floor) AddItems(floor.SpIteminame, floor.SpItemnum, items, counts);
    }

    /// <summary>How far apart in level and floor opponents may be; -1 where the table doesn't say.</summary>
    public void GetRankMatchCondition(out int lrange, out int frange)
    {
        // The floor serves as a position counted from 0, so a player on floor 3 gets the fourth
        // row.
        var condition = mMasterParam.GetVersusMatchingCondition().ElementAtOrDefault(mPlayer.VersusTowerFloor);
        (lrange, frange) = (condition?.LvRange ?? -1, condition?.FloorRange ?? -1);
    }

    /// <summary>
    /// Friends carry the floor's name, not its number, so the number is first turned into the
    /// floor's row; -1 asks for the player's own floor.
    /// </summary>
    public VersusFriendScore[] GetVersusFriendScore(int floor) =>
        GetCurrentVersusTowerParam(floor) is { } param ? [.. mVersusFriendScore.Where(friend => friend.floor == param.FloorName)] : [];

    public VersusScheduleParam? FindVersusTowerScheduleParam(string? towerID) =>
        string.IsNullOrEmpty(towerID) ? null : mVersusScheduleParam.Find(season => season.tower_iname == towerID);

    /// <summary>
    /// Without an id, any open season will do.
    /// </summary>
    public bool ExistsOpenVersusTower(string? towerID = null) =>
        mVersusScheduleParam.Exists(season => season.IsOpen && (string.IsNullOrEmpty(towerID) || season.tower_iname == towerID));

    public VsTowerMatchEndParam GetVsTowerMatchEndParam() => mVersusEndParam;

    public void SetVersuTowerEndParam(bool rankup, bool winbonus, int key, int floor, int arravied)
    {
        (mVersusEndParam.rankup, mVersusEndParam.winbonus) = (rankup, winbonus);
        (mVersusEndParam.key, mVersusEndParam.floor, mVersusEndParam.arravied) = (key, floor, arravied);
    }

    private static void AddItems(string[]? names, int[]? amounts, List<string> items, List<int> counts)
    {
        // Names and amounts pair up by position, and Zip stops at the shorter: three names with
        // amounts 5 and 2 add two items. Both lists grow together, so an index means the same item
        // in each.
        foreach (var (name, amount) in (names ?? []).Zip(amounts ?? []))
        {
            items.Add(name);
            counts.Add(amount);
        }
    }
}
