/*
 * Reads one mission reward; item_type is cast straight to RewardIcon.eType, so its numbers must
 * match that enum.
 */
namespace VIDA;

public partial class BondMissionRewardParam
{
    public bool Deserialize(Json_BondMissionRewardParam? json)
    {
        if (json == null) return false;
        ItemType = (RewardIcon.eType)json.item_type;
        ItemIname = json.item_iname;
        ItemNum = json.item_num;
        return true;
    }
}
