/*
 * Three cases with fixed numbers, which reordering the members wouldn't change.
 */
namespace VIDA;

public enum eTrickDamageType
{
    NONE = 0,
    DAMAGE = 1,
    HEAL = 2,
}
