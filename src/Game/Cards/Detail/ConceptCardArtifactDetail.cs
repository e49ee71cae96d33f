namespace VIDA;

/// <summary>What the artifact that a card brings does for its wearer, and teaches first. It is the one that is bound above.</summary>
public class ConceptCardArtifactDetail : SelectArtifactInfo
{
    protected override ArtifactData? Offered => DataSource.FindDataOfClass<ArtifactData>(GameObject, null)
        ?? (DataSource.FindDataOfClass<ArtifactParam>(GameObject, null) is { } param ? ArtifactData.Preview(param) : null);

    public void ShowDetail() => CloserLook.AtArtifact(UnlockArtifact?.ArtifactParam, this);
}
