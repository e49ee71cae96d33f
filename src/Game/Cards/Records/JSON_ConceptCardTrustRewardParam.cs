/*
 * Carries a named list of rewards, nested as JSON_ConceptCardTrustRewardItemParam rows.
 */
namespace VIDA;

[Wire]
public partial class JSON_ConceptCardTrustRewardParam
{
    public string iname;
    public JSON_ConceptCardTrustRewardItemParam[] rewards;
}
