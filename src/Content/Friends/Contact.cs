using static Content.Kit.RoomParts;

namespace Content.Friends;

/// <summary>Letters to those who run the game about another player.</summary>
internal static class Contact
{
    private const int LongestLetter = 1000, LongestAddress = 80;

    [Tree("UI/Report")]
    public static GameObject Report()
    {
        var window = Form<FlowNode_ReportPlayer>("PlayerReport", "Report this player", out var send,
            ("Bad manners in the chat", "What was said, and where?"), ("Unfair play", "Which match was it, and what happened?"),
            ("A rude name", "What is wrong with it?"), ("Something else", "What happened?"));
        send.Link("DuplicateReport", Tells(send, "sys.REPORT_TWICE"), "Open").Link("Closed", send.Exit("Closed"));
        return window;
    }

    private static GameObject Form<T>(string name, string title, out T send, params (string Topic, string Hint)[] topics) where T : FlowNode_Contact
    {
        var window = Dialog<ContactForm>(name, title, WindowSize.Medium);
        var about = Ui.Line(window);
        Ui.Text(about, "It is about", TextLook.Strong).Grow();
        window.Topics = Ui.Pulldown(about, 420);
        (window.Names, window.Hints) = ([.. topics.Select(static topic => topic.Topic)], [.. topics.Select(static topic => topic.Hint)]);
        window.Message = Ui.Field(window, "…", LongestLetter, multiLine: true).Named("Letter").Size(height: 170);
        var address = Ui.Field(window, "Where we can answer, if you like", LongestAddress).Named("Address");
        window.Sender = Onward(Ui.Footer(window), "Send it");

        var (text, message) = (window.Topics.SelectionText!, window.Message);
        var node = send = window.Node<T>(n => (n.messageSubject, n.messageBody, n.email) = (text, message.Label!, address.Label!));
        window.Sender.Leads(node);
        node.Link("Success", Tells(window, "sys.CONTACT_SENT"), "Open").Link("Closed", window.Exit("Closed"));
        node.Link("Failure", Tells(window, "sys.CONTACT_FAILED"), "Open");
        return window.GameObject;
    }

    /// <summary>Over the form, however high that was opened.</summary>
    private static FlowNode_MessageBoxNoTitle Tells(Component on, string text) =>
        on.Node<FlowNode_MessageBoxNoTitle>(n => (n.Text, n.systemModal, n.systemModalPriority) = (text, true, 2));
}
