/*
 * AbilityParam casts row numbers to these: 0 is Active, 1 Passive.
 */
namespace VIDA;

public enum EAbilityType
{
    Active,
    Passive,
}
