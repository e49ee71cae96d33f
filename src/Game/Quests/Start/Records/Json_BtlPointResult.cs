/*
 * Groups the mission entries of a battle with its two counts.
 */
namespace VIDA;

[Wire]
public partial class Json_BtlPointResult
{
    public Json_BtlPointMission[] missions;
    public int action_num;
    public int dead_num;
}
