/*
 * Groups any number of status effects under a single name.
 */
namespace VIDA;

[Wire]
public partial class JSON_TruthEquipmentStatusParam
{
    public string iname;
    public JSON_TruthEquipmentStatusEffectParam[] effects;
}
