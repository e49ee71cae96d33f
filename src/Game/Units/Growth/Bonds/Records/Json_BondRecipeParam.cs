/*
 * Gathers under one iname the items that a recipe takes.
 */
namespace VIDA;

[Wire]
public partial class Json_BondRecipeParam
{
    public string iname;
    public Json_BondRecipeMatsParam[] mats;
}
