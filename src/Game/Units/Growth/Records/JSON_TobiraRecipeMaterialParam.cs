/*
 * Names one material of a JSON_TobiraRecipeParam and its count.
 */
namespace VIDA;

[Wire]
public partial class JSON_TobiraRecipeMaterialParam
{
    public string iname;
    public int num;
}
