/*
 * Wire record pairing a needed number with a genesis reward's id.
 */
namespace VIDA;

[Wire]
public partial class JSON_GenesisStarRewardParam
{
    public int need;
    public string reward_id;
}
