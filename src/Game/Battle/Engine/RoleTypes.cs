/*
 * AIParam casts a JSON number to these, so their order matters.
 */
namespace VIDA;

public enum RoleTypes
{
    None,
    Zenei,
    Tyuei,
    Kouei,
}
