/*
 * Holds one thing that a raid pays, copied from a JSON row by Deserialize; a null row returns
 * false and leaves the fields untouched.
 */
namespace VIDA;

public partial class RaidReward
{
    private RaidRewardType mType;
    private string mIName;
    private int mNum;

    public RaidRewardType Type => mType;
    public string IName => mIName;
    public int Num => mNum;

    public bool Deserialize(JSON_RaidReward? json)
    {
        if (json == null) return false;
        mType = (RaidRewardType)json.item_type;
        mIName = json.item_iname;
        mNum = json.item_num;
        return true;
    }
}
