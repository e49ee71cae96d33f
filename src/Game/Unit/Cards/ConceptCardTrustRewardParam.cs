namespace VIDA;

public partial class ConceptCardTrustRewardParam
{
}
