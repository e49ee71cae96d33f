/*
 * Declares the Deserialize signature of TobiraParam, which accepts a JSON_TobiraParam.
 */
namespace VIDA;

public partial class TobiraParam
{
    public void Deserialize(JSON_TobiraParam json) => throw new NotImplementedException();
}
