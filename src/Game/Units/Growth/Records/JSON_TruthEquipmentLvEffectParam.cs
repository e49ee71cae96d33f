/*
 * Refers by name to a recipe, a status and an ability.
 */
namespace VIDA;

[Wire]
public partial class JSON_TruthEquipmentLvEffectParam
{
    public string recipe;
    public string status;
    public string learn_ability;
}
