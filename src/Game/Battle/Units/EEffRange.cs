/*
 * Separates near allies with the unit itself from near allies alone; None is the default.
 */
namespace VIDA;

public enum EEffRange
{
    None,
    SelfNearAlly,
    NearAllyOnly,
}
