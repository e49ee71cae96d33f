/*
 * Numbered by position from 0; an unset field reads as None.
 */
namespace VIDA;

public enum AIActionType
{
    None,
    Follow,
    Homing,
}
