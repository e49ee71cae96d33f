namespace Content.Friends;

/// <summary>
/// Codes, numbers and invitations lead to others only where others can come. While the player is alone, the way to let them in stands in their place.
/// </summary>
internal static class FrontDoor
{
    /// <summary>Opens the game to friends.</summary>
    public static VIDA_Button LetsFriendsIn(this Component screen, EngineObject parent)
    {
        var question = screen.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.FRIENDS_LET_IN");
        question.Link("Yes", screen.Node<FlowNode_LetFriendsIn>());
        return Ui.Button(parent, "Let friends in", ButtonKind.Cobalt, icon: Sign.Link).Named("LetFriendsIn").Leads(question, "Open");
    }

    /// <summary>Once it is open: lays the line for friends on the clipboard again.</summary>
    public static VIDA_Button CopiesLine(this Component screen, EngineObject parent, string text, ButtonSize size = ButtonSize.Normal) =>
        Ui.Button(parent, text, size: size, icon: Sign.Link).Named("CopyLine").Only(Hosting.Open).Leads(screen.Node<FlowNode_LetFriendsIn>());

    /// <summary>The button that lets friends in, with a word on what it is for. It stands where the player is alone.</summary>
    public static RowLayout AwaitsFriends(this Component screen, EngineObject parent, string about)
    {
        var line = Ui.Line(parent).Named("Alone").Only(Hosting.Alone);
        Ui.Text(line, about, TextLook.Secondary).Grow();
        screen.LetsFriendsIn(line);
        return line;
    }
}
