/*
 * Turns the ranking reply into the entries that the ranking screens show. Other players come with
 * their own name, id and guild; for the player's own entry, name and id are taken from the local
 * Player and ViewGuild stays null.
 */
using static VIDA.FlowNode_ReqQuestRanking;

namespace VIDA;

/// <summary>One player in the ranking of a quest.</summary>
public class RankingQuestUserData
{
    public string m_PlayerName, m_UID;
    public int m_PlayerLevel, m_Rank, m_MainScore, m_SubScore;
    public UnitData m_UnitData;
    public RankingQuestType m_RankingType;
    public ViewGuildData? ViewGuild;

    public bool IsActionCountRanking => m_RankingType == RankingQuestType.ActionCount;

    /// <summary>
    /// A missing list gives an empty array, so callers can read Length without a null check.
    /// </summary>
    public static RankingQuestUserData[] CreateRankingUserDataFromJson(Json_OthersRankingData[]? json, RankingQuestType type) => Array.ConvertAll(json ?? [], row => new RankingQuestUserData
    {
        m_PlayerName = row.name, m_UID = row.uid, m_Rank = row.rank, m_MainScore = row.main_score, m_SubScore = row.sub_score, m_RankingType = type,
        m_UnitData = Leader(row.unit_iname, row.unit_lv, row.job_lv), ViewGuild = ViewGuildData.From(row.guild),
    });

    /// <summary>Null for a player who has no place yet.</summary>
    public static RankingQuestUserData? CreateRankingUserDataFromJson(Json_OwnRankingData? json, RankingQuestType type) => json is null ? null : new()
    {
        m_PlayerName = GameManager.Instance.Player.Name, m_UID = GameManager.Instance.Player.FUID, m_Rank = json.rank, m_MainScore = json.main_score,
        m_SubScore = json.sub_score, m_RankingType = type, m_UnitData = Leader(json.unit.unit_iname, json.unit.unit_lv, json.unit.job_lv),
    };

    /// <summary>
    /// The reply tells only the unit's name, its level and its job level. Awakening, rarity and
    /// tobira are therefore the same fixed numbers for each leader, and don't show what that player
    /// really has.
    /// </summary>
    private static UnitData Leader(string iname, int level, int job) =>
        new UnitBuilder(iname).SetExpByLevel(level).SetJob("", job).SetAwake(25).SetRarity(5).SetUnlockTobiraNum(7).Build();
}
