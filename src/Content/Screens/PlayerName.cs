/*
 * Builds the window with one text field and one button, whose click raises an event that carries
 * the field and leads to the exit Named.
 */
namespace Content.Screens;

/// <summary>Asks a new player for a name. It stays open until the server has taken one.</summary>
internal static class PlayerName
{
    /// <summary>
    /// Given to the field as its limit, so a name has at most 12 characters.
    /// </summary>
    private const int Longest = 12;

    [Tree("UI/PlayerName")]
    internal static GameObject Window()
    {
        var window = Ui.Window<UIWindow>("PlayerName", WindowSize.Small);
        Ui.Header(window, "title.NAME_TITLE");
        Ui.Text(window, "title.NAME_QUESTION", align: Align.MiddleCenter).Grow(1, 1);
        var field = Ui.Field(window, "title.NAME_HINT", Longest).Named("Name");
        field.IsReady = true;
        Ui.Button(Ui.Footer(window), "title.NAME_ENTER", ButtonKind.Yolk).Named("Enter").Grow().Click("PLAYERNAME_ENTER").Sends(field);
        window.Node<FlowNode_OnEndEdit>(n => n.Target = field);
        window.Event("PLAYERNAME_ENTER").Link(window.Exit("Named"));
        return window.GameObject;
    }
}
