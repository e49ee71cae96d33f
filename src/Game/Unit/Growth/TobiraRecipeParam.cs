/*
 * Declares the Deserialize signature of TobiraRecipeParam, which accepts a JSON_TobiraRecipeParam.
 */
namespace VIDA;

public partial class TobiraRecipeParam
{
    public void Deserialize(JSON_TobiraRecipeParam json) => throw new NotImplementedException();
}
