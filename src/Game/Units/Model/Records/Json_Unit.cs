/*
 * Carries one unit as plain data: its own numbers, and nested records for jobs, abilities, cards,
 * doors, runes and more. Each entry of jobs has the shape that JobData.Deserialize takes together
 * with the owning unit.
 */
namespace VIDA;

[Wire]
public partial class Json_Unit
{
    public long iid;
    public string iname;
    public int rare;
    public int plus;
    public int lv;
    public int exp;
    public int fav;
    public Json_MasterAbility abil;
    public Json_CollaboAbility c_abil;
    public Json_Job[] jobs;
    public Json_UnitSelectable select;
    public string[] quest_clear_unlocks;
    public int elem;
    public JSON_ConceptCard[] concept_cards;
    public Json_Tobira[] doors;
    public Json_Ability[] door_abils;
    public int rental;
    public int favpoint;
    public string rental_iname;
    public Json_RuneData[] runes;
    public Json_InvalidSkillApplyType[] invalid_skills;
    public JSON_AdventureDataBase[] adv_dbs;
    public Json_BondData[] bonds;
    public int truth_equip_lv;
}
