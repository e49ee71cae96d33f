namespace Content.Friends;

internal static class Sharing
{
    /// <summary>A button that takes a picture of what is on the screen, with words for others. It stays away where neither could be posted.</summary>
    public static RowLayout TellOthers(EngineObject parent, eTwitterMessageId about)
    {
        var place = Ui.Line(parent, 0).Named("Sharing");
        var button = Ui.Button(place, "Tell others", icon: Sign.Flag).Grow();
        var message = button.GameObject.Add<TwitterMessage>();
        message.mId = about;
        button.Click(message.Post);
        return place;
    }
}
