/*
 * Declares the entry point that takes a JSON_RecipeParam and returns a bool.
 */
namespace VIDA;

public partial class RecipeParam
{
    public bool Deserialize(JSON_RecipeParam json) => throw new NotImplementedException();
}
