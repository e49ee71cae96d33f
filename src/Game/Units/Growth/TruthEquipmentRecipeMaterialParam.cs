/*
 * Holds one material of a recipe, an item id and the number needed, copied from JSON.
 */
namespace VIDA;

public partial class TruthEquipmentRecipeMaterialParam
{
    public string Iname { get; private set; }
    public int Num { get; private set; }

    public bool Deserialize(JSON_TruthEquipmentRecipeMaterialParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Num = json.num;
        return true;
    }
}
