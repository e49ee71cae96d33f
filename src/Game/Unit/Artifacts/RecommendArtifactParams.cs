namespace VIDA;

/// <summary>What is recommended for one unit now.</summary>
public partial class RecommendArtifactParams
{
    private readonly List<ArtifactParam> mUnitJobArtifacts = new();
    private readonly List<ArtifactParam> mUnitArtifacts = new();
    private readonly List<ArtifactParam> mAbilityArtifacts = new();

    public List<ArtifactParam> UnitJobArtifacts => mUnitJobArtifacts;
    public List<ArtifactParam> UnitArtifacts => mUnitArtifacts;
    public List<ArtifactParam> AbilityArtifacts => mAbilityArtifacts;
}
