/*
 * Pairs a level with the id of the reward that belongs to it.
 */
namespace VIDA;

public partial class JSON_GuildRoleBonusDetail
{
    public int lv;
    public string reward_id;
}
