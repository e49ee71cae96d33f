namespace VIDA;

public partial class CondEffectParam
{
    public bool Deserialize(JSON_CondEffectParam json) => throw new NotImplementedException();
}
