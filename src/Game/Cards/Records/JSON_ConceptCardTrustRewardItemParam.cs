/*
 * Carries one reward as a type, a name and an amount.
 */
namespace VIDA;

[Wire]
public partial class JSON_ConceptCardTrustRewardItemParam
{
    public int reward_type;
    public string reward_iname;
    public int reward_num;
}
