namespace VIDA;

public partial class DynamicTransformUnitParam
{
    public bool Deserialize(JSON_DynamicTransformUnitParam json) => throw new NotImplementedException();
}
