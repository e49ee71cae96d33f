/*
 * Holds one effect of a JSON_TruthEquipmentStatusParam as three plain numbers.
 */
namespace VIDA;

[Wire]
public partial class JSON_TruthEquipmentStatusEffectParam
{
    public int type;
    public int calc;
    public int value;
}
