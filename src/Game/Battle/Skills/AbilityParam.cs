namespace VIDA;

public partial class AbilityParam
{
    public void Deserialize(string language, JSON_AbilityParam json) => throw new NotImplementedException();

    public bool Deserialize(JSON_AbilityParam json) => throw new NotImplementedException();
}
