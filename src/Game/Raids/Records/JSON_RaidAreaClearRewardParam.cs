/*
 * Groups the area-clear rewards of several rounds under one int id.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidAreaClearRewardParam : JSON_RaidMasterParam
{
    public int id;
    public JSON_RaidAreaClearRewardDataParam[] rewards;
}
