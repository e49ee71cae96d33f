/*
 * Ties an ability to a numeric learn type and overwrite name.
 */
namespace VIDA;

[Wire]
public partial class JSON_TruthEquipmentAbilityParam
{
    public string iname;
    public int learn_type;
    public string abil_iname;
    public string abil_overwrite;
}
