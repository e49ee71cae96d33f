/*
 * Declares a Deserialize that throws NotImplementedException and leaves ref_params untouched.
 */
namespace VIDA;

public partial class BondRecipeParam
{
    public static void Deserialize(ref List<BondRecipeParam>? ref_params, Json_BondRecipeParam[]? json) => throw new NotImplementedException();
}
