/*
 * Keeps one other player's identity, level, last login and favourite mark; State alone decides
 * whether that player counts as a friend.
 */
namespace VIDA;

/// <summary>Another player whom this one knows.</summary>
public partial class FriendData
{
    public string FUID;
    public FriendStates State;
    public string PlayerName;
    public int PlayerLevel;
    public long LastLogin;
    public bool IsFavorite;

    public bool IsFriend() => State == FriendStates.Friend;

    public void Deserialize(Json_Friend json) => throw new NotImplementedException();
}
