/*
 * Raw reward; item_type is a number here, a RewardIcon.eType in BondMissionRewardParam.
 */
namespace VIDA;

[Wire]
public partial class Json_BondMissionRewardParam
{
    public int item_type;
    public string item_iname;
    public int item_num;
}
