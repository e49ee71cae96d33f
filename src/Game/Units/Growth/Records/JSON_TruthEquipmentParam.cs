/*
 * Describes one truth equipment, with its level effects as inline records.
 */
namespace VIDA;

[Wire]
public partial class JSON_TruthEquipmentParam
{
    public string iname;
    public string name;
    public string icon;
    public int enable;
    public JSON_TruthEquipmentLvEffectParam[] lv_effects;
}
