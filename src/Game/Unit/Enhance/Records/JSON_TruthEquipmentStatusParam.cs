/*
 * Holds an iname with its array of status effects, as JSON data.
 */
namespace VIDA;

public partial class JSON_TruthEquipmentStatusParam
{
    public string iname;
    public JSON_TruthEquipmentStatusEffectParam[] effects;
}
