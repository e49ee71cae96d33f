/*
 * Carries one entry of a card's effects array, which points by name to its conditions, skills,
 * abilities and skin.
 */
namespace VIDA;

[Wire]
public partial class JSON_ConceptCardEquipParam
{
    public string cnds_iname;
    public string card_skill;
    public string add_card_skill_buff_awake;
    public string add_card_skill_buff_lvmax;
    public string abil_iname;
    public string abil_iname_lvmax;
    public string statusup_skill;
    public string skin;
    public int is_decrease_eff;
}
