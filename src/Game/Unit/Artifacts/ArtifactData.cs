namespace VIDA;

public partial class ArtifactData
{
    public void Deserialize(Json_Artifact json) => throw new NotImplementedException();
}
