/*
 * Reads the missions of ranked matches and the rows that place them in a season. The two classes
 * are joined by IName, as a schedule row holds just a season's id and a mission's name. Each
 * Deserialize returns false for a missing row and otherwise copies the values unchecked.
 */
namespace VIDA;

/// <summary>A mission of ranked matches.</summary>
public partial class VersusRankMissionParam
{
    public string IName { get; private set; }
    public string Name { get; private set; }
    public string Expire { get; private set; }
    public RankMatchMissionType Type { get; private set; }
    public string SVal { get; private set; }

    /// <summary>The count to reach.</summary>
    public int IVal { get; private set; }
    public string RewardId { get; private set; }

    public bool Deserialize(string language, JSON_VersusRankMissionParam? json)
    {
        if (!Deserialize(json)) return false;
        // Replaces the row's own name with the text for the language. The lookup needs IName, so
        // the plain overload has to run first.
        Name = QuestRows.Text(language, typeof(VersusRankMissionParam), IName);
        return true;
    }

    public bool Deserialize(JSON_VersusRankMissionParam? json)
    {
        if (json == null) return false;
        IName = json.iname;
        Name = json.name;
        Expire = json.expr;
        Type = (RankMatchMissionType)json.type;
        (SVal, IVal, RewardId) = (json.sval, json.ival, json.reward_id);
        return true;
    }
}

/// <summary>Puts a mission into a season.</summary>
public class VersusRankMissionScheduleParam
{
    public int ScheduleId { get; private set; }
    public string IName { get; private set; }

    public bool Deserialize(JSON_VersusRankMissionScheduleParam? json)
    {
        if (json == null) return false;
        (ScheduleId, IName) = (json.schedule_id, json.iname);
        return true;
    }
}
