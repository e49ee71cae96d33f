/*
 * Declares the Deserialize signature of TobiraCondsParam, which accepts a JSON_TobiraCondsParam.
 */
namespace VIDA;

public partial class TobiraCondsParam
{
    public void Deserialize(JSON_TobiraCondsParam json) => throw new NotImplementedException();
}
