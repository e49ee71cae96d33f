/*
 * Pairs a level with the id of its reward set, copied from a row; a null row returns false and
 * changes nothing.
 */
namespace VIDA;

public partial class GuildRoleBonusDetail
{
    private int mLevel;
    private string mRewardID;

    public int lv => mLevel;
    public string reward_id => mRewardID;

    public bool Deserialize(JSON_GuildRoleBonusDetail? json)
    {
        if (json == null) return false;
        mLevel = json.lv;
        mRewardID = json.reward_id;
        return true;
    }
}
