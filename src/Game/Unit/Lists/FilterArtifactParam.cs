namespace VIDA;

public partial class FilterArtifactParam
{
}
