/*
 * Holds one bond mission from the master data with its rewards. ConditionStr is the Iname of the
 * bond it belongs to, by which BondSelectMissionWindow picks its rows; whether the player has
 * reached it is kept apart in BondMissionData.
 */
namespace VIDA;

/// <summary>A mission of a bond between units.</summary>
public partial class BondMissionParam
{
    public bool Deserialize(Json_BondMissionParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        ConditionStr = json.condition_str;
        ConditionNum = json.condition_num;
        Expr = json.explanation;
        Rewards = QuestRows.Kept<BondMissionRewardParam, Json_BondMissionRewardParam>(json.rewards, static (reward, row) => reward.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref List<BondMissionParam>? ref_params, Json_BondMissionParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, row) => param.Deserialize(row));
}
