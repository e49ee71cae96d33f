/*
 * Describes an area, whose own boss is named apart from the boss_count stages.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidAreaParam : JSON_RaidMasterParam
{
    public int id;
    public int order;
    public int period_id;
    public int boss_count;
    public int area_boss_id;
    public int clear_reward_id;
}
