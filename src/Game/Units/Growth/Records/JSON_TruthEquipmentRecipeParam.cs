/*
 * Holds a named recipe as a cost and its list of materials.
 */
namespace VIDA;

[Wire]
public partial class JSON_TruthEquipmentRecipeParam
{
    public string recipe_iname;
    public int cost;
    public JSON_TruthEquipmentRecipeMaterialParam[] mats;
}
