/*
 * Carries combat power records in two separate lists, quests and areas.
 */
namespace VIDA;

[Wire]
public partial class JSON_QuestCombatPowers
{
    public JSON_QuestCombatPower[] quests;
    public JSON_AreaCombatPower[] areas;
}
