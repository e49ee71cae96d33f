/*
 * Pairs a number of members with the reward set it brings.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuildAttendRewardDetail
{
    public int member_cnt;
    public string reward_id;
}
