/*
 * Describes one tobira of a unit, with its recipe and skill by name but its learned abilities
 * inline.
 */
namespace VIDA;

[Wire]
public partial class JSON_TobiraParam
{
    public string unit_iname;
    public int enable;
    public int category;
    public string recipe_id;
    public string skill_iname;
    public JSON_TobiraLearnAbilityParam[] learn_abils;
    public string overwrite_ls_iname;
    public int priority;
}
