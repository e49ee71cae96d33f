/*
 * Declares the Deserialize signature of TobiraCondsUnitParam, which accepts a
 * JSON_TobiraCondsUnitParam.
 */
namespace VIDA;

public partial class TobiraCondsUnitParam
{
    public void Deserialize(JSON_TobiraCondsUnitParam json) => throw new NotImplementedException();
}
