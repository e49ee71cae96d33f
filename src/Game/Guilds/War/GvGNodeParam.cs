/*
 * Holds the master rows for the places of the war and for what a place pays in each league.
 * Deserialize fills an object from its JSON row and answers false for a row it refuses, while the
 * static lookups search the loaded tables. GetRewardNode joins the two classes: the place's
 * NodeRewardId and a league id lead through GvGNodeRewardParam to a GvGRewardParam.
 */
namespace VIDA;

/// <summary>A place on the map that guilds fight over.</summary>
public class GvGNodeParam : GvGMasterParam<JSON_GvGNodeParam>
{
    public int Id;
    public int PeriodId;
    public string Name;
    public int Rank;
    public int InitPosition;
    public int DefenseMax;
    public string QuestId;
    public int FirstHalfPoint;
    public int Point;
    public string NodeRewardId;
    public int NPCPartyId;
    public List<int> AdjacentNode = [];

    /// <summary>How defenders tire from battle to battle, and after how many they tire no more.</summary>
    public string ConsecutiveDebuffId;
    public int ConsecutiveDebuffMax;

    /// <summary>
    /// Null while there is no table, and the lookups built on it pass that null on.
    /// </summary>
    private static List<GvGNodeParam>? All => GvGMaster.Table(static hub => hub.mGvGNodeParam);

    public static GvGNodeParam? GetNode(int id) => All?.Find(node => node.Id == id);

    /// <summary>The places of a season. Those that name none belong to every season.</summary>
    /// <param name="periodId">0 for the running season.</param>
    public static List<GvGNodeParam>? GetGvGNodeList(int periodId = 0) =>
        (periodId != 0 ? periodId : GvGPeriodParam.GetGvGPeriod()?.Id) is { } season ? All?.FindAll(node => node.PeriodId == season || node.PeriodId == 0) : null;

    public override bool Deserialize(JSON_GvGNodeParam? json)
    {
        if (json == null) return false;
        Id = json.id;
        PeriodId = json.period_id;
        Name = json.name;
        Rank = json.rank;
        InitPosition = json.init_position;
        DefenseMax = json.defense_max;
        QuestId = json.quest_id;
        FirstHalfPoint = json.first_half_point;
        Point = json.point;
        NodeRewardId = json.node_reward_id;
        NPCPartyId = json.npc_party_id;
        (ConsecutiveDebuffId, ConsecutiveDebuffMax) = (json.consecutive_debuff_id, json.consecutive_debuff_max);
        // Zeros are no places and are dropped: [3, 0, 7] becomes [3, 7], and a missing array
        // becomes an empty list.
        AdjacentNode = [.. (json.adjacent_node ?? []).Where(static id => id != 0)];
        return true;
    }

    public GvGRewardParam? GetRewardNode(string leagueId) => GvGNodeRewardParam.GetGvGRewardParam(NodeRewardId, leagueId);
}

public sealed record GvGNodeReward(string league_id, string reward);

/// <summary>What a place gives in each league.</summary>
public class GvGNodeRewardParam : GvGMasterParam<JSON_GvGNodeRewardParam>
{
    public string Id;
    public List<GvGNodeReward> Rewards = [];

    /// <summary>
    /// Two searches in a row, the first match winning in each. Null means that the table, the id,
    /// the league or the reward itself was not found.
    /// </summary>
    public static GvGRewardParam? GetGvGRewardParam(string id, string leagueId) =>
        QuestRows.Hub?.mGvGNodeRewardParam?.Find(table => table.Id == id)?.Rewards.Find(entry => entry.league_id == leagueId) is { } found
            ? GvGRewardParam.GetReward(found.reward)
            : null;

    public override bool Deserialize(JSON_GvGNodeRewardParam? json)
    {
        // A row without an array is refused before any field changes, whereas an empty array is
        // accepted.
        if (json?.rewards == null) return false;
        (Id, Rewards) = (json.id, [.. json.rewards.Select(static row => new GvGNodeReward(row.league_id, row.reward))]);
        return true;
    }
}
