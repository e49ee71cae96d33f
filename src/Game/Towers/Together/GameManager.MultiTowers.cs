/*
 * Keeps the floors and rewards of the common tower along with the player's progress in it, and
 * answers questions that join the two. ReadMultiTowers fills the floors and rewards from the quest
 * list, while the Deserialize overloads take the progress from a status response. The tower is
 * mostly taken from GlobalVars.SelectedMultiTowerID, but the progress is held once and not per
 * tower.
 */
namespace VIDA;

// The tower that several players climb together.
public partial class GameManager
{
    private readonly MultiTowerRoundParam mMultiTowerRound = new();
    private List<MultiTowerFloorParam> mMultiTowerFloor = [];
    private List<MultiTowerRewardParam> mMultiTowerRewards = [];

    /// <summary>The highest floor that the player has ever cleared.</summary>
    public int MaxClearFloor { get; set; }

    /// <summary>
    /// The rows must run upwards from floor 1 without gaps: the last gives the highest floor
    /// cleared, and GetMTRound finds floor n at index n - 1. Null or an empty array sets the
    /// progress back to none.
    /// </summary>
    public void Deserialize(ReqMultiTwStatus.FloorParam[]? json)
    {
        mMultiTowerRound.Now = json?.LastOrDefault()?.floor ?? 0;
        mMultiTowerRound.Round = [.. (json ?? []).Select(static floor => floor.clear_count)];
    }

    public void Deserialize(ReqMultiTwStatus.Response? json)
    {
        // A missing response keeps the old progress, whereas a response without floors resets it.
        if (json == null) return;
        Deserialize(json.floors);
        MaxClearFloor = json.max_clear_floor;
    }

    public MultiTowerFloorParam? FindMultiTowerFloorParam(string? iname) =>
        string.IsNullOrEmpty(iname) ? null : mMultiTowerFloor.Find(floor => floor.iname_text == iname);

    public List<MultiTowerFloorParam> GetMTAllFloorParam(string? towerID) => mMultiTowerFloor.FindAll(floor => floor.tower_id == towerID);

    public MultiTowerFloorParam? GetMTFloorParam(string? towerID, int number) => mMultiTowerFloor.Find(floor => floor.floor == number && floor.tower_id == towerID);

    /// <param name="iname">The tower and the floor's number around the last underscore.</param>
    public MultiTowerFloorParam? GetMTFloorParam(string? iname) =>
        iname?.LastIndexOf('_') is int cut and >= 0 && int.TryParse(iname.AsSpan(cut + 1), out int number) ? GetMTFloorParam(iname[..cut], number) : null;

    /// <summary>
    /// Null means that no reward has this name; a reward with an empty table gives an empty list.
    /// </summary>
    public List<MultiTowerRewardItem>? GetMTFloorReward(string? iname, int round) => mMultiTowerRewards.Find(reward => reward.iname == iname)?.GetReward(round);

    /// <summary>The how-manieth clear of a floor comes next.</summary>
    public int GetMTRound(int floor) => mMultiTowerRound.Round.ElementAtOrDefault(floor - 1) + 1;

    public int GetMTClearedMaxFloor() => mMultiTowerRound.Now;

    /// <summary>
    /// The last floor in the list is taken as the top. With 50 floors, 0 cleared gives 1, 12 gives
    /// 13, and 50 stays at 50. A tower without floors has no upper limit here.
    /// </summary>
    public int GetMTChallengeFloor() => GetMTAllFloorParam(GlobalVars.SelectedMultiTowerID) is [.., var top]
        ? Math.Max(Math.Min(mMultiTowerRound.Now + 1, top.floor), 1)
        : mMultiTowerRound.Now + 1;

    /// <summary>
    /// With floor 3 cleared now and floor 10 the highest ever, floors 4 to 10 qualify if they are
    /// marked is_skip.
    /// </summary>
    public List<int> GetMTSkipFloorList() => [.. GetMTAllFloorParam(GlobalVars.SelectedMultiTowerID)
        .Where(floor => floor.is_skip && mMultiTowerRound.Now < floor.floor && floor.floor <= MaxClearFloor).Select(static floor => (int)floor.floor)];

    public bool IsMTCanSkip() => GetMTSkipFloorList().Count > 0;

    /// <summary>
    /// The list grows only when the dictionary takes the name, which keeps the two in step. A name
    /// already there keeps its first quest.
    /// </summary>
    public void AddMTQuest(string iname, QuestParam quest)
    {
        if (mQuestsDict.TryAdd(iname, quest)) mQuests.Add(quest);
    }

    /// <summary>
    /// Distinct keeps a floor from appearing twice if two quests name the same tower, and floors
    /// without a quest drop out.
    /// </summary>
    public List<QuestParam> GetAllMultiTowerQuestParam() => [.. GetQuestTypeList(QuestTypes.MultiTower)
        .SelectMany(tower => GetMTAllFloorParam(tower.iname)).Distinct().Select(static floor => floor.GetQuestParam()).OfType<QuestParam>()];

    private void ReadMultiTowers(string? language, Json_QuestList json)
    {
        mMultiTowerFloor = []; // a floor looks for the one before it, and must not find that of the last load
        foreach (var row in json.multitowerFloor ?? [])
        {
            var floor = new MultiTowerFloorParam();
            if (language == null) floor.Deserialize(row);
            else floor.Deserialize(language, row);
            // A floor joins the list only once it is read, so while reading it can find only those
            // in earlier rows.
            mMultiTowerFloor.Add(floor);
        }
        mMultiTowerRewards = Rows(json.multitowerRewards, static (MultiTowerRewardParam reward, JSON_MultiTowerRewardParam row) => reward.Deserialize(row));
    }
}
