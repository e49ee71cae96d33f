/*
 * AIParam casts a JSON number to these by position: 1 is High.
 */
namespace VIDA;

public enum ParamPriorities
{
    None,
    High,
    Low,
}
