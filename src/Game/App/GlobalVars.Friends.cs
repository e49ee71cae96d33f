namespace VIDA;

// Friends and chat.
public static partial class GlobalVars
{
    public static string? SelectedFriendID;
    public static GlobalVar<int> CurrentChatChannel = new(-1);
    public static int ChatChannelViewNum;
    public static int ChatChannelMax;
    public static List<string> BlockList = [];
    public static FriendData? SelectedFriend;

    /// <summary>Whom the last search has found, and whom the player means of them.</summary>
    public static List<FriendData> FoundFriends = [];
    public static FriendData? FoundFriend;
}
