/*
 * Slot numbers that AbilityParam casts straight from its rows, so order matters.
 */
namespace VIDA;

public enum EAbilitySlot
{
    Action,
    Support,
    Reaction,
}
