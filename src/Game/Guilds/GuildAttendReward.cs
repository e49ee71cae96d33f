/*
 * One attendance reward, copied from a row: kind, item and number. A null row returns false and
 * changes nothing; the kind is cast without a range check.
 */
namespace VIDA;

public partial class GuildAttendReward
{
    private RaidRewardType mType;
    private string mItemIname;
    private int mNum;

    public RaidRewardType type => mType;
    public string item_iname => mItemIname;
    public int num => mNum;

    public bool Deserialize(JSON_GuildAttendReward? json)
    {
        if (json == null) return false;
        mType = (RaidRewardType)json.item_type;
        mItemIname = json.item_iname;
        mNum = json.item_num;
        return true;
    }
}
