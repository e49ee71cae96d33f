/*
 * Wire record pairing a needed number with a reward's id.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdvanceStarRewardParam
{
    public int need;
    public string reward_id;
}
