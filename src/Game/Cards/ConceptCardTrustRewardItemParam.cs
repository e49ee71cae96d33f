/*
 * Copies the type, name and amount of one reward from JSON; a null row returns false and leaves
 * the fields unchanged.
 */
namespace VIDA;

public partial class ConceptCardTrustRewardItemParam
{
    public eRewardType reward_type;
    public string iname;
    public int reward_num;

    public bool Deserialize(JSON_ConceptCardTrustRewardItemParam? json)
    {
        if (json == null) return false;
        reward_type = (eRewardType)json.reward_type;
        iname = json.reward_iname;
        reward_num = json.reward_num;
        return true;
    }
}
