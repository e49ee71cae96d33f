/*
 * Says how another player stands to this one; None comes first and so is the default.
 */
namespace VIDA;

public enum FriendStates
{
    None,
    Friend,
    Follow,
    Follwer,
}
