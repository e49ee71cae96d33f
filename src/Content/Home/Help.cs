using Content.Guide;

namespace Content.Home;

/// <summary>The handbook. Its topics stand in the text table "help".</summary>
internal static class Help
{
    [Tree("UI/Help")]
    internal static GameObject Screen()
    {
        var window = Ui.Dialog<HelpWindow>("Help", WindowSize.Medium);
        window.ReferenceFlowVariable = true;
        window.Greets(Greeting.Help);
        window.Title = Ui.Header(window, "Help", exit: "Closed");
        var frame = window.Transform.Find("Frame")!;

        var list = Ui.List(window, out window.List, new(608, 58), gap: 10);
        window.List.GameObject.Add<ScrollClamped>();
        var row = Ui.Row<HelpButtonItem>(list, 58);
        row.Label = Ui.Text(row, "", TextLook.Heading).Grow();
        Ui.Icon(row, Sign.Next, 20);
        Ui.Press(row).Click(row.OnSelectMenu);

        var page = Ui.Panel(window, Plate.Inset, 22).Named("Page").Cover().Hidden();
        window.m_HelpMain = page.GameObject;
        window.PageTitle = Ui.Text(page, "", TextLook.Title);
        window.PageView = Ui.List(page);
        window.LargeImage = Ui.Picture(window.PageView).Size(height: 200);
        window.PageText = Ui.Text(window.PageView, "", TextLook.Body, Align.UpperLeft);
        window.PageText.Size = 20;
        window.MiddleBackButton = Back("Topics");
        window.BackButton = Back("List");
        return window.GameObject;

        VIDA_Button Back(string name) =>
            Ui.Button(frame, "", icon: Sign.Back).Named("BackTo" + name).Place(Align.UpperLeft, -8, 18, 48, 46).GoesBack().Hidden();
    }
}
