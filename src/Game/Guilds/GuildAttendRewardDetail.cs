/*
 * Pairs a member count with the id of its reward, copied from a row; a null row returns false and
 * changes nothing.
 */
namespace VIDA;

public partial class GuildAttendRewardDetail
{
    private int mMemberCount;
    private string mRewardID;

    public int member_cnt => mMemberCount;
    public string reward_id => mRewardID;

    public bool Deserialize(JSON_GuildAttendRewardDetail? json)
    {
        if (json == null) return false;
        mMemberCount = json.member_cnt;
        mRewardID = json.reward_id;
        return true;
    }
}
