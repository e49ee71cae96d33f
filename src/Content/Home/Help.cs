using Content.Guide;

namespace Content.Home;

/// <summary>The handbook. Its topics stand in the text table "help".</summary>
internal static class Help
{
    /// <summary>Numbers of topics that other screens open.</summary>
    public const int Levels = 12, Equipment = 14, Guests = 20, Borrowing = 21;

    /// <summary>Opens the handbook at a topic. Input "Set" does so.</summary>
    public static FlowNode At(int topic, FlowNode_GUI handbook)
    {
        var choice = handbook.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (HelpWindow.VAR_NAME_MENU_ID, $"{topic}"));
        choice.Link("Assigned", handbook, "Create");
        return choice;
    }

    [Tree("UI/Help")]
    internal static GameObject Screen()
    {
        var window = Ui.Dialog<HelpWindow>("Help", WindowSize.Medium);
        window.ReferenceFlowVariable = true;
        window.Greets(Greeting.Help);
        window.Title = Ui.Header(window, "Help", exit: "Closed");
        var frame = window.Transform.Find("Frame")!;

        var list = Ui.List(window, out window.List, new(688, 84), gap: 10);
        window.List.GameObject.Add<ScrollClamped>();
        var row = Ui.Row<HelpButtonItem>(list, 84);
        var texts = Ui.Stack(row);
        (row.Label, row.About) = (Ui.Text(texts, "", TextLook.Heading), Ui.Text(texts, "", TextLook.Small));
        Ui.Icon(row, Sign.Next, 20);
        Ui.Press(row).Click(row.OnSelectMenu);

        var page = Ui.Panel(window, Plate.Inset, 22).Named("Page").Cover().Hidden();
        window.m_HelpMain = page.GameObject;
        window.PageTitle = Ui.Text(page, "", TextLook.Title);
        window.PageView = Ui.List(page);
        window.LargeImage = Ui.Picture(Ui.Line(window.PageView, align: Align.MiddleCenter)).Size(517, 240);
        window.PageText = Ui.Text(window.PageView, "", TextLook.Body, Align.UpperLeft);
        window.PageText.Size = 20;
        window.MiddleBackButton = Back("Topics");
        window.BackButton = Back("List");
        return window.GameObject;

        VIDA_Button Back(string name) =>
            Ui.Button(frame, "", icon: Sign.Back).Named("BackTo" + name).Place(Align.UpperLeft, -8, 18, 48, 46).GoesBack().Hidden();
    }
}
