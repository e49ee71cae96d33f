/*
 * Describes one ranked quest, loaded from a JSON_RankingQuestParam row. Deserialize copies only
 * plain values and ids; rewardParam and scheduleParam are not set by it. Lookup needs name,
 * schedule and type together, as one quest can be ranked under several schedules.
 */
namespace VIDA;

/// <summary>A quest whose results are ranked for a time.</summary>
public partial class RankingQuestParam
{
    internal const string UnknownValue = "定義されていない列挙値が指定されようとしました";

    public int schedule_id;
    public RankingQuestType type;
    public string iname;
    public int reward_id;
    public RankingQuestRewardParam? rewardParam;
    public RankingQuestScheduleParam? scheduleParam;

    public static RankingQuestParam? FindRankingQuestParam(string quest_id, int schedule_id, RankingQuestType type) =>
        QuestRows.Hub?.RankingQuestParams.Find(quest => quest.iname == quest_id && quest.schedule_id == schedule_id && quest.type == type);

    public bool Deserialize(JSON_RankingQuestParam json)
    {
        (schedule_id, iname, reward_id) = (json.schedule_id, json.iname, json.reward_id);
        // An undefined number is logged and leaves type as it was, Unknown on a new object; the
        // row still counts as read.
        if (Enum.IsDefined((RankingQuestType)json.type)) type = (RankingQuestType)json.type;
        else DebugUtility.LogError(UnknownValue);
        return true;
    }
}
