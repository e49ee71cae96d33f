namespace VIDA;

/// <summary>Marks a button for chat while others have said something there that the player hasn't seen.</summary>
public class ChatMark : Component
{
    public ChatWindow.eChatType Tab = ChatWindow.eChatType.Room;
    public GameObject? Mark;

    protected override void Update() => GameUtility.SetGameObjectActive(Mark, ChatWindow.Current.OrNull()?.HasUnread(Tab) == true);
}
