/*
 * Pairs a level with the reward set that its role bonus brings.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuildRoleBonusDetail
{
    public int lv;
    public string reward_id;
}
