/*
 * Holds what a recipe takes at one tobira level: a cost, several piece counts and a material list.
 */
namespace VIDA;

[Wire]
public partial class JSON_TobiraRecipeParam
{
    public string recipe_iname;
    public int tobira_lv;
    public int cost;
    public int unit_piece_num;
    public int piece_elem_num;
    public int unlock_elem_num;
    public int unlock_birth_num;
    public JSON_TobiraRecipeMaterialParam[] mats;
}
