namespace VIDA;

/// <summary>So many artifacts of a kind.</summary>
public class ArtifactRewardData
{
    public ArtifactParam? ArtifactParam;
    public int Num;
}
