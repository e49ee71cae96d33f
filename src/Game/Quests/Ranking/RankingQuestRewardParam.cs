/*
 * Holds one reward of a ranked quest, found by its id.
 */
namespace VIDA;

public enum RankingQuestRewardType { item, coin, artifact, unit }

public class RankingQuestRewardParam
{
    public int id;
    public RankingQuestRewardType type;
    public string iname;
    public int num;

    public static RankingQuestRewardParam? FindByID(int id) => QuestRows.Hub?.RankingQuestRewardParams.Find(reward => reward.id == id);

    public bool Deserialize(JSON_RankingQuestRewardParam json)
    {
        (id, iname, num) = (json.id, json.iname, json.num);
        // A name that fits no member is logged and leaves type at item, the enum's zero value;
        // Deserialize still returns true.
        if (!Enum.TryParse(json.type, out type)) DebugUtility.LogError(RankingQuestParam.UnknownValue);
        return true;
    }
}
