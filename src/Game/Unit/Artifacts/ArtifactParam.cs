namespace VIDA;

public partial class ArtifactParam
{
    public void Deserialize(string language, JSON_ArtifactParam json) => throw new NotImplementedException();

    public bool Deserialize(JSON_ArtifactParam json) => throw new NotImplementedException();
}
