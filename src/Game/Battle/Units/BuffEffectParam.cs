namespace VIDA;

public partial class BuffEffectParam
{
    public bool Deserialize(JSON_BuffEffectParam json) => throw new NotImplementedException();
}
