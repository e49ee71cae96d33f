namespace VIDA;

public partial class RecommendedArtifactList
{
}
