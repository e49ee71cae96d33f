/*
 * Groups the completion rewards of several rounds under one int id.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidCompleteRewardParam : JSON_RaidMasterParam
{
    public int id;
    public JSON_RaidCompleteRewardDataParam[] rewards;
}
