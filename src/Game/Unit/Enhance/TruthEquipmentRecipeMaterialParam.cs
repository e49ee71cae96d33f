/*
 * Copies a material's name and number from JSON; null returns false and changes nothing.
 */
namespace VIDA;

public partial class TruthEquipmentRecipeMaterialParam
{
    public string Iname;
    public int Num;

    public bool Deserialize(JSON_TruthEquipmentRecipeMaterialParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Num = json.num;
        return true;
    }
}
