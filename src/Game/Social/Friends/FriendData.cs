namespace VIDA;

/// <summary>Another player whom this one knows.</summary>
public partial class FriendData
{
    public string FUID;
    public FriendStates State;

    public bool IsFriend() => State == FriendStates.Friend;

    public void Deserialize(Json_Friend json) => throw new NotImplementedException();
}
