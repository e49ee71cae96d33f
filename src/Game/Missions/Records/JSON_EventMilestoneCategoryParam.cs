/*
 * Source row of EventMilestoneCategoryParam; both lists name missions.
 */
namespace VIDA;

[Wire]
public partial class JSON_EventMilestoneCategoryParam
{
    public string iname;
    public string[] overall_reward_id;
    public string[] daily_overall_reward_id;
}
