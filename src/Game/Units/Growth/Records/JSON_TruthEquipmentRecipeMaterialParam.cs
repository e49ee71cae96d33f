/*
 * Names one material of a JSON_TruthEquipmentRecipeParam and its count.
 */
namespace VIDA;

[Wire]
public partial class JSON_TruthEquipmentRecipeMaterialParam
{
    public string iname;
    public int num;
}
