/*
 * Names the kinds of party condition; an unset field reads None.
 */
namespace VIDA;

public enum PartyCondType
{
    None,
    Limited,
    Forced,
}
