/*
 * AbilityParam casts row numbers to these: 0 is Match, 1 NotMatch.
 */
namespace VIDA;

public enum EUseConditionsType
{
    Match,
    NotMatch,
}
