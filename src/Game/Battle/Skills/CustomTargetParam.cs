namespace VIDA;

public partial class CustomTargetParam
{
    public bool Deserialize(JSON_CustomTargetParam json) => throw new NotImplementedException();
}
