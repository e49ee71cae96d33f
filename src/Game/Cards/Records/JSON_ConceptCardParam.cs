/*
 * Carries the master row of one card in wire form. Its effects are nested
 * JSON_ConceptCardEquipParam rows, while the trust reward, groups and leader skill are strings,
 * and marks such as not_sale arrive as integers.
 */
namespace VIDA;

[Wire]
public partial class JSON_ConceptCardParam
{
    public string iname;
    public string name;
    public string expr;
    public int type;
    public string icon;
    public int rare;
    public int lvcap;
    public int sell;
    public int coin_item;
    public int en_cost;
    public int en_exp;
    public int en_trust;
    public string trust_reward;
    public string first_get_unit;
    public JSON_ConceptCardEquipParam[] effects;
    public int not_sale;
    public int birth_id;
    public string[] concept_card_groups;
    public string leader_skill;
    public int gallery_view;
    public int is_other;
    public string bg_image;
    public string[] unit_images;
}
