/*
 * Groups the beat rewards of several rounds under one int id.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidBeatRewardParam : JSON_RaidMasterParam
{
    public int id;
    public JSON_RaidBeatRewardDataParam[] rewards;
}
